// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { Chip, ChipStack } from './Chip';

// 1234 stays in full because "1.2K" would round it. Values without a chip of their own, such as
// 2500, get the class `chipCustom`.
it.each([
  [5, '5', 'chip_b_05'],
  [200_000, '200K', 'chip_b_200k'],
  [1e9, '1000M', 'chip_b_1000m'],
  [2500, '2.5K', 'chipCustom'],
  [1234, '1234', 'chipCustom'],
  [0.5, '0.5', 'chipCustom'],
])('shows a chip of %d as %s, never rounded', (value, figure, name) => {
  const chip = Chip({ value });
  expect(chip.dataset.figure).toBe(figure);
  expect([...chip.classList]).toContain(name);
});

// Figures run from the bottom up, the largest chip on top. The last case stops at four chips,
// worth 12,100; the remaining 245.5 shows only in the sum.
it.each([
  [175, '175', ['5', '20', '50', '100']],
  [1.1, '1.1', ['0.1', '1']],
  [12_345.5, '12,345.5', ['100', '1K', '1K', '10K']],
])('stacks %d as a few chips over the exact sum', (amount, sum, figures) => {
  const stack = ChipStack({ amount });
  expect(stack.textContent).toBe(sum);
  expect([...stack.querySelectorAll('span')].map((chip) => chip.dataset.figure)).toEqual(figures);
});
