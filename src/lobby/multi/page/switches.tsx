import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import type { TextID } from '../../../texts/texts';
import { type SortKind, SortRule, sortKinds } from '../../../ui/sortRules';
import { Choice, MarkChosen } from '../../screen/Choice';
import { multiVideo } from '../video/multiVideo';
import type { CellList } from './CellList';

interface Option<Value> {
  id: string;
  text: TextID;
  value: Value;
}

/** A row of buttons of which one is chosen; at first the one at `first`. */
export function Segments<Value>(props: {
  id: string;
  options: readonly Option<Value>[];
  first?: number;
  sound?: string;
  OnChoose(value: Value): void;
}) {
  const buttons: HTMLElement[] = props.options.map(({ id, text, value }, index) => {
    const Choose = () => {
      MarkChosen(buttons, buttons[index]);
      props.OnChoose(value);
    };
    return (
      <button type="button" id={id} onClick={WithSound(props.sound ?? Effect.Button, Choose)}>
        <Text id={text} />
      </button>
    );
  });
  MarkChosen(buttons, buttons[props.first ?? 0]);
  return (
    <div id={props.id} class="segments">
      {buttons}
    </div>
  );
}

const kinds: readonly SortKind[] = ['betTime', 'popularity', 'goodroad'];

/** The three orders of a list. A list is sorted on a click and never by itself, so no cell moves under a finger. */
export class SortSwitch {
  private kind?: SortKind;
  private readonly buttons = new Map<SortKind | undefined, HTMLElement>(
    kinds.map((kind) => [
      kind,
      <Choice id={`multi_sort_${kind}`} onClick={() => this.SortBtnFunc(kind === this.kind ? undefined : kind)}>
        <Text id={sortKinds[kind].text} />
      </Choice>,
    ]),
  );

  readonly element = (
    <div id="multi_switch_sort" class="segments">
      {[...this.buttons.values()]}
    </div>
  );

  constructor(private readonly list: CellList) {}

  /** Without a kind, back to the order of games and table numbers. */
  SortBtnFunc(kind?: SortKind): void {
    this.kind = kind;
    MarkChosen(this.buttons.values(), this.buttons.get(kind));
    multiVideo.CloseMultiVideo();
    this.list.SortTableFunc(kind ? sortKinds[kind].Rule : SortRule, kind !== undefined);
  }
}

const otherGames = [105, 128, 110, 107, 111, 106, 112];

/** The game filter's buttons. */
export const gameData: readonly Option<readonly number[]>[] = [
  { id: 'multigame_btn_all', text: 6444, value: [101, 102, 126, 103, 129, 104, 125, 108, ...otherGames] },
  { id: 'multigame_btn_101', text: 40, value: [101] },
  { id: 'multigame_btn_102', text: 41, value: [102, 126] },
  { id: 'multigame_btn_108', text: 48, value: [108] },
  { id: 'multigame_btn_103', text: 42, value: [103, 129] },
  { id: 'multigame_btn_104', text: 43, value: [104, 125] },
  { id: 'multigame_btn_other', text: 175, value: otherGames },
];
