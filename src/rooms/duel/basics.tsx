import type { Child } from '../../common/jsx';
import type { LayoutDifferences } from '../../room/layouts';
import type { RoomDefinition } from '../../room/RoomDefinition';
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

/** The layouts of golden flower and red black, each with what the room itself says of it. */
export function DuelLayouts(
  everywhere: LayoutDifferences[0],
  own: LayoutDifferences,
): Pick<RoomDefinition, 'layouts' | 'differences'> {
  const layouts = [0, 1, 2, 3, 4, 6, 7, 8] as const;
  const rows = layouts.map((ui) => [ui, { ...plain, bSplitsStake: ui === 4 || ui === 6, ...everywhere, ...own[ui] }]);
  return { layouts, differences: Object.fromEntries(rows) };
}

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
