/*
 * Builds the bar around the one shared chip rail, with arrows and the wheel to scroll it and a
 * button that asks the top frame for the chip settings. The ids of its parts depend on the form of
 * the page.
 */
import { Icon } from '../../../art/Icon';
import { PostToTop } from '../../../common/frames';
import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { ChipRail } from '../../../ui/ChipRail';
import { IconButton } from '../../../ui/IconButton';
import { GetForm } from '../forms';

const ARROW_STEP = 150;
const WHEEL_STEP = 50;

const ids = {
  cards: ['mult_chips_box', 'mult_chips_left_arrow', 'mult_chips_right_arrow', 'mult_chips_setUp_btn'],
  classic: ['multiple-chips-box', 'chip_arrow_1', 'chip_arrow_2', 'openChipsBtn'],
} as const;

/** The chips that all cells share. */
export const chipRail = new ChipRail();

function OnWheel(event: WheelEvent): void {
  // The wheel would otherwise scroll what lies around the bar as well.
  event.preventDefault();
  chipRail.element.scrollBy(event.deltaY < 0 ? -WHEEL_STEP : WHEEL_STEP, 0);
}

export function ChipBar() {
  // Every form but the classic one takes the ids of the cards.
  const [railID, leftID, rightID, settingsID] = ids[GetForm() === 'classic' ? 'classic' : 'cards'];
  // There is a single rail element, so a newly built bar takes it out of the previous one, and its
  // id has to be set anew.
  chipRail.element.id = railID;
  const Scroll = (left: number) => () => chipRail.element.scrollBy({ left, behavior: 'smooth' });
  const OpenSettings = WithSound(Effect.Open, () => PostToTop('SetChipsAction', { action: 'Show' }));
  return (
    <div class="multi-chips" onWheel={OnWheel}>
      <IconButton id={leftID} icon="back" name="multi_chips_left" onClick={Scroll(-ARROW_STEP)} />
      {chipRail.element}
      <IconButton id={rightID} icon="forward" name="multi_chips_right" onClick={Scroll(ARROW_STEP)} />
      <button type="button" id={settingsID} class="multi-chip-settings" onClick={OpenSettings}>
        <Icon name="settings" />
        <Text id={168} />
      </button>
    </div>
  );
}
