// A follow list is the text "id,picture,name;id,picture,name;". It has no escaping.

/** The list with one more person at its end. A piece that was never closed is dropped. */
export function WithFollowed(list: string, id: number, picture: string | number, name: string): string {
  const fields = [id, picture, name].map((field) => String(field).replace(/[,;]/g, ''));
  return `${list.slice(0, list.lastIndexOf(';') + 1)}${fields.join()};`;
}

/** The list without a person, and without its broken pieces. */
export const WithoutFollowed = (list: string, id: number): string =>
  list
    .split(';')
    .filter((piece) => piece.split(',').length >= 3 && Number.parseInt(piece, 10) !== id)
    .map((piece) => `${piece};`)
    .join('');

export const FollowedIDs = (list: string): number[] =>
  list
    .split(';')
    .map((piece) => Number.parseInt(piece, 10))
    .filter(Number.isFinite);
