import { readFileSync } from 'node:fs';
import { posix, relative } from 'node:path';
import type { Metafile, Plugin } from 'esbuild';

type Sources = Metafile['inputs'];

export const Slashed = (path: string): string => path.replaceAll('\\', '/');

/**
 * For each module that is imported on demand, the sources that have always run by then.
 *
 * The bundler makes a chunk of every set of sources that the same entries reach, and counts each such module as an
 * entry. Left to itself it cuts a page into dozens of scraps; told that the module reaches all of these, it does not.
 */
function LoadedBefore(sources: Sources, entries: string[]): Map<string, string[]> {
  const Imports = (file: string, kind: string) =>
    (sources[file]?.imports ?? []).filter((each) => each.kind === kind && !each.external).map(({ path }) => path);

  const loaded = new Map<string, Set<string>>();
  function Visit(start: string, before: Iterable<string>): void {
    const reached = new Set([start]);
    for (const file of reached) for (const each of Imports(file, 'import-statement')) reached.add(each);
    const present = new Set([...before, ...reached]);
    for (const lazy of [...reached].flatMap((file) => Imports(file, 'dynamic-import'))) {
      const known = loaded.get(lazy);
      const certain = new Set([...(known ?? present)].filter((file) => present.has(file)));
      if (certain.size === known?.size) continue;
      loaded.set(lazy, certain);
      Visit(lazy, certain);
    }
  }
  for (const entry of entries) Visit(entry, []);

  // An entry that waits for the module would never finish if the module waited for it.
  const IsShared = (file: string) => file.startsWith('src/') && !entries.includes(file) && !loaded.has(file);
  return new Map([...loaded].map(([lazy, files]) => [lazy, [...files].filter(IsShared)]));
}

/**
 * Tells the bundler where to cut some pages into chunks. They share the sources of the first. Each has its own copy of
 * any other: that then lies in its script, and one file compresses a fifth better than the same code in five.
 */
export function Chunks(sources: Sources, entries: string[]): Plugin {
  const loadedBefore = LoadedBefore(sources, entries);
  const shared = new Set(entries.slice(0, 1));
  for (const file of shared) for (const { path } of sources[file]?.imports ?? []) shared.add(path);

  function Rewrite(file: string, copy: string): string {
    // To the bundler, a path with another suffix is another module.
    const Named = (specifier: string, path: string) => `'${specifier}${shared.has(path) ? '' : copy}'`;
    let text = readFileSync(file, 'utf8');
    for (const { original, path } of sources[file]?.imports ?? []) {
      if (original?.startsWith('.')) text = text.replaceAll(`'${original}'`, Named(original, path));
    }
    for (const path of loadedBefore.get(file) ?? []) {
      text += `\nimport ${Named(`./${posix.relative(posix.dirname(file), path)}`, path)};`;
    }
    return text;
  }

  return {
    name: 'chunks',
    setup({ onLoad }) {
      onLoad({ filter: /\.tsx?$/ }, ({ path, suffix }) => {
        const file = Slashed(relative('.', path));
        const loader = file.endsWith('x') ? 'tsx' : 'ts';
        return { contents: Rewrite(file, suffix || `?${entries.indexOf(file)}`), loader };
      });
    },
  };
}
