// Draws a half-length figure as SVG markup. x runs from -150 to 150 with the face on 0; y from 0 to 400.

export interface Person {
  bMale?: boolean;
  /**
   * The keys of the tables below are the allowed values here and for hair, outfit and extras, so a
   * new table entry can be used at once.
   */
  skin: keyof typeof skins;
  hair: keyof typeof hairStyles;
  hairColour: string;
  /**
   * The colour of the iris; Face falls back to '#4a2c18'.
   */
  eyes?: string;
  outfit: keyof typeof outfits;
  cloth: string;
  /**
   * Drawn in the order given, over the front hair, and tilted with the head.
   */
  extras?: (keyof typeof extras)[];
}

/**
 * Must stay a hex colour of six digits: the qipao appends two for opacity, and '#e9c67899' is this
 * gold at 60%.
 */
const gold = '#e9c678';
const linen = '#f6f2ea';

const Fill = (d: string, colour: string) => `<path d="${d}" fill="${colour}"/>`;
/**
 * Relies on the outer group that DrawPerson writes, which turns filling off and rounds the line
 * ends. Thanks to the round ends a stroke of almost no length is a dot: 'M0 250v.1' at width 3.5
 * makes a button 3.5 across.
 */
const Line = (d: string, colour: string, width: number) =>
  `<path d="${d}" stroke="${colour}" stroke-width="${width}"/>`;
const Dot = (x: number, y: number, r: number, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${colour}"/>`;
/** The right half and its mirror image. */
const Both = (id: string, half: string) => `<g id="${id}">${half}</g><use href="#${id}" transform="scale(-1 1)"/>`;

/**
 * `base` colours the face, neck and bare arms, `shade` the ears, the nose line and the shadow
 * below the chin. `lips` is used for women only, as a man's mouth has fixed colours.
 */
const skins = {
  fair: { base: '#f9dcc6', shade: '#e6b69a', lips: '#cc4655' },
  light: { base: '#f3cfab', shade: '#dca982', lips: '#c53c45' },
  tan: { base: '#dba678', shade: '#bd8357', lips: '#ad3540' },
  brown: { base: '#b67c52', shade: '#955d39', lips: '#8f2b38' },
  deep: { base: '#8a5638', shade: '#6a3d26', lips: '#7d2436' },
};

interface HairStyle {
  /**
   * Painted before the neck and body, so that it hangs behind them. Short cuts leave it out.
   */
  behind?: string;
  front: string;
  /**
   * Stroked in faint white over `front`, so it must be open lines, while the other two are
   * outlines to fill.
   */
  shine: string;
}

const centreParted = 'M0 82C-8 102-28 110-40 118l-3 16C-58 90-34 62 0 64c34-2 58 26 43 70l-3-16C28 110 8 102 0 82z';

/**
 * `satisfies` checks each style yet keeps the literal keys, on which Person's `hair` depends.
 */
const hairStyles = {
  long: {
    behind: 'M-50 110c0-62 100-62 100 0 2 50 14 90 12 130H-62c-2-40 10-80 12-130z',
    front:
      'M-12 86C-20 104-36 108-40 130c-2 50 16 80-8 152-28-40-10-90-7-152C-60 76-30 58-6 63 34 56 60 84 55 132c3 60 21 110-7 150-24-72-6-110-8-156C22 118 0 106-12 86z',
    shine: 'M-2 74q30 2 43 32M-22 78q-18 12-23 34M49 170q5 40 1 76M-49 170q-5 40-1 76',
  },
  waves: {
    behind: 'M-52 110c0-64 104-64 104 0 0 26 16 34 10 58 18 24 10 50-4 66H-58c-14-16-22-42-4-66-6-24 10-32 10-58z',
    front:
      'M14 84C4 108-26 110-39 128c-5 30 9 44 1 68-6 22 14 44-8 76-2-14-30-22-20-54-12-26 8-40 4-58C-64 90-42 52 8 61c36-3 54 31 48 73l-14 6C40 112 24 104 14 84z',
    shine: 'M2 73q-34 4-48 40M26 74q18 10 22 36M-51 150c4 26-10 40-4 64s8 22 6 36',
  },
  bob: {
    behind: 'M-54 116c0-70 108-70 108 0 6 34 6 62-14 76h-80c-20-14-20-42-14-76z',
    front:
      'M-39 112q-3 44 9 78c-30-4-29-40-25-74C-54 46 54 46 55 116c4 34 5 70-25 74q12-34 9-78l-15-2-3-14-2 14q-30-3-58 2z',
    shine: 'M-34 86q32-20 66-1M-48 124q-2 28 4 48M48 124q2 28-4 48',
  },
  bun: {
    behind: 'M-22 72c-22-50 66-50 44 0z',
    front: centreParted,
    shine: 'M-8 75q-24 6-33 28M8 75q24 6 33 28M-14 50q14-11 28 0',
  },
  ponytail: {
    behind: 'M20 70c44-26 58 26 50 70s16 70-6 112c-2-30-26-44-22-96z',
    front: 'M-18 88C-24 104-36 108-41 120l-2 14C-60 86-32 60-4 64c38-4 62 28 47 70l-3-16C20 114-6 104-18 88z',
    shine: 'M-8 76q32 0 46 28M56 84q10 24 4 56t4 70',
  },
  curls: {
    behind:
      'M-40 176a20 20 0 0 1-24-24 20 20 0 0 1-7-34 20 20 0 0 1 8-34 20 20 0 0 1 24-26 22 22 0 0 1 39-9 22 22 0 0 1 39 9 20 20 0 0 1 24 26 20 20 0 0 1 8 34 20 20 0 0 1-7 34 20 20 0 0 1-24 24z',
    front: 'M-43 126C-62 50 62 50 43 126q-10-6-9-18-14 0-17-12-10 6-19-3-7 9-18 5-2 12-14 12 0 12-9 16z',
    shine: 'M-44 80q4-10 14-10M-14 62q8-7 16-3M28 68q10 0 14 10M-60 116q-2-10 5-16M56 102q7 6 5 16',
  },
  quiff: {
    front:
      'M-42 134C-54 104-50 80-34 74-30 50 14 48 44 62l-6 10C52 84 52 106 42 134l-4-26-8-14C10 100-14 98-28 92l-10 16z',
    shine: 'M-24 78q22-16 52-12M-14 87q20-2 38-10',
  },
  parted: {
    front: 'M-42 134C-56 96-46 70-22 66c30-14 86 0 64 68l-4-24C20 110-6 104-22 88q-12 8-16 22z',
    shine: 'M-12 76q28-6 48 18M-30 76q-10 8-12 20',
  },
  cropped: {
    front: 'M-42 130C-52 88-36 66 0 66s52 22 42 64l-4-22q-6-4-6-13-32-7-64 0 0 9-6 13z',
    shine: 'M-24 79q24-10 48 0',
  },
} satisfies Record<string, HairStyle>;

/**
 * Runs from the neck to the lower edge at y 400, with gaps between the arms and the waist. The
 * neckline dips to y 220 in the middle, and the neck's skin shows above it.
 */
const shoulders =
  'M-17 206C-28 224-66 222-77 242q-13 38-19 158h28l10-100q8 35 14 100h88q6-65 14-100l10 100h28Q90 280 77 242C66 222 28 224 17 206Q0 234-17 206z';
/**
 * One solid block without gaps at the arms, 224 wide at the bottom against 192 for the narrower
 * outline.
 */
const broadShoulders =
  'M-20 206C-34 220-78 222-92 240q-16 40-20 160h224q-4-120-20-160C78 222 34 220 20 206Q0 234-20 206z';
/**
 * The first argument of Both is an element id by which the mirror image finds its half, so halves
 * that appear in one drawing need different ids.
 */
const collar = Both('c', Fill('M0 220l19-19 6 13-9 19z', '#fff') + Line('M3 223l13 10 9-19', '#0002', 1.2));
/**
 * The second dot lies exactly on the first and is faint white, which lightens the knot whatever
 * the colour.
 */
const BowTie = (colour: string) =>
  Both('t', Fill('M0 223l17-7q3 9 0 18L0 228z', colour)) + Dot(0, 225.5, 4.2, colour) + Dot(0, 225.5, 4.2, '#fff2');

/**
 * Within an outfit, later shapes cover earlier ones. The gown and the qipao ignore the body
 * outline, since their cut is fixed.
 */
const outfits = {
  // The shirt fills the whole body first, then the two cloth halves leave its front and sleeves
  // showing. Each half starts at x -1, so it overlaps its mirror image by two units and no seam
  // opens in the middle.
  waistcoat: (cloth: string, body: string) =>
    Fill(body, linen) +
    Both(
      'v',
      Fill('M-1 312Q22 262 27 216l31 11q-6 40 3 72-8 45-8 101H-1z', cloth) +
        Line('M0 312Q22 262 27 217', gold, 1.5) +
        Line('M66 262q-4 20-5 38l5 70', '#0002', 3),
    ) +
    collar +
    BowTie(cloth) +
    Line('M0 250v.1M0 272v.1', '#333', 3.5) +
    Line('M0 326v.1M0 346v.1', gold, 6) +
    Line('M28 286h18', gold, 6),
  // The lapels are translucent black over the cloth, so they follow its colour.
  jacket: (cloth: string, body: string) =>
    Fill(body, cloth) +
    Fill('M-21 208L0 220l21-12Q18 280 0 330q-18-50-21-122z', linen) +
    Both('l', Fill('M21 207l21 14 5 27-10 5 8 9L0 345Q18 280 21 207z', '#0005') + Line('M70 276l-4 110', '#0004', 3)) +
    collar +
    BowTie('#16181d') +
    Line('M0 252v.1M0 274v.1', '#333', 3.5) +
    Fill('M44 284l7-11 4 6 6-4 2 9z', gold),
  gown: (cloth: string) =>
    Both(
      'g',
      Fill('M-1 284Q28 262 38 221l20 6q-2 34 3 66-9 45-15 107H-1z', cloth) + Line('M10 232q12-4 22-3', '#0002', 1.6),
    ) +
    Line('M0 285Q28 262 38 222M0 285Q-28 262-38 222', gold, 1.5) +
    Line('M42 262Q20 310-46 338M52 290Q30 326-20 346', '#fff2', 3) +
    Line('M-18 210Q-14 238 0 248q14-10 18-38', gold, 1.3) +
    Fill('M0 246l5 8-5 8-5-8z', gold),
  qipao: (cloth: string) =>
    Fill(
      'M-18 207C-30 222-68 220-79 242l-8 32 28 10 1 16q7 40 12 100h92q5-60 12-100l1-16 28-10-8-32C68 220 30 222 18 207L0 220z',
      cloth,
    ) +
    Both(
      'q',
      `<path d="M0 220q2-14 18-21l3 15q-9 7-21 6z" fill="${cloth}" stroke="${gold}" stroke-width="1.6"/>${Line('M60 284l26-10', gold, 2)}`,
    ) +
    Line('M0 221q0 22 26 26t31 32', gold, 2) +
    Line('M5 243l8-8M26 253l4-11M43 263l8-8', gold, 3.5) +
    Line('M-34 350q-8-40 14-66M-33 322q14-2 22-12', `${gold}99`, 1.5) +
    Line('M-20 282v.1M-33 296v.1M-10 308v.1M-42 318v.1', gold, 8),
  jumper: (cloth: string, body: string) => Fill(body, cloth) + Line('M-21 209Q0 236 21 209', '#fff4', 6),
};

/**
 * DrawPerson hands the hair colour to each of these; only the beard takes it.
 */
const extras = {
  earrings: () => Both('r', Line('M43 147v9', gold, 1.3) + Dot(43, 159, 3.8, gold)),
  flower: () => Line('M40 88v.1M50 95v.1M46 106v.1M35 106v.1M31 95v.1', '#ffe9ee', 12) + Dot(40.5, 98, 4, gold),
  glasses: () => Both('s', Line('M0 128q3 0 5 1c0-13 30-13 30 0 0 20-30 20-30 0M35 127l8-2', '#22262c', 2.4)),
  shades: () =>
    Both('s', Fill('M-1 124q22-5 44-2v4l-6 2c0 22-32 22-33 1h-5z', '#14171c') + Line('M13 135l9-8', '#fff5', 2)),
  hat: () =>
    Fill('M-43 92l6-38q18-10 37-3 19-7 37 3l6 38z', '#2b2f38') +
    Fill('M-42 80q42 8 84 0l1 13h-86z', '#b8323a') +
    Fill('M-68 94q14-8 26-4 42 7 84 0 12-4 26 4-68 26-136 0z', '#1b1e24'),
  beard: (hair: string) =>
    Fill(
      'M-43 134q4 24 18 28 10-9 25-5 15-4 25 5 14-4 18-28C46 178 22 198 0 198s-46-20-43-64zM-16 165q2 14 16 14t16-14q-16-4-32 0z',
      hair,
    ),
};

/**
 * The lower layers come first: ears, face, eyes, nose, mouth. Hair and extras are added by
 * DrawPerson.
 */
function Face({ bMale, skin, hairColour, eyes = '#4a2c18' }: Person, bEyesShut: boolean): string {
  const { base, shade, lips } = skins[skin];
  // The right eye with its brow, centred on x 19; Both makes the left one.
  const eye =
    Fill('M9 133q4-8 11-7.5t10 5.5q-5 5.5-11 5t-10-3z', '#fff') +
    Dot(19, 130.6, 5.1, eyes) +
    Dot(19, 130.6, 2.5, '#120c0a') +
    (bMale
      ? Line('M9 132q4-6.5 11-6t10 5', '#241612', 1.8)
      : Fill('M8 134c4-13 17-12 22-6l5-2q-2 5-6 5.5C24 124 13 125 8 134z', '#1c110e')) +
    Fill(bMale ? 'M7 115q14-6 26 2-13-2-26 3z' : 'M8 117q14-8 26 1-12-5-26 1.5z', hairColour);
  const mouth = bMale
    ? Fill('M-14 166q14 3 28 0-4 9-14 9t-14-9z', '#8a3a35') + Fill('M-11 167.3q11 2 22 0-3 4.5-11 4.5t-11-4.5z', '#fff')
    : Fill('M-14 165q7-1 10-3l4 1 4-1q3 2 10 3-5 11-14 11t-14-11z', lips) +
      Fill('M-10.5 166q10.5 1 21 0-10.5 8-21 0z', '#fff');
  // Shut eyes are a patch of skin colour over the open ones, from y 121 to 139, with a lid line on
  // it; the brows above stay visible. The glints of open eyes are not mirrored: at 20.8 and -17.2
  // both sit 1.8 to the right of their pupils, as light from one side would.
  return (
    Both('a', Fill('M40 126c12-8 9 20-1 23z', shade)) +
    Fill(
      bMale
        ? 'M-42 118c0-56 84-56 84 0 0 24-1 40-10 53Q16 192 0 192t-32-21c-9-13-10-29-10-53z'
        : 'M-41 120c0-58 82-58 82 0 0 22-3 37-14 51Q12 189 0 189t-27-18c-11-14-14-29-14-51z',
      base,
    ) +
    Both('e', eye + (bMale ? '' : '<ellipse cx="25" cy="151" rx="9" ry="6" fill="#e8505a1f"/>')) +
    (bEyesShut
      ? Both('d', Fill('M6 121h31v18H6z', base) + Line('M9 132q11 7 23-2', '#1c110e', 2.2))
      : Line('M20.8 128.6v.1M-17.2 128.6v.1', '#fff', 2.6)) +
    Line('M4 136q0 8 2.5 15-2 4.5-6.5 4.5-3 0-5.5-2', shade, 1.9) +
    mouth
  );
}

/** `tilt` is the head's, in degrees. */
export function DrawPerson(person: Person, { tilt = person.bMale ? 2 : -3, bEyesShut = false } = {}): string {
  const { base, shade } = skins[person.skin];
  const hair: HairStyle = hairStyles[person.hair];
  // Half the neck's width, slightly less than the body outline's opening of 20 or 17 to each side,
  // so clothes cover its edges.
  const neck = person.bMale ? 19 : 15.5;
  const body = person.bMale ? broadShoulders : shoulders;
  // Turns about a point at the chin, so the head stays on the neck. The hair behind and the face
  // are separate calls, as the body is painted between them, and must turn alike.
  const Head = (markup: string) => `<g transform="rotate(${tilt} 0 190)">${markup}</g>`;
  // These two leave skin uncovered, so the body is first filled with the skin colour.
  const bBareArms = person.outfit === 'gown' || person.outfit === 'qipao';
  // The order is the depth, from back to front. The hair behind is filled twice, the second time
  // with black at 20%, to set it off from the front. The result is a bare group, so the caller
  // supplies the svg element and its viewBox.
  return `<g fill="none" stroke-linecap="round" stroke-linejoin="round">${[
    hair.behind ? Head(Fill(hair.behind, person.hairColour) + Fill(hair.behind, '#0003')) : '',
    Fill(`M${-neck} 170v32l-6 12v20H${neck + 6}v-20l-6-12v-32z`, base),
    bBareArms ? Fill(body, base) : '',
    Fill(`M${-neck} 170v22Q0 210 ${neck} 194v-24z`, shade),
    outfits[person.outfit](person.cloth, body),
    Head(
      Face(person, bEyesShut) +
        Fill(hair.front, person.hairColour) +
        Line(hair.shine, '#ffffff24', 3) +
        (person.extras ?? []).map((extra) => extras[extra](person.hairColour)).join(''),
    ),
  ].join('')}</g>`;
}
