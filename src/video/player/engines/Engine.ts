export interface EngineEvents {
  /** The stream has answered, though no picture shows yet. */
  OnAnswer?(): void;
  OnPlaying(): void;
  OnError(details?: unknown): void;
}

/** What fetches and decodes a stream for a player. */
export interface Engine {
  /** False when the device lacks what the engine needs. */
  readonly bSupported: boolean;
  /** A figure that changes for as long as the picture moves. */
  readonly progress: number;
  /** Plays until `signal` is aborted, which closes the stream and ends the events. */
  Start(url: string, events: EngineEvents, signal: AbortSignal): void;
  SetVolume(value: number): void;
}

export type MakeEngine = (surface: HTMLElement, bMuted: boolean) => Engine;
