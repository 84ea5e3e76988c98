import { chipValues } from '../common/chips';
import { format } from '../common/format';
import type { ClassValue } from '../common/jsx';
import { Exact } from '../common/money';

const stackHeight = 4;
/** As many characters as a chip on a bet area has room for. */
const chipWidth = 4;

/** 50 as "50", 5000 as "5K", 2500 as "2.5K": never rounded. */
function Figure(value: number): string {
  if (value >= 1e6 && value % 1e4 === 0) return `${value / 1e6}M`;
  if (value >= 1e3 && value % 100 === 0) return `${value / 1e3}K`;
  return String(Exact(value));
}

function ChipClass(value: number, size: 'b' | 's'): string {
  if (!chipValues.includes(value)) return `chipCustom chip_${size}_Custom`;
  return `chip_${size}_${Figure(value).toLowerCase().padStart(2, '0')}`;
}

interface ChipProps {
  value: number;
  /** A chip on a bet area, as against one in a chip row. */
  small?: boolean;
  class?: ClassValue;
}

/** 1em across. */
export function Chip({ value, small, class: extra }: ChipProps) {
  const figure = Figure(value);
  return (
    <span
      class={['art-chip', ChipClass(value, small ? 's' : 'b'), extra]}
      data-figure={figure}
      style={{ '--digits': figure.length }}
    />
  );
}

/** The largest chips that go into an amount, as many as a stack shows. */
function LargestChips(amount: number): number[] {
  const chips: number[] = [];
  for (let left = amount; left > 0 && chips.length < stackHeight; ) {
    const value = chipValues.findLast((each) => each <= left) ?? left;
    chips.push(value);
    left = Exact(left - value);
  }
  return chips;
}

/** A bet: a few chips, 1em across, over their exact sum. A pending bet is paler and has a dashed outline. */
export function ChipStack({
  amount,
  pending,
  chips = LargestChips(amount).reverse(),
  class: extra,
}: {
  amount: number;
  pending?: boolean;
  /** From the bottom up, five at most; unless given, the largest that go into the amount. */
  chips?: readonly number[];
  class?: ClassValue;
}) {
  const figure = Figure(amount);
  return (
    <span class={['art-stack', pending && 'pending', figure.length > chipWidth && 'long', extra]} data-amount={amount}>
      {chips.map((value) => (
        <Chip value={value} small />
      ))}
      <b class="art-stack-sum" data-figure={figure}>
        {format(amount)}
      </b>
    </span>
  );
}
