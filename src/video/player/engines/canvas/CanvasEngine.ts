import { Every } from '../../timers';
import type { Engine, EngineEvents } from '../Engine';
import { AUDIO, FlvReader, type FlvTag, VIDEO } from './FlvReader';
import { JitterBuffer } from './JitterBuffer';
import { ReadAudioPacket, ReadVideoPacket } from './packets';
import { Speaker } from './Speaker';
import { ReadStream } from './source';

const BUFFER_MS = 1000;
const PUMP_MS = 15;

interface Options {
  bMuted: boolean;
  /** The last picture is wiped when the stream stops. */
  bClears?: boolean;
  /** Gets the bytes in the order received, each piece with its position in the stream. */
  Decrypt?(bytes: Uint8Array, position: number): Uint8Array;
  /** Told of each picture how many ms after its time it went to the decoder. */
  OnPicture?(late: number): void;
}

/** Reads FLV itself, decodes it with the platform's codecs and draws it on a canvas. */
export class CanvasEngine implements Engine {
  readonly bSupported = 'VideoDecoder' in globalThis;
  progress = 0;
  private volume = 1;
  private speaker?: Speaker;

  constructor(
    private readonly canvas: HTMLCanvasElement,
    private readonly options: Options,
  ) {}

  SetVolume(value: number): void {
    this.volume = value;
    this.speaker?.SetVolume(value);
  }

  Start(url: string, events: EngineEvents, signal: AbortSignal): void {
    this.progress = 0;
    const Fail = (error: unknown) => signal.aborted || events.OnError(error);
    this.Play(url, events, signal).then(() => Fail('The stream has ended'), Fail);
  }

  private async Play(url: string, events: EngineEvents, signal: AbortSignal): Promise<void> {
    const { bMuted, Decrypt = (bytes) => bytes } = this.options;
    const Decode = this.OpenDecoder(events, signal);
    const speaker = bMuted || !('AudioDecoder' in globalThis) ? undefined : new Speaker(signal);
    this.speaker = speaker;
    speaker?.SetVolume(this.volume);

    const reader = new FlvReader();
    const buffer = new JitterBuffer(BUFFER_MS);
    const Pump = () => {
      try {
        for (const { tag, late } of buffer.Take(performance.now())) {
          if (tag.type === VIDEO) Decode(tag, late);
          const sound = tag.type === AUDIO && ReadAudioPacket(tag.body);
          if (sound) speaker?.Take(sound, tag.time);
        }
      } catch (error) {
        events.OnError(error);
      }
    };
    Every(PUMP_MS, Pump, signal);

    let position = 0;
    const OnBytes = (bytes: Uint8Array) => {
      for (const tag of reader.Read(Decrypt(bytes, position))) buffer.Add(tag);
      position += bytes.length;
      // A hidden page's timers are slowed down; its data still comes.
      Pump();
    };
    await ReadStream(url, OnBytes, signal);
  }

  private OpenDecoder(events: EngineEvents, signal: AbortSignal): (tag: FlvTag, late: number) => void {
    const { canvas, options } = this;
    const context = canvas.getContext('2d');
    const decoder = new VideoDecoder({
      output: (frame) => {
        // The page stretches the canvas anyway; a larger one would have every picture scaled twice.
        const { displayWidth: width, displayHeight: height } = frame;
        if (canvas.width !== width || canvas.height !== height) Object.assign(canvas, { width, height });
        context?.drawImage(frame, 0, 0);
        frame.close();
        if (++this.progress === 1) events.OnPlaying();
      },
      error: (error) => events.OnError(error),
    });
    signal.addEventListener('abort', () => {
      if (decoder.state !== 'closed') decoder.close();
      if (options.bClears) context?.clearRect(0, 0, canvas.width, canvas.height);
    });

    let bHasKeyFrame = false;
    return ({ time, body }, late) => {
      const packet = ReadVideoPacket(body);
      if (!packet) return;
      if ('config' in packet) {
        decoder.configure(packet.config);
        bHasKeyFrame = false;
      } else if (decoder.state === 'configured' && (bHasKeyFrame || packet.bKey)) {
        bHasKeyFrame = true;
        const { bKey, delay, data } = packet;
        decoder.decode(new EncodedVideoChunk({ type: bKey ? 'key' : 'delta', timestamp: (time + delay) * 1000, data }));
        options.OnPicture?.(late);
      }
    };
  }
}
