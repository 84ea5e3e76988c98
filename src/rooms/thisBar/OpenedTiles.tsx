/*
 * Shows how many copies of each tile have been out. Every Draw counts them again from the history,
 * so nothing has to be reset when the history starts afresh.
 */
import { ThisBarTile } from '../../art/Tiles';
import { Fill } from '../../common/jsx';
import { Range } from '../../common/numbers';
import { OpenedTiles, tileValues } from '../../games/thisBar';
import type { Board } from '../../roads/Board';

/**
 * Sets how many marks are drawn and does not limit the count beside them.
 */
const COPIES = 4;

/** Each tile of the set, over a mark for each of its copies. Those that are out are lit. */
export function OpenedTileBoard(): Board {
  const element = <div id="openedCardContent" />;
  return {
    element,
    Draw(history) {
      const opened = OpenedTiles(history);
      const Column = (value: number) => {
        // The list holds a tile once for each copy that is out. A count of 2 lights marks 1 and 2
        // and leaves 3 and 4 dark.
        const count = opened.filter((each) => each === value).length;
        return (
          <div id={`point_${value}`} class={count > 0 && 'on'}>
            <ThisBarTile code={value} />
            <span class="tile-copies">
              {Range(1, COPIES).map((copy) => (
                <i class={['point', copy <= count && 'on']} />
              ))}
            </span>
            <b>{count}</b>
          </div>
        );
      };
      Fill(element, tileValues.map(Column));
    },
  };
}
