import { readFileSync } from 'node:fs';
import { version } from '../../src/common/session';
import { type BuildOptions, Folders, Write } from './output';
import type { Page } from './pages';

export interface Built {
  sheetPaths: Record<string, string>;
  chunksOf: Record<string, string[]>;
}

function Body(page: Page): string {
  if (page.kind === 'top') return readFileSync('src/pages/top/body.html', 'utf8').trim();
  return page.kind === 'frame' ? '<div id="container" class="frame-container type"></div>' : '';
}

/** The folder of a page's layout and language sheets, under the styles' root. */
export const StylesFolder = (page: Page, folder: string): string => (page.kind === 'top' ? 'styles' : folder);

export function WritePage(page: Page, folder: string, { sheetPaths, chunksOf }: Built, options: BuildOptions): void {
  const { scripts, common, styles } = Folders(options);
  const root = folder === '.' ? './' : '../';
  const modules = [`${common}/common.js`, `${scripts}/${page.script}.js`];
  const chunks = new Set(modules.flatMap((path) => chunksOf[path] ?? []));
  const head = [
    // Marked, so that the script can tell the top window of a sheet that is missing.
    ...page.sheets.map(
      (name) => `<link rel="stylesheet" href="${root}${sheetPaths[name]}" onerror="this.dataset.failed=''">`,
    ),
    ...(page.lateSheets ?? []).map((name) => `<meta name="sheet-${name}" content="${root}${sheetPaths[name]}">`),
    `<script defer src="${root}settings.js"></script>`,
    ...modules.map((path) => `<script type="module" src="${root}${path}?version=${version}"></script>`),
    ...[...chunks].map((path) => `<link rel="modulepreload" href="${root}${path}">`),
  ];
  Write(
    options,
    `${folder}/index.html`,
    `<!doctype html>
<html co="zq" data-styles="${root}${styles}${StylesFolder(page, folder)}/">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<title>VO Vorivo</title>
<link rel="icon" href="data:,">
${head.join('\n')}
</head>
<body${page.bodyClass ? ` class="${page.bodyClass}"` : ''}>
${Body(page)}
</body>
</html>
`,
  );
}
