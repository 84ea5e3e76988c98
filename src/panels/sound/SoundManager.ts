import { Clamp } from '../../common/numbers';
import {
  audioBgmDataObj,
  audioEffectDataObj,
  audioSpeechDataObj,
  type Column,
  dtSpeechFamily,
  GetColumn,
  InSpeechFolder,
} from './catalogue';

/** What the manager needs of its page. Everything is read at the moment of use. */
interface SoundHost {
  settings: { readonly ui: number; readonly lang: string; readonly voice?: string };
  device: { readonly bIOS: boolean; readonly bMobile: boolean };
  Switches(): { soundBOpenBgm: boolean; soundBOpenEffect: boolean };
  VideoPlayer(): { SetVolume(volume: number): void } | undefined;
}

/** A sound as requested from one address. Another address makes another clip, so an old recording never plays. */
interface Clip {
  nowSrc: string;
  /** Absent while it loads, and for good if that fails. */
  audioBuffer?: AudioBuffer;
  /** Present only while it plays. */
  bufferSource?: AudioBufferSourceNode;
  gainNode?: GainNode;
}

const bgmDefaultID = 's_bgm_0001';
const IsMusic = (soundID: string) => soundID.startsWith('s_bgm');

/** A slider's -100 is silence, 0 the file's own level and 100 twice that. */
const Level = (slider: number) => 1 + Clamp(slider, -100, 100) / 100;

export class SoundManager {
  /** Called in order whenever a track has played to its end. Music does not loop by itself. */
  readonly bgmEndedEventFuncArray: (() => void)[] = [];
  bgmID = bgmDefaultID;

  private bInit = false;
  private audioContext?: AudioContext;
  private readonly audioArr = new Map<string, Clip>();
  private bPause = false;
  /** The music has been started and not paused since, though its file may still be on the way. */
  private bBgmWanted = false;
  /** Where the playing track's beginning lies on the audio clock. */
  private bgmStartAt = 0;
  /** The second of the track from which the next start plays. */
  private bgmPauseAt = 0;
  private bgmLevel = 1;
  private effectLevel = 1;

  constructor(private readonly host: SoundHost) {}

  /** The file column of the current layout. */
  get arrIndex(): Column {
    return GetColumn(this.host.settings.ui);
  }

  Init(): void {
    if (this.bInit || typeof AudioContext === 'undefined') return;
    this.bInit = true;
    // A tap inside a frame reaches this window only as the loss of its focus.
    for (const type of ['click', 'touchend', 'keydown', 'blur']) {
      window.addEventListener(type, () => this.Unlock(), { capture: true, passive: true });
    }
  }

  /** Preloads a game's speech, or without a game the effects and the music. Only iOS needs that. */
  Load(gameID?: number): void {
    this.Unlock();
    if (!this.host.device.bIOS) return;
    if (gameID === undefined) {
      this.StartBGM();
      for (const soundID of Object.keys({ ...audioEffectDataObj, ...audioBgmDataObj })) this.LoadOne(soundID);
      return;
    }
    const family = dtSpeechFamily[gameID];
    for (const soundID of Object.keys(audioSpeechDataObj)) {
      if (family && soundID.includes(family)) this.LoadOne(soundID);
    }
  }

  /** Plays an effect or an announcement, unless that same one is still playing. */
  PlayEffect(soundID: string): void {
    if (!IsMusic(soundID)) this.LoadOne(soundID, true);
  }

  /** Switches to a track from its beginning, or goes on with the current one. */
  StartBGM(musicID = this.CurrentTrack()): void {
    if (!IsMusic(musicID)) return;
    if (musicID !== this.bgmID) {
      this.PauseBGM();
      this.bgmPauseAt = 0;
      this.bgmID = musicID;
    }
    this.bBgmWanted = true;
    this.LoadOne(musicID, true);
  }

  PauseBGM(): void {
    this.bBgmWanted = false;
    const clip = this.audioArr.get(this.bgmID);
    if (!clip?.bufferSource || !this.audioContext) return;
    this.bgmPauseAt = this.audioContext.currentTime - this.bgmStartAt;
    Stop(clip);
  }

  /** The page is hidden. Phones play on. */
  Pause(): void {
    if (this.host.device.bMobile) return;
    this.bPause = true;
    this.PauseBGM();
  }

  Resume(): void {
    if (this.host.device.bMobile) return;
    this.bPause = false;
    this.Load();
    this.StartBGM();
  }

  /** From -100 to 100. */
  SetBgmVolume(volume: number): void {
    if (!Number.isFinite(volume)) return;
    this.bgmLevel = Level(volume);
    const gainNode = this.audioArr.get(this.bgmID)?.gainNode;
    if (gainNode) gainNode.gain.value = this.bgmLevel;
  }

  /** From -100 to 100, for speech too. Clips that are playing keep their level. */
  SetEffectVolume(volume: number): void {
    if (Number.isFinite(volume)) this.effectLevel = Level(volume);
  }

  /** From -100 to 100, for the table video, whose output runs from 0 to 1. For a slider that no panel has so far. */
  SetVideoVolume(volume: number): void {
    if (Number.isFinite(volume)) this.host.VideoPlayer()?.SetVolume(Level(volume) / 2);
  }

  /** Made at its first use: opening the device can hold the page up for most of a second. */
  private Output(): AudioContext | undefined {
    if (this.bInit) this.audioContext ??= new AudioContext();
    return this.audioContext;
  }

  /** The current track, or the default one when a change of layout has taken its file away. */
  private CurrentTrack(): string {
    return this.audioArr.has(this.bgmID) && !this.AddressOf(this.bgmID) ? bgmDefaultID : this.bgmID;
  }

  private AddressOf(soundID: string): string | undefined {
    const { lang, voice } = this.host.settings;
    const column = this.arrIndex;
    if (IsMusic(soundID)) return audioBgmDataObj[soundID]?.src[column];
    if (soundID.startsWith('s_effect')) return audioEffectDataObj[soundID]?.src[column];
    if (!soundID.startsWith('s_speech')) return undefined;
    // Column 1 has speech of its own in Chinese only.
    const path = audioSpeechDataObj[soundID]?.src[column === 1 && lang !== 'cn' ? 0 : column];
    return path && InSpeechFolder(path, voice || lang);
  }

  private LoadOne(soundID: string, bPlay = false): void {
    const address = this.AddressOf(soundID);
    const known = this.audioArr.get(soundID);
    if (known && known.nowSrc === address) {
      if (bPlay) this.Play(soundID, known);
      return;
    }
    if (known) {
      Stop(known);
      this.audioArr.delete(soundID);
      if (soundID === this.bgmID) this.bgmPauseAt = 0;
    }
    if (!address || !this.bInit) return;

    const clip: Clip = { nowSrc: address };
    this.audioArr.set(soundID, clip);
    this.Download(address).then(
      (audioBuffer) => {
        clip.audioBuffer = audioBuffer;
        const bCurrent = this.audioArr.get(soundID) === clip && this.AddressOf(soundID) === address;
        if (bCurrent && (bPlay || IsMusic(soundID))) this.Play(soundID, clip);
      },
      (error) => console.warn(`${address} cannot be played`, error),
    );
  }

  /** The output is opened only when the file is in, by which time the screen that asked for it has been drawn. */
  private async Download(address: string): Promise<AudioBuffer | undefined> {
    const reply = await fetch(address);
    if (!reply.ok) throw new Error(`HTTP ${reply.status}`);
    const bytes = await reply.arrayBuffer();
    return this.Output()?.decodeAudioData(bytes);
  }

  private Play(soundID: string, clip: Clip): void {
    const context = this.audioContext;
    if (!context || this.bPause || !clip.audioBuffer || clip.bufferSource) return;
    const { soundBOpenBgm, soundBOpenEffect } = this.host.Switches();
    const bAudible = this.Unlock();
    try {
      if (!IsMusic(soundID)) {
        // Effects started on a locked output would all be heard together at the first tap.
        if (soundBOpenEffect && bAudible) Start(context, clip, this.effectLevel, 0);
      } else if (soundBOpenBgm && this.bBgmWanted && soundID === this.bgmID) {
        Start(context, clip, this.bgmLevel, this.bgmPauseAt, () => {
          for (const Listener of this.bgmEndedEventFuncArray) Listener();
        });
        this.bgmStartAt = context.currentTime - this.bgmPauseAt;
        this.bgmPauseAt = 0;
      }
    } catch (error) {
      console.error(error);
    }
  }

  /** Browsers keep the output locked until the player has touched the page. False while that is so. */
  Unlock(): boolean {
    if (this.audioContext?.state === 'running') return true;
    if (navigator.userActivation?.hasBeenActive === false) return false;
    this.Output()?.resume().catch(console.warn);
    return true;
  }
}

function Start(context: AudioContext, clip: Clip, level: number, offset: number, Ended?: () => void): void {
  const source = context.createBufferSource();
  const gainNode = context.createGain();
  source.buffer = clip.audioBuffer ?? null;
  gainNode.gain.value = level;
  source.connect(gainNode).connect(context.destination);
  source.onended = () => {
    clip.bufferSource = undefined;
    Ended?.();
  };
  source.start(0, offset);
  clip.bufferSource = source;
  clip.gainNode = gainNode;
}

/** Stops a clip without telling anyone that it has ended. */
function Stop(clip: Clip): void {
  if (!clip.bufferSource) return;
  clip.bufferSource.onended = null;
  clip.bufferSource.stop();
  clip.bufferSource = undefined;
}
