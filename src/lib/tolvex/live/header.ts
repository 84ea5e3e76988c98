import { isPictureSize } from '../decoder/geometry';

export interface StreamHeader {
  width: number;
  height: number;
  /** 0 asks for pictures to be handed over as they arrive. */
  fps: number;
}

const MAGIC = 'tlvx';
export const HEADER_SIZE = 10;
export const DEFAULT_FPS = 25;

/** The frame interval in whole milliseconds. */
export const frameDelay = (fps: number): number => Math.floor(1000 / fps);

/** The header that a message begins with: the magic, then width, height and frame rate as big-endian words. */
export function decodeSocketHeader(data: Uint8Array): StreamHeader | undefined {
  if (data.length < 8 || String.fromCharCode(...data.subarray(0, 4)) !== MAGIC) return undefined;
  const view = new DataView(data.buffer, data.byteOffset, data.length);
  const width = view.getUint16(4);
  const height = view.getUint16(6);
  const fps = data.length < HEADER_SIZE ? 0 : view.getUint16(8);
  return isPictureSize(width, height) ? { width, height, fps } : undefined;
}
