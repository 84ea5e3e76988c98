import { Effect, WithSound } from '../common/sounds';
import { IconButton } from './IconButton';

/** Lets a mouse wheel move a list that runs sideways. */
export function ScrollSideways(list: HTMLElement, event: WheelEvent): void {
  if (event.deltaY === 0 || list.scrollWidth <= list.clientWidth) return;
  event.preventDefault();
  list.scrollLeft += event.deltaY < 0 ? -50 : 50;
}

interface ToTopProps {
  id: string;
  box: HTMLElement;
  /** Puts the button's redrawing off to the window's tick. */
  Queue?: (step: () => void) => void;
}

/** Shows while `box` is scrolled down, and takes it back up. */
export function ToTopButton({ id, box, Queue = (step) => step() }: ToTopProps) {
  const ScrollUp = () => box.scrollTo({ top: 0, behavior: 'smooth' });
  const button = (
    <IconButton id={id} class="to-top glass" icon="up" name={6363} onClick={WithSound(Effect.Button, ScrollUp)} />
  );
  box.addEventListener('scroll', () => Queue(() => button.classList.toggle('on', box.scrollTop > 0)));
  return button;
}
