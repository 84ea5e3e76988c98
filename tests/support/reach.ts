// Playwright's own click scrolls any box to get at its target, even one that a player cannot scroll. These do not.
import { expect, type FrameLocator, type Locator } from '@playwright/test';

interface Spot {
  name: string;
  /** The bet area, if the element is one. */
  area?: string;
  /** What a tap at its centre finds: the element, an open panel or menu over it, the edge of its box, or anything else. */
  found: 'itself' | 'panel' | 'edge' | 'other';
  /** The name of what the tap hits. */
  hit: string;
  bEnabled: boolean;
  bTouch: boolean;
  x: number;
  y: number;
}

/** Runs in the room. With `bFirst` it stops at the first element that can be tapped, and leaves that one in sight. */
function Probe(elements: Element[], bFirst: boolean): Spot[] {
  const panels = '.dialog.on, .switcher.on, .slot-side > .on, .room-panel.on, [id$="_menu"].on';
  const frame = window.frameElement?.getBoundingClientRect() ?? { x: 0, y: 0 };
  const Name = (element: Element | null) =>
    element ? element.id || `${element.getAttribute('class')} in ${element.closest('[id]')?.id}` : 'nothing';
  const Boxes = ({ parentElement: box }: Element): Element[] => (box ? [box, ...Boxes(box)] : []);
  const Centre = (element: Element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    return { x: x + width / 2, y: y + height / 2 };
  };
  const HitAt = ({ x, y }: { x: number; y: number }) => {
    const above = parent.document.elementFromPoint(frame.x + x, frame.y + y);
    return above === window.frameElement ? document.elementFromPoint(x, y) : above;
  };

  function ScrollTo(element: Element): void {
    for (const box of Boxes(element)) {
      const { overflowX, overflowY, touchAction } = getComputedStyle(box);
      // Such a box moves only by its own handlers.
      if (touchAction === 'none') continue;
      const [from, to] = [Centre(box), Centre(element)];
      const Free = (overflow: string, distance: number) => (['auto', 'scroll'].includes(overflow) ? distance : 0);
      box.scrollBy({ left: Free(overflowX, to.x - from.x), top: Free(overflowY, to.y - from.y), behavior: 'instant' });
    }
  }

  function Classify(element: Element, hit: Element | null): Spot['found'] {
    if (element.contains(hit)) return 'itself';
    const { x, y } = Centre(element);
    const IsCutBy = (box: Element) => {
      const { left, right, top, bottom } = box.getBoundingClientRect();
      return getComputedStyle(box).overflow !== 'visible' && (x < left || x > right || y < top || y > bottom);
    };
    if (!hit || Boxes(element).some(IsCutBy)) return 'edge';
    return hit.closest(panels)?.contains(element) === false ? 'panel' : 'other';
  }

  const spots: Spot[] = [];
  for (const element of elements.filter((candidate) => candidate.checkVisibility({ visibilityProperty: true }))) {
    if (!element.contains(HitAt(Centre(element)))) ScrollTo(element);
    const centre = Centre(element);
    const hit = HitAt(centre);
    const found = Classify(element, hit);
    spots.push({
      name: Name(element),
      area: element.getAttribute('data-betid') ?? undefined,
      found,
      hit: Name(hit),
      bEnabled: !element.matches(':disabled'),
      bTouch: navigator.maxTouchPoints > 0,
      x: frame.x + centre.x,
      y: frame.y + centre.y,
    });
    if (bFirst && found === 'itself') break;
  }
  return spots;
}

/** Those of the elements that are on show, each scrolled into sight as far as a player could. */
export const Survey = (elements: Locator): Promise<Spot[]> => elements.evaluateAll(Probe, false);

/** Waits until the room has drawn what it had queued and its buttons stand still. The page's clock must be running. */
export const Settle = (room: FrameLocator): Promise<void> =>
  room.locator('#container').evaluate(async (container) => {
    const Places = () =>
      JSON.stringify([...container.querySelectorAll('button')].map((button) => button.getBoundingClientRect()));
    // The test's clock drives `requestAnimationFrame`; only an observer hears of the browser's own frames.
    const Painted = () =>
      new Promise<ResizeObserver>((done) => new ResizeObserver((_, observer) => done(observer)).observe(container));
    for (let frames = 0, still = 0, before = ''; still < 2 && frames < 120; frames++) {
      await new Promise(requestAnimationFrame);
      (await Painted()).disconnect();
      for (const move of [...document.getAnimations(), ...parent.document.getAnimations()]) {
        if (move instanceof CSSTransition) move.finish();
      }
      const places = Places();
      still = places === before ? still + 1 : 0;
      before = places;
    }
  });

/** Taps or clicks the first match that a player could, and says whether there was one. */
export async function TryTap(room: FrameLocator, selector: string): Promise<boolean> {
  const target = room.locator(selector);
  const spot = (await target.evaluateAll(Probe, true)).at(-1);
  if (spot?.found !== 'itself' || !spot.bEnabled) return false;
  if (spot.bTouch) await target.page().touchscreen.tap(spot.x, spot.y);
  else await target.page().mouse.click(spot.x, spot.y);
  await Settle(room);
  return true;
}

/** No board has more pages than this. */
const MAX_PAGES = 8;

/** Turns the kit's paged board by one page. Its arrows would skip those in the middle. */
async function RollWheel(room: FrameLocator, direction: 1 | -1): Promise<boolean> {
  const strip = room.locator('#table_bg.paged');
  const [spot] = await Survey(strip);
  if (spot?.found !== 'itself') return false;
  const Offset = () => strip.evaluate(({ scrollLeft }) => scrollLeft);
  const before = await Offset();
  await strip.page().mouse.move(spot.x, spot.y);
  await strip.page().mouse.wheel(0, 100 * direction);
  await Settle(room);
  return (await Offset()) !== before;
}

/** Turns the board forth and back, with the wheel and with the buttons in `pages`, until `IsDone` on some page. */
export async function TurnPages(
  room: FrameLocator,
  pages: readonly string[],
  IsDone: () => Promise<boolean>,
): Promise<boolean> {
  if (await IsDone()) return true;
  for (const turn of [1, -1, ...pages] as const) {
    const Turn = () => (typeof turn === 'string' ? TryTap(room, turn) : RollWheel(room, turn));
    for (let page = 0; page < MAX_PAGES && (await Turn()); page++) if (await IsDone()) return true;
  }
  return false;
}

/**
 * Taps a bet area, given by its name, or whatever a selector starting with "#", "." or "[" finds.
 * While that is out of reach, the board's pages are turned.
 */
export async function Tap(room: FrameLocator, target: string, pages: readonly string[] = []): Promise<void> {
  const selector = /^[#.[]/.test(target) ? target : `[data-betid="${target}"]`;
  await expect(async () => {
    if (await TurnPages(room, pages, () => TryTap(room, selector))) return;
    throw new Error(`${target} cannot be tapped: ${JSON.stringify(await Survey(room.locator(selector)))}`);
  }).toPass({ intervals: [50, 100], timeout: 20_000 });
}
