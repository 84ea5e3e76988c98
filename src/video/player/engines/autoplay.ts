/** Calls back on each tap or key in this window or the frames next to it, which lie over the video. */
export function OnGesture(Run: () => void, signal: AbortSignal): void {
  const children = Array.from({ length: window.length }, (_, index) => window[index]);
  for (const target of new Set([window, window.parent, ...children])) {
    try {
      for (const type of ['click', 'keydown']) target?.addEventListener(type, Run, { capture: true, signal });
    } catch {
      // A page of another origin cannot be listened to.
    }
  }
}

/** Where the browser allows no sound before a gesture, the picture plays muted until one comes. */
export function Autoplay(video: HTMLVideoElement, IsMuted: () => boolean, signal: AbortSignal): void {
  // Any other refusal is a stream that failed or was stopped, which the engine hears of by itself.
  const Play = (bSilent: boolean): Promise<boolean> => {
    video.muted = bSilent;
    return video.play().then(
      () => true,
      (error: Error) => error.name !== 'NotAllowedError',
    );
  };
  void Play(IsMuted()).then((bAllowed) => {
    if (bAllowed || signal.aborted) return;
    void Play(true);
    OnGesture(() => void Play(IsMuted()), signal);
  });
}
