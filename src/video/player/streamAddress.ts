import { GetSettings } from '../../common/settings';

export const WithoutQuery = (address: string): string => address.replace(/\?.*/, '');

const HostOf = (address: string) => /^\w+:\/\/[^/?]+/.exec(address)?.[0] ?? '';
const StreamOf = (address: string) => WithoutQuery(address).split('/').slice(-2).join('/');

/** The game server has to sign it before it plays. */
export function NeedsParameters(address: string): boolean {
  const marker = GetSettings().signedHostMarker;
  const label = /:\/\/([^.]*)/.exec(address)?.[1] ?? address;
  return marker !== '' && label.includes(marker) && !address.includes('?');
}

/** The stream of `address` on the server of `other`, unsigned; empty when `other` names no server. */
export function MoveToHost(address: string, other: string): string {
  const [from, to] = [HostOf(address), HostOf(other)];
  if (to === '') return '';
  // Lines that share a server differ in the folder above the stream's own.
  if (from === to && StreamOf(address) === StreamOf(other)) return WithoutQuery(other);
  return to + WithoutQuery(address).slice(from.length);
}
