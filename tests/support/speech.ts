import type { Client } from './Client';

/** Collects the game's own announcements that a room asks for from now on. */
export async function Listen({ page }: Client): Promise<() => Promise<string[]>> {
  const heard = await page.evaluateHandle(() => {
    const ids: string[] = [];
    addEventListener('message', ({ data }) => data.content?.soundID && ids.push(data.content.soundID));
    return ids;
  });
  return async () => (await heard.jsonValue()).filter((id) => /speech_(?!common)/.test(id));
}
