/**
 * Every layout by name. Its number is the setting `ui`, the `data-ui` of the style sheets, and in the name of the sheet
 * with its colours: `styles/layouts/ui8.css` is `FullVideoDesktop`'s.
 */
export enum Ui {
  /** The older look: lists of tables under a home page of tiles. */
  ClassicPhone = 0,
  /** The smallest, without tips and without the multi-table page. The video lies above the table. */
  CompactAbove = 1,
  /** The same with the video behind the table. */
  CompactBehind = 2,
  /** The older look, with the games in a side menu. */
  ClassicDesktop = 3,
  /** The default: tables as cards, under a row of tabs. */
  CardsPhone = 4,
  /** One game in a square window. */
  Square = 5,
  /** Tables as cards, beside a side menu. */
  CardsDesktop = 6,
  /** As `CardsPhone`, but its rooms leave the video as much of the screen as they can. */
  FullVideoPhone = 7,
  /** The same for `CardsDesktop`. */
  FullVideoDesktop = 8,
  /** A lobby of baccarat alone, and rooms in which the table switcher opens by itself. */
  BaccaratSwitcher = 98,
  /** A lobby of baccarat alone that greets members by a nickname. */
  BaccaratNickname = 99,
}

/** A layout's number. */
export type LayoutID = Ui;

interface Traits {
  /** Drawn for a desktop: always landscape, with the top window's side menu. */
  bDesktop?: boolean;
  /** What the other kind of device gets in its place. */
  counterpart?: LayoutID;
  /** What a frame without it draws, if not `ClassicPhone`. Every frame has the classic layouts and those with cards. */
  standIn?: LayoutID;
}

const traits: Record<LayoutID, Traits> = {
  [Ui.ClassicPhone]: { counterpart: Ui.ClassicDesktop },
  [Ui.CompactAbove]: {},
  [Ui.CompactBehind]: {},
  [Ui.ClassicDesktop]: { bDesktop: true, counterpart: Ui.ClassicPhone },
  [Ui.CardsPhone]: { counterpart: Ui.CardsDesktop },
  [Ui.Square]: {},
  [Ui.CardsDesktop]: { bDesktop: true, counterpart: Ui.CardsPhone },
  [Ui.FullVideoPhone]: { counterpart: Ui.CardsDesktop, standIn: Ui.CardsPhone },
  [Ui.FullVideoDesktop]: { bDesktop: true, standIn: Ui.CardsDesktop },
  [Ui.BaccaratSwitcher]: { standIn: Ui.CardsPhone },
  [Ui.BaccaratNickname]: { standIn: Ui.CardsPhone },
};

export const layoutIDs = Object.keys(traits).map(Number) as readonly LayoutID[];
export const IsLayoutID = (value: unknown): value is LayoutID => layoutIDs.includes(value as LayoutID);

/** The newer looks, whose lobbies show tables as cards. */
export const modernLayouts: readonly LayoutID[] = [
  Ui.CardsPhone,
  Ui.CardsDesktop,
  Ui.FullVideoPhone,
  Ui.FullVideoDesktop,
];
export const baccaratLayouts: readonly LayoutID[] = [Ui.BaccaratSwitcher, Ui.BaccaratNickname];

export const IsDesktopLayout = (ui: LayoutID): boolean => Boolean(traits[ui].bDesktop);

/** The layout that a phone or a desktop gets for the one asked for. */
export const CounterpartFor = (bMobile: boolean, ui: LayoutID): LayoutID =>
  IsDesktopLayout(ui) === bMobile ? (traits[ui].counterpart ?? ui) : ui;

/** Only baccarat's and dragon tiger's rooms have the square and baccarat's own layouts. */
export const HasEveryLayout = (gameID: number): boolean => [101, 102, 126].includes(gameID);

export const NearestLayout = (ui: LayoutID, offered: readonly LayoutID[]): LayoutID =>
  offered.includes(ui) ? ui : (traits[ui].standIn ?? Ui.ClassicPhone);
