/*
 * Fills a table with simulated players and, whenever it is asked, picks which of them bet, on
 * which area and with which chip. The players are created once and keep their order, which decides
 * who holds a seat. `Bets` hands back its choices without booking them, though it may first credit
 * a player whose balance runs low.
 */
import { Range } from '../../src/common/numbers';
import { BetKind, SeatArea } from '../../src/games/blackJack';
import type { BetArea } from '../../src/games/types';
import type { Cents } from '../cents';
import type { Member } from '../member';
import type { Members } from '../members';
import type { Random } from '../random';
import type { Chip } from './betSheet';
import { WinOdds } from './limits';
import type { Rules } from './rules';

const names = 'Lucky Jade Tiger Ace Koi Lotus Maverick Nova Ruby Sunny Panda Comet Orchid Falcon Mango Zen'.split(' ');
/**
 * In cents. A repeated value is picked more often: 50 and 100 each fill two of the nine places.
 */
const chipValues: readonly Cents[] = [10, 20, 50, 50, 100, 100, 200, 500, 1000].map((amount) => amount * 100);
const TOP_UP: Cents = 20_000_00;
const PORTRAITS = 12;
/** The chance that a player bets in one step of the countdown. */
const EAGERNESS = 0.2;

/** The simulated players of one table. */
export class Crowd {
  readonly players: readonly Member[];

  constructor(
    private readonly rules: Rules,
    members: Members,
    private readonly random: Random,
  ) {
    this.players = Range(1, random.Between(4, 7)).map(() => {
      const player = members.AddSimulated(
        `${random.Pick(names)}${random.Between(10, 999)}`,
        random.Between(5, 90) * 1000_00,
      );
      player.headID = random.Between(1, PORTRAITS);
      return player;
    });
  }

  /** Who bets what at this moment; `bOpening` makes sure that somebody does. */
  Bets(bOpening: boolean): [Member, Chip][] {
    // A seat holder bets at the opening and at no other time. Of the others, the first two always
    // join the opening.
    const bettors = this.players.filter((player, index) =>
      this.SeatOf(player) ? bOpening : this.random.Next() < EAGERNESS || (bOpening && index < 2),
    );
    return bettors.map((player) => {
      if (player.available < TOP_UP / 10) player.Move('deposit', TOP_UP);
      const area = this.PickArea(player);
      // The order of `chipValues` matters: above odds of 2 only its first four entries count, 10,
      // 20 and 50 twice.
      const affordable = WinOdds(this.rules, area) > 2 ? chipValues.slice(0, 4) : chipValues;
      return [player, { area, cents: this.random.Pick(affordable) }];
    });
  }

  /** The first players hold the game's `crowdSeats`. */
  private SeatOf(member: Member) {
    // Undefined past the end of the list. Callers test for truth, so a seat id of 0 would count as
    // no seat.
    return this.rules.crowdSeats?.[this.players.indexOf(member)];
  }

  private PickArea(player: Member): BetArea {
    const { game, crowdAreas } = this.rules;
    const seatID = this.SeatOf(player);
    const id = seatID ? SeatArea(seatID, BetKind.Ante) : crowdAreas && this.random.Pick(crowdAreas);
    const liked = id === undefined ? undefined : game.areaByID.get(id);
    if (liked) return liked;
    // With no seat or known crowd area, the lower odds of two random areas win: of 8 and 1, the 1.
    const [first, second] = [this.random.Pick(game.areas), this.random.Pick(game.areas)];
    return WinOdds(this.rules, first) <= WinOdds(this.rules, second) ? first : second;
  }
}
