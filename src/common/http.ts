import { anything, LenientShape, number, type Reader, text } from '../protocol/shape';
import { Guard } from './guard';

const RETRY_MS = 3000;
/** How long an impatient request waits at first. The second try waits twice as long, the others three times. */
const SILENCE_MS = 10_000;

export type FormData = Record<string, string | number | boolean | undefined>;

/** Fields without a value are left out. */
export const EncodeFormData = (data: FormData = {}): string =>
  Object.entries(data)
    .flatMap(([name, value]) => (value === undefined ? [] : `${encodeURIComponent(name)}=${encodeURIComponent(value)}`))
    .join('&');

/** Where the next request starts in its list: at the address that last answered. */
let postUrlIndex = 0;

/**
 * Posts a form to several equivalent addresses, one after the other, until one answers with JSON or `tries` have failed.
 * `onFailure` is told of every failure, and whether it was the last. A silent address is waited for, since it may have
 * taken the request. With `bImpatient` silence is a failure, too, though each try may take longer than the one before.
 */
export async function PostRequest(
  addresses: readonly string[],
  data?: FormData,
  onReply?: (reply: unknown) => void,
  onFailure?: (bLastTry: boolean) => void,
  tries = addresses.length,
  bImpatient = false,
): Promise<void> {
  const start = postUrlIndex < addresses.length ? postUrlIndex : 0;
  for (let tried = 0; tried < tries; tried++) {
    if (tried > 0) await new Promise((done) => setTimeout(done, RETRY_MS));
    const index = (start + tried) % addresses.length;
    const address = addresses[index];
    if (address === undefined) return;
    let reply: unknown;
    let failure = 'onerror';
    try {
      const response = await fetch(address, {
        method: 'POST',
        headers: { 'Content-type': 'application/x-www-form-urlencoded; charset=UTF-8' },
        body: EncodeFormData(data),
        signal: bImpatient ? AbortSignal.timeout(SILENCE_MS * Math.min(tried + 1, 3)) : undefined,
      });
      failure = 'json error';
      reply = await response.json();
    } catch {
      // Neither the answer nor the parser's quotation of it is logged: it may hold the session id.
      console.log(`xhr ${failure}    bRetry: ${tries === Infinity}    ${address}`);
      postUrlIndex = (index + 1) % addresses.length;
      onFailure?.(tried + 1 === tries);
      continue;
    }
    postUrlIndex = index;
    // The server has accepted the request, so a fault in here must not send it again.
    Guard(() => onReply?.(reply));
    return;
  }
}

export type GatewayReply<T> = { bOk: true; result: T } | { bOk: false; errorCode: number; errorMessage: string };

/** The `errorCode` of a command that got no answer, or one that could not be read. */
export const NO_ANSWER = -1;

export const ReadGatewayReply = LenientShape({ errorCode: number, errorMessage: text, result: anything }, [
  'errorCode',
]);

/**
 * Sends a gateway command and checks its result with `ReadResult`. Always settles; failures are logged.
 * `bOnce` is for a command that must not be carried out twice: an address whose answer was lost may have done so.
 */
export function CallGateway<T>(
  addresses: readonly string[],
  data: FormData,
  ReadResult: Reader<T>,
  bOnce = false,
): Promise<GatewayReply<T>> {
  return new Promise((resolve) => {
    const Fail = (errorCode: number, errorMessage: string) => {
      console.log(`errorCode:${errorCode} errorMessage:${errorMessage}`);
      resolve({ bOk: false, errorCode, errorMessage });
    };
    const OnReply = (reply: unknown) => {
      try {
        const { errorCode, errorMessage = '', result } = ReadGatewayReply(reply);
        if (errorCode === 0) resolve({ bOk: true, result: ReadResult(result) });
        else Fail(errorCode, errorMessage);
      } catch (error) {
        Fail(NO_ANSWER, String(error));
      }
    };
    if (addresses.length === 0) Fail(NO_ANSWER, 'no gateway');
    const OnFailure = (bLastTry: boolean) => bLastTry && Fail(NO_ANSWER, 'no answer');
    PostRequest(addresses, data, OnReply, OnFailure, bOnce ? 1 : undefined);
  });
}

/** Whether anything but a 404 answers at an address. */
export const PingHttp = (address: string): Promise<boolean> =>
  fetch(address, { method: 'HEAD' }).then(
    (response) => response.status !== 404,
    () => false,
  );
