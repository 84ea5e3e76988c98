// What the body of an FLV tag holds, in the terms of the platform's decoders.

type VideoPacket = { config: VideoDecoderConfig } | { bKey: boolean; delay: number; data: Uint8Array };
export type AudioPacket = { config: AudioDecoderConfig } | { data: Uint8Array };

const CONFIG = 0;
const FRAME = 1;
/** Only the extended header has it: a frame that is shown as soon as it is decoded. */
const PROMPT_FRAME = 3;
const AAC = 10;
const codecIDs: Record<number, string> = { 7: 'avc1', 12: 'hvc1' };
const sampleRates = [96000, 88200, 64000, 48000, 44100, 32000, 24000, 22050, 16000, 12000, 11025, 8000, 7350];

const ViewOf = (bytes: Uint8Array) => new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
const Hex = (bytes: Uint8Array) => [...bytes].map((byte) => byte.toString(16).padStart(2, '0'));

function HevcName(record: Uint8Array): string {
  const view = ViewOf(record);
  const profile = view.getUint8(1);
  const flags = [...view.getUint32(2).toString(2).padStart(32, '0')].reverse().join('');
  return [
    'hvc1',
    `${['', 'A', 'B', 'C'][profile >> 6]}${profile & 0x1f}`,
    Number.parseInt(flags, 2).toString(16),
    `${profile & 0x20 ? 'H' : 'L'}${view.getUint8(12)}`,
    ...Hex(record.subarray(6, 12)),
  ].join('.');
}

/** H.264 or H.265, under the classic or the extended header. Throws on another codec. */
export function ReadVideoPacket(body: Uint8Array): VideoPacket | undefined {
  if (body.length <= 5) return undefined;
  const view = ViewOf(body);
  const first = view.getUint8(0);
  const bExtended = first >= 0x80;
  const codec = bExtended ? String.fromCharCode(...body.subarray(1, 5)) : codecIDs[first & 0xf];
  if (codec !== 'avc1' && codec !== 'hvc1') throw new TypeError('The video is neither H.264 nor H.265');

  const kind = bExtended ? first & 0xf : view.getUint8(1);
  const bKey = ((first >> 4) & 7) === 1;
  const data = body.subarray(bExtended && kind === FRAME ? 8 : 5);
  if (kind === CONFIG) {
    const name = codec === 'avc1' ? `avc1.${Hex(data.subarray(1, 4)).join('')}` : HevcName(data);
    return { config: { codec: name, description: data, optimizeForLatency: true } };
  }
  if (kind === FRAME) return { bKey, delay: (view.getInt32(bExtended ? 4 : 1) << 8) >> 8, data };
  return kind === PROMPT_FRAME ? { bKey, delay: 0, data } : undefined;
}

/** AAC; a stream with other sound plays silent. */
export function ReadAudioPacket(body: Uint8Array): AudioPacket | undefined {
  const [format = 0, kind] = body;
  if (format >> 4 !== AAC || body.length < 4) return undefined;
  const data = body.subarray(2);
  if (kind !== CONFIG) return { data };
  const bits = ViewOf(data).getUint16(0);
  const sampleRate = sampleRates[(bits >> 7) & 0xf] ?? 44100;
  return {
    config: { codec: `mp4a.40.${bits >> 11}`, sampleRate, numberOfChannels: (bits >> 3) & 0xf, description: data },
  };
}
