// While a dialog shows, what lies behind it is inert, frames included: the keyboard must not bet unseen.
// The platform's own modal dialog would not do: it leaves the stage, which may be scaled and turned.

import { IsMainPage, PostToTop } from '../common/frames';

const modals = new Set<Element>();
const covered = new Set<HTMLElement>();

const Depth = (element: Element) => Number(getComputedStyle(element).zIndex) || 0;
const Order = (a: Element, b: Element) =>
  Depth(a) - Depth(b) || (a.compareDocumentPosition(b) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1);

// A dialog can also vanish with the screen that holds it, and elements can be added behind one that is open.
const sizes = new ResizeObserver(Refresh);
const neighbours = new MutationObserver(Refresh);

/** Makes all but `kept` inert, and spares what is drawn over a dialog at `depth`. */
function Cover(parent: Element, depth: number, kept?: Element): void {
  neighbours.observe(parent, { childList: true });
  for (const child of parent.children) {
    if (child === kept || !(child instanceof HTMLElement) || child.inert || Depth(child) > depth) continue;
    if (child.querySelector(':scope > [role="alertdialog"]')) Cover(child, depth);
    else {
      child.inert = true;
      covered.add(child);
    }
  }
}

function Refresh(): void {
  neighbours.disconnect();
  for (const element of covered) element.inert = false;
  covered.clear();
  const shown = [...modals].filter((modal) => modal.getClientRects().length > 0);
  const top = shown.sort(Order).at(-1);
  if (!IsMainPage()) PostToTop('DimBars', { bDim: top !== undefined });
  if (!top) return;
  const depth = Depth(top);
  for (let kept = top; kept !== document.body && kept.parentElement; kept = kept.parentElement) {
    Cover(kept.parentElement, depth, kept);
  }
}

/** To be called once `element` has been shown or hidden, and before the focus is moved. */
export function SetModal(element: Element, bModal: boolean): void {
  if (bModal) {
    modals.add(element);
    sizes.observe(element);
  } else if (modals.delete(element)) sizes.unobserve(element);
  else return;
  Refresh();
}
