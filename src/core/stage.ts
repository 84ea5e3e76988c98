import { ApplyAppearance, GetGeometry } from '../common/appearance';
import { bMobile } from '../common/device';
import { session, view } from '../common/session';
import { Notify } from './features';
import { FitStage } from './fitStage';
import { frames } from './frames';

/** Keeps the stage fitted to the window. */
class Stage {
  /** Off while a text field has the focus. */
  bScaling = true;
  private fitted = '';

  /** Costs nothing while the window and the layout are as they were. */
  Scaling(bForce = false): void {
    const { innerWidth: width, innerHeight: height } = window;
    const key = `${width} ${height} ${session.ui}`;
    // An iPhone that is zoomed in gives the size of the part in sight.
    const bZoomed = bMobile && (window.visualViewport?.scale ?? 1) > 1.01;
    if (!bForce && (!this.bScaling || bZoomed || key === this.fitted)) return;
    this.fitted = key;

    const root = document.documentElement;
    const before = root.dataset.geometry;
    const { top, left, ...stage } = FitStage(session.ui, {
      width,
      height,
      bMobile,
      bMiui: navigator.userAgent.includes('MiuiBrowser'),
    });
    Object.assign(view, stage);
    for (const [name, length] of Object.entries({ top, left, width: view.width, height: view.height })) {
      root.style.setProperty(`--stage-${name}`, `${length}px`);
    }
    root.style.height = `${1.3 * view.height}px`;
    root.classList.toggle('swipes', bMobile && !view.bRotate90);
    root.dataset.chrome = String(session.ui);
    document.body.classList.toggle('rotated', view.bRotate90);
    ApplyAppearance();

    for (const gameID of frames.LoadedIDs()) frames.Post(gameID, 'Scaling', view);
    Notify('Scaled', before !== undefined && before !== GetGeometry());
  }

  /** Phones report their new size late after a turn, so the stage is fitted several times. */
  DoResize(): void {
    const Fit = () => this.Scaling();
    Fit();
    requestAnimationFrame(Fit);
    setTimeout(Fit, 500);
    setTimeout(Fit, 1000);
  }
}

export const stage = new Stage();
