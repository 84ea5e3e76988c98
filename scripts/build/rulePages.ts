/*
 * Writes the rule page's HTML shells, whose bodies are empty: the head links the sheets and
 * scripts that fill them. The paths of those files come from `built`, so sheets and scripts must
 * be built first. One inner function makes the markup for every page.
 */
import { NameInRelease } from '../../src/common/release';
import { catalogues } from '../../src/texts/catalogues';
import { type Lang, languages, languageTags } from '../../src/texts/texts';
import { type Built, ScriptTags, Versioned } from './html';
import { type BuildOptions, Folders, Write } from './output';
import { rulePage } from './pages';

/** Writes `rule/<lang>/index.html` for every language, and `rule/index.html`, which has tabs and no language. */
export function WriteRulePages(built: Built, options: BuildOptions): void {
  const { styles } = Folders(options);

  // `root` leads from the page's own folder back to where the asset paths start. `attributes` goes
  // straight behind a closing quote, so it must begin with a space, as ' data-tabs' does.
  function Html(lang: Lang, root: string, attributes = ''): string {
    const sheets = [
      ...rulePage.sheets.map((name) => built.sheetPaths[name]),
      Versioned(NameInRelease(`${styles}styles/lang-${lang}.css`, built.release)),
    ];
    const head = [
      ...sheets.map((path) => `<link rel="stylesheet" href="${root}${path}">`),
      ...ScriptTags(rulePage, root, built),
    ];
    return `<!doctype html>
<html lang="${languageTags[lang]}" data-lang="${lang}"${attributes}>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${catalogues[lang][6139]}</title>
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
