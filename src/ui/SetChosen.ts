/** Marks a button that stands for a choice or a switch, for the eye and for a screen reader. */
export function SetChosen(button: Element, bChosen: boolean, mark = 'on'): void {
  button.classList.toggle(mark, bChosen);
  button.setAttribute('aria-pressed', String(bChosen));
}
