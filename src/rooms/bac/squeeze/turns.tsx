/*
 * Loads the pictures for each card of a squeeze, makes a PageTurn of them and fills the box with
 * the cards grouped by side. Cards turned by hand then wait for the pointer. Otherwise a lone card
 * turns by itself, and four cards turn in two pairs. The same abort signal stops the work after
 * loading and ends the automatic turns.
 */
import { CardImage } from '../../../art/cardImage';
import { GetBrand } from '../../../common/brands';
import { Fill } from '../../../common/jsx';
import { Text } from '../../../common/Text';
import { baccaratCardAreas } from '../../../games/baccarat';
import { IsCompactLayout } from '../../../room/layouts';
import { PageTurn } from './PageTurn';

const sides = [
  { text: 25, tone: 'hue-blue', cardAreas: baccaratCardAreas.player },
  { text: 24, tone: 'hue-red', cardAreas: baccaratCardAreas.banker },
] as const;

/**
 * PageTurn draws the back in its constructor, and a canvas draws nothing from an image that has
 * not loaded yet.
 */
async function Loaded(image: HTMLImageElement): Promise<HTMLImageElement> {
  await image.decode();
  return image;
}

/** Lays out one turn per card, all at once, unless the squeeze has ended while the pictures were loading. */
export async function StartMiCard(
  box: HTMLElement,
  dtMiCard: Readonly<Record<string, number>>,
  bByHand: boolean,
  ended: AbortSignal,
): Promise<void> {
  // In the compact layouts the banker's cards have the same back as the player's, whatever the brand.
  const bTwoBacks = GetBrand().bTwoBacks && !IsCompactLayout();
  const Turn = async ([cardArea, code]: [string, number]) => {
    const bMakersBack = bTwoBacks && Number(cardArea) % 2 === 0;
    const [back, edge, face] = await Promise.all([
      Loaded(CardImage(undefined, { bMakersBack })),
      Loaded(CardImage(code, { bIndexes: false })),
      Loaded(CardImage(code)),
    ]);
    return [Number(cardArea), new PageTurn({ back, edge, face }, bByHand)] as const;
  };
  const turns = new Map(await Promise.all(Object.entries(dtMiCard).map(Turn)));
  // Loading may outlast the squeeze: by now Close has emptied the box, or a newer squeeze may have
  // filled it, and these cards would replace its own.
  if (ended.aborted) return;

  const Side = ({ text, tone, cardAreas }: (typeof sides)[number]) =>
    cardAreas.some((cardArea) => turns.has(cardArea)) && (
      <div class={['hand', tone]}>
        <div class="hand-name">
          <Text id={text} />
        </div>
        <div class="squeeze-cards">
          {cardAreas.map(
            (cardArea) =>
              turns.has(cardArea) && (
                <div id={`operate_miCardContainer${cardArea}`}>{turns.get(cardArea)?.element}</div>
              ),
          )}
        </div>
      </div>
    );
  Fill(box, sides.map(Side));
  if (bByHand) return;

  const TurnTogether = (cardAreas: number[]) =>
    Promise.all(cardAreas.map((cardArea) => turns.get(cardArea)?.AutoTurn(ended)));
  if (turns.size === 1) await TurnTogether([...turns.keys()]);
  if (turns.size !== 4) return;
  // Areas 3 and 4 start only once both 1 and 2 have settled, which an abort also brings about.
  await TurnTogether([1, 2]);
  await TurnTogether([3, 4]);
}
