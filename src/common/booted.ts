import { IsRecord } from '../protocol/shape';
import { defaultSettings } from './defaultSettings';
import { page } from './settings';

/** The settings.js of a deployment outlives its release, so it may lack what has come since. */
function CompleteSettings(): void {
  const { settings } = page;
  if (!IsRecord(settings)) return;
  const lacking = Object.keys(defaultSettings).filter((name) => !(name in settings));
  page.settings = { ...defaultSettings, ...settings };
  // A page with a player has the same file, and need not say so again.
  if (lacking.length > 0 && document.documentElement.dataset.page === 'top')
    console.warn(`settings.js lacks ${lacking.join(', ')}: the defaults in settings.example.js hold`);
}

const completed = page.booted?.then(CompleteSettings);

/** Starts a page that loads settings.js itself, once that has come or failed. In a browser that is too old, never. */
export const WhenBooted = (Start: () => void): void => void completed?.then(Start);
