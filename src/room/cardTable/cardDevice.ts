import { type CardCode, DecodeCard } from '../../games/cards';
import { TableTypeOf } from '../../games/tableTypes';
import { gData } from '../../store/gData';

const ADDRESS = 'http://127.0.0.1:8642/api/';
/** The device's numbers for clubs, diamonds, hearts and spades. */
const cardTypes = [3, 1, 2, 0];

let callCount = 0;

/** The device expects a script request's `callback`. Its answer is never read, let alone run, and it may be absent. */
function Call(path: string, query: Record<string, string> = {}): void {
  const search = new URLSearchParams({ ...query, callback: `device${++callCount}` });
  fetch(`${ADDRESS}${path}?${search}`, { mode: 'no-cors', cache: 'no-store' }).catch(() => undefined);
}

const printCardArr = new Set<CardCode>();

/** A service on the player's own machine that prints the cards to be squeezed. */
export const cardDevice = {
  /** As a deal begins. It does nothing at a table without a device. */
  ConnectDevice(): void {
    if (!TableTypeOf(gData.GetJoinedGroup()?.groupType).bCardDevice) return;
    printCardArr.clear();
    Call('ConnectDevice');
  },

  PrintCard(code: CardCode): void {
    const card = DecodeCard(code);
    if (!card || printCardArr.has(code)) return;
    printCardArr.add(code);
    Call('PrintCard', { CardType: String(cardTypes[card.suit]), CardNumber: String(card.rank - 1) });
  },
};
