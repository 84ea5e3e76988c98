/*
 * Prints the gzipped size of what the page fetches up to the login button and a quiet network,
 * counting from before it opens.
 */
import { WithClient } from '../tests/support/Client';
import { CountBytes, Kilobytes } from './support';

await WithClient('upright', async (client) => {
  const GzippedBytes = CountBytes(client.page);
  await client.Open();
  await client.page.locator('#btn-login').waitFor();
  await client.page.waitForLoadState('networkidle');
  console.log(`  to the login page: ${Kilobytes(await GzippedBytes())} gzipped (aim: 150 kB)`);
});
