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
