// Makes the demo server's video loops, a small copy of each for replays, and a still. They are committed:
// run this, with ffmpeg installed, after changing the drawing.
//   npx tsx scripts/video.ts [studio|wheel|dice|discs|beads|tiles|dominoes ...]
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { chromium } from '@playwright/test';
import type { Clip } from '../demo-server/video/clips';
import { KEY_FRAME_MS, LOOP_MS } from '../demo-server/video/loop';
import { FindBrowser } from '../tests/support/browser';
import { beads, discs } from './video/bowl';
import { dice } from './video/dice';
import type { Scene } from './video/drawing';
import { DrawAction, HEIGHT, StudioPage, studio, WIDTH } from './video/studio';
import { dominoes, tiles } from './video/tiles';
import { wheel } from './video/wheel';

const FPS = 15;
const seconds = LOOP_MS / 1000;
const scenes: Record<Clip, Scene> = { studio, wheel, dice, discs, beads, tiles, dominoes };

/**
 * Draws the loop frame by frame in a browser page and pipes the pictures to one ffmpeg process,
 * which writes the large and the small clip from the same input.
 */
async function Film(clip: string, scene: Scene): Promise<void> {
  const still = scene === studio ? ' -frames:v 1 -s 640x360 -q:v 6 assets/images/bg/mybgp.jpg' : '';
  // The text is split at white space, so no single argument may contain a space. `-t` belongs to
  // the first output, whose noise track would otherwise have no end; the second has no sound and
  // ends with the frames. With `scenecut=0` key frames come only at the distance set by `-g`: a
  // `KEY_FRAME_MS` of 2000 would give 30 frames.
  const ffmpeg = spawn(
    'ffmpeg',
    `-v error -y -framerate ${FPS} -f image2pipe -i - -f lavfi -i anoisesrc=c=brown:r=32000:a=0.004:seed=1 -t ${seconds}
     -vf scale=out_color_matrix=bt709:out_range=tv,format=yuv420p -colorspace bt709 -color_primaries bt709 -color_trc iec61966-2-1
     -c:v libx264 -profile:v high -preset slow -crf 25 -bf 0 -g ${(FPS * KEY_FRAME_MS) / 1000} -x264-params scenecut=0:aq-mode=3
     -c:a aac -b:a 16k -ac 1 demo-server/video/${clip}.flv
     -an -s 640x360 -pix_fmt yuv420p -crf 28 -movflags +faststart demo-server/video/${clip}.mp4${still}`.split(/\s+/),
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  // Listened for before the first frame is written, so that the event is not missed if ffmpeg ends
  // early.
  const closed = once(ffmpeg, 'close');

  const page = await browser.newPage({ viewport: { width: WIDTH, height: HEIGHT } });
  await page.setContent(StudioPage(scene));
  // The last frame stops one step short of phase 1, which would show the picture of phase 0 twice
  // where the loop joins.
  for (let frame = 0; frame < FPS * seconds; frame++) {
    const markup = DrawAction(scene, frame / FPS / seconds);
    await page.evaluate((action) => document.getElementById('action')?.setHTMLUnsafe(action), markup);
    ffmpeg.stdin.write(await page.screenshot({ type: 'jpeg', quality: 100 }));
  }
  ffmpeg.stdin.end();
  const [code] = await closed;
  // Sets the code without exiting, so that the other clips can still be finished.
  if (code !== 0) process.exitCode = 1;
}

const asked = process.argv.slice(2);
const browser = await chromium.launch({ executablePath: FindBrowser() });
await Promise.all(
  Object.entries(scenes)
    .filter(([clip]) => asked.length === 0 || asked.includes(clip))
    .map(([clip, scene]) => Film(clip, scene)),
);
await browser.close();
