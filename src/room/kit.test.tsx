// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { ThisBarTile } from '../art/Tiles';
import { Envelope, Handle } from '../common/frames';
import { Range } from '../common/numbers';
import { session, view } from '../common/session';
import { CancelDelayedDisplays } from '../frame/delays';
import { main } from '../frame/main';
import { goldenFlower } from '../games/goldenFlower';
import { niuNiu } from '../games/niuNiu';
import { Counter } from '../games/roadData';
import { AreasNamed } from '../games/types';
import type { ToFrame } from '../protocol/frameMessages';
import { Stage, WHOLE_TABLE } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerData } from '../protocol/serverMessage';
import type { Board } from '../roads/Board';
import { gData } from '../store/gData';
import { BetTime } from './BetTime';
import { BetPanel } from './bet/BetPanel';
import { TableTotals } from './bet/TableTotals';
import type { Hand } from './cardTable/Hands';
import { type CardRules, type Cards, OpenCard } from './cardTable/OpenCard';
import { StageZoom } from './cardTable/VideoZoom';
import { Dispatcher } from './Dispatcher';
import { Capacity } from './info/sections';
import { ResultBox } from './ResultBox';
import type { RoomModule } from './RoomModule';
import { RoadPanel } from './roads/RoadPanel';
import { BuildSlots, slots } from './slots';
import { thisRoom } from './thisRoom';

const GAME = 105;
const VIDEO_DELAY = 3000;
/**
 * Time that each received message is given, so that the running tick can take it up.
 */
const FRAME = 50;

/**
 * Vitest lifts `vi.mock` above the imports, so the array that its factory uses has to be hoisted
 * too.
 */
const posted = vi.hoisted((): [name: string, content?: Record<string, unknown>][] => []);
// Keeps the module's other exports real. Messages to the top frame are recorded instead of posted,
// and those to the game go nowhere.
vi.mock('../common/frames', async (Original) => ({
  ...(await Original<object>()),
  PostToTop: (...message: (typeof posted)[number]) => posted.push(message),
  SendToGame: () => undefined,
}));
vi.mock('../common/device', async (Original) => ({ ...(await Original<object>()), bMobile: true }));
/**
 * The value under one key from each recorded message of that name, in the order of posting.
 */
const Posted = (name: string, key: string) =>
  posted.filter(([each]) => each === name).map(([, content]) => content?.[key]);

/**
 * Queues a message as the server would and lets one frame pass. `data` is spread last, so a test
 * can override even the game or the group. Tests that need several messages within one frame call
 * `gData` directly instead.
 */
function Receive(protocol: number, data: ServerData): void {
  gData.SetDataFromServer({ protocol, data: { gameID: GAME, groupID: 1, ...data } }, GAME);
  vi.advanceTimersByTime(FRAME);
}
const ToStage = (gameStage: number) => Receive(Protocol.TableStage, { gameStage });
const Deal = (cardArea: number, cardID: number) => Receive(Protocol.DealCard, { cardArea, cardID });
/**
 * The extra frame makes sure that a display due exactly at the delay has been run.
 */
const VideoCatchesUp = () => vi.advanceTimersByTime(VIDEO_DELAY + FRAME);

/**
 * Imitates a page that comes back from sleep. Pending displays are dropped first, so whatever
 * appears afterwards was drawn by the module's own answer to the resume message and not by an old
 * timer.
 */
function Wake(module: RoomModule): void {
  CancelDelayedDisplays();
  Handle([module.frameMessages ?? {}], Envelope<ToFrame>('WindowResume'), window);
}

/** Joins a table that takes bets, in a room of this one module. */
function Run<Module extends RoomModule>(module: Module, table: ServerData = {}): Module {
  // The order matters: the slots are built before the module's `Init`, and the table is joined
  // only when the module can already hear of it.
  new Dispatcher([module]).Init();
  BuildSlots();
  module.Init?.();
  // `main` outlives a test, so the timer function of the previous module is replaced rather than
  // joined by another.
  main.tick.idleFunArr.splice(0, 1, (now) => module.TimerFunc?.(now));
  Receive(Protocol.JoinTable, { bOk: true, gameStage: Stage.Betting, ...table });
  return module;
}

const All = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
const Texts = (selector: string) => All(selector).map((element) => element.textContent);

beforeEach(() => {
  // Fake timers come before `StartRun`, so that the tick runs on the fake clock. `posted` is
  // emptied in place, because the mock holds on to this very array.
  vi.useFakeTimers();
  posted.length = 0;
  Object.assign(gData, { myGameID: GAME, dtGame: {} });
  session.ui = 4;
  view.bPortrait = true;
  main.showNow = true;
  main.tick.StartRun();
});

afterEach(() => {
  // Stopped while the fake clock that started it is still installed.
  main.tick.StopRun();
  vi.useRealTimers();
});

// An empty list of winning areas still counts as a score. The class must wait for the delayed
// video, and the next betting stage takes it away.
it('takes a round that nobody wins for scored, as soon as the video does', () => {
  Run(new BetPanel({ game: niuNiu }), { gameStage: Stage.Dealing });
  const IsScored = () => slots.board.classList.contains('scored');
  Receive(Protocol.RoundScore, { winBetAreaArr: [] });
  expect(IsScored()).toBe(false);
  VideoCatchesUp();
  expect(IsScored()).toBe(true);
  ToStage(Stage.Betting);
  expect(IsScored()).toBe(false);
});

describe('hands', () => {
  const NewHand = (name: string, cardAreas: number[]): Hand => ({ name, tone: 'blue', cardAreas });
  const hands = [NewHand('a', [1, 2]), NewHand('b', [11, 12]), NewHand('c', [21, 22])];
  // `rules` is spread last, so a test can replace the hands or the outcome.
  const NewCards = (rules: Partial<CardRules>) => new OpenCard({ hands, Outcome: () => undefined, ...rules });
  const RunCards = (rules: Partial<CardRules>, table?: ServerData) => Run(NewCards(rules), table);
  // Card codes as strings, in document order, of the cards that are not hidden while the box is
  // on.
  const OnShow = () => All('#opencard-box.on .poker_item:not([hidden]) > svg').map(({ dataset }) => dataset.card);

  // Card 5 has been displayed by the time of the sleep, but 6 is still waiting for the video, so
  // waking has to draw it from the stored table. The first stage in the loop repeats the betting
  // stage of the join and must clear nothing. Only the betting stage that follows a result does.
  it('keeps the cards dealt during betting until their round ends, also across a sleep', () => {
    const cards = RunCards({ duringBetting: 'silent' });
    Receive(Protocol.TableInfo, { gameNo: 1, gameNoRound: 2 });
    expect(All('#opencard-box.on')).toEqual([]);
    Deal(11, 5);
    VideoCatchesUp();
    Deal(12, 6);
    Wake(cards);
    for (const stage of [Stage.Betting, Stage.Dealing, Stage.Result]) {
      ToStage(stage);
      expect(OnShow()).toEqual(['5', '6']);
    }
    expect(Posted('SoundPlayEffect', 'soundID')).toEqual([]);
    ToStage(Stage.Betting);
    expect(All('.art-card')).toEqual([]);
  });

  it('draws all cards to decide on after a sleep, though the deal began meanwhile', () => {
    const cards = RunCards({ duringBetting: 'silent' });
    // Like `Receive`, but no frame passes, so the messages are still unprocessed when the page
    // wakes.
    const Miss = (protocol: number, data: ServerData) =>
      gData.SetDataFromServer({ protocol, data: { gameID: GAME, groupID: 1, ...data } }, GAME);
    Miss(Protocol.TableStage, { gameStage: Stage.Dealing });
    Miss(Protocol.DealCard, { cardArea: 11, cardID: 5 });
    Wake(cards);
    vi.advanceTimersByTime(2 * FRAME);
    expect(OnShow()).toEqual(['5']);
  });

  // Both stages arrive within one frame, so the deal is already over when the module gets to run.
  // The second deal has a frame to itself and does open the box, which shows that the option works
  // at all.
  it('lays out no empty hands for a deal that is over by the time it is heard of', () => {
    // The key is the layout that `beforeEach` sets in `session.ui`. `thisRoom` is shared, hence
    // the deletion when the test ends.
    thisRoom.differences = { 4: { bEarlyHands: true } };
    onTestFinished(() => void delete thisRoom.differences);
    RunCards({ duringBetting: 'silent' });
    const data = { gameID: GAME, groupID: 1, gameStage: Stage.Dealing };
    gData.SetDataFromServer({ protocol: Protocol.TableStage, data }, GAME);
    ToStage(Stage.Betting);
    expect(All('#opencard-box.on')).toEqual([]);
    ToStage(Stage.Dealing);
    expect(All('#opencard-box.on')).toHaveLength(1);
  });

  // `dtCard` maps a card area to its card: 5 lies in hand a and 6 in hand b. The two stages are
  // dispatched directly with no time between them, and such a burst must not be taken for a new
  // round.
  it('keeps the cards that a room found on its table through the stages that it missed while it loaded', () => {
    RunCards({}, { gameStage: Stage.Dealing, dtCard: { 1: 5, 11: 6 } });
    expect(OnShow()).toEqual(['5', '6']);
    for (const gameStage of [Stage.Betting, Stage.Dealing]) {
      gData.Dispatch({ protocol: Protocol.TableStage, data: { gameID: GAME, groupID: 1, gameStage } }, GAME);
    }
    vi.advanceTimersByTime(FRAME);
    expect(OnShow()).toEqual(['5', '6']);
  });

  it('tells a screen reader what came of a round in which the player has no bet', () => {
    // Reduces the status elements to comparable text: an empty text span such as `text_25` becomes
    // its number 25, and runs of white space become one space.
    const Said = () =>
      All('[role="status"]')
        .map(({ innerHTML }) =>
          innerHTML
            .replace(/<span class="text_(\d+)\W*><\/span>/g, '$1')
            .replace(/\s+/g, ' ')
            .trim(),
        )
        .join();
    // The index serves as the card area, so text 25 owns area 0 with card 5, and text 24 owns area
    // 1 with card 6.
    const [player, banker] = [25, 24].map((text, side) => ({ ...NewHand('', [side]), text })) as [Hand, Hand];
    const Total = ([code]: Cards) => code;
    const Paint = () => ({ figure: <i />, name: 17, words: [17, 270] }) as const;
    // With `Total` being the first card, the first case reads 5 for 25 and 6 for 24, followed by
    // 29 for the winner. Without winners the outcome's own words, 26, come last. The result box
    // says its name, 17, and then its words, 17 and 270.
    const rounds: [RoomModule, result: number, said: string][] = [
      [NewCards({ hands: [player, banker], Total, Outcome: () => ({ winners: [banker] }) }), 1, '25 5. 24 6 29.'],
      [NewCards({ hands: [player, banker], Total, Outcome: () => ({ winners: [], words: 26 }) }), 1, '25 5. 24 6. 26'],
      [new ResultBox({ Paint }), 1, '17 17 270'],
    ];
    for (const [module, result, said] of rounds) {
      Run(module, { gameStage: Stage.Dealing, dtCard: { 0: 5, 1: 6 } });
      expect(Said()).toBe('');
      ToStage(Stage.Result);
      Receive(Protocol.RoundScore, { result });
      VideoCatchesUp();
      expect(Said()).toBe(said);
      ToStage(Stage.Betting);
      expect(Said()).toBe('');
    }
  });

  // The same burst of stages leaves the dice alone, whereas stages received a frame apart are a
  // real new round and clear them.
  it('keeps the dice that a room found on its table likewise, and only for their round', () => {
    const Paint = (dtCard: object) => ({ figure: Object.values(dtCard).join(), words: [] });
    Run(new ResultBox({ Paint }), { gameStage: Stage.Dealing, dtCard: { 1: 5, 2: 6 } });
    for (const gameStage of [Stage.Betting, Stage.Dealing]) {
      gData.Dispatch({ protocol: Protocol.TableStage, data: { gameID: GAME, groupID: 1, gameStage } }, GAME);
    }
    vi.advanceTimersByTime(FRAME);
    expect(Texts('.result-box.on .result-figure')).toEqual(['5,6']);
    for (const stage of [Stage.Betting, Stage.Dealing]) ToStage(stage);
    expect(All('.result-box.on')).toEqual([]);
  });

  // Areas 101 to 105 hold cards 1 to 5, then 104 is corrected to 9 and 101 to 8. The newest three
  // are the last three areas, 103 to 105, so 3, 9 and 5 show. The correction of 101 arrives last
  // but stays out of sight, since place counts and not time of arrival.
  it('shows the newest of a long row, and corrects a card in its own place', () => {
    RunCards({ hands: [{ ...NewHand('row', Range(101, 120)), newest: 3 }] });
    ToStage(Stage.Dealing);
    for (const card of Range(1, 5)) Deal(100 + card, card);
    Deal(104, 9);
    Deal(101, 8);
    VideoCatchesUp();
    expect(OnShow()).toEqual(['3', '9', '5']);
  });

  it('announces a tile once, and tells the result only when the video does', () => {
    RunCards({
      Face: ThisBarTile,
      bWinMarks: true,
      // Stays false until the score may be shown, which keeps the total from giving away the
      // result.
      Total: (_, { group, bScored }) => bScored && group.result,
      CardSpeech: (_, index, { hand }) => `${hand.name}${index}`,
      // Hand b wins and c ties, which leaves a without a mark. The last expectation reads them in
      // that order.
      Outcome: () => ({ winners: hands.slice(1, 2), ties: hands.slice(2) }),
    });
    ToStage(Stage.Dealing);
    Deal(12, 3);
    // The same tile is sent twice, and must give one picture and one sound. The sound is `b1`
    // because area 12 is the second of hand b.
    Deal(12, 3);
    vi.advanceTimersByTime(1000);
    Receive(Protocol.RoundScore, { result: 7 });
    // By now the tile is more than 3500 ms old and on show, but the score only about 2550 ms, so
    // nothing may hint at it yet.
    vi.advanceTimersByTime(VIDEO_DELAY - 500);
    expect(All('.art-tile')).toHaveLength(1);
    expect(Posted('SoundPlayEffect', 'soundID').filter((id) => id === 'b1')).toHaveLength(1);
    expect([Texts('#a-goal'), All('.hand.on, .won')]).toEqual([[''], []]);
    VideoCatchesUp();
    expect(Texts('#a-goal')).toEqual(['7']);
    expect(All('.hand-mark').map(({ classList }) => classList[1])).toEqual([undefined, 'won', 'tied']);
  });

  // The table info after the result redraws the cards, and must neither remove them early nor keep
  // them from leaving six seconds later.
  it('leaves the video of an upright phone after the result, even if the table is redrawn meanwhile', () => {
    RunCards({});
    ToStage(Stage.Dealing);
    Deal(1, 5);
    Receive(Protocol.RoundScore, { result: 1 });
    VideoCatchesUp();
    Receive(Protocol.TableInfo, {});
    expect(OnShow()).toEqual(['5']);
    vi.advanceTimersByTime(6000);
    expect(OnShow()).toEqual([]);
  });

  // One card is dealt in every case, so a count of 0 means that the rule held it back. With
  // `leastCards` at 2, a single card is not enough.
  it.each([
    [{}, 30, 1],
    [{ bAlwaysDisabled: true }, 30, 0],
    [{ leastCards: 2 }, 0, 0],
    [{ IsHeldBack: () => true }, 0, 0],
  ])('with %o at a table of type %i shows %i card', (rules, groupType, count) => {
    RunCards(rules, { groupType });
    ToStage(Stage.Dealing);
    Deal(1, 5);
    VideoCatchesUp();
    expect(OnShow()).toHaveLength(count);
  });
});

describe('the road panel', () => {
  // A minimal board that prints the number of rounds it was last drawn with, so a test can tell
  // which history is on show.
  function Rounds(): Board {
    const element = <output />;
    return { element, Draw: (history) => element.replaceChildren(String(Counter(history, 'totalCount'))) };
  }
  const Record = (totalCount: number) => Receive(Protocol.RoadHistory, { historyData: { totalCount, winCount: 1 } });
  const RunRoads = () =>
    Run(
      new RoadPanel({
        Strip: ({ Zoomable }) => [
          { id: 'first', title: 4, board: Rounds() },
          { id: 'second', title: 4, board: Zoomable('zoom', Rounds(), Rounds) },
        ],
        // `emptyShare` is the percentage shown before there are any rounds. With one win in eight,
        // 12.5 is rounded to 13%.
        Counters: () => ({ counters: [{ key: 'winCount', text: 4, tone: 'red' }], emptyShare: 33, bPercent: true }),
      }),
    );

  // Only one `output` is found although there are two tabs, as just the chosen board is in the
  // document. It keeps 0 until the wake, which skips the rest of the delay.
  it('waits for the video, and catches up when the page wakes', () => {
    const roads = RunRoads();
    Record(8);
    expect(Texts('output, .road-counter small')).toEqual(['0', '33%']);
    Wake(roads);
    expect(Texts('output, .road-counter small')).toEqual(['8', '13%']);
  });

  it('keeps its tab through a new layout, and enlarges what is on show', () => {
    const roads = RunRoads();
    All('#second')[0]?.click();
    Record(8);
    VideoCatchesUp();
    // Round 9 is still waiting for the video when the layout is rebuilt, so the enlarged board has
    // to show 8 like the small one, not the newest data.
    Record(9);
    roads.Init();
    expect(All('.road-tabs .on').map(({ id }) => id)).toEqual(['second']);
    All('#zoom')[0]?.click();
    expect(Texts('#cardroad_box_zoom_box.on output')).toEqual(['8']);
  });
});

describe('the countdown', () => {
  // Lasts 2500 ms, so advancing by 3000 runs it out.
  const Count = (betTimeCount: number) => Receive(Protocol.BetCountdown, { betTimeCount, timeMillisecond: 2500 });
  // Logs starts as numbers and ends as reasons in one list, so that their order can be checked
  // too.
  function Watch(betTime: BetTime) {
    const heard: (string | number)[] = [];
    Run(betTime).Watch({ Start: ({ betTimeCount }) => heard.push(betTimeCount), End: (why) => heard.push(why) });
    return heard;
  }

  // Start 1 runs out, 2 is replaced by 3, the deal ends 3, and joining again ends 4. The last wait
  // would reveal a second end for a countdown that is already over.
  it('ends once for every start, and says why', () => {
    const heard = Watch(new BetTime());
    Count(1);
    vi.advanceTimersByTime(3000);
    Count(2);
    Count(3);
    ToStage(Stage.Dealing);
    Count(4);
    Receive(Protocol.JoinTable, { bOk: true });
    vi.advanceTimersByTime(3000);
    expect(heard).toEqual([1, 'timeUp', 2, 'replaced', 3, 'dealt', 4, 'left']);
  });

  it('is not cut short by a repeated stage where players decide during the deal', () => {
    const betTime = new BetTime('cards', { bEveryStage: true });
    const heard = Watch(betTime);
    ToStage(Stage.Dealing);
    Count(2);
    ToStage(Stage.Dealing);
    expect([heard, betTime.bRunning]).toEqual([[2], true]);
    // With the tick stopped, `bRunning` still turns false, so it has to follow the clock and not
    // wait for a timer call.
    main.tick.StopRun();
    vi.advanceTimersByTime(3000);
    expect(betTime.bRunning).toBe(false);
  });
});

it.each([
  [1, [0, 1, 0, 0]],
  [4, []],
] as const)('layout %i zooms the video for the deal to %j, unless the button overrules it', (ui, statuses) => {
  session.ui = ui;
  Run(new StageZoom());
  ToStage(Stage.Dealing);
  // The optional call lets the same steps run in a layout that has no such button.
  All('#btn_video')[0]?.click();
  ToStage(Stage.Result);
  ToStage(Stage.Betting);
  expect(Posted('ChangeStatus', 'status')).toEqual(statuses);
});

// Each 100.4 becomes 100 before adding, which gives 200, while adding first would give 200.8. The
// whole table is a single entry of its own and keeps its fraction.
it('rounds each area’s money before adding it up, where a room counts in whole units', () => {
  const totals = Run(new TableTotals({ bWholeUnits: true }));
  const figures = [totals.Crowd([101, 201]), totals.Crowd(WHOLE_TABLE)];
  const Entry = (value: number) => ({ value, playerCount: 1 });
  Receive(Protocol.TableBetTotals, { dtNowBet: { 101: Entry(100.4), 201: Entry(100.4), [WHOLE_TABLE]: Entry(200.8) } });
  expect(figures.map((figure) => figure.lastChild?.textContent)).toEqual(['200', '200.8']);
});

it('counts the real bettors beside what a side can still take, and more of them on its area', () => {
  const totals = Run(new TableTotals());
  const [phoenix] = AreasNamed(goldenFlower, ['Phoenix']);
  // The panel is never attached to the document, so the figures are looked up within it.
  // `Capacity` names the first side's boxes `zhuang`, whichever area that is.
  const panel = <div>{phoenix && [Capacity(totals, [phoenix]), totals.Crowd(phoenix.id, { name: 'Phoenix' })]}</div>;
  Receive(Protocol.TableBetTotals, { dtNowBet: { 1: { value: 100, playerCount: 35 } } });
  const Shown = (id: string) => panel.querySelector(`#${id}`)?.textContent;
  expect([Shown('zhuang-box-people'), Shown('peopleBoxPhoenix')]).toEqual(['35', '111']);
});

// The new count of 8 is stored at once, but neither the stage nor the seat message may redraw the
// figure from it. Only the bet totals do, and until then it stays at 7.
it('does not let a stage or a newcomer give away the result through the counts of the shoe', () => {
  const totals = Run(new TableTotals(), { historyData: { totalCount: 7 } });
  const rounds = totals.Figure(({ historyData }) => Counter(historyData, 'totalCount'));
  Receive(Protocol.RoadHistory, { historyData: { totalCount: 8 } });
  ToStage(Stage.Result);
  Receive(Protocol.TakeSeat, { userCount: 3 });
  expect(rounds.textContent).toBe('7');
  Receive(Protocol.TableBetTotals, { dtNowBet: {} });
  expect(rounds.textContent).toBe('8');
});
