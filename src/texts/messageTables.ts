import { cn } from './messages/cn';
import { en } from './messages/en';
import { ja } from './messages/ja';
import { ko } from './messages/ko';
import { th } from './messages/th';
import { tw } from './messages/tw';
import { vi } from './messages/vi';
import type { Lang, MessageTable } from './texts';

const tables: Partial<Record<Lang, MessageTable>> = { cn, tw, th, vi, ja, ko };

/** For the build, which writes a file per language. One without a table of its own has the English one. */
export const GetMessageTable = (lang: Lang): MessageTable => tables[lang] ?? en;
