/*
 * Offers the switch between live games, electronic games and sports. The first two report to
 * OnChoose with false or true, while sports opens its embedded page directly. SetTypeBtn works out
 * from the layout and bThirdGame which buttons show, so bThirdGame must be up to date before the
 * call.
 */
import { Icon, type IconName } from '../../art/Icon';
import { Text } from '../../common/Text';
import type { TextID } from '../../texts/texts';
import { CanEmbedGames, lobby_ui_group_embedGame, SPORTS } from '../lobby_ui_group_embedGame';
import { Choice, MarkChosen } from './Choice';
import { IsOpenGame } from './gameTabs';
import { GetLayout } from './layouts';

const Type = (icon: IconName, text: TextID, OnClick: () => void) => (
  <Choice class="type_btn" onClick={OnClick}>
    <Icon name={icon} />
    <Text id={text} />
  </Choice>
);

/** Live games, electronic games or sports. It shows only where there is a choice. */
export class TypeSwitch {
  /** The player has both live and electronic games. */
  bThirdGame = false;
  /**
   * OnChoose is read at the click, not while the fields are being set up.
   */
  private readonly live = Type('video', 'lobby_live', () => this.OnChoose(false));
  private readonly slots = Type('slots', 6254, () => this.OnChoose(true));
  private readonly sports = Type('sports', 6226, () => lobby_ui_group_embedGame.ShowPage(SPORTS));
  private readonly buttons = [this.live, this.slots, this.sports];
  readonly element = <nav class="segments lobby-types">{this.buttons}</nav>;

  constructor(private readonly OnChoose: (bElectronic: boolean) => void) {}

  SetTypeBtn(bElectronic: boolean): void {
    const { chooser, bTabRow, bSlotTab } = GetLayout();
    this.live.id = bTabRow ? 'live_btn' : 'video_btn';
    this.slots.id = bTabRow ? 'slot_btn' : 'electronic_btn';
    this.sports.id = 'sports_btn';
    // With bElectronic true and bThirdGame false, live is hidden; with both false, slots is.
    this.live.hidden = bElectronic && !this.bThirdGame;
    this.slots.hidden = bSlotTab === true || !(bElectronic || this.bThirdGame);
    this.sports.hidden = !(chooser === 'home' && CanEmbedGames() && IsOpenGame(SPORTS));
    // Counts the visible buttons, so it must follow the three lines above.
    this.element.hidden = chooser === 'menu' || this.buttons.filter((button) => !button.hidden).length < 2;
    MarkChosen(this.buttons, bElectronic ? this.slots : this.live);
  }
}
