import { Guard } from '../common/guard';
import type { Handlers, ToTop } from '../protocol/frameMessages';
import type { ServerHandlers } from '../protocol/serverMessage';

/** The moments in the top window's life that its panels can act on. */
interface Hooks {
  /** Once, when the settings are in and before the first frame or login. */
  Init(): void;
  /** After `Init`, and again after every change of layout. */
  InitLayout(): void;
  /** The language's words have been switched. */
  LangChanged(): void;
  /** A session id came with the parameters, and the player may choose between the classic and the card layout. */
  ShowSelectUiPage(): void;
  /** The layout has been chosen on the login page: log in with its form. */
  Login(): void;
  /** A login reply brought a session id that is new. */
  NewSession(sid: string, memberID: number): void;
  /** The gateway has listed this many electronic games of other providers. */
  ProviderGamesListed(count: number): void;
  /** A connection has opened, for the first time or again. */
  Connected(gameID: number): void;
  /** Every `main.ChangeIFrame`, also to the place already on show. 0 is the login page. */
  PlaceChanged(gameID: number, previous: number): void;
  /** The frame on show is loaded and has just been told so: send it the settings it needs. */
  FrameShown(gameID: number): void;
  /** The loading screen no longer covers the frame on show: downloads that could wait may start. */
  Uncovered(): void;
  /** The stage has been fitted; `bTurned` when it went from upright to sideways or back. */
  Scaled(bTurned: boolean): void;
  /** In a desktop layout, this category of the side menu is to be opened. */
  ChooseCategory(btnID: string): void;
  /** The player has pressed a category of the side menu: whatever covers the lobby is to go. */
  CategoryPressed(): void;
}

/**
 * A part of the top window that stands above the core. The core names none of them: the page's entry hands them
 * in, and each says which moments, frame messages and server messages it acts on. They run after the core's own handling.
 */
export interface Feature extends Partial<Hooks> {
  frameMessages?: Handlers<ToTop>;
  /** From the lobby's and the games' connections, once the store has merged them. */
  serverMessages?: ServerHandlers;
}

export const features: Feature[] = [];

type Moment<Name extends keyof Hooks> = [hook: Name, ...values: Parameters<Hooks[Name]>];

export function Tell<Name extends keyof Hooks>(parts: Feature[], ...[hook, ...values]: Moment<Name>): void {
  for (const feature of parts) {
    Guard(() => (feature[hook] as ((...values: unknown[]) => void) | undefined)?.apply(feature, values));
  }
}

export const Notify = <Name extends keyof Hooks>(...moment: Moment<Name>): void => Tell(features, ...moment);
