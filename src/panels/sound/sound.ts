import { bIOS, bMobile } from '../../common/device';
import { session } from '../../common/session';
import { Speech } from '../../common/sounds';
import type { Feature } from '../../core/features';
import { LOGIN_PAGE } from '../../protocol/gameID';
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

let bLaidOut = false;

export const soundFeature: Feature = {
  Init() {
    sound.Init();
    sound.Load();
  },
  InitLayout() {
    // A change of layout brings that layout's music. At the start the first place does.
    if (bLaidOut) {
      if (gData.myData.soundBOpenBgm) sound.StartBGM();
      else sound.PauseBGM();
    }
    bLaidOut = true;
  },
  LangChanged: () => sound.Load(),
  PlaceChanged(gameID) {
    if (gameID !== LOGIN_PAGE) sound.StartBGM();
  },
  frameMessages: {
    SoundPlayEffect({ soundID }) {
      if (session.co !== 'lp_orba' || soundID !== Speech.BetAccepted) sound.PlayEffect(soundID);
    },
    SoundLoad: (content) => sound.Load(content?.gameID),
    PauseBGM: () => sound.PauseBGM(),
    WindowHidden: () => sound.Pause(),
    WindowResume: () => sound.Resume(),
  },
};
