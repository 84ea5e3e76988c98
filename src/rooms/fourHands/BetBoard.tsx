/*
 * Draws the betting seats of a four-hand game and names their areas for the rest of the room. The
 * seats are worked out once from the variant, and the board, the attach panel and the information
 * panel are all built from that one list. Cells of the board and of the attach panel both go
 * through `Area`, which hands them to the shared `BetPanel`, while the money shown comes from the
 * shared `TableTotals`. Whether the crowd's figures appear is decided in one place, `bTotals`.
 */
import type { Child } from '../../common/jsx';
import { Text } from '../../common/Text';
import { players } from '../../games/fourHands';
import { type BetArea, IDsOf } from '../../games/types';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { TableTotals } from '../../room/bet/TableTotals';
import { Pool, ShareBar } from '../../room/info/Pool';
import { ShoeCounts } from '../../room/info/sections';
import { IsCompactLayout, Layout } from '../../room/layouts';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { AreaLabel } from '../../ui/AreaLabel';
import { AreasOf, type FourHandVariant, type Seat, type SeatArea, SeatsOf } from './variant';

/** The banker's colour and those of players 1 to 3, in the counters and the shares. */
export const handTones = ['red', 'blue', 'green', 'red'] as const;

/** A seat for each hand that takes bets: its name, its side bets and its main bets. */
export class BetBoard implements RoomModule {
  /**
   * In the order in which they are drawn. `SeatOf` and the shares search this same list.
   */
  private readonly seats: Seat[];

  constructor(
    private readonly variant: FourHandVariant,
    private readonly bet: BetPanel,
    private readonly totals: TableTotals,
  ) {
    this.seats = SeatsOf(variant);
  }

  Init(): void {
    slots.board.append(
      <div id="table_box" class={['table_box', this.variant.side && 'with-sides']}>
        {this.variant.BoardHead?.()}
        {this.seats.map((seat) => this.Seat(seat))}
      </div>,
    );
  }

  /** The side bets again, for the attach panel. */
  SideBets(): Child {
    // The `attach` prefix keeps these ids apart from the `light` ids of the board, where the same
    // side bets are drawn too. No kind is passed, so the cells lack the `main` or `lesser` class.
    return this.seats.map((seat) => (
      <section class="bet_attach_list">
        {this.Title(seat)}
        {seat.side.map((area) => this.Area(area, `attach${area.name}`, `Attach${area.name}`))}
      </section>
    ));
  }

  /** For the information panel, as a phone's areas are too small for their totals. */
  Details(): Child {
    if (!this.bTotals) return undefined;
    const { game } = this.variant;
    // `winCounters` starts at player 1, hence the `- 1`, while `titles` is indexed by the hand
    // itself. Player 2 has `winCounters[1]` but `titles[2]`.
    const wins = players.map((player) => ({
      key: game.winCounters[player - 1] ?? '',
      text: this.variant.titles[player],
      id: `proportion_p${player}`,
    }));
    return [
      Pool(this.totals, {
        areas: this.seats.flatMap(AreasOf),
        Label: (area) => this.FullName(area),
        bar: Layout().bFullPool && this.HandShares(),
      }),
      ShoeCounts(this.totals, [{ key: 'totalCount', text: 6258, id: 'proportion_total' }, ...wins]),
    ];
  }

  /** Hand and bet, such as "Player 2 Tie". */
  FullName(area: BetArea): HTMLElement {
    // An area with a full text of its own needs no seat. The others get their seat's title before
    // the label, or the label alone if no seat has the area.
    if (area.fullText !== undefined) return <Text id={area.fullText} />;
    const title = this.SeatOf(area)?.title;
    return (
      <span>
        {title !== undefined && <Text id={title} />} <AreaLabel area={area} />
      </span>
    );
  }

  /**
   * Both must agree: the variant has totals and the layout is not compact. It is a getter, so the
   * layout is looked at anew on each use.
   */
  private get bTotals(): boolean {
    return this.variant.bTotals && !IsCompactLayout();
  }

  private SeatOf({ id }: BetArea): Seat | undefined {
    // Compared by id, not by object, so a copy of an area, such as one spread into a new object,
    // still finds its seat.
    return this.seats.find((seat) => IDsOf(AreasOf(seat)).includes(id));
  }

  /** How the table's money is shared among the player hands. */
  private HandShares(): HTMLElement {
    // A seat's first main bet serves as the base of its bar, renamed after the hand: for hand 2
    // the bar is `Player2` in green. A seat without main bets gives no bar.
    const bars = this.seats.flatMap((seat) =>
      seat.main.slice(0, 1).map((area) => ({ ...area, name: `Player${seat.hand}`, seat })),
    );
    // The last function widens the bar from that one bet to the ids of all that `AreasOf` gives
    // for the seat.
    return ShareBar(
      this.totals,
      bars,
      ({ seat }) => `hue-${handTones[seat.hand]}`,
      ({ seat }) => IDsOf(AreasOf(seat)),
    );
  }

  private Seat(seat: Seat): HTMLElement {
    const { hand, main, side } = seat;
    // Takes the kind first and returns the function that `map` needs, so main and side bets differ
    // only in their class.
    const Area = (kind: string) => (area: SeatArea) => this.Area(area, `light${area.name}`, area.name, kind);
    // The total beside the title is for player hands only. Hand 0, the banker, has none even where
    // the pool is full.
    const bTotal = this.bTotals && hand > 0 && Layout().bFullPool;
    return (
      <section class={['hand-seat', hand === 0 && 'banker']} style={{ '--sides': side.length }}>
        {this.Title(seat, bTotal && this.totals.Crowd(IDsOf(AreasOf(seat)), { name: `Player${hand}` }))}
        {main.map(Area('main'))}
        {side.map(Area('lesser'))}
      </section>
    );
  }

  /** In full and in short; the sheet shows the one that fits. */
  private Title({ hand, title }: Seat, extra?: Child): HTMLElement {
    // Both texts are always in the page. Where the game has no short text for the hand, the title
    // stands in for it.
    return (
      <div class={['bet_table_name', hand === 0 ? 'hue-red' : 'hue-blue']}>
        <Text id={title} class="seat-title" />
        <Text id={this.variant.game.handTexts[hand] ?? title} class="seat-initial" />
        {extra}
      </div>
    );
  }

  private Area(area: SeatArea, id: string, crowdName: string, kind?: string): HTMLElement {
    // The label alone, such as "Tie", does not tell the hand, so the seat's title goes before it
    // with the class `sr`.
    const title = this.SeatOf(area)?.title;
    return this.bet.Area(area, {
      id,
      class: ['table_item', `hue-${area.tone}`, kind],
      label: [title !== undefined && <Text id={title} class="sr" />, <AreaLabel area={area} />],
      odds: area.odds,
      extra: this.bTotals && this.totals.Crowd(area.id, { name: crowdName }),
    });
  }
}
