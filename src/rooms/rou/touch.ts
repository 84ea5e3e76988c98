/**
 * A browser moves a tap to a small button near the finger, and here that is always a line. So the area that lies where
 * the finger came down gets the tap.
 */
export function KeepTapsInPlace(table: HTMLElement): void {
  let pressed: HTMLElement | null | undefined;
  // Anywhere, so that no click can be taken for an earlier finger's.
  document.addEventListener('pointerdown', ({ pointerType, clientX, clientY }) => {
    // The event's target has been moved already, but its coordinates have not.
    const found = pointerType === 'touch' ? document.elementFromPoint(clientX, clientY) : undefined;
    pressed = found?.closest<HTMLElement>('.bet-area');
  });
  table.addEventListener(
    'click',
    (event) => {
      // A key's click has no detail, nor has the one that is made here.
      if (event.detail === 0 || !pressed || event.composedPath().includes(pressed)) return;
      event.stopPropagation();
      pressed.click();
    },
    true,
  );
}
