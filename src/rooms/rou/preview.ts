/** Shows the numbers that a bet covers while a mouse or the keyboard is on it. */
export function PreviewOn(
  cell: HTMLElement,
  Numbers: () => readonly number[],
  Show: (numbers: readonly number[]) => void,
) {
  const Clear = () => Show([]);
  cell.addEventListener('pointerenter', ({ pointerType }) => {
    // A tap leaves a mouse behind where there is none, and the board may turn under it.
    if (pointerType === 'mouse' && matchMedia('(hover: hover)').matches) Show(Numbers());
  });
  cell.addEventListener('focus', () => cell.matches(':focus-visible') && Show(Numbers()));
  cell.addEventListener('pointerleave', Clear);
  cell.addEventListener('blur', Clear);
}
