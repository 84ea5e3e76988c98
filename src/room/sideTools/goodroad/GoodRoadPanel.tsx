/*
 * Builds the two frames for good roads, a drawer and a sheet, and returns each as a GoodRoadPanel.
 * The count and card boxes are handed back empty for the caller to fill. Neither panel shows or
 * hides itself: closing is left to the Close callback.
 */
import { PostToTop } from '../../../common/frames';
import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { ChipRail } from '../../../ui/ChipRail';
import { IconButton } from '../../../ui/IconButton';
import { ScrollSideways } from '../../../ui/scrolling';

/**
 * One rail serves both panels. A DOM element has a single parent, so placing it in one panel takes
 * it out of the other.
 */
export const chipRail = new ChipRail({ id: 'new_goodroad_chip_box' });

export interface GoodRoadPanel {
  element: HTMLElement;
  count: HTMLElement;
  cardBox: HTMLElement;
  /** The entries from which one card is picked; a sheet shows every card and has none. */
  list?: HTMLElement;
}

const Title = ({ count }: { count: HTMLElement }) => (
  <h2 class="ellipsis">
    <Text id="goodroad_title" /> {count}
  </h2>
);

/** A side panel: the list, and the card of the table picked from it. */
export function GoodRoadDrawer(Close: (event: MouseEvent) => void): GoodRoadPanel {
  const count = <span id="goodroad_count_2" class="tag" />;
  // The wheel handler refers to the list itself, which is set by the time an event arrives.
  const list: HTMLElement = (
    <div id="goodroad_list_box" class="scroll" onWheel={(event) => ScrollSideways(list, event)} />
  );
  const cardBox = <div id="goodroad_table_box" />;
  const element = (
    <section id="goodroad_box" class="goodroad goodroad-drawer">
      <header>
        <Title count={count} />
        <IconButton id="goodroad_close_btn" icon="close" name="close" onClick={Close} />
      </header>
      {list}
      {cardBox}
      {chipRail.element}
    </section>
  );
  return { element, count, cardBox, list };
}

/** A sheet over the dimmed room, with every card and chips of its own. */
export function GoodRoadSheet(Close: (event: MouseEvent) => void): GoodRoadPanel {
  const count = <span id="new_goodroad_count" class="tag" />;
  const cardBox: HTMLElement = (
    <div id="new_goodroad_center" class="scroll" onWheel={(event) => ScrollSideways(cardBox, event)} />
  );
  // Returns a click handler, so calling it in the markup below posts nothing yet; the sound and
  // the message wait for the click.
  const Show = (message: 'SetGoodRoad' | 'SetChipsAction') =>
    WithSound(Effect.Open, () => PostToTop(message, { action: 'Show' }));
  // A click inside the sheet bubbles up to here with another target, so only one on the backdrop
  // itself closes the panel.
  const element: HTMLElement = (
    <div id="new_goodroad_box" class="goodroad-backdrop" onClick={(event) => event.target === element && Close(event)}>
      <section class="goodroad goodroad-sheet">
        <header>
          <Title count={count} />
          <IconButton id="goodRoadSettingBtn" icon="filter" name="goodroad_choose" onClick={Show('SetGoodRoad')} />
          <IconButton id="new_goodroad_close_btn" icon="close" name="close" onClick={Close} />
        </header>
        {cardBox}
        <p class="goodroad-none dim">
          <Text id="goodroad_none" />
        </p>
        <footer>
          {chipRail.element}
          <IconButton
            id="new_goodroad_set_chips_btn"
            icon="settings"
            name="goodroad_chips"
            onClick={Show('SetChipsAction')}
          />
        </footer>
      </section>
    </div>
  );
  // With no list returned, a caller can tell the sheet from the drawer.
  return { element, count, cardBox };
}
