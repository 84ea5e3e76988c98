const MAX_LAG_SECONDS = 1.5;

/** Keeps the picture close behind the newest data. */
export function TrimLatency(video: Pick<HTMLVideoElement, 'buffered' | 'currentTime'>): void {
  const { buffered } = video;
  if (buffered.length === 0) return;
  const target = buffered.end(0) - MAX_LAG_SECONDS;
  if (target >= video.currentTime) video.currentTime = target;
}
