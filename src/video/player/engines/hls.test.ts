// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { MakeHlsEngine } from './hls';

test('a volume of 0 mutes the element, and the tap that frees its sound does not undo that', async () => {
  const video = document.createElement('video');
  let bTapped = false;
  video.play = async () => {
    // Imitates a browser that refuses to play with sound until the user has tapped.
    if (!bTapped && !video.muted) throw new DOMException('', 'NotAllowedError');
  };
  const engine = MakeHlsEngine(video, false);
  engine.Start('https://a.test/live1/720p.m3u8', { OnPlaying() {}, OnError() {} }, new AbortController().signal);
  await vi.waitFor(() => expect(video.muted).toBe(true));

  // The refused start has muted the element already; this call makes silence the chosen state,
  // which the tap must respect.
  engine.SetVolume(0);
  bTapped = true;
  window.dispatchEvent(new Event('click'));
  expect(video.muted).toBe(true);
  // Leaving 0 starts playback again, now allowed with sound.
  engine.SetVolume(0.5);
  expect(video.muted).toBe(false);
  engine.SetVolume(0);
  expect(video.muted).toBe(true);
});
