/*
 * Puts together the index.html of a page from what the earlier build steps made: scripts with
 * their chunks, sheet paths and the release's hash. WritePage is run once for each folder of a
 * page, so scripts and sheets must be built before it. The page's root, "./" or "../", goes before
 * addresses in the head, which lets the build work from any folder.
 */
import { readFileSync } from 'node:fs';
import { transformSync } from 'esbuild';
import { version } from '../../src/common/session';
import { type BuildOptions, Folders, Write } from './output';
import type { Page } from './pages';
import { commonEntry, type Script } from './scripts';

export interface Built {
  sheetPaths: Record<string, string>;
  /** By source. */
  scripts: Record<string, Script>;
  release: string;
}

/**
 * Inlined as the first script of the head, so it runs before the sheets and modules are asked for.
 * As a classic ES5 script it also runs in browsers that can't load the modules.
 */
const boot = transformSync(readFileSync('src/pages/boot.js', 'utf8'), { minify: true, target: 'es5' }).code.trim();

export const Versioned = (path: string): string => `${path}?version=${version}`;

/**
 * Stops the build on a missing source, where a page would otherwise be written with a broken
 * address.
 */
function ScriptOf(source: string, { scripts }: Built): Script {
  const script = scripts[source];
  if (!script) throw new Error(`No script was built from ${source}`);
  return script;
}

const Preload = (address: string) => `<link rel="modulepreload" href="${address}">`;

/**
 * The chunks are preloaded so that the browser need not parse the entry before it learns of them.
 */
export function ScriptTags(page: Page, root: string, built: Built): string[] {
  const { path, chunks } = ScriptOf(page.entry, built);
  return [
    `<script type="module" src="${root}${Versioned(path)}" data-own></script>`,
    ...chunks.map((chunk) => Preload(root + chunk)),
  ];
}

/** The files that the top window has the browser fetch ahead of their use, each list in a template until then. */
function FilesAhead(built: Built): string {
  const afterLogin = ScriptOf('src/pages/top/afterLogin.ts', built);
  const lobby = ScriptOf('src/pages/lobby/index.ts', built);
  // No root is put before these, as the top window's page lies in the build's root itself.
  const lobbyFiles = [Versioned(lobby.path), ...lobby.chunks, built.sheetPaths.lobby];
  return `<template id="after_login">${[afterLogin.path, ...afterLogin.chunks].map(Preload).join('')}</template>
<template id="lobby_files">${lobbyFiles.map((path) => `<link rel="prefetch" href="${path}">`).join('')}</template>`;
}

function Body(page: Page, built: Built): string {
  if (page.kind === 'top') return readFileSync('src/pages/top/body.html', 'utf8') + FilesAhead(built);
  return page.kind === 'frame' ? '<div id="container" class="frame-container type"></div>' : '';
}

export function WritePage(page: Page, folder: string, built: Built, options: BuildOptions): void {
  const { styles } = Folders(options);
  // For example, "iframe_101" lies one level down and gets "../", while "." gets "./".
  const root = folder === '.' ? './' : '../';
  const head = [
    `<script>${boot}</script>`,
    ...page.sheets.map((name) => `<link rel="stylesheet" href="${root}${built.sheetPaths[name]}" data-own>`),
    ...(page.lateSheets ?? []).map((name) => `<meta name="sheet-${name}" content="${root}${built.sheetPaths[name]}">`),
    // Named themselves, as a script that does nothing but import them would be one more request.
    ...(page.first ? ScriptOf(page.first.entry, built).chunks : []).map(
      (chunk) => `<script type="module" async src="${root}${chunk}"></script>`,
    ),
    ...ScriptTags(page, root, built),
  ];
  const common = root + Versioned(ScriptOf(commonEntry, built).path);
  Write(
    options,
    `${folder}/index.html`,
    `<!doctype html>
<html co="zq" data-page="${page.kind}" data-root="${root}" data-styles="${root}${styles}styles/" data-release="${built.release}" data-common="${common}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>VO Vorivo</title>
<link rel="icon" href="data:,">
${head.join('\n')}
</head>
<body>
${Body(page, built)}
</body>
</html>
`,
  );
}
