import type { Frame } from '@playwright/test';
import { type Lang, languageTags } from '../../src/texts/texts';
import type { Client } from './Client';

/** The long languages and the tall ones. */
export const demanding: readonly Lang[] = ['ru', 'es', 'th', 'hi'];

/** Runs in a window: shows it in each of the languages in turn, and lists what does not fit. */
function Measure(tags: string[]): string[] {
  type Box = { left: number; right: number; top: number; bottom: number };
  const SLACK = 1.5;
  const root = document.documentElement;
  const pen = document.createElement('canvas').getContext('2d') as CanvasRenderingContext2D;
  const Shows = (element: Element) => element.checkVisibility({ visibilityProperty: true, opacityProperty: true });
  const Shown = (selector: string) =>
    [...document.querySelectorAll(selector)].filter((element) => Shows(element) && !element.closest('.sr, [inert]') && element.getBoundingClientRect().height !== 1);
  const Clips = (element: Element) => getComputedStyle(element).overflow !== 'visible';
  const Centre = ({ left, right, top, bottom }: Box) => ({ x: (left + right) / 2, y: (top + bottom) / 2 });
  /** The middle of what two boxes have in common, if that is more than a touch. */
  const Shared = (a: Box, b: Box) => {
    const [left, right] = [Math.max(a.left, b.left), Math.min(a.right, b.right)];
    const [top, bottom] = [Math.max(a.top, b.top), Math.min(a.bottom, b.bottom)];
    return right - left > SLACK && bottom - top > 2 * SLACK && Centre({ left, right, top, bottom });
  };
  const panels = '.room-panel, .sheet, .switcher, .menu-box, [id$="_menu"]';
  const Name = (element: Element) => `${element.classList[0] ?? element.localName} in #${element.closest('[id]')?.id}`;
  const Boxes = (element: Element | null): Element[] => (element ? [element, ...Boxes(element.parentElement)] : []);
  const Past = (a: Box, b: Box) => ({
    x: Math.max(b.left - a.left, a.right - b.right),
    y: Math.max(b.top - a.top, a.bottom - b.bottom),
  });
  const IsPainted = (element: Element) => {
    const { backgroundColor, backgroundImage } = getComputedStyle(element);
    return backgroundImage !== 'none' || backgroundColor !== 'rgba(0, 0, 0, 0)';
  };

  /** A pseudo-element's lines cannot be measured, so real text stands in for it. */
  function Spell(labels: Element[]): Element[] {
    const words = labels.map((label) => {
      const style = getComputedStyle(label, '::before');
      const word = document.createElement('spelt-word');
      word.style.all = 'unset';
      for (const name of ['display', 'font-size', 'line-height', 'letter-spacing', 'white-space', 'margin', 'padding']) {
        word.style.setProperty(name, style.getPropertyValue(name));
      }
      word.textContent = style.content.slice(1, -1).replaceAll('\\a ', '\n').replaceAll('\\"', '"');
      return word;
    });
    for (const [at, word] of words.entries()) {
      labels[at]?.prepend(word);
      labels[at]?.setAttribute('spelt', '');
    }
    return words;
  }

  /** The inked part of each line, from the highest mark to the lowest. */
  function Lines(text: Text, from = 0, to = text.length): Box[] {
    const range = new Range();
    range.setStart(text, from);
    range.setEnd(text, to);
    const { fontWeight, fontSize, fontFamily } = getComputedStyle(text.parentElement as Element);
    pen.font = `${fontWeight} ${fontSize} ${fontFamily}`;
    const ink = pen.measureText(text.data);
    return [...range.getClientRects()]
      .filter(({ width }) => width > 1)
      .map(({ left, right, top, height }) => {
        const scale = height / (ink.fontBoundingBoxAscent + ink.fontBoundingBoxDescent);
        const base = top + ink.fontBoundingBoxAscent * scale;
        const [above, below] = [ink.actualBoundingBoxAscent * scale, ink.actualBoundingBoxDescent * scale];
        return { left, right, top: base - above, bottom: base + below };
      });
  }

  /** The box that hides a part of this one, where no scrolling brings it back. */
  function Cutter(element: Element | null, own: Box): Element | undefined {
    const free = { x: false, y: false };
    return Boxes(element).find((box) => {
      const { overflowX, overflowY } = getComputedStyle(box);
      free.x ||= /auto|scroll/.test(overflowX) && box.scrollWidth > box.clientWidth;
      free.y ||= /auto|scroll/.test(overflowY) && box.scrollHeight > box.clientHeight;
      free.x ||= box.matches('.paged');
      const { x, y } = Past(own, box === root ? new DOMRect(0, 0, innerWidth, innerHeight) : box.getBoundingClientRect());
      return (overflowX !== 'visible' && !free.x && x > SLACK) || (overflowY !== 'visible' && !free.y && y > SLACK);
    });
  }

  /** Whether nothing is drawn over the element at this point. Dear, so it is asked only of what seems at fault. */
  function IsSeen(element: Element, { x, y }: { x: number; y: number }): boolean {
    const top = document
      .elementsFromPoint(x, y)
      .find((candidate) => element.contains(candidate) || (IsPainted(candidate) && Shows(candidate)));
    return element.contains(top ?? null);
  }

  function Look(): Map<string, string> {
    const faults = new Map<string, string>();
    const words = Spell(Shown('[class^="text_"], [class*=" text_"]'));
    const drawn = Shown('body *:not(svg *, .road *)');
    const marks = drawn.flatMap((element) => {
      if (element.matches('.icon')) return [{ element, box: element.getBoundingClientRect() as Box }];
      const texts = [...element.childNodes].filter((node): node is Text => node instanceof Text && /\S/.test(node.data));
      return texts.flatMap((text) => Lines(text).map((box) => ({ element, box })));
    });
    const plates = drawn.filter(IsPainted).map((element) => ({ element, box: element.getBoundingClientRect() }));

    for (const word of words) {
      const label = word.parentElement as Element;
      const text = word.firstChild as Text | null;
      if (!text) continue;
      const id = [...label.classList].find((name) => name.startsWith('text_'));
      const ground = Boxes(label).find((box) => box.matches('button') || IsPainted(box) || Clips(box));

      for (const line of Lines(text)) {
        const middle = (line.top + line.bottom) / 2;
        const points = [line.left + 2, (line.left + line.right) / 2, line.right - 2].map((x) => ({ x, y: middle }));
        const Note = (fault: string, other: Element, bSure = false) => {
          if (!bSure && !points.some((point) => IsSeen(word, point))) return;
          faults.set(`${id} in #${label.closest('[id]')?.id} ${fault} ${Name(other)}`, text.data);
        };
        const cutter = Cutter(label, line);
        if (cutter) Note('is cut off by', cutter, line.top > cutter.getBoundingClientRect().bottom && line.top - cutter.getBoundingClientRect().bottom < 10 && IsSeen(cutter, Centre(cutter.getBoundingClientRect())));
        else if (ground && !Clips(ground) && Math.max(...Object.values(Past(line, ground.getBoundingClientRect()))) > 0.5) {
          Note('runs out of', ground);
        }
        for (const { element, box } of marks) {
          const shared = element !== word && Shared(line, box);
          if (shared && IsSeen(word, shared) && IsSeen(element, shared)) Note('overlaps', element.localName === word.localName ? (element.parentElement ?? element) : element);
        }
        for (const { element, box } of plates) {
          const shared = Past(line, box).x > SLACK && !element.contains(label) && Shared(line, box);
          if (shared && !element.closest(panels) && !IsSeen(word, shared) && IsSeen(element, shared)) Note('is partly under', element);
        }
      }
      for (const { index, 0: letters } of text.data.matchAll(/[\p{sc=Latn}\p{sc=Cyrl}\p{sc=Deva}]+/gu)) {
        const tops = Lines(text, index, index + letters.length).map(({ top }) => Math.round(top));
        if (new Set(tops).size > 1) faults.set(`${id} in #${label.closest('[id]')?.id} breaks inside a word`, text.data);
      }
    }
    for (const word of words) {
      word.parentElement?.removeAttribute('spelt');
      word.remove();
    }
    return faults;
  }

  const controls = Shown('button, input, select');
  const Places = () =>
    controls.map((control) => {
      const box = control.getBoundingClientRect();
      return { size: Math.min(box.width, box.height, 40), bCut: Boolean(Cutter(control.parentElement, box)) };
    });

  const { lang } = root;
  const style = document.head.appendChild(document.createElement('style'));
  style.textContent = '* { pointer-events: auto !important } [spelt]::before { content: none !important }';
  const faults: string[] = [];
  root.lang = 'en';
  const [english, home] = [Look(), Places()];
  for (const [fault, words] of english) faults.push(`en: ${fault} "${words}"`);
  for (const tag of tags) {
    root.lang = tag;
    for (const [fault, words] of Look()) faults.push(`${tag}${english.has(fault) ? '=' : ''}: ${fault} "${words}"`);
    for (const [at, { size, bCut }] of Places().entries()) {
      const [control, before] = [controls[at] as Element, home[at]];
      if (before && !before.bCut && bCut) faults.push(`${tag}: ${Name(control)} is pushed out of sight`);
      if (before && size < before.size * 0.8 && !control.querySelector('[class*="text_"]:not(.sr)') && !control.matches('[class*="text_"]')) faults.push(`${tag}: ${Name(control)} is squeezed`);
    }
  }
  root.lang = lang;
  style.remove();
  return faults;
}

/** Gives a window the words of further languages. Each sheet applies only while the page has its language. */
const Load = (frame: Frame, langs: readonly Lang[]) =>
  frame.evaluate(async (langs) => {
    const own = document.querySelector<HTMLLinkElement>('link[href*="lang-"]');
    const missing = own ? langs.filter((lang) => !document.querySelector(`link[href*="lang-${lang}."]`)) : [];
    const Add = (lang: string) => {
      const link = Object.assign(document.createElement('link'), { rel: 'stylesheet' });
      link.href = own?.href.replace(/lang-\w+/, `lang-${lang}`) ?? '';
      return new Promise((onload) => document.head.append(Object.assign(link, { onload })));
    };
    await Promise.all(missing.map(Add));
  }, langs);

/** The words on the screen, in the top window and the frame on show, that do not fit in one of these languages. */
export async function Misfits({ page }: Client, langs = demanding): Promise<string[]> {
  const shown = await page.locator('.gameIframe:visible:not([inert], [inert] *)').elementHandles();
  const frames = [page.mainFrame(), ...(await Promise.all(shown.map((element) => element.contentFrame())))];
  const faults: string[] = [];
  for (const frame of frames) {
    if (!frame) continue;
    await Load(frame, langs);
    faults.push(...(await frame.evaluate(Measure, langs.map((lang) => languageTags[lang]))));
  }
  return faults;
}
