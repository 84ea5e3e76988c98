import { readFileSync } from 'node:fs';
import { SquareFont } from './squareFont';

interface Face {
  family: string;
  unicodeRange: string;
  /** In base 64. */
  file: string;
}

/** The letters of one script, from a package's font. */
function Letters(family: string, font: string, script: string): Face {
  const folder = `node_modules/@fontsource-variable/${font}`;
  const ranges = JSON.parse(readFileSync(`${folder}/unicode.json`, 'utf8'));
  const file = readFileSync(`${folder}/files/${font}-${script}-wght-normal.woff2`, 'base64');
  return { family, unicodeRange: ranges[script], file };
}

/** For every test: most show English alone, and each font costs time in each window. */
export const latinFonts = [Letters('Inter', 'inter', 'latin')];

/** For tests that measure words: the headings' font and the other languages' letters. */
export const otherFonts = [
  ...['latin', 'cyrillic', 'vietnamese'].map((script) => Letters('Georgia', 'noto-serif', script)),
  ...['cyrillic', 'vietnamese'].map((script) => Letters('Inter', 'inter', script)),
  Letters('Scripts', 'noto-sans-thai', 'thai'),
  Letters('Scripts', 'noto-sans-devanagari', 'devanagari'),
  { family: 'Scripts', unicodeRange: 'U+3000-FFFF', file: SquareFont().toString('base64') },
];

/**
 * Runs in a window as it opens, and makes its words as long as on any other machine. Fonts made of bytes are there at
 * once, and no policy refuses them.
 */
export function AddFonts(faces: Face[]): void {
  for (const { family, unicodeRange, file } of faces) {
    const letters = atob(file);
    const bytes = new Uint8Array(letters.length).map((_, at) => letters.charCodeAt(at));
    document.fonts.add(new FontFace(family, bytes, { unicodeRange, weight: '100 900' }));
  }
  const sheet = new CSSStyleSheet();
  // Linux alone would round the width of each letter.
  sheet.replaceSync(`
    :root { --font: Inter, Scripts; --font-display: Georgia, Scripts }
    * { text-rendering: geometricPrecision }`);
  document.adoptedStyleSheets.push(sheet);
}
