/** In the order of the pictures, of which the sixth and the eleventh show men. */
const names = (
  'Mia Sofia Yuna Elena Aria Leo Nina Chloe Hana Vera Omar Luna Zoe Maya Lena Rosa Ivy Kenji ' +
  'Tina Cora Emi Alba Marco Jade Leah Mila Sana Thea Una Hugo Yara Anya Bella Dara Ravi Fay ' +
  'Gina Holly Isla June Kate Felix Mei Noor Opal Pia Andre Suki'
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
