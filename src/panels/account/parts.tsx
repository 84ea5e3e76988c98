import { Icon, type IconName } from '../../art/Icon';
import type { Child, ClassValue } from '../../common/jsx';
import { Clamp } from '../../common/numbers';
import { Text } from '../../common/Text';
import type { TextID } from '../../texts/texts';

export function Tab({ id, text, onClick }: { id?: string; text: TextID; onClick: () => void }) {
  return (
    <button type="button" id={id} onClick={onClick}>
      <Text id={text} />
    </button>
  );
}

/** A row of a `.ledger`; the sheet around it gives the columns. */
export function Line({ cells, class: extra }: { cells: readonly Child[]; class?: ClassValue }) {
  return (
    <div class={['line', extra]} role="row">
      {cells.map((cell) => (
        <div role="cell">{cell}</div>
      ))}
    </div>
  );
}

export function HeadLine({ texts }: { texts: readonly TextID[] }) {
  return (
    <div class="line head" role="row">
      {texts.map((text) => (
        <div role="columnheader">
          <Text id={text} />
        </div>
      ))}
    </div>
  );
}

/** A sum of money. A long one is set smaller: broken over two lines it would be misread. */
export function Money({ figure, class: extra }: { figure: string; class?: ClassValue }) {
  return (
    <div class="account-money" style={{ '--digits': figure.length }}>
      <span class={extra}>{figure}</span>
    </div>
  );
}

/** Stands in place of a list that has nothing to show. */
export function Empty({ icon, text = 'account_empty' }: { icon: IconName; text?: TextID }) {
  return (
    <p class="account-empty">
      <Icon name={icon} />
      <Text id={text} />
    </p>
  );
}

export function Waiting() {
  return (
    <p class="account-empty" role="status">
      <i class="spinner" />
      <Text id="loading" class="sr" />
    </p>
  );
}

/** A win rate as a figure over a bar. */
export function Rate({ text, percent }: { text: TextID; percent: number }) {
  return (
    <span class="account-rate">
      <Text id={text} class="ellipsis" />
      <b>{percent}%</b>
      <span class="track">
        <i style={{ width: `${Clamp(percent, 0, 100)}%` }} />
      </span>
    </span>
  );
}
