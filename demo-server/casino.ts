/*
 * Builds the tables of all games and ties them to one hub, one member list, one clock and one
 * source of randomness. Each table gets the casino itself as its floor, and so reaches what they
 * share.
 */
import type { Clock } from './clock';
import { DealerOf } from './dealers';
import type { Rules, TableSetup } from './engine/rules';
import { type Floor, Table } from './engine/table';
import { Hub } from './hub';
import type { Member } from './member';
import { type Credentials, Members } from './members';
import type { Random } from './random';
import { allRules } from './rules/allRules';

/** All that the server knows. Socket handlers and gateway commands work on it. */
export class Casino implements Floor {
  readonly hub = new Hub();
  readonly members: Members;
  readonly demoMember: Member;
  readonly tables: readonly Table[];

  constructor(
    readonly clock: Clock,
    readonly random: Random,
    demoLogin: Credentials,
    TablesFor = (rules: Rules): readonly TableSetup[] => rules.tables ?? [{ groupID: 1 }],
  ) {
    this.members = new Members(clock);
    this.demoMember = this.members.Register(demoLogin, 'Demo');
    // `this.tables` is unset until the last table is built, so the constructor of `Table` must not
    // read it from its floor.
    this.tables = allRules
      .flatMap((rules) => TablesFor(rules).map((setup) => ({ rules, setup })))
      .map(({ rules, setup }, index) => {
        // Game 101 with group 3 forks by 101003. The numbers stay distinct while group ids are
        // below 1000.
        const ownRandom = random.Fork(rules.game.id * 1000 + setup.groupID);
        return new Table(rules, setup, DealerOf(index), this, ownRandom);
      });
  }

  TablesOf(gameID: number): Table[] {
    return this.tables.filter((table) => table.gameID === gameID);
  }

  FindTable({ gameID, groupID }: { gameID?: unknown; groupID?: unknown } = {}): Table | undefined {
    // Compares strictly, so an id sent as text finds no table.
    return this.tables.find((table) => table.gameID === gameID && table.groupID === groupID);
  }

  OnlinePeople(): number {
    const simulated = this.tables.flatMap((table) => table.crowd.players);
    // The set counts a member with several connections once.
    return simulated.length + new Set(this.hub.LoggedIn().map((connection) => connection.member)).size;
  }

  Close(): void {
    for (const table of this.tables) table.Stop();
  }
}
