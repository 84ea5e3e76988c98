/*
 * Shows the electronic games of other providers as a grid that can be narrowed by group and by
 * name. CreateElecGameBtns makes one button for each game when a list arrives; after that
 * OpenElecGameBtns only hides or shows those buttons. Group buttons, the search field and
 * OpenChosenGroup all go through that method, which also remembers the group. Init merely gives
 * the elements the ids that the layout calls for.
 */
import { PostToTop } from '../../common/frames';
import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import type { ProviderGame } from '../../protocol/frameMessages';
import { IconButton } from '../../ui/IconButton';
import { ToTopButton } from '../../ui/scrolling';
import { Choice, MarkChosen } from './Choice';
import { GetLayout } from './layouts';
import { ProviderArt } from './ProviderArt';

/**
 * Each row is a group number, as found in `gameGroup`, and the text id of its button.
 * OpenChosenGroup tries the groups in this order.
 */
const groups = [
  [1, 6474],
  [2, 6475],
  [3, 6476],
  [4, 6477],
  [5, 6478],
  [99, 6479],
] as const;

function OpenGame({ code, gameId }: ProviderGame): void {
  PostToTop('PauseBGM');
  PostToTop('embedGameAction', { action: 'Open', data: code, gid: gameId });
}

/** The electronic games of other providers, by group and by name. */
class ElectronicGames {
  /** The group on show; none for every game. */
  private filterElecGroup?: number;
  /**
   * Each game is kept with its button, so filtering needs no rebuilding.
   */
  private games: { game: ProviderGame; button: HTMLElement }[] = [];
  private readonly grid = <div class="provider-grid scroll" />;
  private readonly nothing = <Text id="lobby_no_games" class="lobby-empty" />;
  /**
   * Class fields are set from top to bottom, so this map must stand before the switcher that lists
   * its buttons, and all parts before `element`.
   */
  private readonly groupButtons = new Map<number | undefined, HTMLElement>(
    groups.map(([group, text]) => [
      group,
      <Choice class="electronic_switch_btn" onClick={() => this.OpenElecGameBtns(group)}>
        <Text id={text} />
      </Choice>,
    ]),
  );
  private readonly elecSwitcher = <nav class="tabs">{[...this.groupButtons.values()]}</nav>;
  /**
   * An Enter that only confirms text in an input method is ignored, so the search does not start
   * in the middle of a word.
   */
  private readonly field = (
    <input
      class="input search_bar"
      type="text"
      enterkeyhint="search"
      autocomplete="off"
      placeholder=" "
      onKeydown={(event) => event.key === 'Enter' && !event.isComposing && this.SearchThirdGames()}
    />
  ) as HTMLInputElement;

  readonly element = (
    <div id="electronic_box" class="lobby-providers">
      <div class="provider-bar">
        {this.elecSwitcher}
        <div class="provider-search">
          <label>
            {this.field}
            <Text id="lobby_search" />
          </label>
          <IconButton id="third_search_btn" icon="search" name="lobby_search" onClick={() => this.SearchThirdGames()} />
        </div>
      </div>
      {this.grid}
      {this.nothing}
      <ToTopButton id="slot_gotop_btn" box={this.grid} />
    </div>
  );

  /**
   * With a tab row the ids carry a prefix, as in `ui4_elecSortBtn_99`; without one it is
   * `elecSortBtn_99`.
   */
  Init(): void {
    const prefix = GetLayout().bTabRow ? 'ui4_' : '';
    this.grid.id = `${prefix}electGameContainer`;
    this.elecSwitcher.id = `${prefix}electronic_switch`;
    this.field.id = `${prefix}third_search_bar`;
    for (const [group, button] of this.groupButtons) button.id = `${prefix}elecSortBtn_${group}`;
  }

  /** An empty list leaves the games as they are. Of two entries for one game the later holds. */
  CreateElecGameBtns(elecGameArr: readonly ProviderGame[]): void {
    if (elecGameArr.length === 0) return;
    // The key joins code and game id, so equal game ids under different codes stay apart. A Map
    // keeps a repeated key at its first position, so the later entry takes the earlier one's place
    // in the grid.
    const byID = new Map(elecGameArr.map((game) => [`gameId_${game.code}_${game.gameId}`, game]));
    this.games = [...byID].map(([id, game]) => ({
      game,
      button: (
        <button type="button" id={id} class="elecGameBtn" onClick={() => OpenGame(game)}>
          <ProviderArt game={game} />
          <span class="ellipsis">{game.name}</span>
        </button>
      ),
    }));
    Fill(
      this.grid,
      this.games.map(({ button }) => button),
    );
    for (const [group, button] of this.groupButtons) button.classList.toggle('open', this.HasGames(group));
    // The new buttons start out visible, so the chosen group is applied again. This also empties
    // the search field.
    this.OpenElecGameBtns(this.filterElecGroup);
  }

  /** Shows the group last chosen, or else the first that has games. */
  OpenChosenGroup(): void {
    // The remembered group is tried first but skipped if it has no games now. If no group has any,
    // the result is undefined, which means no group filter.
    const candidates = [this.filterElecGroup, ...this.groupButtons.keys()];
    this.OpenElecGameBtns(candidates.find((group) => group !== undefined && this.HasGames(group)));
  }

  /**
   * Leaving out `search` clears the field, so pressing a group button drops an earlier search.
   */
  OpenElecGameBtns(group?: number, search = ''): void {
    this.filterElecGroup = group;
    this.field.value = search;
    MarkChosen(this.groupButtons.values(), this.groupButtons.get(group));
    // An empty search matches every name, since each string includes the empty one.
    const wanted = search.trim().toLowerCase();
    for (const { game, button } of this.games) {
      button.hidden = (group !== undefined && game.gameGroup !== group) || !game.name.toLowerCase().includes(wanted);
    }
    // Must follow the loop, as it reads the result. With no games at all the notice shows too.
    this.nothing.hidden = this.games.some(({ button }) => !button.hidden);
    this.grid.scrollTop = 0;
  }

  /**
   * Searches within the group on show, not across all groups.
   */
  private SearchThirdGames(): void {
    this.OpenElecGameBtns(this.filterElecGroup, this.field.value);
  }

  private HasGames(group: number | undefined): boolean {
    return this.games.some(({ game }) => game.gameGroup === group);
  }
}

export const electronicGames = new ElectronicGames();
