/** Hands over a stream's bytes, from HTTP or a WebSocket. Settles when the stream ends. */
export async function ReadStream(
  url: string,
  OnBytes: (bytes: Uint8Array) => void,
  signal: AbortSignal,
): Promise<void> {
  if (url.startsWith('ws')) {
    return new Promise((resolve, reject) => {
      const socket = new WebSocket(url);
      socket.binaryType = 'arraybuffer';
      socket.onmessage = ({ data }) => {
        try {
          if (data instanceof ArrayBuffer) OnBytes(new Uint8Array(data));
        } catch (error) {
          // An exception thrown in a socket handler would not reach the awaiting caller, so it is
          // turned into a rejection.
          reject(error);
        }
      };
      // A failed connection closes too, so it resolves just like a stream that ended.
      socket.onclose = () => resolve();
      signal.addEventListener('abort', () => socket.close());
    });
  }

  const response = await fetch(url, { signal, cache: 'no-store' });
  if (!response.ok || !response.body) throw new Error(`The stream answered ${response.status}`);
  const reader = response.body.getReader();
  // Each piece is handled before the next is read, which keeps the bytes in order.
  for (let part = await reader.read(); !part.done; part = await reader.read()) OnBytes(part.value);
}
