/*
 * Builds the button for one bet area once, in the constructor, and afterwards changes only its
 * odds text, its chips and two classes, so the element keeps its identity while the table plays
 * on. SetOdds, SetStake and Light don't depend on each other and may be called in any order and as
 * often as the data changes. Clicks go straight to the handler that the caller passes in.
 */
import { ChipStack } from '../art/Chip';
import type { Stake } from '../betting/BetBook';
import { BankerOdds } from '../betting/commission';
import { Fill } from '../common/jsx';
import { OddsOf } from '../games/odds';
import type { BetArea } from '../games/types';
import { dtGameID } from '../protocol/gameID';
import type { GroupRecord } from '../protocol/records';
import { Write } from '../roads/Figures';
import type { Tone } from '../roads/marks';
import { gData } from '../store/gData';
import { AreaLabel } from './AreaLabel';

/** One bet area on a table's card: its name, its odds and the player's chips. */
export class QuickZoneView {
  readonly element: HTMLElement;
  private readonly odds: HTMLElement;
  private readonly chips: HTMLElement;
  /** What `chips` shows, so that an unchanged stack is left alone. */
  private drawn = '0/0';

  /** The elements' ids begin with `id`. */
  constructor(
    id: string,
    readonly area: BetArea,
    tone: Tone | undefined,
    OnClick: (event: MouseEvent) => void,
    { zoneWord = 'light', label = <AreaLabel area={area} /> }: { zoneWord?: string; label?: Node } = {},
  ) {
    this.odds = <small id={`${id}_${area.name}Rate`} class="quick-odds" />;
    this.chips = <span id={`${id}_betArea${area.name}`} class="playerbet_box" />;
    this.element = (
      <button type="button" id={`${id}_${zoneWord}${area.name}`} class="quick-zone" data-tone={tone} onClick={OnClick}>
        <b>{label}</b>
        {this.odds}
        {this.chips}
      </button>
    );
  }

  SetOdds(group: GroupRecord): void {
    const { name, oddsKey, oddsIndex } = this.area;
    // Baccarat's Banker gets its odds from the group itself, so two tables of that game can
    // differ; all other areas look theirs up in the game's odds table.
    const multiple =
      group.gameID === dtGameID.bacNet && name === 'Banker'
        ? BankerOdds(group)
        : OddsOf(gData.dtGame[group.gameID]?.dtOdds, oddsKey, oddsIndex);
    // Unknown odds leave the text blank, while a multiple of 0.95 reads "1:0.95".
    Write(this.odds, multiple === undefined ? '' : `1:${multiple}`);
  }

  SetStake({ amount, unconfirmed }: Stake): void {
    // Both numbers belong in the key: when a stake of 100 is confirmed, "100/100" becomes "100/0",
    // and the stack must be redrawn as no longer pending though its amount is the same.
    const drawn = `${amount}/${unconfirmed}`;
    if (drawn === this.drawn) return;
    this.drawn = drawn;
    this.element.classList.toggle('betstatus', amount > 0);
    Fill(this.chips, amount > 0 && <ChipStack amount={amount} pending={unconfirmed > 0} />);
  }

  Light(winBetAreaArr: readonly number[]): void {
    // Matches by id. A list without this area, such as an empty one, takes the mark off again.
    this.element.classList.toggle('won', winBetAreaArr.includes(this.area.id));
  }
}
