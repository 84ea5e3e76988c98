import { cpSync, readFileSync } from 'node:fs';
import { NameInRelease } from '../../src/common/release';
import { GetMessageTable } from '../../src/texts/messageTables';
import { languages } from '../../src/texts/texts';
import { WritePage } from './html';
import { Licences } from './licences';
import { type BuildOptions, Clear, HashRelease, Write } from './output';
import { pages } from './pages';
import { WriteRulePages } from './rulePages';
import { BuildScripts, BuildTolvex } from './scripts';
import { FillSoundFolders } from './sounds';
import { BuildSheets, LookSheets } from './styles';

/** The default settings as a script that an operator can copy and edit, with all that is said of them. */
function ExampleSettings({ bDev }: BuildOptions): string {
  const script = readFileSync('src/common/defaultSettings.ts', 'utf8')
    .replace(/^import .*\s+/, '')
    .replace('export const defaultSettings: Settings', 'globalThis.settings');
  return bDev ? script.replace('debug: false', 'debug: true') : script;
}

/** Writes the whole client as static files that work from any folder of any web server. */
export async function BuildClient(options: BuildOptions): Promise<void> {
  Clear(options);
  const [scripts, sheetPaths] = await Promise.all([BuildScripts(options), BuildSheets(options), BuildTolvex(options)]);
  // Their addresses are made up while the client runs, so they go by the release's hash and not by their own.
  const looks = LookSheets(options);
  for (const lang of languages) looks[`messages/${lang}.json`] = JSON.stringify(GetMessageTable(lang));
  const release = HashRelease(options, looks);
  for (const [path, content] of Object.entries(looks)) Write(options, NameInRelease(path, release), content);
  const built = { scripts, sheetPaths, release };
  for (const page of pages) for (const folder of page.folders) WritePage(page, folder, built, options);
  WriteRulePages(built, options);
  cpSync('assets', options.out, { recursive: true, dereference: true });
  FillSoundFolders(options);
  Write(options, 'settings.example.js', ExampleSettings(options));
  Write(options, 'licences.txt', Licences());
}
