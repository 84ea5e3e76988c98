import { RouletteNumber } from '../../art/Roulette';
import { SpeechID } from '../../common/sounds';
import type { RouletteArea } from '../../games/roulette';
import { BetTime } from '../../room/BetTime';
import { AttachPanel } from '../../room/bet/AttachPanel';
import { BetPanel } from '../../room/bet/BetPanel';
import { TableTotals } from '../../room/bet/TableTotals';
import { ChipsBox } from '../../room/ChipsBox';
import { InfoPanel } from '../../room/info/InfoPanel';
import { BetList } from '../../room/largeBoard/BetList';
import { LargeBoardRoads } from '../../room/largeBoard/LargeBoardRoads';
import { ServedOdds } from '../../room/largeBoard/oddsColumn';
import type { VideoView } from '../../room/largeBoard/VideoView';
import { ResultPanel } from '../../room/ResultPanel';
import type { RoomDefinition } from '../../room/RoomDefinition';
import type { RoomModule } from '../../room/RoomModule';
import { AreaLabel } from '../../ui/AreaLabel';
import { Board } from './Board';
import { OpenCard } from './OpenCard';
import { Pool } from './Pool';
import { LatestNumbers, Roads } from './roads';
import { Statistics } from './Statistics';
import { IsInside } from './tableGrid';
import { IsCardLayout, IsCompactLayout, type Variant } from './variant';

/** What the definitions of both roulette rooms share. */
export const rouletteBasics: Omit<RoomDefinition, 'modules'> = {
  name: 'rou',
  layouts: [0, 1, 2, 3, 4, 6, 7, 8],
  differences: {
    0: { chipsShow: 3 },
    1: { chipsShow: 3, bStandingStatus: false },
    2: { chipsShow: 3, bStandingStatus: false },
    3: { chipsShow: 3 },
    6: { chipsShow: 3 },
    7: { bQuietBalance: false, bPadSeconds: false },
    8: { bQuietBalance: false },
  },
  welcome: SpeechID('rou', 1),
  bHalfChip: true,
};

const ListLabel = (area: RouletteArea) =>
  IsInside(area) ? area.numbers.map((number) => <RouletteNumber number={number} />) : <AreaLabel area={area} />;

/** The panels that both roulette rooms have. */
export function RouletteModules(variant: Variant, video: VideoView): RoomModule[] {
  const { game } = variant;
  const totals = new TableTotals();
  const statistics = new Statistics(variant);
  const betList = new BetList(game, ListLabel);

  const rou_ui_bet = new BetPanel({ game });
  const board = new Board(variant, rou_ui_bet, video, statistics);
  const rou_ui_history = LargeBoardRoads({
    Latest: LatestNumbers,
    Roads: () => Roads(variant),
    Views: () => (IsCardLayout(variant) ? statistics.Views() : []),
  });
  const rou_ui_info = new InfoPanel({
    totals,
    RoomName: () => game.text,
    Details: () => !IsCompactLayout() && [betList.element, Pool(variant, totals)],
    bVerify: true,
  });

  return [
    totals,
    video,
    new ChipsBox(),
    rou_ui_bet,
    board,
    new AttachPanel(() => board.special.AttachItems(), { title: 6454, bSheet: false }),
    betList,
    rou_ui_history,
    new BetTime('wheel'),
    new OpenCard(game),
    new ResultPanel({ game, Odds: ServedOdds }),
    rou_ui_info,
  ];
}
