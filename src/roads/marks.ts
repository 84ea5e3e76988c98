import { TextClass } from '../common/Text';
import type { TextID } from '../texts/texts';

export type Tone = 'red' | 'blue' | 'green' | 'black' | 'gold';

export interface Look {
  /** A bead is a solid disc with room for a label. */
  shape: 'bead' | 'ring' | 'dot' | 'slash';
  tone: Tone;
  /** A one-letter label that follows the language. */
  text?: TextID;
  /** A label of up to two digits. Beside a `text`, it shows only inside an element of class `points`. */
  points?: number;
  bTie?: boolean;
  bRedPair?: boolean;
  bBluePair?: boolean;
  /** Picks it out as the newest. Only a `PathRoad` draws this. */
  bHalo?: boolean;
}

/** Turns a cell into a mark, with no further nodes. Without a look the cell stays blank. */
export function Mark(cell: HTMLElement, look: Look | undefined): void {
  cell.className = look ? MarkClass(look) : '';
  if (look?.points !== undefined) cell.dataset.points = String(look.points);
}

function MarkClass({ shape, tone, text, bTie, bRedPair, bBluePair }: Look): string {
  let name = `mark-${shape} mark-${tone}`;
  if (text !== undefined) name += ` ${TextClass(text)}`;
  if (bTie) name += ' mark-tie';
  if (bRedPair) name += ' mark-red-pair';
  if (bBluePair) name += ' mark-blue-pair';
  return name;
}
