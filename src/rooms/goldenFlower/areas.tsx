import { Card } from '../../art/Card';
import { EncodeCard } from '../../games/cards';
import { goldenFlower } from '../../games/goldenFlower';
import { AreasNamed } from '../../games/types';
import type { BetPanel } from '../../room/bet/BetPanel';

const [CLUBS, DIAMONDS, HEARTS, SPADES] = [0, 1, 2, 3];
const Suited = (suit: number, ...ranks: number[]) => ranks.map((rank) => EncodeCard(suit, rank));
const Mixed = (...ranks: number[]) => [CLUBS, DIAMONDS, SPADES].map((suit, at) => EncodeCard(suit, ranks[at] ?? 0));

/** The odds are printed on the table. A bet on the winning hand shows a sample of it. */
const looks: Record<string, { odds: number; tone?: string; sample?: number[] }> = {
  Dragon: { odds: 0.97, tone: 'blue' },
  Phoenix: { odds: 0.97, tone: 'red' },
  Pair9Plus: { odds: 2, sample: Mixed(9, 9, 4) },
  Straight: { odds: 7, sample: Mixed(5, 6, 7) },
  Flush: { odds: 8, sample: Suited(HEARTS, 3, 8, 13) },
  StraightFlush: { odds: 100, sample: Suited(SPADES, 7, 8, 9) },
  AnyTriple: { odds: 120, sample: Mixed(1, 1, 1) },
};

export const Areas = (bet: BetPanel, ...names: string[]): HTMLElement[] =>
  AreasNamed(goldenFlower, names).map((area) => {
    const { odds, tone = 'green', sample } = looks[area.name] ?? {};
    return bet.Area(area, {
      id: `light${area.name}`,
      class: ['table_item', `hue-${tone}`, !sample && 'main'],
      odds: `1:${odds}`,
      extra: sample && (
        <span class="sample" aria-hidden="true">
          {sample.map((code) => (
            <Card code={code} />
          ))}
        </span>
      ),
    });
  });
