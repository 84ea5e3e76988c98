import { IsPrivateHost } from '../common/addresses';
import { PostRequest, ReadGatewayReply } from '../common/http';
import { SetSessionKey, session } from '../common/session';
import { GetSettings } from '../common/settings';
import { ReadServerData } from '../protocol/serverMessage';
import { LenientMapOf, LenientShape, text } from '../protocol/shape';
import { gData } from '../store/gData';
import type { GameAssign } from '../store/tables';
import { parameters } from './parameters';
import { BuildLines, DefaultLineIndex, type VideoLine } from './videoLines';

/** Stands for every origin on a private network. */
const PRIVATE_ORIGIN = 'http://192.';

const ReadUrlSettings = LenientShape({
  id: text,
  www: text,
  api: text,
  api3rd: text,
  flv: text,
  hls: text,
  ws: text,
  gs: text,
  lang: text,
  register: text,
  ui: text,
  csbutton: text,
  csurl: text,
  depositbutton: text,
  depositurl: text,
  agbutton: text,
  agurl: text,
  tb: text,
});

function ReadOverrides(json = ''): GameAssign {
  try {
    return LenientMapOf(LenientShape({ dtGroup: LenientMapOf(ReadServerData) }))(JSON.parse(json));
  } catch {
    return {};
  }
}

const Split = (list = '') => list.split(';').filter(Boolean);
const Gateways = (list: string | undefined, path: string) =>
  Split(list).map((entry) => (entry.endsWith('.php') ? entry : entry + path));

/** The origin as the gateway wants to hear it. The host app's local files count as the loopback host. */
export function OriginText({ hostname, origin }: Pick<Location, 'hostname' | 'origin'>): string {
  if (hostname === '' || hostname === 'localhost') return 'http://localhost';
  return IsPrivateHost(hostname) ? PRIVATE_ORIGIN : origin;
}

export function ChooseGateways(co: string, origin: string): string[] {
  const { gateways, makerDomains } = GetSettings();
  const row = Object.hasOwn(gateways, co) ? gateways[co] : gateways.default;
  const bMakerHosted = [...makerDomains, PRIVATE_ORIGIN].some((end) => origin.endsWith(end));
  const named = Object.entries(row?.origins ?? {}).find(([end]) => origin.endsWith(end));
  return named?.[1] ?? (bMakerHosted ? row?.maker : undefined) ?? row?.other ?? [];
}

/** What the gateway says about this visit: where the other servers are, and which entries the player gets. */
class UrlController {
  apiUrl: string[] = [];
  /** The second gateway: other providers' games and payment. */
  api3rdUrl: string[] = [];
  /** The game servers' base addresses. */
  gsUrlArr: string[] = [];
  flvUrlArr: VideoLine[] = [];
  hlsUrlArr: VideoLine[] = [];
  wsUrlArr: VideoLine[] = [];
  flvUrlIndex = 0;
  hlsUrlIndex = 0;
  wsUrlIndex = 0;
  register = '';
  /** The gateway has assigned a layout, so the player is offered no choice. */
  bAssignedUI = false;
  /** Customer service, deposit and agent: a button shows when its switch is 1. The addresses are unchecked. */
  csbutton = 0;
  csurl = '';
  depositbutton = 0;
  depositurl = '';
  agbutton = 0;
  agurl = '';

  private asked?: Promise<unknown>;

  /** Asks, once a visit, until a gateway answers. */
  Ask(): Promise<unknown> {
    const www = OriginText(location);
    const gateways = ChooseGateways(session.co, www);
    this.asked ??= new Promise((resolve) => {
      if (gateways.length === 0) console.error(`settings.js names no gateway for the brand ${session.co} on ${www}`);
      PostRequest(gateways, { cmd: 'GetUrl', www }, resolve, undefined, Infinity, true);
    });
    return this.asked;
  }

  /** After an answer that is no good, the start-up stops here. */
  Init(done: () => void, OnBadAnswer: () => void): void {
    session.wwwUrl = `${OriginText(location)}/`;
    void this.Ask().then((reply) => {
      try {
        const { errorCode, errorMessage, result } = ReadGatewayReply(reply);
        if (errorCode !== 0) throw new Error(`errorCode:${errorCode} errorMessage:${errorMessage}`);
        this.SetUrlInfo(ReadUrlSettings(result));
      } catch (error) {
        console.error('api error', error);
        OnBadAnswer();
        alert('GetUrl Error');
        return;
      }
      done();
    });
  }

  private SetUrlInfo(reply: ReturnType<typeof ReadUrlSettings>): void {
    session.urlindex = reply.id ?? session.urlindex;
    if (reply.www) session.wwwUrl = reply.www === PRIVATE_ORIGIN ? '' : `${reply.www}/`;
    this.apiUrl = Gateways(reply.api, '/api/web/Gateway.php');
    this.api3rdUrl = Gateways(reply.api3rd, '/api/Gateway.php');
    this.gsUrlArr = Split(reply.gs);
    if (this.gsUrlArr.length === 0 && session.gs !== 'local') throw new Error('The reply names no game server');
    for (const type of ['flv', 'hls', 'ws'] as const) {
      this[`${type}UrlArr`] = BuildLines(type, reply[type] ?? '');
      this[`${type}UrlIndex`] = DefaultLineIndex(this[`${type}UrlArr`]);
    }
    for (const link of ['cs', 'deposit', 'ag'] as const) {
      this[`${link}button`] = Number(reply[`${link}button`]) || 0;
      this[`${link}url`] = reply[`${link}url`] ?? '';
    }
    this.register = GetSettings().register || (reply.register ?? '');
    this.bAssignedUI = /^\d/.test(reply.ui ?? '');
    if (reply.ui && !parameters.assignUI) SetSessionKey('ui', reply.ui);
    if (reply.lang && !parameters.assignLang) SetSessionKey('lang', reply.lang);
    gData.dtGameAssign = ReadOverrides(reply.tb);
    gData.UpdateDtGameAssign();
  }
}

export const urlController = new UrlController();
