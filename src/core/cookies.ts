import { KeyValues } from '../common/addresses';

const DAY_MS = 86_400_000;

export const ReadCookies = (): [name: string, value: string][] =>
  KeyValues(document.cookie.replace(/\s/g, '').split(';'));

export const GetCookie = (name: string): string => ReadCookies().find(([key]) => key === name)?.[1] ?? '';

/** Without `days` it lasts as long as the browser runs; negative days remove it. Without a path it is the page folder's. */
export function SetCookie(name: string, value: string, { days = 0, path = '' } = {}): void {
  const secure = location.protocol === 'https:' ? ';secure' : '';
  const expiry = days ? `;expires=${new Date(Date.now() + days * DAY_MS).toUTCString()}` : '';
  // biome-ignore lint/suspicious/noDocumentCookie: Safari has no cookie store
  document.cookie = `${name}=${value}${expiry}${path && `;path=${path}`}${secure}`;
}

export const RemoveCookie = (name: string, path = ''): void => SetCookie(name, 'null', { days: -1, path });
