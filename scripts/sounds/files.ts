import {
  audioBgmDataObj,
  audioEffectDataObj,
  audioSpeechDataObj,
  InSpeechFolder,
} from '../../src/panels/sound/catalogue';
import { languages } from '../../src/texts/texts';
import { dtPhrase } from './phrases';

/** What a file holds: a tune by title, an effect by file name, or words in English or Mandarin. */
export interface Recording {
  kind: 'music' | 'effect' | 'en' | 'cn';
  what: string;
  /** The one path under which assets/ keeps it. */
  stored: string;
  /** The other paths that serve it. The build fills them. */
  copies: string[];
}

/** Every path that the client can ask for, grouped by what it holds. */
export function ListRecordings(): Recording[] {
  const recordings = new Map<string, Recording>();
  const seen = new Set(['']);
  function Add(kind: Recording['kind'], what: string | undefined, path: string): void {
    if (seen.has(path)) return;
    if (!what) throw new Error(`Nothing to record for ${path}`);
    seen.add(path);
    const same = recordings.get(kind + what);
    if (same) same.copies.push(path);
    else recordings.set(kind + what, { kind, what, stored: path, copies: [] });
  }

  for (const { src, name } of Object.values(audioBgmDataObj)) {
    for (const [column, path] of src.entries()) {
      Add('music', name[column] === 'backgroundMusic' ? 'Harbour Lights' : name[column], path);
    }
  }
  for (const path of Object.values(audioEffectDataObj).flatMap(({ src }) => src)) {
    Add('effect', /([^/]+)\.mp3$/.exec(path)?.[1], path);
  }
  // cn and en come first among the languages that share their voice, so theirs are the stored folders.
  for (const lang of languages) {
    const voice = lang === 'cn' || lang === 'tw' ? 'cn' : 'en';
    for (const [id, { src }] of Object.entries(audioSpeechDataObj)) {
      for (const path of src) Add(voice, dtPhrase[id]?.[voice], InSpeechFolder(path, lang));
    }
  }
  return [...recordings.values()];
}
