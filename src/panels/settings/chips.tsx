/*
 * Lets the player choose which chips to be offered, between five and ten of them. Open copies the
 * saved setting into a working set, Toggle changes that set within the limits, and Save writes it
 * back to gData and sends it to the top window and the current game. Closing without saving drops
 * the changes, because the next Open reads the setting again.
 */
import { Chip } from '../../art/Chip';
import { Icon } from '../../art/Icon';
import { chipValues, ParseChips } from '../../common/chips';
import { format } from '../../common/format';
import { PostToTop, SendToGame } from '../../common/frames';
import { ShowMessage } from '../../common/messages';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { Feature } from '../../core/features';
import { main } from '../../core/main';
import { Protocol } from '../../protocol/protocol';
import { gData } from '../../store/gData';
import { SetChosen } from '../../ui/SetChosen';
import { ConfirmButton } from '../ConfirmButton';
import { RegisterEntry } from '../menu/entries';
import { Panel } from '../Panel';

const MIN_CHIPS = 5;
const MAX_CHIPS = 10;

/** Chooses the chips that the rooms and the multi-table page offer. */
class ChipSettings {
  private chosen = new Set<number>();
  private readonly count = <b class="tag" />;
  private readonly buttons = new Map(
    chipValues.map((value) => [
      value,
      <button
        type="button"
        id={`chip_b_${value}`}
        class="content_chip"
        aria-label={format(value)}
        onClick={WithSound(Effect.Button, () => this.Toggle(value))}
      >
        <Chip value={value} />
        <Icon name="check" class="tick" />
      </button>,
    ]),
  );
  private readonly panel = new Panel({
    id: 'chips_box',
    title: 168,
    class: 'settings',
    scrollBar: 'chipsetting',
    closeID: 'chipsBoxCloseBtn',
    body: [
      <p class="instruction">
        <Text id={92} />
        {this.count}
      </p>,
      <div id="chipsetting-setting-box">{[...this.buttons.values()]}</div>,
    ],
    foot: <ConfirmButton id="chipSubmit" text={781} OnConfirm={() => this.Save()} />,
  });

  Open(): void {
    // Values without a button are dropped; otherwise they would count towards the limits though
    // the player could neither see nor remove them.
    this.chosen = new Set(ParseChips(gData.myData.chipsSetting).filter((value) => this.buttons.has(value)));
    this.SetChips();
    this.panel.Open();
  }

  Close(): void {
    this.panel.Close();
  }

  private SetChips(): void {
    for (const [value, button] of this.buttons) SetChosen(button, this.chosen.has(value));
    this.count.textContent = `${this.chosen.size} / ${MAX_CHIPS}`;
  }

  private Toggle(value: number): void {
    const { chosen } = this;
    // The limit depends on the direction: with 5 chosen, pressing a chosen chip is refused but
    // adding a sixth works; with 10 chosen, adding is refused but removing works.
    if (chosen.has(value) ? chosen.size <= MIN_CHIPS : chosen.size >= MAX_CHIPS) {
      ShowMessage('text_92');
      return;
    }
    // delete returns false when the value was not in the set, and then it is added.
    if (!chosen.delete(value)) chosen.add(value);
    this.SetChips();
  }

  private Save(): void {
    // Filtering chipValues gives the chips in that list's order, whatever order they were pressed
    // in, joined by commas.
    const chipsSetting = chipValues.filter((value) => this.chosen.has(value)).join();
    // Stored locally as well, so that reopening the panel shows the new choice without waiting for
    // an answer.
    gData.myData.chipsSetting = chipsSetting;
    PostToTop('UpdateChipsSetting', { chipsSetting });
    SendToGame(main.nowGameID, Protocol.SaveChipsSetting, { chipsSetting });
    this.Close();
  }
}

const main_ui_setting_chips = new ChipSettings();

export const chipsFeature: Feature = {
  Init: () => RegisterEntry('chips', { Open: () => main_ui_setting_chips.Open() }),
  frameMessages: {
    SetChipsAction: ({ action }) => (action === 'Show' ? main_ui_setting_chips.Open() : main_ui_setting_chips.Close()),
  },
};
