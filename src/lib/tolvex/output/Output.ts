import type { Geometry, Planes } from '../decoder/geometry';

/** A way of drawing on the player's canvas. */
export interface Output {
  /** Once, after the canvas has been given the picture's size. */
  setUp(geometry: Geometry): void;
  renderFrame(planes: Planes, geometry: Geometry): void;
  /** A bar that fills the canvas from the bottom; `share` is 0 to 1. Only before `setUp`. */
  updateLoader(share: number): void;
}
