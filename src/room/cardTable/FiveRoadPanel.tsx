/*
 * Draws a game's roads, shoe counters and ask buttons from one shared history. The roads, counters
 * and buttons are built once, in the constructor; each `Init` wraps the same elements in a fresh
 * panel, with the spots that the layout offers. `ResponsiveView` then picks the columns, and has
 * to follow `Init` because it writes to the field and the panel made there. With `bGoodRoads`,
 * road history also goes on to the top window.
 */
import { PostToTop } from '../../common/frames';
import { view } from '../../common/session';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { AfterVideo } from '../../frame/delays';
import { Protocol } from '../../protocol/protocol';
import type { ServerMessage } from '../../protocol/serverMessage';
import { AskMarks } from '../../roads/AskMarks';
import type { Board } from '../../roads/Board';
import type { RoadFamily, Side } from '../../roads/families';
import { type RoadLayout, RoadSet } from '../../roads/RoadSet';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { Layout } from '../layouts';
import { IsOn, SetPressed } from '../marks';
import { type CounterOptions, RoadCounters } from '../roads/RoadCounters';
import { RoadModule } from '../roads/RoadModule';
import { RoadSpot } from '../roads/ZoomBox';
import { slots } from '../slots';
import { CurrentRoads, DerivedRoads } from './roadLayouts';

const ids = {
  bead: 'cardroad-box-small-big',
  big: 'cardroad-box-small-zhu',
  eye: 'cardroad-box-small-eye',
  small: 'cardroad-box-small-small',
  cockroach: 'cardroad-box-small-jia',
};

interface Ask {
  side: Side;
  id: string;
  text: TextID;
  /**
   * Of a "hue-" class.
   */
  tone: string;
}

interface RoadOptions extends CounterOptions {
  family: RoadFamily;
  asks?: readonly Ask[];
  /** The roads and their columns in the present layout; baccarat's unless given. */
  Roads?(): RoadLayout;
  /** The beads are those of the road that carries the winner's points. */
  bPoints?: boolean;
  /** Each mark names the rounds that it stands for. */
  bRounds?: boolean;
  /** Tells the top window of each table's good road as the video reaches it. */
  bGoodRoads?: boolean;
}

/** The five roads of a two-sided game, with the shoe's counters and the ask buttons. */
export class FiveRoadPanel extends RoadModule {
  /**
   * Set by the derived roads' button and read by `ResponsiveView`.
   */
  private bDerivedOnly = false;
  private element?: HTMLElement;
  private readonly roads: RoadSet;
  /**
   * One for each ask button, added by `AskButton` while the constructor runs; empty for a game
   * without `asks`.
   */
  private readonly marks: AskMarks[] = [];
  private readonly counters: Board;
  private readonly asks?: HTMLElement;

  constructor(private readonly options: RoadOptions) {
    super();
    this.roads = new RoadSet(options.family, {}, { bPoints: options.bPoints, bRounds: options.bRounds, ids });
    this.counters = RoadCounters(options);
    this.asks = options.asks && <div class="road-asks">{options.asks.map((ask) => this.AskButton(ask))}</div>;
  }

  Init(): void {
    // A layout without the "derived" view has no button to turn this off, so it must not outlast
    // the old one.
    this.bDerivedOnly = false;
    const { roadViews } = Layout();
    const sheet = <div class="road-field">{this.roads.element}</div>;
    if (roadViews.includes('zoom')) {
      sheet.append(
        this.zoom.Spot('big_zoom_btn', () => this.Enlarged('bead')),
        this.zoom.Spot('zhu_zoom_btn', () => this.Enlarged('big')),
      );
    }
    // The pressed look follows what `toggle` returns. The class sits on this sheet, so the next
    // `Init` starts without it.
    if (roadViews.includes('points') && this.options.bPoints) {
      sheet.append(
        RoadSpot('points_switch_btn', 6526, (button) => SetPressed(button, sheet.classList.toggle('points'))),
      );
    }
    if (roadViews.includes('derived')) {
      sheet.append(RoadSpot('three_zoom_btn', 'room_zoom_road', (button) => this.ToggleDerived(button)));
    }
    this.zoom.Close();
    this.element = (
      <div class="road-panel">
        {sheet}
        {this.counters.element}
        {this.asks}
        {this.zoom.element}
      </div>
    );
    slots.roads.prepend(this.element);
  }

  ResponsiveView(): void {
    const layout = this.bDerivedOnly ? DerivedRoads() : (this.options.Roads ?? CurrentRoads)();
    this.roads.SetLayout(layout);
    // The spots lie on the same tracks as the roads.
    const { element } = this.roads;
    // A custom property reaches only descendants, and the spots are the roads' siblings, so their
    // common parent needs a copy. It is read after `SetLayout` to pick up any change made there.
    element.parentElement?.style.setProperty('--tracks', element.style.getPropertyValue('--tracks'));
    this.element?.classList.toggle('compact', !layout.eye);
  }

  override SetDataFromServer(message: ServerMessage): void {
    super.SetDataFromServer(message);
    const { protocol, data } = message;
    const { gameID, groupID, historyData } = data;
    if (!this.options.bGoodRoads || protocol !== Protocol.RoadHistory) return;
    // Any table of this game counts, not just the joined one.
    if (gameID !== gData.myGameID || groupID === undefined) return;
    // The table's type is looked up once the video has caught up, with the message and then 0 to
    // fall back on; the road's status stays the one that came with this message.
    AfterVideo(() => {
      const { groupType = 0 } = gData.GetGroup(gameID, groupID) ?? data;
      PostToTop('UpdateGoodRoad', { gameID, groupID, groupType, goodRoadType: historyData?.historyStatus ?? 0 });
    });
  }

  protected Draw(): void {
    for (const board of [this.roads, this.counters, ...this.marks]) board.Draw(this.history);
  }

  private AskButton({ side, id, text, tone }: Ask) {
    const marks = new AskMarks(this.options.family, side);
    this.marks.push(marks);
    return (
      <button
        type="button"
        id={id}
        class={['road-ask', `hue-${tone}`]}
        onClick={WithSound(Effect.AskRoad, () => this.roads.Ask(side))}
      >
        <Text id={text} />
        {marks.element}
      </button>
    );
  }

  private Enlarged(kind: 'bead' | 'big'): Board {
    const { family, bPoints } = this.options;
    // Just the one road gets columns: for "big" that is `{ big: 15 }` in portrait and `{ big: 32
    // }` otherwise. `ids` is left out, since the small roads already use those.
    return new RoadSet(family, { [kind]: view.bPortrait ? 15 : 32 }, { bPoints });
  }

  private ToggleDerived(button: HTMLElement): void {
    // The button's own state decides, and the field must change before `ResponsiveView` reads it.
    this.bDerivedOnly = !IsOn(button);
    SetPressed(button, this.bDerivedOnly);
    this.ResponsiveView();
  }
}
