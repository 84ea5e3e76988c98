/*
 * Builds the rotating promotion banners and the button that folds them. Init reads the layout,
 * makes one Embla carousel for each banner id in it and decides whether they start open.
 * ShowNextSlide then moves all carousels on together, unless something calls for rest. Button
 * returns what the last Init made, so Init has to run first.
 */
import EmblaCarousel, { type EmblaCarouselType } from 'embla-carousel';
import { GetBrand } from '../../common/brands';
import { Fill } from '../../common/jsx';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { IconButton } from '../../ui/IconButton';
import { viewport } from '../../ui/viewport';
import { MarkChosen } from './Choice';
import { GameArt, GetGameHue } from './GameArt';
import { MULTI } from './gameTabs';
import { GetLayout } from './layouts';

/** A slide's first game gives it its colour; the others join it where there is room. */
const slides = [
  { title: 'banner_cards', line: 'banner_cards_line', games: [101, 117, 102] },
  { title: 'banner_wheel', line: 'banner_wheel_line', games: [103, 104, 110] },
  { title: 'banner_tables', line: 'banner_tables_line', games: [MULTI, 111, 108] },
] as const;

/** The promotions above the games. */
class Banners {
  /**
   * One element for the life of the page; Init only replaces what is in it.
   */
  readonly element = <div class="lobby-banners" />;
  private button?: HTMLElement;
  private carousels: EmblaCarouselType[] = [];
  private bHeld = false;

  /**
   * It can run again for another layout: the old carousels are destroyed before their boxes are
   * taken out, so none keeps listening to removed nodes.
   */
  Init(): void {
    const { banners, bannerBtn, bBannerFolded } = GetLayout();
    for (const carousel of this.carousels) carousel.destroy();
    Fill(this.element);
    this.carousels = banners.map((id, index) => this.AddCarousel(id, index));
    const Toggle = WithSound(Effect.Button, () => this.Show(this.element.hidden === true));
    this.button = bannerBtn ? (
      <IconButton id={bannerBtn} icon="gift" name="lobby_promotions" onClick={Toggle} />
    ) : undefined;
    // Comes after the button is made, because Show also marks the button as pressed or not.
    this.Show(!bBannerFolded || GetBrand().bBannersOpen === true);
  }

  /** Folds the banners away and out again, in the layouts that allow it. */
  Button(): HTMLElement | undefined {
    return this.button;
  }

  /**
   * Moves nothing while a slide is held, animation is off or the system asks for reduced motion. A
   * missing `offsetParent` means that the banners are folded away or not on the page.
   */
  ShowNextSlide(): void {
    const bResting = this.bHeld || !viewport.bRunAnime || matchMedia('(prefers-reduced-motion: reduce)').matches;
    if (bResting || !this.element.offsetParent) return;
    for (const carousel of this.carousels) carousel.scrollNext();
  }

  private Show(bShow: boolean): void {
    this.element.hidden = !bShow;
    if (this.button) MarkChosen([this.button], bShow ? this.button : undefined);
  }

  /** Carousels side by side start on different slides. */
  private AddCarousel(id: string, startIndex: number): EmblaCarouselType {
    // Only the first carousel's buttons get ids, so that no id occurs twice. The handlers name
    // `carousel` before it is declared, which works because they run only on a click.
    const lines = slides.map(({ title }, index) => (
      <button type="button" id={startIndex === 0 && `line_${index + 1}`} onClick={() => carousel.scrollTo(index)}>
        <Text id={title} class="sr" />
      </button>
    ));
    // The list must stay the first child of the section, since Embla takes the first child as the
    // track that it moves.
    const box = (
      <section id={id} class="banner">
        <ul>
          {slides.map(({ title, line, games }) => (
            <li class="banner-slide lit" style={{ '--hue': GetGameHue(games[0]) }}>
              <div class="banner-words">
                <Text id={title} class="banner-title" />
                <Text id={line} />
              </div>
              {games.map((gameID) => (
                <GameArt gameID={gameID} />
              ))}
            </li>
          ))}
        </ul>
        <nav>{lines}</nav>
      </section>
    );
    this.element.append(box);

    // With `loop`, the slide after the last is the first, so ShowNextSlide never runs out.
    const carousel = EmblaCarousel(box, { loop: true, startIndex });
    // Embla counts slides from 0, but `style-type` counts from 1.
    const MarkSlide = () => {
      const index = carousel.selectedScrollSnap();
      box.setAttribute('style-type', String(index + 1));
      MarkChosen(lines, lines[index]);
    };
    // Returns a handler. The flag is shared, so holding one carousel pauses them all.
    const Hold = (bHeld: boolean) => () => {
      this.bHeld = bHeld;
    };
    carousel.on('select', MarkSlide).on('reInit', MarkSlide).on('pointerDown', Hold(true)).on('pointerUp', Hold(false));
    MarkSlide();
    return carousel;
  }
}

export const banners = new Banners();
