import type { Child, ClassValue } from '../../common/jsx';
import { Effect, WithSound } from '../../common/sounds';

interface Props {
  id?: string;
  class?: ClassValue;
  onClick: () => void;
  children?: Child;
}

/** A button of the lobby that sounds when pressed. */
export function Choice({ id, class: extra, onClick, children }: Props) {
  return (
    <button type="button" id={id} class={extra} onClick={WithSound(Effect.Button, () => onClick())}>
      {children}
    </button>
  );
}

/** Marks one of a set of buttons as chosen, or none. */
export function MarkChosen(buttons: Iterable<Element>, chosen: Element | undefined): void {
  for (const button of buttons) {
    button.classList.toggle('on', button === chosen);
    button.setAttribute('aria-pressed', String(button === chosen));
  }
}
