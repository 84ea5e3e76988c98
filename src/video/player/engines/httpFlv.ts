import mpegts from 'mpegts.js';
import { After, Every } from '../timers';
import { Autoplay } from './autoplay';
import type { MakeEngine } from './Engine';
import { TrimLatency } from './latency';

const POLL_MS = 50;
const TRIM_MS = 3000;
/** A little less than the player gives a start. */
const PICTURE_MS = 4500;

// The player writes the details of a failure itself; the library's lines would also quote signed addresses.
mpegts.LoggingControl.enableAll = false;

/** FLV, repackaged for the media source. */
export const MakeHttpFlvEngine: MakeEngine = (surface, bMuted) => {
  const video = surface as HTMLVideoElement;
  /** Some servers announce sound that never comes, and the library would wait for it for ever. */
  let bLeavesOutSound = bMuted;
  return {
    bSupported: mpegts.isSupported(),
    get progress() {
      return video.currentTime;
    },
    Start(url, events, signal) {
      // Unset, the stream's header decides.
      const hasAudio = bLeavesOutSound ? false : undefined;
      const player = mpegts.createPlayer(
        { type: 'flv', url, isLive: true, hasAudio, hasVideo: true, withCredentials: false },
        {
          enableStashBuffer: true,
          autoCleanupSourceBuffer: true,
          fixAudioTimestampGap: true,
          // The request goes out at once: the media source opens only after the room has been redrawn.
          deferLoadAfterSourceOpen: false,
          // Left to itself, the library tells the video server the page's whole address, with the session id.
          referrerPolicy: 'strict-origin',
        },
      );
      // The library cannot be destroyed from inside one of its own events.
      const Fail = (details: unknown) => queueMicrotask(() => events.OnError(details));
      player.on(mpegts.Events.ERROR, (type, detail) => Fail(`${type}: ${detail}`));
      for (const type of ['error', 'ended']) video.addEventListener(type, () => Fail(video.error), { signal });
      signal.addEventListener('abort', () => player.destroy());

      let bArrives = false;
      player.on(mpegts.Events.STATISTICS_INFO, ({ speed }: { speed: number }) => {
        bArrives ||= speed > 0;
      });
      const TryOtherwise = () => {
        if (bArrives && video.buffered.length === 0) bLeavesOutSound = bMuted || !bLeavesOutSound;
      };
      After(PICTURE_MS, TryOtherwise, signal);

      const Poll = () => video.buffered.length > 0 && events.OnPlaying();
      Every(POLL_MS, Poll, signal);
      video.addEventListener('loadeddata', Poll, { signal });
      Every(TRIM_MS, () => TrimLatency(video), signal);

      player.attachMediaElement(video);
      player.load();
      Autoplay(video, () => bMuted, signal);
    },
    SetVolume(value) {
      video.volume = value;
    },
  };
};
