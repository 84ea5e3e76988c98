/*
 * Draws the card box of games played with hands of cards, and spreads the work over several calls.
 * `Hands` makes a view for each hand, which remembers the card codes it has drawn, so that a call
 * touches just the places that differ from the round. When several hands get cards at once, one
 * draws and the rest wait with `bBehind` set, and the caller must call `Draw` again until it
 * clears. `TwoHands` builds on this with labels and a winner taken from the points.
 */
import { Card } from '../../../art/Card';
import { Fill } from '../../../common/jsx';
import { SetText, Text } from '../../../common/Text';
import type { HandLabel } from '../../../games/hands';
import { HandWords } from '../../../roads/HandTable';
import type { Tone } from '../../../roads/marks';
import type { TextID } from '../../../texts/texts';
import type { CellDefinition, Outcome, ShownRound } from '../CellDefinition';

export interface Hand {
  /** Its label is in the element "<cell id>_<name>-total". */
  name: string;
  text: TextID;
  tone: Tone;
  cardAreas: readonly number[];
  Label(round: ShownRound): HandLabel | undefined;
}

interface Options {
  /** A card unless given. */
  Piece?: typeof Card;
  /** Gives a slot its banner. */
  Winner?(round: ShownRound): Hand | 'tie' | undefined;
}

function HandView(cellID: string, { name, text, tone, cardAreas, Label }: Hand, Piece: typeof Card) {
  const label = <b id={`${cellID}_${name}-total`} class="open_num" />;
  const places = cardAreas.map((area) => ({
    area,
    holder: <span id={`${cellID}_miCardContainer${area}`} class="poker_item" />,
    code: undefined as number | undefined,
  }));
  /** A card that lies in its place already stays as it is. */
  const Changed = ({ cards }: ShownRound) => places.filter(({ area, code }) => cards[area] !== code);
  return {
    element: (
      <div class={['multi-hand', `tone-${tone}`]}>
        <p>
          <Text id={text} />
          {label}
        </p>
        <div>{places.map(({ holder }) => holder)}</div>
      </div>
    ),
    // A withdrawn card changes its place too, but is absent from `round.cards`. It is no new card,
    // so taking it away need not wait.
    HasNewCards: (round: ShownRound) => Changed(round).some(({ area }) => area in round.cards),
    Draw(round: ShownRound, bWaits: boolean) {
      for (const place of Changed(round)) {
        // A waiting hand empties its changed places. The remembered code then still differs from
        // the round's, so the next `Draw` finds them again and puts the cards in.
        place.code = bWaits ? undefined : round.cards[place.area];
        Fill(place.holder, place.code !== undefined && <Piece code={place.code} />);
      }
      Fill(label, HandWords(Label(round)));
    },
  };
}

function Banner(cellID: string, Winner: NonNullable<Options['Winner']>): Outcome {
  const name = <span id={`${cellID}_winnerTxt1`} />;
  const wins = <span id={`${cellID}_winnerTxt2`} class="text_29" />;
  const element = (
    <p id={`${cellID}_winnerContainer`} hidden>
      {[name, wins]}
    </p>
  );
  return {
    element,
    Draw(round) {
      const winner = Winner(round);
      const hand = winner === 'tie' ? undefined : winner;
      element.hidden = !winner;
      // Replaces the whole class, so the last winner's tone goes with it. A tie has no hand and
      // falls back to green, text 26 and a hidden second word.
      element.className = `win_box tone-${hand?.tone ?? 'green'}`;
      SetText(name, hand?.text ?? 26);
      wins.hidden = !hand;
    },
  };
}

/** Two or four hands, each with its title and label. */
export const Hands =
  (hands: readonly Hand[], { Piece = Card, Winner }: Options = {}): CellDefinition['Outcome'] =>
  (cellID, { bBanner }) => {
    const views = hands.map((hand) => HandView(cellID, hand, Piece));
    const banner = bBanner && Winner ? Banner(cellID, Winner) : undefined;
    const outcome = {
      bBehind: false,
      element: (
        <div class="multi-hands" data-hands={hands.length} data-pieces={hands[0]?.cardAreas.length}>
          {views.map((view) => view.element)}
          {banner?.element}
        </div>
      ),
      Draw(round: ShownRound) {
        // Only one hand a call gets new cards.
        const waiting = views.filter((view) => view.HasNewCards(round)).slice(1);
        for (const view of views) view.Draw(round, waiting.includes(view));
        banner?.Draw(round);
        // Set on the very object that is returned, so the caller sees it change. With new cards in
        // four hands, three calls leave it true and the fourth makes it false.
        outcome.bBehind = waiting.length > 0;
      },
    };
    return outcome;
  };

type ScoredHand = Omit<Hand, 'Label'> & { score: 'playerScore' | 'bankerScore' };

/** Two hands, of which the one with more points wins. */
export function TwoHands(...sides: [ScoredHand, ScoredHand]): CellDefinition['Outcome'] {
  // -1 stands for no score yet. 0 is a real score, so it gets a label and can win a tie banner.
  const Points = (round: ShownRound, { score }: ScoredHand) => round.score?.[score] ?? -1;
  const hands = sides.map(
    (side): Hand => ({
      ...side,
      Label: (round) => (Points(round, side) < 0 ? undefined : { detail: String(Points(round, side)) }),
    }),
  );
  return Hands(hands, {
    Winner(round) {
      const [a, b] = [Points(round, sides[0]), Points(round, sides[1])];
      if (a < 0 || b < 0) return undefined;
      // Points of 6 and 4 give the first hand, 4 and 4 give `'tie'`.
      return a === b ? 'tie' : hands[a > b ? 0 : 1];
    },
  });
}
