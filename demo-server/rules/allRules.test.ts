/*
 * Plays every game of the rules list against one running server, checking the money first and then
 * the order of the messages. A guest with a large deposit sits at table 1, bets through the socket
 * and reads back what the server says, while the test itself moves the table from stage to stage.
 * The server and its tables are shared, so each test first brings its table to a known stage.
 */
import { afterAll, describe, expect, it } from 'vitest';
import { Sum } from '../../src/common/money';
import { Range } from '../../src/common/numbers';
import { games } from '../../src/games/games';
import { Stage } from '../../src/protocol/gameID';
import { ManualClock } from '../clock';
import { Random } from '../random';
import { StartDemoServer } from '../server';
import { Last, Protocols, TestClient } from '../testClient';
import { allRules } from './allRules';

const server = await StartDemoServer({ root: '.', seed: 7, clock: new ManualClock() });
afterAll(() => server.Close());

it('runs a table 1 of every game', () => {
  // Sorting both sides makes the comparison blind to order, while a game missing from the server
  // or running a second table 1 would still show.
  const running = server.casino.tables.filter((table) => table.groupID === 1).map((table) => table.gameID);
  expect(running.toSorted()).toEqual([...games.keys()].toSorted());
  expect(running).toHaveLength(21);
});

describe.each(allRules.map((rules) => [rules.game.id, rules] as const))('game %i', (gameID, rules) => {
  const table = server.Table(gameID);
  const { areas } = rules.game;

  async function Sit() {
    const member = server.casino.members.AddGuest();
    // Amounts moved here are in cents. The extra ten million keeps a long run of bets from failing
    // for want of balance.
    member.Move('deposit', 10_000_000_00);
    const client = await TestClient.LogIn(server, gameID, member);
    await client.Ask(10, { groupID: 1 });
    return { member, client };
  }

  it('keeps the balance at the start plus payouts less stakes, through more than a shoe', async () => {
    const { member, client } = await Sit();
    const random = new Random(gameID);
    // The first areas hold the pokers' ante and call; at blackjack only the crowd's are sure to be open.
    const favourites = [...areas.slice(0, 3), ...areas.filter((area) => area.id === rules.crowdAreas?.[0])];
    // Starts with the opening balance, then takes each accepted stake as a negative and each
    // payout as a positive, so its sum is the balance due at any moment.
    const movements = [member.balance];
    for (const _ of Range(0, rules.roundsPerShoe ?? 60)) {
      table.ToBetting();
      // Tries the bets again at each step until the stage changes, since some areas open only at a
      // later step of the same stage.
      for (const { stage } = table.round; table.round.stage === stage; table.NextStage()) {
        const { gameNo, gameNoRound } = table.round;
        const amount = random.Between(10_00, 99_99) / 100;
        // Once the first area holds a stake, later bets are sized from it instead of the random
        // amount. With an ante of 20 and a limit factor of 2, the bet is 40.
        const ante = table.sheet.TicketOf(member).stakes.get(areas[0]?.id ?? 0);
        for (const area of [...favourites, random.Pick(areas), random.Pick(areas)]) {
          const addBetMoney = (ante ?? amount) * (area.limitFactor ?? 1);
          const replies = await client.Ask(22, { gameNo, gameNoRound, betArr: [{ betArea: area.id, addBetMoney }] });
          // A refused bet is no failure here; it just must not move money, which the balance check
          // below would reveal.
          if (Last(replies, 22)?.bOk) movements.push(-addBetMoney);
        }
      }
      table.ToStage(Stage.Result);
      table.PayOut();
      const messages = await client.Take();
      const { dtMoneyWin = {}, moneyWin, totalBetMoney = 0 } = Last(messages, 31) ?? {};
      movements.push(...Object.values(dtMoneyWin));
      expect(totalBetMoney).toBeGreaterThan(0);
      // Payouts include the returned stake: 50 staked and 100 paid out make a moneyWin of 50.
      expect(moneyWin).toBe(Sum([...Object.values(dtMoneyWin), -totalBetMoney]));
      expect(Last(messages, 30)?.balance).toBe(Sum(movements));
    }
    expect(member.held).toBe(0);
    for (const player of [member, ...table.crowd.players]) {
      const { rounds, trades } = player.ledger;
      const granted = trades.filter((trade) => trade.kind === 'deposit').map((trade) => trade.amount);
      // The ledger has to explain the balance by itself, for the crowd's simulated players as well
      // as for the guest.
      const gains = rounds.flatMap((round) => round.bets.flatMap((bet) => [bet.returned, -bet.stake]));
      expect(player.balance).toBe(Sum([...granted, ...gains]));
    }
    client.socket.close();
  });

  it('tells a round in the order that the client relies on', async () => {
    const { client } = await Sit();
    table.ToStage(Stage.Shuffling);
    // Discards what came before the shuffle, so that the messages taken next cover one round only.
    await client.Take();
    table.ToStage(Stage.Result);
    const messages = await client.Take();

    const stages = messages.filter(({ protocol }) => protocol === 20).map(({ data }) => data);
    expect(stages.map((data) => data.gameStage)).toEqual([1, 2, 3]);
    expect(stages[0]).toMatchObject({ gameID, groupID: 1, gameNoRound: 1, betTimeCount: 1 });
    expect(Object.keys(stages[0] ?? {}).slice(2, 5)).toEqual(['gameNo', 'gameNoRound', 'gameStage']);
    expect(Protocols(messages).slice(0, 2)).toEqual([20, 38]);
    expect(Protocols(messages).slice(-4)).toEqual([20, 25, 26, 21]);
    // The result may appear in one message only, so that no earlier one gives it away.
    expect(Protocols(messages.filter(({ data }) => 'result' in data))).toEqual([25]);
    expect(Last(messages, 25)?.winBetAreaArr?.filter((id) => !rules.game.areaByID.has(id))).toEqual([]);
    expect(Last(messages, 26)?.historyData?.totalCount).toBe(1);
    const bettors = messages.flatMap(({ protocol, data }) =>
      protocol === 33 ? [data.dtNowBet?.[-1]?.playerCount ?? -1] : [],
    );
    // The number of players with bets may stay level or rise during the round, but never fall.
    expect(bettors).toEqual(bettors.toSorted((a, b) => a - b));
    expect(bettors.at(-1)).toBeGreaterThan(0);
    client.socket.close();
  });
});
