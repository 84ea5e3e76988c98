import { session } from '../common/session';
import { GetSettings } from '../common/settings';
import type { StreamAddresses } from './player/StreamPlayer';

const TwoDigits = (index: number) => String(index).padStart(2, '0');

const DefaultPath = (index: number) => (index === 1 ? 'view360/stream1' : `fullview${TwoDigits(index)}/stream1`);
const brandPaths = new Map<string, (index: number) => string>([
  ['pmr', () => 'pmr1/720p'],
  ['pf', (index) => `uo${TwoDigits(index)}/720p`],
  ['qe', (index) => `qe${TwoDigits(index === 2 ? 3 : index)}/720p`],
]);

/** The brand's view of the casino floor from camera `index`, 1 to 5. */
export function GetVideoViewUrlContent(index = 1): StreamAddresses {
  const { previewStreamHosts } = GetSettings();
  const hosts = Object.hasOwn(previewStreamHosts, session.co)
    ? previewStreamHosts[session.co]
    : previewStreamHosts.default;
  const path = (brandPaths.get(session.co) ?? DefaultPath)(index);
  const Address = (host: string | undefined, extension: string) =>
    host ? new URL(`${host}/${path}.${extension}`, location.href).href : '';
  return { flvUrl: Address(hosts?.flv, 'flv'), hlsUrl: Address(hosts?.hls, 'm3u8'), wsUrl: '' };
}
