// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest';
import { session } from '../../../common/session';
import { Stage } from '../../../protocol/gameID';
import type { ServerData } from '../../../protocol/serverMessage';
import { gData } from '../../../store/gData';
import type { RoadView } from '../CellDefinition';
import type { CellModule } from '../CellModule';
import { CellFace } from '../cell/CellFace';
import type { Form } from '../forms';
import { BuildRegistry } from '../registry';
import { lobby_ui_group_thisBar_Multiple } from './fourHands';
import { lobby_ui_group_blackJack2_Multiple } from './seDie';

const registry = BuildRegistry('zq');
/**
 * `ui` goes into the session and `view` to the face's `RoadView`. Both must fit the form, which is
 * also passed to the face directly.
 */
const forms = {
  phone: { ui: 4, view: 'phone' },
  slots: { ui: 6, view: 'four' },
  list: { ui: 8, view: 'list' },
  classic: { ui: 0, view: 'classic' },
} as const satisfies Record<Form, { ui: number; view: RoadView }>;

// Tables live in the shared `gData`, so without this one test's cards and stages would reach the
// next.
beforeEach(() => {
  gData.dtGame = {};
});

/** The cell of a table that has no odds, roads or cards. */
function Open(gameID: number, form: Form = 'phone', module: CellModule | undefined = registry.get(gameID)) {
  // Set first, since the session is shared and what is listed can depend on it: game 112 is not
  // listed for the slots.
  session.ui = forms[form].ui;
  const Tell = (data: ServerData) =>
    gData.SetDataFromServer({ protocol: 21, data: { gameID, groupID: 1, ...data } }, 109);
  Tell({ tableStatus: 1, keyStatus: 1, gameNo: 1, gameNoRound: 1, gameStage: Stage.Dealing });
  const [table] = module?.GetListedTables(gameID) ?? [];
  const group = table?.group;
  if (!table || !group) throw new Error('The table is not listed');
  table.CloseOpenCardBox();
  const face = new CellFace(Object.assign(document.createElement('div'), { id: 'c' }), table, {
    form,
    RoadView: () => forms[form].view,
  });
  // Runs at once the steps that `LazyView` spreads over frames, so the cell is complete before the
  // first look.
  for (const Step of [...face.parts, ...face.SetHistory(group)]) Step();
  const All = (selector: string) => {
    // `Draw` may fill one hand a call and set `bBehind`, so it is repeated until the cell has
    // caught up. Every look through `All` therefore sees the latest data.
    do face.Draw(group);
    while (face.bBehind);
    return [...face.element.querySelectorAll<HTMLElement>(selector)];
  };
  return {
    Tell,
    All,
    Enter(gameStage: number) {
      Tell({ gameStage });
      table.CloseOpenCardBox();
    },
    Deal(cards: Record<number, number>) {
      // Whole-number keys come in ascending order, whatever order the test writes them in. Each
      // card is told and shown before the next.
      for (const [cardArea, cardID] of Object.entries(cards)) {
        Tell({ cardArea: Number(cardArea), cardID });
        table.SetShowCard(Number(cardArea));
      }
    },
    Score(result: number) {
      Tell({ result });
      table.SetScore();
    },
    /** The text ids and figures inside the card box, unless it is shut. */
    Words: (inside = '') =>
      All(`#c_opencard:not([hidden]) ${inside} :is(span, b)`)
        .filter((node) => node.childElementCount === 0)
        .map((node) => /text_\w+/.exec(node.className)?.[0] ?? node.textContent)
        .filter(Boolean)
        .join(' '),
  };
}

test('the second se die module, unlike the first, shows seconds before the countdown has come', () => {
  // Without a module the default of `Open` takes the one in the registry, so both modules run
  // under game 108.
  const Shuffles = (module?: CellModule) => {
    const cell = Open(108, 'list', module);
    cell.Enter(Stage.Betting);
    return cell.All('#c_change.on').length;
  };
  expect([Shuffles(), Shuffles(lobby_ui_group_blackJack2_Multiple)]).toEqual([1, 0]);
});

test('every cell is built in every form from a bare table, the unregistered ones too', () => {
  const modules = [
    ...registry,
    [113, lobby_ui_group_thisBar_Multiple],
    [108, lobby_ui_group_blackJack2_Multiple],
  ] as const;
  expect([...registry.keys()]).toEqual([101, 102, 103, 104, 105, 106, 107, 108, 110, 111, 112, 125, 126, 128, 129]);
  expect([...registry.values()]).not.toContain(lobby_ui_group_blackJack2_Multiple);
  // A game comes up once for each module that has the element. The second se die module runs as
  // 108 too, which is why lists below can end in another 108.
  const GamesWith = (form: Form, selector: string) =>
    modules
      .filter(([gameID]) => gameID !== 112 || form !== 'slots')
      .filter(([gameID, module]) => Open(gameID, form, module).All(selector).length > 0)
      .map(([gameID]) => gameID);
  // 106, 111, 112 and 113 are missing, as their list cells have neither of the two elements.
  const withListCard = [101, 102, 103, 104, 105, 107, 108, 110, 125, 126, 128, 129, 108];
  expect(GamesWith('list', '#c_repeat')).toEqual(withListCard);
  expect(GamesWith('list', '#c_enter')).toEqual(withListCard);
  // `cellParts` gives the slots no `repeat`; Andar Bahar adds it through `moreParts`.
  expect(GamesWith('slots', '#c_repeat')).toEqual([128]);
  expect(GamesWith('phone', '#c_zoom_btn')).toEqual([101, 102, 105, 106, 107, 108, 111, 126, 128, 113, 108]);
  expect(GamesWith('classic', '.quick-zone')).toHaveLength(modules.length);
  // The reason for the filter in `GamesWith`: opening 112 in the slots throws before a cell is
  // made.
  expect(() => Open(112, 'slots')).toThrow('not listed');
});

test.each([
  [103, '1:08 524286:02 91447186090:02 45991767380:02 45812984490:02 91625968980:02 137438429184:02'],
  [129, '1:04 524286:02 91447186090:02 45991767380:02 45812984490:02 91625968980:02 137438429184:02'],
  [104, '1:02 2:02 3:02 4:02 5:03 6:03 7:03 8:03 9:03 10:03 52:10'],
  [125, '1:01 2:01 3:01 4:01'],
  [110, '1:02 2:02 3:02 4:02 11:12 22:03 23:03 24:03 25:03 26:03 27:03'],
  [107, '1:03 4:03 16:03 17:02 64:03 68:02'],
  [106, '2:02 3:02 7:02 8:02 12:02 13:02'],
  [111, '1:02 2:02 3:03'],
])("game %i's cell sends its own areas in their order, each under its limit pair", (gameID, expected) => {
  // Looks at the first game of the module alone. Joining the pairs makes a change of order fail as
  // well as a change of an id or a limit.
  const [game] = registry.get(gameID)?.definition.games ?? [];
  expect(game?.areas.map(({ id, limit }) => `${id}:${limit}`).join(' ')).toBe(expected);
});

// A result of -1 is no score. Cards alone may then leave the box shut, which reads as '', or show,
// as the 3 of game 107 does. A throw of 1, 4 and 6 gives the sum 11, and games 103 and 129 name
// the same 7 with different words.
test.each([
  [103, {}, 7, '7 text_118 text_17 text_271'],
  [129, {}, 7, '7 text_117 text_18 text_270'],
  [103, {}, 0, '0 text_119'],
  [103, { 1: 7 }, -1, ''],
  [104, { 1: 1, 2: 4, 3: 6 }, 146, '11 text_270 text_17'],
  [125, { 1: 1, 2: 4, 3: 6 }, 146, '11 text_271 text_18'],
  [110, {}, 444, '12 text_542'],
  [104, { 1: 1, 2: 4, 3: 6 }, -1, ''],
  [108, { 1: 2 }, 2, '2 text_18'],
  [108, { 1: 0 }, 0, '0 text_18 text_271'],
  [107, { 1: 3 }, 3, '3 text_17'],
  [107, { 1: 3 }, -1, '3'],
  [111, {}, 2_1614_0105, 'text_31 text_6166 A text_6163 text_166'],
  [111, {}, -1, 'text_31 text_6163'],
])('game %i with the cards %o and the result %i reads "%s"', (gameID, cards, result, expected) => {
  const cell = Open(gameID);
  cell.Deal(cards);
  cell.Score(result);
  expect(cell.Words()).toBe(expected);
});

test("a classic roulette cell also names the number's half, which the reverse game does not turn round", () => {
  const cell = Open(129, 'classic');
  // 19 is the lowest number of its half, so a range that is one off would show here.
  cell.Score(19);
  expect(cell.Words()).toBe('19 text_117 text_18 text_271 19-36');
});

test("a withdrawn card takes its face and its hand's name along, and the next one names the hand anew", () => {
  const cell = Open(105);
  const Shown = () => [cell.All('.art-card').length, cell.Words('#c_banker-total')];
  cell.Deal({ 1: 1, 2: 2, 3: 3, 4: 4, 5: 5 });
  expect(Shown()).toEqual([5, 'text_38 5']);
  // A code of -1 takes the card away. The four that are left must lose the hand's name too,
  // instead of keeping the old label.
  cell.Deal({ 5: -1 });
  expect(Shown()).toEqual([4, '']);
  cell.Deal({ 5: 10 });
  expect(Shown()).toEqual([5, 'text_6460']);
});

test("niu niu's opening card leaves the road in sight, and sam gong's score replaces what the cards say", () => {
  const niuNiu = Open(105);
  niuNiu.Tell({ gameStage: Stage.Betting });
  niuNiu.Deal({ 0: 7 });
  expect(niuNiu.All('#c_opencard[hidden]')).toHaveLength(1);

  const samGong = Open(106);
  samGong.Deal({ 1: 10, 2: 30, 3: 50 });
  expect(samGong.Words('#c_banker-total')).toBe('0 text_6263');
  // The cards alone gave a figure and a word; once a score is in, the label is taken from it
  // instead.
  samGong.Score(240_083_231);
  expect(samGong.Words('#c_banker-total')).toBe('text_27');
});

test("andar bahar's joker stays for the deal, and goes with its round", () => {
  const cell = Open(128);
  const Jokers = () => cell.All('#c_opencard:not([hidden]) #c_joker_card_box > .art-card').length;
  // The joker is dealt while betting is on, and the change to dealing must not clear it; the next
  // betting stage must.
  cell.Enter(Stage.Betting);
  cell.Deal({ 1: 7 });
  cell.Enter(Stage.Dealing);
  expect(Jokers()).toBe(1);
  cell.Enter(Stage.Betting);
  expect(Jokers()).toBe(0);
});

test('the deal announced a second time leaves the cards, but takes away a score', () => {
  const cell = Open(104);
  cell.Deal({ 1: 4 });
  // `Open` has already announced the deal, so this is the second time.
  cell.Enter(Stage.Dealing);
  expect(cell.All('#c_opencard:not([hidden]) .art-die')).toHaveLength(1);
  cell.Score(444);
  cell.Enter(Stage.Dealing);
  expect(cell.All('#c_opencard[hidden]')).toHaveLength(1);
});

test("golden flower's slot opens on the hands of past rounds, and its two buttons choose the road", () => {
  const cell = Open(111, 'slots');
  const Shown = () => [cell.All('.multi-road-tabs > .on')[0]?.id, cell.All('.duel-hands').length];
  expect(Shown()).toEqual(['c_btn_history', 1]);
  // No wait is needed after a click, since the next `All` draws before it looks.
  cell.All('#c_btn_hot')[0]?.click();
  expect(Shown()).toEqual(['c_btn_hot', 0]);
  cell.All('#c_btn_history')[0]?.click();
  expect(Shown()).toEqual(['c_btn_history', 1]);
});

test("se die's areas show the pattern that they win on", () => {
  const cell = Open(108);
  const Reds = (name: string) => cell.All(`#c_light${name} [data-side="red"]`).length;
  // The digit after R is the number of red marks: W3R1 has 1, R3W1 has 3, and W4 has none.
  expect(['W4', 'W3R1', 'R3W1', 'R4'].map(Reds)).toEqual([0, 1, 3, 4]);
});
