export const layoutIDs = [0, 1, 2, 3, 4, 5, 6, 7, 8, 98, 99] as const;
/** A layout variant, the setting `ui`. */
export type LayoutID = (typeof layoutIDs)[number];

export const IsLayoutID = (value: unknown): value is LayoutID => layoutIDs.includes(value as LayoutID);

/** The layouts that are drawn for a desktop: always landscape, with the top window's side menu. */
export const IsDesktopLayout = (ui: LayoutID): boolean => ui === 3 || ui === 6 || ui === 8;

/** Only baccarat's and dragon tiger's rooms have layouts 5, 98 and 99. */
export const HasEveryLayout = (gameID: number): boolean => [101, 102, 126].includes(gameID);

/** What stands in for a layout in a frame that lacks it. Every frame has 0, 3, 4 and 6. */
const standIn: Partial<Record<LayoutID, LayoutID>> = { 7: 4, 8: 6, 98: 4, 99: 4 };

export const NearestLayout = (ui: LayoutID, offered: readonly LayoutID[]): LayoutID =>
  offered.includes(ui) ? ui : (standIn[ui] ?? 0);
