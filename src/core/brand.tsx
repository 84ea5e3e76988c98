import { session } from '../common/session';
import { GetSettings } from '../common/settings';
import { gData } from '../store/gData';

interface BrandTweaks {
  chips?: string;
  /** The login page offers no app to download. */
  bPlainLogin?: boolean;
  /** How many camera channel buttons stay. */
  channels?: number;
}

const tweaks = new Map<string, BrandTweaks>([
  ['lp_orba', { chips: '1000,10000,100000,200000,1000000' }],
  ['lumio', { bPlainLogin: true }],
  ['pmr', { channels: 1 }],
  ['qe', { channels: 2 }],
]);

export const GetBrandTweaks = (): BrandTweaks => tweaks.get(session.co) ?? {};

/** Points the page's icons and previews at the brand's pictures, and gives new players its chips. */
export function ApplyBrand(): void {
  gData.initChipsSetting = GetBrandTweaks().chips ?? gData.initChipsSetting;
  if (!GetSettings().brandsWithIcons.includes(session.co)) return;
  const File = (name: string) => `./images/vendor_logo_bg/${session.co}/${name}`;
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
