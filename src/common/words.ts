// For drawings that need their words as strings. Everything else uses `Text`.

import type { TextID } from '../texts/texts';
import { TextClass } from './Text';

const WORDED = 'worded';
const known = new Map<TextID, string>();
const redraws = new WeakMap<Element, () => void>();
let bWatching = false;
/** Some browsers give a frame no styles until it is displayed, which resizes it. */
let bMissed = false;

/** What the language sheet says for an id. */
export function WordsOf(id: TextID): string {
  const cached = known.get(id);
  if (cached !== undefined) return cached;
  const probe = document.createElement('i');
  probe.className = `sr ${TextClass(id)}`;
  document.body.append(probe);
  const words = /^"(.*)"$/.exec(getComputedStyle(probe, '::before').content)?.[1];
  probe.remove();
  if (words === undefined) bMissed = true;
  else known.set(id, words);
  return words ?? '';
}

function RedrawAll(): void {
  known.clear();
  bMissed = false;
  for (const element of document.querySelectorAll(`.${WORDED}`)) redraws.get(element)?.();
}

function Watch(): void {
  const root = document.documentElement;
  new MutationObserver((changes) => changes.some(({ oldValue }) => oldValue !== root.lang) && RedrawAll()).observe(
    root,
    { attributeFilter: ['lang'], attributeOldValue: true },
  );
  addEventListener('resize', () => bMissed && RedrawAll());
}

/** Runs `Redraw` after every change of language, for as long as `element` is in the page. */
export function KeepWorded(element: Element, Redraw: () => void): void {
  element.classList.add(WORDED);
  redraws.set(element, Redraw);
  if (!bWatching) Watch();
  bWatching = true;
}

function KeepAttribute(element: HTMLElement, name: string, id: TextID): void {
  const Draw = () => element.setAttribute(name, WordsOf(id));
  Draw();
  KeepWorded(element, Draw);
}

/** Names an element that can hold no words, such as a frame. */
export const KeepTitled = (element: HTMLElement, id: TextID): void => KeepAttribute(element, 'title', id);

export const KeepPlaceholder = (input: HTMLElement, id: TextID): void => KeepAttribute(input, 'placeholder', id);
