/*
 * Shows the number the ball fell on, with words for its traits, and has the number spoken when the
 * round is scored. A table info message draws the box from the joined group in the store, a return
 * to a stage before the result hides it, and the delayed score message draws it again and plays
 * the speech. The box is one element, added to the scene in Init and from then on only filled,
 * shown or hidden.
 */
import { RouletteNumber, RouletteWheel } from '../../art/Roulette';
import { Fill } from '../../common/jsx';
import { PlaySound, SpeechID } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { RouletteGame } from '../../games/roulette';
import { BALL_POSITION, IsPocket } from '../../games/rouletteWheel';
import { disableOpenCardArr } from '../../games/tableTypes';
import { traitTexts } from '../../games/traits';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerHandlers } from '../../protocol/serverMessage';
import { SetOn } from '../../room/marks';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { gData } from '../../store/gData';

/** The winning number, with what the game calls it. */
export class OpenCard implements RoomModule {
  private readonly element = <div id="opencard-box" role="status" />;

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableInfo]: () => this.SetShowCard(),
    // A stage message that carries no gameStage counts as Result, so it leaves the box as it is.
    [Protocol.TableStage]: ({ gameStage = Stage.Result }) => gameStage < Stage.Result && this.Close(),
  };
  readonly delayedMessages: ServerHandlers = { [Protocol.RoundScore]: () => this.SetScore() };

  constructor(private readonly game: RouletteGame) {}

  Init(): void {
    slots.scene.append(this.element);
  }

  Reset(): void {
    this.Close();
  }

  Close(): void {
    SetOn(this.element, false);
  }

  SetShowCard(): void {
    const group = gData.GetJoinedGroup();
    const number = group?.dtCard[BALL_POSITION];
    const traits = this.game.Traits(number);
    // Returning here leaves the box in its present state, open or shut; hiding it is up to Close.
    if (!group || !IsPocket(number) || !traits || disableOpenCardArr.includes(group.groupType)) return;
    // All three traits of a zero are "zero".
    const words = [...new Set([traits.color, traits.parity, traits.size])];
    Fill(
      this.element,
      <RouletteWheel number={number} />,
      <span id="thisopeninfo-box-openno">
        <RouletteNumber number={number} />
      </span>,
      <span class="spin-words">
        {words.map((trait) => (
          <Text id={traitTexts[trait].word} />
        ))}
      </span>,
    );
    SetOn(this.element, true);
  }

  SetScore(): void {
    this.SetShowCard();
    const result = gData.GetJoinedGroup()?.result;
    // Speech 1 of this set is the room's welcome, so the numbers start at 2: zero plays 2 and 36
    // plays 38. The number spoken is the group's result, while the box reads the card at the
    // ball's position.
    if (IsPocket(result)) PlaySound(SpeechID('rou', result + 2));
  }
}
