// A hurried finger aims at what it has just seen. When something comes or goes over a live table, its next tap would
// land on the wrong thing: on a bet area in place of "No", or on "Yes" in place of an area.

const TakesTaps = (element: Element) => getComputedStyle(element).pointerEvents !== 'none';

/**
 * Takes the taps of the next moment where `element` lies, in this window and in the frames below it. To be called before
 * it goes and after it has come. Elsewhere a tap counts at once: it may be the other thumb's, and meant.
 */
export function ShieldTaps(element: Element): void {
  const parts = TakesTaps(element) ? [element] : [...element.children].filter(TakesTaps);
  for (const part of parts) {
    const { left, top, width, height } = part.getBoundingClientRect();
    if (!width || !height) continue;
    const shield: HTMLElement = (
      <div
        class="tap-shield"
        style={{ left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` }}
        onAnimationend={() => shield.remove()}
      />
    );
    // Beside the body, which may be turned.
    document.documentElement.append(shield);
  }
}

/** Shows or hides, by the class "on", what lies over something else that takes taps. */
export function SetShown(element: Element, bShown: boolean): void {
  if (element.classList.contains('on') === bShown) return;
  if (!bShown) ShieldTaps(element);
  element.classList.toggle('on', bShown);
  if (bShown) ShieldTaps(element);
}

function IsShielded(button: Element): boolean {
  const { left, top, width, height } = button.getBoundingClientRect();
  return document.elementFromPoint(left + width / 2, top + height / 2)?.className === 'tap-shield';
}

/** A key presses a button only where a tap would, and only once while it is held down. */
function OnKeydown(event: KeyboardEvent): void {
  const { key, repeat, target } = event;
  const bPresses = (key === 'Enter' || key === ' ') && target instanceof HTMLButtonElement;
  if (bPresses && (repeat || IsShielded(target))) event.preventDefault();
}

addEventListener('keydown', OnKeydown, { capture: true });
