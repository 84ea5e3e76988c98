import type { AddressRecord } from '../../protocol/frameMessages';

/** A panorama stream lies beside the table's own, with an "f" after each folder or file that holds the game's marker. */
function PanoramaAddress(address: string, marker: string): string {
  const [, host, path, query] = /^([^:/]+:\/\/[^/?#]*)([^?#]*)(.*)$/.exec(address) ?? [];
  if (!path?.includes(marker)) return address;
  const segments = path.split('/').filter(Boolean);
  const renamed = segments.map((segment) =>
    segment.includes(marker) && !segment.includes('f') ? `${segment}f` : segment,
  );
  return `${host}/${renamed.join('/')}${query}`;
}

export const Panorama = ({ flvUrl, hlsUrl, wsUrl }: AddressRecord, marker: string): AddressRecord => ({
  flvUrl: PanoramaAddress(flvUrl, marker),
  hlsUrl: PanoramaAddress(hlsUrl, marker),
  wsUrl: PanoramaAddress(wsUrl, marker),
});
