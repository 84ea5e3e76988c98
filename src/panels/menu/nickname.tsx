/*
 * Opens one of two small panels when data is ready in the lobby of one particular layout: a
 * greeting for a member with a name, a form for one without. Submitting sends the new name and
 * closes the form without waiting for an answer.
 */
import { SendToGame } from '../../common/frames';
import { session } from '../../common/session';
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { Feature } from '../../core/features';
import { LOBBY } from '../../protocol/gameID';
import { Ui } from '../../protocol/layouts';
import { Protocol } from '../../protocol/protocol';
import { gData } from '../../store/gData';
import { ConfirmButton } from '../ConfirmButton';
import { Panel } from '../Panel';
import { IsInLobby } from './place';

/**
 * Joins the confirm button to the form: the button sits in the panel's foot, outside the form, and
 * submits it by this id.
 */
const FORM_ID = 'nickname_form';

/**
 * Kept as an element of its own, so that DataReady can change the name in a panel that is built
 * once.
 */
const welcomeName = <b id="welcome_user_name" />;
const welcomeBox: Panel = new Panel({
  id: 'welcome_box',
  title: 6545,
  size: 'small',
  body: [<Text id={6546} />, welcomeName, <Text id={6547} />],
  foot: (
    <ConfirmButton id="welcome_confirm_btn" text={781} soundID={Effect.Button} OnConfirm={() => welcomeBox.Close()} />
  ),
});

const input = (
  <input id="nickname_input" class="input" placeholder="请输入您的暱稱" aria-labelledby="nickname_box-title" />
) as HTMLInputElement;

function SubmitNickname(event: Event): void {
  // Keeps the browser from submitting the form itself, which would load a new page.
  event.preventDefault();
  PlaySound(Effect.Button);
  // An empty input sends nothing, and the panel closes just as it does with the skip button.
  if (input.value) SendToGame(LOBBY, Protocol.ChangeNickname, { newUserName: input.value });
  nicknameBox.Close();
}

const nicknameBox: Panel = new Panel({
  id: 'nickname_box',
  title: 6548,
  size: 'small',
  body: (
    <form id={FORM_ID} onSubmit={SubmitNickname}>
      {input}
      <Text id={6549} class="dim" />
    </form>
  ),
  foot: [
    <button
      type="button"
      id="nickname_skip_btn"
      class="btn"
      onClick={WithSound(Effect.Button, () => nicknameBox.Close())}
    >
      <Text id="menu_skip" />
    </button>,
    <button type="submit" id="nickname_confirm_btn" form={FORM_ID} class="btn go">
      <Text id={781} />
    </button>,
  ],
});

/** Greets a member in the lobby by name, or asks for one. */
export const nicknameFeature: Feature = {
  frameMessages: {
    DataReady() {
      const { memberID, userName } = gData.myData;
      // A member ID of 0 or below opens neither panel.
      if (session.ui !== Ui.BaccaratNickname || !IsInLobby() || memberID <= 0) return;
      welcomeName.textContent = userName;
      (userName ? welcomeBox : nicknameBox).Open();
    },
  },
};
