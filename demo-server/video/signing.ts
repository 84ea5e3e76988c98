import { createHmac, randomBytes } from 'node:crypto';
import { Protocol } from '../../src/protocol/protocol';
import { FullShape, number, text } from '../../src/protocol/shape';
import type { Handlers, Request } from '../sockets/handler';

/** A stream asked for under a host name that holds this plays only when signed, as in signed.localhost. */
const SIGNED_HOST = 'signed';
const secret = randomBytes(32);

/** One signature serves a stream's folder: its playlist and its segments. */
const Sign = (url: URL) => createHmac('sha256', secret).update(new URL('.', url).pathname).digest('hex').slice(0, 32);

export const MayPlay = (url: URL): boolean =>
  !url.hostname.includes(SIGNED_HOST) || url.searchParams.get('sign') === Sign(url);

const ReadRequest = FullShape({ callbackID: number, streamUrl: text });

export const signingHandlers: Handlers<Request> = {
  [Protocol.GetStreamUrlSearch]({ connection, data }) {
    const { callbackID, streamUrl } = ReadRequest(data);
    connection.Send(Protocol.GetStreamUrlSearch, { callbackID, streamUrlSearch: `?sign=${Sign(new URL(streamUrl))}` });
  },
};
