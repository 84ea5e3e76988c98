import { DOUBLE_TAP } from '../common/doubleTap';

// A hurried finger aims at what it has just seen. When something comes or goes over a live table, its next tap would
// land on the wrong thing: on a bet area in place of "No", or on "Yes" in place of an area.

/** How far from the first tap of a double one the second may land. */
const SLOP = 40;

/** The tap that is being answered, if one is. */
let tap: MouseEvent | undefined;

function Shield(left: number, top: number, width: number, height: number): void {
  if (!width || !height) return;
  const shield: HTMLElement = (
    <div
      class="tap-shield"
      style={{ left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` }}
    />
  );
  // Beside the body, which may be turned.
  document.documentElement.append(shield);
  setTimeout(() => shield.remove(), DOUBLE_TAP);
}

const TakesTaps = (element: Element) => getComputedStyle(element).pointerEvents !== 'none';

/**
 * Takes the taps of the next moment, in this window and in the frames below it: around the tap that has brought or
 * closed `element`, or all over it when it comes or goes by itself. Elsewhere a tap counts at once: it is meant. To be
 * called before it goes and after it has come: then also for a dialog's backdrop, where a second tap would close it.
 */
export function ShieldTaps(element: Element, bCome = false): void {
  // A dialog over it takes the taps.
  if (element.closest('[inert]')) return;
  if (tap) {
    Shield(tap.clientX - SLOP, tap.clientY - SLOP, 2 * SLOP, 2 * SLOP);
    return;
  }
  // Nobody aims at a dialog's backdrop.
  const box = (!bCome && element.matches('[role$="dialog"]') && element.querySelector(':scope > section')) || element;
  for (const part of TakesTaps(box) ? [box] : [...box.children].filter(TakesTaps)) {
    const { left, top, width, height } = part.getBoundingClientRect();
    Shield(left, top, width, height);
  }
}

/** When each entry of a list last took another's place. */
const movedAt = new WeakMap<EventTarget, number>();
/** When the latest press began. On a busy phone its click comes much later. */
let pressedAt = 0;
/** A press is heard of after this long at most. Some browsers' event clock stands still while the device sleeps. */
const PRESS_LAG = 1000;

/**
 * Runs what may move a list's entries. A tap that comes just after on one that has moved was aimed at the one that lay
 * there before. There is no shield over them, since that would also take the swipes that scroll the list.
 */
export function Rearrange(list: Element, Change: () => void): void {
  const Place = (entry: Element) => Number((entry as HTMLElement).style.order);
  const Entries = () => [...list.children].sort((a, b) => Place(a) - Place(b));
  const before = Entries();
  Change();
  const moved = Entries().filter((entry, index) => before[index] && before[index] !== entry);
  if (moved.length === 0) return;
  const Mark = () => {
    for (const entry of moved) movedAt.set(entry, performance.now());
  };
  Mark();
  // A busy phone shows the new order much later: by the second frame it has.
  requestAnimationFrame(() => requestAnimationFrame(Mark));
}

const HasJustMoved = (target: EventTarget) =>
  pressedAt < (movedAt.get(target) ?? Number.NEGATIVE_INFINITY) + DOUBLE_TAP;

/** Shows or hides, by the class "on", what lies over something else that takes taps. */
export function SetShown(element: Element, bShown: boolean): void {
  if (element.classList.contains('on') === bShown) return;
  if (!bShown) ShieldTaps(element);
  element.classList.toggle('on', bShown);
  if (bShown) ShieldTaps(element, true);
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

function OnClick(event: MouseEvent): void {
  // A key's click has no detail, and no place.
  if (event.detail === 0) return;
  if (event.composedPath().some(HasJustMoved)) {
    event.stopImmediatePropagation();
    return;
  }
  tap = event;
  setTimeout(() => {
    tap = undefined;
  });
}

addEventListener(
  'pointerdown',
  ({ timeStamp }) => {
    pressedAt = Math.max(timeStamp, performance.now() - PRESS_LAG);
  },
  { capture: true },
);
addEventListener('keydown', OnKeydown, { capture: true });
addEventListener('click', OnClick, { capture: true });
