/*
 * Holds one table's box in the lobby and fills it on demand. The constructor makes the box and
 * hands the card to the viewport. Refresh redraws the face of a card in view and queues the card
 * while something is still missing; each DrawStep then does one piece of work and queues it again
 * until the face is complete. Release drops the face and keeps the box, so that the drawing can
 * start over.
 */
import type { GroupRecord } from '../../protocol/records';
import { gData } from '../../store/gData';
import { DealerImageOf, PreloadPicture } from '../../ui/DealerPicture';
import { StudioClass } from '../../ui/tableNames';
import { viewport, type Watched } from '../../ui/viewport';
import { CardFace } from './CardFace';
import { type CardLayout, CardLayoutOf } from './cardLayouts';
import type { ListDefinition } from './ListDefinition';

/**
 * The `a` gets no href, so the role, tabindex and key handler in the constructor make it work as a
 * link, as they do for the other two tags.
 */
const shells = {
  link: { Tag: 'a', name: 'btn-room' },
  compact: { Tag: 'div', name: 'table_bg' },
  section: { Tag: 'section', name: 'game_list' },
} as const;

/** One table's card. It is an empty box until it comes into view, and is drawn only while it is in view. */
export class TableCard implements Watched {
  readonly element: HTMLElement;
  readonly gameID: number;
  readonly groupID: number;
  readonly groupType: number;
  private readonly layout: CardLayout;
  private face?: CardFace;

  constructor(
    private readonly definition: ListDefinition,
    group: GroupRecord,
    OnClick: (card: TableCard, event: MouseEvent) => void,
  ) {
    const { gameID, groupID, groupType } = group;
    this.gameID = gameID;
    this.groupID = groupID;
    this.groupType = groupType;
    this.layout = CardLayoutOf(definition);
    const { Tag, name } = shells[this.layout.shell];
    // Prefix groupBac, game 101, table 2 and type 1 give groupBac_101_2_1. CardFace builds its ids
    // on this one, among them the `_room-name` that labels the box.
    const id = [definition.prefix, gameID, groupID, groupType].join('_');
    // The box itself takes the focus, so that Tab also reaches the cards that are not drawn yet.
    this.element = (
      <Tag
        id={id}
        role="link"
        tabindex="0"
        aria-labelledby={`${id}_room-name`}
        class={[
          'roomItem',
          'table-card',
          name,
          definition.gameClass,
          definition.tableClass,
          `grouptype${groupType}`,
          StudioClass(groupType, definition.markedStudios),
          definition.OwnClass?.(group),
        ]}
        onClick={(event) => OnClick(this, event)}
        onKeydown={({ key, target }) => key === 'Enter' && target === this.element && this.element.click()}
      />
    );
    viewport.Watch(this);
    // Asks for the picture before the card is first drawn. A bare card shows the logo and needs
    // none.
    if (!this.layout.bBare) PreloadPicture(DealerImageOf(group));
  }

  /** Its table, unless that has left the store or become another type of table. */
  get group(): GroupRecord | undefined {
    // Looked up afresh on each read by the card's own three ids, so no old record is kept.
    return gData.GetSameGroup(this);
  }

  Remove(): void {
    viewport.Forget(this);
    this.element.remove();
  }

  Refresh(): void {
    // False out of view and undefined without a table; either way nothing is drawn.
    const group = viewport.Shows(this) && this.group;
    if (!group) return;
    this.face?.Draw(group);
    if (!this.face?.IsComplete(group)) viewport.Queue(this);
  }

  RefreshBets(): void {
    const group = viewport.Shows(this) && this.group;
    if (group) this.face?.DrawBets(group);
  }

  Release(): void {
    this.face?.element.remove();
    this.face = undefined;
  }

  DrawStep(): void {
    // The table may have gone between the queueing and this step.
    const { group } = this;
    if (!group) return;
    if (this.face) this.face.DrawStep(group);
    else {
      // The first step makes and fills the face before it joins the page; the second adds the
      // head, the third the foot, and later ones the roads.
      this.face = new CardFace(this.element.id, this.definition, this.layout, group);
      this.face.Draw(group);
      this.element.append(this.face.element);
    }
    if (!this.face.IsComplete(group)) viewport.Queue(this);
  }
}
