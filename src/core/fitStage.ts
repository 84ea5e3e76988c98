import { Clamp } from '../common/numbers';
import type { StageView } from '../protocol/frameMessages';
import { IsDesktopLayout, type LayoutID, Ui } from '../protocol/layouts';

const DESIGN_RATE = 1920 / 1080;
/** The part of the window that the bottom bar of the MIUI browser leaves free. */
const MIUI_HEIGHT = 0.85;

interface Screen {
  width: number;
  height: number;
  bMobile: boolean;
  bMiui?: boolean;
}

interface StageFit extends StageView {
  top: number;
  left: number;
}

/** The stage's long side over its short one: a phone's own ratio within bounds, else the design's. */
function Rate(ui: LayoutID, width: number, height: number, bMobile: boolean): number {
  if (ui === Ui.Square) return 1;
  if (!bMobile) return DESIGN_RATE;
  return width < height ? Clamp(height / width, 1.6, 2) : Clamp(width / height, 16 / 9, 2);
}

/** The largest stage of the layout's shape that fits the window, centred. */
export function FitStage(ui: LayoutID, screen: Screen): StageFit {
  const bFixedLandscape = IsDesktopLayout(ui);
  const bRotate90 = bFixedLandscape && screen.bMobile && screen.width < screen.height;
  const W = screen.width;
  const H = screen.bMiui && !bRotate90 ? screen.height * MIUI_HEIGHT : screen.height;
  const rate = Rate(ui, W, H, screen.bMobile);
  const aspect = bFixedLandscape || W > H ? rate : 1 / rate;
  const fullHeightWidth = Math.round(H * aspect);
  const [width, height] = W < fullHeightWidth ? [W, Math.round(W / aspect)] : [fullHeightWidth, H];
  if (!bRotate90)
    return { width, height, top: (H - height) / 2, left: (W - width) / 2, bPortrait: width < height, bRotate90 };

  // The body is turned about its top-left corner, so the stage lies above it and along the window's height.
  const long = Math.min(width * rate, H);
  const short = Math.min(width, long / rate);
  return {
    width: long,
    height: short,
    top: -short - (W - short) / 2,
    left: (H - long) / 2,
    bPortrait: false,
    bRotate90,
  };
}
