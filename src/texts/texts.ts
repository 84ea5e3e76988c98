import type { en } from './lang/en';

/** What follows `text_` in a class name. The language sheet gives such an element its words. */
export type TextID = keyof typeof en;
export type Catalogue = Record<TextID, string>;

/** The servers name their notices by number, and these words take arguments, so no sheet can hold them. */
export type MessageTable = Record<number, string>;

export const languages = ['cn', 'tw', 'en', 'th', 'vi', 'ja', 'ko', 'hi', 'ms', 'in', 'es', 'ru'] as const;
export type Lang = (typeof languages)[number];

/** What HTML calls each language. Browsers pick glyphs, line breaks and a screen reader's voice by it. */
export const languageTags: Record<Lang, string> = {
  cn: 'zh-Hans',
  tw: 'zh-Hant',
  en: 'en',
  th: 'th',
  vi: 'vi',
  ja: 'ja',
  ko: 'ko',
  hi: 'hi',
  ms: 'ms',
  in: 'id',
  es: 'es',
  ru: 'ru',
};

/** Each language's name for itself. */
export const languageNames: Record<Lang, string> = {
  cn: '简体中文',
  tw: '繁體中文',
  en: 'English',
  th: 'ภาษาไทย',
  vi: 'Tiếng Việt',
  ja: '日本語',
  ko: '한국어',
  hi: 'हिन्दी',
  ms: 'Bahasa Melayu',
  in: 'Bahasa Indonesia',
  es: 'Español',
  ru: 'Русский',
};

export const IsLang = (value: unknown): value is Lang => languages.includes(value as Lang);
