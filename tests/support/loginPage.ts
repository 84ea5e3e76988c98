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

/** Draws through the dots of the pattern pad on show, counted by rows from 0. */
export async function DrawPattern(page: Page, ...points: number[]): Promise<void> {
  const pad = page.locator('#canvasPattern[data-state="idle"]:visible');
  await pad.hover();
  const boxes = await Promise.all(points.map((point) => pad.locator('.idle').nth(point).boundingBox()));
  for (const [at, box] of boxes.entries()) {
    if (box) await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2);
    if (at === 0) await page.mouse.down();
  }
  await page.mouse.up();
}
