import { Format } from '../common/format';
import { InRelease } from '../common/release';
import { IsLang, type Lang, type MessageTable } from '../texts/texts';

const tables = new Map<Lang, MessageTable>();
const loads = new Map<Lang, Promise<void>>();

/** Fetched, not imported: a browser never asks again for a module that has failed once. */
async function FetchTable(lang: Lang): Promise<void> {
  // The language comes in frame messages, and must not lead to another file.
  if (!IsLang(lang)) throw new Error('There is no such language');
  const response = await fetch(`./${InRelease(`messages/${lang}.json`)}`);
  if (!response.ok) throw new Error(`The messages of ${lang} did not load`);
  tables.set(lang, await response.json());
}

export function LoadMessageTable(lang: Lang): Promise<void> {
  const load = loads.get(lang) ?? FetchTable(lang);
  loads.set(lang, load);
  load.catch(() => loads.delete(lang));
  return load;
}

/** The text of a message id with its arguments in place; empty for an id that the language lacks. */
export function GetMessage(lang: Lang, msgID: number | string, args?: unknown): string {
  const template = typeof msgID === 'number' ? tables.get(lang)?.[msgID] : undefined;
  return Format(template ?? '', args === undefined || args === null ? [] : [args].flat());
}
