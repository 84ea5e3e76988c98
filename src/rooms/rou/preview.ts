/** Shows the numbers that a bet covers while a mouse or the keyboard is on it. */
export function PreviewOn(
  cell: HTMLElement,
  Numbers: () => readonly number[],
  Show: (numbers: readonly number[]) => void,
) {
  const Clear = () => Show([]);
  cell.addEventListener('pointerenter', ({ pointerType }) => {
    // After a tap, a phone reports a mouse that stays where the finger was. No preview must follow that.
    if (pointerType === 'mouse' && matchMedia('(hover: hover)').matches) Show(Numbers());
  });
  cell.addEventListener('focus', () => cell.matches(':focus-visible') && Show(Numbers()));
  cell.addEventListener('pointerleave', Clear);
  cell.addEventListener('blur', Clear);
}
