import { bMobile } from '../common/device';
import { SendToGame } from '../common/frames';
import { Fill } from '../common/jsx';
import { Range } from '../common/numbers';
import { Effect, PlaySound } from '../common/sounds';
import { Text } from '../common/Text';
import type { ToFrame } from '../protocol/frameMessages';
import { CHAT } from '../protocol/gameID';
import { Protocol } from '../protocol/protocol';
import type { Requests } from '../protocol/requests';
import { gData } from '../store/gData';
import { IconButton } from '../ui/IconButton';
import { SetShown } from '../ui/tapShield';
import { ChatLine, phrases } from './ChatLine';
import { Emoji, emojiCount } from './Emoji';

const MAX_LENGTH = 150;
const MAX_LINES = 250;
const NAME_COLOURS = 5;

type Tab = 'none' | 'phrases' | 'emoji';
type MessageType = Requests[typeof Protocol.ChatMessage]['messageType'];

/** The table's chat. A page calls `Init`, puts `messageFrame` where it wants it and shows it with `SetOpen`. */
class Messenger {
  private OnClose?: () => void;
  private nowPage: Tab = 'none';
  private messageColor = 1;

  private readonly msgList = <ol id="messenger_list" role="log" />;
  // Laid out from the bottom up, so that it opens on the newest line.
  readonly scroller = <div class="chat-lines scroll">{this.msgList}</div>;
  private readonly chooser = <div id="messegeChoosingBox" class="chat-chooser scroll" hidden />;
  private readonly inputTextBox = (
    <input
      id="inputTextBox"
      class="input"
      autocomplete="off"
      placeholder=" "
      onKeydown={({ key, isComposing }) => key === 'Enter' && !isComposing && !bMobile && this.SendChatMessageTexT()}
      onInput={() => this.MarkLength()}
    />
  ) as HTMLInputElement;
  private readonly msgBtn = (
    <IconButton id="msg_btn" icon="list" name="chat_phrases" onClick={() => this.NavigateTag('phrases')} />
  );
  private readonly emjBtn = (
    <IconButton id="smj_btn" icon="smile" name="chat_emoji" onClick={() => this.NavigateTag('emoji')} />
  );
  private readonly closeBtn = (
    <IconButton id="messenger_close_btn" class="close_btn" icon="close" name="close" onClick={() => this.OnClose?.()} />
  );

  readonly messageFrame = (
    <section id="chatRoom" class="chat">
      <header>
        <h2 class="ellipsis">
          <Text id={6394} />
        </h2>
        {this.msgBtn}
        {this.emjBtn}
        {this.closeBtn}
      </header>
      <div class="chat-body">
        {this.scroller}
        {this.chooser}
      </div>
      <footer>
        <label class="chat-field">
          {this.inputTextBox}
          <Text id="chat_hint" class="dim ellipsis" />
        </label>
        <IconButton id="sendTextBtn" class="gold" icon="send" name={6294} onClick={() => this.SendChatMessageTexT()} />
      </footer>
    </section>
  );

  /** Without `OnClose` the chat has no close button. */
  Init(OnClose?: () => void): void {
    this.OnClose = OnClose;
    this.closeBtn.hidden = !OnClose;
    this.Reset();
  }

  Reset(): void {
    this.msgList.replaceChildren();
  }

  SetOpen(bOpen: boolean): void {
    SetShown(this.messageFrame, bOpen);
    this.ShowTab('none');
  }

  AddMessage({ data, bFirst }: ToFrame['AddMessage']): void {
    if (bFirst) this.Reset();
    const line = ChatLine(data, this.messageColor);
    if (!line) return;
    this.messageColor = (this.messageColor % NAME_COLOURS) + 1;
    this.msgList.append(line);
    if (this.msgList.childElementCount > MAX_LINES) this.msgList.firstElementChild?.remove();
    if (this.messageFrame.classList.contains('on')) this.scroller.scrollTop = 0;
  }

  private NavigateTag(tab: Tab): void {
    PlaySound(Effect.Button);
    this.ShowTab(tab === this.nowPage ? 'none' : tab);
  }

  private ShowTab(tab: Tab): void {
    this.nowPage = tab;
    this.msgBtn.classList.toggle('on', tab === 'phrases');
    this.emjBtn.classList.toggle('on', tab === 'emoji');
    this.chooser.hidden = tab === 'none';
    Fill(this.chooser, tab === 'phrases' && this.PhraseList(), tab === 'emoji' && this.EmojiList());
  }

  private PhraseList() {
    return (
      <div id="textList">
        {phrases.map((id, index) => (
          <button type="button" class="smessage_item" onClick={() => this.SendChatMessage('Example', index + 1)}>
            <Text id={id} />
          </button>
        ))}
      </div>
    );
  }

  private EmojiList() {
    return (
      <div id="emojiList">
        {Range(1, emojiCount).map((number) => (
          <button type="button" class="semoji_item" onClick={() => this.SendChatMessage('Emoji', number)}>
            <Emoji number={number} />
            <span class="sr">
              <Text id="chat_emoji" /> {number}
            </span>
          </button>
        ))}
      </div>
    );
  }

  private MarkLength(): void {
    this.inputTextBox.ariaInvalid = String(this.inputTextBox.value.length > MAX_LENGTH);
  }

  private SendChatMessageTexT(): void {
    const { value } = this.inputTextBox;
    if (!value || value.length > MAX_LENGTH) return;
    this.SendChatMessage('TextMessage', '', value);
    this.inputTextBox.value = '';
  }

  private SendChatMessage(messageType: MessageType, choice: number | '', contents = ''): void {
    this.NavigateTag('none');
    const game = gData.dtGame[gData.myGameID];
    if (!game || gData.myData.balance <= 0) return;
    const place = { gameID: game.gameID, groupID: game.groupID, areaID: -1 };
    SendToGame(CHAT, Protocol.ChatMessage, { ...place, messageType, arguments: String(choice), contents });
  }
}

export const ui_messenger = new Messenger();
