import type { Metafile } from 'esbuild';

type Sources = Metafile['inputs'];

/**
 * For each module that is imported on demand, the sources that have always run by then.
 *
 * The bundler makes a chunk of every set of sources that the same entries reach, and counts each such module as an
 * entry. Left to itself it cuts a page into dozens of scraps; told that the module reaches all of these, it does not.
 */
export function LoadedBefore(sources: Sources, entries: string[]): Map<string, string[]> {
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
