/*
 * Lays out the three poker bet areas and lights the prompt of those whose turn it is. Ticks of the
 * bet countdown drive `Prompt`, which reads the book and the call question afresh each time, so no
 * turn is remembered here. The call area sends its taps to the question instead of betting at
 * once.
 */
import { CallPrice } from '../../betting/pokerBets';
import { format } from '../../common/format';
import { Text } from '../../common/Text';
import { CALL_ROUND, PokerArea, type PokerGame } from '../../games/poker';
import { AreasNamed } from '../../games/types';
import type { BetTime } from '../../room/BetTime';
import type { BetPanel } from '../../room/bet/BetPanel';
import { SetOn } from '../../room/marks';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import type { CallQuestion } from './CallQuestion';

const { Ante, Call, Side } = PokerArea;

interface BoardOptions {
  game: PokerGame;
  bet: BetPanel;
  betTime: BetTime;
  question: CallQuestion;
}

const classes: Record<number, string> = {
  [Ante]: 'antes hue-blue',
  [Call]: 'betting hue-red',
  [Side]: 'bonus hue-green',
};

/** The side bet, the ante and the call in a row, each with a prompt that shows while it is its turn. */
export class BetBoard implements RoomModule {
  private readonly spots;
  private readonly callPrice = <b />;

  constructor(private readonly options: BoardOptions) {
    // The order of the names is the order on the table: side bet, ante, call. The prompts are made
    // here once and kept, so that a tick only has to switch them.
    this.spots = AreasNamed(options.game, ['Stage_3', 'Stage_1', 'Stage_2']).map((area) => ({
      area,
      prompt: (
        <span id={`stage${area.id}_prompt`} class="area-prompt">
          <Text id="poker_betHere" />
          {area.id === Call && this.callPrice}
        </span>
      ),
    }));
    options.betTime.Watch({
      Second: (seconds) => this.Prompt(seconds > 0),
      // A countdown that is replaced by another keeps its prompts, since the new one's ticks will
      // set them. Any other end puts them out.
      End: (why) => why !== 'replaced' && this.Prompt(false),
    });
  }

  Init(): void {
    const { bet, question } = this.options;
    slots.board.append(
      <div id="table_box" class="table_box">
        {this.spots.map(({ area, prompt }) =>
          bet.Area(area, {
            id: `light${area.name}`,
            class: ['table_item', classes[area.id]],
            odds: false,
            extra: prompt,
            OnTap: area.id === Call ? () => question.Tap() : undefined,
          }),
        )}
      </div>,
    );
  }

  private Prompt(bInTime: boolean): void {
    const { game, bet, question } = this.options;
    const { book } = bet;
    // The ante and the side bet are due outside the call round, and only while the book raises no
    // objection to a bet.
    const bFirst = book.group?.betTimeCount !== CALL_ROUND && !book.Admit();
    const due: Record<number, boolean> = {
      [Ante]: bFirst,
      [Side]: bFirst && book.Stake(Ante).amount > 0,
      [Call]: question.bOpen,
    };
    this.callPrice.textContent = format(CallPrice(book, game));
    // All three depend on the time left, so at 0 seconds every prompt goes out, whatever is due.
    for (const { area, prompt } of this.spots) SetOn(prompt, bInTime && due[area.id] === true);
  }
}
