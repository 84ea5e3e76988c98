import { readFileSync, writeFileSync } from 'node:fs';
import { basename, relative, resolve } from 'node:path';
import { build, type BuildOptions as EsbuildOptions, type Metafile, type Plugin } from 'esbuild';
import { Chunks, Slashed } from './chunks';
import { type BuildOptions, Folders, target } from './output';
import { type Page, pages } from './pages';

/** A built script, and the chunks that it needs at once. */
export interface Script {
  path: string;
  chunks: string[];
}

const FLV_LIBRARY = 'mpegts.js';
/** Loaded by every page. */
export const commonEntry = 'src/pages/common.ts';

const Shared = (options: BuildOptions) =>
  ({
    outdir: options.out,
    entryNames: '[dir]/[name]-[hash]',
    bundle: true,
    format: 'esm',
    charset: 'utf8',
    minify: !options.bDev,
    sourcemap: options.bDev,
    // They are in licences.txt.
    legalComments: 'none',
    metafile: true,
    target,
  }) satisfies EsbuildOptions;

/** The top window and the player pages fetch the one copy. Only engines use it, and they lie in the same folder. */
async function BuildFlvLibrary(options: BuildOptions): Promise<Plugin> {
  const { metafile } = await build({
    ...Shared(options),
    entryPoints: [{ in: FLV_LIBRARY, out: `${Folders(options).scripts}/chunks/mpegts` }],
  });
  const path = `./${basename(Object.keys(metafile.outputs).find((file) => file.endsWith('.js')) ?? '')}`;
  return {
    name: 'flv',
    setup: ({ onResolve }) => onResolve({ filter: /^mpegts\.js$/ }, () => ({ path, external: true })),
  };
}

/** Most browsers never ask again for a module that failed once, but they do under another address. */
function AskTwice(file: string): void {
  const code = readFileSync(file, 'utf8');
  writeFileSync(file, code.replace(/\bimport\("(\.[^"]+)"\)/g, '$&.catch(()=>import("$1?again"))'));
}

/** Builds some pages over chunks that they share. */
async function BuildTogether(pages: Page[], flv: Plugin, options: BuildOptions): Promise<[string, Script][]> {
  const { scripts } = Folders(options);
  const group = pages.flatMap((page) => [page, page.first ?? []].flat());
  const settings = {
    ...Shared(options),
    entryPoints: group.map(({ entry, script }) => ({ in: entry, out: `${scripts}/${script}` })),
    chunkNames: `${scripts}/chunks/[name]-[hash]`,
    splitting: true,
  };
  const survey = await build({ ...settings, write: false, minify: false, sourcemap: false, plugins: [flv] });
  const entries = group.map(({ entry }) => entry);
  const { metafile } = await build({ ...settings, plugins: [flv, Chunks(survey.metafile.inputs, entries)] });
  for (const file of Object.keys(metafile.outputs)) if (file.endsWith('.js')) AskTwice(file);
  return ScriptsOf(metafile, options);
}

/** Each entry's script, by its source. */
function ScriptsOf(metafile: Metafile, options: BuildOptions): [string, Script][] {
  const Built = (file: string) => Slashed(relative(resolve(options.out), file));
  return Object.entries(metafile.outputs).flatMap(([file, { entryPoint }]) => {
    const files = new Set([file]);
    for (const each of files) {
      for (const { path, kind, external } of metafile.outputs[each]?.imports ?? []) {
        if (kind === 'import-statement' && !external) files.add(path);
      }
    }
    if (!entryPoint) return [];
    // Those that others build on come first.
    const chunks = [...files].slice(1).map(Built).reverse();
    return [[entryPoint, { path: Built(file), chunks }]];
  });
}

/**
 * Builds every page's script, and gives each by its source. The rooms share baccarat's chunks. Every other page stands
 * alone: on a phone its few repeated kilobytes cost less than the many small requests that sharing them would.
 */
export async function BuildScripts(options: BuildOptions): Promise<Record<string, Script>> {
  const IsRoom = (page: Page) => page.entry.startsWith('src/pages/rooms/');
  const groups = [pages.filter(IsRoom), ...pages.filter((page) => !IsRoom(page)).map((page) => [page])];
  const entryPoints = [{ in: commonEntry, out: `${Folders(options).common}/common` }];
  const [flv, { metafile }] = await Promise.all([BuildFlvLibrary(options), build({ ...Shared(options), entryPoints })]);
  const built = await Promise.all(groups.map((group) => BuildTogether(group, flv, options)));
  return Object.fromEntries([...ScriptsOf(metafile, options), ...built.flat()]);
}

/** The MPEG-1 player and its worker, as plain scripts that stand alone. */
export async function BuildTolvex(options: BuildOptions): Promise<void> {
  await build({
    entryPoints: ['src/lib/tolvex/tolvex.ts', 'src/lib/tolvex/tolvex_wk.ts'],
    outdir: `${options.out}/lib/tolvex`,
    bundle: true,
    format: 'iife',
    minify: !options.bDev,
    sourcemap: options.bDev,
    target,
  });
}
