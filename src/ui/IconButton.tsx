/*
 * Draws a button that shows an icon alone and carries its words in a hidden-style `sr` text. Its
 * type keeps it from submitting a form around it.
 */
import { Icon, type IconName } from '../art/Icon';
import type { ClassValue } from '../common/jsx';
import { Text } from '../common/Text';
import type { TextID } from '../texts/texts';

interface Props {
  icon: IconName;
  /** What a screen reader calls it. */
  name: TextID;
  id?: string;
  /**
   * Added to `icon-btn`, not put in its place.
   */
  class?: ClassValue;
  onClick: (event: MouseEvent) => void;
}

export function IconButton({ icon, name, id, class: extra, onClick }: Props) {
  return (
    <button type="button" id={id} class={['icon-btn', extra]} onClick={onClick}>
      <Icon name={icon} />
      <Text id={name} class="sr" />
    </button>
  );
}
