import { type BitReader, NOT_FOUND } from './BitReader';
import {
  DEFAULT_INTRA_QUANT_MATRIX,
  DEFAULT_NON_INTRA_QUANT_MATRIX,
  DEFAULT_PICTURE_RATE,
  PICTURE_RATE,
  START_CODE_BITS,
  START_EXTENSION,
  START_SLICE_FIRST,
  START_SLICE_LAST,
  START_USER_DATA,
  ZIG_ZAG,
} from './constants';
import { type Geometry, geometryOf, isPictureSize, type Planes } from './geometry';
import { PictureStore } from './PictureStore';
import { SliceDecoder } from './SliceDecoder';

export const DECODE_SKIP_OUTPUT = 1;

interface PictureSink {
  /** Once, when the picture size is known. */
  setUp?(geometry: Geometry): void;
  /** For every decoded picture, shown or not, with the reader it came from. */
  onDecoded?(buffer: BitReader, pictureCodingType: number): void;
  /** The planes are reused: they hold this picture only until the next but one is decoded. */
  renderFrame(planes: Planes, geometry: Geometry): void;
}

/** An MPEG-1 video decoder for I and P pictures. Faults of the stream are absorbed, never reported. */
export class Decoder {
  pictureRate = DEFAULT_PICTURE_RATE;
  /** The number of the picture last begun, counting those that are passed over. */
  currentFrame = -1;
  currentTime = 0;
  private slices?: SliceDecoder;

  constructor(private readonly sink: PictureSink) {}

  get sequenceStarted(): boolean {
    return this.slices !== undefined;
  }

  /** The first size holds for good; later ones are ignored. */
  initBuffers(width: number, height: number): void {
    if (this.slices || !isPictureSize(width, height)) return;
    const geometry = geometryOf(width, height);
    this.slices = new SliceDecoder(new PictureStore(geometry));
    this.sink.setUp?.(geometry);
  }

  /** `buffer` stands just behind a sequence start code. */
  decodeSequenceHeader(buffer: BitReader): void {
    const width = buffer.getBits(12);
    const height = buffer.getBits(12);
    buffer.advance(4); // pel_aspect_ratio
    this.pictureRate = PICTURE_RATE[buffer.getBits(4)] ?? 0;
    buffer.advance(30); // bit_rate, marker, vbv_buffer_size, constrained_parameters_flag
    this.initBuffers(width, height);
    if (!this.slices) return;
    readMatrix(buffer, this.slices.blocks.intraQuantMatrix, DEFAULT_INTRA_QUANT_MATRIX);
    readMatrix(buffer, this.slices.blocks.nonIntraQuantMatrix, DEFAULT_NON_INTRA_QUANT_MATRIX);
  }

  /** `buffer` stands just behind a picture start code, and is left before the start code that ends the picture. */
  decodePicture(buffer: BitReader, skipOutput?: typeof DECODE_SKIP_OUTPUT): void {
    const { slices } = this;
    if (!slices) return;
    this.currentFrame++;
    this.currentTime = this.currentFrame / this.pictureRate;
    const pictureStart = buffer.index;
    const bDecodable = slices.readPictureHeader(buffer);
    // A header that was cut short has been read into the next start code, which must still be found.
    buffer.index = pictureStart;
    if (!bDecodable) return;

    let code = buffer.findNextMPEGStartCode();
    while (code === START_EXTENSION || code === START_USER_DATA) code = buffer.findNextMPEGStartCode();
    while (code >= START_SLICE_FIRST && code <= START_SLICE_LAST) {
      const sliceStart = buffer.index;
      // The same goes for a damaged slice.
      if (!slices.decodeSlice(buffer, code)) buffer.index = sliceStart;
      code = buffer.findNextMPEGStartCode();
    }
    if (code !== NOT_FOUND) buffer.rewind(START_CODE_BITS);

    // Exchanged first, so that a listener may seek or step on.
    const { store } = slices;
    store.exchange();
    this.sink.onDecoded?.(buffer, slices.pictureCodingType);
    if (skipOutput !== DECODE_SKIP_OUTPUT) this.sink.renderFrame(store.forward, store.geometry);
  }
}

function readMatrix(buffer: BitReader, matrix: Uint8Array, defaults: Uint8Array): void {
  if (buffer.getBits(1)) for (const position of ZIG_ZAG) matrix[position] = buffer.getBits(8);
  else matrix.set(defaults);
}
