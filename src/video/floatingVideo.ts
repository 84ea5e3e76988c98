import { CapturePointer } from '../common/CapturePointer';
import { PostToTop } from '../common/frames';
import { Clamp } from '../common/numbers';
import { view } from '../common/session';
import { videoContainer } from '../core/containers';
import { frames } from '../core/frames';
import { main } from '../core/main';
import type { VideoPosition, VideoScaling } from '../protocol/frameMessages';
import { VideoStatus } from '../protocol/videoStatus';
import { main_ui_video } from './main_ui_video';

const TAP_MS = 200;
/** In percent of the stage: how much of the video a drag leaves on it, and the least size that a pinch leaves. */
const MARGIN = 15;
const MIN_SIZE = 10;

/** In pixels from the stage's corner. */
interface Point {
  x: number;
  y: number;
}

interface Gesture {
  startTime: number;
  startInfo: VideoPosition & VideoScaling;
  startMove: Point;
  /** Between the fingers, once there are two. */
  startDistance?: number;
  /** Where each finger is, by pointer id. */
  pointers: Map<number, Point>;
}

const GetDistance = (p: Point, q: Point) => Math.hypot(p.x - q.x, p.y - q.y);
const GetMidpoint = (p: Point, q: Point): Point => ({ x: (p.x + q.x) / 2, y: (p.y + q.y) / 2 });

function OnStage({ clientX, clientY }: PointerEvent): Point {
  const { left, top, right } = videoContainer.getBoundingClientRect();
  return view.bRotate90 ? { x: clientY - top, y: right - clientX } : { x: clientX - left, y: clientY - top };
}

/** The video lifted over the room: one finger drags it, two resize it, and a tap puts it back. */
class FloatingVideo {
  private gesture?: Gesture;

  VideoFloat(bFloat: boolean): void {
    videoContainer.classList.toggle('video_float', bFloat);
    videoContainer.classList.toggle('video_drop', !bFloat);
  }

  AddVideoMouseEvent(): void {
    videoContainer.addEventListener('pointerdown', (event) => this.VideoMouseStart(event));
    videoContainer.addEventListener('pointermove', (event) => this.VideoMouseMove(event));
    videoContainer.addEventListener('pointerup', () => this.VideoMouseEnd());
    videoContainer.addEventListener('pointercancel', () => this.VideoMouseEnd());
    // Once the video is back under the room, the click that a tap leaves behind would land on a bet area.
    videoContainer.addEventListener('touchend', (event) => event.cancelable && event.preventDefault());
  }

  private VideoMouseStart(event: PointerEvent): void {
    const screen = main_ui_video.player?.current.screen;
    if (!screen) return;
    event.preventDefault();
    // Otherwise the room's frame would take the pointer as soon as it slips off the video.
    CapturePointer(videoContainer, event);
    videoContainer.classList.add('dragging');
    const point = OnStage(event);
    const startInfo = { ...screen.position, ...screen.scaling };
    this.gesture ??= { startTime: Date.now(), startInfo, startMove: point, pointers: new Map() };
    const { pointers } = this.gesture;
    pointers.set(event.pointerId, point);
    const [first, second] = pointers.values();
    if (first && second) this.gesture.startDistance ??= Math.max(1, GetDistance(first, second));
  }

  private VideoMouseMove(event: PointerEvent): void {
    const { player } = main_ui_video;
    if (!this.gesture?.pointers.has(event.pointerId)) return;
    const { startInfo, startMove, startDistance, pointers } = this.gesture;
    const point = OnStage(event);
    pointers.set(event.pointerId, point);
    const [first, second] = pointers.values();
    const X = (pixels: number) => (pixels / view.width) * 100;
    const Y = (pixels: number) => (pixels / view.height) * 100;

    if (first && second && startDistance) {
      const factor = GetDistance(first, second) / startDistance;
      const width = Math.max(MIN_SIZE, startInfo.width * factor);
      const height = Math.max(MIN_SIZE, startInfo.height * factor);
      const middle = GetMidpoint(first, second);
      player?.Scaling({ width, height });
      player?.Position({ xPercent: X(middle.x) - width / 2, yPercent: Y(middle.y) - height / 2 });
    } else {
      player?.Position({
        xPercent: Clamp(startInfo.xPercent + X(point.x - startMove.x), MARGIN - startInfo.width, 100 - MARGIN),
        yPercent: Clamp(startInfo.yPercent + Y(point.y - startMove.y), MARGIN - startInfo.height, 100 - MARGIN),
      });
    }
  }

  private VideoMouseEnd(): void {
    const { gesture } = this;
    this.gesture = undefined;
    videoContainer.classList.remove('dragging');
    if (!gesture || gesture.startDistance || Date.now() - gesture.startTime > TAP_MS) return;
    PostToTop('ChangeStatus', { gameID: main.nowGameID, status: VideoStatus.Docked });
    PostToTop('VideoFloat', { bFloat: false });
    frames.Post(main.nowGameID, 'CancelVideoFloat');
  }
}

export const floatingVideo = new FloatingVideo();
