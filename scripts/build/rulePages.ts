import { version } from '../../src/common/session';
import { GetCatalogue } from '../../src/texts/catalogues';
import { type Lang, languages } from '../../src/texts/texts';
import type { Built } from './html';
import { type BuildOptions, Folders, Write } from './output';
import { rulePage } from './pages';

/** Writes `rule/<lang>/index.html` for every language, and `rule/index.html`, which has tabs and no language. */
export function WriteRulePages({ sheetPaths, chunksOf }: Built, options: BuildOptions): void {
  const { scripts, styles } = Folders(options);
  const script = `${scripts}/${rulePage.script}.js`;

  function Html(lang: Lang, root: string, attributes = ''): string {
    const sheets = [
      ...rulePage.sheets.map((name) => sheetPaths[name]),
      `${styles}styles/lang-${lang}.css?version=${version}`,
    ];
    const head = [
      ...sheets.map((path) => `<link rel="stylesheet" href="${root}${path}">`),
      `<script type="module" src="${root}${script}?version=${version}"></script>`,
      ...(chunksOf[script] ?? []).map((path) => `<link rel="modulepreload" href="${root}${path}">`),
    ];
    return `<!doctype html>
<html lang="${lang}"${attributes}>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${GetCatalogue(lang)[6139]}</title>
<link rel="icon" href="data:,">
${head.join('\n')}
</head>
<body></body>
</html>
`;
  }

  for (const lang of languages) Write(options, `rule/${lang}/index.html`, Html(lang, '../../'));
  Write(options, 'rule/index.html', Html('en', '../', ' data-tabs'));
}
