/*
 * Builds baccarat's betting board out of areas made by `TwoSides` and `BetPanel`, with the layout
 * deciding on a second page, a super-tie menu and a choice of plays. `Init` assembles these once,
 * and `SideBets` makes further copies of the side areas for the attached panel. The menu element
 * is the state they share: its button toggles it, while a reset or the start of betting closes it.
 * Chips and share figures come from the bet panel and totals passed in, so each copy of an area
 * draws on the same source.
 */
import type { Child } from '../../common/jsx';
import { session } from '../../common/session';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { main } from '../../frame/main';
import { baccarat, superTieAreas } from '../../games/baccarat';
import { baccarat as odds, superTie } from '../../games/baccaratOdds';
import { OddsFor } from '../../games/odds';
import { TableTypeOf } from '../../games/tableTypes';
import { AreasNamed, type BetArea, IDsOf } from '../../games/types';
import { Stage } from '../../protocol/gameID';
import { type LayoutID, Ui } from '../../protocol/layouts';
import { Protocol } from '../../protocol/protocol';
import type { ServerHandlers } from '../../protocol/serverMessage';
import { BetPages } from '../../room/bet/BetPages';
import type { BetPanel } from '../../room/bet/BetPanel';
import type { TableTotals } from '../../room/bet/TableTotals';
import { TwoSides } from '../../room/cardTable/TwoSides';
import { Pool } from '../../room/info/Pool';
import { Layout } from '../../room/layouts';
import { IsOn } from '../../room/marks';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { SetShown } from '../../ui/tapShield';
import { bonusAreas, mainAreas, pairAreas, sideAreas, sizeAreas, superSixAreas, ToneOf } from './areas';
import { PlayChoice } from './PlayChoice';

/**
 * What a layout gets unless `layouts` overrides it; a layout missing there, or one that sets only
 * some flags, keeps these values for the rest.
 */
const usual = { bSecondPage: true, bSuperTieMenu: false, bPlays: false };
const layouts: Partial<Record<LayoutID, Partial<typeof usual>>> = {
  [Ui.CardsPhone]: { bSuperTieMenu: true },
  // The side panel is always in sight, and holds all of the second page.
  [Ui.CardsDesktop]: { bSecondPage: false },
  [Ui.FullVideoPhone]: { bSuperTieMenu: true, bPlays: true },
  [Ui.FullVideoDesktop]: { bSuperTieMenu: true },
};
/**
 * A function rather than a constant, so that each call reads the current `session.ui`.
 */
const BoardLayout = () => ({ ...usual, ...layouts[session.ui] });

const superTieIDs = IDsOf(superTieAreas);
/**
 * The set against which every share ring here is measured: Big, Small and the ten super ties
 * together. All rings must pass the same list to stay comparable.
 */
const sideShareIDs = [...IDsOf(sizeAreas), ...superTieIDs];

/** Baccarat's 24 areas: two pages, the super-tie menu, and the side panel's copies. */
export class BetBoard implements RoomModule {
  private readonly twoSides: TwoSides;
  private menu?: HTMLElement;

  readonly tableMessages: ServerHandlers = {
    // Only the betting stage closes the menu; at other stages it stays as the player left it.
    [Protocol.TableStage]: ({ gameStage }) => gameStage === Stage.Betting && this.DisplaySuperTie(true),
  };

  constructor(
    private readonly bet: BetPanel,
    private readonly totals: TableTotals,
  ) {
    this.twoSides = new TwoSides(bet, totals, {
      mainAreas,
      sides: AreasNamed(baccarat, ['Banker', 'Player']),
      ToneOf,
      counters: [
        { key: 'bigCount', text: 270, id: 'openBigCount' },
        { key: 'smallCount', text: 271, id: 'openSmallCount' },
      ],
    });
  }

  /**
   * The order matters: `Table` takes the finished pages and the menu, and `PlayChoice` looks up
   * its areas inside the finished table. The super-tie button on the second page is made before
   * the menu exists, which works because it reads `this.menu` only when pressed.
   */
  Init(): void {
    const { bSecondPage, bSuperTieMenu, bPlays } = BoardLayout();
    const first = [
      ...pairAreas.map((area) => this.twoSides.SideItem(area)),
      ...mainAreas.map((area) => this.twoSides.MainItem(area)),
    ];
    const pages = new BetPages(bSecondPage ? [first, this.SecondPage(bSuperTieMenu)] : [first]);
    this.menu = bSuperTieMenu ? this.SuperTieMenu() : undefined;
    const table = this.twoSides.Table(pages.pages, this.menu);
    slots.board.append(table);
    if (bSecondPage) slots.controls.append(pages.Switch(bPlays ? 'landscapeBetSwitchBtn' : 'betSwitchBtn'));
    if (bPlays) new PlayChoice(table).Init();
  }

  Reset(): void {
    // The comparison with `true` turns a missing flag into false. With undefined as its second
    // argument, `classList.toggle` would flip the class on each reset instead of setting it.
    main.container.classList.toggle('oddBac', TableTypeOf(gData.GetJoinedGroup()?.groupType).bOddAreas === true);
    this.DisplaySuperTie(true);
  }

  /** True closes the menu, false opens it. */
  DisplaySuperTie(bClose: boolean): void {
    // Layouts without a menu leave `menu` undefined, so callers need not check for it.
    if (this.menu) SetShown(this.menu, !bClose);
  }

  /** A column has room for the ten super ties; a sheet leaves the board in sight, and opens the menu there. */
  SideBets(): HTMLElement[] {
    // The share rings of Big and Small are on the second page, or here if there is none.
    const bRings = !BoardLayout().bSecondPage;
    // Only Big and Small can get a ring here, and only if no second page carries it; the other
    // areas pass false, which adds nothing.
    const entries = sideAreas.map((area) =>
      this.twoSides.Twin(
        area,
        OddsFor(area, odds),
        bRings && sizeAreas.includes(area) && this.Share([area.id], area.name),
      ),
    );
    // A sheet ends with the single super-tie button, so the ten separate areas below are made only
    // for the other ways of attaching.
    if (Layout().attach === 'sheet') return [...entries, this.SuperTieItem('attachSuperTie')];
    // The map's index picks the odds, so `superTieAreas` and `superTie` must keep the same order:
    // the first area takes `superTie[0]`, the tenth `superTie[9]`.
    return [
      ...entries,
      <h3>
        <Text id={6330} />
        {bRings && this.Share(superTieIDs, 'SuperTie')}
      </h3>,
      ...superTieAreas.map((area, points) =>
        this.bet.Area(area, {
          id: `attach${area.name}`,
          class: 'attach_bet_area digit hue-green',
          odds: superTie[points],
          label: <Digit area={area} />,
        }),
      ),
    ];
  }

  Details(): Child {
    return [this.twoSides.Details(), Pool(this.totals, { areas: baccarat.areas })];
  }

  private Share(areaIDs: number[], name: string): HTMLElement {
    return this.totals.Share(areaIDs, sideShareIDs, name);
  }

  /**
   * Without the super-tie button, Super6 is marked wide, as it then has no neighbour at the end of
   * the page.
   */
  private SecondPage(bSuperTie: boolean): HTMLElement[] {
    const items = [
      ...bonusAreas.map((area) => this.twoSides.SideItem(area)),
      ...sizeAreas.map((area) => this.twoSides.SideItem(area, this.Share([area.id], area.name))),
      ...superSixAreas.map((area) => this.twoSides.SideItem(area, undefined, bSuperTie ? undefined : 'wide')),
    ];
    return bSuperTie ? [...items, this.SuperTieItem('SuperTie', this.Share(superTieIDs, 'SuperTie'))] : items;
  }

  /** No area itself: it shows the chips on all ten, and opens their menu. */
  private SuperTieItem(id: string, share?: HTMLElement) {
    // An open menu gives true, which closes it; a closed one gives false, which opens it. If there
    // is no menu the value is false, and `DisplaySuperTie` ignores it.
    const Toggle = () => this.DisplaySuperTie(this.menu !== undefined && IsOn(this.menu));
    return this.bet.Show(
      superTieIDs,
      <button type="button" id={id} class="bet-area hue-green" onClick={WithSound(Effect.Button, Toggle)}>
        <Text id={6330} class="area-label" />
        <span class="area-odds">0 – 9</span>
        {share}
      </button>,
    );
  }

  /**
   * Each area here is a real bet area with its own chips, unlike the button that opens the menu.
   * The close button passes a fixed true, so it can never reopen the menu.
   */
  private SuperTieMenu() {
    return (
      <div id="supertie_bet_menu">
        {superTieAreas.map((area) =>
          this.bet.Area(area, { class: 'supertie_bet_list digit hue-green', label: <Digit area={area} /> }),
        )}
        <IconButton
          id="superTieUnfoldBtn"
          icon="close"
          name="close"
          onClick={WithSound(Effect.Button, () => this.DisplaySuperTie(true))}
        />
      </div>
    );
  }
}

/**
 * The visible label is just the area's `detail`; the text before it carries the same words as the
 * super-tie button, set apart by the class `sr`.
 */
function Digit({ area }: { area: BetArea }) {
  return (
    <span class="area-label">
      <Text id={6330} class="sr" />
      {area.detail}
    </span>
  );
}
