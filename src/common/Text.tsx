import type { TextID } from '../texts/texts';
import type { ClassValue } from './jsx';

export const TextClass = (id: TextID): string => `text_${id}`;

/** Words in the player's language. The language sheet supplies them, so a switch needs no redraw. */
export function Text({ id, class: extra }: { id: TextID; class?: ClassValue }) {
  return <span class={[TextClass(id), extra]} />;
}

/** Gives an element other words, or none. */
export function SetText(element: Element, id: TextID | undefined): void {
  const wanted = id === undefined ? undefined : TextClass(id);
  if (wanted && element.classList.contains(wanted)) return;
  element.classList.remove(...[...element.classList].filter((name) => name.startsWith('text_')));
  if (wanted) element.classList.add(wanted);
}
