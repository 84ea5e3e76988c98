export const SPORTS_CODE = 5002;

/** The electronic games of other providers; each opens a placeholder page. Gateways write a group as a number or as text. */
export const providerGames = [
  { code: 5008, gameId: 'lotus', gameGroup: 1, en: 'Golden Lotus', cn: '金莲花' },
  { code: 5008, gameId: 'koi', gameGroup: '2', en: 'Lucky Koi', cn: '幸运锦鲤' },
  { code: 5008, gameId: 'lantern_night', gameGroup: 1, en: 'Lantern Night', cn: '花灯之夜' },
  { code: 5009, gameId: 'reef', gameGroup: 2, en: 'Coral Reef', cn: '珊瑚海' },
  { code: 5009, gameId: 'comet', gameGroup: 4, en: 'Comet Rush', cn: '彗星冲刺' },
  { code: 5009, gameId: 'orchard', gameGroup: '1', en: 'Fruit Orchard', cn: '缤纷果园' },
];

export const providerCodes = [SPORTS_CODE, ...new Set(providerGames.map((game) => game.code))];
