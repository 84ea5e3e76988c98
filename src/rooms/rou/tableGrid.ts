// Where each area lies on the table. Along it are zero, the twelve streets and the column bets; across it the three
// lanes of numbers, the dozens and the even-money bets. Every cell is three tracks each way (edge, middle, edge), so
// that a bet on a line takes the edges on both sides of it.

import type { ClassValue } from '../../common/jsx';
import type { RouletteArea } from '../../games/roulette';

const [DOZENS, EVEN_MONEY] = [3, 4];
const COLUMN_BETS = 13;
const evenMoneyOrder = ['Small', 'Even', 'Red', 'Black', 'Odd', 'Big'];

const Street = (number: number) => Math.ceil(number / 3);
/** 3, 6, 9 ... are lane 0, furthest from the player. */
const Lane = (number: number) => (3 - (number % 3)) % 3;

const Cells = (first: number, last = first) => `${3 * first + 1} / ${3 * last + 4}`;
const Middle = (cell: number) => `${3 * cell + 2} / span 1`;
const LineAfter = (cell: number) => `${3 * cell + 3} / span 2`;

/** The middle of the one cell that some numbers share, else the line between their two. Three lanes: the outer line. */
function Spot(cells: number[]): string {
  const [first, last] = [Math.min(...cells), Math.max(...cells)];
  return first === last ? Middle(first) : LineAfter(last - first > 1 ? last : first);
}

function Tracks({ kind, name, numbers }: RouletteArea): [along: string, across: string] {
  const [first = 0] = numbers;
  if (kind === 'straight') return [Cells(Street(first)), first === 0 ? Cells(0, 2) : Cells(Lane(first))];
  if (kind === 'column') return [Cells(COLUMN_BETS), Cells(Lane(first))];
  if (kind === 'dozen') return [Cells(Street(first), Street(first) + 3), Cells(DOZENS)];
  if (kind === 'evenMoney') {
    const start = 1 + 2 * evenMoneyOrder.indexOf(name);
    return [Cells(start, start + 1), Cells(EVEN_MONEY)];
  }
  return [Spot(numbers.map(Street)), Spot(numbers.filter((number) => number > 0).map(Lane))];
}

export function PlaceOnTable(area: RouletteArea, cell: HTMLElement): HTMLElement {
  const [along, across] = Tracks(area);
  cell.style.setProperty('--along', along);
  cell.style.setProperty('--across', across);
  return cell;
}

/** A split, a street, a corner or a six line. */
export const IsCombination = ({ kind }: RouletteArea): boolean =>
  kind === 'split' || kind === 'street' || kind === 'corner' || kind === 'sixLine';

/** Whether a line's numbers lie in one street, and in one lane or in all three. Zero is in none. */
export function LineLook({ numbers }: RouletteArea): ClassValue {
  const lanes = new Set(numbers.filter((number) => number > 0).map(Lane)).size;
  const bInStreet = new Set(numbers.map(Street)).size === 1;
  return [bInStreet && 'in-street', lanes === 1 && 'in-lane', lanes === 3 && 'all-lanes'];
}

export const IsInside = (area: RouletteArea): boolean => area.kind === 'straight' || IsCombination(area);
