/*
 * Shows the casino's bulletins as a marquee inside a button, and as a dated list in the dialog
 * that the button opens. Both read the bulletins from gData: SetMarquee hands them to the marquee
 * at start, when a new list arrives and when the language changes, while Open builds the dialog's
 * list afresh. ShowNews works out the button's classes from the layout and the current place, and
 * messages from other frames can open or close the dialog and set those classes directly.
 */
import { Icon } from '../../art/Icon';
import { Fill } from '../../common/jsx';
import { session } from '../../common/session';
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { extendContainer } from '../../core/containers';
import type { Feature } from '../../core/features';
import { main } from '../../core/main';
import { LOBBY, LOGIN_PAGE } from '../../protocol/gameID';
import { type LayoutID, Ui } from '../../protocol/layouts';
import { Protocol } from '../../protocol/protocol';
import { gData } from '../../store/gData';
import { Dialog, SetOpen } from '../../ui/Dialog';
import { Marquee } from '../../ui/Marquee';

/** Where the marquee runs. In the other layouts the lobby has its own. */
const marqueePlaces: Partial<Record<LayoutID, 'everywhere' | 'lobby'>> = {
  [Ui.ClassicPhone]: 'everywhere',
  [Ui.CompactAbove]: 'lobby',
  [Ui.CompactBehind]: 'lobby',
  [Ui.ClassicDesktop]: 'everywhere',
  [Ui.CardsPhone]: 'everywhere',
  [Ui.CardsDesktop]: 'everywhere',
  [Ui.FullVideoPhone]: 'everywhere',
};

/** The casino's bulletins: a marquee, and the list that a click on it opens. */
class News {
  private readonly marquee = new Marquee('marquee_content');
  private readonly newsTabDom = <ul class="news-list" />;
  readonly newsBtn = (
    <button type="button" id="btn_news" onClick={WithSound(Effect.Button, () => this.Open())}>
      <Icon name="news" />
      <Text id="news_title" class="sr" />
      {this.marquee.element}
    </button>
  );
  readonly newsFrame = (
    <Dialog
      id="news-dialog"
      title="news_title"
      closeID="news-dialog-btn-close"
      onClose={() => {
        PlaySound(Effect.Dismiss);
        this.Close();
      }}
    >
      {this.newsTabDom}
    </Dialog>
  );

  Open(): void {
    // A bulletin without a language is listed for everyone; one marked 'en' is listed just while
    // session.lang is 'en'.
    const bulletins = gData.myData.bulletinArr.filter(({ language }) => !language || language === session.lang);
    Fill(
      this.newsTabDom,
      bulletins.map(({ dateTime, contents }) => (
        <li>
          <time class="dim">{dateTime}</time>
          <p>{contents}</p>
        </li>
      )),
      bulletins.length === 0 && <Text id="news_none" class="dim" />,
    );
    SetOpen(this.newsFrame, true);
  }

  Close(): void {
    SetOpen(this.newsFrame, false);
  }

  ShowNews(): void {
    // A layout missing from the table gives undefined, which matches neither case below, so the
    // button loses its 'on' class.
    const places = marqueePlaces[session.ui];
    const bLobby = main.nowGameID === LOBBY;
    // With Ui.CompactAbove the class is on at LOBBY and off at a table; with Ui.ClassicPhone it is
    // on at both. The login page turns it off in either.
    this.newsBtn.classList.toggle(
      'on',
      main.nowGameID !== LOGIN_PAGE && (places === 'everywhere' || (places === 'lobby' && bLobby)),
    );
    this.newsBtn.classList.toggle('lobby', bLobby);
  }

  SetMarquee(): void {
    this.marquee.SetMarquee(gData.myData.bulletinArr, session.lang);
  }
}

const main_ui_news = new News();

export const newsFeature: Feature = {
  Init() {
    extendContainer.append(main_ui_news.newsBtn, main_ui_news.newsFrame);
    main_ui_news.SetMarquee();
  },
  InitLayout: () => main_ui_news.ShowNews(),
  PlaceChanged: () => main_ui_news.ShowNews(),
  LangChanged: () => main_ui_news.SetMarquee(),
  serverMessages: { [Protocol.BulletinList]: () => main_ui_news.SetMarquee() },
  frameMessages: {
    NewsAction({ action }) {
      if (action === 'open') main_ui_news.Open();
      if (action === 'close') main_ui_news.Close();
    },
    MarqueeAction({ action }) {
      // Sets both classes together whatever the layout; the next ShowNews works them out again.
      for (const name of ['lobby', 'on']) main_ui_news.newsBtn.classList.toggle(name, action === 'Show');
    },
    CloseUI: () => main_ui_news.Close(),
  },
};
