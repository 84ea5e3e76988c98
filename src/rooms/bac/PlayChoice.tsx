/*
 * Lets the player pick which side areas accompany the three main ones, through a dialog with one
 * button per play. `Choose` applies a play by marking the areas of the existing board table and
 * giving them style properties, so no area is rebuilt and their bets stay in place. `Init` adds
 * the dialog and its opening button, then applies the first play, so the board never waits for a
 * choice.
 */
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { baccarat } from '../../games/baccarat';
import { AreasNamed } from '../../games/types';
import { SetPressed } from '../../room/marks';
import { slots } from '../../room/slots';
import type { TextID } from '../../texts/texts';
import { Dialog, SetOpen } from '../../ui/Dialog';
import { IconButton } from '../../ui/IconButton';
import { mainAreas, ToneOf } from './areas';

/** Each shows Player, Tie and Banker under a row of its own. */
const plays: readonly { id: string; text: TextID; row: string[] }[] = [
  { id: 'classic', text: 'bac_play_classic', row: ['PPair', 'BPair'] },
  { id: 'super6', text: 6315, row: ['Big', 'Super6', 'Small'] },
  { id: 'dragonBonus', text: 'bac_play_bonus', row: ['PPair', 'PlayerDragonBonus', 'BankerDragonBonus', 'BPair'] },
  { id: 'natural', text: 'bac_play_natural', row: ['PPair', 'PlayerNatural', 'BankerNatural', 'BPair'] },
  {
    id: 'naturalDragonBonu',
    text: 'bac_play_natural_bonus',
    row: ['PlayerDragonBonus', 'PlayerNatural', 'BankerNatural', 'BankerDragonBonus'],
  },
  { id: 'Pair', text: 'bac_play_pairs', row: ['PPair', 'AnyPair', 'PerfectPair', 'BPair'] },
];

type Play = (typeof plays)[number];

/** The board's grid has this many columns. */
const COLUMNS = 12;

/** The choice of which areas an upright phone's board shows. */
export class PlayChoice {
  /**
   * Must stay above `dialog`, which puts these buttons into its list when it is built.
   */
  private readonly items = plays.map((play) => this.Item(play));
  private readonly dialog: HTMLElement = (
    <Dialog
      id="switchGamePlay"
      title="bac_plays"
      closeID="switchGamePlayCloseBtn"
      onClose={() => {
        PlaySound(Effect.Close);
        SetOpen(this.dialog, false);
      }}
    >
      <div class="play-list">{this.items}</div>
    </Dialog>
  );

  /**
   * The table must already hold its bet areas when `Init` runs, since `Choose` searches it for
   * them.
   */
  constructor(private readonly table: HTMLElement) {}

  Init(): void {
    slots.overlay.append(this.dialog);
    slots.controls.append(
      <IconButton
        id="betSwitchBtn"
        class="glass bet-extra play-switch"
        icon="layout"
        name="bac_plays"
        onClick={WithSound(Effect.Button, () => SetOpen(this.dialog, true))}
      />,
    );
    if (plays[0]) this.Choose(plays[0]);
  }

  /**
   * Draws a small preview of the board in colours alone: the play's own row above the fixed main
   * one.
   */
  private Item(play: Play) {
    const Row = (areas: typeof mainAreas) => (
      <span class="play-row">
        {areas.map((area) => (
          <i class={ToneOf(area)} />
        ))}
      </span>
    );
    return (
      <button
        type="button"
        id={play.id}
        class="btn switchGamePlayItem"
        onClick={WithSound(Effect.Button, () => this.Choose(play))}
      >
        {Row(AreasNamed(baccarat, play.row))}
        {Row(mainAreas)}
        <Text id={play.text} />
      </button>
    );
  }

  private Choose({ id, row }: Play): void {
    this.table.dataset.play = id;
    // Button ids are the play ids, so exactly one button ends up pressed.
    for (const item of this.items) SetPressed(item, item.id === id);
    for (const area of this.table.querySelectorAll<HTMLElement>('.bet_box > .bet-area:not(.main)')) {
      area.classList.toggle('in-play', row.includes(area.id));
      // Orders count up to -1 from left to right: a row of four gets -4, -3, -2 and -1. An area
      // outside the row has index -1 and so gets -5, but lacks `in-play`.
      area.style.setProperty('--order', String(row.indexOf(area.id) - row.length));
      // Areas split the columns evenly: two take 6 each, three take 4, four take 3. A row's length
      // should divide 12 to keep whole columns.
      area.style.setProperty('--span', String(COLUMNS / row.length));
    }
    SetOpen(this.dialog, false);
  }
}
