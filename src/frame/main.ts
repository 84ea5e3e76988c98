import { autoBet } from '../betting/autoBet';
import { betDesk } from '../betting/betDesk';
import { SelectChip } from '../betting/selectedChip';
import { ApplyAppearance, LoadLanguageSheet, LoadLayoutSheet, SetTypeClass } from '../common/appearance';
import { Handle, Listen, PostToTop, SendToGame } from '../common/frames';
import { GetRelease } from '../common/release';
import { StreamRequests } from '../common/StreamRequests';
import { session, view } from '../common/session';
import { Tick } from '../common/Tick';
import { PauseScalingWhileTyping } from '../common/typing';
import { videoPlayerInfo } from '../common/videoInfo';
import type { Handlers, ToFrame } from '../protocol/frameMessages';
import { type LayoutID, NearestLayout } from '../protocol/layouts';
import { Protocol } from '../protocol/protocol';
import type { RequestArguments } from '../protocol/requests';
import { gData } from '../store/gData';
import type { Lang } from '../texts/texts';
import { ReadPageAddress } from './pageAddress';

/** What the lobby or a room hands to the shell. */
interface FrameContent {
  layouts: readonly LayoutID[];
  /** Builds the screen for `session.ui` in `main.container`: at the start and after every change of layout. */
  Init(): void;
  /** The stage has another size or orientation. */
  ResponsiveView?(): void;
  /** After a change of layout, when `Init` has run again and the top window has been told. */
  LayoutChanged?(): void;
  /** Run after the shell's own handling of a message. */
  frameMessages: readonly Handlers<ToFrame>[];
}

/** The shell that the lobby and every room share: settings, style sheets, the store's feed and the tick. */
class FrameShell {
  /** This frame is the one on show. */
  showNow = false;
  /** The page is visible. */
  windowShow = true;
  apiUrl: string[] = [];
  readonly container = document.getElementById('container') ?? document.body;
  readonly tick = new Tick(() => this.ResponsiveView());
  private content?: FrameContent;

  Start(content: FrameContent): void {
    this.content = content;
    ReadPageAddress();
    PostToTop('LoadStarted', { gameID: gData.myGameID, release: GetRelease() });
    PauseScalingWhileTyping();
    const tables = [this.OwnMessages(), ...content.frameMessages];
    Listen<ToFrame>(
      (source) => source === window || source === window.parent || source.parent === window,
      (envelope, source) => Handle(tables, envelope, source),
    );
    void this.Init(session.ui, session.lang);
  }

  /** A frame holds no connection: this goes out on the top window's connection for its game. */
  SendToServer(...request: RequestArguments): void {
    SendToGame(gData.myGameID, ...request);
  }

  private async Init(asked: LayoutID, lang: Lang, bReload?: boolean): Promise<void> {
    const gameID = gData.myGameID;
    const ui = NearestLayout(asked, this.content?.layouts ?? []);
    try {
      await Promise.all([LoadLayoutSheet(ui, bReload), LoadLanguageSheet(lang, bReload)]);
      // Some servers answer with a page for a sheet that they lack.
      const bBare = [...document.styleSheets].some(({ cssRules }) => cssRules.length === 0);
      if (bBare || 'incomplete' in document.documentElement.dataset) throw new Error('A style sheet did not load');
      Object.assign(session, { ui, lang });
      // The top window's bars keep the room of the layout asked for, even where a stand-in is drawn.
      document.documentElement.dataset.chrome = String(asked);
      ApplyAppearance();
      SetTypeClass(this.container);
      this.container.classList.add('on');
      this.content?.Init();
      this.ResponsiveView();
      PostToTop('LoadDone', { gameID });
    } catch (error) {
      console.error(error);
      PostToTop('LoadFailed', { gameID });
    }
  }

  private ResponsiveView(): void {
    ApplyAppearance();
    this.content?.ResponsiveView?.();
  }

  /** The old words stay until the new ones are there. */
  private async ChangeLanguage({ lang, bReload }: ToFrame['SetLang']): Promise<void> {
    await LoadLanguageSheet(lang, bReload);
    session.lang = lang;
    ApplyAppearance();
  }

  private async ChangeLayout({ ui, lang, bReload }: ToFrame['SetUIAndLang']): Promise<void> {
    await this.Init(ui, lang, bReload);
    this.content?.LayoutChanged?.();
  }

  private OwnMessages(): Handlers<ToFrame> {
    const streamRequests = new StreamRequests({
      gameID: gData.myGameID,
      Send: (callbackID, streamUrl) => this.SendToServer(Protocol.GetStreamUrlSearch, { callbackID, streamUrl }),
    });
    return {
      ShowNow: () => {
        this.showNow = true;
        this.tick.StartRun();
      },
      HideNow: () => {
        this.showNow = false;
        this.tick.StopRun();
      },
      WindowResume: () => {
        this.windowShow = true;
      },
      WindowHidden: () => {
        this.windowShow = false;
      },
      Scaling: (stage) => {
        Object.assign(view, stage);
        this.tick.bResponsiveView = true;
      },
      SetApiUrl: ({ apiUrl }) => {
        this.apiUrl = apiUrl;
      },
      SetAutoBet: (change) => Object.assign(autoBet, change),
      SetLang: (change) => this.ChangeLanguage(change).catch(console.error),
      SetUI: (change) => this.ChangeLayout({ ...change, lang: session.lang }),
      SetUIAndLang: (change) => this.ChangeLayout(change),
      SetGameData: ({ myData, dtGame, desk }) => {
        // The chosen chip is the one thing that only this frame knows.
        const chip = gData.dtGame[gData.myGameID]?.selectChipsNum ?? 0;
        Object.assign(gData, { myData, dtGame });
        SelectChip(chip);
        betDesk.Restore(desk);
      },
      BetSent: (bet) => betDesk.Enter(bet),
      AnswersLost: ({ gameID, openedAt }) => betDesk.AnswersLost(gameID, openedAt),
      JoinSent: (table) => betDesk.JoinSent(table),
      SetDataFromServer: (message, { gameID = gData.myGameID, bMerged }) => {
        const { protocol, data } = message;
        if (protocol === Protocol.GetStreamUrlSearch) streamRequests.Complete(data.callbackID, data.streamUrlSearch);
        if (bMerged) gData.Dispatch(message, gameID);
        else betDesk.SetDataFromServer(message, gameID);
      },
      SendToServer: (request) => PostToTop('SendToServer', { ...request, gameID: gData.myGameID }),
      ReloadPage: (answer) => PostToTop('ReloadPage', answer),
      WsSleep: ({ sid }) => {
        gData.myData.sid = sid;
      },
      SyncSoundsData: (sounds) => gData.SetSounds(sounds),
      UpdateChipsSetting: ({ chipsSetting }) => {
        gData.myData.chipsSetting = chipsSetting;
      },
      UpdateCommission: (change) => gData.SetCommission(change),
      UpdateVideoPlayerInfo: (info) => Object.assign(videoPlayerInfo, info.videoPlayerInfo),
      VideoPlayerNeedParameter: (request, { source }) => streamRequests.Ask(request, source),
    };
  }
}

export const main = new FrameShell();
