import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { build, type Plugin } from 'esbuild';
import { layoutIDs } from '../../src/protocol/layouts';
import { catalogues } from '../../src/texts/catalogues';
import { languages, languageTags } from '../../src/texts/texts';
import { type BuildOptions, Folders, Hash, target, Write } from './output';
import { sheets } from './pages';
import { WithPlainColours } from './plainColours';

const LAYOUTS = 'src/styles/layouts';

/** 12dp is twelve design pixels, whose size each window sets as it is scaled. */
const ExpandDp = (css: string): string => css.replace(/(?<![\w.#-])(-?\d*\.?\d+)dp\b/g, 'calc($1 * var(--dp))');

/** The oldest browsers skip a query whose ratio is not two whole numbers: (aspect-ratio > 2.25) asks for 225 / 100. */
const WholeRatios = (css: string): string =>
  css.replace(
    /(aspect-ratio\s*[<>:]=?\s*)([\d.]+)(?=\s*\))/g,
    (_, query: string, ratio: string) => `${query}${Math.round(Number(ratio) * 100)} / 100`,
  );

const ownUnits: Plugin = {
  name: 'own-units',
  setup({ onLoad }) {
    onLoad({ filter: /\.css$/ }, ({ path }) => ({
      contents: WholeRatios(ExpandDp(readFileSync(path, 'utf8'))),
      loader: 'css',
    }));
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

/**
 * The cascade, the lowest layer first: a rule wins over all of the layers before its own, whatever its weight.
 * Weight and then the file's place in the bundle decide within a layer only. A layer's files are those of its folders;
 * of two that fit, the later.
 */
const layers: Record<string, RegExp> = {
  base: /^src\/(styles|ui|art|roads)\//,
  kit: /^src\/(chat|core|lobby|panels|room|rule|video)\//,
  family: /^src\/room\/largeBoard\//,
  game: /^src\/rooms\//,
};

function ImportInLayer(file: string): string {
  const layer = Object.keys(layers).findLast((name) => layers[name]?.test(file));
  if (!layer) throw new Error(`No layer takes ${file}`);
  return `@import "./${file}" layer(${layer});`;
}

/** Every bundle names the order, as the first that a page reads sets it. */
const Imports = (files: string[]) => [`@layer ${Object.keys(layers)};`, ...files.map(ImportInLayer)].join('\n');

const Bundle = (files: string[], outfile: string, options: BuildOptions) =>
  build({
    stdin: { contents: Imports(files), loader: 'css', resolveDir: '.' },
    outfile,
    assetNames: '[name]-[hash]',
    loader: { '.svg': 'file', '.png': 'file', '.jpg': 'file' },
    bundle: true,
    minify: !options.bDev,
    write: false,
    target,
    plugins: [ownUnits],
  });

/** Builds the shared sheets and returns the path of each. */
export async function BuildSheets(options: BuildOptions): Promise<Record<string, string>> {
  const paths: Record<string, string> = {};
  const BuildOne = async ([name, folders]: [string, string[]]) => {
    const stem = `${Folders(options).styles}styles/${name}`;
    const { outputFiles } = await Bundle(SheetsOf(folders), `${stem}.css`, options);
    for (const file of outputFiles) {
      if (file.path.endsWith('.css')) {
        const css = WithPlainColours(file.text);
        paths[name] = `${stem}-${Hash(css)}.css`;
        Write(options, paths[name], css);
      } else Write(options, relative('.', file.path), file.contents);
    }
  };
  await Promise.all(Object.entries(sheets).map(BuildOne));
  return paths;
}

const CssString = (words: string) => `"${words.replace(/["\\]/g, '\\$&').replaceAll('\n', '\\a ')}"`;

/** One sheet of words per language and one of tints per layout, by path. Every window asks for the same ones. */
export function LookSheets(options: BuildOptions): Record<string, string> {
  const folder = `${Folders(options).styles}styles`;
  const files: Record<string, string> = {};
  for (const lang of languages) {
    const rules = Object.entries(catalogues[lang]).map(
      ([id, words]) => `[lang=${languageTags[lang]}] .text_${id}::before{content:${CssString(words)}}`,
    );
    files[`${folder}/lang-${lang}.css`] = `@layer base{${rules.join('\n')}}`;
  }
  for (const ui of layoutIDs) {
    files[`${folder}/ui${ui}/style.css`] = `@layer base{${ExpandDp(readFileSync(`${LAYOUTS}/ui${ui}.css`, 'utf8'))}}`;
  }
  return files;
}
