/** The full form of an http(s) address, or of one relative to `base`; nothing for any other kind. */
export function WebAddress(address: unknown, base?: string): string | undefined {
  if (typeof address !== 'string' || address.trim() === '') return undefined;
  try {
    const url = new URL(address, base);
    return url.protocol === 'http:' || url.protocol === 'https:' ? url.href : undefined;
  } catch {
    return undefined;
  }
}

/** Opens an http(s) address in a new window that cannot reach back to this one. */
export function OpenWindow(address: unknown): void {
  const url = WebAddress(address, location.href);
  if (url) window.open(url, '_blank', 'noopener');
}

export const IsPrivateHost = (host: string): boolean =>
  /^(10\.\d+|172\.(1[6-9]|2\d|3[01])|192\.168)\.\d+\.\d+$/.test(host);

/** Safe in a path, a class name or a cookie. */
export const IsPlainToken = (value: string): boolean => /^[\w-]{1,64}$/.test(value);

/** The entry page reads its parameters undecoded, so only what would end this one is escaped. */
export const SidParameter = (sid: string): string => `sid=${sid.replace(/[&#]/g, encodeURIComponent)}`;

/** Percent-decoded, or as it is when it cannot be. */
export function Decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Splits "key=value" entries at their first "="; entries without one are skipped. */
export function KeyValues(entries: readonly string[]): [key: string, value: string][] {
  return entries.flatMap((entry) => {
    const at = entry.indexOf('=');
    return at < 0 ? [] : [[entry.slice(0, at), entry.slice(at + 1)]];
  });
}
