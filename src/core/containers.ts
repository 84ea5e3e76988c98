function Find(id: string): HTMLElement {
  const element = document.getElementById(id);
  if (!element) throw new Error(`The page has no element "${id}"`);
  return element;
}

// The top window's three stage-sized layers. The frames lie between the first two.

/** The main video, under everything. */
export const videoContainer = Find('video-container');
/** The login page. */
export const mainContainer = Find('container');
/** Bars, panels and dialogs. It lets taps through to the frames; its children take them. */
export const extendContainer = Find('extend-container');
/** The small spinner that the page starts with. */
export const circleLoadDom = Find('loading_start');
