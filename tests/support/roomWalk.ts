import type { FrameLocator } from '@playwright/test';
import { IsDesktopLayout, type LayoutID } from '../../src/protocol/layouts';
import type { Screen } from './browser';
import { expect, screens, test } from './fixtures';
import { Settle, Survey, TryTap, TurnPages } from './reach';
import { ChangeLayout, EnterRoom, type RoomUnderTest } from './rooms';

interface RoomWalk extends RoomUnderTest {
  layouts: readonly LayoutID[];
  /** Selectors of the buttons that bring further areas into sight. Each is pressed, in turn, where it shows. */
  reveals?: readonly string[];
  /** The names of the areas that a layout does not offer. */
  Missing?(ui: LayoutID, screen: Screen): readonly string[];
}

const IsDrawnFor = (ui: LayoutID, screen: Screen) => (IsDesktopLayout(ui) || ui === 5) === (screen === 'desktop');

/** Runs in the room. */
const Wordless = (texts: Element[]) =>
  texts
    .filter((text) => text.checkVisibility({ visibilityProperty: true }))
    .filter((text) => getComputedStyle(text, '::before').content === 'none')
    .map((text) => `${text.className} has no words`);

/** Goes through all that the present layout offers. A button under an open panel is not on offer. */
async function Walk(room: FrameLocator, { reveals = [], pages = [] }: RoomWalk) {
  const faults = new Set<string>();
  const areas = new Set<string | undefined>();
  const reached = new Set<string>();
  // These may yet come into sight on another page.
  const cutOff = new Set<string>();

  async function Look(): Promise<void> {
    for (const { name, area, found, hit } of await Survey(room.locator('#container button'))) {
      if (found === 'other') faults.add(`${name} is under ${hit}`);
      if (found === 'edge') cutOff.add(name);
      if (found !== 'itself') continue;
      reached.add(name);
      areas.add(area);
    }
    for (const fault of await room.locator('#container [class*="text_"]').evaluateAll(Wordless)) faults.add(fault);
  }
  const LookAtEveryPage = () => TurnPages(room, pages, () => Look().then(() => false));

  await Settle(room);
  await LookAtEveryPage();
  for (const selector of [...reveals, '#table_info_btn']) {
    if (await TryTap(room, selector)) await LookAtEveryPage();
  }
  for (const name of cutOff) if (!reached.has(name)) faults.add(`${name} is out of reach`);
  return { faults: [...faults], areas };
}

/** One visit per screen, through its layouts: every area and button on offer is what a tap at its centre hits. */
export function WalkLayouts(walk: RoomWalk): void {
  const { game, mode, layouts, Prepare, Missing } = walk;
  for (const screen of Object.keys(screens) as Screen[]) {
    const own = layouts.filter((ui) => IsDrawnFor(ui, screen));
    const [first] = own;
    if (first === undefined) continue;

    test.describe(() => {
      test.use(screens[screen]);

      test(`game ${game.id}, ${screen}: in every layout all on offer can be tapped and has words`, async ({
        client,
      }) => {
        test.slow();
        const room = await EnterRoom(client, game.id, mode, first);
        for (const ui of own) {
          await test.step(`layout ${ui}`, async () => {
            if (ui !== first) await ChangeLayout(client, game.id, ui);
            await Prepare?.(room, client);
            await expect(room.locator('#chip_box .on')).toBeAttached();
            const { faults, areas } = await Walk(room, walk);
            const unreached = game.areas.map(({ name }) => name).filter((name) => !areas.has(name));
            expect
              .soft({ faults, unreached }, `layout ${ui}`)
              .toEqual({ faults: [], unreached: Missing?.(ui, screen) ?? [] });
          });
        }
      });
    });
  }
}
