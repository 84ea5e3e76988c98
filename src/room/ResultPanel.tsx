/*
 * Shows the joined table's settlement for the player's own bets and shuts itself after a while. A
 * settlement message for this player leads to SetResult, which reads the figures from the store
 * rather than from the message, fills the total and the rows, and starts the timer. Close undoes
 * this from the button, the timer, a reset or an earlier stage of the table.
 */
import { format } from '../common/format';
import { type Child, Fill } from '../common/jsx';
import { Effect, PlaySound, WithSound } from '../common/sounds';
import { Text } from '../common/Text';
import type { BetArea, Game } from '../games/types';
import { Stage } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { ServerHandlers } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import { AreaLabel } from '../ui/AreaLabel';
import { IconButton } from '../ui/IconButton';
import { SetOn } from './marks';
import type { RoomModule } from './RoomModule';
import { slots } from './slots';
import { Timer } from './Timer';

const SHOW_TIME = 5000;

interface ResultOptions {
  game: Game;
  /** For a game whose rows show odds too. */
  Odds?(area: BetArea): Child;
}

/** What the player won or lost in the round, area by area. */
export class ResultPanel implements RoomModule {
  private readonly timer = new Timer();
  private readonly money = <b id="money-box" />;
  private readonly rows = <tbody id="result-box-set-scroll" />;
  private readonly element: HTMLElement;

  readonly tableMessages: ServerHandlers = {
    // A message that names no stage counts as Result, so it leaves the panel open.
    [Protocol.TableStage]: ({ gameStage = Stage.Result }) => gameStage < Stage.Result && this.Close(),
  };
  readonly delayedMessages: ServerHandlers = {
    // A settlement without a memberID is taken as the player's own; one for another member is
    // ignored.
    [Protocol.RoundSettlement]: ({ memberID = gData.myData.memberID }) => {
      if (memberID === gData.myData.memberID) this.SetResult();
    },
  };

  constructor(private readonly options: ResultOptions) {
    // The odds heading appears under the same condition as the odds cell in Row, which keeps
    // headings and columns aligned.
    const titles = [147, ...(options.Odds ? (['room_odds'] as const) : []), 149, 150] as const;
    this.element = (
      <section id="settlement_box" role="status">
        <header>
          <Text id={145} />
          {this.money}
          <IconButton
            id="paicairesult-box-btn-close"
            icon="close"
            name={146}
            onClick={WithSound(Effect.Button, () => this.Close())}
          />
        </header>
        <div id="paicairesult-box" class="scroll">
          <table>
            <thead>
              <tr>
                {titles.map((id) => (
                  <th>
                    <Text id={id} />
                  </th>
                ))}
              </tr>
            </thead>
            {this.rows}
          </table>
        </div>
      </section>
    );
  }

  Init(): void {
    slots.overlay.append(this.element);
  }

  Reset(): void {
    this.Close();
  }

  Close(): void {
    this.timer.Stop();
    SetOn(this.element, false);
  }

  /**
   * Leaves the panel as it is unless the round is at Dealing or Result and the player has a stake
   * in it. The stage is checked again here because the message arrives with a delay.
   */
  SetResult(): void {
    const group = gData.GetJoinedGroup();
    const member = gData.GetMyMember(group);
    const bSettling = group?.gameStage === Stage.Dealing || group?.gameStage === Stage.Result;
    if (!bSettling || !member || member.totalBetMoney <= 0) return;

    const { game, Odds } = this.options;
    const { moneyWin, dtMoneyWin, dtAreaBetMoney } = member;
    this.money.textContent = format(moneyWin, 2);
    // A total of exactly 0 gets neither class, and both toggles clear what the last round left.
    this.element.classList.toggle('won', moneyWin > 0);
    this.element.classList.toggle('lost', moneyWin < 0);
    const Row = ([id, payout]: [string, number]) => {
      // An ID that the game does not know still gets its row, with the name cell empty and the
      // amounts shown.
      const area = game.areaByID.get(Number(id));
      return (
        <tr class="result-item">
          <td class="bettype">{area && <AreaLabel area={area} />}</td>
          {Odds && <td>{area && Odds(area)}</td>}
          <td class="amount">{format(dtAreaBetMoney[id] ?? 0, 2)}</td>
          <td class={['get', payout > 0 && 'gold']}>{format(payout, 2)}</td>
        </tr>
      );
    };
    Fill(
      this.rows,
      Object.entries(dtMoneyWin)
        .sort(([a], [b]) => Number(a) - Number(b))
        .map(Row),
    );
    PlaySound(Effect.Settled);
    SetOn(this.element, true);
    // A second settlement replaces the pending close, so the panel stays for the full five seconds
    // from the latest one.
    this.timer.Start(() => this.Close(), SHOW_TIME);
  }
}
