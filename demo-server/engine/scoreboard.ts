/*
 * Keeps finished rounds in two stores that `Record` fills together. `played` covers the present
 * shoe, and the count, the history and the latest score all derive from it. `liResult` is left
 * alone by `NewShoe`, so it carries on from shoe to shoe.
 */
import type { HistoryData, ResultRecord } from '../../src/protocol/serverMessage';
import { Append } from '../ledger';
import { Ticket } from './betSheet';
import type { Outcome, Rules } from './rules';

/** A table's past: the rounds of its shoe, and its latest results across shoes. */
export class Scoreboard {
  readonly liResult: number[] = [];
  private played: { outcome: Outcome; record: ResultRecord }[] = [];

  constructor(private readonly rules: Rules) {}

  /** The rounds played in this shoe. */
  get count(): number {
    return this.played.length;
  }

  NewShoe(): void {
    this.played = [];
  }

  Record(gameNo: number, outcome: Outcome): void {
    const { result, resultContent = '' } = outcome;
    // The argument is built before `push` adds it, so `count` is still the number of earlier
    // rounds: the first after `NewShoe` gets 0 + 1 = 1.
    this.played.push({ outcome, record: { gameNo, gameNoRound: this.count + 1, result, resultContent } });
    Append(this.liResult, result, this.rules.recentResults ?? 0);
  }

  History(): HistoryData {
    return {
      historyStatus: 0,
      totalCount: this.count,
      resultObjArr: this.played.map(({ record }) => record),
      ...this.rules.Roads(this.played.map(({ outcome }) => outcome)),
    };
  }

  /** The score of the latest round. */
  ScoreData() {
    const outcome = this.played.at(-1)?.outcome;
    if (!outcome) return {};
    const { playerScore, bankerScore, result } = outcome;
    // A factor of exactly 1 does not count as a win. `Wins` is a function so that the rules are
    // asked only when the outcome brings no `winBetAreaArr`.
    const Wins = () => this.rules.game.areas.filter((area) => this.rules.Pays(area, outcome, new Ticket()) > 1);
    return { playerScore, bankerScore, result, winBetAreaArr: outcome.winBetAreaArr ?? Wins().map((area) => area.id) };
  }
}
