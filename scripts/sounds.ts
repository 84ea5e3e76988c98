// Makes assets/sounds/ anew. The files are committed, so this is run only after a sound has changed. On Debian:
//   apt-get install ffmpeg sox festival festvox-us-slt-hts gcin-voice fluidsynth fluid-soundfont-gm
//   npx tsx scripts/sounds.ts [music|effect|en|cn ...]
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Samples, WriteMp3 } from './sounds/audio';
import { MakeEffect } from './sounds/effects';
import { ListRecordings, type Recording } from './sounds/files';
import { MakeMusic } from './sounds/music';
import { SpeakEnglish, SpeakMandarin } from './sounds/speech';

interface Maker {
  Make(what: string, scratch: string): Samples;
  rate: number;
  kbps: number;
}

const dtMaker: Record<Recording['kind'], Maker> = {
  music: { Make: MakeMusic, rate: 32_000, kbps: 56 },
  effect: { Make: MakeEffect, rate: 44_100, kbps: 80 },
  en: { Make: SpeakEnglish, rate: 22_050, kbps: 32 },
  cn: { Make: SpeakMandarin, rate: 22_050, kbps: 32 },
};

const assets = fileURLToPath(new URL('../assets', import.meta.url));
const kinds = process.argv.slice(2);
const scratch = mkdtempSync(join(tmpdir(), 'sounds-'));
try {
  for (const { kind, what, stored } of ListRecordings()) {
    if (kinds.length > 0 && !kinds.includes(kind)) continue;
    const { Make, rate, kbps } = dtMaker[kind];
    const file = join(assets, stored);
    mkdirSync(dirname(file), { recursive: true });
    WriteMp3(file, Make(what, scratch), rate, kbps);
  }
} finally {
  rmSync(scratch, { recursive: true });
}
