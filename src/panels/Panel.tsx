import type { Child } from '../common/jsx';
import { ShowMessage } from '../common/messages';
import { Effect, PlaySound } from '../common/sounds';
import { extendContainer } from '../core/containers';
import type { Feature } from '../core/features';
import { LOGIN_PAGE } from '../protocol/gameID';
import { Dialog, IsOpen, SetOpen } from '../ui/Dialog';

interface Options extends Omit<Parameters<typeof Dialog>[0], 'onClose' | 'children'> {
  body: Child;
  /** Runs however the panel came to close. */
  OnClosed?: () => void;
  /** "CloseUI" leaves it open. */
  bOutlastsCloseUI?: boolean;
  /** It is only hidden when it closes, so that a frame in it keeps its page. */
  bStaysInPage?: boolean;
  /** What the player's closing it sounds like. */
  closeSound?: string;
}

const openPanels = new Set<Panel>();

/** A dialog of the top window. It is in the page only while it is open, so the one opened last lies on top. */
export class Panel {
  readonly element: HTMLElement;
  readonly bOutlastsCloseUI: boolean;
  private readonly OnClosed?: () => void;
  private readonly bStaysInPage: boolean;
  private opener: Element | null = null;

  constructor({
    body,
    OnClosed,
    bOutlastsCloseUI = false,
    bStaysInPage = false,
    closeSound = Effect.Close,
    ...dialog
  }: Options) {
    this.bStaysInPage = bStaysInPage;
    this.OnClosed = OnClosed;
    this.bOutlastsCloseUI = bOutlastsCloseUI;
    const Dismiss = () => {
      PlaySound(closeSound);
      this.Close();
    };
    this.element = Dialog({ ...dialog, onClose: Dismiss, children: body });
  }

  get bOpen(): boolean {
    return IsOpen(this.element);
  }

  /** Silent: the control that opens a panel makes the sound. */
  Open(): void {
    if (this.bOpen) return;
    this.opener = document.activeElement;
    openPanels.add(this);
    if (!this.element.isConnected) extendContainer.append(this.element);
    SetOpen(this.element, true);
  }

  Close(): void {
    if (!this.bOpen) return;
    openPanels.delete(this);
    const bHadFocus = this.element.contains(document.activeElement);
    SetOpen(this.element, false);
    if (bHadFocus && this.opener instanceof HTMLElement) this.opener.focus({ preventScroll: true });
    if (!this.bStaysInPage) this.element.remove();
    this.OnClosed?.();
  }
}

export const panelsFeature: Feature = {
  PlaceChanged(gameID) {
    if (gameID === LOGIN_PAGE) for (const panel of openPanels) panel.Close();
  },
  frameMessages: {
    CloseUI(call) {
      for (const panel of openPanels) if (!panel.bOutlastsCloseUI) panel.Close();
      if (call && openPanels.size > 0) ShowMessage('text_blackJack_turn');
    },
  },
};
