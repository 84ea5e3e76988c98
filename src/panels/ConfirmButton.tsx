/*
 * Renders a "go" button whose click runs OnConfirm wrapped in WithSound; a caller that names no
 * sound gets Effect.Confirm.
 */
import { Effect, WithSound } from '../common/sounds';
import { Text } from '../common/Text';
import type { TextID } from '../texts/texts';

interface Props {
  id: string;
  text: TextID;
  soundID?: string;
  OnConfirm(): void;
}

export function ConfirmButton({ id, text, soundID = Effect.Confirm, OnConfirm }: Props) {
  return (
    <button type="button" id={id} class="btn go" onClick={WithSound(soundID, OnConfirm)}>
      <Text id={text} />
    </button>
  );
}
