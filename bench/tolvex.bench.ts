// 720p MPEG-1 decoding, against single-threaded ffmpeg on the same stream. The aim is at most three times its time.
import { execFileSync, spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Decoder } from '../src/lib/tolvex/decoder/Decoder';
import { runDecoder } from '../src/lib/tolvex/fixtures/fixtures';

const PICTURES = 250;
const ROUNDS = 7;
/**
 * Sources for ffmpeg's `lavfi` input. The pan moves its window by 1 pixel across and half a pixel
 * down per picture; picture 249 is at 249 and 124, still inside the spare 320 by 180.
 */
const CLIPS = {
  'test card': 'testsrc2=1280x720:r=25',
  'grainy pan': 'testsrc2=1600x900:r=25,crop=1280:720:n:n/2:exact=1,noise=alls=6:allf=t',
};

/** By ffmpeg's own clock, which leaves its start-up out. */
function TimeFfmpeg(file: string): number {
  // The `null` output throws the pictures away, so no file is written. `-benchmark` reports the
  // seconds as `rtime` on the error stream.
  const args = ['-benchmark', '-threads', '1', '-i', file, '-f', 'null', '-'];
  return Number(/rtime=([\d.]+)s/.exec(spawnSync('ffmpeg', args, { encoding: 'utf8' }).stderr)?.[1]) * 1000;
}

/**
 * The renderer does nothing, so only decoding is timed. A new decoder each round carries no state
 * over.
 */
function TimeDecoder(stream: Uint8Array): number {
  const decoder = new Decoder({ renderFrame() {} });
  const start = performance.now();
  runDecoder(decoder, stream);
  return performance.now() - start;
}

function Compare(name: string, source: string, file: string): void {
  const encoding = `-frames:v ${PICTURES} -c:v mpeg1video -b:v 3M -g 25 -f mpeg1video`.split(' ');
  // Both clips use the same path, so `-y` is needed to overwrite the first.
  execFileSync('ffmpeg', ['-v', 'error', '-y', '-f', 'lavfi', '-i', source, ...encoding, file]);
  const stream = new Uint8Array(readFileSync(file));
  // The best round counts, as other work on the machine can only add time.
  let ours = Infinity;
  let theirs = Infinity;
  for (let round = 0; round < ROUNDS; round++) {
    ours = Math.min(ours, TimeDecoder(stream) / PICTURES);
    theirs = Math.min(theirs, TimeFfmpeg(file) / PICTURES);
  }
  const times = `${ours.toFixed(2)} ms a picture, ffmpeg ${theirs.toFixed(2)} ms`;
  console.log(`MPEG-1 720p at 3 Mbit/s, ${name}: ${times} (${(ours / theirs).toFixed(2)} times)`);
}

// A program that cannot be started shows up in `error`; `spawnSync` does not throw for it.
if (spawnSync('ffmpeg', ['-version']).error) {
  console.log('MPEG-1 720p: skipped, as ffmpeg is not installed');
} else {
  const folder = mkdtempSync(join(tmpdir(), 'tolvex-'));
  try {
    for (const [name, source] of Object.entries(CLIPS)) Compare(name, source, join(folder, 'clip.m1v'));
  } finally {
    rmSync(folder, { recursive: true });
  }
}
