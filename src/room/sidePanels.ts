import { IsSideDocked, Layout } from './layouts';

/** Shows or hides a panel and marks its button. It is called only for a change, and makes no sound. */
type SetOpen = (bOpen: boolean) => void;

/** The panels that come back when a phone is turned on its side again. */
const returning = ['attachBet', 'changeTable', 'messenger'];

/** The room's panels of which only one is open at a time. */
class SidePanels {
  /** The name of the open panel, such as "attachBet", "changeTable" or "messenger"; empty when there is none. */
  sideOpen = '';
  /** Told whenever a panel is asked for, so that nothing is left lying over it. */
  readonly openFunArr: (() => void)[] = [];
  /** Closes the list of tip amounts, which may be open beside a panel. True if it was. */
  CloseTipList?: () => boolean;
  /** Closes the tips, whatever their form. */
  CloseTips?: () => void;
  private readonly panels = new Map<string, SetOpen>();
  /** What a docked column shows when nothing else is open. */
  private home = '';
  /** The last of the returning panels that was asked for. */
  private lastAsked = '';

  /** From a module's `Init`. The first panel with `bHome` fills a docked column. */
  Add(name: string, SetOpen: SetOpen, { bHome = false } = {}): void {
    this.panels.set(name, SetOpen);
    if (bHome) this.home ||= name;
  }

  IsOpen(name: string): boolean {
    return this.sideOpen === name;
  }

  /** Closes whichever other panel is open. */
  Open(name: string): void {
    if (!this.panels.has(name)) return;
    if (returning.includes(name)) this.lastAsked = name;
    this.Show(name);
    for (const OnOpen of this.openFunArr) OnOpen();
  }

  /** Closes a panel if it is open; without a name, whichever is. */
  Close(name = this.sideOpen): void {
    if (this.IsOpen(name)) this.Show(IsSideDocked() ? this.home : '');
  }

  Toggle(name: string): void {
    if (this.IsOpen(name)) this.Close(name);
    else this.Open(name);
  }

  /** Fills a column that has just been docked. */
  Reopen(): void {
    if (Layout().bReopensPanel && this.lastAsked) this.Open(this.lastAsked);
    else this.Close();
  }

  /** After a join. */
  Reset(): void {
    const { joinPanel, standingPanel } = Layout();
    this.lastAsked = joinPanel;
    if (joinPanel && IsSideDocked()) this.Open(joinPanel);
    else if (!standingPanel || !this.IsOpen(standingPanel)) this.Close();
  }

  /** Before the modules start for another layout. */
  Clear(): void {
    this.Show('');
    this.panels.clear();
    this.home = '';
    this.lastAsked = '';
  }

  private Show(name: string): void {
    const last = this.sideOpen;
    if (name === last) return;
    this.sideOpen = name;
    this.panels.get(last)?.(false);
    this.panels.get(name)?.(true);
  }
}

export const sidePanels = new SidePanels();
