import type { BetBook } from '../betting/BetBook';
import { WhileCounting } from '../betting/gates';
import { QuickBook } from '../betting/QuickBook';
import { type Refusal, TellRefusal } from '../betting/refusal';
import { Effect, WithSound } from '../common/sounds';
import { Text } from '../common/Text';
import type { Game } from '../games/types';
import type { Tone } from '../roads/marks';
import { gData } from '../store/gData';
import type { TextID } from '../texts/texts';
import { IconButton } from './IconButton';
import { QuickZoneView } from './QuickZoneView';

export interface QuickZone {
  /** The area's name in its game. */
  name: string;
  tone?: Tone;
  /** Shorter words than the area's own. */
  text?: TextID;
  /** Takes the place of the area's whole label. */
  Label?(): Node;
}

interface Options {
  /** What the ids of the zones and buttons begin with. */
  id: string;
  game: Game;
  groupID: number;
  zones: readonly QuickZone[];
  /** What stands between `id` and the area's name in a zone's id, if not "light". */
  zoneWord?: string;
  /** The chip that a tap lays. */
  Chip(): number;
  /** A tap came after the countdown had run out. */
  OnLate(): void;
  NextSerial?(): number;
}

/**
 * A few bet areas of a table that the player has not joined, with their book and its buttons.
 * The owner places `element` and the buttons.
 */
export class QuickBoard {
  readonly book: BetBook;
  readonly element: HTMLElement;
  readonly confirm: HTMLButtonElement;
  readonly cancel: HTMLButtonElement;
  readonly repeat: HTMLElement;
  private readonly zones: QuickZoneView[];

  constructor(private readonly options: Options) {
    const { id, game, groupID, zones, NextSerial } = options;
    this.book = QuickBook(game, groupID, {
      OnChange: () => this.Draw(),
      NextSerial,
      RepeatGate: WhileCounting,
      // A bet made in the room may lie on an area that is not among them.
      Repeats: (areaID) => this.zones.some((zone) => zone.area.id === areaID),
    });
    this.zones = zones.flatMap((zone) => this.BuildZone(zone) ?? []);
    this.element = (
      <div id={`${id}_betArea`} class="quick-board">
        {this.zones.map((zone) => zone.element)}
      </div>
    );
    const Button = (name: string, text: TextID, extra: string, OnClick: () => void) =>
      (
        <button
          type="button"
          id={`${id}_${name}`}
          class={['btn', extra]}
          onClick={WithSound(Effect.BetButton, OnClick)}
        >
          <Text id={text} />
        </button>
      ) as HTMLButtonElement;
    this.confirm = Button('confirm', 6599, 'go', () => this.Tell(this.book.Submit()));
    this.cancel = Button('cancel', 6600, '', () => this.book.SetComfirmChips());
    const BtnRepeatClick = WithSound(Effect.BetButton, () => this.Tell(this.book.Repeat()));
    this.repeat = <IconButton id={`${id}_repeat`} icon="repeat" name="multi_repeat" onClick={BtnRepeatClick} />;
    this.SetOdds();
    this.Draw();
  }

  /** The player has a stake or a chip on one of its zones. */
  get bStaked(): boolean {
    return this.zones.some((zone) => this.book.Stake(zone.area.id).amount > 0);
  }

  SetOdds(): void {
    const { game, groupID } = this.options;
    const group = gData.GetGroup(game.id, groupID);
    if (group) for (const zone of this.zones) zone.SetOdds(group);
  }

  /** Marks the winning areas and no others. */
  Light(winBetAreaArr: readonly number[]): void {
    for (const zone of this.zones) zone.Light(winBetAreaArr);
  }

  private BuildZone({ name, tone, text, Label }: QuickZone): QuickZoneView | undefined {
    const area = this.options.game.areas.find((each) => each.name === name);
    if (!area) return undefined;
    const OnClick = WithSound(Effect.Chip, () => this.Tell(this.book.Tap(area.id, this.options.Chip())));
    const { id, zoneWord } = this.options;
    return new QuickZoneView(id, { ...area, text: text ?? area.text }, tone, OnClick, { zoneWord, label: Label?.() });
  }

  private Tell(refusal: Refusal | undefined): void {
    if (refusal === 'late') this.options.OnLate();
    else TellRefusal(refusal);
  }

  Draw(): void {
    for (const zone of this.zones) zone.SetStake(this.book.Stake(zone.area.id));
    this.confirm.disabled = !this.book.bPending;
    this.cancel.disabled = !this.book.bPending;
    this.repeat.toggleAttribute('disabled', !this.book.bRepeatable);
  }
}
