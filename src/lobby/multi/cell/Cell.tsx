/*
 * Makes the outer article of one table's betting cell, with the id and layout classes taken from
 * its place and definition, and leaves the inside to a CellFace made in Build. Until there is a
 * face, alerts are dropped and there is no video to release.
 */
import type { TextID } from '../../../texts/texts';
import type { LiveTable } from '../LiveTable';
import { multiVideo } from '../video/multiVideo';
import { CellFace, type CellPlace } from './CellFace';
import { LazyView } from './LazyView';

/** Where the player bets on one table: a cell of a list, or the contents of a slot. */
export class Cell extends LazyView<CellFace> {
  constructor(
    table: LiveTable,
    private readonly place: CellPlace,
  ) {
    const id = table.ID(place.form === 'slots' ? 'multipleTable' : 'groupMultiple');
    const { gameClass, bLevelRows, roads } = table.definition;
    super(
      table,
      <article
        id={id}
        class={['gameroom-box', 'multi-cell', gameClass, bLevelRows && 'level-rows', roads.bTall && 'tall-roads']}
      />,
    );
  }

  protected Build(): CellFace {
    return new CellFace(this.element, this.table, this.place);
  }

  SetAlertMsg(...words: TextID[]): void {
    this.face?.alert.Show(...words);
  }

  /**
   * The table outlives this cell, so its book has to be closed here.
   */
  override Remove(): void {
    if (this.face?.video) multiVideo.Release(this.face.video);
    super.Remove();
    this.table.book.Close();
  }
}
