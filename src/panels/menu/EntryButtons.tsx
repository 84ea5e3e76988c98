import { Icon } from '../../art/Icon';
import { Effect, PlaySound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { type EntryName, entryLooks, GetEntry } from './entries';
import type { Slot } from './layouts';

const IsOffered = (name: EntryName): boolean => {
  const entry = GetEntry(name);
  return entry !== undefined && (entry.IsAllowed?.() ?? true);
};

/** The buttons of one layout's entries, which it keeps in step with what the panels allow. */
export class EntryButtons {
  private readonly updates: (() => void)[] = [];

  constructor(private readonly CloseMenu: () => void) {}

  Refresh(): void {
    for (const Update of this.updates) Update();
  }

  /** An icon and words; the sheet of the bar or box around it arranges them. */
  Button({ name, id, text, IsShown, bWords }: Slot): HTMLElement {
    const [icon, usualText] = entryLooks[name];
    const knob = name === 'autobet' ? <i id={`${id}_btn`} class="switch" /> : undefined;
    const button = (
      <button type="button" id={id} class={['entry', bWords && 'words']} onClick={() => this.Press(name)}>
        {knob ?? <Icon name={icon} />}
        <Text id={text ?? usualText} class="entry-name" />
      </button>
    );
    this.updates.push(() => {
      button.hidden = !IsOffered(name) || IsShown?.() === false;
      const bOn = GetEntry(name)?.IsOn?.();
      if (bOn === undefined) return;
      button.setAttribute('aria-pressed', String(bOn));
      knob?.classList.toggle('on', bOn);
    });
    return button;
  }

  /** The holder of the player's portrait: a button in the layouts in which it opens something. */
  PortraitHolder(id: string, name: EntryName | undefined): HTMLElement {
    if (!name) return <span id={id} class="user-portrait" />;
    const button = (
      <button type="button" id={id} class="user-portrait" onClick={() => this.Press(name)}>
        <Text id={entryLooks[name][1]} class="sr" />
      </button>
    );
    this.updates.push(() => button.toggleAttribute('disabled', !IsOffered(name)));
    return button;
  }

  private Press(name: EntryName): void {
    const entry = GetEntry(name);
    if (!entry) return;
    const { soundID = Effect.Open } = entry;
    if (soundID) PlaySound(soundID);
    if (entry.bClosesMenu) this.CloseMenu();
    entry.Open();
  }
}
