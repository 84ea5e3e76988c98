import type { Locator } from '@playwright/test';
import { Protocol } from '../../src/protocol/protocol';
import type { Client } from './Client';

/** Goes to a baccarat table as a click in the lobby does. */
export async function JoinTable(client: Client, groupID: number): Promise<void> {
  await client.Post('ChangeIFrame', { gameID: 101 });
  await client.Post('SendToServer', {
    gameID: 101,
    protocol: Protocol.JoinTable,
    data: { groupID, dtBetLimitSelectID: {} },
  });
}

/** A fingerprint of what a media element or a canvas shows; 0 when it is blank. */
export const Fingerprint = (surface: Locator): Promise<number> =>
  surface.evaluate((source: HTMLVideoElement) => {
    const context = new OffscreenCanvas(160, 90).getContext('2d');
    context?.drawImage(source, 0, 0, 160, 90);
    return context?.getImageData(0, 0, 160, 90).data.reduce((sum, value) => (sum * 31 + value) % 1e9, 0) ?? 0;
  });
