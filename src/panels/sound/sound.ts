import { GetBrand } from '../../common/brands';
import { bIOS, bMobile } from '../../common/device';
import { session } from '../../common/session';
import { Speech } from '../../common/sounds';
import type { Feature } from '../../core/features';
import { loading } from '../../core/loading';
import { main } from '../../core/main';
import { LOBBY, LOGIN_PAGE } from '../../protocol/gameID';
import { gData } from '../../store/gData';
import { main_ui_video } from '../../video/main_ui_video';
import { SoundManager } from './SoundManager';

/** The one thing that makes sound. Frames reach it by messages; the top window's panels may call it. */
export const sound = new SoundManager({
  settings: session,
  device: { bIOS, bMobile },
  Switches: () => gData.myData,
  VideoPlayer: () => main_ui_video.player,
});

/** Music and preloads weigh more than a whole screen, so they wait until one is in sight. */
let bMusicDue = false;
/** The games whose speech is to be preloaded when a room is in sight; undefined stands for the effects and the music. */
const preloads = new Set<number | undefined>([undefined]);
let bRoomInSight = false;

function Preload(gameID?: number): void {
  sound.Unlock();
  if (bRoomInSight) sound.Load(gameID);
  else preloads.add(gameID);
}

/** The login page's layout switch starts the music; a layout chosen on the way in leaves it to wait for the lobby. */
function OnLayoutAsked(): void {
  bMusicDue ||= !loading.bShow;
}

export const soundFeature: Feature = {
  Init() {
    sound.Init();
    // On iOS the login page has music too, heard from the first tap.
    bMusicDue = bIOS && !gData.myData.sid;
  },
  InitLayout() {
    // A change of layout brings that layout's music.
    if (!bMusicDue) return;
    if (gData.myData.soundBOpenBgm) sound.StartBGM();
    else sound.PauseBGM();
  },
  LangChanged: () => Preload(),
  PlaceChanged(gameID, previous) {
    if (gameID !== previous) bRoomInSight = false;
    if (bMusicDue && gameID !== LOGIN_PAGE) sound.StartBGM();
  },
  Uncovered() {
    if (!bMusicDue) sound.StartBGM();
    bMusicDue = true;
    bRoomInSight = main.nowGameID !== LOBBY;
    if (!bRoomInSight) return;
    for (const gameID of preloads) sound.Load(gameID);
    preloads.clear();
  },
  frameMessages: {
    SetUI: OnLayoutAsked,
    SetUIAndLang: OnLayoutAsked,
    SoundPlayEffect({ soundID }) {
      if (!GetBrand().bQuietBets || soundID !== Speech.BetAccepted) sound.PlayEffect(soundID);
    },
    SoundLoad: (content) => Preload(content?.gameID),
    PauseBGM: () => sound.PauseBGM(),
    WindowHidden: () => sound.Pause(),
    WindowResume: () => sound.Resume(),
  },
};
