import { cn } from './lang/cn';
import { en } from './lang/en';
import { es } from './lang/es';
import { hi } from './lang/hi';
import { id } from './lang/in';
import { ja } from './lang/ja';
import { ko } from './lang/ko';
import { ms } from './lang/ms';
import { ru } from './lang/ru';
import { th } from './lang/th';
import { tw } from './lang/tw';
import { vi } from './lang/vi';
import type { Catalogue, Lang } from './texts';

/** For the build: pages get their words from the language sheets, never from here. */
export const catalogues: Record<Lang, Catalogue> = { cn, tw, en, th, vi, ja, ko, hi, ms, in: id, es, ru };
