// What the two older players share. They are for an operator's page that still sends the older messages: no page of the
// client loads them, and the build leaves them out.
import { Handle, Listen } from '../../common/frames';
import type { Handlers, VideoPosition, VideoScaling } from '../../protocol/frameMessages';
import type { StreamAddresses } from '../player/StreamPlayer';

/** The older message set, which the present players do not hear. */
interface ToLegacyPlayer {
  VideoPlayerPause: undefined;
  VideoPlayerResume: undefined;
  VideoPlayerStop: undefined;
  VideoPlayerStart: Partial<StreamAddresses>;
  VideoPlayerPosition: VideoPosition;
  VideoPlayerScaling: VideoScaling;
  CheckConnectionStatus: Partial<StreamAddresses>;
}

export function ListenToParent(handlers: Required<Handlers<ToLegacyPlayer>>): void {
  Listen<ToLegacyPlayer>(
    (source) => source === window.parent,
    (envelope, source) => Handle([handlers], envelope, source),
  );
}

export function SetPercents(element: HTMLElement | null, lengths: Record<string, number>): void {
  for (const [name, percent] of Object.entries(lengths)) element?.style.setProperty(name, `${percent}%`);
}
