import { cn } from './lang/cn';
import { en } from './lang/en';
import type { Catalogue, Lang } from './texts';

const translations: Partial<Record<Lang, Catalogue>> = { cn };

/** The words of a language, for the build: pages get them from the language sheets, never from here. */
export const GetCatalogue = (lang: Lang): Record<string, string> => ({ ...en, ...translations[lang] });
