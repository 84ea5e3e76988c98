import type { Bulletin } from '../protocol/serverMessage';

const WELCOME = 'Welcome to VO Vorivo~';
const CHARACTERS_A_SECOND = 4;

/** The bulletins of one language, passing without end. It fills the width of the box that it is put in. */
export class Marquee {
  readonly element: HTMLElement;
  private readonly line: HTMLElement;

  constructor(id: string) {
    this.line = <span id={id} class="marquee-line" />;
    this.element = <span class="marquee">{this.line}</span>;
  }

  /** An unchanged text runs on undisturbed. */
  SetMarquee(bulletins: readonly Bulletin[], lang: string): void {
    const text =
      bulletins
        .filter(({ language }) => language === lang)
        .map(({ contents }) => `${contents.replace(/[\r\n]/g, '')}    `)
        .join('') || WELCOME;
    if (text === this.line.textContent) return;
    this.line.textContent = text;
    this.line.style.animationDuration = `${Math.trunc(text.length / CHARACTERS_A_SECOND)}s`;
  }
}
