import { type Geometry, GetGeometry } from '../../common/appearance';
import type { Child } from '../../common/jsx';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerHandlers } from '../../protocol/serverMessage';
import type { Board } from '../../roads/Board';
import { IconButton } from '../../ui/IconButton';
import { SetShown } from '../../ui/tapShield';
import { Layout } from '../layouts';
import { IsOn, SetPressed } from '../marks';
import { sidePanels } from '../sidePanels';
import { GOOD_ROAD_PANEL } from '../sideTools/goodroad/ui_goodroad';
import { slots } from '../slots';
import { type CounterOptions, RoadCounters } from './RoadCounters';
import { RoadModule } from './RoadModule';
import { TabbedViews, Tabs, type View } from './TabbedViews';

/**
 * About how many square columns of a six-row road a card table's strip holds beside tabs and counters:
 * "compact" 11 (the layouts of that name), "narrow" 17 to 30 (a phone), "wide" 45 to 55 (a desktop).
 */
export type RoadSize = 'compact' | 'narrow' | 'wide';

export interface RoadSetting {
  size: RoadSize;
  /** In the layouts whose `roadViews` have "zoom", a tap on `road` lays `Enlarged` over the whole strip. */
  Zoomable(buttonID: string, road: Board, Enlarged: () => Board): Board;
}

/** The boards of a room, which are built anew for every layout and orientation. */
interface RoadOptions {
  /** What is always in sight: one board, or several views with a tab each. */
  Strip(setting: RoadSetting): Board | readonly View[];
  /** The views of a panel that a button opens over the room, and that closes for the deal. */
  Views?(setting: RoadSetting): readonly View[];
  Counters?(size: RoadSize): CounterOptions | undefined;
}

function CurrentSize(): RoadSize {
  if (Layout().bCompactRoads) return 'compact';
  return GetGeometry() === 'desktop' ? 'wide' : 'narrow';
}

/** A table's past results on any game's boards: a strip with its tabs and counters, and a panel of further views. */
export class RoadPanel extends RoadModule {
  private boards: Board[] = [];
  private builtFor?: Geometry;
  private strip?: HTMLElement;
  private panel?: HTMLElement;
  private readonly stripTabs = new Tabs();
  private readonly panelTabs = new Tabs();
  private readonly button: HTMLElement = (
    <IconButton
      id="cardroad_btn"
      icon="chart"
      name="room_statistics"
      onClick={WithSound(Effect.Button, () => this.SetHistoryDisplay(IsOn(this.button)))}
    />
  );

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableStage]: ({ gameStage }) => gameStage === Stage.Dealing && this.SetHistoryDisplay(true),
  };

  constructor(private readonly options: RoadOptions) {
    super();
    sidePanels.openFunArr.push(() => this.SetHistoryDisplay(true));
  }

  Init(): void {
    const setting: RoadSetting = { size: CurrentSize(), Zoomable: (...road) => this.Zoomable(...road) };
    const shown = this.options.Strip(setting);
    const views = this.options.Views?.(setting) ?? [];
    const counterOptions = this.options.Counters?.(setting.size);
    const counters = counterOptions && RoadCounters(counterOptions);
    const [roads, tabs] = 'element' in shown ? [shown] : this.stripTabs.Build(shown);

    this.builtFor = GetGeometry();
    this.zoom.Close();
    this.strip?.remove();
    this.panel?.remove();
    this.boards = [roads];
    this.panel = undefined;
    if (counters) this.boards.push(counters);
    if (views.length > 0) {
      const tabbed = TabbedViews(views, this.panelTabs);
      this.boards.push(tabbed);
      this.panel = this.Panel(tabbed.element);
      slots.overlay.prepend(this.panel);
    }
    this.strip = (
      <div class="road-strip">
        {counters || tabs ? (
          <div class={['road-panel', setting.size === 'compact' && 'compact']}>
            <div class="road-field">{roads.element}</div>
            {counters?.element}
            {tabs && <div class="road-tabs">{tabs}</div>}
          </div>
        ) : (
          roads.element
        )}
        {this.panel && this.button}
        {this.zoom.element}
      </div>
    );
    slots.roads.prepend(this.strip);
  }

  override Reset(): void {
    this.SetHistoryDisplay(true);
    super.Reset();
  }

  ResponsiveView(): void {
    if (this.builtFor === GetGeometry()) return;
    this.Init();
    this.Draw();
  }

  /** True closes the panel, false opens it. */
  SetHistoryDisplay(bClose: boolean): void {
    if (!this.panel) return;
    SetShown(this.panel, !bClose);
    SetPressed(this.button, !bClose);
    if (!bClose) sidePanels.Close(GOOD_ROAD_PANEL);
  }

  protected Draw(): void {
    for (const board of this.boards) board.Draw(this.history);
  }

  private Zoomable(buttonID: string, road: Board, Enlarged: () => Board): Board {
    if (!Layout().roadViews.includes('zoom')) return road;
    const element = (
      <div class="road-field">
        {road.element}
        {this.zoom.Spot(buttonID, Enlarged)}
      </div>
    );
    return { element, Draw: (history) => road.Draw(history) };
  }

  private Panel(views: Child): HTMLElement {
    return (
      <section id="totale_cardrooad_box" class={['room-panel', IsOn(this.button) && 'on']}>
        <Text id="room_statistics" class="sr" />
        {views}
        <IconButton
          id="cardroad_close_btn"
          icon="close"
          name="close"
          onClick={WithSound(Effect.Close, () => this.SetHistoryDisplay(true))}
        />
      </section>
    );
  }
}
