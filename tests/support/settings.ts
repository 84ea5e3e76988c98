import type { Page } from '@playwright/test';

/** Serves the settings script with `change` run after it. */
export const EditSettings = (page: Page, change: string) =>
  page.route('**/settings.js*', async (route) =>
    route.fulfill({ contentType: 'text/javascript', body: `${await (await route.fetch()).text()};${change}` }),
  );
