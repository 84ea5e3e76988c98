import { SetSessionKey, session, view } from '../common/session';
import { LOBBY } from '../protocol/gameID';
import { gData } from '../store/gData';

/** For a script that serves several games and must know which before its frame starts. */
export const PageGameID = (): number => Number(new URLSearchParams(location.search).get('gameid')) || LOBBY;

/** Takes the session's settings from the address that the top window gave this frame. */
export function ReadPageAddress(): void {
  const query = new URLSearchParams(location.search);
  for (const [key, value] of query) SetSessionKey(key, value);
  const Flag = (key: string) => query.get(key) === 'true';
  const Figure = (key: string, fallback: number) => Number(query.get(key)) || fallback;

  session.bApp = Flag('bApp');
  session.debug = Flag('debug');
  session.urlindex = query.get('urlindex') ?? '';
  session.wwwUrl = query.get('wwwUrl') ?? '';
  gData.myGameID = PageGameID();
  // Only the lobby lists every table of a local server.
  if (gData.myGameID !== LOBBY) session.gs = undefined;

  view.width = Figure('width', view.width);
  view.height = Figure('height', view.height);
  view.bPortrait = Flag('bPortrait');
  view.bRotate90 = Flag('bRotate90');
}
