const names = (
  'Mia Sofia Yuna Elena Aria Lily Nina Chloe Hana Vera Iris Luna Zoe Maya Lena Rosa Ivy Nora ' +
  'Tina Cora Emi Alba Kira Jade Leah Mila Sana Thea Una Wren Yara Anya Bella Dara Eva Fay ' +
  'Gina Holly Isla June Kate Lola Mei Noor Opal Pia Rina Suki'
).split(' ');

const PICTURES = 12;
/** From the server's root, because pages at different depths use the address as it stands. */
const FOLDER = '/images/dealers/';

/** The dealer of the n-th table, from 0. */
export function DealerOf(index: number) {
  const dealerImage = `${FOLDER}${(index % PICTURES) + 1}.svg`;
  return { dealerID: index + 1, dealerName: names[index % names.length] ?? '', dealerImage, dealerImage2: dealerImage };
}

/** A message for a client that is served under a sub-path, with the dealers' pictures moved there. */
export const WithPicturesUnder = (subPath: string, frame: string): string =>
  frame.replaceAll(`"${FOLDER}`, () => `"${subPath}${FOLDER}`);

export type Dealer = ReturnType<typeof DealerOf>;
