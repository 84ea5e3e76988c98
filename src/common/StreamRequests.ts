import type { StreamParameterRequest, ToPlayer } from '../protocol/frameMessages';
import { Post } from './frames';

/** A window numbers its requests from its game id times this, so that the top window can route the replies. */
export const STREAM_ID_RANGE = 10000;
const EXPIRY_MS = 5000;
const REPEAT_MS = 1000;

interface PendingStreamRequest extends StreamParameterRequest {
  source: Window;
}

interface Owner {
  /** 0 for the top window. */
  gameID: number;
  /** Asks the server to sign an address. */
  Send(callbackID: number, streamUrl: string): void;
  /** Without it, the player gets its addresses back unsigned. */
  OnExpiry?(request: PendingStreamRequest): void;
}

/** The players' requests for the signed part of a stream address that still wait for the server. */
export class StreamRequests {
  private readonly vpnp = new Map<number, PendingStreamRequest & { timer: number }>();
  private vpnpIndex = 0;
  private latest?: { url: string; source: Window; time: number };

  constructor(private readonly owner: Owner) {}

  Ask(request: StreamParameterRequest, source: Window): void {
    const { latest, owner } = this;
    if (latest?.url === request.url && latest.source === source && Date.now() - latest.time <= REPEAT_MS) return;
    this.latest = { url: request.url, source, time: Date.now() };
    this.vpnpIndex = (this.vpnpIndex % (STREAM_ID_RANGE - 1)) + 1;
    const id = owner.gameID * STREAM_ID_RANGE + this.vpnpIndex;
    const timer = window.setTimeout(() => {
      if (!owner.OnExpiry) return this.Complete(id, '');
      this.vpnp.delete(id);
      owner.OnExpiry({ ...request, source });
    }, EXPIRY_MS);
    this.vpnp.set(id, { ...request, source, timer });
    owner.Send(id, request.url);
  }

  /** Answers the window that asked, and drops that window's older requests, which this one has overtaken. */
  Complete(callbackID: number | undefined, streamUrlSearch = ''): void {
    const request = this.vpnp.get(callbackID ?? -1);
    if (!request) return;
    for (const [id, other] of this.vpnp) {
      if (other.source === request.source && other.type === request.type) {
        clearTimeout(other.timer);
        this.vpnp.delete(id);
      }
      if (id === callbackID) break;
    }
    const Sign = (address: string) => (address === request.url ? address + streamUrlSearch : address);
    const { flvUrl, hlsUrl, wsUrl } = request.content;
    const addresses = { flvUrl: Sign(flvUrl), hlsUrl: Sign(hlsUrl), wsUrl: Sign(wsUrl) };
    // A player that asks again after this has been stopped in between, and would wait for ever.
    if (streamUrlSearch !== '') this.latest = undefined;
    Post<ToPlayer>(request.source, request.type, addresses, { bAnswer: true });
  }
}
