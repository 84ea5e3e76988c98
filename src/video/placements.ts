import { Range } from '../common/numbers';
import type { VideoPosition, VideoScaling } from '../protocol/frameMessages';
import { baccaratLayouts, HasEveryLayout, type LayoutID, Ui } from '../protocol/layouts';
import { VideoStatus } from '../protocol/videoStatus';

export interface Situation {
  gameID: number;
  groupID: number;
  groupType: number;
  ui: LayoutID;
  bPortrait: boolean;
  status: number;
  bSecondVideo: boolean;
}

/** Its conditions, each met when left out, and where the video then goes. What it does not give stays as it was. */
interface Entry {
  ui?: LayoutID[];
  bPortrait?: boolean;
  status?: number[];
  types?: number[];
  tables?: number[];
  bSecondVideo?: boolean;
  /** In percent of the stage. */
  at?: [x: number, y: number];
  size?: [width: number, height: number];
}

const P = { bPortrait: true };
const L = { bPortrait: false };
const zoomed = { status: [VideoStatus.Zoomed] };
const floating = { status: [VideoStatus.Floating] };

/** A dealer behind a table, in each layout. Every game's own entries come before these. */
const anyTable: Entry[] = [
  { ui: [Ui.ClassicPhone], ...L, at: [0, 0], size: [100, 100] },
  { ui: [Ui.ClassicPhone, ...baccaratLayouts], ...P, ...zoomed, at: [-100, -33], size: [300, 100] },
  // These two come closer for every deal: a little only, so that the dealer's face still shows over the cards.
  { ui: [Ui.CompactAbove], ...L, ...zoomed, at: [-2, 7], size: [73.5, 74] },
  { ui: [Ui.CompactBehind], ...L, ...zoomed, at: [-5, 0], size: [110, 110] },
  { ui: [Ui.CompactAbove, Ui.CompactBehind], ...P, ...zoomed, at: [-21, 0], size: [142, 59] },
  { ui: [Ui.CompactAbove], ...L, at: [0, 7], size: [69.3, 70] },
  { ui: [Ui.CompactAbove], ...P, at: [-15.5, 0], size: [130, 54] },
  { ui: [Ui.CompactBehind], ...L, at: [0, 0], size: [100, 100] },
  { ui: [Ui.CompactBehind], ...P, at: [-26.5, 0], size: [153, 58] },
  // From under the header, so that the dealer's hands stay above the board.
  { ui: [Ui.ClassicDesktop], at: [10, 3], size: [90, 86] },
  { ui: [Ui.CardsPhone], ...L, ...zoomed, at: [-28, -30], size: [130, 130] },
  { ui: [Ui.CardsPhone], ...L, at: [0, 8], size: [75, 70] },
  { ui: [Ui.CardsPhone], ...P, ...zoomed, at: [-102, -33], size: [300, 100] },
  { ui: [Ui.ClassicPhone, Ui.CardsPhone, Ui.BaccaratSwitcher], ...P, at: [-25, 5], size: [150, 45] },
  { ui: [Ui.Square], at: [-41, 9], size: [180, 130] },
  { ui: [Ui.CardsDesktop], at: [6, 8], size: [75, 75] },
  { ui: [Ui.FullVideoPhone], ...L, ...zoomed, at: [-100, -143], size: [300, 300] },
  { ui: [Ui.FullVideoPhone], ...L, at: [0, 0], size: [100, 89] },
  { ui: [Ui.FullVideoPhone], ...P, ...zoomed, at: [-102, -37], size: [300, 100] },
  { ui: [Ui.FullVideoPhone], ...P, at: [-16, 5], size: [130, 41] },
  { ui: [Ui.FullVideoDesktop], ...zoomed, at: [-9.5, -32], size: [130, 130] },
  { ui: [Ui.FullVideoDesktop], at: [11.5, 0], size: [88.5, 82] },
  { ui: [Ui.BaccaratSwitcher], ...L, ...zoomed, at: [-17, -3], size: [90, 90] },
  { ui: [Ui.BaccaratSwitcher], ...L, at: [-2, 9], size: [60, 65] },
  { ui: [Ui.BaccaratNickname], ...L, ...zoomed, at: [-15, -8], size: [90, 90] },
  { ui: [Ui.BaccaratNickname], ...L, at: [-2, 9], size: [60, 67] },
  { ui: [Ui.BaccaratNickname], ...P, at: [-24, 0], size: [150, 44] },
];

/** A room without the square layout stands upright in the square, under a low band of video. */
const inSquare: Entry[] = [{ ui: [Ui.Square], at: [0, 5], size: [100, 56] }];

const besideSecondVideo: Entry = {
  ui: [Ui.ClassicDesktop],
  types: [32],
  bSecondVideo: true,
  at: [8, 8],
  size: [50, 60],
};
const withCloseUp = [...Range(581, 600), 731, 742, 747];
const type17Tables = Range(511, 518);

/** These tables of a group type are placed like any table; on its other tables `rest` applies. */
const OnlyTables = (when: Entry, tables: number[], rest: Entry = {}): Entry[] => [
  ...anyTable
    .filter(({ ui, bPortrait }) => ui?.some((id) => when.ui?.includes(id)) && bPortrait === when.bPortrait)
    .map((entry) => ({ ...entry, ...when, tables })),
  { ...when, ...rest },
];

const baccarat: Entry[] = [
  { ui: [Ui.ClassicPhone], ...L, ...zoomed, tables: withCloseUp, at: [-34, -25], size: [180, 180] },
  { ui: [Ui.ClassicDesktop], ...zoomed, tables: withCloseUp, at: [-29, -30], size: [180, 180] },
  { ui: [Ui.ClassicPhone, Ui.ClassicDesktop], ...L, ...zoomed },
  besideSecondVideo,
  { ui: [Ui.ClassicDesktop], types: [40], bSecondVideo: true, at: [10, 8], size: [45, 43] },
  { ui: [Ui.CardsPhone], ...L, ...zoomed, types: [21], tables: [503], at: [-27, -43], size: [130, 130] },
  { ui: [Ui.CardsPhone], ...L, ...zoomed, types: [21], tables: [505], at: [-26, -39], size: [130, 130] },
  { ui: [Ui.CardsPhone], ...L, ...zoomed, types: [21], tables: [506], at: [-26, -47], size: [130, 130] },
  { ui: [Ui.CardsPhone], ...L, ...zoomed, types: [21], at: [-27, -39], size: [130, 130] },
  ...OnlyTables({ ui: [Ui.FullVideoPhone], ...P, ...zoomed, types: [22] }, [201, 202, 203, 205, 206, 207]),
  ...OnlyTables({ ui: [Ui.FullVideoPhone], ...L, ...zoomed, types: [17] }, [...type17Tables, ...Range(551, 555)]),
  ...OnlyTables({ ui: [Ui.FullVideoPhone], ...L, types: [17] }, type17Tables),
  ...OnlyTables({ ui: [Ui.FullVideoDesktop], ...zoomed, types: [17] }, type17Tables, { size: [250, 250] }),
];

const dragonTiger: Entry[] = [
  besideSecondVideo,
  // Its board has three rows, and the shoe and the dealer's hands are to lie above them.
  { ui: [Ui.ClassicPhone, Ui.CompactBehind], ...L, at: [0, 0], size: [100, 87] },
  { ui: [Ui.Square], at: [-25, 5], size: [150, 85] },
];

/**
 * The rooms with a large board. Beside it on a phone the video is a small window: always in the full-video layout, in the
 * others while the player bets.
 */
const largeBoard: Entry[] = [
  { ui: [Ui.FullVideoPhone], ...L, ...floating, at: [8, 23], size: [50, 50] },
  { ui: [Ui.FullVideoPhone], ...L, ...zoomed, at: [0, 4], size: [100, 90] },
  { ui: [Ui.FullVideoPhone], ...L, at: [0.5, 45], size: [28, 28] },
  { ui: [Ui.FullVideoPhone], ...P, ...floating, at: [0, 17], size: [100, 33] },
  { ui: [Ui.FullVideoPhone], ...P, at: [60, 17], size: [51, 18] },
  { ui: [Ui.ClassicPhone], ...L, ...zoomed, at: [0.5, 45], size: [28, 28] },
  { ui: [Ui.CompactBehind], ...L, at: [0, 0], size: [100, 100] },
  { ui: [Ui.Square], ...zoomed, at: [69, 17], size: [32, 18] },
  { ui: [Ui.ClassicPhone, Ui.CardsPhone], ...P, ...zoomed, at: [47, 17], size: [64, 18] },
  // Only a strip shows above the board: the curtain, and no half of a face.
  { ui: [Ui.CardsPhone], ...L, ...zoomed, at: [-21.5, 8], size: [118, 133] },
  { ui: [Ui.FullVideoDesktop], ...floating, at: [39, 1], size: [34, 34] },
  { ui: [Ui.FullVideoDesktop], at: [11.5, 0], size: [88.5, 82] },
];

/** On an upright phone these boards take the whole width, under a lower video. */
const wideBoard: Entry[] = [
  { ui: [Ui.FullVideoPhone], ...P, ...floating, at: [0, 17], size: [100, 33] },
  { ui: [Ui.FullVideoPhone], ...P, at: [0, 7], size: [100, 28.5] },
  { ui: [Ui.ClassicPhone, Ui.CardsPhone], ...P, ...zoomed, at: [0, 7], size: [100, 28.5] },
  ...inSquare,
  ...largeBoard,
];

/** A bowl stands further back than cards lie, so a zoom can come closer. */
const bowl: Entry[] = [
  { ui: [Ui.CompactAbove], ...L, ...zoomed, at: [-17, 0], size: [104, 105] },
  { ui: [Ui.CompactAbove, Ui.CompactBehind], ...P, ...zoomed, at: [-47, 0], size: [195, 81] },
];

const seDie: Entry[] = [
  ...bowl,
  { ui: [Ui.ClassicPhone, Ui.CardsPhone, Ui.FullVideoPhone], ...P, ...zoomed, at: [-62, 0], size: [225, 68] },
  { ui: [Ui.ClassicPhone, Ui.FullVideoPhone], ...L, ...zoomed, at: [-20, -18], size: [140, 130] },
  { ui: [Ui.CardsPhone], ...L, ...zoomed, at: [-19, -8], size: [113, 99] },
  { ui: [Ui.FullVideoDesktop], ...zoomed, at: [-9.5, -14], size: [130, 120] },
];

const fanTan: Entry[] = [
  ...bowl,
  { ui: [Ui.FullVideoPhone], ...L, ...floating, at: [7, 23], size: [50, 50] },
  {
    ui: [Ui.FullVideoPhone],
    ...L,
    status: [VideoStatus.Zoomed, VideoStatus.DockedZoomed],
    at: [-33, -12],
    size: [100, 100],
  },
  { ui: [Ui.FullVideoPhone], ...L, at: [3, 45], size: [28, 30] },
  { ui: [Ui.CompactBehind], ...L, ...zoomed, at: [-20, -32], size: [140, 140] },
  ...wideBoard,
];

/** A phone's seats lie under or beside the video. */
const blackJack: Entry[] = [
  { ui: [Ui.FullVideoDesktop], at: [11.5, 0], size: [88.5, 100] },
  { ui: [Ui.CardsDesktop], at: [0, 0], size: [85, 85] },
  { ui: [Ui.ClassicDesktop], at: [10, 8], size: [90, 81] },
  ...inSquare,
  { ...P, ...zoomed, at: [-35, 4], size: [170, 48] },
  { ...P, at: [-25, 5], size: [150, 42] },
  { ui: [Ui.CardsPhone], ...L, at: [-24.5, 10], size: [80, 90] },
  { ...zoomed, at: [-20.5, 8], size: [90, 101] },
  { at: [-15.5, 10], size: [80, 90] },
];

/** A game without a row is placed as baccarat is. */
const entriesOf: Record<number, Entry[]> = {
  102: dragonTiger,
  103: largeBoard,
  104: wideBoard,
  105: [],
  106: [],
  107: fanTan,
  108: seDie,
  110: wideBoard,
  111: [],
  112: [],
  113: [],
  125: wideBoard,
  126: dragonTiger,
  127: blackJack,
  128: [],
  129: largeBoard,
};

const Holds = (entry: Entry, now: Situation) =>
  (entry.ui?.includes(now.ui) ?? true) &&
  (entry.bPortrait ?? now.bPortrait) === now.bPortrait &&
  (entry.status?.includes(now.status) ?? true) &&
  (entry.types?.includes(now.groupType) ?? true) &&
  (entry.tables?.includes(now.groupID) ?? true) &&
  (entry.bSecondVideo ?? now.bSecondVideo) === now.bSecondVideo;

export function FindPlacement(asked: Situation): { position?: VideoPosition; scaling?: VideoScaling } {
  // A room without baccarat's own layouts draws another one for them, and its video must lie to match.
  const bOther = baccaratLayouts.includes(asked.ui) && !HasEveryLayout(asked.gameID);
  const now: Situation = bOther ? { ...asked, ui: Ui.CardsPhone } : asked;
  const entries = [
    ...(entriesOf[now.gameID] ?? baccarat),
    ...(HasEveryLayout(now.gameID) ? [] : inSquare),
    ...anyTable,
  ];
  const { at, size } = entries.find((entry) => Holds(entry, now)) ?? {};
  return {
    position: at && { xPercent: at[0], yPercent: at[1] },
    scaling: size && { width: size[0], height: size[1] },
  };
}
