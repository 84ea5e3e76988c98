/*
 * Lays out the three poker bet areas, prompts the player for the one that is due, and turns the
 * served odds into pay tables. `Reset` reads those odds and fills both the ranges on the areas and
 * the tables for the information panel; a message that the odds have changed runs it again.
 * Separately, the bet countdown drives `Prompt`, which works out from the book and the call
 * question which prompts to light.
 */
import { format } from '../../common/format';
import { type Child, Fill } from '../../common/jsx';
import { Exact } from '../../common/money';
import { Text } from '../../common/Text';
import { OddsOf } from '../../games/odds';
import { CALL_ROUND, PokerArea, type PokerGame } from '../../games/poker';
import { AreasNamed, type BetArea } from '../../games/types';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import type { BetTime } from '../../room/BetTime';
import type { BetPanel } from '../../room/bet/BetPanel';
import { InfoRow } from '../../room/info/InfoPanel';
import { SetOn } from '../../room/marks';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import type { CallQuestion } from './CallQuestion';

const { Ante, Call, Side } = PokerArea;

/** What each hand pays: one place of the entries of `dtOdds`. */
export interface PayTable {
  title: TextID;
  /**
   * Picks the column: `Pays` reads this place of the odds entry of each hand type.
   */
  oddsIndex: number;
  /** The area that is paid by it, and so shows its range. The others pay even money. */
  areaID?: number;
}

interface BoardOptions {
  game: PokerGame;
  bet: BetPanel;
  betTime: BetTime;
  question: CallQuestion;
  payTables: readonly PayTable[];
}

const classes: Record<number, string> = {
  [Ante]: 'antes hue-blue',
  [Call]: 'betting hue-red',
  [Side]: 'bonus hue-green',
};

/** The side bet, the ante and the call in a row, each with a prompt that shows while it is its turn. */
export class Board implements RoomModule {
  private readonly spots;
  private readonly callPrice = <b />;
  /**
   * The one element is handed out by `PayTables` and refilled by `Reset`, so whoever shows it sees
   * new odds without asking again.
   */
  private readonly payTables = <div class="pay-tables" />;

  readonly frameMessages: Handlers<ToFrame> = { UpdateOdds: () => this.Reset() };

  constructor(private readonly options: BoardOptions) {
    this.spots = AreasNamed(options.game, ['Stage_3', 'Stage_1', 'Stage_2']).map((area) => ({
      area,
      odds: <span class="area-odds" />,
      prompt: (
        <span id={`stage${area.id}_prompt`} class="area-prompt">
          <Text id="poker_betHere" />
          {area.id === Call && this.callPrice}
        </span>
      ),
    }));
    options.betTime.Watch({
      Second: (seconds) => this.Prompt(seconds > 0),
      // When another countdown replaces this one the prompts stay, and the next tick sets them.
      End: (why) => why !== 'replaced' && this.Prompt(false),
    });
  }

  Init(): void {
    const { bet, question } = this.options;
    slots.board.append(
      <div id="table_box" class="table_box">
        {this.spots.map(({ area, odds, prompt }) =>
          bet.Area(area, {
            id: `light${area.name}`,
            class: ['table_item', classes[area.id]],
            odds: false,
            extra: [odds, prompt],
            OnTap: area.id === Call ? () => question.Tap() : undefined,
          }),
        )}
      </div>,
    );
  }

  Reset(): void {
    // The odds elements are empty until the first reset.
    for (const { area, odds } of this.spots) odds.textContent = this.OddsText(area);
    Fill(
      this.payTables,
      this.options.payTables.map((table) => this.Section(table)),
    );
  }

  /** For the information panel. */
  PayTables(): Child {
    return this.payTables;
  }

  /** The hands that pay, best first. */
  private Pays({ oddsIndex }: PayTable) {
    // The game's list is taken to run from the weakest hand to the best, hence the reversal. A
    // hand without served odds counts as 0 and drops out, so before the game's data is there the
    // list is empty.
    const { id, handTypes } = this.options.game;
    return handTypes
      .map(({ oddsKey, text }) => ({ text, odds: Exact(OddsOf(gData.dtGame[id]?.dtOdds, oddsKey, oddsIndex) ?? 0) }))
      .filter(({ odds }) => odds > 0)
      .reverse();
  }

  private OddsText({ id }: BetArea): string {
    const table = this.options.payTables.find(({ areaID }) => areaID === id);
    // An area that no table names pays even money and reads "1:1".
    const all = table ? this.Pays(table).map(({ odds }) => odds) : [1];
    // The set merges equal ends, so a table with a single price reads "1:3" and not the same
    // figure twice. Odds of 40, 4 and 1 give "1:1 – 1:40". An empty list is kept away from
    // `Math.min`, which would return Infinity, and gives an empty text.
    const ends = all.length > 0 ? new Set([Math.min(...all), Math.max(...all)]) : [];
    return [...ends].map((odds) => `1:${odds}`).join(' – ');
  }

  private Section(table: PayTable): Child {
    const rows = this.Pays(table).map(({ text, odds }) => <InfoRow title={text}>1:{odds}</InfoRow>);
    return (
      rows.length > 0 && [
        <h3>
          <Text id={table.title} />
        </h3>,
        rows,
      ]
    );
  }

  private Prompt(bInTime: boolean): void {
    const { game, bet, question } = this.options;
    const { book } = bet;
    // The first round's bets are due only outside the call round and while the book has no
    // objection.
    const bFirst = book.group?.betTimeCount !== CALL_ROUND && !book.Admit();
    const due: Record<number, boolean> = {
      [Ante]: bFirst,
      [Side]: bFirst && book.Stake(Ante).amount > 0,
      [Call]: question.bOpen,
    };
    // The price follows the recorded ante: with a factor of 2, an ante of 50 makes it 100.
    this.callPrice.textContent = format(Exact(game.callFactor * book.Recorded(Ante)));
    // The strict comparison makes an area without an entry in `due` count as not due.
    for (const { area, prompt } of this.spots) SetOn(prompt, bInTime && due[area.id] === true);
  }
}
