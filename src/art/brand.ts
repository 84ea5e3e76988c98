// The brand's shapes, 48 high. They are outlines, so they look the same whatever fonts a device has.

/** The V of the mark, under a diamond. */
export const monogram =
  'M10 14h10.5v1.2l-2.3.7 7.1 15.6 7-15.4-2.6-.9V14H38v1.2l-2.7.9L24.7 39h-1.5L12.5 16l-2.5-.8zM24.8 8l3 4.5-3 4.5-3-4.5z';

/** The O around it. */
export const ring = 'M24 1a23 23 0 1 0 0 46 23 23 0 0 0 0-46zm0 1.5a20 21.5 0 0 1 0 43 20 21.5 0 0 1 0-43z';

const V = (x: number) =>
  `M${x} 13h9v1l-2 .6 6.2 14.9 6-14.7-2.4-.8v-1h7v1l-2.4.8-8.6 20.7h-1.4L${x + 2.2} 14.7l-2.2-.7z`;
const O = (x: number) =>
  `M${x + 11} 12.5a11 11.5 0 1 0 0 23 11 11.5 0 0 0 0-23zm0 1.5a6.6 10 0 0 1 0 20 6.6 10 0 0 1 0-20z`;
const I = (x: number) => `M${x} 13h9.6v1l-2.7.7v18.6l2.7.7v1H${x}v-1l2.7-.7V14.7L${x} 14z`;
const R = (x: number) =>
  `M${x} 13h10.5c9.5 0 10 9.8 3 11.5l5.7 8.8 2.3.7v1h-6l-6.5-10H${x + 6.9}v8.3l2.7.7v1H${x}v-1l2.7-.7V14.7L${x} 14zm6.9 1.5v9h2.3c6.3 0 6.3-9 0-9z`;

/** "VORIVO", set to the right of the mark. */
export const wordMark = V(57) + O(83) + R(110) + I(136) + V(150) + O(176);
export const logoWidth = 199;
