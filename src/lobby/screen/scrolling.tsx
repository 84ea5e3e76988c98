import { IconButton } from '../../ui/IconButton';
import { ScrollSideways } from '../../ui/scrolling';

/** Arrows and the mouse wheel for a box that scrolls sideways. An arrow shows while there is more on its side. */
export function Strip({ box, leftID, rightID }: { box: HTMLElement; leftID: string; rightID: string }) {
  const ScrollTo = (left: number) => box.scrollTo({ left, behavior: 'smooth' });
  const left = (
    <IconButton
      id={leftID}
      class="strip-arrow left glass"
      icon="back"
      name="lobby_previous"
      onClick={() => ScrollTo(0)}
    />
  );
  const right = (
    <IconButton
      id={rightID}
      class="strip-arrow right glass"
      icon="forward"
      name="lobby_next"
      onClick={() => ScrollTo(box.scrollWidth)}
    />
  );
  const GetRange = () => box.scrollWidth - box.clientWidth;
  const SetArrows = () => {
    left.classList.toggle('on', box.scrollLeft > 0);
    // A scroll position may end on a fraction of a pixel.
    right.classList.toggle('on', box.scrollLeft < GetRange() - 1);
  };
  box.addEventListener('scroll', SetArrows);
  box.addEventListener('wheel', (event) => ScrollSideways(box, event));
  new ResizeObserver(SetArrows).observe(box);
  return {
    element: (
      <div class="lobby-strip">
        {box}
        {left}
        {right}
      </div>
    ),
    SetArrows,
  };
}
