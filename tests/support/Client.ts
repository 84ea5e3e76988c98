import { setTimeout as delay } from 'node:timers/promises';
import { chromium, type FrameLocator, type Page } from '@playwright/test';
import { ManualClock } from '../../demo-server/clock';
import { type DemoOptions, type DemoServer, demoMember, StartDemoServer } from '../../demo-server/server';
import { DOUBLE_TAP } from '../../src/common/doubleTap';
import { Envelope } from '../../src/common/frames';
import type { PostArguments, ToTop } from '../../src/protocol/frameMessages';
import { LOBBY } from '../../src/protocol/gameID';
import { FindBrowser, type Screen, screens } from './browser';

type Parameters = Record<string, string | number | boolean>;

/** A seeded demo server over the built client. Unless it is given a running clock, its tables move only when told to. */
export const StartServer = (options?: Partial<DemoOptions>): Promise<DemoServer> =>
  StartDemoServer({ root: 'dist', seed: 7, clock: new ManualClock(), bRecord: true, ...options });

/** One player's browser page on a demo server. */
export class Client {
  /** Uncaught errors, errors logged and files that were not found. */
  readonly problems: string[] = [];

  constructor(
    readonly page: Page,
    readonly server: DemoServer,
  ) {
    page.on('pageerror', (error) => this.problems.push(error.stack ?? error.message));
    page.on(
      'console',
      (line) => line.type() === 'error' && this.problems.push(`${line.text()} ${line.location().url}`),
    );
  }

  get member() {
    const member = this.server.casino.members.ByAccount(demoMember.account);
    if (!member) throw new Error('The demo member is missing');
    return member;
  }

  get screen(): Screen {
    const { width = 0, height = 0 } = this.page.viewportSize() ?? {};
    if (width < height) return 'upright';
    return width > screens.sideways.viewport.width ? 'desktop' : 'sideways';
  }

  get lobby(): FrameLocator {
    return this.Frame(LOBBY);
  }

  Frame(gameID: number): FrameLocator {
    return this.page.frameLocator(`#iframe_${gameID}`);
  }

  /** Opens the entry page. The values go into the query as they are. */
  async Open(parameters: Parameters = {}): Promise<void> {
    const query = Object.entries(parameters).map(([key, value]) => `${key}=${value}`);
    await this.page.goto(`${this.server.url}?${query.join('&')}`);
  }

  /** Comes in as the demo member, by session id and past the layout choice, and waits for the first frame. */
  async Enter(parameters: Parameters = {}): Promise<void> {
    this.server.urlOverrides.ui = String(parameters.ui ?? 4);
    await this.Open({ sid: this.member.sid, ...parameters });
    await this.Loaded();
    const advertisement = this.page.locator('#slot_ad_close');
    const bCovered = (await this.page.locator('.dialog.on:visible').count()) > 0;
    if (!bCovered && (await advertisement.isVisible())) await advertisement.click();
  }

  /** Waits until a frame is on show and the loading screen has gone. */
  async Loaded(): Promise<void> {
    await this.page.locator('.gameIframe:visible').waitFor();
    await this.page.locator('#loading-box').waitFor({ state: 'hidden' });
  }

  /** Says no to the question that a session confined to a room is asked a second after it has come in. */
  async DeclineVideo(): Promise<void> {
    await this.Skip(1000);
    await this.page.locator('#remind_box.on .btn-type2').click();
  }

  /** Closes the table switcher that layout 98 opens over every room. */
  async DismissSwitcher(ui: number): Promise<void> {
    if (ui !== 98) return;
    await this.Skip(550);
    await this.page.locator('#changetable_close_btn').click();
  }

  /** Moves the page's clock on, in every frame. However far it goes, each timer fires once at most. */
  async Skip(milliseconds: number): Promise<void> {
    await this.page.clock.fastForward(milliseconds);
  }

  /** Until then, a tap on an entry that has just moved is taken to be aimed at the one that lay there before. */
  async OutlastDoubleTap(): Promise<void> {
    await this.page.clock.runFor(2 * DOUBLE_TAP);
  }

  /** Skips a second at a time until `IsDone`, so that a test need not know when the page set its timer. */
  async Until(IsDone: () => boolean | Promise<boolean>): Promise<void> {
    for (let second = 0; !(await IsDone()); second++) {
      if (second === 25) throw new Error(`Never came true: ${IsDone}`);
      await this.Skip(1000);
      await delay(100);
    }
  }

  /** Stops the page's clock, until `page.clock.resume`. */
  async HoldClock(): Promise<void> {
    const Hold = async () => this.page.clock.pauseAt((await this.page.evaluate(() => Date.now())) + 2000);
    // On a busy machine that moment may be past before the page hears of it.
    await Hold().catch(Hold);
  }

  /** Posts a frame message to the top window, as one of its own modules would. */
  async Post(...message: PostArguments<ToTop>): Promise<void> {
    await this.page.evaluate((envelope) => postMessage(envelope), Envelope<ToTop>(...message) as unknown);
  }
}

/** Runs `Use` with a browser and a server of its own: for benchmarks and screenshots, outside the test runner. */
export async function WithClient<T>(
  screen: Screen,
  Use: (client: Client) => Promise<T>,
  options?: Partial<DemoOptions>,
): Promise<T> {
  const browser = await chromium.launch({ executablePath: FindBrowser() });
  const server = await StartServer(options);
  try {
    const page = await browser.newPage(screens[screen]);
    // tsx names the functions that a script hands to the page with this helper.
    await page.addInitScript('globalThis.__name = (target) => target');
    return await Use(new Client(page, server));
  } finally {
    await browser.close();
    await server.Close();
  }
}
