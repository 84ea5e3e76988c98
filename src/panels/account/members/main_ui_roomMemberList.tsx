/*
 * Lists the people at the player's current table, each with a follow button, a win rate and, in
 * some games, the bets by area. Opening the panel and changes at the table both lead to
 * UpdateList, which rebuilds the whole list from gData while the panel is open. Clicking a
 * portrait sends a new follow list but redraws nothing by itself; the button changes at the next
 * UpdateList.
 */
import { Icon } from '../../../art/Icon';
import { Portrait } from '../../../art/Portrait';
import { SendToGame } from '../../../common/frames';
import { Fill } from '../../../common/jsx';
import { Effect, PlaySound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { main } from '../../../core/main';
import { games } from '../../../games/games';
import { Protocol } from '../../../protocol/protocol';
import type { MemberRecord } from '../../../protocol/records';
import type { ServerData } from '../../../protocol/serverMessage';
import { WithFollowed, WithoutFollowed } from '../../../store/followList';
import { gData } from '../../../store/gData';
import { Panel } from '../../Panel';
import { Empty, Money, Rate } from '../parts';
import { InBaseCurrency, TableMembers } from './tableMembers';

/**
 * The area ID picks the amount from dtAreaBetMoney and the area's text; the side becomes the CSS
 * class of the box.
 */
type BetBox = readonly [areaID: number, side: 'red' | 'blue' | 'green'];

const dragonTigerBoxes: BetBox[] = [
  [2, 'blue'],
  [3, 'green'],
  [1, 'red'],
];
/**
 * The order here is the order on screen: 101 shows the areas 5, 2, 3, 1, 4. A game without an
 * entry shows no bets at all.
 */
const betBoxes: Partial<Record<number, BetBox[]>> = {
  101: [[5, 'blue'], ...dragonTigerBoxes, [4, 'red']],
  102: dragonTigerBoxes,
  126: dragonTigerBoxes,
};

/** Follows or unfollows at once, with no question and no limit. */
function UserTrack({ memberID, headID, userName }: MemberRecord): void {
  const { follow1, dtFollow1Info } = gData.myData;
  // The whole list is sent each time, not just the change, so it has to start from the current
  // follow1.
  const list =
    memberID in dtFollow1Info ? WithoutFollowed(follow1, memberID) : WithFollowed(follow1, memberID, headID, userName);
  SendToGame(main.nowGameID, Protocol.SetFollowMembers, { follow1: list });
}

function FollowButton(member: MemberRecord) {
  const { memberID, headID } = member;
  // Guests, whose ID is not above zero, and the player's own entry cannot be followed: they keep
  // the portrait, but the button is disabled and has no heart.
  const bOther = memberID > 0 && memberID !== gData.myData.memberID;
  const bFollowed = memberID in gData.myData.dtFollow1Info;
  return (
    <button
      type="button"
      id={`followBtn_${memberID}`}
      class={bOther && (bFollowed ? 'following' : 'unfollow')}
      disabled={!bOther}
      aria-pressed={bOther && String(bFollowed)}
      onClick={() => UserTrack(member)}
    >
      <Portrait headID={headID} />
      {bOther && <Icon name="heart" />}
      <Text id={219} class="sr" />
    </button>
  );
}

/**
 * An area without a bet still gives its empty span, so the other boxes keep their places. A bet of
 * 1000 at a currency rate of 100 reads 10.00.
 */
function Bet(member: MemberRecord, [areaID, side]: BetBox) {
  const amount = member.dtAreaBetMoney[areaID] ?? 0;
  const text = games.get(member.gameID)?.areaByID.get(areaID)?.text;
  return (
    <span class={side}>
      {amount > 0 && [
        text && <Text id={text} class="ellipsis" />,
        <Money figure={InBaseCurrency(amount, member).toFixed(2)} />,
      ]}
    </span>
  );
}

function CreateItem(member: MemberRecord) {
  const boxes = betBoxes[member.gameID];
  return (
    <li id={`userList_${member.memberID}`} class="member-entry">
      {FollowButton(member)}
      <b class="name ellipsis">{member.userName === 'Anonymous' ? 'guest' : member.userName}</b>
      <Rate text={263} percent={member.winRate} />
      {boxes && <div class="bets">{boxes.map((box) => Bet(member, box))}</div>}
    </li>
  );
}

/** Who is at the player's table, and what they have bet. */
export class MemberListPanel {
  private readonly list = <ul id="thistablebetScrollbar" class="scroll" />;
  private readonly panel = new Panel({
    id: 'thistablebet_box',
    title: 59,
    class: 'account-panel flush',
    closeID: 'thistablebet_closeBtn',
    closeSound: Effect.Dismiss,
    body: [this.list, <Empty icon="users" />],
  });

  Open(): void {
    PlaySound(Effect.Button);
    this.panel.Open();
    // Comes after the panel is opened, because UpdateList does nothing while it is closed.
    this.UpdateList();
  }

  Close(): void {
    this.panel.Close();
  }

  OnTableChanged({ gameID, groupID }: ServerData): void {
    // News of other tables, or of a game that the player is not in now, is ignored.
    if (gameID === main.nowGameID && groupID === gData.dtGame[gameID]?.groupID) this.UpdateList();
  }

  UpdateList(): void {
    const group = gData.GetJoinedGroup(main.nowGameID);
    if (!this.panel.bOpen || !group) return;
    // Fill replaces the buttons, which would drop the keyboard focus. Their IDs are built from the
    // member IDs, so the new button of the same member can take the focus back; if that member has
    // left, nothing is focused.
    const focusID = this.list.querySelector(':focus')?.id;
    Fill(this.list, TableMembers(group, gData.myData.dtFollow1Info).map(CreateItem));
    if (focusID) document.getElementById(focusID)?.focus({ preventScroll: true });
  }
}
