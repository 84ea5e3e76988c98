/*
 * Turns a chat record from the server into a list item. The sender and the message type choose
 * between a player's words, a tip and a win; for the last two, the values come from one
 * comma-separated string. Names pass through the brand's rule for hiding them and are then
 * shortened.
 */
import { GetBrand } from '../common/brands';
import { AbbreviateText, format } from '../common/format';
import { session } from '../common/session';
import { Text } from '../common/Text';
import { Ui } from '../protocol/layouts';
import type { ServerData } from '../protocol/serverMessage';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';
import { Emoji } from './Emoji';

/** The canned phrases, numbered from 1. */
export const phrases: readonly TextID[] = [151, 152, 153, 154, 155, 156, 157, 158, 159];

const NAME_WIDTH = 8;

/**
 * The brand's mask comes before the test for "Anonymous", so a hidden name never shows the
 * translated word. A name such as "Margaretha" is cut to "Margaret...".
 */
function Name({ name = '', colour }: { name?: string; colour: number }) {
  const shown = GetBrand().bHidesNames ? '******' : name;
  return (
    <b class={`color_${colour}`}>{shown === 'Anonymous' ? <Text id={60} /> : AbbreviateText(shown, NAME_WIDTH)}</b>
  );
}

/**
 * A missing or unreadable choice parses to NaN, which finds no phrase, so the line keeps its name
 * and has no text after it.
 */
function Said({ messageType, arguments: choice, contents }: ServerData) {
  const number = Number.parseInt(String(choice), 10);
  const phrase = phrases[number - 1];
  if (messageType === 'Emoji') return <Emoji number={number} />;
  if (messageType === 'Example') return phrase && <Text id={phrase} />;
  return messageType === 'TextMessage' && <span class="msg">{contents}</span>;
}

/** One chat record, with its sender's name in colour 1 to 5; nothing for a record of an unknown kind. */
export function ChatLine(record: ServerData, colour: number): HTMLElement | undefined {
  const { sender, messageType } = record;
  const fields = String(record.arguments ?? '').split(',');
  const colon = session.ui === Ui.FullVideoPhone ? ' ' : ' : ';

  if (sender === 'Player') {
    return (
      <li class={['messenger_item', record.senderID === gData.myData.memberID && 'me']}>
        <Name name={record.senderName} colour={colour} />
        {colon}
        {Said(record)}
      </li>
    );
  }
  if (sender === 'GameServer' && messageType === 'Tip') {
    return (
      <li class="messenger_item tip">
        <Name name={fields[1]} colour={colour} />
        {colon}
        <Text id={161} /> {fields[4]}$
      </li>
    );
  }
  if (sender === 'GameServer' && messageType === 'WinMoney') {
    // An amount that isn't a number is shown as zero.
    return (
      <li class="messenger_item ai">
        <Name name={fields[0]} colour={colour} /> + {format(Number(fields[1]) || 0, 2)} {fields[2]}
      </li>
    );
  }
  return undefined;
}
