import { anything, LenientShape, number, type Reader, text } from '../protocol/shape';
import { Guard } from './guard';

const RETRY_MS = 3000;
/** How long a request that can be made again waits for an answer before another try begins beside it. */
const SILENCE_MS = 10_000;
/** How many tries of a request may run at once: a browser keeps six connections to a host. */
const MOST_TRIES = 4;

export type FormData = Record<string, string | number | boolean | undefined>;
type Addresses = string | readonly string[];

/** Fields without a value are left out. */
export const EncodeFormData = (data: FormData = {}): string =>
  Object.entries(data)
    .flatMap(([name, value]) => (value === undefined ? [] : `${encodeURIComponent(name)}=${encodeURIComponent(value)}`))
    .join('&');

/** Where the next request starts in its list: at the address that last answered. */
let postUrlIndex = 0;

/**
 * Posts a form to the first of several equivalent addresses that answers with JSON, trying each once, or only one with
 * `bOnce`. With `bRetry` it tries for ever, and does not wait for a silent address to go on: whichever answers first
 * counts. `onFailure` is told of every failed try, and whether it was the last.
 */
export function PostRequest(
  addresses: Addresses,
  data?: FormData,
  onReply?: (reply: unknown) => void,
  onFailure?: (bLastTry: boolean) => void,
  bRetry = false,
  bOnce = false,
): void {
  const list = typeof addresses === 'string' ? [addresses] : [...addresses];
  const tried = new Set<number>();
  let running: AbortController[] = [];
  let bAnswered = false;

  async function Try(): Promise<void> {
    if (bAnswered) return;
    if (postUrlIndex >= list.length) postUrlIndex = 0;
    // Other requests move the shared index, possibly onto an address that this one has had.
    const index = tried.has(postUrlIndex) ? list.findIndex((_, at) => !tried.has(at)) : postUrlIndex;
    let reply: unknown;
    let failure = 'onerror';
    let bPassedOver = false;
    const GoOn = () => {
      bPassedOver = true;
      postUrlIndex = (index + 1) % list.length;
      void Try();
    };
    const timer = bRetry ? setTimeout(GoOn, SILENCE_MS) : undefined;
    const self = new AbortController();
    running.push(self);
    // The first may take as long as it likes. Those after it may be waiting on a dead line.
    if (running.length > MOST_TRIES) running[1]?.abort();
    try {
      const response = await fetch(list[index] ?? '', {
        method: 'POST',
        headers: { 'Content-type': 'application/x-www-form-urlencoded; charset=UTF-8' },
        body: EncodeFormData(data),
        signal: self.signal,
      });
      failure = 'json error';
      reply = await response.json();
    } catch {
      if (bAnswered) return;
      // Neither the answer nor the parser's quotation of it is logged: it may hold the session id.
      console.log(`xhr ${failure}    bRetry: ${bRetry}    ${list[index]}`);
      if (bPassedOver) return;
      if (!bRetry) tried.add(index);
      postUrlIndex = (index + 1) % list.length;
      const bLastTry = bOnce || tried.size === list.length;
      if (!bLastTry) setTimeout(Try, RETRY_MS);
      onFailure?.(bLastTry);
      return;
    } finally {
      clearTimeout(timer);
      running = running.filter((each) => each !== self);
    }
    if (bAnswered) return;
    bAnswered = true;
    postUrlIndex = index;
    for (const other of running) other.abort();
    // The server has accepted the request, so a fault in here must not send it again.
    Guard(() => onReply?.(reply));
  }

  if (list.length > 0) void Try();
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
    PostRequest(addresses, data, OnReply, OnFailure, false, bOnce);
  });
}

/** Whether anything but a 404 answers at an address. */
export const PingHttp = (address: string): Promise<boolean> =>
  fetch(address, { method: 'HEAD' }).then(
    (response) => response.status !== 404,
    () => false,
  );
