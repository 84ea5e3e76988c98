/** By sample format: its array, the value of silence and that of full scale. */
const formats = {
  u8: [Uint8Array, 2 ** 7, 2 ** 7],
  s16: [Int16Array, 0, 2 ** 15],
  s32: [Int32Array, 0, 2 ** 31],
  f32: [Float32Array, 0, 1],
} as const;

type Sound = Pick<AudioData, 'format' | 'numberOfChannels' | 'numberOfFrames' | 'copyTo'>;

/** Each channel's samples from -1 to 1. They are copied as they are: asking `copyTo` to convert crashes some browsers. */
export function ReadChannels(sound: Sound): Float32Array<ArrayBuffer>[] {
  const { numberOfChannels: channels, numberOfFrames: frames } = sound;
  const [name, planar] = (sound.format ?? '').split('-');
  if (!name || !Object.hasOwn(formats, name)) return [];
  const [Samples, silence, scale] = formats[name as keyof typeof formats];
  const stride = planar ? 1 : channels;
  const plane = new Samples(frames * stride);
  return Array.from({ length: channels }, (_, channel) => {
    if (planar || channel === 0) sound.copyTo(plane, { planeIndex: channel });
    const first = planar ? 0 : channel;
    return new Float32Array(frames).map((_, frame) => ((plane[first + frame * stride] ?? silence) - silence) / scale);
  });
}
