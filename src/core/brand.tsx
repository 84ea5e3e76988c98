/*
 * Applies the brand's chips and, for a brand that has pictures, swaps the page's icon and adds
 * preview tags to the head.
 */
import { GetBrand } from '../common/brands';
import { session } from '../common/session';
import { GetSettings } from '../common/settings';
import { gData } from '../store/gData';

/** Points the page's icons and previews at the brand's pictures, and gives new players its chips. */
export function ApplyBrand(): void {
  gData.initChipsSetting = GetBrand().chips ?? gData.initChipsSetting;
  // The chips are set before this return, so a brand without pictures of its own still gets them.
  if (!GetSettings().brandsWithIcons.includes(session.co)) return;
  const File = (name: string) => `./images/vendor_logo_bg/${session.co}/${name}`;
  // Only the first link whose `rel` is exactly `icon` goes; `?.` covers a page without one.
  document.querySelector('link[rel="icon"]')?.remove();
  document.head.append(
    <meta property="og:image" content={File('logo_1200x630.jpg')} />,
    <meta name="thumbnail" content={File('logo_1200x630.jpg')} />,
    <link rel="shortcut icon" href={File('favicon.ico')} />,
    <link rel="apple-touch-icon" href={File('logo_114x114.jpg')} />,
    <link rel="apple-touch-icon" sizes="72x72" href={File('logo_72x72.jpg')} />,
    <link rel="apple-touch-icon" sizes="144x144" href={File('logo_144x144.jpg')} />,
  );
}
