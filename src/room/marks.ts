/** Gives an element the class "on", or takes it away. */
export function SetOn(element: Element, bOn: boolean): void {
  element.classList.toggle('on', bOn);
}

export const IsOn = (element: Element): boolean => element.classList.contains('on');

/** `SetOn` for a button that stays down, so that a screen reader knows it too. */
export function SetPressed(button: Element, bPressed: boolean): void {
  SetOn(button, bPressed);
  button.setAttribute('aria-pressed', String(bPressed));
}
