/*
 * Opens games of other providers: it logs the player in through the gateway, then loads the
 * returned address in a frame, or in a new window for sports. Open starts by closing whatever is
 * showing, and a turn counter lets it drop a reply that a later opening or closing has overtaken.
 * The lobby frame is told when to show and hide its loading page. Apart from that, the list of
 * provider games is fetched when data is ready or the language changes, and passed to the lobby
 * and to listening features.
 */
import { OpenWindow, WebAddress } from '../../common/addresses';
import { bMobile } from '../../common/device';
import { PostToTop } from '../../common/frames';
import { CallGateway, NO_ANSWER } from '../../common/http';
import { session } from '../../common/session';
import { WordsOf } from '../../common/words';
import { extendContainer } from '../../core/containers';
import { type Feature, Notify } from '../../core/features';
import { frames } from '../../core/frames';
import { main } from '../../core/main';
import { stage } from '../../core/stage';
import { urlController } from '../../core/urlController';
import type { ProviderGame } from '../../protocol/frameMessages';
import { LOBBY, providerGameIDs } from '../../protocol/gameID';
import { IsDesktopLayout, type LayoutID, modernLayouts, Ui } from '../../protocol/layouts';
import { FullShape, LenientListOf, LenientShape, number, text } from '../../protocol/shape';
import { gData } from '../../store/gData';
import type { Lang } from '../../texts/texts';
import { IconButton } from '../../ui/IconButton';
import { OutsideFrame } from '../OutsideFrame';
import { sound } from '../sound/sound';

const SPORTS = 5002;
/**
 * The codes besides SPORTS that Open accepts.
 */
const loadElecGameArr: readonly number[] = [5003, 5004, ...providerGameIDs];
const layoutsWithProviders: LayoutID[] = [Ui.ClassicPhone, Ui.ClassicDesktop, ...modernLayouts];

const languagesOf5004: Partial<Record<Lang, string>> = { ko: 'kr', in: 'id', hi: 'en', ms: 'en' };

/** The language as a provider names it. */
function ProviderLanguage(code: number, lang: Lang, currencyCode: string): string {
  // Sports gets one of two languages, chosen by currency and not by the player's language: TWD
  // gives 'cn', USD gives 'en'.
  if (code === SPORTS) return currencyCode === 'RMB' || currencyCode === 'TWD' ? 'cn' : 'en';
  if (code === 5003) return lang === 'cn' || lang === 'tw' ? lang : 'en';
  // Code 5004 turns 'ko' into 'kr'; a language missing from its table, or another code, passes
  // through unchanged.
  return (code === 5004 && languagesOf5004[lang]) || lang;
}

export const HasProviderGames = (): boolean => gData.myData.liOpenGame.some((id) => providerGameIDs.includes(id));

/** Other providers' games: sports in a new window, electronic games in a frame over the stage. */
class EmbedGame {
  elecGameArr: ProviderGame[] = [];
  readonly backButton = (
    <IconButton id="eSports-box-btn-back" class="glass" icon="back" name="back" onClick={() => this.Back()} />
  );
  /**
   * Set exactly while a provider's frame is up: CreateIframe fills it, Close empties it, and
   * IsShown reads it.
   */
  private view?: HTMLElement;
  /** Counts openings and closings, so that a login that has been overtaken opens nothing. */
  private turn = 0;

  async GetGameListFromApi(): Promise<void> {
    const device = IsDesktopLayout(session.ui) ? 'pc' : 'mobile';
    const reply = await CallGateway(
      urlController.apiUrl,
      { cmd: 'GetGameList', lang: session.lang, sid: gData.myData.sid, device },
      LenientListOf(
        LenientShape({ code: number, gameId: text, name: text, gameGroup: number }, ['code', 'gameId', 'name']),
      ),
    );
    // A failed request leaves the previous list in place and tells nobody.
    if (!reply.bOk) return;
    this.elecGameArr = reply.result;
    frames.Post(LOBBY, 'CheckThirdGameList', { elecGameArr: this.elecGameArr, bOpenZqGame: main.bOpenZqGame });
    Notify('ProviderGamesListed', this.elecGameArr.length);
  }

  async Open(code: number, gameId?: string): Promise<void> {
    if (!layoutsWithProviders.includes(session.ui)) {
      if (session.ui !== Ui.CompactAbove) console.log('ui沒有值!!');
      return;
    }
    // An unknown code returns before Close, so a game already showing stays up.
    if (code !== SPORTS && !loadElecGameArr.includes(code)) return;
    this.Close();
    // Must be read after Close, which raises the counter. From 0, a first Open holds 1; a second
    // one during the wait raises it to 2, so the first finds 1 !== 2 and stops.
    const turn = this.turn;
    // Outside desktop layouts the way back is offered while the login is still running; on desktop
    // it appears with the frame.
    this.backButton.classList.toggle('on', code !== SPORTS && !IsDesktopLayout(session.ui));

    const { sid, currencyCode: currency } = gData.myData;
    const lang = ProviderLanguage(code, session.lang, currency);
    const form = { sid, action: 'login', mobile: bMobile ? 'Y' : 'N', code, currency, lang, gameId };
    const reply = await CallGateway(urlController.api3rdUrl, form, FullShape({ url: text }));
    if (turn !== this.turn) return;
    // Undefined both when the call failed and when WebAddress gives nothing for the url. The
    // message then carries the error code in the first case and NO_ANSWER in the second.
    const address = reply.bOk ? WebAddress(reply.result.url) : undefined;
    if (!address) {
      PostToTop('ShowMessage', { data: { msgID: 'text_6496', args: reply.bOk ? NO_ANSWER : reply.errorCode } });
      this.Close();
    } else if (code === SPORTS) setTimeout(() => OpenWindow(address), 500);
    else this.CreateIframe(address);
  }

  Close(): void {
    // Raised before the check for a view, so closing also cancels a login that has no frame yet.
    this.turn++;
    this.backButton.classList.remove('on');
    if (!this.view) return;
    this.view.remove();
    this.view = undefined;
    stage.bScaling = true;
    frames.Post(LOBBY, 'ThirdLoadPageAction', { action: 'Hide' });
  }

  IsShown(): boolean {
    return this.view !== undefined;
  }

  /**
   * Leaves the game on the player's behalf: besides closing, it tells the lobby frame outside
   * desktop layouts and starts the music again. CloseUI calls Close alone and does neither.
   */
  Back(): void {
    this.Close();
    if (!IsDesktopLayout(session.ui)) frames.Post(LOBBY, 'CloseSports');
    sound.StartBGM();
  }

  private CreateIframe(address: string): void {
    const HideLoadPage = () => frames.Post(LOBBY, 'ThirdLoadPageAction', { action: 'Hide' });
    // The loading page goes up before the frame is added and comes down one second after the frame
    // has loaded, or at once when Close removes the frame.
    frames.Post(LOBBY, 'ThirdLoadPageAction', { action: 'Show' });
    this.view = (
      <OutsideFrame
        id="electronic_3rd"
        title={WordsOf(6553)}
        src={address}
        allow="autoplay; fullscreen"
        onLoad={() => setTimeout(HideLoadPage, 1000)}
      />
    );
    extendContainer.append(this.view);
    this.backButton.classList.add('on');
  }
}

const main_ui_embedGame = new EmbedGame();

function GetThirdGameList(): void {
  if (!HasProviderGames()) return;
  // Not awaited, so the lobby gets ShowSlotBtn without waiting for the list.
  void main_ui_embedGame.GetGameListFromApi();
  if (session.ui === Ui.FullVideoPhone) frames.Post(LOBBY, 'ShowSlotBtn');
}

export const providersFeature: Feature = {
  Init: () => extendContainer.append(main_ui_embedGame.backButton),
  LangChanged: GetThirdGameList,
  // Without the check, pressing a category with no game open would restart the music.
  CategoryPressed: () => main_ui_embedGame.IsShown() && main_ui_embedGame.Back(),
  frameMessages: {
    DataReady: GetThirdGameList,
    GetGameListFromApi: () => main_ui_embedGame.GetGameListFromApi(),
    embedGameAction: ({ data, gid }) => main_ui_embedGame.Open(data, gid),
    CloseUI: () => main_ui_embedGame.Close(),
  },
};
