import type { Page } from '@playwright/test';
import type { Client } from './Client';

/** Opens the menu, unless it is open, and presses an entry. */
export async function Choose(page: Page, id: string): Promise<void> {
  if (!(await page.locator('.menu-box').isVisible())) await page.locator('#set_btn').click();
  await page.locator(`#${id}`).click();
}

export const CloseMenu = (page: Page): Promise<void> => page.locator('#menu_ver2_close').click();

/** From a lobby that lists baccarat. */
export async function JoinBaccarat(client: Client): Promise<void> {
  await client.lobby.locator('[id^="groupBac_101_1_"]').first().click();
  await client.page.locator('#iframe_101').waitFor();
  await client.Loaded();
}

/** From a page that the lobby's home page has opened. The compact layouts have a button of their own for it. */
export const WayBack = ({ page, lobby }: Client, ui: number) =>
  ui === 0 ? page.locator('#exit_game_btn') : lobby.locator('#back_btn');

type Listener = { heard: Record<string, unknown> };

/** Has every window note the frame messages it gets. The answer reads the latest of a name in a game's frame. */
export async function Overhear(page: Page) {
  await page.addInitScript(() => {
    const heard: Listener['heard'] = {};
    Object.assign(window, { heard });
    addEventListener('message', ({ data }) => Object.assign(heard, { [data.message]: data.content }));
  });
  return (gameID: number, message: string) =>
    page
      .frameLocator(`#iframe_${gameID}`)
      .locator('html')
      .evaluate((_, name) => (window as unknown as Listener).heard[name], message);
}

/** The addresses that the page opens in new windows, with the windows' features. */
export async function WatchWindows(page: Page): Promise<string[]> {
  const opened: string[] = [];
  await page.exposeFunction('open', (url: string, _: string, features: string) => opened.push(`${url} ${features}`));
  return opened;
}
