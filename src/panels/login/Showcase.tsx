/*
 * Builds the brand header and, below it, the list of featured games, pairing each picture with the
 * text id of its name.
 */
import { Card } from '../../art/Card';
import { Chip } from '../../art/Chip';
import { Die, PictureDie } from '../../art/Die';
import { Discs } from '../../art/Discs';
import { Logo } from '../../art/Logo';
import { RouletteWheel } from '../../art/Roulette';
import type { Child } from '../../common/jsx';
import { Text } from '../../common/Text';
import type { TextID } from '../../texts/texts';

/**
 * Gives an array with one Card for each code, so Cards(71, 52, 10) yields three elements side by
 * side.
 */
const Cards = (...codes: number[]) => codes.map((code) => <Card code={code} />);

/** The brand and its eight best-known games. */
export function Showcase() {
  // The rows appear on the page in this order. A picture may be one element or an array; the last
  // row spreads its card into the array so that card and chip form one flat list.
  const featured: [name: TextID, picture: Child][] = [
    [40, Cards(49, 73)],
    [41, Cards(33, 7)],
    [42, <RouletteWheel />],
    [43, [<Die face={4} />, <Die face={1} />]],
    [44, Cards(71, 52, 10)],
    [48, <Discs red={3} square />],
    [47, [<PictureDie face={1} />, <PictureDie face={5} />]],
    [8, [...Cards(61), <Chip value={50} />]],
  ];
  return (
    <>
      <header class="login-brand">
        <Logo />
        <Text id="login_slogan" />
      </header>
      <ul class="login-games">
        {featured.map(([name, picture]) => (
          <li>
            <span class="login-game-picture">{picture}</span>
            <Text id={name} />
          </li>
        ))}
      </ul>
    </>
  );
}
