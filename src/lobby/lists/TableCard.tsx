import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import { BettorsOn, WHOLE_TABLE } from '../../ui/BetTotals';
import { SecondsLeft } from '../../ui/StageBadge';
import { brandClasses, OfGroupType } from '../../ui/tableNames';
import { viewport, type Watched } from '../../ui/viewport';
import { CardFace } from './CardFace';
import { type CardLayout, CardLayoutOf } from './cardLayouts';
import type { ListDefinition } from './ListDefinition';

const shells = {
  link: { Tag: 'a', name: 'btn-room' },
  compact: { Tag: 'div', name: 'table_bg' },
  section: { Tag: 'section', name: 'game_list' },
} as const;

/** One table's card. It is an empty box until it first comes into view, and is drawn only while it is in view. */
export class TableCard implements Watched {
  readonly element: HTMLElement;
  readonly gameID: number;
  private readonly groupID: number;
  private readonly groupType: number;
  private readonly layout: CardLayout;
  private readonly faceBox = <div class="card-face" />;
  private face?: CardFace;

  constructor(
    private readonly definition: ListDefinition,
    { gameID, groupID, groupType }: GroupRecord,
    OnClick: (card: TableCard, event: MouseEvent) => void,
  ) {
    this.gameID = gameID;
    this.groupID = groupID;
    this.groupType = groupType;
    this.layout = CardLayoutOf(definition);
    const { Tag, name } = shells[this.layout.shell];
    const brand = OfGroupType(definition.brandClasses ?? brandClasses, groupType);
    this.element = (
      <Tag
        id={[definition.prefix, gameID, groupID, groupType].join('_')}
        class={[
          'roomItem',
          'table-card',
          name,
          definition.gameClass,
          definition.tableClass,
          `grouptype${groupType}`,
          brand,
        ]}
        onClick={(event) => OnClick(this, event)}
      >
        {this.faceBox}
      </Tag>
    );
    viewport.Watch(this);
  }

  /** Its table, unless that has left the store or become another type of table. */
  get group(): GroupRecord | undefined {
    const group = gData.GetGroup(this.gameID, this.groupID);
    return group?.groupType === this.groupType ? group : undefined;
  }

  Remove(): void {
    viewport.Forget(this);
    this.element.remove();
  }

  Refresh(): void {
    const { group } = this;
    if (!group) return;
    this.SetSortKey('bettime', SecondsLeft(group));
    this.SetSortKey('betpeople', BettorsOn(group, WHOLE_TABLE));
    if (!viewport.Shows(this)) return;
    this.face?.Draw(group);
    if (!this.face?.roads.IsCurrent(group)) viewport.Queue(this);
  }

  RefreshBets(): void {
    const { group } = this;
    if (!group) return;
    this.SetSortKey('betpeople', BettorsOn(group, WHOLE_TABLE));
    if (viewport.Shows(this)) this.face?.DrawBets(group);
  }

  DrawStep(): void {
    const { group } = this;
    if (!group) return;
    if (this.face) this.face.roads.DrawStep(group);
    else {
      this.face = new CardFace(this.faceBox, this.element.id, this.definition, this.layout, group);
      this.face.Draw(group);
    }
    if (!this.face.roads.IsCurrent(group)) viewport.Queue(this);
  }

  /** The lobby sorts every card by these, in view or not. */
  private SetSortKey(key: 'bettime' | 'betpeople', value: number): void {
    if (this.element.dataset[key] !== String(value)) this.element.dataset[key] = String(value);
  }
}
