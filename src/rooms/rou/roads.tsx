/*
 * Builds the boards that show the roulette room's past spins. Roads picks either a statistics box
 * or a strip of smaller boards by the layout, and Group joins the chosen boards under one element.
 * Each board works out its contents from the history handed to Draw, through readers such as
 * Newest, so no spin is remembered here between draws.
 */
import { RouletteNumber } from '../../art/Roulette';
import { Fill } from '../../common/jsx';
import { session } from '../../common/session';
import { Text } from '../../common/Text';
import { Counter, StreakRoad } from '../../games/roadData';
import { HotNumbers, PocketColor, SpinRoad, type SpinTraits, spinRoads } from '../../games/rouletteWheel';
import { type Trait, traitTexts } from '../../games/traits';
import { Ui } from '../../protocol/layouts';
import { type Board, Group, MarkRoad, type Reader, RoundRoad } from '../../roads/Board';
import { Count, Figures } from '../../roads/Figures';
import { type Look, Mark } from '../../roads/marks';
import { NumberRoad, SpinLook } from '../../roads/spinBoards';
import { traitTones } from '../../roads/traitMarks';
import { IsCompactLayout, Layout } from '../../room/layouts';
import { SetPressed } from '../../room/marks';
import { TabbedViews } from '../../room/roads/TabbedViews';
import type { TextID } from '../../texts/texts';
import { Rate } from './hitRates';

/**
 * The strings also build the names of counters, such as redCount from red, so they must match the
 * history's own. Their order is that of the bars and of the figures.
 */
const allTraits: Trait[] = ['red', 'black', 'zero', 'odd', 'even', 'big', 'small'];
/** The room's parity road has odd in red, unlike the lobby's. */
const tones: typeof traitTones = { ...traitTones, odd: 'red', even: 'blue' };
/**
 * The number road and the three trait roads share this width, which keeps the four equally wide in
 * columns.
 */
const COLUMNS = 19;

/**
 * The numbers come oldest first, and a short history gives fewer than were asked for. The count
 * must be above zero, because slice(-0) would return the whole road.
 */
const Newest =
  (count: number): Reader<number[]> =>
  (history) =>
    SpinRoad(history).slice(-count);

function Pockets(id: string, Numbers: Reader<number[]>): Board {
  const element = <div id={id} class="pockets" />;
  return {
    element,
    Draw: (history) =>
      Fill(
        element,
        Numbers(history).map((number) => <RouletteNumber number={number} />),
      ),
  };
}

/**
 * The newest number comes first. Reversing works in place, but on the copy that slice has made, so
 * the road from SpinRoad keeps its order.
 */
export const LatestNumbers = (): Board => Pockets('open_point_box', (history) => Newest(12)(history).reverse());

/**
 * Asks for just as many numbers as there are cells: 8 columns of 4 rows take the latest 32.
 */
const BeadStrip = (columns: number, rows: number): Board =>
  MarkRoad({
    columns,
    rows,
    Codes: Newest(columns * rows),
    // Places count from 0, so with 32 numbers the halo falls on place 31, the newest spin.
    Look: (number, place, count) => ({ ...SpinLook(number), bHalo: place === count - 1 }),
    class: 'bead-strip',
  });

/** Each number in the lane of its colour. */
function ColorLanes(): Board {
  // Makes the painter of one lane. It passes Mark a look for numbers of its own colour and
  // undefined for the others.
  const Lane = (color: string) => (cell: HTMLElement, number: number) =>
    Mark(cell, PocketColor(number) === color ? SpinLook(number) : undefined);
  return RoundRoad(SpinRoad, ['red', 'black', 'green'].map(Lane), { columns: 22 });
}

function RatioBar(trait: Trait): Board {
  const bar = <i id={`ratio-box-${trait}-bar`} />;
  const value = <b id={`ratio-box-${trait}-value`} />;
  return {
    element: (
      <div class={['ratio-box', `tone-${tones[trait]}`]}>
        {value}
        <span class="ratio-well">{bar}</span>
        <Text id={traitTexts[trait].word} />
      </div>
    ),
    Draw(history) {
      // The label's text is also the bar's CSS height, so it must stay a bare percentage. A rate
      // of 37 gives "37%" to both; a space or a word added to it would make the height invalid,
      // and the bar would keep its former one.
      value.textContent = `${Rate(Counter(history, `${trait}Count`), Counter(history, 'totalCount'))}%`;
      bar.style.height = value.textContent;
    },
  };
}

const RatioBars = (traits: Trait[]): Board => Group(traits.map(RatioBar), <div class="ratio-bars" />);

/**
 * The first tab shows at most 14 numbers, in the order that HotNumbers gives them.
 */
const HotAndHistory = (): Board =>
  TabbedViews([
    { id: 'btn_hot', title: 115, board: Pockets('hot-box', (history) => HotNumbers(history).slice(0, 14)) },
    { id: 'btn_history', title: 116, board: ColorLanes() },
  ]);

/** By road: the looks of its codes 1 and 2. */
const streakLooks: Record<keyof SpinTraits, Omit<Look, 'shape'>[]> = {
  color: [
    { tone: 'red', text: 'rou_mark_red' },
    { tone: 'black', text: 'rou_mark_black' },
  ],
  size: [
    { tone: 'red', text: 19 },
    { tone: 'blue', text: 20 },
  ],
  parity: [
    { tone: 'red', text: 260 },
    { tone: 'blue', text: 261 },
  ],
};

const TraitRoad = (road: keyof SpinTraits): Board =>
  MarkRoad({
    columns: COLUMNS,
    Codes: (history) => StreakRoad(history, spinRoads[road].key),
    // Codes start at 1 and the looks at index 0, so code 2 on the colour road takes index 1,
    // black. A code without a look, such as 0, finds nothing there and becomes a green bead.
    Look: (code) => ({ shape: 'bead', ...(streakLooks[road][code - 1] ?? { tone: 'green', points: 0 }) }),
  });

/** A titled road that a tap enlarges, and a second one puts back. */
function Zoomable(id: string, title: TextID, road: Board): Board {
  // The handler names the button inside its own initializer. That works because it runs at a
  // click, when the constant has been set. The class "on" is the only record of whether the road
  // is enlarged.
  const button: HTMLElement = (
    <button type="button" id={id} class="zoon_btn" onClick={() => SetPressed(button, !button.matches('.on'))}>
      <Text id={title} />
    </button>
  );
  // The button itself is the group's element, so the road belongs to what is tapped and not just
  // its title.
  return Group([road], button);
}

function StatisticsBox(): Board {
  const roads = [
    Zoomable('cardroad_box_point', 'rou_numbers', NumberRoad(COLUMNS, true)),
    Zoomable('cardroad_box_oddEven', 'rou_parity', TraitRoad('parity')),
    Zoomable('cardroad_box_bigSmall', 'rou_size', TraitRoad('size')),
    Zoomable('cardroad_box_redBlack', 'rou_color', TraitRoad('color')),
  ];
  // Each trait names its own figure and counter: red becomes redNum and reads redCount. The rounds
  // come first, from the total.
  const counters = Figures(
    [
      { name: 'roundNum', label: 'rou_rounds', Value: Count('totalCount') },
      ...allTraits.map((trait) => ({
        name: `${trait}Num`,
        label: traitTexts[trait].word,
        tone: tones[trait],
        Value: Count(`${trait}Count`),
      })),
    ],
    'statistical',
  );
  return Group([Group(roads, <div class="four-roads" />), counters], <div id="statistical_data_box" />);
}

/**
 * Chooses by the layout at the moment of the call, so boards that are already built do not follow
 * a later change of layout.
 */
export function Roads(): Board {
  const bFullVideo = session.ui === Ui.FullVideoPhone || session.ui === Ui.FullVideoDesktop;
  // Full video alone is not enough: a room that turns bBoardTools off for these layouts gets the
  // strips below instead.
  if (bFullVideo && Layout().bBoardTools) return StatisticsBox();
  // A compact layout has 32 beads and three bars. The others have 30 beads, the two tabs and a bar
  // for each of the seven traits.
  const boards = IsCompactLayout()
    ? [BeadStrip(8, 4), RatioBars(['black', 'red', 'zero'])]
    : [BeadStrip(10, 3), HotAndHistory(), RatioBars(allTraits)];
  return Group(boards, <div class="spin-roads" />);
}
