import { GetBrand } from '../../common/brands';
import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import { choices, GetHallName } from '../choices';
import { Choice, MarkChosen } from './Choice';
import { type GameTabEntry, GetTables, gameData, MULTI } from './gameTabs';
import { GetLayout } from './layouts';

const ALL_HALLS = '';

const HasButtons = () => GetBrand().halls?.includes('buttons') === true;
const HasHalls = () => HasButtons() && !GetLayout().bCompact;
const GetHalls = (entry: GameTabEntry) => new Set(GetTables(entry).map(GetHallName).filter(Boolean));

/** A hall's name is a text id from the server. Where no language sheet knows it, the name itself shows. */
const HallName = ({ name }: { name: string }) =>
  name === ALL_HALLS ? (
    <Text id={6445} />
  ) : (
    <span class={['hall-name', /^\w+$/.test(name) && `text_${name}`]} data-name={name} />
  );

/** Some brands group their tables in halls, and let the player keep to one. */
export class Halls {
  readonly hallBox = <nav class="lobby-halls" />;
  private readonly buttons = new Map<string, HTMLElement>();

  constructor(private readonly OnChoose: () => void) {}

  Init(): void {
    const { bTabRow } = GetLayout();
    this.hallBox.id = bTabRow ? 'ui_4_hall_box' : 'ui_3_hall_box';
    this.hallBox.hidden = !HasHalls();
    this.Hide();
    for (const button of this.buttons.values()) button.classList.add('open_btn');
    this.Select(ALL_HALLS);
  }

  /** Once, from the halls of the first snapshot. */
  CreateHallBtn(): void {
    if (this.buttons.size > 0 || !HasButtons()) return;
    const names = [...new Set(gameData.flatMap((entry) => [...GetHalls(entry)]))];
    names.sort((a, b) => a.localeCompare(b, 'en', { numeric: true }));
    for (const name of [ALL_HALLS, ...names]) {
      const button = (
        <Choice class="video_room_item open_btn" onClick={() => this.ClickHallBtnFunc(name)}>
          <HallName name={name} />
        </Choice>
      );
      button.dataset.type = name;
      this.buttons.set(name, button);
    }
    Fill(this.hallBox, [...this.buttons.values()]);
    this.Select(ALL_HALLS);
  }

  /** Offers the halls that a home-page tile has tables in, and drops a choice that is not among them. */
  OfferFor(entry: GameTabEntry): void {
    if (!HasHalls()) return;
    const halls = entry.id[0] === MULTI ? new Set(this.buttons.keys()) : GetHalls(entry);
    this.hallBox.classList.toggle('on', halls.size > 1);
    for (const [name, button] of this.buttons)
      button.classList.toggle('open_btn', name === ALL_HALLS || halls.has(name));
    if (halls.size <= 1 || !halls.has(choices.hallType)) this.Select(ALL_HALLS);
  }

  /** Where there is a home page, the box stays away until the next game is chosen. */
  Hide(): void {
    this.hallBox.classList.toggle('on', GetLayout().chooser !== 'home');
  }

  private ClickHallBtnFunc(name: string): void {
    this.Select(name);
    this.OnChoose();
  }

  private Select(name: string): void {
    choices.hallType = name;
    MarkChosen(this.buttons.values(), this.buttons.get(name));
  }
}
