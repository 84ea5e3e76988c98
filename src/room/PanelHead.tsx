import type { Child } from '../common/jsx';
import { Effect, WithSound } from '../common/sounds';
import { Text } from '../common/Text';
import type { TextID } from '../texts/texts';
import { IconButton } from '../ui/IconButton';

interface Props {
  title: TextID;
  onClose(): void;
  closeID?: string;
  children?: Child;
}

/** The title line of a `.room-panel`. In a docked column the tabs stand in for its close button. */
export function PanelHead({ title, onClose, closeID, children }: Props) {
  return (
    <header class="panel-head">
      <h2>
        <Text id={title} />
      </h2>
      {children}
      <IconButton id={closeID} icon="close" name="close" onClick={WithSound(Effect.Close, onClose)} />
    </header>
  );
}
