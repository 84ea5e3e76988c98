/*
 * Builds the page in one of four forms, each a function that returns a Screen with its root
 * element, its list of tables and the hooks that it needs. The phone, list and classic forms show
 * betting cells in the list itself, while the slot form lists pick items in a dialog and puts the
 * cells in Slots. State such as the chosen roads lives in the closures of these functions, so a
 * screen built anew starts from the defaults. Every form ends with the shared chip bar.
 */
import { Icon } from '../../../art/Icon';
import { ui_messenger } from '../../../chat/ui_messenger';
import { PostToTop, SendToGame } from '../../../common/frames';
import { session } from '../../../common/session';
import { Effect, PlaySound, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { CHAT, LOBBY } from '../../../protocol/gameID';
import { Protocol } from '../../../protocol/protocol';
import { Dialog, SetOpen } from '../../../ui/Dialog';
import { IconButton } from '../../../ui/IconButton';
import { viewport } from '../../../ui/viewport';
import { lobby_ui_lobby } from '../../lobby_ui_lobby';
import { Choice } from '../../screen/Choice';
import { GetLayout } from '../../screen/layouts';
import type { RoadView } from '../CellDefinition';
import { Cell } from '../cell/Cell';
import { PickItem } from '../cell/PickItem';
import type { Form } from '../forms';
import { Channels } from '../video/Channels';
import { BetsByTable } from './BetsByTable';
import { CellList } from './CellList';
import { ChipBar } from './chipBar';
import type { Screen, ScreenHost } from './Screen';
import { type SlotCount, Slots } from './Slots';
import { gameData, Segments, SortSwitch } from './switches';

const ListBox = (id: string) => (
  <div id={id} class="multi-list scroll text_multi_no_tables" onScroll={() => viewport.PauseRefresh()} />
);

/**
 * RoadView is a function, so that a cell can ask again after the player has switched the roads.
 */
const Cells = (id: string, form: Form, RoadView: () => RoadView) =>
  new CellList(ListBox(id), (table) => new Cell(table, { form, RoadView }));

const BackButton = ({ id, GoBack }: { id: string; GoBack: () => void }) => (
  <IconButton id={id} class="multi-back" icon="back" name="lobby_back" onClick={WithSound(Effect.Button, GoBack)} />
);

function PhoneScreen(): Screen {
  let bBigRoad = true;
  // The cells read bBigRoad through this function, so SwitchRoads only has to change the variable
  // and refresh the tables.
  const list = Cells('multi_box', 'phone', () => (bBigRoad ? 'plain' : 'phone'));
  const sort = new SortSwitch(list);
  const SwitchRoads = (bChosen: boolean) => {
    bBigRoad = bChosen;
    for (const table of list.tables) table.Refresh();
  };
  const GoBack = () => {
    // Leaving puts the list back in the order of games and numbers, and also closes the video,
    // which SortBtnFunc does on each call.
    sort.SortBtnFunc();
    lobby_ui_lobby.OpenFirstTab();
  };
  // Segments marks its first button without calling OnChoose, so `first={1}`, the big road, has to
  // agree with the initial value of bBigRoad.
  const roads = [
    { id: 'multi_all_road', text: 6364, value: false },
    { id: 'multi_big_road', text: 4, value: true },
  ] as const;
  return {
    list,
    element: (
      <div>
        <BackButton id="offMultipleBtn" GoBack={GoBack} />
        <div class="multi-switches">
          {sort.element}
          <Segments id="multi_switch_road" options={roads} first={1} OnChoose={SwitchRoads} />
        </div>
        {list.element}
        <ChipBar />
      </div>
    ),
    // The back button takes the exit button's place, where there is one.
    Show: () => session.mode !== 'onlymultiple' && PostToTop('ExitBtnAction', { action: 'Hide' }),
    Hide: () => PostToTop('ExitBtnAction', { action: 'Show' }),
  };
}

function SlotScreen(): Screen {
  const betList = new BetsByTable();
  // pickBox is declared further down. That works because the function reads it on a click, when
  // the whole screen has been built.
  const OpenPickBox = () => SetOpen(pickBox, true);
  const ClosePickBox = () => {
    PlaySound(Effect.Button);
    SetOpen(pickBox, false);
  };
  // A table may enter a slot in the middle of a round, so the bets already recorded there are
  // listed as soon as the slot is filled.
  const slots = new Slots(OpenPickBox, (table) => betList.CatchUp(table));
  const list = new CellList(ListBox('pc_multi_select_tablebox'), (table) => new PickItem(table, slots));
  const pickBox: HTMLElement = (
    <Dialog
      id="setMultiTableBox"
      title={6611}
      size="large"
      closeID="setMultiTableCloseBtn"
      onClose={ClosePickBox}
      head={new SortSwitch(list).element}
    >
      {list.element}
    </Dialog>
  );
  ui_messenger.Init();
  ui_messenger.SetOpen(true);
  const details = (
    <aside id="pc_multi_detail_chat_box">
      {betList.element}
      {ui_messenger.messageFrame}
    </aside>
  );
  // The toggle returns true when the button has just been switched on, and the negation then shows
  // the panel. Both start in step: the button has the class `on` and the panel is not hidden.
  const detailButton: HTMLElement = (
    <Choice
      id="pc_multi_detail_chat_btn"
      class="btn on"
      onClick={() => details.toggleAttribute('hidden', !detailButton.classList.toggle('on'))}
    >
      <Icon name="chat" />
      <Text id="multi_details" />
    </Choice>
  );
  const counts = [
    { id: 'fixed_multi_table_btn1', text: 6482, value: 4 },
    { id: 'fixed_multi_table_btn2', text: 6483, value: 8 },
  ] as const;
  const SetCount = (count: SlotCount) => {
    // The class changes along with the count, so that the style sheet can tell eight places from
    // four.
    element.classList.toggle('eight_table', count === 8);
    slots.SetCount(count);
    // SetCount has emptied every slot, so the tables go in afresh in the order of the list. With 8
    // chosen and six tables listed, slots 7 and 8 stay empty.
    slots.Fill(list.tables);
  };
  const element = (
    <div id="multi_box">
      {slots.element}
      {details}
      <footer>
        <div>
          <Segments id="fixed_multi_table" options={counts} OnChoose={SetCount} />
          <Choice id="setMultiTableBtn" class="btn" onClick={OpenPickBox}>
            <Icon name="tables" />
            <Text id={6611} />
          </Choice>
        </div>
        <ChipBar />
        {detailButton}
      </footer>
      {pickBox}
    </div>
  );
  return {
    element,
    list,
    betList,
    // Tables outside the slots are passed over, so the bet list is caught up just for those that
    // the player sees here.
    Show() {
      // A bet made in a room at one of these tables is listed too.
      for (const table of list.tables) if (slots.NumberOf(table)) betList.CatchUp(table);
      ui_messenger.Reset();
      SendToGame(CHAT, Protocol.JoinChatRoom, { gameID: LOBBY, groupID: -1, areaID: -1 });
    },
    Hide: () => SetOpen(pickBox, false),
    // Fill uses only free slots, so a new list of tables never moves one that already has its
    // place.
    SetTables: (tables) => slots.Fill(tables),
    // Clearing removes each cell and refreshes its table, which dropping the root element alone
    // would not do.
    Remove: () => slots.Clear(),
  };
}

function ListScreen(host: ScreenHost): Screen {
  const list = Cells('pc_multi_bet_tablebox', 'list', () => 'list');
  // The host changes the list first. Then it goes back to the top, because the old scroll position
  // belonged to another set of tables.
  const Filter = (gameIDs: readonly number[]) => {
    host.SortGameBtnFunc(gameIDs);
    list.element.scrollTop = 0;
  };
  return {
    list,
    element: (
      <div>
        <div class="multi-switches">
          <Segments id="setMultiTableBox" options={gameData} sound={Effect.BetButton} OnChoose={Filter} />
        </div>
        {list.element}
        <ChipBar />
      </div>
    ),
  };
}

function ClassicScreen(): Screen {
  const list = Cells('multiple-room-list', 'classic', () => 'classic');
  const channels = new Channels();
  // The layout is read once, while the screen is built, and only the one with tabs gets a back
  // button here.
  const { chooser } = GetLayout();
  return {
    list,
    element: (
      <div>
        {channels.element}
        {list.element}
        <footer>
          {chooser === 'tabs' && (
            <BackButton id="multipleroom-box-btn-back" GoBack={() => lobby_ui_lobby.OpenFirstTab()} />
          )}
          <ChipBar />
        </footer>
      </div>
    ),
    // This may also start or close the video, since Channels plays the first table when none of
    // the listed ones is playing.
    SetTables: (tables) => channels.SetTables(tables),
  };
}

/**
 * The Record type demands a builder for every form, so a new form does not compile until it has
 * one. Builders that ask nothing of the page leave out the host parameter.
 */
export const screens: Record<Form, (host: ScreenHost) => Screen> = {
  phone: PhoneScreen,
  slots: SlotScreen,
  list: ListScreen,
  classic: ClassicScreen,
};
