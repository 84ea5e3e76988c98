import type { FrameLocator } from '@playwright/test';
import type { Game } from '../../src/games/types';
import { IsDesktopLayout, type LayoutID } from '../../src/protocol/layouts';
import { Protocol } from '../../src/protocol/protocol';
import type { Screen } from './browser';
import type { Client } from './Client';
import { expect, screens, test } from './fixtures';

export interface RoomWalk {
  game: Game;
  /** The only-mode that opens the room. Without one the walk comes by way of the lobby. */
  mode?: string;
  layouts: readonly LayoutID[];
  /** Selectors of the buttons that bring further areas into sight. Each is pressed, in turn, where it shows. */
  reveals?: readonly string[];
  /** The names of the areas that a layout does not offer. */
  Missing?(ui: LayoutID, screen: Screen): readonly string[];
}

/** Sits down at a game's first table while it takes bets, and declines the video that such a session is asked about. */
export async function EnterRoom(
  client: Client,
  gameID: number,
  mode: string | undefined,
  ui: LayoutID,
): Promise<FrameLocator> {
  client.server.Table(gameID).ToBetting();
  if (mode) {
    await client.Enter({ ui, mode });
    await client.page.locator('#remind_box.on .btn-type2').click();
  } else {
    await client.Enter({ ui });
    await client.Post('ChangeIFrame', { gameID });
    await client.Post('SendToServer', { gameID, protocol: Protocol.JoinTable, data: { groupID: 1 } });
    await client.Frame(gameID).locator('#container[data-group="1"]').waitFor();
    await client.Loaded();
  }
  await client.DismissSwitcher(ui);
  return client.Frame(gameID);
}

function ScreensOf(ui: LayoutID): Screen[] {
  return IsDesktopLayout(ui) || ui === 5 ? ['desktop'] : ['upright', 'sideways'];
}

/** Runs in the room. A button under an open panel or menu is not on offer; under anything else it is a fault. */
function Inspect(container: Element) {
  const IsShown = (element: Element) => element.checkVisibility({ visibilityProperty: true });
  const Name = (element: Element | null) => element?.id || element?.getAttribute('class') || 'nothing';
  const covers = '.dialog.on, .switcher.on, .slot-side > .on, .room-panel.on, [id$="_menu"].on';
  const faults: string[] = [];
  const areas: string[] = [];

  for (const button of [...container.querySelectorAll('button')].filter(IsShown)) {
    button.scrollIntoView({ block: 'nearest', inline: 'nearest', behavior: 'instant' });
    const { x, y, width, height } = button.getBoundingClientRect();
    const [centreX, centreY] = [x + width / 2, y + height / 2];
    const frame = window.frameElement?.getBoundingClientRect() ?? { x: 0, y: 0 };
    const above = parent.document.elementFromPoint(frame.x + centreX, frame.y + centreY);
    const hit = above === window.frameElement ? document.elementFromPoint(centreX, centreY) : above;
    const cover = hit?.closest(covers);
    if (button.contains(hit)) areas.push(button.dataset.betid ?? '');
    else if (!cover || cover.contains(button)) faults.push(`${Name(button)} is under ${Name(hit)}`);
  }
  for (const text of [...container.querySelectorAll('[class*="text_"]')].filter(IsShown)) {
    if (getComputedStyle(text, '::before').content === 'none') faults.push(`${text.className} has no words`);
  }
  return { faults, areas };
}

/** One test per layout and orientation: every area and button on offer is what a tap at its centre hits. */
export function WalkLayouts({ game, mode, layouts, reveals = [], Missing }: RoomWalk): void {
  for (const ui of layouts) {
    for (const screen of ScreensOf(ui)) {
      test.describe(() => {
        test.use(screens[screen]);

        test(`game ${game.id}, layout ${ui}, ${screen}: all on offer can be tapped and has words`, async ({
          client,
        }) => {
          const room = await EnterRoom(client, game.id, mode, ui);
          await expect(room.locator('#chip_box .on')).toBeAttached();
          const reached = new Set<string>();
          const Look = async () => {
            const { faults, areas } = await room.locator('#container').evaluate(Inspect);
            expect(faults).toEqual([]);
            for (const name of areas) reached.add(name);
          };

          await Look();
          for (const selector of [...reveals, '#table_info_btn']) {
            if (!(await room.locator(selector).isVisible())) continue;
            await room.locator(selector).click();
            await Look();
          }
          const unreached = game.areas.map(({ name }) => name).filter((name) => !reached.has(name));
          expect(unreached).toEqual(Missing?.(ui, screen) ?? []);
        });
      });
    }
  }
}
