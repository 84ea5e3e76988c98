import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { type Board, Group } from '../../roads/Board';
import type { TextID } from '../../texts/texts';
import { SetPressed } from '../marks';

export interface View {
  /** Of its tab. */
  id: string;
  title: TextID;
  board: Board;
  /** Under the board. Views may share one. */
  foot?: HTMLElement;
  /** It shows until the player chooses one, in place of the first. */
  bAtFirst?: boolean;
}

/** The choice of one view among several. It outlasts their being built anew. */
export class Tabs {
  private chosenID = '';

  /** A board that shows the chosen view, and a button for each. */
  Build(views: readonly View[]): [body: Board, tabs: HTMLElement[]] {
    const element = <div class="tabbed-view" />;
    const Show = () => {
      const { id, board, foot } =
        views.find((view) => view.id === this.chosenID) ?? views.find((view) => view.bAtFirst) ?? views[0] ?? {};
      for (const tab of tabs) SetPressed(tab, tab.id === id);
      element.replaceChildren(board?.element ?? '', foot ?? '');
    };
    const Choose = (id: string) => {
      this.chosenID = id;
      Show();
    };
    const tabs = views.map(({ id, title }) => (
      <button type="button" id={id} onClick={WithSound(Effect.Button, () => Choose(id))}>
        <Text id={title} />
      </button>
    ));
    const Draw: Board['Draw'] = (history) => {
      for (const { board } of views) board.Draw(history);
    };
    Show();
    return [{ element, Draw }, tabs];
  }
}

/** A row of tabs over the view that is chosen. */
export function TabbedViews(views: readonly View[], choice = new Tabs()): Board {
  const [body, tabs] = choice.Build(views);
  return Group(
    [body],
    <div class="tabbed-views">
      <div class="tabs">{tabs}</div>
    </div>,
  );
}
