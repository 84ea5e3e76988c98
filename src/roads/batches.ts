import { Range } from '../common/numbers';

/** As many cells as a slow phone can style and lay out in one frame. */
const BATCH = 18;

/** Steps that replace the children of `box`, of which there are `most` at the most, by what `Build` gives. */
export function ReplaceInBatches(box: Element, most: number, Build: () => Element[]): (() => void)[] {
  let before: Element[] = [];
  let after: Element[] = [];
  return Range(0, Math.ceil(most / BATCH) - 1).map((batch) => () => {
    if (batch === 0) [before, after] = [[...box.children], Build()];
    for (const place of Range(batch * BATCH, (batch + 1) * BATCH - 1)) {
      const [old, fresh] = [before[place], after.slice(place, place + 1)];
      if (old) old.replaceWith(...fresh);
      else box.append(...fresh);
    }
  });
}
