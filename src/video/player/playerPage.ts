/*
 * Turns a page into a video player that another window drives by messages. StartPlayerPage builds
 * the player from the page's query string, and ListenerMessage then maps each message of the
 * parent window to a call on that player.
 */
import { Handle, Listen } from '../../common/frames';
import type { VideoKind } from '../../common/videoInfo';
import type { Handlers, ToPlayer } from '../../protocol/frameMessages';
import { Player } from './Player';

/** Lets a player be driven by the messages of one window. */
export function ListenerMessage(player: Player, owner: Window): void {
  // Required makes optional handlers mandatory, so leaving one out does not compile.
  const handlers: Required<Handlers<ToPlayer>> = {
    _player_Start: (addresses, { bAnswer }) => (bAnswer ? player.TakeAnswer(addresses) : player.Start(addresses)),
    _player_Stop: () => player.Stop(),
    _player_Pause: () => player.Pause(),
    _player_Resume: () => player.Resume(),
    _player_UpdateHost: (addresses) => player.UpdateHost(addresses),
    _player_SetVolume: (value) => player.SetVolume(value),
    _player_Position: (position) => player.Position(position),
    _player_Scaling: (scaling) => player.Scaling(scaling),
    _player_CheckConnectionStatus: (addresses) => player.CheckConnectionStatus(addresses),
  };
  // Messages from a window other than the owner are turned down by the first function.
  Listen<ToPlayer>(
    (source) => source === owner,
    (envelope, source) => Handle([handlers], envelope, source),
  );
}

/** Makes this page a player that belongs to its parent. */
export function StartPlayerPage(kind: VideoKind): void {
  // Only the exact text "true" mutes; a missing or empty name becomes "none".
  const query = new URLSearchParams(location.search);
  const player = new Player(kind, {
    name: query.get('name') || 'none',
    muted: query.get('muted') === 'true',
    parent: document.body,
    idPrefix: 'none',
    target: window.parent,
  });
  ListenerMessage(player, window.parent);
}
