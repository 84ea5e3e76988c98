import type { Child, ClassValue } from '../common/jsx';
import { Text } from '../common/Text';
import type { TextID } from '../texts/texts';
import { IconButton } from './IconButton';
import { SetModal } from './modal';
import { WithScrollBar } from './ScrollBar';
import { SetShown } from './tapShield';

interface Props {
  id: string;
  title: TextID;
  /** Small for a question or a short list, large for a report. */
  size?: 'small' | 'medium' | 'large';
  class?: ClassValue;
  closeID?: string;
  /** The close button, a click beside the box and Escape all ask for this. Without it the dialog has none of them. */
  onClose?: () => void;
  /** Between the title and the body, outside the scrolling: tabs or filters. */
  head?: Child;
  /** Under the body: the dialog's buttons. */
  foot?: Child;
  /** Gives the body a drawn scroll bar of this name. */
  scrollBar?: string;
  children?: Child;
}

/** A titled box over a dimmed stage. It shows while it has the class "on". */
export function Dialog(props: Props) {
  const { id, title, size = 'medium', class: extra, closeID, onClose, head, foot, scrollBar, children } = props;
  const body = <div class="dialog-body scroll">{children}</div>;
  const dialog = (
    <div
      id={id}
      class={['dialog', extra]}
      role="dialog"
      aria-labelledby={`${id}-title`}
      onClick={(event) => event.target === dialog && onClose?.()}
      onKeydown={(event) => event.key === 'Escape' && onClose?.()}
    >
      <section class={['dialog-box', size]} tabindex="-1">
        <header>
          <h2 id={`${id}-title`}>
            <Text id={title} />
          </h2>
          {onClose && <IconButton id={closeID} class="close_btn" icon="close" name="close" onClick={() => onClose()} />}
        </header>
        {head}
        {scrollBar ? <WithScrollBar box={body} name={scrollBar} /> : body}
        {foot && <footer>{foot}</footer>}
      </section>
    </div>
  );
  return dialog;
}

export const IsOpen = (dialog: Element): boolean => dialog.classList.contains('on');

/** Shows or hides a dialog; an opened one takes the focus, and the keyboard works in it alone. */
export function SetOpen(dialog: Element, bOpen: boolean): void {
  SetShown(dialog, bOpen);
  SetModal(dialog, bOpen);
  if (bOpen) dialog.querySelector<HTMLElement>('.dialog-box')?.focus({ preventScroll: true });
}
