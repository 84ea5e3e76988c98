// A request that fails, or answers with anything but 200, loads nothing.

interface PieceReceiver {
  /** `length` is what the server announced: 0 if nothing, and not to be trusted. */
  begin(length: number): void;
  receive(piece: Uint8Array): void;
  /**
   * Comes once, behind the last piece, and not after an abort or a failed read.
   */
  end(): void;
}

export const canDownloadInPieces = (): boolean => typeof fetch === 'function' && typeof ReadableStream === 'function';

export async function downloadInPieces(url: string, signal: AbortSignal, receiver: PieceReceiver): Promise<void> {
  try {
    const response = await fetch(url, { headers: { 'Content-Type': 'video/mpeg' }, signal });
    if (response.status !== 200 || !response.body || signal.aborted) return;
    // A missing header gives 0, and text that is no number gives NaN, which becomes 0 as well.
    receiver.begin(Number(response.headers.get('Content-Length')) || 0);
    const reader = response.body.getReader();
    for (;;) {
      const { done, value } = await reader.read();
      // Checked after each read: a piece already on its way would otherwise reach a caller that
      // has turned to another file.
      if (signal.aborted) return;
      if (done) return receiver.end();
      receiver.receive(value);
    }
  } catch (error) {
    // An abort makes the pending fetch or read reject, which is no error to report.
    if (!signal.aborted) console.error(error);
  }
}

export function downloadWhole(
  url: string,
  signal: AbortSignal,
  onProgress: (share: number) => void,
  onLoad: (file: Uint8Array) => void,
): void {
  const request = new XMLHttpRequest();
  request.open('GET', url);
  request.responseType = 'arraybuffer';
  request.onprogress = ({ loaded, total }) => {
    // While the length is unknown `total` is 0, and the share would not be a finite number.
    if (total > 0) onProgress(loaded / total);
  };
  request.onload = () => {
    if (request.status === 200) onLoad(new Uint8Array(request.response));
  };
  signal.addEventListener('abort', () => request.abort());
  request.send();
}
