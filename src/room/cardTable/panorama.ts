import type { AddressRecord } from '../../protocol/frameMessages';

/** A panorama stream lies beside the table's own, with an "f" after each folder or file named "live". */
function PanoramaAddress(address: string): string {
  const [, host, path, query] = /^([^:/]+:\/\/[^/?#]*)([^?#]*)(.*)$/.exec(address) ?? [];
  if (!path?.includes('live')) return address;
  const segments = path.split('/').filter(Boolean);
  const renamed = segments.map((segment) =>
    segment.includes('live') && !segment.includes('f') ? `${segment}f` : segment,
  );
  return `${host}/${renamed.join('/')}${query}`;
}

export const Panorama = ({ flvUrl, hlsUrl, wsUrl }: AddressRecord): AddressRecord => ({
  flvUrl: PanoramaAddress(flvUrl),
  hlsUrl: PanoramaAddress(hlsUrl),
  wsUrl: PanoramaAddress(wsUrl),
});
