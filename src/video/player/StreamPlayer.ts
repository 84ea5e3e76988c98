import type { AddressRecord, VideoPosition, VideoScaling } from '../../protocol/frameMessages';

/** A table's or a preview's stream, once per stream type. */
export type StreamAddresses = AddressRecord;

export const noAddresses: StreamAddresses = { flvUrl: '', hlsUrl: '', wsUrl: '' };

/** What an owner can ask of a player, whether it lives in the same window or in a frame. */
export interface StreamPlayer {
  /** Shows the picture: a media element, a canvas or the player's frame. */
  readonly video: HTMLElement;
  Start(addresses: StreamAddresses): void;
  /** Pauses and forgets the address. */
  Stop(): void;
  Pause(): void;
  Resume(): void;
  /** Moves the stream that is playing to the server of these addresses. */
  UpdateHost(addresses: StreamAddresses): void;
  /** From 0 to 1. */
  SetVolume(value: number): void;
  Position(position: VideoPosition): void;
  Scaling(scaling: VideoScaling): void;
  /** The owner hears the result as "CheckConnectionStatusDone". */
  CheckConnectionStatus(addresses: StreamAddresses): void;
}
