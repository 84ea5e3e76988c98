// The page script: a plain script that defines the global `tolvex`. It is built for an operator's pages with MPEG-1
// streams; no page of the client loads it.
import { Player } from './Player';

Object.assign(globalThis, { tolvex: Player });
