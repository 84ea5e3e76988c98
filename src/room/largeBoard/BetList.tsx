import { format } from '../../common/format';
import { type Child, Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import type { BetArea, Game } from '../../games/types';
import { Protocol } from '../../protocol/protocol';
import type { ServerHandlers } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { IsSideDocked } from '../layouts';
import type { RoomModule } from '../RoomModule';

/** The player's recorded bets of the round, which are easily lost from sight on a large board. */
export class BetList<Area extends BetArea> implements RoomModule {
  private readonly rows = <ul id="bet_history_box" />;
  private readonly element = (
    <div class="bet-list">
      <h3>
        <Text id="bet_total" />
      </h3>
      {this.rows}
    </div>
  );

  /** For the information panel. */
  readonly inInfo = <div class="bet-list-place" />;
  private columnPlace?: HTMLElement;

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableStage]: () => this.Reset(),
    [Protocol.MemberBet]: ({ memberID }) => memberID === gData.myData.memberID && this.Reset(),
  };

  constructor(
    private readonly game: Game<Area>,
    private readonly Label: (area: Area) => Child,
  ) {}

  /** A second place, for a panel of the side column. The list lies there while the column is docked. */
  InColumn(): HTMLElement {
    this.columnPlace = <div class="bet-list-place" />;
    return this.columnPlace;
  }

  ResponsiveView(): void {
    ((IsSideDocked() && this.columnPlace) || this.inInfo).append(this.element);
  }

  Reset(): void {
    const stakes = gData.GetMyMember(gData.GetJoinedGroup())?.dtAreaBetMoney ?? {};
    const staked = this.game.areas.filter(({ id }) => stakes[id]);
    this.element.hidden = staked.length === 0;
    Fill(
      this.rows,
      staked.map((area) => (
        <li class="bethistory-item">
          {this.Label(area)}
          <b class="money">{format(stakes[area.id] ?? 0)}</b>
        </li>
      )),
    );
  }
}
