import { AUDIO, type FlvTag } from '../../src/video/player/engines/canvas/FlvReader';
import type { Clip } from './clips';
import { FramesBetween, GetLoop, KEY_FRAME_MS } from './loop';

/** A new viewer gets this much at once, as from a stream server's cache. */
const BURST_MS = 2000;
const PACE_MS = 100;
const FileHeader = (bSound: boolean) => Buffer.from(`464c5601${bSound ? '05' : '01'}0000000900000000`, 'hex');

function WriteTag({ type, time, body }: FlvTag): Buffer {
  const tag = Buffer.alloc(body.length + 15);
  tag.writeUInt8(type);
  tag.writeUIntBE(body.length, 1, 3);
  tag.writeUIntBE(time % 2 ** 24, 4, 3);
  tag.writeUInt8(Math.floor(time / 2 ** 24) % 256, 7);
  tag.set(body, 11);
  tag.writeUInt32BE(body.length + 11, body.length + 11);
  return tag;
}

/** A camera without a microphone has an "absent" track, and some servers announce one all the same. */
export type SoundTrack = 'sent' | 'absent' | 'announced';

/** Sends the loop as an endless FLV stream at its own pace, until the returned function is called. */
export function PlayFlv(clip: Clip, Send: (bytes: Buffer) => void, sound: SoundTrack = 'sent'): () => void {
  const IsSent = ({ type }: FlvTag) => sound === 'sent' || type !== AUDIO;
  const opened = Date.now();
  const start = opened - (opened % KEY_FRAME_MS);
  let sent = start;
  const Due = () => {
    const from = sent;
    sent = Math.max(sent, start + BURST_MS + Date.now() - opened);
    return FramesBetween(clip, from, sent)
      .filter(IsSent)
      .map((tag) => WriteTag({ ...tag, time: tag.time - start }));
  };
  const { videoConfig, audioConfig } = GetLoop(clip);
  const configs = [videoConfig, audioConfig].filter(IsSent).map((tag) => WriteTag({ ...tag, time: 0 }));
  Send(Buffer.concat([FileHeader(sound !== 'absent'), ...configs, ...Due()]));
  const timer = setInterval(() => Send(Buffer.concat(Due())), PACE_MS);
  return () => clearInterval(timer);
}
