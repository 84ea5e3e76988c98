import { IsDesktopLayout, type LayoutID, Ui } from '../protocol/layouts';
import { type Lang, languageTags } from '../texts/texts';
import { InRelease } from './release';
import { session, view } from './session';

export type Geometry = 'desktop' | 'sideways' | 'upright';

/** The stage's size in design pixels. */
const design: Record<Geometry, [width: number, height: number]> = {
  desktop: [1600, 900],
  sideways: [780, 390],
  upright: [390, 780],
};
const SQUARE_WIDTH = 560;

/** A room that lacks the square layout draws another one, and knows the square by its stage. */
const IsSquare = () => session.ui === Ui.Square || view.width === view.height;

export function GetGeometry(): Geometry {
  if (IsDesktopLayout(session.ui)) return 'desktop';
  return view.bPortrait || IsSquare() ? 'upright' : 'sideways';
}

/**
 * How many screen pixels a design pixel is. A tablet is wide for its height, and has pixels to spare: there the height
 * decides, and the stage is wider than its design.
 */
function GetDp(): number {
  if (IsSquare()) return view.width / SQUARE_WIDTH;
  const [width, height] = design[GetGeometry()];
  return Math.min(view.width / width, Math.max(view.height / height, 1));
}

/** Tells the style sheets the session's layout, language and brand, and the stage's size. */
export function ApplyAppearance(): void {
  const root = document.documentElement;
  const geometry = GetGeometry();
  root.dataset.ui = String(session.ui);
  root.dataset.geometry = geometry;
  root.lang = languageTags[session.lang];
  root.setAttribute('co', session.co);
  if (session.color) root.setAttribute('color', session.color);
  root.style.fontSize = `${view.width / 100}px`;
  root.style.setProperty('--dp', `${GetDp()}px`);
  const { classList } = document.body;
  classList.toggle('portrait', geometry === 'upright');
  classList.toggle('landscape', geometry !== 'upright');
  classList.toggle('landscapeShow', session.spin);
}

/** Gives a container the class `type<ui>` in place of the previous layout's. */
export function SetTypeClass(container: Element): void {
  container.classList.remove(...[...container.classList].filter((name) => /^type\d*$/.test(name)));
  container.classList.add(`type${session.ui}`);
}

/** Sheets that are loaded once each and then stay; their rules are scoped by layout or language. */
class Sheets {
  private readonly byPath = new Map<string, { link: HTMLLinkElement; loaded: Promise<void> }>();

  /** With `bReload` the earlier sheets go, once the new one is in. */
  async Load(path: string, bReload?: boolean): Promise<void> {
    // Layout and language come in frame messages, and must not lead to another file.
    if (!/^(ui\d+\/style|lang-\w+)\.css$/.test(path)) throw new Error('There is no such style sheet');
    const stale = bReload ? [...this.byPath.values()] : [];
    if (bReload) this.byPath.clear();
    await (this.byPath.get(path) ?? this.Add(path)).loaded;
    for (const { link } of stale) link.remove();
  }

  private Add(path: string) {
    const link = document.createElement('link');
    link.rel = 'stylesheet';
    // The build tells each page where its sheets are: development builds keep them apart.
    link.href = `${document.documentElement.dataset.styles}${InRelease(path)}`;
    const loaded = new Promise<void>((resolve, reject) => {
      link.onload = () => resolve();
      link.onerror = () => {
        link.remove();
        this.byPath.delete(path);
        reject(new Error(`The style sheet ${path} did not load`));
      };
    });
    document.head.append(link);
    this.byPath.set(path, { link, loaded });
    return { loaded };
  }
}

const layoutSheets = new Sheets();
const languageSheets = new Sheets();

export const LoadLayoutSheet = (ui: LayoutID, bReload?: boolean): Promise<void> =>
  layoutSheets.Load(`ui${ui}/style.css`, bReload);

export const LoadLanguageSheet = (lang: Lang, bReload?: boolean): Promise<void> =>
  languageSheets.Load(`lang-${lang}.css`, bReload);
