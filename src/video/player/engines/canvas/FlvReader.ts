export const AUDIO = 8;
export const VIDEO = 9;

export interface FlvTag {
  type: number;
  /** When it is decoded, in ms. */
  time: number;
  body: Uint8Array;
}

const FILE_HEADER = 9;
const TAG_HEADER = 11;
/** Each tag is followed by its own length. */
const TRAILER = 4;
const tagTypes = [AUDIO, VIDEO, 18];

/** Cuts an FLV stream into tags, however its bytes arrive. */
export class FlvReader {
  private rest: Uint8Array = new Uint8Array();
  private bHeaderRead = false;

  /** The tags that these bytes complete. Throws when the stream is not FLV. */
  Read(bytes: Uint8Array): FlvTag[] {
    const data = new Uint8Array(this.rest.length + bytes.length);
    data.set(this.rest);
    data.set(bytes, this.rest.length);
    const view = new DataView(data.buffer);
    const tags: FlvTag[] = [];
    let at = 0;

    if (!this.bHeaderRead && data.length >= FILE_HEADER + TRAILER) {
      if (String.fromCharCode(...data.subarray(0, 3)) !== 'FLV') throw new SyntaxError('The stream is not FLV');
      this.bHeaderRead = true;
      at = FILE_HEADER + TRAILER;
    }
    while (this.bHeaderRead && at + TAG_HEADER <= data.length) {
      const type = view.getUint8(at) & 0x1f;
      if (!tagTypes.includes(type)) throw new SyntaxError('The stream is corrupt');
      const end = at + TAG_HEADER + (view.getUint32(at) & 0xffffff);
      if (end + TRAILER > data.length) break;
      const time = (view.getUint32(at + 4) >>> 8) + view.getUint8(at + 7) * 2 ** 24;
      tags.push({ type, time, body: data.subarray(at + TAG_HEADER, end) });
      at = end + TRAILER;
    }
    this.rest = data.subarray(at);
    return tags;
  }
}
