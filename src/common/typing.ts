import { PostToTop } from './frames';

export const KEYBOARD_CLOSE_MS = 400;

const IsTextField = (target: EventTarget | null) =>
  target instanceof HTMLTextAreaElement ||
  (target instanceof HTMLInputElement && !['checkbox', 'radio', 'range', 'button', 'submit'].includes(target.type));

/** A phone's keyboard shrinks the window, so the stage is not fitted while any text field of this page has the focus. */
export function PauseScalingWhileTyping(): void {
  let timer = 0;
  document.addEventListener('focusin', ({ target }) => {
    if (!IsTextField(target)) return;
    clearTimeout(timer);
    PostToTop('SetScaling', { bEnable: false });
  });
  document.addEventListener('focusout', ({ target }) => {
    if (IsTextField(target))
      timer = window.setTimeout(() => PostToTop('SetScaling', { bEnable: true }), KEYBOARD_CLOSE_MS);
  });
}
