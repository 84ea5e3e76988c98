import type { FrameLocator, Page } from '@playwright/test';
import { type Lang, languageTags } from '../../src/texts/texts';

/** The long languages and the tall ones. */
export const demanding: readonly Lang[] = ['ru', 'es', 'th', 'hi'];

type Box = Pick<DOMRect, 'left' | 'right' | 'top' | 'bottom'>;
type Point = Pick<DOMRect, 'x' | 'y'>;

/** Runs in a window: shows it in each of the languages in turn, and lists what does not fit. */
function Measure(root: HTMLElement, tags: string[]): string[] {
  const SLACK = 1.5;
  /** These are meant to lie over other things. */
  const overlays = '.room-panel, .sheet, .switcher, .combination, .hand-title, [id$="_menu"]';
  const { lang } = root;
  const pen = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;

  const Name = (element: Element) =>
    `${/text_\w+/.exec(element.className)?.[0] ?? element.classList[0] ?? element.localName} in #${element.closest('[id]')?.id}`;
  const Boxes = (element: Element | null): Element[] => (element ? [element, ...Boxes(element.parentElement)] : []);
  const Rect = (element: Element): Box =>
    element === root ? new DOMRect(0, 0, innerWidth, innerHeight) : element.getBoundingClientRect();
  /** How far the first box reaches beyond the second. */
  const Past = (a: Box, b: Box): Point => ({
    x: Math.max(b.left - a.left, a.right - b.right),
    y: Math.max(b.top - a.top, a.bottom - b.bottom),
  });
  /** The middle of what two boxes have in common, if that is more than a touch. */
  function Shared(a: Box, b: Box): Point | false {
    const [left, right] = [Math.max(a.left, b.left), Math.min(a.right, b.right)];
    const [top, bottom] = [Math.max(a.top, b.top), Math.min(a.bottom, b.bottom)];
    return right - left > SLACK && bottom - top > 2 * SLACK && { x: (left + right) / 2, y: (top + bottom) / 2 };
  }

  // Things are measured where they come to rest.
  for (const move of document.getAnimations()) {
    if (Number(move.effect?.getComputedTiming().endTime) < 1000) move.finish();
  }
  const shown: Element[] = [];
  const painted = new Set<Element>();
  const clipping = new Map<Element, Record<keyof Point, string>>();
  (function Collect(element: Element): void {
    const { display, opacity, clipPath, visibility, backgroundColor, backgroundImage, overflowX, overflowY } =
      getComputedStyle(element);
    // The root is unpainted in every test.
    if (
      display === 'none' ||
      (opacity === '0' && element !== root) ||
      clipPath === 'inset(50%)' ||
      element.matches('[inert]')
    )
      return;
    if (display !== 'contents' && !element.checkVisibility()) return;
    if (visibility === 'visible') {
      shown.push(element);
      if (backgroundImage !== 'none' || backgroundColor !== 'rgba(0, 0, 0, 0)') painted.add(element);
    }
    if (overflowX !== 'visible' || overflowY !== 'visible') clipping.set(element, { x: overflowX, y: overflowY });
    if (!element.matches('svg')) for (const child of element.children) Collect(child);
  })(root);
  const labels = shown.filter((element) => element.matches('[class^="text_"], [class*=" text_"]'));
  const controls = shown.filter((element) => element.matches('button, input, select'));
  const icons = shown.filter((element) => element.matches('.icon'));
  const figures = shown
    .flatMap((element) => [...element.childNodes])
    .filter((node): node is Text => node instanceof Text && node.data.trim() !== '');

  const copied = 'display font-size line-height letter-spacing white-space margin padding overflow min-width'.split(
    ' ',
  );
  /** A pseudo-element's lines cannot be measured, so real text stands in for it. */
  function Spell(label: Element): HTMLElement {
    const style = getComputedStyle(label, '::before');
    const word = document.createElement('spelt-word');
    word.style.all = 'unset';
    for (const name of copied) word.style.setProperty(name, style.getPropertyValue(name));
    if (style.overflow !== 'visible') clipping.set(word, { x: style.overflowX, y: style.overflowY });
    word.append(style.content.slice(1, -1).replaceAll('\\a ', '\n').replaceAll('\\"', '"'));
    return word;
  }

  /** The inked part of each line, from the highest mark to the lowest. */
  function Lines(text: Text, from = 0, to = text.length): Box[] {
    const range = new Range();
    range.setStart(text, from);
    range.setEnd(text, to);
    const { fontWeight, fontFamily, writingMode } = getComputedStyle(text.parentElement ?? root);
    // Only proportions count, and systems round small letters differently.
    pen.font = `${fontWeight} 1000px ${fontFamily}`;
    const ink = pen.measureText(text.data);
    return [...range.getClientRects()]
      .filter(({ width }) => width > 1)
      .map(({ left, right, top, bottom, width, height }) => {
        const bLevel = writingMode === 'horizontal-tb';
        const scale = (bLevel ? height : width) / (ink.fontBoundingBoxAscent + ink.fontBoundingBoxDescent);
        const over = (ink.fontBoundingBoxAscent - ink.actualBoundingBoxAscent) * scale;
        const under = (ink.fontBoundingBoxDescent - ink.actualBoundingBoxDescent) * scale;
        return bLevel
          ? { left, right, top: top + over, bottom: bottom - under }
          : { left: left + under, right: right - over, top, bottom };
      });
  }

  /** The settlement has taken its form for the window's own language, and shows all its columns at once in that. */
  const IsFitted = (element: Element | null) => root.lang === lang && Boolean(element?.closest('#settlement_box'));

  /** The element, or the box around it, that hides a part of `own` which no scrolling brings back. */
  function Cutter(element: Element | null, own: Box): Element | undefined {
    const free = { x: false, y: false };
    return Boxes(element).find((box) => {
      const overflow = clipping.get(box);
      if (!overflow) return false;
      free.x ||=
        box.matches('.paged') ||
        (!IsFitted(element) && /auto|scroll/.test(overflow.x) && box.scrollWidth > box.clientWidth);
      free.y ||= /auto|scroll/.test(overflow.y) && box.scrollHeight > box.clientHeight;
      const past = Past(own, Rect(box));
      return (['x', 'y'] as const).some((axis) => overflow[axis] !== 'visible' && !free[axis] && past[axis] > SLACK);
    });
  }

  /** The plate on which a line stands, if the line runs over its edge. */
  function Overrun(element: Element | null, line: Box): Element | undefined {
    const ground = Boxes(element).find((box) => painted.has(box) || clipping.has(box)) ?? root;
    const { x, y } = Past(line, Rect(ground));
    return !clipping.has(ground) && (x > 0.5 || y > SLACK) ? ground : undefined;
  }

  /** Whether nothing is drawn over the element here. This is dear, so it is asked only of what seems at fault. */
  function IsSeen(element: Element, { x, y }: Point): boolean {
    const top = document.elementsFromPoint(x, y).find((hit) => element.contains(hit) || painted.has(hit));
    return element.contains(top ?? null);
  }

  function* Faults(label: Element, text: Text, marks: [Element, Box][], plates: [Element, Box][]): Generator<string> {
    for (const line of Lines(text)) {
      const y = (line.top + line.bottom) / 2;
      const IsInSight = () => [line.left + 2, line.right - 2].some((x) => IsSeen(label, { x, y }));
      const cutter = Cutter(text.parentElement, line);
      const ground = Overrun(label, line);
      if (cutter) {
        const common = Shared(Rect(label), Rect(cutter));
        if (common ? IsInSight() || IsSeen(label, common) : IsFitted(label)) yield `is cut off by ${Name(cutter)}`;
      } else if (ground && IsInSight()) {
        yield `runs out of ${Name(ground)}`;
      }
      for (const [mark, box] of marks) {
        const point = mark !== label && Shared(line, box);
        if (point && IsSeen(label, point) && IsSeen(mark, point)) yield `overlaps ${Name(mark)}`;
      }
      for (const [plate, box] of plates) {
        const point = Shared(line, box);
        if (!point || Past(line, box).x <= SLACK || plate.contains(label)) continue;
        const hits = document.elementsFromPoint(point.x, point.y);
        if (hits.includes(plate) && hits.indexOf(plate) < hits.indexOf(label) && IsInSight())
          yield `is partly under ${Name(plate)}`;
      }
    }
    // The other scripts may break between any two letters, or by a dictionary. A soft hyphen asks for a break.
    for (const { index, 0: word } of text.data.matchAll(/[\p{sc=Latn}\p{sc=Cyrl}\p{sc=Deva}\u00ad]+/gu)) {
      const tops = Lines(text, index, index + word.length).map(({ top }) => Math.round(top));
      if (new Set(tops).size > 1 && !word.includes('\u00ad')) yield 'breaks inside a word';
    }
  }

  function WordFaults(): string[] {
    const words = labels.map((label) => ({ label, word: Spell(label) }));
    for (const { label, word } of words) {
      label.prepend(word);
      label.toggleAttribute('spelt');
    }
    const texts = [
      ...words.map(({ label, word }) => ({ label, text: word.firstChild as Text })),
      ...figures.map((text) => ({ label: text.parentElement ?? root, text })),
    ];
    const Placed = (element: Element): [Element, Box] => [element, Rect(element)];
    const marks = texts.flatMap(({ label, text }) => Lines(text).map((line): [Element, Box] => [label, line]));
    marks.push(...icons.map(Placed));
    const plates = [...painted].filter((plate) => !plate.closest(overlays)).map(Placed);
    const faults = texts
      .filter(({ label }, at) => at < words.length || label.closest('.area-odds, .area-crowd') || IsFitted(label))
      .flatMap(({ label, text }) =>
        [...Faults(label, text, marks, plates)].map((fault) => `${Name(label)} ${fault} "${text.data}"`),
      );
    for (const { label, word } of words) {
      word.remove();
      label.toggleAttribute('spelt');
    }
    return faults;
  }

  /** Nothing if a control is cut off, else its smaller side, up to what a finger needs. */
  function Reach(control: Element): number {
    const box = Rect(control);
    return Cutter(control.parentElement, box) ? 0 : Math.min(box.right - box.left, box.bottom - box.top, 36);
  }

  /** The stakes that run into one another on an area, where the player's own lies beside that of the others. */
  function Crossed(): Element[] {
    const sums = shown.filter((element) => element.matches('[data-betid] .art-stack-sum'));
    const AreaOf = (sum: Element) => sum.closest('[data-betid]');
    return sums.filter((sum) =>
      sums.some((other) => other !== sum && AreaOf(other) === AreaOf(sum) && Shared(Rect(sum), Rect(other))),
    );
  }

  const IsInside = (figure: Text) => Lines(figure).every((line) => !Overrun(figure.parentElement, line));

  const style = document.head.appendChild(document.createElement('style'));
  style.textContent = `
    * { pointer-events: auto !important }
    *, ::before, ::after { transition: none !important }
    [spelt]::before { content: none !important }`;
  root.lang = 'en';
  const english = controls.map((control) => ({ control, reach: Reach(control) }));
  const inside = figures.filter((figure) => figure.parentElement?.closest('button')).filter(IsInside);
  const crossed = Crossed().map((sum) => `${Name(sum)} runs into another "${sum.textContent}"`);
  const faults = tags.flatMap((tag) => {
    root.lang = tag;
    const pushed = [
      ...english.filter(({ control, reach }) => Reach(control) < reach * 0.75).map(({ control }) => control),
      ...inside.filter((figure) => !IsInside(figure)).map((figure) => figure.parentElement ?? root),
    ];
    const found = [...pushed.map((element) => `${Name(element)} is squeezed or pushed away`), ...WordFaults()];
    return [...new Set(found)].map((fault) => `${tag}: ${fault}`);
  });
  root.lang = lang;
  // Styles are worked out once more, or the way back would be animated.
  Rect(document.body);
  style.remove();
  return [...crossed, ...faults];
}

/** Runs in a window: gives it the words of further languages. A sheet applies only while the window has its language. */
async function LoadSheets(root: HTMLElement, langs: string[]): Promise<void> {
  const Load = (lang: string) =>
    new Promise((onload, onerror) => {
      const href = `${root.dataset.styles}lang-${lang}-${root.dataset.release}.css`;
      document.head.append(Object.assign(document.createElement('link'), { rel: 'stylesheet', href, onload, onerror }));
    });
  await Promise.all(langs.filter((lang) => !root.querySelector(`link[href*="lang-${lang}-"]`)).map(Load));
}

/** What is cut off, overlaps or pushes a control away in one window, the top one or a frame, in these languages. */
export async function Misfits(window: Page | FrameLocator, langs = demanding): Promise<string[]> {
  const root = window.locator('html');
  await root.evaluate(LoadSheets, ['en', ...langs]);
  return root.evaluate(
    Measure,
    langs.map((lang) => languageTags[lang]),
  );
}

/** Where the name and the odds of every area stand. */
export const WordPlaces = (room: FrameLocator): Promise<string[]> =>
  room.locator('[data-betid] > :is(.area-label, .area-odds)').evaluateAll((words) =>
    words.map((word) => {
      const { x, y, width, height } = word.getBoundingClientRect();
      const { fontSize, visibility } = getComputedStyle(word);
      const name = `${word.classList[0]} of ${word.parentElement?.dataset.betid}`;
      return `${name}: ${[x, y, width, height].map(Math.round)}, ${fontSize}, ${visibility}`;
    }),
  );
