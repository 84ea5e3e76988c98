import type { Page } from '@playwright/test';

/** Goes on from the login form: through the agreement and the layout choice. */
export async function AgreeAndChoose(page: Page): Promise<void> {
  await page.locator('#game_agreement_btn_agree').click();
  await page.locator('#U_version').click();
}

export async function TypeLogin(
  page: Page,
  { account, password }: { account: string; password: string },
): Promise<void> {
  await page.locator('#acctInputBox input').fill(account);
  await page.locator('#pwdInputBox input').fill(password);
  await page.locator('#btn-login').click();
}

/** Draws with a finger through the dots of the pattern pad on show, counted by rows from 0. */
export async function DrawPattern(page: Page, ...points: number[]): Promise<void> {
  const pad = page.locator('#canvasPattern[data-state="idle"]:visible');
  await pad.hover();
  const boxes = await Promise.all(points.map((point) => pad.locator('.idle').nth(point).boundingBox()));
  // Playwright itself can only tap.
  const screen = await page.context().newCDPSession(page);
  for (const [at, box] of boxes.entries()) {
    const touchPoints = box ? [{ x: box.x + box.width / 2, y: box.y + box.height / 2 }] : [];
    await screen.send('Input.dispatchTouchEvent', { type: at === 0 ? 'touchStart' : 'touchMove', touchPoints });
  }
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await screen.detach();
}
