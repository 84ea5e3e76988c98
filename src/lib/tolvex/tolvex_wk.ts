// The worker script: it connects, paces and decodes, and posts every picture to the page.
import { Decoder } from './decoder/Decoder';
import type { Planes } from './decoder/geometry';
import { LiveStream } from './live/LiveStream';
import type { PageMessage, WorkerMessage } from './worker/messages';

const post = (message: WorkerMessage, transfer: Transferable[] = []) => self.postMessage(message, { transfer });

function renderFrameGL({ Y, Cb, Cr }: Planes): void {
  // The transfer detaches the buffers it is given, so copies are sent and the decoder's own planes
  // stay usable.
  const data = { uint8Y: Y.slice(), uint8Cr: Cr.slice(), uint8Cb: Cb.slice() };
  post({ message: 'frameGL', data }, [data.uint8Y.buffer, data.uint8Cr.buffer, data.uint8Cb.buffer]);
}

self.onmessage = ({ data }: MessageEvent<PageMessage | undefined>) => {
  if (data?.message !== 'Init') return;
  new LiveStream(data.hostArr, data.port, new Decoder({ renderFrame: renderFrameGL }), {
    onHeader: (header) => post({ message: 'header', data: header }),
    // A paced stream decodes at once. Otherwise a short timer comes between, which lets the worker
    // handle other events, such as arriving data, before the next picture.
    requestDecoding: (decode, bPaced) => (bPaced ? decode() : setTimeout(decode, 1)),
  });
};
