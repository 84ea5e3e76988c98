import { type Lang, languageTags } from '../texts/texts';

const foreignDigits = '０１２３４５６７８９๐๑๒๓๔๕๖๗๘๙०१२३४५६७८९';

/** With ASCII digits, and one form of each mark. */
const Plain = (text: string): string =>
  text
    .trim()
    .replace(/[０-９๐-๙०-९]/g, (digit) => String(foreignDigits.indexOf(digit) % 10))
    .replace(/[，、]/g, ',')
    .replace(/[．。]/g, '.')
    .replace(/[’＇]/g, "'")
    .replace(/\s/g, ' ');

/** Digits alone, in threes behind one kind of mark, or as in India: 12,34,567. */
const wholeNumber = /^\d+$|^[1-9]\d{0,2}([., '])\d{3}(\1\d{3})*$|^[1-9]\d?(,\d\d)+,\d{3}$/;

/** What the language writes between thousands. */
const GroupMark = (lang: Lang): string =>
  new Intl.NumberFormat(languageTags[lang]).format(1e6).replace(/\d/g, '').charAt(0);

/** The amount that a player has typed, or nothing when it could be read in two ways or in none. */
export function ReadAmount(text: string, lang: Lang): number | undefined {
  const [, whole = '', point, fraction = ''] = /^(.*?)(?:([.,])(\d\d?))?$/.exec(Plain(text)) ?? [];
  const mark = /\D/.exec(whole)?.[0];
  if (!wholeNumber.test(whole) || (mark && mark === point)) return undefined;
  // "20.000" is also how some write twenty, so only those whose language groups by that mark mean thousands for sure.
  if (!point && /^\d+[.,]\d+$/.test(whole) && mark !== GroupMark(lang)) return undefined;
  return Number(`${whole.replace(/\D/g, '')}.${fraction}`);
}
