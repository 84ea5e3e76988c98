/*
 * Draws the brand mark as SVG in a headless Chromium page and returns screenshots of it in memory.
 * All shots share one page, whose size and content each shot sets anew, so they must be awaited
 * one by one. The favicon is such a shot behind a small icon header.
 */
import { chromium } from '@playwright/test';
import { logoWidth, monogram, ring, wordMark } from '../../src/art/brand';
import { FindBrowser } from '../../tests/support/browser';

const ground = 'radial-gradient(circle at 50% 30%, #25303f, #0b0f14 75%)';

function LogoPage(bWithName: boolean): string {
  return `<body style="margin:0;height:100vh;display:grid;place-items:center;background:${ground}">
    <svg viewBox="0 0 ${bWithName ? logoWidth : 48} 48" style="width:${bWithName ? 66 : 84}vw">
      <linearGradient id="gold" x2="0" y2="1"><stop stop-color="#f7df9f"/><stop offset="1" stop-color="#c99a3f"/></linearGradient>
      <path d="${ring}${monogram}${bWithName ? wordMark : ''}" fill="url(#gold)" fill-rule="evenodd"/>
    </svg>`;
}

/** An icon file that holds one PNG picture. */
function IconFile(png: Buffer, size: number): Buffer {
  // The header is 22 bytes long, and the PNG follows it directly. `size` fills single bytes, so it
  // must stay below 256; the PNG's length is filled in at byte 14.
  const header = Buffer.from([0, 0, 1, 0, 1, 0, size, size, 0, 0, 1, 0, 32, 0, 0, 0, 0, 0, 22, 0, 0, 0]);
  header.writeUInt32LE(png.length, 14);
  return Buffer.concat([header, png]);
}

/** The page's icons and its preview picture, by file name. */
export async function BrandFiles(): Promise<Record<string, Buffer>> {
  const browser = await chromium.launch({ executablePath: FindBrowser() });
  try {
    const page = await browser.newPage();
    const Shoot = async (width: number, height: number, type: 'png' | 'jpeg') => {
      await page.setViewportSize({ width, height });
      // Only a picture wider than it is high gets the name: 1200 by 630 does, the square ones do
      // not.
      await page.setContent(LogoPage(width > height));
      // Playwright refuses a quality for PNG.
      return page.screenshot({ type, quality: type === 'jpeg' ? 88 : undefined });
    };
    return {
      'favicon.ico': IconFile(await Shoot(48, 48, 'png'), 48),
      'logo_72x72.jpg': await Shoot(72, 72, 'jpeg'),
      'logo_114x114.jpg': await Shoot(114, 114, 'jpeg'),
      'logo_144x144.jpg': await Shoot(144, 144, 'jpeg'),
      'logo_1200x630.jpg': await Shoot(1200, 630, 'jpeg'),
    };
  } finally {
    await browser.close();
  }
}
