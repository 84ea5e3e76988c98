import type { Child } from '../../common/jsx';
import { Ui } from '../../protocol/layouts';
import { InEveryLayout, type LayoutDifferences } from '../../room/layouts';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';

const plain = {
  chipsShow: 5,
  bQuietBalance: false,
  bStandingStatus: false,
  bWinText: false,
  bChipArc: false,
  bPadSeconds: false,
  roadViews: [],
};

const splitStake = { bSplitsStake: true };

/** What golden flower and red black share, under what the room itself says of every layout and of single ones. */
export const DuelDifferences = (all: LayoutDifferences[0], some: LayoutDifferences): LayoutDifferences =>
  InEveryLayout({ ...plain, ...all }, { [Ui.CardsPhone]: splitStake, [Ui.CardsDesktop]: splitStake }, some);

/** A row of bets on the winning hand over the row of the two sides. */
export const DuelBoard = (HandBets: () => Child, Sides: () => Child): RoomModule => ({
  Init() {
    slots.board.append(
      <div id="table_box" class="table_box two-sides duel">
        <div class="hand-bets">{HandBets()}</div>
        <div class="main-row">{Sides()}</div>
      </div>,
    );
  },
});
