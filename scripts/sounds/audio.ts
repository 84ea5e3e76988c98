/*
 * Turns sound files into arrays of samples, mixes and scales them, and writes them out as MP3,
 * with sox and ffmpeg doing the decoding and encoding. Samples stay at RATE throughout; only
 * WriteMp3 converts to another rate.
 */
import { execFileSync } from 'node:child_process';

/** Mono samples from -1 to 1, `RATE` to the second. */
export type Samples = Float32Array;
export const RATE = 44_100;

export const Run = (program: string, args: string[], input?: string | Uint8Array): Buffer =>
  execFileSync(program, args, { input, maxBuffer: 1 << 28, stdio: 'pipe' });

/** Reads an audio file through a chain of sox effects. */
export function Read(file: string, effects: string): Samples {
  const raw = Run('sox', ['-R', file, '-t', 'f32', '-c', '1', '-r', `${RATE}`, '-', ...effects.split(' ')]);
  // The copy starts at byte 0 of its own buffer; a Buffer may sit anywhere in a shared pool.
  return new Float32Array(Uint8Array.from(raw).buffer);
}

/** Lays sounds over each other, each from its own second on. */
export function Mix(...parts: (readonly [at: number, samples: Samples])[]): Samples {
  const Start = (at: number) => Math.round(at * RATE);
  const mix = new Float32Array(Math.max(...parts.map(([at, samples]) => Start(at) + samples.length)));
  for (const [at, samples] of parts) {
    const target = mix.subarray(Start(at));
    samples.forEach((sample, i) => {
      target[i] = (target[i] ?? 0) + sample;
    });
  }
  return mix;
}

export function WithPeak(samples: Samples, peak: number): Samples {
  const loudest = samples.reduce((max, sample) => Math.max(max, Math.abs(sample)), 0);
  // Without this, 0 / 0 would fill the clip with NaN.
  if (loudest === 0) throw new Error('The clip is silent');
  return samples.map((sample) => (sample * peak) / loudest);
}

/**
 * Sends the whole underlying buffer, so the samples must not be a subarray of a longer clip.
 */
export function WriteMp3(file: string, samples: Samples, rate: number, kbps: number): void {
  const source = `-v error -y -f f32le -ar ${RATE} -ac 1 -i -`;
  const target = `-ar ${rate} -c:a libmp3lame -abr 1 -b:a ${kbps}k -id3v2_version 0 -bitexact`;
  Run('ffmpeg', [...`${source} ${target}`.split(' '), file], new Uint8Array(samples.buffer));
}
