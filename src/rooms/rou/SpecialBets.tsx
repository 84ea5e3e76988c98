import { Icon } from '../../art/Icon';
import { GetGeometry } from '../../common/appearance';
import type { Child } from '../../common/jsx';
import { ShowMessage } from '../../common/messages';
import { GetRandomArray, Range } from '../../common/numbers';
import { Effect, PlaySound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { betAreaClickToFired, type RouletteArea, type RouletteGame } from '../../games/roulette';
import { AreasNamed, IDsOf } from '../../games/types';
import { Stage } from '../../protocol/gameID';
import type { BetPanel } from '../../room/bet/BetPanel';
import { SetPressed } from '../../room/marks';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { IconButton } from '../../ui/IconButton';
import { SetShown } from '../../ui/tapShield';
import { type FixedBet, fixedBets, Straights, Tail } from './betSets';
import { RuleWindow } from './RuleWindow';

/** The main table, or the small one of the special-bet panel. */
type Table = 'main' | 'mini';

/** What the special bets ask of the board. */
export interface Pages {
  ShowSpecialPanel(bShow: boolean): void;
  ShowArmed(table: Table | undefined): void;
}

const IsBetting = () => gData.GetJoinedGroup()?.gameStage === Stage.Betting;

function Button(id: string, label: Child, OnClick: () => void, extra?: string) {
  return (
    <button type="button" id={id} class={['btn', 'special-bet', extra]} onClick={OnClick}>
      {label}
    </button>
  );
}

/** A row of digits that opens over the foot of the panel. */
function Picker(name: string, title: TextID, Choices: (Close: () => void) => Child): HTMLElement {
  const Close = () => SetShown(picker, false);
  const picker: HTMLElement = (
    <div id={`${name}-box`} class="room-panel digit-picker">
      <Text id={title} class="gold" />
      {Choices(Close)}
      <IconButton id={`${name}-close`} icon="close" name="close" onClick={Close} />
    </div>
  );
  return picker;
}

/** The bets that lay several chips at a tap, and their buttons. The counts last as long as the page. */
export class SpecialBets {
  neighborNum = 2;
  private readonly neighborCount = <b class="gold" />;
  private randomNum = 7;
  /** The table whose next tap fires. */
  private armed?: Table;
  /** The buttons that stay down, each with the test of whether it is. */
  private marks: [button: HTMLElement, IsDown: () => boolean][] = [];
  /** A bet none of whose areas the game has is not offered. */
  private readonly offered: FixedBet[];
  readonly rules: RuleWindow;

  constructor(
    private readonly game: RouletteGame,
    private readonly bet: BetPanel,
    private readonly pages: Pages,
  ) {
    this.offered = fixedBets.filter(({ areas }) => AreasNamed(game, areas).length > 0);
    this.rules = new RuleWindow(this.offered);
  }

  /** Before the buttons are made for another layout. */
  Init(): void {
    this.marks = [];
    this.Arm(undefined);
    this.rules.Close();
  }

  Lay(names: readonly string[], OnLaid?: () => void): void {
    this.bet.Spread(IDsOf(AreasNamed(this.game, names)), OnLaid);
  }

  /** Spends the armed mode on the block around an area's first number. False when that table is not armed. */
  Fire(table: Table, { numbers: [first = 0] }: RouletteArea): boolean {
    if (this.armed !== table) return false;
    this.Arm(undefined);
    this.Lay(betAreaClickToFired[first] ?? []);
    return true;
  }

  /** The row at the foot of the main table. */
  FastBets(): HTMLElement {
    return (
      <div class="fast-bets">
        {this.offered.map(({ name, title, areas }) =>
          Button(`ui4_${name}`, <Text id={title} />, () => this.Lay(areas)),
        )}
        {this.FireButton('ui4_burst', 'main')}
      </div>
    );
  }

  /** The special-bet panel's buttons and pickers; `bSelectors` adds the counts and the way to the rules. */
  PanelButtons(bSelectors: boolean): HTMLElement[] {
    const pickers: HTMLElement[] = [];
    const Opener = (id: string, label: Child, picker: HTMLElement) => {
      pickers.push(picker);
      return Button(id, label, () => {
        for (const each of pickers) SetShown(each, each === picker);
      });
    };
    const tails = Opener(
      'btn-lastbet',
      <Text id={594} />,
      Picker('mantissabet', 594, (Close) => this.Tails('mantissabet-box-m', Close)),
    );
    // A phone has no room for a row of all the counts.
    const Counts = () =>
      GetGeometry() === 'desktop'
        ? [
            <Text id={592} class="gold" />,
            this.NeighborSelectors(''),
            <Text id={593} class="gold" />,
            this.RandomSelectors(''),
          ]
        : [
            Opener(
              'btn-neighbor',
              [<Text id={592} />, this.neighborCount],
              Picker('neighbor', 592, (Close) => this.NeighborSelectors('', Close)),
            ),
            Opener(
              'btn-random',
              <Text id={593} />,
              Picker('random', 593, (Close) => this.RandomSelectors('', Close)),
            ),
          ];
    const buttons = (
      <div class="special-buttons">
        <div class="special-row">
          {this.offered.map(({ ids, title, areas }) =>
            Button(ids.panel, <Text id={title} />, () => this.Lay(areas), 'fixed'),
          )}
          {this.FireButton('btn-friedbet', 'mini')}
          {!bSelectors && [Button('btn-randomseven', <Text id={593} />, () => this.LayRandom()), tails]}
        </div>
        {bSelectors && (
          <div class="special-row counts">
            {Counts()}
            {tails}
            {this.rules.RuleIcon(588)}
          </div>
        )}
      </div>
    );
    return [buttons, ...pickers];
  }

  /** What the side panel holds. */
  AttachItems(): Child {
    const Item = (title: TextID, content: Child) => (
      <div class="attach-item">
        {content}
        {this.rules.RuleIcon(title)}
      </div>
    );
    const Group = (title: TextID, buttons: Child) => [
      Item(title, <Text id={title} class="gold" />),
      <div class="attach-counts">{buttons}</div>,
    ];
    const Fixed = ({ ids, title, areas }: FixedBet) =>
      Button(ids.attach, <Text id={title} />, () => {
        this.pages.ShowSpecialPanel(false);
        this.Lay(areas);
      });
    return [
      this.offered.map((bet) => Item(bet.title, Fixed(bet))),
      Item(587, this.FireButton('attachBurst', 'main')),
      Group(592, this.NeighborSelectors('attach_')),
      Group(593, this.RandomSelectors('attach_')),
      Group(594, this.Tails('attach_tail_')),
    ];
  }

  private FireButton(id: string, table: Table): HTMLElement {
    const button = Button(id, [<Icon name="flame" />, <Text id={587} />], () => {
      this.pages.ShowSpecialPanel(table === 'mini');
      this.Arm(this.armed === table ? undefined : table);
      if (this.armed && !this.bet.book.Admit()) ShowMessage('text_6416');
    });
    return this.Marked(button, () => this.armed === table);
  }

  private Tails(prefix: string, OnLaid?: () => void): HTMLElement[] {
    return Range(0, 9).map((digit) =>
      Button(prefix + digit, digit, () => this.Lay(Straights(Tail(digit)), OnLaid), 'digit'),
    );
  }

  private NeighborSelectors(prefix: string, OnChosen?: () => void): HTMLElement[] {
    return Range(1, 5).map((count) => {
      const button = this.Selector(`${prefix}neighbor_${count}`, count, () => {
        this.neighborNum = count;
        this.pages.ShowSpecialPanel(true);
        // Only a desktop has room for the racetrack, which the count is for, beside the small table.
        if (this.armed === 'mini' && GetGeometry() !== 'desktop') this.Arm(undefined);
        else this.DrawMarks();
        OnChosen?.();
      });
      return this.Marked(button, () => this.neighborNum === count);
    });
  }

  private RandomSelectors(prefix: string, OnChosen?: () => void): HTMLElement[] {
    return Range(1, 7).map((count) =>
      this.Selector(`${prefix}random_${count}`, count, () => {
        this.randomNum = count;
        this.LayRandom();
        OnChosen?.();
      }),
    );
  }

  private Selector(id: string, count: number, Choose: () => void): HTMLElement {
    const OnClick = () => {
      if (!IsBetting()) return;
      PlaySound(Effect.Button);
      Choose();
    };
    return Button(id, count, OnClick, 'digit');
  }

  private LayRandom(): void {
    this.Lay(Straights(GetRandomArray(0, 36, this.randomNum)));
  }

  private Arm(table: Table | undefined): void {
    this.armed = table;
    this.pages.ShowArmed(table);
    this.DrawMarks();
  }

  private Marked(button: HTMLElement, IsDown: () => boolean): HTMLElement {
    this.marks.push([button, IsDown]);
    SetPressed(button, IsDown());
    return button;
  }

  private DrawMarks(): void {
    this.neighborCount.textContent = `±${this.neighborNum}`;
    for (const [button, IsDown] of this.marks) SetPressed(button, IsDown());
  }
}
