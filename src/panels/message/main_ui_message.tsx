import { Icon } from '../../art/Icon';
import { IsPlainToken } from '../../common/addresses';
import { PostEnvelope } from '../../common/frames';
import { Fill } from '../../common/jsx';
import { Message } from '../../common/messages';
import { session } from '../../common/session';
import { Effect, PlaySound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { extendContainer } from '../../core/containers';
import type { Feature } from '../../core/features';
import { ReloadPage } from '../../core/hostApp';
import { main } from '../../core/main';
import { GetMessage } from '../../core/messageTable';
import type { Answers, DoneAction, FrameMessage, MessageData } from '../../protocol/frameMessages';
import { LOGIN_PAGE } from '../../protocol/gameID';
import { SetModal } from '../../ui/modal';
import { SetShown, ShieldTaps } from '../../ui/tapShield';

const Style = { Confirmation: 1, Notice: 2, Check: 3 } as const;
const NOTICE_MS = 1500;

const doneActions: Record<DoneAction, () => void> = {
  ReturnToLogin: () => main.ChangeIFrame(LOGIN_PAGE),
  ReloadPage,
  RetryLoad: () => main.ChangeIFrame(main.nowGameID),
};

interface Question {
  data: MessageData;
  yesString: keyof Answers;
  noString?: keyof Answers;
  sourceIframe: Window;
  /** The table stays live beside the question, so a tap on it may bring a message while the question stands. */
  bAside?: boolean;
}

function Words({ msgID, args }: MessageData, bWithArguments: boolean) {
  if (typeof msgID === 'string' && msgID.startsWith('text') && IsPlainToken(msgID)) {
    return <span class={msgID}>{bWithArguments && args !== undefined && args !== null && ` (${args})`}</span>;
  }
  const words = GetMessage(session.lang, msgID, args);
  const [first, second] = words.split('\n');
  return msgID === Message.EnableFlash ? [first, <u>{second}</u>] : words;
}

/**
 * The one popup of the whole client. There is no queue: the latest request replaces what is shown. Only a question that
 * stands aside comes back, since its time has not run out.
 */
class MessageBox {
  private readonly text = <p id="remind_txt" />;
  private readonly yes = (
    <button type="button" class="btn go btn-type1" onClick={(event) => this.Answer(event, true)}>
      <Text id={1} />
    </button>
  );
  private readonly confirm = (
    <button type="button" class="btn go btn-type3">
      <Text id={3} />
    </button>
  );
  readonly box = (
    <div
      id="remind_box"
      role="alertdialog"
      aria-live="assertive"
      aria-labelledby="remind_txt"
      onClick={() => this.Dismiss()}
    >
      <section>
        <h2>
          <Icon name="info" />
          <Text id={693} />
        </h2>
        {this.text}
        <footer>
          <button type="button" class="btn btn-type2" onClick={(event) => this.Answer(event, false)}>
            <Text id={2} />
          </button>
          {this.yes}
          {this.confirm}
        </footer>
      </section>
    </div>
  );
  /** While a notice is on show that hides by itself. */
  private hideTimeoutID = 0;
  private doneFunc?: DoneAction;
  private question?: Question;
  /** The question aside that another message has replaced. */
  private covered?: Question;

  /** A notice that hides by itself and lets taps through; with a negative time it stays until tapped. */
  Show(data: MessageData, millisec = 0, doneFuncStr?: DoneAction): void {
    this.Open(data, Style.Notice, doneFuncStr);
    this.box.classList.toggle('standing', millisec < 0);
    if (millisec >= 0) this.hideTimeoutID = window.setTimeout(() => this.Hide(), millisec || NOTICE_MS);
  }

  /** A question whose answer goes back to the window that asked. With `bAside` it lets a notice be read first. */
  Confirm(question: Question): void {
    const { data, bAside } = question;
    if (bAside && this.hideTimeoutID) {
      this.covered = question;
      return;
    }
    this.Open(data, Style.Confirmation, undefined, bAside);
    this.question = question;
    if (bAside) this.covered = undefined;
    // A question aside comes unbidden: it must not be answered by a key that was meant for the chat.
    else this.yes.focus({ preventScroll: true });
  }

  Withdraw(yesString: keyof Answers): void {
    if (this.covered?.yesString === yesString) this.covered = undefined;
    if (this.question?.yesString === yesString) this.Hide();
  }

  /** A message that waits to be read. */
  Check(data: MessageData, doneFuncStr?: DoneAction): void {
    this.Open(data, Style.Check, doneFuncStr);
    this.confirm.focus({ preventScroll: true });
  }

  Hide(): void {
    const { doneFunc, covered } = this;
    this.StopHiding();
    SetShown(this.box, false);
    SetModal(this.box, false);
    this.question = undefined;
    this.covered = undefined;
    this.doneFunc = undefined;
    if (doneFunc && Object.hasOwn(doneActions, doneFunc)) doneActions[doneFunc]();
    else if (covered) this.Confirm(covered);
  }

  /** A pending done action outlives the messages that replace its own. */
  private Open(data: MessageData, style: number, doneFuncStr?: DoneAction, bAside = false): void {
    this.StopHiding();
    if (this.question?.bAside) this.covered = this.question;
    this.question = undefined;
    this.doneFunc = doneFuncStr ?? this.doneFunc;
    // The message before it, if there is one, goes at the same moment.
    ShieldTaps(this.box);
    Fill(this.text, Words(data, style === Style.Notice));
    this.box.setAttribute('style-type', String(style));
    this.box.classList.add('on');
    this.box.classList.toggle('aside', bAside);
    ShieldTaps(this.box, true);
    SetModal(this.box, style !== Style.Notice && !bAside);
  }

  private StopHiding(): void {
    clearTimeout(this.hideTimeoutID);
    this.hideTimeoutID = 0;
  }

  private Dismiss(): void {
    PlaySound(Effect.Button);
    this.Hide();
  }

  private Answer(event: MouseEvent, bYes: boolean): void {
    event.stopPropagation();
    PlaySound(bYes ? Effect.Button : Effect.Dismiss);
    const { data, yesString, noString, sourceIframe } = this.question ?? {};
    const answer = bYes ? { message: yesString, content: { args: data?.args } } : { message: noString };
    if (answer.message) PostEnvelope<Answers>(sourceIframe, answer as FrameMessage<Answers>);
    this.Hide();
  }
}

const main_ui_message = new MessageBox();

function ShowNowLine(): void {
  const now = new Date();
  const day = `${now.getFullYear()} 年 ${now.getMonth() + 1} 月 ${now.getDate()} 日`;
  const time = `${now.getHours()} 时 ${now.getMinutes()} 分 ${now.getSeconds()} 秒`;
  main_ui_message.Show({ msgID: 0, args: [`${day} ${time}\n当前线路: ${session.urlindex}`] }, 10_000);
}

export const messageFeature: Feature = {
  Init: () => extendContainer.append(main_ui_message.box),
  frameMessages: {
    ShowMessage: ({ data, millisec, doneFuncStr }) => main_ui_message.Show(data, millisec, doneFuncStr),
    ShowConfirm: ({ data, yesString, noString, bAside }, { source }) =>
      main_ui_message.Confirm({ data, yesString, noString, sourceIframe: source, bAside }),
    CheckMessage: ({ data, doneFuncStr }) => main_ui_message.Check(data, doneFuncStr),
    HideMessage: (question) => (question ? main_ui_message.Withdraw(question.yesString) : main_ui_message.Hide()),
    ShowNowLine,
  },
};
