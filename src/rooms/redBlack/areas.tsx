import { Suit } from '../../art/cardParts';
import type { Child } from '../../common/jsx';
import { Text } from '../../common/Text';
import { DecodeDuel, type DuelHandType, handTypeTexts } from '../../games/duel';
import { LuckOddsKey, redBlack } from '../../games/redBlack';
import { AreasNamed, type BetArea } from '../../games/types';
import type { GroupRecord } from '../../protocol/records';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { TableTotals } from '../../room/bet/TableTotals';
import type { TextID } from '../../texts/texts';
import { AreaLabel } from '../../ui/AreaLabel';

const NO_ODDS = '–';
const luckyHands: readonly DuelHandType[] = ['Pair', 'Straight', 'Flush', 'StraightFlush', 'AnyTriple'];
const NINES_OR_BETTER: TextID = 6164;

const IsLuck = ({ name }: BetArea) => name === 'Luck';

/** Tied hands are of one type, so either will do. */
function WinningType({ result }: GroupRecord): DuelHandType | undefined {
  const round = DecodeDuel(result);
  return round?.[round.winner === 'red' ? 'red' : 'blue'].type;
}

const Suits = (...suits: number[]) => (
  <svg class="suits" viewBox="0 0 44 22" aria-hidden="true">
    {suits.map((suit, at) => (
      <Suit suit={suit} x={11 + 22 * at} y={11} size={20} />
    ))}
  </svg>
);

/** The three areas, on the board and in the settlement. Luck's odds go by the type of the winning hand. */
export class Areas {
  constructor(
    private readonly bet: BetPanel,
    private readonly totals: TableTotals,
  ) {}

  Sides(): Child {
    return AreasNamed(redBlack, ['Black', 'Red']).map((area) => {
      const bRed = area.name === 'Red';
      return this.bet.Area(area, {
        id: `light${area.name}`,
        class: ['table_item', 'main', bRed ? 'hue-red' : 'hue-black'],
        extra: bRed ? Suits(2, 1) : Suits(3, 0),
      });
    });
  }

  Luck(): Child {
    return redBlack.areas.filter(IsLuck).map((area) => {
      const Pays = (type: DuelHandType) => (
        <span>
          <Text id={(type !== 'Pair' && handTypeTexts[type]) || NINES_OR_BETTER} />
          {this.totals.Figure(() => this.LuckOdds(area, type))}
        </span>
      );
      return this.bet.Area(area, {
        id: 'lightLuck',
        class: 'table_item hue-green',
        odds: false,
        extra: <span class="pay-table">{luckyHands.map(Pays)}</span>,
      });
    });
  }

  RowLabel(area: BetArea, group: GroupRecord): Child {
    const type = IsLuck(area) && WinningType(group);
    const text = type ? handTypeTexts[type] : undefined;
    return [<AreaLabel area={area} />, text !== undefined && [' (', <Text id={text} />, ')']];
  }

  RowOdds(area: BetArea, group: GroupRecord): string {
    return IsLuck(area) ? this.LuckOdds(area, WinningType(group)) : this.bet.OddsText(area);
  }

  private LuckOdds(luck: BetArea, type: DuelHandType | undefined): string {
    const oddsKey = LuckOddsKey({ type });
    return (oddsKey && this.bet.OddsText({ ...luck, oddsKey })) || NO_ODDS;
  }
}
