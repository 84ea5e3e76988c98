import type { ClassValue } from '../common/jsx';
import { Text } from '../common/Text';
import { Counter } from '../games/roadData';
import type { TextID } from '../texts/texts';
import { type Board, Group, type Reader } from './Board';
import type { Tone } from './marks';

/** A counter of a road record, with its label. */
export interface Figure {
  /** What its element's id ends in. */
  name: string;
  label: TextID | (() => Node | string);
  tone?: Tone;
  Value: Reader<number | string>;
  /** Adds a share in per cent and its bar, whose ids end in "<name>-percentage" and "<name>-bar-value". */
  share?: { name: string; Percent: Reader<number> };
}

/** Whole per cent, halves up. */
export const Percent = (count: number, total: number, ofNothing = 0): number =>
  total > 0 ? Math.round((count * 100) / total) : ofNothing;

/** Reads the sum of some of the record's counters. */
export const Count =
  (...keys: string[]): Reader<number> =>
  (history) =>
    keys.reduce((sum, key) => sum + Counter(history, key), 0);

export const ShareOf =
  (Part: Reader<number>, Whole: Reader<number>, ofNothing?: number): Reader<number> =>
  (history) =>
    Percent(Part(history), Whole(history), ofNothing);

/** Shows a share in place of the count. */
export const AsPercent =
  (Share: Reader<number>): Reader<string> =>
  (history) =>
    `${Share(history)}%`;

/** Leaves the page alone when the text is there already. */
export function Write(element: Element, value: number | string): void {
  const text = String(value);
  const node = element.firstChild;
  if (!(node instanceof CharacterData) || node.nextSibling) element.textContent = text;
  else if (node.data !== text) node.data = text;
}

function FigureBoard({ name, label, tone, Value, share }: Figure, idPrefix?: string): Board {
  const ID = (suffix: string) => idPrefix && `${idPrefix}_${suffix}`;
  const value = <b id={ID(name)} />;
  const percent = share && <small id={ID(`${share.name}-percentage`)} />;
  const bar = share && <i id={ID(`${share.name}-bar-value`)} />;
  return {
    element: (
      <span class={['figure', tone && `tone-${tone}`]}>
        {typeof label === 'function' ? <span>{label()}</span> : <Text id={label} />}
        {value}
        {percent}
        {bar && <span class="figure-bar">{bar}</span>}
      </span>
    ),
    Draw(history) {
      Write(value, Value(history));
      if (!percent || !bar) return;
      bar.style.width = `${share.Percent(history)}%`;
      Write(percent, bar.style.width);
    },
  };
}

/** A line of figures. With `idPrefix` each has the id "<idPrefix>_<name>". */
export const Figures = (figures: readonly Figure[], idPrefix?: string, extra?: ClassValue): Board =>
  Group(
    figures.map((figure) => FigureBoard(figure, idPrefix)),
    <span class={['figures', extra]} />,
  );
