import type { VideoPlayerRecord } from '../protocol/frameMessages';
import { bIOS } from './device';
import { session } from './session';

export const videoKinds = ['V3', 'Hls', 'HttpFlv', 'WF'] as const;
export type VideoKind = (typeof videoKinds)[number];

/** Player name to the kind it uses and that kind's delay; kept equal in every frame. */
export const videoPlayerInfo: Record<string, VideoPlayerRecord> = {};

/** How far a kind's picture lags behind the table, in ms. */
export const GetVideoDelay = (kind: string): number => (kind === 'Hls' ? 8000 : 3000);

/** What displays wait, so that the player sees a card when the video shows it. */
export function GetMainVideoDelay(): number {
  const delay = videoPlayerInfo.main?.lastVideoDelay ?? -1;
  return delay >= 0 ? delay : GetVideoDelay('');
}

/** The kind of player for this device and the session's `stream` setting. */
export function GetDefaultVideoType(): VideoKind {
  const bSupportHls = bIOS && document.createElement('video').canPlayType('application/vnd.apple.mpegurl') !== '';
  const asked = videoKinds.find((kind) => kind.toLowerCase() === session.stream?.toLowerCase());
  // V3 decodes with the platform's codecs, and some platforms have the one for pictures only.
  const bSupportV3 = 'VideoDecoder' in globalThis && 'AudioDecoder' in globalThis;
  if (asked && (asked !== 'Hls' || bSupportHls) && (asked !== 'V3' || bSupportV3)) return asked;
  if (!bSupportHls) return 'HttpFlv';
  const ratio = screen.height / screen.width;
  const bIphone8Down = ratio >= 0.47 && ratio <= 2.16;
  const bUseV3Player = !bIphone8Down && bSupportV3;
  return bUseV3Player ? 'V3' : 'Hls';
}
