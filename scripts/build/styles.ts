import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, posix, relative } from 'node:path';
import { build, type Plugin } from 'esbuild';
import { layoutIDs } from '../../src/protocol/layouts';
import { GetCatalogue } from '../../src/texts/catalogues';
import { languages } from '../../src/texts/texts';
import { type BuildOptions, Folders, target, Write } from './output';
import { sheets } from './pages';

const LAYOUTS = 'src/styles/layouts';

/** 12dp is twelve design pixels, whose size each window sets as it is scaled. */
const ExpandDp = (css: string): string => css.replace(/(?<![\w.#-])(-?\d*\.?\d+)dp\b/g, 'calc($1 * var(--dp))');

const designPixels: Plugin = {
  name: 'design-pixels',
  setup({ onLoad }) {
    onLoad({ filter: /\.css$/ }, ({ path }) => ({ contents: ExpandDp(readFileSync(path, 'utf8')), loader: 'css' }));
  },
};

const SheetsIn = (folder: string): string[] =>
  (existsSync(folder) ? readdirSync(folder, { recursive: true, encoding: 'utf8' }) : [])
    .map((file) => join(folder, file).replaceAll('\\', '/'))
    .filter((file) => file.endsWith('.css'))
    .sort();

function SheetsOf(folders: string[]): string[] {
  const leftOut = folders.filter((folder) => folder.startsWith('!')).flatMap((folder) => SheetsIn(folder.slice(1)));
  return folders.flatMap(SheetsIn).filter((file) => !leftOut.includes(file));
}

const Bundle = (files: string[], outfile: string, options: BuildOptions) =>
  build({
    stdin: { contents: files.map((file) => `@import "./${file}";`).join('\n'), loader: 'css', resolveDir: '.' },
    outfile,
    entryNames: '[name]-[hash]',
    assetNames: '[name]-[hash]',
    loader: { '.svg': 'file', '.png': 'file', '.jpg': 'file' },
    bundle: true,
    minify: !options.bDev,
    write: false,
    target,
    plugins: [designPixels],
  });

/** Builds the shared sheets and returns the path of each. */
export async function BuildSheets(options: BuildOptions): Promise<Record<string, string>> {
  const paths: Record<string, string> = {};
  for (const [name, folders] of Object.entries(sheets)) {
    const { outputFiles } = await Bundle(SheetsOf(folders), `${Folders(options).styles}styles/${name}.css`, options);
    for (const file of outputFiles) {
      const path = relative('.', file.path).replaceAll('\\', '/');
      Write(options, path, file.contents);
      if (path.endsWith('.css')) paths[name] = path;
    }
  }
  return paths;
}

const CssString = (words: string) => `"${words.replace(/["\\]/g, '\\$&').replaceAll('\n', '\\a ')}"`;

/** Writes one sheet of words per language, and in each of `folders` the sheets that a page asks for by layout. */
export function WriteLayoutSheets(folders: string[], options: BuildOptions): void {
  const { styles } = Folders(options);
  const Words = (lang: string) => `${styles}styles/lang-${lang}.css`;
  const versions = new Map<string, string>();
  for (const lang of languages) {
    const rules = Object.entries(GetCatalogue(lang)).map(
      ([id, words]) => `[lang=${lang}] .text_${id}::before{content:${CssString(words)}}`,
    );
    Write(options, Words(lang), rules.join('\n'));
    versions.set(lang, createHash('md5').update(rules.join()).digest('hex').slice(0, 8));
  }
  for (const ui of layoutIDs) {
    const layout = ExpandDp(readFileSync(`${LAYOUTS}/ui${ui}.css`, 'utf8'));
    for (const folder of folders.map((each) => `${styles}${each}/ui${ui}`)) {
      Write(options, `${folder}/style.css`, layout);
      for (const lang of languages) {
        Write(
          options,
          `${folder}/lang-${lang}.css`,
          `@import "${posix.relative(folder, Words(lang))}?${versions.get(lang)}";\n`,
        );
      }
    }
  }
}
