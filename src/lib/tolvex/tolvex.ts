// The page script: a plain script that defines the global `tolvex`.
import { Player } from './Player';

Object.assign(globalThis, { tolvex: Player });
