/*
 * Builds the bet areas of the golden flower table. `Areas` picks the named areas out of the game,
 * looks up a tone and perhaps a hand of sample cards for each, adds the printed odds, and has the
 * bet panel make the element.
 */
import { Card } from '../../art/Card';
import { EncodeCard } from '../../games/cards';
import { goldenFlower } from '../../games/goldenFlower';
import { OddsFor } from '../../games/odds';
import { goldenFlower as odds } from '../../games/printedOdds';
import { AreasNamed } from '../../games/types';
import type { BetPanel } from '../../room/bet/BetPanel';

const [CLUBS, DIAMONDS, HEARTS, SPADES] = [0, 1, 2, 3];
const Suited = (suit: number, ...ranks: number[]) => ranks.map((rank) => EncodeCard(suit, rank));
/**
 * Three different suits, so a sample made here never looks like a flush: `Mixed(5, 6, 7)` is a
 * five of clubs, a six of diamonds and a seven of spades.
 */
const Mixed = (...ranks: number[]) => [CLUBS, DIAMONDS, SPADES].map((suit, at) => EncodeCard(suit, ranks[at] ?? 0));

/** A bet on the winning hand shows a sample of it. */
const looks: Record<string, { tone?: string; sample?: number[] }> = {
  Dragon: { tone: 'blue' },
  Phoenix: { tone: 'red' },
  Pair9Plus: { sample: Mixed(9, 9, 4) },
  Straight: { sample: Mixed(5, 6, 7) },
  Flush: { sample: Suited(HEARTS, 3, 8, 13) },
  StraightFlush: { sample: Suited(SPADES, 7, 8, 9) },
  AnyTriple: { sample: Mixed(1, 1, 1) },
};

export const Areas = (bet: BetPanel, ...names: string[]): HTMLElement[] =>
  AreasNamed(goldenFlower, names).map((area) => {
    // An area without an entry is green. One without a sample also gets the class `main`.
    const { tone = 'green', sample } = looks[area.name] ?? {};
    return bet.Area(area, {
      id: `light${area.name}`,
      class: ['table_item', `hue-${tone}`, !sample && 'main'],
      odds: OddsFor(area, odds),
      extra: sample && (
        <span class="sample" aria-hidden="true">
          {sample.map((code) => (
            <Card code={code} />
          ))}
        </span>
      ),
    });
  });
