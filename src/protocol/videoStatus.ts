/** A room's view: what "ChangeStatus" carries. In a room with a large board, `Zoomed` is the betting view. */
export const VideoStatus = { Normal: 0, Zoomed: 1, Docked: 2, DockedZoomed: 3, Floating: 4 } as const;
