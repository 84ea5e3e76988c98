import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { Board } from '../../roads/Board';
import type { TextID } from '../../texts/texts';
import { SetPressed } from '../marks';

export interface View {
  /** Of its tab. */
  id: string;
  title: TextID;
  board: Board;
  /** Under the board. Views may share one. */
  foot?: HTMLElement;
}

/** A row of tabs over the view that is chosen, at first the first. */
export function TabbedViews(views: readonly View[]): HTMLElement {
  const body = <div class="tabbed-view" />;
  const Show = (chosen: number) => {
    for (const [index, tab] of tabs.entries()) SetPressed(tab, index === chosen);
    const { board, foot } = views[chosen] ?? {};
    body.replaceChildren(board?.element ?? '', foot ?? '');
  };
  const tabs = views.map(({ id, title }, index) => (
    <button type="button" id={id} onClick={WithSound(Effect.Button, () => Show(index))}>
      <Text id={title} />
    </button>
  ));
  Show(0);
  return (
    <div class="tabbed-views">
      <div class="tabs">{tabs}</div>
      {body}
    </div>
  );
}
