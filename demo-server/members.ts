/*
 * Keeps everyone who can play in a single list, which the lookups scan from the front, giving
 * undefined when nothing matches. Registered members, guests and simulated players all enter
 * through one private method that deposits the opening grant before the member joins the list.
 */
import type { Cents } from './cents';
import type { Clock } from './clock';
import { GUEST_ACCOUNT, Member, type MemberDetails } from './member';

export interface Credentials {
  account: string;
  password: string;
}

const MEMBER_GRANT: Cents = 100_000_00;
const GUEST_GRANT: Cents = 20_000_00;

/** Everybody who has an account, and the guests of this run. */
export class Members {
  readonly all: Member[] = [];

  constructor(private readonly clock: Clock) {}

  ByID(memberID: number): Member | undefined {
    return this.all.find((member) => member.memberID === memberID);
  }

  BySid(sid: string | null): Member | undefined {
    return this.all.find((member) => member.sid === sid);
  }

  ByAccount(account: string): Member | undefined {
    // Guests share one account name and simulated players have an empty one, so only the kind
    // 'member' can be found by account.
    return this.all.find((member) => member.kind === 'member' && member.account === account);
  }

  Register({ account, password }: Credentials, userName: string, currencyCode = 'USD'): Member {
    const member = this.Add({ kind: 'member', memberID: this.NextID(), account, userName, currencyCode }, MEMBER_GRANT);
    member.SetPassword(password);
    member.bRedPacket = true;
    return member;
  }

  AddGuest(): Member {
    const memberID = -this.NextID();
    const details = { memberID, account: GUEST_ACCOUNT, userName: 'Anonymous', currencyCode: 'USD' };
    return this.Add({ kind: 'guest', ...details }, GUEST_GRANT);
  }

  AddSimulated(userName: string, grant: Cents): Member {
    return this.Add({ kind: 'simulated', memberID: this.NextID(), account: '', userName, currencyCode: 'USD' }, grant);
  }

  private NextID(): number {
    // Ids follow the length of the list, so they stay distinct only while nobody is removed. The
    // first id is 1001; a guest who comes second gets -1002.
    return 1001 + this.all.length;
  }

  private Add(details: MemberDetails, grant: Cents): Member {
    const member = new Member(details, this.clock);
    member.Move('deposit', grant);
    this.all.push(member);
    return member;
  }
}
