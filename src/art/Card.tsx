import type { ClassValue } from '../common/jsx';
import { type CardCode, DecodeCard } from '../games/cards';
import { CardBack, CardBlank, CardName, Rank, Suit, SuitInk } from './cardParts';

/** 1em wide and 1.4em high, made to be read when small. Without a valid code it lies face down. */
export function Card({ code, class: extra }: { code?: CardCode; class?: ClassValue }) {
  const card = DecodeCard(code);
  return (
    <svg
      class={['art-card', extra]}
      viewBox="0 0 100 140"
      data-card={card ? code : 'back'}
      role={card && 'img'}
      aria-label={card && CardName(card)}
    >
      {card ? (
        <g fill={SuitInk(card.suit)}>
          <CardBlank />
          <Rank rank={card.rank} x={card.rank === 10 ? 38 : 30} y={54} size={58} />
          <Suit suit={card.suit} x={61} y={99} size={62} />
        </g>
      ) : (
        <CardBack />
      )}
    </svg>
  );
}
