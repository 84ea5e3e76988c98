/** A page of the client: its script, its sheets and where it is written. */
export interface Page {
  /** Under dist/; the top window's is the root. */
  folders: string[];
  /** The name of its script in js/, and that script's source. */
  script: string;
  entry: string;
  /** Names from `sheets`. */
  sheets: string[];
  kind: 'top' | 'frame' | 'player';
  bodyClass?: string;
}

/** A sheet is every .css file in its folders. Pages share sheets, so a second room fetches only its own. */
export const sheets: Record<string, string[]> = {
  base: ['src/styles', 'src/ui', 'src/art', 'src/roads'],
  top: ['src/core', 'src/panels', 'src/video'],
};

export const pages: Page[] = [
  { folders: ['.'], script: 'main_all', entry: 'src/pages/top/index.ts', sheets: ['base', 'top'], kind: 'top' },
];
