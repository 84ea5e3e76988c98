import { Text } from '../../common/Text';
import type { VideoKind } from '../../common/videoInfo';
import type { VideoPosition, VideoScaling } from '../../protocol/frameMessages';
import { kinds } from './kinds';

const PICTURE_RATIO = 16 / 9;
/** A quick start shows no loading bar: it would only flash, and drawing it holds up the first picture. */
const BAR_DELAY_MS = 400;
/** On an upright phone the picture fills the top of the stage, and the loading bar is lifted to it. */
export const UPRIGHT_TOP = -29;

/** In degrees; a desktop has none. */
export const GetOrientation = (): number | undefined => (globalThis as { orientation?: number }).orientation;
export const IsHeldUpright = (): boolean => GetOrientation() === 0;

/** A player's elements: the box that is moved about, the picture in it and the loading layer over it. */
export class Screen {
  readonly video: HTMLElement;
  private readonly box: HTMLElement;
  private readonly loading: HTMLElement;
  private barTimer?: number;
  position: VideoPosition = { xPercent: 0, yPercent: 0 };
  scaling: VideoScaling = { width: 100, height: 100 };

  /** Players of one name share a box, each kind with a picture of its own in it. */
  constructor(parent: Element, name: string, kind: VideoKind) {
    const Shared = (element: HTMLElement) =>
      parent.querySelector<HTMLElement>(`#${element.id}`) ?? parent.appendChild(element);
    const id = `${name}${kind}Video`;
    this.video =
      kinds[kind].surface === 'video' ? (
        <video id={id} autoplay playsinline disablepictureinpicture />
      ) : (
        <canvas id={id} width="1920" height="1080" />
      );
    this.box = Shared(<div id={`${name}VideoBox`} class="player-box" />);
    this.loading = Shared(<div id={`${name}VideoLoading`} class="player-loading" />);
    this.box.append(this.video);
    new ResizeObserver(() => this.FitPicture()).observe(this.box);
    this.Show('idle');
  }

  Show(state: 'idle' | 'loading' | 'playing' | 'unsupported'): void {
    if (this.box.dataset.state === state) return;
    this.box.dataset.state = state;
    this.loading.hidden = state === 'playing';
    this.loading.textContent = state === 'unsupported' ? 'Not Support' : '';
    clearTimeout(this.barTimer);
    const ShowBar = () => this.loading.replaceChildren(<i class="player-bar" />, <Text id="loading" class="sr" />);
    if (state === 'loading') this.barTimer = window.setTimeout(ShowBar, BAR_DELAY_MS);
  }

  Place(position = this.position, scaling = this.scaling): void {
    this.position = position;
    this.scaling = scaling;
    const { xPercent, yPercent, bFixLoading } = position;
    const { width, height } = scaling;
    this.box.style.transform = `translate(${xPercent}%, ${yPercent}%) scale(${width / 100}, ${height / 100})`;

    let layer = { left: xPercent, top: yPercent, width, height };
    if (bFixLoading || IsHeldUpright())
      layer = { left: 0, top: bFixLoading ? 0 : UPRIGHT_TOP, width: 100, height: 100 };
    for (const [side, percent] of Object.entries(layer)) this.loading.style.setProperty(side, `${percent}%`);

    this.FitPicture();
  }

  /** The picture fills its box from the dealer's face to the foot of the table. In a tall one it loses its sides. */
  private FitPicture(): void {
    const { offsetWidth, offsetHeight } = this.box;
    const { width, height } = this.scaling;
    if (offsetWidth === 0) return;
    const widening = Math.max(1, (PICTURE_RATIO * offsetHeight * height) / (offsetWidth * width));
    this.video.style.transform = `scale(${widening}, ${(PICTURE_RATIO * offsetHeight) / offsetWidth})`;
  }
}
