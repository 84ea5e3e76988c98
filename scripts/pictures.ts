// Makes the dealer pictures, the avatars and the brand files. They are committed: run this after changing how they are drawn.
import { mkdirSync, writeFileSync } from 'node:fs';
import { BrandFiles } from './pictures/brandFiles';
import { Avatars, DealerPictures } from './pictures/portraits';

function WriteFolder(path: string, files: Record<string, string | Buffer>): void {
  const folder = new URL(`../${path}/`, import.meta.url);
  mkdirSync(folder, { recursive: true });
  for (const [name, content] of Object.entries(files)) writeFileSync(new URL(name, folder), content);
}

const Numbered = (pictures: string[]) => Object.fromEntries(pictures.map((svg, index) => [`${index + 1}.svg`, svg]));

WriteFolder('assets/images/dealers', Numbered(DealerPictures()));
WriteFolder('src/art/portraits', Numbered(Avatars()));
WriteFolder('assets/images/vendor_logo_bg/zq', await BrandFiles());
