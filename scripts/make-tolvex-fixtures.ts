// Makes the MPEG-1 player's test streams, and ffmpeg's decoding of them to compare with. Needs ffmpeg.
// Run with: npx tsx scripts/make-tolvex-fixtures.ts
import { execFileSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { fixturePath, REFERENCE_STEP } from '../src/lib/tolvex/fixtures/fixtures';

const pan = (size: string) => `testsrc2=320x180:r=25,gblur=sigma=1,crop=${size}:20+n*7:70-n*3:exact=1`;
const ramp = (first: number) => Array.from({ length: 64 }, (_, i) => first + i).join();

/** Each is twelve pictures with an intra picture every six: the source, and the encoder's options. */
const STREAMS: Record<string, [source: string, options: string]> = {
  motion: [pan('100:74'), '-q:v 4'],
  slices: [pan('64:64'), '-b:v 100k -ps 40 -lumi_mask 0.3 -scplx_mask 0.5'],
  finest: [`${pan('48:32')},noise=alls=20:allf=t`, '-qmin 1 -q:v 1'],
  stuffed: [pan('64:48'), '-qmin 6 -b:v 200k -minrate 200k -maxrate 200k -bufsize 20k'],
  skipped: ['color=gray:720x32:r=25,drawgrid=w=40:h=10[a];testsrc2=32x32:r=25[b];[a][b]overlay=x=600+n*3', '-q:v 4'],
  matrices: [pan('48:32'), `-q:v 3 -intra_matrix ${ramp(8)} -inter_matrix ${ramp(10)}`],
  bidirectional: [pan('48:32'), '-q:v 4 -bf 1'],
};

const Ffmpeg = (...args: string[]) => execFileSync('ffmpeg', ['-v', 'error', '-y', ...args]);

for (const [name, [source, options]] of Object.entries(STREAMS)) {
  const stream = fixturePath(`${name}.m1v`);
  const encoding = `-frames:v 12 -c:v mpeg1video -threads 1 -g 6 -sc_threshold 1000000000 ${options} -f mpeg1video`;
  Ffmpeg('-f', 'lavfi', '-i', source, ...encoding.split(' '), stream);
  const kept = `select='not(eq(pict_type,B))',select='not(mod(n+1,${REFERENCE_STEP}))'`;
  const planes = Ffmpeg('-threads', '1', '-i', stream, '-vf', kept, '-vsync', 'passthrough', '-f', 'rawvideo', '-');
  writeFileSync(fixturePath(`${name}.yuv.gz`), gzipSync(planes, { level: 9 }));
}
