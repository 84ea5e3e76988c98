import { GetGeometry } from '../../common/appearance';
import type { Board } from '../../roads/Board';
import { RoadPanel } from '../roads/RoadPanel';
import type { View } from '../roads/TabbedViews';

interface LargeBoardRoadOptions {
  /** The last few results, newest first: all that a phone has room for beside the board. */
  Latest(): Board;
  /** The roads: under the board on a desktop, the panel's first view on a phone. */
  Roads(): Board;
  /** The panel's further views. */
  Views(): View[];
}

const IsDesktop = () => GetGeometry() === 'desktop';

/** The road panel of a room whose board leaves a phone no place for the roads. */
export const LargeBoardRoads = ({ Latest, Roads, Views }: LargeBoardRoadOptions): RoadPanel =>
  new RoadPanel({
    Strip: () => (IsDesktop() ? Roads() : Latest()),
    Views: () =>
      IsDesktop() ? Views() : [{ id: 'statistical_data_btn', title: 'room_roads', board: Roads() }, ...Views()],
  });
