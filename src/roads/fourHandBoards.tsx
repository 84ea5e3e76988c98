// Niu niu, sam gong, this bar and pai gow.

import { Text } from '../common/Text';
import { BankerWon, type FourHandGame, type FourHandRound, hands, type Outcome, players } from '../games/fourHands';
import { NiuLabel, type NiuRound, NiuRounds, niuNiu } from '../games/niuNiu';
import { paiGow } from '../games/paiGow';
import { samGong } from '../games/samGong';
import { thisBar } from '../games/thisBar';
import { Ui } from '../protocol/layouts';
import type { Board, RoundWindow } from './Board';
import { Count, type Figure, ShareOf } from './Figures';
import { type BoardView, Everywhere, type GameBoards } from './gameBoards';
import { type HandRow, HandTable, HandWords } from './HandTable';
import { type Look, Mark } from './marks';

/**
 * Builds the boards of four games in which a banker's hand meets three player hands. The larger
 * shells name all four hands and mark the winners; smaller views show only who won, or a short
 * label in niu niu. Each road is a `HandTable` with a row for each hand and a column for each
 * round. Outcomes are told from the player's side, so 'lose' wears the banker's red bead.
 */
const outcomeLooks: Record<Outcome, Look> = {
  win: { shape: 'bead', tone: 'blue', text: 286 },
  lose: { shape: 'bead', tone: 'red', text: 283 },
  tie: { shape: 'bead', tone: 'green', text: 337 },
};

/**
 * Hand 0 is the banker. `as const` keeps the tones as literals, which a row's type asks for.
 */
const Heading = (game: FourHandGame, hand: (typeof hands)[number]) =>
  ({ title: game.handTexts[hand], tone: hand === 0 ? 'red' : 'blue' }) as const;

/** Only the roads that begin with the newest round mark the banker too. */
const Won =
  (hand: number, { bNewestFirst = false }: RoundWindow) =>
  (round: FourHandRound) =>
    hand === 0 ? bNewestFirst && BankerWon(round) : round.outcomes[hand - 1] === 'win';

/** Who won between each player hand and the banker. */
export function OutcomeRoad(game: FourHandGame, shown: RoundWindow): Board {
  // Three rows, since the banker has none of its own: its wins show as red beads in the players'
  // rows.
  const rows = players.map(
    (player): HandRow<FourHandRound> => ({
      ...Heading(game, player),
      Content({ outcomes }) {
        const bead = <i />;
        // `outcomes` leaves out the banker, so player 1 is at place 0.
        const outcome = outcomes[player - 1];
        Mark(bead, outcome && outcomeLooks[outcome]);
        return bead;
      },
    }),
  );
  return HandTable(game.Rounds, rows, shown);
}

/** The names of all four hands, with those that won marked. */
export function NamedHandRoad(game: FourHandGame, shown: RoundWindow): Board {
  const rows = hands.map(
    (hand): HandRow<FourHandRound> => ({
      ...Heading(game, hand),
      Content: ({ labels }) => HandWords(labels[hand]),
      Won: Won(hand, shown),
    }),
  );
  return HandTable(game.Rounds, rows, shown);
}

/** Niu niu's hands where there is room for no more than a number. */
export function ShortNiuRoad(shown: RoundWindow): Board {
  const rows = hands.map(
    (hand): HandRow<NiuRound> => ({
      ...Heading(niuNiu, hand),
      Content({ classes }) {
        const label = NiuLabel(classes[hand], 'short');
        // A label that has a text ID is drawn by that text in its own small class; a missing label
        // or one without an ID goes through `HandWords`.
        return label?.text === undefined ? HandWords(label) : <Text id={label.text} class="hand-short" />;
      },
      Won: Won(hand, shown),
    }),
  );
  return HandTable(NiuRounds, rows, shown);
}

/**
 * A view listed here shows named hands; strip, narrow and wide fall through to the small road.
 */
const namedRounds: Partial<Record<BoardView, number>> = {
  plain: 3,
  [Ui.ClassicDesktop]: 8,
  [Ui.CardsPhone]: 6,
  [Ui.CardsDesktop]: 7,
  [Ui.FullVideoPhone]: 6,
  [Ui.FullVideoDesktop]: 6,
};
/**
 * `wide` is left to the fallback of 16. Only pai gow uses `plain`, as the other games find that
 * view in `namedRounds` first.
 */
const outcomeRounds: Partial<Record<BoardView, number>> = { strip: 5, narrow: 6, plain: 6 };
const niuRounds: Partial<Record<BoardView, number>> = { strip: 5, narrow: 7 };

const Wins = (game: FourHandGame, Name: (player: number) => string): Figure[] =>
  players.map((player) => ({
    name: Name(player),
    label: game.handTexts[player],
    tone: 'blue',
    Value: Count(game.winCounters[player - 1] ?? ''),
  }));

/**
 * `SmallRoad` is a parameter because niu niu has short labels to show where the others have only
 * outcomes.
 */
function FourHandBoards(
  game: FourHandGame,
  SmallRoad = (view: BoardView) => OutcomeRoad(game, { columns: outcomeRounds[view] ?? 16 }),
): GameBoards {
  return {
    Board(view) {
      const columns = namedRounds[view];
      // Newest first also lets `Won` mark the banker when its hand won.
      return columns ? NamedHandRoad(game, { columns, bNewestFirst: true }) : SmallRoad(view);
    },
    counters: Everywhere(Wins(game, (player) => `player${player}-total`)),
  };
}

/**
 * Niu niu's `wide` road has 17 columns, one more than the outcome roads.
 */
export const niuNiuBoards = FourHandBoards(niuNiu, (view) => ShortNiuRoad({ columns: niuRounds[view] ?? 17 }));
export const samGongBoards = FourHandBoards(samGong);
export const thisBarBoards = FourHandBoards(thisBar);

/**
 * Kept apart because the link card adds a share to each. The whole is the wins of the three
 * players, not the rounds: 1, 2 and 5 wins give 13%, 25% and 63%.
 */
const paiGowWins = Wins(paiGow, (player) => `P${player}-box-total`);

// Pai gow's road does not tell the hands.
export const paiGowBoards: GameBoards = {
  // Skips `namedRounds`, so the large shells get the outcome road too, with 16 columns.
  Board: (view) => OutcomeRoad(paiGow, { columns: outcomeRounds[view] ?? 16 }),
  counters: {
    ...Everywhere(paiGowWins),
    link: paiGowWins.map((figure, index) => ({
      ...figure,
      share: {
        name: `P${index + 1}`,
        Percent: ShareOf(Count(paiGow.winCounters[index] ?? ''), Count(...paiGow.winCounters)),
      },
    })),
  },
};
