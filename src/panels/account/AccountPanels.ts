/*
 * Builds the account panels together, so that they can be replaced and closed as one set. Rank and
 * follow are wired to each other: a tap in the ranking goes to the follow panel, which reports the
 * change back as a mark.
 */
import { FollowPanel } from './follow/main_ui_follow';
import { LimitPanel } from './limit/main_ui_limit';
import { MemberListPanel } from './members/main_ui_roomMemberList';
import { PaymentPanel } from './money/main_ui_third';
import { RakebackPanel } from './money/main_ui_valid';
import { PersonalPanel } from './personal/main_ui_personalinfo';
import { RankPanel } from './rank/main_ui_rank';
import { ReportPanel } from './report/main_ui_assets';

/** The panels of one session, in the forms of one layout. */
export class AccountPanels {
  readonly main_ui_assets = new ReportPanel();
  readonly main_ui_limit = new LimitPanel();
  readonly main_ui_third = new PaymentPanel();
  readonly main_ui_valid = new RakebackPanel();
  readonly main_ui_personalinfo = new PersonalPanel();
  readonly main_ui_roomMemberList = new MemberListPanel();
  /**
   * The arrow reads main_ui_follow only when called, by which time the next line has set it.
   */
  readonly main_ui_rank: RankPanel = new RankPanel((player) => this.main_ui_follow.SetMemberFollow(player));
  readonly main_ui_follow = new FollowPanel((memberID, bFollowed) => this.main_ui_rank.SetMark(memberID, bFollowed));

  OnFollowListChanged(): void {
    this.main_ui_follow.FollowerProducer();
    this.main_ui_rank.RefreshMarks();
    this.main_ui_roomMemberList.UpdateList();
  }

  /**
   * Goes through the instance's own fields, so each field added here must have a Close method.
   */
  Close(): void {
    for (const panel of Object.values(this)) panel.Close();
  }
}
