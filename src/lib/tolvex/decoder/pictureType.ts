import type { BitReader } from './BitReader';

/** Behind a picture start code: whether the two bytes that hold the picture's type are there. */
export const hasPictureType = (buffer: BitReader): boolean => buffer.nextByte + 2 <= buffer.writePos;

/** Behind a picture start code: the three bits that follow the temporal reference. Does not move. */
export const peekPictureType = (buffer: BitReader): number => buffer.nextBits(13) & 7;
