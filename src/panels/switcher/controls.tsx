import { Icon, type IconName } from '../../art/Icon';
import { Effect, PlaySound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { TextID } from '../../texts/texts';
import { type SortKind, SortRule, sortKinds } from '../../ui/sortRules';
import type { CardList } from './CardList';

/** A click that goes any further joins a card's table and closes the drawer. */
export const StopClick = (event: Event): void => event.stopPropagation();

/** The click handler of a button that leaves the drawer open. */
export const Pressed = (Act: () => void) => (event: Event) => {
  StopClick(event);
  PlaySound(Effect.Button);
  Act();
};

export function Mark(button: HTMLElement, bOn: boolean): void {
  button.classList.toggle('on', bOn);
  button.ariaPressed = String(bOn);
}

/** Its words show where the bar has room for them. */
export function SwitchButton(props: { id: string; icon: IconName; text: TextID; OnPress(): void }) {
  return (
    <button type="button" id={props.id} class="switch_btn" aria-pressed="false" onClick={Pressed(props.OnPress)}>
      <Icon name={props.icon} />
      <Text id={props.text} class="ellipsis" />
    </button>
  );
}

const sortIcons: Record<SortKind, IconName> = { betTime: 'clock', popularity: 'users', goodroad: 'star' };

/** The three sorts, of which at most one is on. */
export class SortButtons {
  readonly element: HTMLElement;
  private readonly buttons: Map<SortKind, HTMLElement>;
  private kind?: SortKind;

  constructor(
    id: string,
    buttonIDs: readonly (readonly [SortKind, string])[],
    private readonly list: CardList,
  ) {
    this.buttons = new Map(
      buttonIDs.map(([kind, id]) => [
        kind,
        <SwitchButton
          id={id}
          icon={sortIcons[kind]}
          text={sortKinds[kind].text}
          OnPress={() => this.SortBtnFunc(kind)}
        />,
      ]),
    );
    this.element = (
      <div id={id} class="switcher-sorts">
        {[...this.buttons.values()]}
      </div>
    );
  }

  UpdateTableSort(): void {
    if (this.kind) this.list.ChangeTableSortFunc(sortKinds[this.kind].Rule);
  }

  private SortBtnFunc(pressed: SortKind): void {
    this.kind = pressed === this.kind ? undefined : pressed;
    for (const [kind, button] of this.buttons) Mark(button, kind === this.kind);
    this.list.ChangeTableSortFunc(this.kind ? sortKinds[this.kind].Rule : SortRule);
    this.list.element.scrollTo(0, 0);
  }
}

/** It needs no handler: any click that reaches the drawer closes it. */
export function CloseButton({ id }: { id: string }) {
  return (
    <button type="button" id={id} class="icon-btn switcher-close">
      <Icon name="close" />
      <Text id="close" class="sr" />
    </button>
  );
}
