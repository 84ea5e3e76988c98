/*
 * Builds the addresses of the floor cameras' streams from the brand's hosts and path.
 */
import { GetBrand } from '../common/brands';
import { session } from '../common/session';
import { GetSettings } from '../common/settings';
import type { StreamAddresses } from './player/StreamPlayer';

/**
 * Camera 1 gives view360/stream1, camera 3 gives fullview03/stream1.
 */
const UsualPath = (index: number) => (index === 1 ? 'view360/stream1' : `fullview0${index}/stream1`);

/** The brand's view of the casino floor from camera `index`, 1 to 5. */
export function GetVideoViewUrlContent(index = 1): StreamAddresses {
  const { previewStreamHosts } = GetSettings();
  // A plain lookup would also find inherited names such as "constructor".
  const hosts = Object.hasOwn(previewStreamHosts, session.co)
    ? previewStreamHosts[session.co]
    : previewStreamHosts.default;
  const path = (GetBrand().FloorPath ?? UsualPath)(index);
  const Address = (host: string | undefined, extension: string) =>
    host ? new URL(`${host}/${path}.${extension}`, location.href).href : '';
  // A host without a scheme is resolved against the page's address; a missing host gives an empty
  // string.
  return { flvUrl: Address(hosts?.flv, 'flv'), hlsUrl: Address(hosts?.hls, 'm3u8'), wsUrl: '' };
}
