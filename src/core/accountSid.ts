/** Undoes the keyless form in which a host site writes a text: each unit was added to the one before, the first to the length. */
function UncompileStr(encoded: string): string {
  const units = encoded.replace(/%u([\da-f]{4})|%([\da-f]{2})/gi, (_, wide, narrow) =>
    String.fromCharCode(Number.parseInt(wide ?? narrow, 16)),
  );
  let text = '';
  for (let at = 0; at < units.length; at++) {
    text += String.fromCharCode(units.charCodeAt(at) - (at === 0 ? units.length : text.charCodeAt(at - 1)));
  }
  return text;
}

/** A session id that begins "0@" is really an account and its password. */
export function ReadAccountSid(sid: string): { account: string; password: string } | undefined {
  if (!sid.startsWith('0@')) return undefined;
  const [account = '', password = ''] = UncompileStr(sid.slice(2)).split(';');
  return { account, password };
}
