/*
 * Plays a stream's sound through Web Audio, on its own clock and apart from the picture. A config
 * packet given to Take replaces the decoder, and later data packets go through it to Play, which
 * starts each decoded piece where the one before ends. The abort signal closes both the decoder
 * and the context.
 */
import { OnGesture } from '../autoplay';
import type { AudioPacket } from './packets';
import { ReadChannels } from './samples';

/** Sound is queued this far ahead, and dropped once the queue is far longer. */
const LEAD_SECONDS = 0.08;
const MAX_LEAD_SECONDS = 0.5;

/** A stream's sound. Whatever goes wrong in here leaves the picture playing. */
export class Speaker {
  private readonly context = new AudioContext();
  private readonly gain = new GainNode(this.context);
  private decoder?: AudioDecoder;
  private queueEnd = 0;

  constructor(signal: AbortSignal) {
    this.gain.connect(this.context.destination);
    OnGesture(() => void this.context.resume(), signal);
    signal.addEventListener('abort', () => {
      this.CloseDecoder();
      void this.context.close();
    });
  }

  SetVolume(value: number): void {
    this.gain.gain.value = value;
  }

  Take(packet: AudioPacket, time: number): void {
    if ('config' in packet) {
      this.CloseDecoder();
      // With no decoder open, the data packets that follow are passed over.
      if (packet.config.numberOfChannels === 0) return;
      this.decoder = new AudioDecoder({ output: (sound) => this.Play(sound), error: console.log });
      this.decoder.configure(packet.config);
    } else if (this.decoder?.state === 'configured' && this.context.state === 'running') {
      // While the context is suspended its clock stands still, so packets are dropped instead of
      // piling up.
      this.decoder.decode(new EncodedAudioChunk({ type: 'key', timestamp: time * 1000, data: packet.data }));
    }
  }

  private CloseDecoder(): void {
    // A codec that failed is closed already, and closing it again would throw.
    if (this.decoder?.state !== 'closed') this.decoder?.close();
  }

  private Play(sound: AudioData): void {
    const { context } = this;
    const buffer = context.createBuffer(sound.numberOfChannels, sound.numberOfFrames, sound.sampleRate);
    for (const [channel, samples] of ReadChannels(sound).entries()) buffer.copyToChannel(samples, channel);
    sound.close();
    // A dry queue restarts with a small lead: at clock 10 and queueEnd 9.7, the piece starts at
    // 10.08.
    if (this.queueEnd < context.currentTime) this.queueEnd = context.currentTime + LEAD_SECONDS;
    // At clock 10 a queueEnd of 10.6 drops the piece; queueEnd stays put until the clock catches
    // up.
    if (this.queueEnd > context.currentTime + MAX_LEAD_SECONDS) return;
    const source = new AudioBufferSourceNode(context, { buffer });
    source.connect(this.gain);
    source.start(this.queueEnd);
    this.queueEnd += buffer.duration;
  }
}
