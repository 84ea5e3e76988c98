/*
 * Wraps its children in a horizontally scrolling strip with two arrow buttons that jump to its
 * ends. Scrolling and resizing both run ShowArrows, which hides the arrow of an end already
 * reached.
 */
import type { Child } from '../../common/jsx';
import { IconButton } from '../../ui/IconButton';

const WHEEL_STEP = 50;

/** A strip that may be wider than its box, with an arrow towards each end that is out of sight. */
export function Scroller({ children }: { children?: Child }) {
  const ShowArrows = () => {
    // Scroll positions can be fractional, so less than a pixel from an end counts as there. With a
    // 300 pixel box and 800 of content, the right arrow goes once scrollLeft passes 499.
    left.hidden = strip.scrollLeft < 1;
    right.hidden = strip.scrollLeft + strip.clientWidth > strip.scrollWidth - 1;
  };
  const ScrollTo = (position: number) => strip.scrollTo({ left: position, behavior: 'smooth' });
  const strip: HTMLElement = (
    <div
      class="scroll"
      onScroll={ShowArrows}
      onWheel={({ deltaY }) => strip.scrollBy({ left: Math.sign(deltaY) * WHEEL_STEP })}
    >
      {children}
    </div>
  );
  const left = <IconButton id="leftArrow" class="glass" icon="back" name="rou_to_start" onClick={() => ScrollTo(0)} />;
  // Aiming at the full scrollWidth overshoots, and the browser stops at the last possible
  // position.
  const right = (
    <IconButton
      id="rightArrow"
      class="glass"
      icon="forward"
      name="rou_to_end"
      onClick={() => ScrollTo(strip.scrollWidth)}
    />
  );
  // An observer also reports once after it starts observing, which sets the arrows before any
  // scrolling.
  new ResizeObserver(ShowArrows).observe(strip);
  return (
    <div class="scroller">
      {strip}
      {left}
      {right}
    </div>
  );
}
