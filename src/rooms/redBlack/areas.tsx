/*
 * Draws the bet areas of the red and black table, and the label and odds of each settlement row.
 * Luck is the special case: its row names the winning hand's type, and its odds are looked up by
 * that type, both read from the group's result. The other areas use their own fixed odds key.
 */
import { Suit } from '../../art/cardParts';
import type { Child } from '../../common/jsx';
import { Text } from '../../common/Text';
import { DecodeDuel, type DuelHandType, handTypeTexts } from '../../games/duel';
import { LuckOddsKey, redBlack } from '../../games/redBlack';
import { AreasNamed, type BetArea } from '../../games/types';
import type { GroupRecord } from '../../protocol/records';
import type { BetPanel } from '../../room/bet/BetPanel';
import { ServedOdds } from '../../room/oddsColumn';
import { AreaLabel } from '../../ui/AreaLabel';

const NO_ODDS = '–';

const IsLuck = ({ name }: BetArea) => name === 'Luck';

/** Tied hands are of one type, so either will do. */
function WinningType({ result }: GroupRecord): DuelHandType | undefined {
  // A result that does not decode leaves the type undefined, and Luck's label then stands without
  // brackets.
  const round = DecodeDuel(result);
  return round?.[round.winner === 'red' ? 'red' : 'blue'].type;
}

/**
 * Each suit has a slot 22 wide, so two have their centres at 11 and 33 and fill the box of 44. A
 * third would fall outside it.
 */
const Suits = (suits: number[]) => (
  <svg class="suits" viewBox="0 0 44 22" aria-hidden="true">
    {suits.map((suit, at) => (
      <Suit suit={suit} x={11 + 22 * at} y={11} size={20} />
    ))}
  </svg>
);

const looks: Record<string, { class: string; suits?: number[] }> = {
  Black: { class: 'main hue-black', suits: [3, 0] },
  Red: { class: 'main hue-red', suits: [2, 1] },
  Luck: { class: 'hue-green' },
};

/** The board prints no odds: the limit panel and the settlement have them. */
export const Areas = (bet: BetPanel, ...names: string[]): Child =>
  AreasNamed(redBlack, names).map((area) => {
    const look = looks[area.name];
    const extra = look?.suits && Suits(look.suits);
    return bet.Area(area, { id: `light${area.name}`, class: ['table_item', look?.class], odds: false, extra });
  });

export function RowLabel(area: BetArea, group: GroupRecord): Child {
  const type = IsLuck(area) && WinningType(group);
  const text = type ? handTypeTexts[type] : undefined;
  return [<AreaLabel area={area} />, text !== undefined && [' (', <Text id={text} />, ')']];
}

/** Luck's odds go by the type of the winning hand. */
export function RowOdds(area: BetArea, group: GroupRecord): string {
  const oddsKey = IsLuck(area) ? LuckOddsKey({ type: WinningType(group) }) : area.oddsKey;
  // A missing key and odds that come back empty both end in the dash.
  return (oddsKey && ServedOdds({ ...area, oddsKey })) || NO_ODDS;
}
