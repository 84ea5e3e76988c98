import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import { Counter } from '../../games/roadData';
import type { Board, Reader } from '../../roads/Board';
import { Count, Percent } from '../../roads/Figures';
import type { TextID } from '../../texts/texts';

export interface RoadCounter {
  /** In `historyData`. */
  key: string;
  /** Words, or a picture such as a bead. */
  text: TextID | (() => Node);
  /** Of a "hue-" class. */
  tone: string;
  /** Of the count's element. */
  id?: string;
  /** The compact layouts leave it out. */
  bMinor?: boolean;
  /** The per cent that is written, where that is not simply its share. */
  Written?: Reader<number>;
}

export interface CounterOptions {
  counters: readonly RoadCounter[];
  /** `totalCount` unless given. */
  Rounds?: Reader<number>;
  /** What the shares are of; the rounds unless given. */
  Whole?: Reader<number>;
  /** In per cent: the shortest bar, which even a count of 0 has; 20 unless given. */
  leastBar?: number;
  /** In per cent: every share while there is nothing to share; 0 unless given. */
  emptyShare?: number;
  /** The shares are written too, where there is room. */
  bPercent?: boolean;
}

/** The number of rounds, and each count over a bar of its share. */
export function RoadCounters(options: CounterOptions): Board {
  const { counters, Rounds = Count('totalCount'), Whole = Rounds, leastBar = 20, emptyShare, bPercent } = options;
  const element = <div class={['road-counters', bPercent && 'written']} />;
  return {
    element,
    Draw(history) {
      const Item = ({ key, text, tone, id, bMinor, Written }: RoadCounter) => {
        const count = Counter(history, key);
        const share = Percent(count, Whole(history), emptyShare);
        const bar = Whole(history) > 0 ? Math.max(leastBar, share) : (emptyShare ?? leastBar);
        return (
          <span
            class={['road-counter', `hue-${tone}`, bMinor && 'minor']}
            data-counter={key}
            style={{ '--share': `${bar}%` }}
          >
            {typeof text === 'function' ? text() : <Text id={text} />}
            <b id={id}>{count}</b>
            {bPercent && <small>{Written?.(history) ?? share}%</small>}
          </span>
        );
      };
      Fill(
        element,
        <span class="road-counter" data-counter="totalCount">
          <span class="dim">#</span>
          <b>{Rounds(history)}</b>
        </span>,
        counters.map(Item),
      );
    },
  };
}
