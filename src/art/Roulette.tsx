/*
 * Shows roulette results, either as a number on its pocket's colour or as a whole wheel. The wheel
 * places the pockets in equal steps in the order of wheelOrder, then turns them all back so that
 * the wanted one comes to the top. The ball and the hub stand outside the turned group and stay
 * where they are.
 */
import type { ClassValue } from '../common/jsx';
import { PocketColor, wheelOrder } from '../games/rouletteWheel';
import { Circles, Keypad } from './pips';

/** A number on its colour, 1em across. */
export function RouletteNumber({ number, class: extra }: { number: number; class?: ClassValue }) {
  return (
    <span class={['art-pocket', extra]} data-color={PocketColor(number)}>
      <b>{number}</b>
    </span>
  );
}

const pocketAngle = 360 / wheelOrder.length;
const pocketInks = { red: '#c4222b', black: '#16181d', green: '#17894f' };
const gold = '#e3bd6b';

/** A wheel 1em across. Given a `number`, it stands with that pocket at the top and the ball in it. */
export function RouletteWheel({ number, class: extra }: { number?: number; class?: ClassValue }) {
  // The test for a missing number has to be `??`, since 0 is a number too. A number that is not in
  // the order gives -1, which leaves the wheel unturned and without a ball. Place 3 turns the
  // wheel back by three steps, just what its pocket was turned forward.
  const place = wheelOrder.indexOf(number ?? -1);
  return (
    <svg class={['art-wheel', extra]} viewBox="-100 -100 200 200" aria-hidden="true">
      <g transform={`rotate(${-Math.max(place, 0) * pocketAngle})`}>
        {wheelOrder.map((pocket, index) => (
          <g transform={`rotate(${index * pocketAngle})`}>
            <path d="M-7-82h14L4.4-52h-8.8z" fill={pocketInks[PocketColor(pocket)]} stroke={gold} stroke-width=".5" />
            <text y="-71">{pocket}</text>
          </g>
        ))}
      </g>
      <circle r="59.5" fill="none" stroke="#0005" stroke-width="15" />
      <path d={[82.5, 67, 52].map((r) => Circles([[0, 0]], r)).join('')} fill="none" stroke={gold} stroke-width="1.2" />
      <path d="M-26 0h52M0-26v52" stroke={gold} stroke-width="3.5" />
      <path d={Circles(Keypad('2468', [0, 0], 27), 4.5) + Circles([[0, 0]], 11)} fill={gold} />
      <circle r="5.5" fill="#fbeabb" stroke="#a87c2a" />
      {place >= 0 && <circle class="art-wheel-ball" cy="-59.5" r="4.6" fill="#fff" stroke="#0006" stroke-width=".6" />}
    </svg>
  );
}
