import { CapturePointer } from '../../../common/CapturePointer';
import { GetRandom } from '../../../common/numbers';

const WIDTH = 500;
const HEIGHT = 700;
/** How far the held point must travel, as a share of the card's span that way, for the card to fall open. */
const OPEN_AT = 0.9;
const AUTO_TIME = 2200;
/** Further than any point of the card. */
const FAR = 2000;

interface Point {
  x: number;
  y: number;
}

interface Pictures {
  back: CanvasImageSource;
  /** The face as a lifted edge shows it: without the indexes that would give it away. */
  edge: CanvasImageSource;
  face: CanvasImageSource;
}

const centre = { x: WIDTH / 2, y: HEIGHT / 2 };
/** Where a card can be held: its corners and the middles of its edges. */
const grips = [0, centre.y, HEIGHT]
  .flatMap((y) => [0, centre.x, WIDTH].map((x) => ({ x, y })))
  .filter(({ x, y }) => x !== centre.x || y !== centre.y);
const edgeGrips = grips.filter(({ x, y }) => x === centre.x || y === centre.y);

const Distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** A face-down card that folds back from where it is held. */
export class PageTurn {
  private readonly canvas = (<canvas width={WIDTH} height={HEIGHT} />) as HTMLCanvasElement;
  readonly element = <div class="page-turn">{this.canvas}</div>;
  private readonly context = this.canvas.getContext('2d');
  private hold?: { grip: Point; start: Point };
  private bOpen = false;

  constructor(
    private readonly pictures: Pictures,
    bByHand: boolean,
  ) {
    this.Lay(pictures.back);
    if (!bByHand) return;
    this.element.classList.add('by-hand');
    this.canvas.addEventListener('pointerdown', (event) => this.Grab(event));
    this.canvas.addEventListener('pointermove', (event) => this.Drag(event));
    this.canvas.addEventListener('lostpointercapture', () => this.LetGo());
  }

  /** Turns the card from one of its edges; settles when it lies open or the squeeze has ended. */
  AutoTurn(ended: AbortSignal): Promise<void> {
    const grip = edgeGrips[GetRandom(edgeGrips.length)] ?? centre;
    const start = performance.now();
    return new Promise((resolve) => {
      const Step = () => {
        const way = (2 * (performance.now() - start)) / AUTO_TIME;
        this.Pull(grip, { x: grip.x + (centre.x - grip.x) * way, y: grip.y + (centre.y - grip.y) * way });
        if (this.bOpen || ended.aborted) resolve();
        else requestAnimationFrame(Step);
      };
      Step();
    });
  }

  private PointOf({ offsetX, offsetY }: PointerEvent): Point {
    return { x: (offsetX * WIDTH) / this.canvas.clientWidth, y: (offsetY * HEIGHT) / this.canvas.clientHeight };
  }

  private Grab(event: PointerEvent): void {
    const start = this.PointOf(event);
    const grip = grips.reduce((best, each) => (Distance(each, start) < Distance(best, start) ? each : best));
    this.hold = { grip, start };
    CapturePointer(this.canvas, event);
    this.element.classList.remove('by-hand');
  }

  private Drag(event: PointerEvent): void {
    if (!this.hold) return;
    const { grip, start } = this.hold;
    const { x, y } = this.PointOf(event);
    this.Pull(grip, { x: grip.x + x - start.x, y: grip.y + y - start.y });
  }

  private LetGo(): void {
    this.hold = undefined;
    if (!this.bOpen) this.Lay(this.pictures.back);
  }

  private Pull(grip: Point, to: Point): void {
    if (this.bOpen) return;
    const span = 2 * Distance(grip, centre);
    const inwards = (2 * ((to.x - grip.x) * (centre.x - grip.x) + (to.y - grip.y) * (centre.y - grip.y))) / span;
    this.bOpen = inwards >= OPEN_AT * Math.min(span, HEIGHT);
    this.element.classList.toggle('open', this.bOpen);
    if (this.bOpen) this.Lay(this.pictures.face);
    else if (inwards > 1) this.Fold(grip, to);
    else this.Lay(this.pictures.back);
  }

  private Lay(picture: CanvasImageSource): void {
    this.context?.clearRect(0, 0, WIDTH, HEIGHT);
    this.context?.drawImage(picture, 0, 0, WIDTH, HEIGHT);
  }

  /** The crease lies halfway between the held point's place and where it is now, square to the pull. */
  private Fold(grip: Point, to: Point): void {
    const { context } = this;
    if (!context) return;
    // In the crease's own frame the crease is the y axis, and the card still lies where x is positive.
    const crease = new DOMMatrix()
      .translate((grip.x + to.x) / 2, (grip.y + to.y) / 2)
      .rotateFromVector(to.x - grip.x, to.y - grip.y);
    context.clearRect(0, 0, WIDTH, HEIGHT);
    context.save();
    context.setTransform(crease);
    context.beginPath();
    context.rect(0, -FAR, FAR, 2 * FAR);
    context.clip();
    context.resetTransform();
    context.drawImage(this.pictures.back, 0, 0, WIDTH, HEIGHT);

    // Mirrored in the crease, and mirrored once more for being the underside.
    context.setTransform(crease.flipX().multiply(crease.inverse()).translate(WIDTH, 0).flipX());
    context.shadowColor = '#000a';
    context.shadowBlur = 30;
    context.drawImage(this.pictures.edge, 0, 0, WIDTH, HEIGHT);

    context.setTransform(crease);
    const shade = context.createLinearGradient(0, 0, 50, 0);
    shade.addColorStop(0, '#0005');
    shade.addColorStop(1, '#0000');
    context.shadowBlur = 0;
    context.globalCompositeOperation = 'source-atop';
    context.fillStyle = shade;
    context.fillRect(0, -FAR, 50, 2 * FAR);
    context.restore();
  }
}
