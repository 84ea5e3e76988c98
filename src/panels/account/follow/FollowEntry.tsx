/*
 * Draws one row of the follow list: picture, name, state, a button to go to the person's table and
 * one to stop following. The constructor fills in what is known of the person, and SetStatus later
 * brings the state and the table. The go button reads `target` at the moment of the tap, so it
 * follows the latest status without a new handler.
 */
import { Portrait } from '../../../art/Portrait';
import { type Child, Fill } from '../../../common/jsx';
import { session } from '../../../common/session';
import { Text } from '../../../common/Text';
import { main } from '../../../core/main';
import { games } from '../../../games/games';
import type { Table } from '../../../protocol/frameMessages';
import type { FollowDealerInfo, FollowMemberInfo } from '../../../protocol/records';
import type { ServerData } from '../../../protocol/serverMessage';
import { gData } from '../../../store/gData';
import { IconButton } from '../../../ui/IconButton';
import { IsSingleGameMode } from '../../menu/place';
import type { Form } from '../forms';
import { HideName } from '../hideName';

const FALLBACK_DEALER_PICTURE = 'images/dealers/1.svg';

interface Actions {
  /** Without a table until the first status has come. */
  MoveInto(table: Table | undefined): void;
  WipeOut(): void;
}

function TableName({ gameID, groupID }: Table): Child {
  // Either lookup may find nothing, and that part of the name is then left out.
  const [game, group] = [games.get(gameID), gData.GetGroup(gameID, groupID)];
  return [game && <Text id={game.text} />, ' ', group && gData.GetGroupTableSort(group)];
}

/** One followed dealer or player. */
export class FollowEntry {
  readonly element: HTMLElement;
  private readonly picture = <span class="picture" />;
  private readonly label = <span class="state" />;
  private readonly goTo: HTMLElement;
  private target?: Table;

  constructor(
    private readonly person: FollowDealerInfo | FollowMemberInfo,
    private readonly form: Form,
    { MoveInto, WipeOut }: Actions,
  ) {
    const bCard = form === 'card';
    let name: string;
    // Only dealer records have a dealerID, so this check also tells the compiler which fields
    // exist.
    if ('dealerID' in person) {
      name = person.dealerName;
      // A value without a dot cannot be a file name with an extension, so "12" gives the fallback
      // and "12.png" is used as it is.
      Fill(
        this.picture,
        <img src={person.dealerImage.includes('.') ? person.dealerImage : FALLBACK_DEALER_PICTURE} alt="" />,
      );
    } else {
      name = bCard ? HideName(person.userName) : person.userName;
      Fill(this.picture, <Portrait headID={person.headID} />);
    }
    this.goTo = (
      <button type="button" class="btn go" onClick={() => MoveInto(this.target)}>
        <Text id={235} />
      </button>
    );
    // Holds until the first status, since SetStatus sets both attributes anew.
    if (IsSingleGameMode()) this.goTo.toggleAttribute(bCard ? 'disabled' : 'hidden', true);
    if (bCard) Fill(this.label, <Text id={223} />);
    this.element = (
      <li class="follow-entry">
        {this.picture}
        <b class="ellipsis">{name}</b>
        {this.label}
        {this.goTo}
        <IconButton class="delete" icon="close" name="follow_stop" onClick={WipeOut} />
      </li>
    );
  }

  SetStatus({ bConnected = false, gameID = -1, groupID = -1, headID }: ServerData): void {
    // A player's portrait may have changed since the list was stored. A status without a headID
    // leaves the picture alone.
    if ('memberID' in this.person && headID !== undefined) Fill(this.picture, <Portrait headID={headID} />);
    // Being online is not enough: a groupID of 0, or the default -1, means no table. When
    // session.mode is set, the table must also belong to the game now open.
    const bReachable = bConnected && groupID > 0 && (!session.mode || gameID === main.nowGameID);
    this.target = bReachable ? { gameID, groupID } : undefined;
    this.goTo.hidden = !bReachable;
    this.goTo.toggleAttribute('disabled', !bReachable);
    this.element.classList.toggle('online', bConnected);
    // Only the classic form names the table. Someone online without a reachable table gets text
    // 6380, and someone offline 223.
    Fill(
      this.label,
      this.form === 'classic' && this.target ? TableName(this.target) : <Text id={bConnected ? 6380 : 223} />,
    );
  }
}
