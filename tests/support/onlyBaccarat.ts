import type { FrameLocator } from '@playwright/test';
import type { Client } from './Client';

/** Sits down at baccarat table 1 with no lobby, and declines the video that such a session is asked about. */
export async function EnterOnlyBaccarat(client: Client, ui: number): Promise<FrameLocator> {
  await client.Enter({ ui, mode: 'onlybac' });
  await client.DeclineVideo();
  await client.DismissSwitcher(ui);
  return client.Frame(101);
}
