// Makes the demo server's video loop, a small copy for replays and a still. They are committed:
// run this, with ffmpeg installed, after changing the drawing.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { chromium } from '@playwright/test';
import { KEY_FRAME_MS, LOOP_MS } from '../demo-server/video/loop';
import { FindBrowser } from '../tests/support/browser';
import { DrawAction, HEIGHT, StudioPage, WIDTH } from './video/studio';

const FPS = 15;
const seconds = LOOP_MS / 1000;

const ffmpeg = spawn(
  'ffmpeg',
  `-v error -y -framerate ${FPS} -f image2pipe -i - -f lavfi -i anoisesrc=c=brown:r=32000:a=0.004:seed=1 -t ${seconds}
   -vf scale=out_color_matrix=bt709:out_range=tv,format=yuv420p -colorspace bt709 -color_primaries bt709 -color_trc iec61966-2-1
   -c:v libx264 -profile:v high -preset slow -crf 25 -bf 0 -g ${(FPS * KEY_FRAME_MS) / 1000} -x264-params scenecut=0:aq-mode=3
   -c:a aac -b:a 16k -ac 1 demo-server/video/studio.flv
   -an -s 640x360 -pix_fmt yuv420p -crf 28 -movflags +faststart demo-server/video/replay.mp4
   -frames:v 1 -s 640x360 -q:v 6 assets/images/bg/mybgp.jpg`.split(/\s+/),
  { stdio: ['pipe', 'inherit', 'inherit'] },
);

const browser = await chromium.launch({ executablePath: await FindBrowser() });
const page = await browser.newPage({ viewport: { width: WIDTH, height: HEIGHT } });
await page.setContent(StudioPage());
for (let frame = 0; frame < FPS * seconds; frame++) {
  await page
    .locator('#action')
    .evaluate((layer, markup) => layer.setHTMLUnsafe(markup), DrawAction(frame / FPS / seconds));
  ffmpeg.stdin.write(await page.screenshot({ type: 'jpeg', quality: 100 }));
}
await browser.close();
ffmpeg.stdin.end();
[process.exitCode] = await once(ffmpeg, 'close');
