import { PostToTop } from '../../common/frames';
import { Fill } from '../../common/jsx';
import { view } from '../../common/session';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { AfterVideo } from '../../frame/delays';
import { Counter } from '../../games/roadData';
import { Protocol } from '../../protocol/protocol';
import type { HistoryData, ServerMessage } from '../../protocol/serverMessage';
import { AskMarks } from '../../roads/AskMarks';
import type { RoadFamily, Side } from '../../roads/families';
import { RoadSet } from '../../roads/RoadSet';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { IsJoinedTable } from '../Dispatcher';
import { Layout } from '../layouts';
import { IsOn, SetOn, SetPressed } from '../marks';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';
import { CurrentRoads, DerivedRoads } from './roadLayouts';

/** Even a count of nothing keeps this much of its bar, in percent. */
const LEAST_BAR = 20;

const ids = {
  bead: 'cardroad-box-small-big',
  big: 'cardroad-box-small-zhu',
  eye: 'cardroad-box-small-eye',
  small: 'cardroad-box-small-small',
  cockroach: 'cardroad-box-small-jia',
};

interface RoadOptions {
  family: RoadFamily;
  /** The shoe's counters by their keys in `historyData`. The compact layouts leave out those that are `bMinor`. */
  counters: readonly { key: string; text: TextID; tone: string; bMinor?: boolean }[];
  asks: readonly { side: Side; id: string; text: TextID; tone: string }[];
  /** Tells the top window of each table's good road as the video reaches it. */
  bGoodRoads?: boolean;
}

/** The five roads of a two-sided game, with the shoe's counters and the ask buttons. */
export class FiveRoadPanel implements RoomModule {
  /** What is on show; the store's may be ahead of the video. */
  private history?: HistoryData;
  private bDerivedOnly = false;
  private element?: HTMLElement;
  private readonly roads: RoadSet;
  private readonly marks: AskMarks[] = [];
  private readonly counters = <div class="road-counters" />;
  private readonly asks: HTMLElement;
  private readonly zoomBox: HTMLElement = (
    <button type="button" id="cardroad_box_zoom_box" onClick={() => this.CloseZoom()} />
  );

  // Waking the page drops the delayed displays, and the roads must not stay a round behind.
  readonly frameMessages: RoomModule['frameMessages'] = { WindowResume: () => this.SetHistoryData() };

  constructor(private readonly options: RoadOptions) {
    this.roads = new RoadSet(options.family, {}, { bPoints: true, ids });
    this.asks = <div class="road-asks">{options.asks.map((ask) => this.AskButton(ask))}</div>;
  }

  Init(): void {
    this.bDerivedOnly = false;
    const { roadViews } = Layout();
    const sheet = <div class="road-field">{this.roads.element}</div>;
    const Spot = (id: string, name: TextID, OnClick: (button: HTMLElement) => void) => {
      const button: HTMLElement = (
        <button type="button" id={id} class="road-spot" onClick={() => OnClick(button)}>
          <Text id={name} class="sr" />
        </button>
      );
      sheet.append(button);
    };
    // The roads themselves are the buttons: a phone has no room for others.
    if (roadViews.includes('zoom')) {
      Spot('big_zoom_btn', 'room_zoom_road', () => this.Zoom('bead'));
      Spot('zhu_zoom_btn', 'room_zoom_road', () => this.Zoom('big'));
    }
    if (roadViews.includes('points')) {
      Spot('points_switch_btn', 6526, (button) => SetPressed(button, sheet.classList.toggle('points')));
    }
    if (roadViews.includes('derived')) {
      Spot('three_zoom_btn', 'room_zoom_road', (button) => {
        this.bDerivedOnly = !IsOn(button);
        SetPressed(button, this.bDerivedOnly);
        this.ResponsiveView();
      });
    }
    this.CloseZoom();
    this.element = (
      <div class="road-panel">
        {sheet}
        {this.counters}
        {this.asks}
        {this.zoomBox}
      </div>
    );
    slots.roads.prepend(this.element);
  }

  Reset(): void {
    this.CloseZoom();
    this.SetHistoryData();
  }

  ResponsiveView(): void {
    const layout = this.bDerivedOnly ? DerivedRoads() : CurrentRoads();
    this.roads.SetLayout(layout);
    // The spots lie on the same tracks as the roads.
    const { element } = this.roads;
    element.parentElement?.style.setProperty('--tracks', element.style.getPropertyValue('--tracks'));
    this.element?.classList.toggle('compact', !layout.eye);
  }

  SetDataFromServer({ protocol, data }: ServerMessage): void {
    const { gameID, groupID, historyData } = data;
    if (protocol !== Protocol.RoadHistory || gameID !== gData.myGameID || groupID === undefined) return;
    // The roads outlive their round, so this waits for the video alone.
    AfterVideo(() => {
      if (IsJoinedTable(data)) this.SetHistoryData();
      if (!this.options.bGoodRoads) return;
      const { groupType = 0 } = gData.GetGroup(gameID, groupID) ?? data;
      PostToTop('UpdateGoodRoad', { gameID, groupID, groupType, goodRoadType: historyData?.historyStatus ?? 0 });
    });
  }

  SetHistoryData(): void {
    const history = gData.GetJoinedGroup()?.historyData;
    this.history = history;
    this.roads.Draw(history);
    for (const marks of this.marks) marks.Draw(history);
    const total = Counter(history, 'totalCount');
    Fill(
      this.counters,
      <span class="road-counter" data-counter="totalCount">
        <span class="dim">#</span>
        <b>{total}</b>
      </span>,
      this.options.counters.map(({ key, text, tone, bMinor }) => {
        const count = Counter(history, key);
        const share = Math.max(LEAST_BAR, Math.round((100 * count) / total) || 0);
        return (
          <span
            class={['road-counter', `hue-${tone}`, bMinor && 'minor']}
            data-counter={key}
            style={{ '--share': `${share}%` }}
          >
            <Text id={text} />
            <b>{count}</b>
          </span>
        );
      }),
    );
  }

  private AskButton({ side, id, text, tone }: RoadOptions['asks'][number]) {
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

  /** One road across the whole panel, as it stands now. */
  private Zoom(kind: 'bead' | 'big'): void {
    const road = new RoadSet(this.options.family, { [kind]: view.bPortrait ? 15 : 32 }, { bPoints: true });
    road.Draw(this.history);
    Fill(this.zoomBox, road.element, <Text id="close" class="sr" />);
    SetOn(this.zoomBox, true);
  }

  private CloseZoom(): void {
    this.zoomBox.replaceChildren();
    SetOn(this.zoomBox, false);
  }
}
