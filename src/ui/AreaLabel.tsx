import { Text } from '../common/Text';
import type { BetArea } from '../games/types';

/** A bet area's name in the player's language. */
export function AreaLabel({ area: { lead, text, detail } }: { area: Pick<BetArea, 'lead' | 'text' | 'detail'> }) {
  return (
    <span class="area-label">
      {lead && `${lead} `}
      {text !== undefined && <Text id={text} />}
      {detail && ` ${detail}`}
    </span>
  );
}
