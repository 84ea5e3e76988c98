import type { en } from './lang/en';

/** What follows `text_` in a class name. The language sheet gives such an element its words. */
export type TextID = keyof typeof en;
export type Catalogue = Partial<Record<TextID, string>>;

export const languages = ['cn', 'tw', 'en', 'th', 'vi', 'ja', 'ko', 'hi', 'ms', 'in', 'es', 'ru'] as const;
export type Lang = (typeof languages)[number];

export const IsLang = (value: unknown): value is Lang => languages.includes(value as Lang);
