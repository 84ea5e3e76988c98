/*
 * Fills a small card with a title, one road, the good-road tag and the stage. The constructor lays
 * out what stays fixed for the card's life, and Draw renews only the stage and the good road. The
 * road is drawn apart from both: Card steps through it by way of the roads field.
 */
import { Icon } from '../../art/Icon';
import { Fill } from '../../common/jsx';
import { SetText, Text } from '../../common/Text';
import { games } from '../../games/games';
import { KindText, type KindTexts, kindBadges, TableTypeOf } from '../../games/tableTypes';
import { dtGameID } from '../../protocol/gameID';
import type { GroupRecord } from '../../protocol/records';
import { SteppedBoard } from '../../roads/SteppedBoard';
import { gData } from '../../store/gData';
import { StageBadge } from '../../ui/StageBadge';
import { TableName } from '../../ui/tableNames';
import type { Face } from './Card';
import { Layout } from './layouts';
import { GoodRoadOf } from './tables';

const { bacNet, dgTgNet, dgTg2Net, niuNiuNet, samGongNet, caribbeanPokerNet, tripleEdgePokerNet } = dtGameID;

const robot: KindTexts = { robot: kindBadges.robot };

/**
 * Which kinds of table are worth a label, by game. Baccarat uses the full set, two others only the
 * robot label, and a game without an entry passes an empty set.
 */
const kindsByGame: Partial<Record<number, KindTexts>> = { [bacNet]: kindBadges, [dgTgNet]: robot, [dgTg2Net]: robot };

const namedHands: readonly number[] = [niuNiuNet, samGongNet];
const neverReserved: readonly number[] = [caribbeanPokerNet, tripleEdgePokerNet];

/** The small card of the classic drawer: a title, the stage and one road. */
export class ClassicFace implements Face {
  readonly roads: SteppedBoard;
  private readonly stage: StageBadge;
  private readonly goodRoad: HTMLElement;

  constructor(card: HTMLElement, group: GroupRecord) {
    const { gameID, groupID, groupType } = group;
    const board = <div class="switcher-board cardroad_bg" />;
    // Worked out once, so the board's view stays the same for as long as this face exists. Both
    // the layout and the game must call for it to give 'plain'; otherwise the view is 'narrow'.
    const bNamed = Layout().bNamedHands && namedHands.includes(gameID);
    // Such a baccarat table is titled by its number alone, so both the game's name and the kind
    // label are left out.
    const bUnnamed = gameID === bacNet && TableTypeOf(groupType).bNumberAlone;
    const kind = bUnnamed ? undefined : KindText(groupType, 'listBadge', kindsByGame[gameID] ?? {});
    const name = bUnnamed ? undefined : games.get(gameID)?.text;
    this.roads = new SteppedBoard(board, () => (bNamed ? 'plain' : 'narrow'));
    this.stage = new StageBadge(card.id, undefined, 2);
    // Starts out empty; the first Draw, which Card calls right after building the face, puts the
    // text in.
    this.goodRoad = (
      <span id={`goodRoadBox_${gameID}_${groupID}_${groupType}`} class="tag switcher-good-road ellipsis" />
    );
    // The name, number, lock and kind are read from the record here and not again. A change of
    // groupType cannot make the kind stale, because Card gives up a table that has become another
    // type.
    Fill(
      card,
      <div class="switcher-face">
        {/* The keyboard's way in: its click reaches the list like any other. */}
        <button type="button" class="switcher-title">
          <TableName text={name} number={gData.GetGroupTableSort(group)} />
          {group.reservedTable !== 0 && !neverReserved.includes(gameID) && (
            <span class="private_table_icon">
              <Icon name="lock" />
              <Text id={6516} class="sr" />
            </span>
          )}
        </button>
        {board}
        {this.goodRoad}
        <footer>
          <Text id={246} class="tag switcher-here" />
          {kind && <Text id={kind} class="dim ellipsis" />}
          {this.stage.element}
        </footer>
      </div>,
    );
  }

  /**
   * Card calls this on each refresh while the card is in view, so it leaves the layout alone and
   * touches just the two parts that follow the game.
   */
  Draw(group: GroupRecord): void {
    this.stage.Draw(group);
    SetText(this.goodRoad, GoodRoadOf(group));
  }
}
