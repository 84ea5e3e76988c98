/*
 * Connects the switcher to the frame's events, frame messages and server messages. The first Open
 * fetches the code and makes the one ChangeTable, which later calls reuse until Discard drops it.
 * Until then the other handlers do nothing to it, but the room's chip and the own table's road are
 * still followed.
 */
import { OfferReload } from '../../common/release';
import type { Feature } from '../../core/features';
import { frames } from '../../core/frames';
import { main } from '../../core/main';
import type { Table } from '../../protocol/frameMessages';
import { LOGIN_PAGE } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerData } from '../../protocol/serverMessage';
import { IsInRoom } from '../menu/place';
import type { ChangeTable } from './main_ui_changeTable';
import { ownRoad } from './ownRoad';

/** Made on first use, and anew for each layout and session. */
let main_ui_changeTable: ChangeTable | undefined;
/** Counts the moments after which a switcher that is still loading must no longer open. */
let epoch = 0;
/** The chip selected in the room. */
let selectChipsNum = 0;

/** The switcher's code, with every game's roads, is fetched only when it is wanted. */
async function Open(gameID: number): Promise<void> {
  if (!IsInRoom()) return;
  if (!main_ui_changeTable) {
    // Opening with `epoch` at 0 sets both to 1. A Close during the fetch makes `epoch` 2, so 1 no
    // longer matches and nothing opens. A second Open outdates the first likewise, so only one
    // switcher is made.
    const asked = ++epoch;
    const code = await import('./main_ui_changeTable').catch(OfferReload);
    if (asked !== epoch) return;
    if (!code) {
      // The room is told that the drawer is closed, since no drawer will come to say so.
      frames.Post(main.nowGameID, 'CloseChangeTable');
      return;
    }
    // The closure reads the variable at each call, so chips selected later count too.
    main_ui_changeTable = new code.ChangeTable(() => selectChipsNum);
  }
  main_ui_changeTable.Open(gameID);
}

function Close(): void {
  epoch++;
  main_ui_changeTable?.Close();
}

function Discard(): void {
  // Closing first stops the timers, tells the room and outdates a fetch still under way.
  Close();
  main_ui_changeTable?.Remove();
  main_ui_changeTable = undefined;
}

const RefreshCard = (table: Table) => main_ui_changeTable?.RefreshCard(table);

ownRoad.OnSeen = RefreshCard;

const tableProtocols = [
  Protocol.TableStage,
  Protocol.PlaceBet,
  Protocol.MemberBet,
  Protocol.RoundScore,
  Protocol.RoadHistory,
  Protocol.TakeSeat,
  Protocol.TableBetTotals,
];

export const switcherFeature: Feature = {
  InitLayout: Discard,
  NewSession: Discard,
  Connected: () => main_ui_changeTable?.OnConnected(),
  Scaled: () => main_ui_changeTable?.OnScaled(),
  PlaceChanged(gameID, previous) {
    // Closing has to come before `SelectGame`, which ignores the call while the drawer is open.
    if (gameID === LOGIN_PAGE) Discard();
    else if (gameID !== previous) Close();
    main_ui_changeTable?.SelectGame(gameID);
  },

  frameMessages: {
    ChangeTableAction: ({ action, gameID }) => (action === 'Open' ? Open(gameID) : Close()),
    // Only a call with `bDocked` set leaves the switcher open; one without content closes it.
    CloseUI: (call) => !call?.bDocked && Close(),
    DataReady: () => main_ui_changeTable?.CheckChangeTableBtn(),
    UpdateOdds: RefreshCard,
    UpdateGoodRoad: RefreshCard,
    SetChangeTableSelectChipNum(content) {
      selectChipsNum = content.selectChipsNum;
      main_ui_changeTable?.chip.FollowRoom();
    },
  },

  serverMessages: {
    [Protocol.JoinTable](_, gameID) {
      // A join in a game other than the one on show leaves the roads and cards as they are.
      if (gameID !== main.nowGameID) return;
      ownRoad.Reset();
      main_ui_changeTable?.Reset();
    },
    ...Object.fromEntries(
      tableProtocols.map((protocol) => [
        protocol,
        // A refusal need not name its game.
        (data: ServerData, gameID: number) => {
          ownRoad.Follow();
          // The connection's `gameID` is only a fallback: one named in the data itself overrides
          // it.
          main_ui_changeTable?.SetDataFromServer({ protocol, data: { gameID, ...data } });
        },
      ]),
    ),
  },
};
