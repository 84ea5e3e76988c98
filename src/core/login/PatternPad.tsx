/*
 * Turns one pointer stroke over a grid of points into a pattern and asks the owner's callback to
 * judge it. A press on a point starts the stroke, moves extend `pointOrder`, and the release moves
 * `state` to accepted or refused. Every step ends in `Draw`, which paints from `state` and
 * `pointOrder`, so both must be set before it runs. A new stroke starts only from idle, to which
 * `Reset` leads back.
 */
import { CapturePointer } from '../../common/CapturePointer';
import { Fill } from '../../common/jsx';
import { Range } from '../../common/numbers';
import { Column, ExtendPattern, PatternText, pwdLength, Row, SIDE } from './pattern';

// In cells of the grid, so the pad draws and hits alike at any size.
const RADIUS = 0.27;
/**
 * A refused drawing stays visible this long, and presses are ignored meanwhile.
 */
const REFUSAL_MS = 1000;

type Position = { x: number; y: number };

const points = Range(0, SIDE * SIDE - 1);
/**
 * The view box gives each cell one unit, so adding 0.5 lands in the middle of the cell.
 */
const Centre = (point: number): Position => ({ x: Column(point) + 0.5, y: Row(point) + 0.5 });

/** The 3 × 3 pad on which a pattern is set, and drawn again to log in. */
export class PatternPad {
  readonly element = (
    <svg
      id="canvasPattern"
      class="pattern-pad"
      viewBox={`0 0 ${SIDE} ${SIDE}`}
      onPointerdown={(event) => this.OnStart(event)}
      onPointermove={(event) => this.OnMove(event)}
      onPointerup={() => this.OnEnd()}
      onPointercancel={() => this.state === 'drawing' && this.Reset()}
    />
  );
  private state: 'idle' | 'drawing' | 'accepted' | 'refused' = 'idle';
  private pointOrder: readonly number[] = [];
  private clearTimer = 0;

  /** `InputPassword` judges each drawing that is long enough. An accepted one stays until `Reset`. */
  constructor(private readonly InputPassword: (pattern: string) => boolean) {
    this.Draw();
  }

  Reset(): void {
    // Without this, the timer of an earlier refusal could wipe a stroke begun after an early
    // reset.
    clearTimeout(this.clearTimer);
    this.state = 'idle';
    this.pointOrder = [];
    this.Draw();
  }

  private OnStart(event: PointerEvent): void {
    if (this.state !== 'idle') return;
    this.Touch(this.Locate(event));
    // A press between the points leaves the pad idle, so the moves and the release that follow do
    // nothing.
    if (this.pointOrder.length === 0) return;
    this.state = 'drawing';
    CapturePointer(this.element, event);
    this.Draw();
  }

  private OnMove(event: PointerEvent): void {
    if (this.state !== 'drawing') return;
    const finger = this.Locate(event);
    this.Touch(finger);
    // The loose line to the finger goes once no point is left to join.
    this.Draw(this.pointOrder.length < points.length ? finger : undefined);
  }

  private OnEnd(): void {
    if (this.state !== 'drawing') return;
    // Too short a stroke is refused without calling `InputPassword`. The state is set after that
    // call returns, so a `Reset` made inside it would be overwritten.
    const bAccepted = this.pointOrder.length >= pwdLength && this.InputPassword(PatternText(this.pointOrder));
    this.state = bAccepted ? 'accepted' : 'refused';
    if (!bAccepted) this.clearTimer = window.setTimeout(() => this.Reset(), REFUSAL_MS);
    this.Draw();
  }

  private Locate({ clientX, clientY }: PointerEvent): Position {
    // The inverse matrix takes screen pixels back to grid cells, whatever the pad's size or place
    // on the page.
    const toGrid = (this.element as Element as SVGSVGElement).getScreenCTM()?.inverse();
    return new DOMPoint(clientX, clientY).matrixTransform(toGrid);
  }

  private Touch({ x, y }: Position): void {
    // The larger of the two offsets counts, so the hit area is a square. Around a centre at (0.5,
    // 0.5), a finger at (0.7, 0.6) is 0.2 off and hits, while (0.8, 0.5) is 0.3 off and misses. As
    // the radius is below 0.5, no two squares overlap.
    const hit = points.find((point) => Math.max(Math.abs(Centre(point).x - x), Math.abs(Centre(point).y - y)) < RADIUS);
    if (hit !== undefined) this.pointOrder = ExtendPattern(this.pointOrder, hit);
  }

  private Draw(finger?: Position): void {
    const chosen = this.pointOrder.map(Centre);
    const trace = finger ? [...chosen, finger] : chosen;
    this.element.dataset.state = this.state;
    // Later shapes paint over earlier ones, so the line covers the idle dots and the chosen points
    // lie on top of it.
    Fill(
      this.element,
      points.map(Centre).map(({ x, y }) => <circle class="idle" cx={x} cy={y} r={RADIUS / 2} />),
      <polyline points={trace.map(({ x, y }) => `${x},${y}`).join(' ')} />,
      chosen.map(({ x, y }) => [
        <circle class="ring" cx={x} cy={y} r={RADIUS} />,
        <circle cx={x} cy={y} r={RADIUS / 2} />,
      ]),
    );
  }
}
