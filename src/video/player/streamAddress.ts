import { GetSettings } from '../../common/settings';

export const WithoutQuery = (address: string): string => address.replace(/\?.*/, '');

const HostOf = (address: string) => /^\w+:\/\/[^/?]+/.exec(address)?.[0] ?? '';

/** The game server has to sign it before it plays. */
export function NeedsParameters(address: string): boolean {
  const marker = GetSettings().signedHostMarker;
  const label = /:\/\/([^.]*)/.exec(address)?.[1] ?? address;
  return marker !== '' && label.includes(marker) && !address.includes('?');
}

/** The stream of `address` on the server of `other`; empty when `other` names no server. */
export function MoveToHost(address: string, other: string): string {
  const host = HostOf(other);
  return host && host + address.slice(HostOf(address).length);
}
