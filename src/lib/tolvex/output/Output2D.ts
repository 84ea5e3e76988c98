/*
 * Converts each decoded picture to RGBA on the CPU and paints it in one call. setUp creates the
 * single image that later frames overwrite, so a frame that comes before it is dropped. Without a
 * 2D context nothing is drawn.
 */
import type { Geometry, Planes } from '../decoder/geometry';
import type { Output } from './Output';

/** Converts on the processor and puts the pixels on a 2D canvas. */
export class Output2D implements Output {
  private readonly canvasContext: CanvasRenderingContext2D | null;
  private currentRGBA?: ImageData;

  constructor(private readonly canvas: HTMLCanvasElement) {
    this.canvasContext = canvas.getContext('2d');
  }

  setUp({ width, height }: Geometry): void {
    this.currentRGBA = this.canvasContext?.createImageData(width, height);
    // A new ImageData is transparent black and the conversion writes only three of each four
    // bytes, so the opacity has to come from here.
    this.currentRGBA?.data.fill(255);
  }

  renderFrame(planes: Planes, geometry: Geometry): void {
    if (!this.currentRGBA) return;
    YCbCrToRGBA(planes, geometry, this.currentRGBA.data);
    this.canvasContext?.putImageData(this.currentRGBA, 0, 0);
  }

  updateLoader(share: number): void {
    const context = this.canvasContext;
    if (!context) return;
    const { width, height } = this.canvas;
    context.fillStyle = '#222';
    context.fillRect(0, 0, width, height);
    context.fillStyle = '#fff';
    context.fillRect(0, height * (1 - share), width, height * share);
  }
}

/** Works in groups of 2 x 2 pixels, which share their colour. Alpha is left alone. */
function YCbCrToRGBA({ Y, Cb, Cr }: Planes, geometry: Geometry, rgba: Uint8ClampedArray): void {
  const { width, height, codedWidth, halfWidth } = geometry;
  for (let row = 0; row < height >> 1; row++) {
    for (let column = 0; column < width >> 1; column++) {
      const cb = Cb[row * halfWidth + column] ?? 0;
      const cr = Cr[row * halfWidth + column] ?? 0;
      // Neutral chroma gives an offset of 0: for cr = 128 that is 128 + 51 - 179. For cr = 255 red
      // is 178, and sums outside 0 to 255 are clamped by the array.
      const red = cr + ((cr * 103) >> 8) - 179;
      const green = ((cb * 88) >> 8) - 44 + ((cr * 183) >> 8) - 91;
      const blue = cb + ((cb * 198) >> 8) - 227;
      for (let corner = 0; corner < 4; corner++) {
        const y = row * 2 + (corner >> 1);
        const x = column * 2 + (corner & 1);
        // Luma rows are codedWidth apart, but image rows are width apart.
        const luma = Y[y * codedWidth + x] ?? 0;
        const pixel = (y * width + x) * 4;
        rgba[pixel] = luma + red;
        rgba[pixel + 1] = luma - green;
        rgba[pixel + 2] = luma + blue;
      }
    }
  }
}
