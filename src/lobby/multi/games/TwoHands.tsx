/*
 * Draws two hands of cards with their points and, where asked, a banner with the winner.
 * `TwoHands` makes the views and passes each round to them in turn, the banner being one more view
 * with the same `Draw`. The card codes already drawn are kept in each holder's `data-code`, so a
 * repeated round leaves the cards alone.
 */
import { Card } from '../../../art/Card';
import { Fill } from '../../../common/jsx';
import { SetText, Text } from '../../../common/Text';
import { Write } from '../../../roads/Figures';
import type { Tone } from '../../../roads/marks';
import type { TextID } from '../../../texts/texts';
import type { Outcome, ShownRound } from '../CellDefinition';

export interface Hand {
  /** Its points are in the element "<cell id>_<name>-total". */
  name: string;
  text: TextID;
  tone: Tone;
  cardAreas: readonly number[];
  score: 'playerScore' | 'bankerScore';
}

/** Puts a card in its holder, or takes it out. A card that lies there already stays as it is. */
function SetCard(holder: HTMLElement, code: number | undefined): void {
  // Code 0 gives '0' and so stays apart from '', the key of an empty holder.
  const key = String(code ?? '');
  if ((holder.dataset.code ?? '') === key) return;
  holder.dataset.code = key;
  Fill(holder, code !== undefined && <Card code={code} />);
}

function HandView(cellID: string, { name, text, tone, cardAreas, score }: Hand): Outcome {
  const points = <b id={`${cellID}_${name}-total`} class="open_num" />;
  const holders = cardAreas.map((area) => ({
    area,
    holder: <span id={`${cellID}_miCardContainer${area}`} class="poker_item" />,
  }));
  return {
    element: (
      <div class={['multi-hand', `tone-${tone}`]}>
        <p>
          <Text id={text} />
          {points}
        </p>
        <div>{holders.map(({ holder }) => holder)}</div>
      </div>
    ),
    Draw(round) {
      // Goes over every holder, so an area that has left `round.cards` gives undefined and its
      // card is taken out.
      for (const { area, holder } of holders) SetCard(holder, round.cards[area]);
      // Missing points count as -1 and are written as blank, while 0 is written as 0.
      const value = round.score?.[score] ?? -1;
      Write(points, value < 0 ? '' : value);
    },
  };
}

function Banner(cellID: string, [first, second]: readonly [Hand, Hand]): Outcome {
  const winner = <span id={`${cellID}_winnerTxt1`} />;
  const wins = <span id={`${cellID}_winnerTxt2`} class="text_29" />;
  const element = (
    <p id={`${cellID}_winnerContainer`} hidden>
      {[winner, wins]}
    </p>
  );
  return {
    element,
    Draw({ score }: ShownRound) {
      const [a, b] = [score?.[first.score] ?? -1, score?.[second.score] ?? -1];
      // Hidden until both hands have points; before that, `hand` may be picked from a -1, which
      // does not show. Points of 7 and 5 name the first hand, and 7 and 7 give the green tie
      // without the second word.
      element.hidden = a < 0 || b < 0;
      const hand = a === b ? undefined : a > b ? first : second;
      element.className = `win_box tone-${hand?.tone ?? 'green'}`;
      SetText(winner, hand?.text ?? 26);
      wins.hidden = !hand;
    },
  };
}

/** Two hands, of which the one with more points wins. */
export const TwoHands =
  (...hands: [Hand, Hand]) =>
  (cellID: string, { bBanner }: { bBanner: boolean }): Outcome => {
    const views = [...hands.map((hand) => HandView(cellID, hand)), ...(bBanner ? [Banner(cellID, hands)] : [])];
    return {
      element: <div class="multi-hands">{views.map((view) => view.element)}</div>,
      Draw(round) {
        for (const view of views) view.Draw(round);
      },
    };
  };
