/*
 * Tells the client where its sockets, video lines and service pages are, all built from the
 * request's base address.
 */
import { socketTemplates } from '../video/clips';
import type { Commands } from './command';

/** Two lines of a stream type, so that the client has one to fail over to. */
const VideoLines = (base: string, type: string, own = '') =>
  `${base}/video/${type}/1,Line 1,1${own};${base}/video/${type}/2,Line 2,0${own}`;

export const startUpCommands: Commands = {
  // The overrides are spread last, so an entry there replaces the default of the same name.
  GetUrl({ base, urlOverrides }) {
    // Only the leading http is replaced, so https turns into wss and http into ws.
    const socketBase = base.replace(/^http/, 'ws');
    return {
      id: 1,
      www: base,
      api: base,
      api3rd: base,
      gs: `${socketBase}/gs`,
      flv: VideoLines(base, 'flv'),
      hls: VideoLines(base, 'hls'),
      ws: VideoLines(socketBase, 'ws', `,${socketTemplates}`),
      tb: '{}',
      register: 1,
      csbutton: 1,
      csurl: `${base}/placeholder/service?account={account}`,
      depositbutton: 1,
      depositurl: `${base}/placeholder/deposit?account={account}`,
      agbutton: 1,
      agurl: `${base}/placeholder/agent`,
      ...urlOverrides,
    };
  },

  // The command is accepted and its content dropped.
  SetGameLog: () => null,
};
