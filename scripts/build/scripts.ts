import { relative, resolve } from 'node:path';
import { build } from 'esbuild';
import { type BuildOptions, Folders, target } from './output';
import { pages } from './pages';

/** Builds every page's script over shared chunks, and returns for each script the chunks that it needs at once. */
export async function BuildScripts(options: BuildOptions): Promise<Record<string, string[]>> {
  const { scripts, common } = Folders(options);
  const { metafile } = await build({
    entryPoints: [
      { in: 'src/pages/common.ts', out: `${common}/common` },
      ...pages.map((page) => ({ in: page.entry, out: `${scripts}/${page.script}` })),
    ],
    outdir: options.out,
    chunkNames: `${scripts}/chunks/[name]-[hash]`,
    bundle: true,
    splitting: true,
    format: 'esm',
    charset: 'utf8',
    minify: !options.bDev,
    sourcemap: options.bDev,
    metafile: true,
    target,
  });

  const Imports = (file: string): string[] =>
    (metafile.outputs[file]?.imports ?? [])
      .filter(({ kind }) => kind === 'import-statement')
      .flatMap(({ path }) => [path, ...Imports(path)]);
  const Built = (file: string) => relative(resolve(options.out), file).replaceAll('\\', '/');
  return Object.fromEntries(
    Object.keys(metafile.outputs).map((file) => [Built(file), [...new Set(Imports(file))].map(Built)]),
  );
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
