import { EncodeCard } from '../../src/games/cards';

/** "As Td 2c" to card codes. */
export const Cards = (...hands: string[]): number[] =>
  hands
    .flatMap((hand) => hand.split(' '))
    .map(([rank = '', suit = '']) => EncodeCard('cdhs'.indexOf(suit), ' A23456789TJQK'.indexOf(rank)));
