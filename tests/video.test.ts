/*
 * Plays streams from the test server in every kind of player and judges them from both ends: the
 * state on the video's box and fingerprints of its picture on the page, and the paths asked for or
 * still open on the server. Most tests go in through Sit, which enters a room and accepts the
 * traffic question, then steer playback with posted messages and clicks. Faults and address
 * overrides live on the server object that a test shares with its client, so they are set before
 * the step they are meant to affect. Tests that break streams on purpose end by dropping the
 * network lines from the client's problems.
 */
import { chromium, type FrameLocator, type Locator } from '@playwright/test';
import { build } from 'esbuild';
import { Protocol } from '../src/protocol/protocol';
import { FindBrowser } from './support/browser';
import { Client } from './support/Client';
import { expect as baseExpect, screens, test } from './support/fixtures';
import { EnterRoom } from './support/rooms';
import { EditSettings } from './support/settings';
import { Fingerprint, JoinTable } from './support/video';

// A small window: without a graphics card, every picture is scaled by the processor.
const viewport = { width: 640, height: 360 };
test.use({ bVideo: true, viewport });

// Streams run in real time, and on a busy machine one may take several of the watchdog's restarts to come up.
const PATIENCE_MS = 90_000;
/**
 * Waits outside an assertion do not take this timeout, so waitForEvent below is handed PATIENCE_MS
 * itself.
 */
const expect = baseExpect.configure({ timeout: PATIENCE_MS });
// Triples the time limit of the tests here, since a single assertion may already use up the whole
// patience.
test.slow();

/** Native HLS is chosen on Apple's devices only. */
const macAgent =
  'Mozilla/5.0 (Macintosh; Intel Mac OS X 14_5) AppleWebKit/605.1.15 (KHTML, like Gecko) Safari/605.1.15';

/**
 * Passes only when the picture changes, as a frozen first frame would also leave the box in the
 * state "playing". The state sits on the parent of the video or canvas, hence the step up.
 */
async function ExpectMotion(surface: Locator): Promise<void> {
  await expect(surface.locator('..')).toHaveAttribute('data-state', 'playing');
  // Starting with 0 keeps a fingerprint of 0 from counting as a picture. Readings of 0, 5, 5, 9
  // give the set {0, 5, 9}, whose size of 3 is the first to pass: two different pictures were
  // seen.
  const seen = new Set([0]);
  await expect.poll(async () => seen.add(await Fingerprint(surface)).size).toBeGreaterThan(2);
}

/**
 * Takes whatever element the box holds, so a test need not know the kind of player. Assertions on
 * it need exactly one child there, because a locator that matches several elements is an error.
 */
const Main = ({ page }: Client) => page.locator('#mainVideoBox > *');
const InFrame = (frame: FrameLocator) => frame.locator('#noneVideoBox > *');
/**
 * Host and scheme are dropped, so streams over HTTP and over WebSocket compare alike. Equal paths
 * are not merged here, so a second connection to the same path makes a comparison with a list of
 * one fail.
 */
const OpenStreams = ({ server }: Client) => [...server.streams.open].map(({ pathname }) => pathname);

const Question = ({ page }: Client) => page.getByText('Play video will use traffic');
const Agree = ({ page }: Client) => page.locator('#remind_box .btn.go:visible').click();

/**
 * The parameters are spread last and win over the defaults: { ui: 3 } replaces ui 6 and keeps the
 * mode, while { stream: 'V3' } is added to both.
 */
async function Sit(client: Client, parameters = {}): Promise<void> {
  await client.Enter({ ui: 6, mode: 'onlybac', ...parameters });
  await expect(Question(client)).toBeVisible();
  await Agree(client);
}

/** A busy machine may trip the watchdog; with one line that leads to no other. */
function KeepOneLine({ server }: Client): void {
  server.urlOverrides.flv = `${server.url}video/flv/1`;
}

/** The browser logs a stream that is refused or broken off; only what the page's own code threw is left. */
function ForgiveNetwork({ problems }: Client): void {
  // The array is emptied and refilled in place, so whoever else holds it sees the shortened list.
  // Lines logged after this call are not filtered, which is why it comes last in a test.
  problems.splice(
    0,
    Infinity,
    ...problems.filter((line) => !/^(Failed to load resource|WebSocket connection)/.test(line)),
  );
}

test.describe('the four kinds', () => {
  test.use({ userAgent: macAgent });

  test.beforeEach(async ({ page }, { title }) => {
    // The titles begin with the kind, so this prefix picks the two Hls tests of the group and lets
    // the other kinds run in any browser.
    if (!title.startsWith('Hls')) return;
    const answer = await page.evaluate(() =>
      document.createElement('video').canPlayType('application/vnd.apple.mpegurl'),
    );
    test.skip(answer === '', 'This browser has no HLS playback of its own');
  });

  for (const kind of ['HttpFlv', 'Hls', 'V3', 'WF']) {
    test(`${kind} plays under the room, from the second line when the first is dead`, async ({ client, server }) => {
      const [type, extension] = kind === 'Hls' ? ['hls', 'm3u8'] : ['flv', 'flv'];
      const Line = (line: number) => `${server.url}video/${type}/${line}`;
      // The second line has paths of its own.
      server.urlOverrides[type] = `${Line(1)};${Line(2)},,,101:'live'+groupID+'/own.${extension}'`;
      // Set before the room opens, so the first request already meets the dead line and the player
      // has to move on by itself.
      server.streams.faults[1] = 'dead';
      await Sit(client, { stream: kind });
      await ExpectMotion(client.page.locator(`#main${kind}Video`));
      // The list also keeps requests that failed, in order. Only the first two for live1 count,
      // since a restart on a busy machine may add more. The second path shows the pattern for 101
      // at work: 'live'+groupID+'/own.flv' becomes live1/own.flv.
      expect(server.streams.requested.filter((path) => path.includes('live1')).slice(0, 2)).toEqual([
        `/video/${type}/1/live1/720p.${extension}`,
        `/video/${type}/2/live1/own.${extension}`,
      ]);

      await client.Frame(101).locator('#table_info_btn').click();
      await client.Frame(101).locator('#thistable_video_btn').click();
      await expect.poll(() => server.streams.requested.at(-1)).toBe(`/video/${type}/2/live1f/own.${extension}`);
      ForgiveNetwork(client);
    });

    test(`${kind} plays in its own page, and restarts a stream that stalls or turns corrupt`, async ({
      client,
      server,
      page,
    }) => {
      await page.goto(`${server.url}iframe_video${kind}/index.html?name=view&muted=true`);
      // The array lives in the page and the handle points to it, so names that arrive later can
      // still be read. A plain evaluate would return a copy, empty for good.
      const failures = await page.evaluateHandle(() => {
        const names: string[] = [];
        addEventListener(
          'message',
          ({ data }) => data.message === 'VideoUnableToConnect' && names.push(data.content.name),
        );
        return names;
      });
      // Only the first "http" is replaced, which turns the scheme into ws and would turn https
      // into wss.
      const flvUrl = `${server.url.replace('http', 'ws')}video/ws/1/dt1/720p.flv`;
      // One message serves all four kinds, as it carries both an FLV and an HLS address.
      const content = { flvUrl, hlsUrl: `${server.url}video/hls/1/dt1/720p.m3u8`, wsUrl: '' };
      await page.evaluate((message) => postMessage(message), { message: '_player_Start', content });
      await ExpectMotion(page.locator(`#none${kind}Video`));

      // The two canvas kinds share their engine.
      for (const fault of kind === 'WF' ? [] : (['stalled', 'corrupt'] as const)) {
        // Clears names left from the start or the round before, so that "view" must come from the
        // fault set next.
        await failures.evaluate((names) => names.splice(0));
        server.streams.faults[1] = fault;
        await expect.poll(() => failures.jsonValue()).toContain('view');
        // The fault is lifted only after the failure was reported. Lifted earlier, the stream
        // might recover unnoticed; left in place, the restart would fail again.
        server.streams.faults[1] = undefined;
        await ExpectMotion(page.locator(`#none${kind}Video`));
      }
      await page.evaluate(() => postMessage({ message: '_player_Stop' }));
      await expect(page.locator('#noneVideoBox')).toHaveAttribute('data-state', 'idle');
      // An idle box does not prove that the connection is gone, so the server is asked as well.
      await expect.poll(() => OpenStreams(client)).toEqual([]);
      ForgiveNetwork(client);
    });
  }
});

for (const stream of ['HttpFlv', 'V3']) {
  for (const sound of ['absent', 'announced'] as const) {
    test(`a stream whose sound is ${sound} shows in ${stream}`, async ({ client, server }) => {
      server.streams.sound = sound;
      await Sit(client, { stream });
      await ExpectMotion(client.page.locator(`#main${stream}Video`));
    });
  }
}

// The server garbles the stream, and a moving picture appears only if the function undoes that. It
// needs the right key and the right byte positions: with the key read as 7, the first three bytes
// are XORed with 7, 38 and 69.
test('WF hands the bytes and the key to the decrypt function', async ({ client, server, page }) => {
  server.streams.faults[1] = 'corrupt';
  server.urlOverrides.flv = `${server.url.replace('http', 'ws')}video/ws/1`;
  await EditSettings(
    page,
    `settings.wfStreamKey = '0000000000000007';
     settings.wfDecrypt = (bytes, key) => bytes.map((byte, index) => byte ^ (index * 31 + Number(key)));`,
  );
  await Sit(client, { stream: 'WF' });
  await ExpectMotion(Main(client));
});

for (const stream of ['HttpFlv', 'V3']) {
  test(`${stream} shows the picture where sound needs a gesture`, async ({ server }) => {
    // The policy is a launch argument, so this test needs a browser of its own and cannot use the
    // shared page. Sit is no use here either, since its click on the button would be the gesture.
    const args = ['--autoplay-policy=document-user-activation-required'];
    const browser = await chromium.launch({ executablePath: FindBrowser(), args });
    try {
      const client = new Client(await browser.newPage({ viewport }), server);
      // Any call into the page would count as a gesture, so the page is only listened to until the picture plays.
      await client.page.addInitScript(() =>
        addEventListener('message', ({ data }) => {
          // The page agrees on its own behalf, by a message to itself, as soon as it reports that
          // its data is ready.
          if (data.message === 'DataReady') postMessage({ message: 'AgreePlayVideo', content: {} });
          if (data.message !== 'VideoStartPlaying') return;
          setTimeout(() => console.log(`gesture ${navigator.userActivation.hasBeenActive}`), 500);
        }),
      );
      // The wait begins before the page opens, so the line cannot be missed. Console events reach
      // the test without a call into the page.
      const playing = client.page.waitForEvent('console', {
        predicate: (line) => line.text().startsWith('gesture'),
        timeout: PATIENCE_MS,
      });
      await client.Open({ sid: client.member.sid, ui: 6, mode: 'onlybac', stream });
      expect((await playing).text()).toBe('gesture false');
      await ExpectMotion(Main(client));
      if (stream === 'HttpFlv') {
        // HttpFlv starts muted to be allowed to play at all. The click at 280, 80 is the first
        // gesture, and the sound must come on with it.
        await expect(Main(client)).toHaveJSProperty('muted', true);
        await client.page.mouse.click(280, 80);
        await expect(Main(client)).toHaveJSProperty('muted', false);
      }
      expect(client.problems).toEqual([]);
    } finally {
      // The fixtures know nothing of this browser, so it is closed here even when an assertion
      // fails.
      await browser.close();
    }
  });
}

test('in a mode nothing is requested until the player agrees', async ({ client, server, page }) => {
  KeepOneLine(client);
  await client.Enter({ ui: 6, mode: 'onlybac' });
  await expect(Question(client)).toBeVisible();
  // These three messages each concern a video and arrive before consent. None may open a stream,
  // and the ten seconds skipped afterwards give a delayed start the time to show itself.
  await client.Post('UpdateSecondVideo', { bSecondVideo: true });
  await client.Post('UpdateMainVideo');
  await client.Post('ChangeChannel', { gameID: 101, channel: 1 });
  await client.Skip(10_000);
  await expect(page.locator('#mainVideoBox')).toHaveAttribute('data-state', 'idle');
  expect(server.streams.requested).toEqual([]);
  await Agree(client);
  // The f in live1f shows that the channel chosen before consent was remembered, and a list of one
  // that the main video alone was started.
  await expect.poll(() => OpenStreams(client)).toEqual(['/video/flv/1/live1f/720p.flv']);
});

test('after 50 table changes one stream is open, and none in the lobby', async ({ client, server }) => {
  KeepOneLine(client);
  await Sit(client);
  for (let change = 1; change <= 50; change++) {
    // Counted before the change, so a request sent while the table is still being joined is seen
    // too.
    const asked = server.streams.requested.length;
    // The tables run 2, 3, 1 and over again. Change 50 leads to 1 + 50 % 3 = 3, hence live3 at the
    // end. Changes 1, 6, 11 and so on are not waited for, so the next one comes while their stream
    // may still be starting.
    await JoinTable(client, 1 + (change % 3));
    // Some changes overtake the one before.
    if (change % 5 !== 1)
      await expect.poll(() => server.streams.requested.length, { intervals: [20] }).toBeGreaterThan(asked);
  }
  await ExpectMotion(Main(client));
  await expect.poll(() => OpenStreams(client)).toEqual(['/video/flv/1/live3/720p.flv']);
  await client.Post('ChangeIFrame', { gameID: 109, bLobby: true });
  await expect.poll(() => OpenStreams(client)).toEqual([]);
});

test("the second video plays the table's panorama, then a brand's hall camera", async ({ client, page }) => {
  // Requests for these logos get an empty successful answer and never reach the server.
  await page.route('**/vendor_logo_bg/**', (route) => route.fulfill());
  await client.Enter({ ui: 3, co: 'qe' });
  await JoinTable(client, 4);
  const room = client.Frame(101);
  const picture = room.frameLocator('#iframe_secondVideo').locator('video, canvas').first();
  await expect.poll(() => Fingerprint(picture)).not.toBe(0);

  const Open = () => OpenStreams(client);
  // It goes along when the main video leaves a dead line.
  await client.Post('VideoUnableToConnect', { name: 'main' });
  await expect.poll(Open).toContain('/video/flv/2/live4f/720p.flv');

  await room.locator('#table_info_btn').click();
  await room.locator('#hall_video_btn').click();
  await expect.poll(Open).toContain('/qe01/720p.flv');
  await room.locator('#change_video_btn_2').click();
  await expect.poll(Open).toHaveLength(1);
});

test('the box tests the lines, and applies quality and line on submit', async ({ client, server, page }) => {
  // This layout shows only whether a line answers, however slow the machine is.
  await Sit(client, { ui: 3 });
  await ExpectMotion(Main(client));
  // From here on no watchdog changes the line.
  await client.HoldClock();
  for (const [name, line, path] of [
    ['ld', 1, '/video/flv/2/live1/360p.flv'],
    ['sd', 0, '/video/flv/1/live1/480p.flv'],
  ] as const) {
    await client.Post('VideoQualityAction', { action: 'Show' });
    await page.locator(`#video_item_${name}`).click();
    await page.locator(`#line_${line}`).click();
    // Choosing alone must not request anything; only the submit button applies both choices.
    expect(server.streams.requested).not.toContain(path);
    await page.locator('#video_set_submit').click();
    await expect.poll(() => OpenStreams(client)).toEqual([path]);
  }

  // The second line dies before the box opens, so the test of the lines finds it dead. It is the
  // one shown as line_1.
  server.streams.faults[2] = 'dead';
  await client.Post('OpenChangeVideoBox');
  await expect(page.locator('#line_0')).toHaveClass(/green/);
  await expect(page.locator('#line_1')).toHaveClass(/red/);
  await page.locator('#video_item_off').click();
  await expect(page.locator('#line_1')).toBeHidden();
  await page.locator('#video_set_submit').click();
  await expect.poll(() => OpenStreams(client)).toEqual([]);
  ForgiveNetwork(client);
});

test('a signed address goes to the player that asked for it, also after its frame was moved', async ({
  client,
  server,
  page,
}) => {
  // The same server under another name: browsers resolve names ending in .localhost to the machine
  // itself. The name contains the marker set below, which makes its addresses count as signed.
  const signed = server.url.replace('127.0.0.1', 'signed.localhost');
  server.urlOverrides.flv = `${signed}video/flv/1`;
  await EditSettings(
    page,
    `settings.signedHostMarker = 'signed'; settings.previewStreamHosts.default.flv = '${signed}video/flv/2'`,
  );
  await client.Open({ ui: 6 });
  await page.locator('#btn-video').click();
  await ExpectMotion(InFrame(page.frameLocator('#viewVideo')));
  await page.locator('#btn-channel-3').click();
  await expect.poll(() => OpenStreams(client)).toEqual(['/video/flv/2/fullview03/stream1.flv']);
  // A frame that is moved loads anew, and has to be started again.
  await page.locator('#viewVideo').evaluate(
    (frame) =>
      new Promise((resolve) => {
        // The listener is added before the move, as appending an element that is already in the
        // document takes it out and puts it back, which reloads a frame.
        frame.addEventListener('load', resolve);
        frame.parentElement?.append(frame);
      }),
  );
  await ExpectMotion(InFrame(page.frameLocator('#viewVideo')));
  await page.locator('#video-btn-close').click();
  await expect.poll(() => OpenStreams(client)).toEqual([]);

  await Sit(client);
  await ExpectMotion(Main(client));
  expect(server.Received(Protocol.GetStreamUrlSearch).at(-1)?.streamUrl).toBe(`${signed}video/flv/1/live1/720p.flv`);
});

test.describe('on a phone', () => {
  test.use({ ...screens.sideways, bVideo: false });

  test('the floating video is dragged, pinched and tapped back', async ({ client, page }) => {
    const room = await EnterRoom(client, 103, 'onlyrou', 7);
    const box = page.locator('#mainVideoBox');
    // Reads the figures out of the inline transform, position first and scale after, rounded to
    // two places. Without a transform the result is undefined and the poll goes on.
    const Place = () =>
      box.evaluate(({ style }) => style.transform.match(/-?[\d.]+/g)?.map((figure) => +Number(figure).toFixed(2)));
    const docked = [0.5, 45, 0.28, 0.28];
    await expect.poll(Place).toEqual(docked);
    await room.locator('#videoFloatButton').tap();
    await expect.poll(Place).toEqual([8, 23, 0.5, 0.5]);
    // The stage is twice as wide as it is high, and the whole picture fills its part of it.
    const Shape = () =>
      Main(client).evaluate((picture) => {
        // This rectangle is measured after scaling, but both directions are scaled alike, so the
        // ratio is that of the unscaled picture.
        const { width, height } = picture.getBoundingClientRect();
        return width / height;
      });
    await expect.poll(Shape).toBeCloseTo(2);
    await client.HoldClock();
    // Playwright's touchscreen offers only a tap, so drags and pinches are sent as raw touch
    // events.
    const device = await page.context().newCDPSession(page);
    // A finger's id is its place in the list, so the points must keep their order from one call to
    // the next. touchEnd takes no points, as every finger is lifted.
    const Touch = async (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: [number, number][]) => {
      // A finger must not land while the video is still gliding to its place.
      await box.evaluate((element) => Promise.all(element.getAnimations().map(({ finished }) => finished)));
      await device.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y], id) => ({ x, y, id })) });
    };

    // The fingers go from 300 pixels apart to 180, a factor of 0.6, which takes the scale from 0.5
    // to 0.3.
    await Touch('touchStart', [112, 195], [412, 195]);
    await Touch('touchMove', [300, 195], [480, 195]);
    await Touch('touchEnd');
    await expect.poll(Place).toEqual([35, 35, 0.3, 0.3]);

    await Touch('touchStart', [300, 195]);
    await Touch('touchMove', [770, 156]);
    // Time passes between landing and lifting here. The touch after it neither moves nor lets time
    // pass, and that one sends the video back to its dock.
    await client.Skip(201);
    await Touch('touchEnd');
    await expect.poll(Place).toEqual([85, 25, 0.3, 0.3]);

    await Touch('touchStart', [700, 160]);
    await Touch('touchEnd');
    await expect.poll(Place).toEqual(docked);
    await expect(room.locator('#container')).not.toHaveClass(/open_video_player/);
    await expect(page.locator('#video-container')).toHaveClass(/video_drop/);

    // The tap stakes nothing on the number under it: the next one, in the same spot, is the first chip there.
    await page.clock.resume();
    await page.touchscreen.tap(700, 160);
    // A single chip of 50 is expected; had the docking tap also reached the board, the sum would
    // be higher.
    await expect(room.locator('.table_item .art-stack')).toHaveAttribute('data-amount', '50');
  });
});

// Both players get the same messages and differ here only in the name of their answer.
for (const [name, answer] of [
  ['videoNode_player', 'CheckConnectionStatus'],
  ['videoV2_player', 'CheckConnectionStatusDone'],
]) {
  test(`${name} obeys the older messages only`, async ({ client, server, page }) => {
    const contents = `import { ${name} } from './src/video/legacy/${name}'; ${name}.Init();`;
    // The bundle is built in memory and never written. Its import is resolved from the working
    // directory, so the tests must run from the project's root.
    const { outputFiles } = await build({ stdin: { contents, resolveDir: '.' }, bundle: true, write: false });
    await page.goto(`${server.url}placeholder/agent`);
    // Init runs the moment the script is added, so the elements have to be in place by then.
    await page.setContent('<div id="container"><canvas id="video"></canvas></div><div id="videoLoading"></div>');
    await page.addScriptTag({ content: outputFiles[0]?.text });
    const Address = (table: string) => `${server.url.replace('http', 'ws')}video/ws/1/${table}/720p.flv`;
    const Post = (message: string, table: string) =>
      page.evaluate((data) => postMessage(data), {
        message,
        content: { flvUrl: Address(table), wsUrl: Address(table) },
      });

    await Post('VideoPlayerStart', 'live1');
    // The newer start message is sent second and would replace the stream if it were obeyed. The
    // list of requests below must hold live1 alone.
    await Post('_player_Start', 'live2');
    const seen = new Set([0]);
    await expect.poll(async () => seen.add(await Fingerprint(page.locator('canvas').last())).size).toBeGreaterThan(2);
    expect(server.streams.requested).toEqual(['/video/ws/1/live1/720p.flv']);
    await Post('VideoPlayerStop', '');
    await expect.poll(() => OpenStreams(client)).toEqual([]);

    // The promise is wrapped in an object because evaluateHandle waits for a promise it is given
    // directly, and this one settles only after the question below. The posted questions carry no
    // content.message, so the listener passes over them.
    const reply = await page.evaluateHandle(() => ({
      heard: new Promise((resolve) =>
        addEventListener('message', ({ data }) => data.content?.message && resolve(data)),
      ),
    }));
    await Post('CheckConnectionStatus', 'live1');
    expect(await reply.evaluate(({ heard }) => heard)).toMatchObject({
      message: answer,
      content: { message: `${Address('live1')},Success` },
    });
  });
}
