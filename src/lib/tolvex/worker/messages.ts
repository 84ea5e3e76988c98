/*
 * Types both directions of the traffic: Init starts the worker, which answers with headers and
 * decoded pictures.
 */
import type { StreamHeader } from '../live/header';

export interface PageMessage {
  message: 'Init';
  hostArr: readonly string[];
  port: number | string;
}

export type WorkerMessage =
  | { message: 'header'; data: StreamHeader }
  | { message: 'frameGL'; data: { uint8Y: Uint8Array; uint8Cr: Uint8Array; uint8Cb: Uint8Array } };
