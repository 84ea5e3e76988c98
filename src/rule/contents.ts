import type { Lang } from '../texts/texts';
import type { RuleContent } from './content';

/** Each language is a chunk of its own, so a page fetches only the one that it shows. */
export const contents: Record<Lang, () => Promise<{ content: RuleContent }>> = {
  cn: () => import('./lang/cn'),
  tw: () => import('./lang/tw'),
  en: () => import('./lang/en'),
  th: () => import('./lang/th'),
  vi: () => import('./lang/vi'),
  ja: () => import('./lang/ja'),
  ko: () => import('./lang/ko'),
  hi: () => import('./lang/hi'),
  ms: () => import('./lang/ms'),
  in: () => import('./lang/in'),
  es: () => import('./lang/es'),
  ru: () => import('./lang/ru'),
};
