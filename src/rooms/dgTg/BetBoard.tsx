/*
 * Lays out the betting board for Dragon Tiger and for games that add a Pair bet to it. TwoSides
 * makes the items, the table and the counters, while this class decides which areas go where: the
 * side bets in pages or one long row, and the main bets beneath. Init must run once the slots
 * exist, and it reads the layout at that moment.
 */
import type { Child } from '../../common/jsx';
import { session } from '../../common/session';
import { dragonTiger } from '../../games/dragonTiger';
import { OddsFor } from '../../games/odds';
import { dragonTiger as odds } from '../../games/printedOdds';
import { AreasNamed, type BetArea, type Game } from '../../games/types';
import { baccaratLayouts, IsDesktopLayout, type LayoutID, Ui } from '../../protocol/layouts';
import { BetPages } from '../../room/bet/BetPages';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { TableTotals } from '../../room/bet/TableTotals';
import { TwoSides } from '../../room/cardTable/TwoSides';
import { Pool } from '../../room/info/Pool';
import { Layout } from '../../room/layouts';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';

/** Where the side bets lie on two pages. */
const pagedLayouts: LayoutID[] = [Ui.CardsPhone, Ui.Square, Ui.FullVideoPhone, ...baccaratLayouts];

/**
 * Pair is not among these, so Init gives it a side item although it lies in the main row.
 */
const mainAreas = AreasNamed(dragonTiger, ['Dragon', 'Tie', 'Tiger']);
const sidePages = [
  AreasNamed(dragonTiger, ['DragonOdd', 'DragonEven', 'TigerOdd', 'TigerEven']),
  AreasNamed(dragonTiger, ['DragonRed', 'DragonBlack', 'TigerRed', 'TigerBlack']),
];

/**
 * Goes by the start of the name, so DragonOdd is as red as Dragon, and Pair ends up plain.
 */
function ToneOf({ name }: BetArea): string {
  if (name.startsWith('Dragon')) return 'hue-red';
  if (name.startsWith('Tiger')) return 'hue-blue';
  return name === 'Tie' ? 'hue-green' : 'hue-plain';
}

/** The eight side bets over a row of Dragon, Tie, Pair where the game has it, and Tiger. */
export class BetBoard implements RoomModule {
  private readonly twoSides: TwoSides;

  constructor(
    private readonly game: Game,
    bet: BetPanel,
    private readonly totals: TableTotals,
  ) {
    this.twoSides = new TwoSides(bet, totals, {
      mainAreas,
      sides: AreasNamed(game, ['Dragon', 'Tiger']),
      ToneOf,
      counters: [
        { key: 'dragonOddCount', text: 6331, id: 'openDragonOddCount' },
        { key: 'dragonEvenCount', text: 6332, id: 'openDragonEvenCount' },
        { key: 'tigerOddCount', text: 6335, id: 'openTigerOddCount' },
        { key: 'tigerEvenCount', text: 6336, id: 'openTigerEvenCount' },
      ],
    });
  }

  Init(): void {
    const { twoSides } = this;
    const bPages = pagedLayouts.includes(session.ui);
    const Item = (area: BetArea) => twoSides.SideItem(area);
    // A desktop gets one row of eight, other layouts two rows of four.
    const sideRows = IsDesktopLayout(session.ui) ? [sidePages.flat()] : sidePages;
    const pages = new BetPages(sideRows.map((areas) => areas.map(Item)));
    // The test below compares objects, not names: an area of `game` is a main item only if it is
    // the very object that `dragonTiger` holds.
    const row = AreasNamed(this.game, ['Dragon', 'Tie', 'Pair', 'Tiger']).map((area) =>
      mainAreas.includes(area) ? twoSides.MainItem(area) : Item(area),
    );
    const table = twoSides.Table(pages.pages, <div class="main-row">{row}</div>);
    table.classList.toggle('paged', bPages);
    slots.board.append(table);
    // The switch between pages is added just where the layout is paged.
    if (bPages) slots.controls.append(pages.Switch('betSwitchBtn'));
  }

  SideBets(): HTMLElement[] {
    return sidePages.flat().map((area) => this.twoSides.Twin(area, OddsFor(area, odds)));
  }

  Details(): Child {
    return [this.twoSides.Details(), Layout().bFullPool && Pool(this.totals, { areas: this.game.areas })];
  }
}
