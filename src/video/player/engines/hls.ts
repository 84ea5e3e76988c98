import { Autoplay } from './autoplay';
import type { MakeEngine } from './Engine';

/** The media element's own playback. */
export const MakeHlsEngine: MakeEngine = (surface, bMuted) => {
  const video = surface as HTMLVideoElement;
  let bSilent = bMuted;
  let attempt: AbortSignal | undefined;
  const Play = () => attempt?.aborted === false && Autoplay(video, () => bSilent, attempt);
  return {
    bSupported: video.canPlayType('application/vnd.apple.mpegurl') !== '',
    get progress() {
      // A platform that refuses to play is no fault of the line.
      return video.paused ? Date.now() : video.currentTime;
    },
    Start(url, events, signal) {
      video.addEventListener('loadedmetadata', () => events.OnAnswer?.(), { signal });
      video.addEventListener('playing', () => events.OnPlaying(), { signal });
      for (const type of ['error', 'ended'])
        video.addEventListener(type, () => events.OnError(video.error), { signal });
      signal.addEventListener('abort', () => {
        video.removeAttribute('src');
        video.load();
      });
      video.src = url;
      attempt = signal;
      Play();
    },
    SetVolume(value) {
      video.volume = value;
      // iOS ignores an element's volume, so only muting silences it there.
      if (bSilent === (value === 0)) return;
      bSilent = value === 0;
      Play();
    },
  };
};
