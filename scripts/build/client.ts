import { cpSync, readFileSync, rmSync } from 'node:fs';
import { GetMessageTable } from '../../src/texts/messageTables';
import { languages } from '../../src/texts/texts';
import { WritePage } from './html';
import { type BuildOptions, HashCode, Write } from './output';
import { pages } from './pages';
import { WriteRulePages } from './rulePages';
import { BuildScripts, BuildTolvex } from './scripts';
import { FillSoundFolders } from './sounds';
import { BuildSheets, WriteLayoutSheets } from './styles';

/** Writes the whole client as static files that work from any folder of any web server. */
export async function BuildClient(options: BuildOptions): Promise<void> {
  rmSync(options.out, { recursive: true, force: true });
  WriteLayoutSheets(options);
  for (const lang of languages) Write(options, `messages/${lang}.json`, JSON.stringify(GetMessageTable(lang)));
  const [scripts, sheetPaths] = await Promise.all([BuildScripts(options), BuildSheets(options), BuildTolvex(options)]);
  const built = { scripts, sheetPaths, release: HashCode(options) };
  for (const page of pages) for (const folder of page.folders) WritePage(page, folder, built, options);
  WriteRulePages(built, options);
  cpSync('assets', options.out, { recursive: true, dereference: true });
  FillSoundFolders(options);

  const settings = readFileSync('src/pages/settings.js', 'utf8');
  Write(options, 'settings.js', options.bDev ? settings.replace('debug: false', 'debug: true') : settings);
}
