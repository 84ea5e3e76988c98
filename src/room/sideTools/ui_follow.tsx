/*
 * Sends the server a complete new follow list when the player presses the heart, and sets the
 * button's pressed state from gData.myData.dtFollow2Info. ReCheckFollower does the latter on
 * Reset, on the server's answer about dealers and on table information. Unfollowing either runs at
 * once or, where the layout asks first, goes through a confirmation in the top window, whose
 * SetUnfollow message leads to the same method.
 */
import { PostToTop } from '../../common/frames';
import { Message, ShowMessage } from '../../common/messages';
import { Effect, WithSound } from '../../common/sounds';
import { main } from '../../frame/main';
import type { Answers } from '../../protocol/frameMessages';
import { Protocol } from '../../protocol/protocol';
import { WithFollowed, WithoutFollowed } from '../../store/followList';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { Notice } from '../../ui/Notice';
import { Layout } from '../layouts';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';

const MAX_FOLLOWED = 10;
const NOTICE_MS = 3000;

type Unfollow = Answers['SetUnfollow']['args'];

/** Follows and unfollows the table's dealer. The list is the server's: the mark changes when it answers. */
class Follow implements RoomModule {
  private readonly notice = new Notice('alertBox', NOTICE_MS);
  private readonly button = (
    <IconButton
      id="follow_croupier"
      class="room-follow"
      icon="heart"
      name="room_follow_dealer"
      onClick={WithSound(Effect.Open, () => this.SetDealerFollow())}
    />
  );

  readonly serverMessages: RoomModule['serverMessages'] = {
    [Protocol.SetFollowDealers]: () => this.ReCheckFollower(),
  };
  // Dealers change shifts.
  readonly tableMessages: RoomModule['tableMessages'] = { [Protocol.TableInfo]: () => this.ReCheckFollower() };
  readonly frameMessages: RoomModule['frameMessages'] = { SetUnfollow: ({ args }) => this.SetUnfollow(args) };

  Init(): void {
    slots.labels.append(this.button);
    slots.scene.append(this.notice.element);
  }

  Reset(): void {
    const groupID = gData.GetJoinedGroup()?.groupID ?? 0;
    const bNoFollowTips = Layout().bFollowNeedsTips && !gData.myData.bCanTip;
    // Groups up to 120 show the button, as does having no group, which counts as 0. Group 300
    // hides it, and group 600 hides it only if the layout ties following to tips and the player
    // cannot tip.
    this.button.hidden = groupID > 120 && (groupID < 500 || bNoFollowTips);
    this.ReCheckFollower();
  }

  private ReCheckFollower(): void {
    // Without a joined group the lookup uses -1 as the dealer.
    const dealerID = gData.GetJoinedGroup()?.dealerID ?? -1;
    this.button.ariaPressed = String(dealerID in gData.myData.dtFollow2Info);
  }

  private SetDealerFollow(): void {
    const group = gData.GetJoinedGroup();
    // A table without a positive dealer ID or without a dealer name offers nobody to follow, so
    // the press does nothing.
    if (!group || group.dealerID <= 0 || !group.dealerName) return;
    const { dealerID, dealerImage, dealerName } = group;
    const { follow2, dtFollow2Info } = gData.myData;
    const bAsks = Layout().bFollowAsks;

    // Tested before the limit, so that a player with a full list can still unfollow.
    if (dealerID in dtFollow2Info) {
      const args: Unfollow = { typeID: 'dealerID', individualID: dealerID, bAlert: true };
      if (bAsks) PostToTop('ShowConfirm', { data: { msgID: 'text_6413', args }, yesString: 'SetUnfollow' });
      else this.SetUnfollow(args);
    } else if (Object.keys(dtFollow2Info).length >= MAX_FOLLOWED) {
      // Reached with 10 dealers followed; with 9 there is room for one more.
      ShowMessage(Message.ListFull);
    } else {
      // The button is not changed here; it follows the stored list once the answer arrives.
      this.UpdateFollowThread('dealerID', WithFollowed(follow2, dealerID, dealerImage, dealerName));
      if (bAsks) this.notice.Show(6408);
      else PostToTop('FollowAction', { action: 'Open' });
    }
  }

  private SetUnfollow({ typeID, individualID }: Unfollow): void {
    // The dealer list is follow2 and the other is follow1. UpdateFollowThread makes the same
    // choice, so the two must stay in step, or one list would overwrite the other.
    const list = gData.myData[typeID === 'dealerID' ? 'follow2' : 'follow1'];
    this.UpdateFollowThread(typeID, WithoutFollowed(list, individualID));
    this.notice.Show(6410);
  }

  private UpdateFollowThread(typeID: Unfollow['typeID'], list: string): void {
    if (typeID === 'dealerID') main.SendToServer(Protocol.SetFollowDealers, { follow2: list });
    else main.SendToServer(Protocol.SetFollowMembers, { follow1: list });
  }
}

export const ui_follow = new Follow();
