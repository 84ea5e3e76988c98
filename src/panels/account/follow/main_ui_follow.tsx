/*
 * Keeps the follow panel's two tabs, dealers and players, in step with the store and sends the
 * player's changes to the server. FollowerProducer turns the stored people into entries,
 * AskFollowStatus requests their whereabouts, and ConnectedReflesh hands the answers to the
 * entries. Following and unfollowing send a whole new list, and the entries change only when the
 * store has it and FollowerProducer runs again. Stopping takes two steps: WipeOut asks for
 * confirmation, and SetUnfollow acts on the yes.
 */
import { PostToTop, SendToGame } from '../../../common/frames';
import { Message, ShowMessage } from '../../../common/messages';
import { session } from '../../../common/session';
import { Effect, PlaySound } from '../../../common/sounds';
import { extendContainer } from '../../../core/containers';
import type { Answers, Table } from '../../../protocol/frameMessages';
import { Protocol } from '../../../protocol/protocol';
import type { FollowMemberInfo } from '../../../protocol/records';
import { WithFollowed, WithoutFollowed } from '../../../store/followList';
import { gData } from '../../../store/gData';
import type { TextID } from '../../../texts/texts';
import { Notice } from '../../../ui/Notice';
import { SetChosen } from '../../../ui/SetChosen';
import { main_ui_menu } from '../../menu/main_ui_menu';
import { Panel } from '../../Panel';
import { FormOfLayout } from '../forms';
import { Empty, Tab } from '../parts';
import { FollowEntry } from './FollowEntry';
import { AskFollowStatus, FollowList, type Kind, UpdateFollowThread } from './requests';

const MAX_FOLLOWED_PLAYERS = 10;
const NOTICE_MS = 3000;
const MOVE_DELAY_MS = 10;

/**
 * For each kind, the id field in its statuses and the names of the two places in gData.myData that
 * hold its people and statuses.
 */
const kinds = {
  dealer: { typeID: 'dealerID', people: 'dtFollow2Info', statuses: 'followDealerArr' },
  player: { typeID: 'memberID', people: 'dtFollow1Info', statuses: 'followMemberArr' },
} as const;
/**
 * Also the order of the tabs and pages on screen.
 */
const bothKinds: readonly Kind[] = ['dealer', 'player'];

/** The ids of the panel, and of each kind's tab and list. */
const formIDs = {
  card: {
    panel: 'attention_box',
    dealer: ['dealerSwitchBtn', 'dealer_content'],
    player: ['memberSwitchBtn', 'mamber_content'],
  },
  classic: {
    panel: 'attention-dialog',
    dealer: ['dealerNavItem', 'attention-tab-dealer-panel'],
    player: ['playerNavItem', 'attention-tab-player-panel'],
  },
} as const;

/**
 * One element for the whole module, as a FollowPanel is made anew for each layout and session.
 */
const notice = new Notice('followMsgBox', NOTICE_MS);

/**
 * Removes nothing itself. The yes comes back as SetUnfollow with the same `args`, so typeID must
 * be one that FollowPanel.SetUnfollow can tell apart.
 */
function WipeOut(kind: Kind, individualID: number): void {
  const data = { msgID: 'text_6413', args: { typeID: kinds[kind].typeID, individualID } };
  PostToTop('ShowConfirm', { data, yesString: 'SetUnfollow' });
}

/** The dealers and players whom the player follows, and where they are now. */
export class FollowPanel {
  /**
   * These fields are set from top to bottom and build on each other: `pages` needs `form` for its
   * ids, and `panel` needs both.
   */
  private readonly form = FormOfLayout();
  private nowPage: Kind = 'dealer';
  private readonly pages = {
    dealer: this.Page('dealer', 221, 'follow_no_dealers'),
    player: this.Page('player', 220, 'follow_no_players'),
  };
  private readonly panel = new Panel({
    id: formIDs[this.form].panel,
    title: 64,
    class: ['account-panel follow', this.form],
    closeID: 'attention_close',
    head: <div class="tabs">{bothKinds.map((kind) => this.pages[kind].tab)}</div>,
    body: bothKinds.map((kind) => this.pages[kind].page),
  });

  /** `OnPlayerChanged` is told at once, ahead of the server's answer. */
  constructor(private readonly OnPlayerChanged: (memberID: number, bFollowed: boolean) => void) {}

  /**
   * The panel opens first, because ConnectedReflesh ignores statuses while it is closed. The
   * entries come next, so that they exist when the answer to NavigateTag's request arrives.
   */
  Open(kind = this.nowPage): void {
    PlaySound(Effect.Open);
    this.panel.Open();
    this.FollowerProducer();
    this.NavigateTag(kind);
  }

  Close(): void {
    this.panel.Close();
  }

  /** Brings both lists in step with the store. Entries that stay keep their place and their state. */
  FollowerProducer(): void {
    for (const kind of bothKinds) {
      const { list, entries } = this.pages[kind];
      const people = gData.myData[kinds[kind].people];
      // First drops the entries of people no longer in the store. Deleting from a Map while going
      // through it is allowed and skips none of the others.
      for (const [id, entry] of entries) {
        if (id in people) continue;
        entry.element.remove();
        entries.delete(id);
      }
      let previous: FollowEntry | undefined;
      for (const [key, person] of Object.entries(people)) {
        // Object keys are strings, while the entries are filed under numbers as in the server's
        // statuses. Without the conversion no status would find its entry.
        const id = Number(key);
        let entry = entries.get(id);
        if (!entry) {
          entry = new FollowEntry(person, this.form, {
            MoveInto: (table) => this.MoveInto(table),
            WipeOut: () => WipeOut(kind, id),
          });
          entries.set(id, entry);
          list.insertBefore(entry.element, previous?.element.nextSibling ?? null);
        }
        previous = entry;
      }
    }
  }

  ConnectedReflesh(kind: Kind): void {
    if (!this.panel.bOpen) return;
    const { statuses, typeID } = kinds[kind];
    // A status for someone who has no entry is passed over.
    for (const status of gData.myData[statuses]) this.pages[kind].entries.get(status[typeID] ?? 0)?.SetStatus(status);
  }

  /** Follows a leaderboard's player, or asks whether to stop. */
  SetMemberFollow({ memberID, headID, userName }: FollowMemberInfo): void {
    PlaySound(Effect.Button);
    const { dtFollow1Info, follow1 } = gData.myData;
    // With 9 players followed a tenth is accepted, and with 10 the next is refused. Someone
    // already followed is checked for first, so that a full list can still be shortened from the
    // leaderboard.
    if (memberID in dtFollow1Info) WipeOut('player', memberID);
    else if (Object.keys(dtFollow1Info).length >= MAX_FOLLOWED_PLAYERS) ShowMessage(Message.ListFull);
    else {
      UpdateFollowThread('player', WithFollowed(follow1, memberID, headID, userName));
      this.OnPlayerChanged(memberID, true);
      this.DisplayFollowStatus(true);
    }
  }

  SetUnfollow({ typeID, individualID }: Answers['SetUnfollow']['args']): void {
    const kind = typeID === 'dealerID' ? 'dealer' : 'player';
    // Leaderboards mark only players, so a dealer's removal needs no call.
    if (kind === 'player') this.OnPlayerChanged(individualID, false);
    UpdateFollowThread(kind, WithoutFollowed(FollowList(kind), individualID));
    this.DisplayFollowStatus(false);
  }

  /**
   * Runs while the fields are being set, so it may use `form` at once but `pages` only inside the
   * click handler, through NavigateTag.
   */
  private Page(kind: Kind, text: TextID, emptyText: TextID) {
    const [tabID, listID] = formIDs[this.form][kind];
    const list = <ul id={listID} />;
    const OnClick = () => {
      // A tap on the tab already shown makes no sound and sends no request.
      if (kind === this.nowPage) return;
      PlaySound(Effect.Button);
      this.NavigateTag(kind);
    };
    return {
      list,
      entries: new Map<number, FollowEntry>(),
      tab: <Tab id={tabID} text={text} onClick={OnClick} />,
      page: (
        <div class="follow-page">
          {list}
          <Empty icon="heart" text={emptyText} />
        </div>
      ),
    };
  }

  private NavigateTag(chosen: Kind): void {
    this.nowPage = chosen;
    for (const kind of bothKinds) {
      SetChosen(this.pages[kind].tab, kind === chosen);
      this.pages[kind].page.hidden = kind !== chosen;
    }
    // Only the tab in view is asked about, and the other one when it is chosen.
    AskFollowStatus(chosen);
  }

  private MoveInto(table: Table | undefined): void {
    // No table means that no status has come yet or that the person cannot be reached.
    // session.debug lifts the check for open games, but a table is needed even then.
    if (!table || !(session.debug || gData.myData.liOpenGame.includes(table.gameID))) {
      ShowMessage(Message.NotOpen);
      return;
    }
    const { gameID, groupID } = table;
    main_ui_menu.Close();
    PlaySound(Effect.Close);
    this.Close();
    // The move waits until the menu and this panel have closed. The change of game is posted ahead
    // of the join, and both name the same game.
    setTimeout(() => {
      PostToTop('ChangeIFrame', { gameID });
      SendToGame(gameID, Protocol.JoinTable, { dtBetLimitSelectID: gData.myData.dtBetLimitSelectID, groupID });
    }, MOVE_DELAY_MS);
  }

  private DisplayFollowStatus(bFollowed: boolean): void {
    // Appending it again moves it behind the panels in the container, so that it lies above one
    // opened since the last notice.
    extendContainer.append(notice.element);
    notice.Show(bFollowed ? 6408 : 6410);
  }
}
