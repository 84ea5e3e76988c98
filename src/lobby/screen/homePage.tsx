/*
 * Builds the home page's strip of game tiles and keeps the head counts on them up to date.
 * CheckThirdGameBtn picks the entries on offer and redraws the tiles when that selection has
 * changed; drawing a tile registers its count element in a map, which CheckPeople walks to write
 * the current numbers from gData. A click on a tile passes its entry to the constructor's
 * callback.
 */
import { Icon } from '../../art/Icon';
import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import { gData } from '../../store/gData';
import { CanEmbedGames } from '../lobby_ui_group_embedGame';
import { Choice } from './Choice';
import { GameArt, GetGameHue } from './GameArt';
import { type GameTabEntry, IsOpenGame, lobby_data, multiTableGames, multiTile, providerTiles } from './gameTabs';
import { GetLayout } from './layouts';
import { Strip } from './scrolling';

export function IsTileOffered(entry: GameTabEntry): boolean {
  // The multi-table tile needs a layout that is not compact, at least one open game among its
  // tables, and gData's consent.
  if (entry === multiTile) return !GetLayout().bCompact && multiTableGames.some(IsOpenGame) && gData.IsMultiOffered();
  return IsOpenGame(entry.id[0]) && (!providerTiles.includes(entry) || CanEmbedGames());
}

/** A strip of tiles, one for each game that is open to the player. */
export class HomePage {
  private readonly lobbyWheel = <div id="lobbyBtnlist" class="lobby-tiles" />;
  private readonly strip = Strip({ box: this.lobbyWheel, leftID: 'lobbyLeftBtn', rightID: 'lobbyRightBtn' });
  private readonly counts = new Map<GameTabEntry, HTMLElement>();
  private offered = '';
  readonly element = (
    <div id="lobby_box" class="lobby-home">
      {this.strip.element}
    </div>
  );

  constructor(private readonly OnChoose: (entry: GameTabEntry) => void) {}

  CheckThirdGameBtn(): void {
    const entries = lobby_data.filter(IsTileOffered);
    // The joined ids act as a key: while they are unchanged, the existing tiles stay in place.
    const offered = entries.map((entry) => entry.element_id).join();
    if (offered === this.offered) return;
    this.offered = offered;
    // Tile() refills this map, so entries from the previous drawing must go first.
    this.counts.clear();
    Fill(
      this.lobbyWheel,
      entries.map((entry) => this.Tile(entry)),
    );
    // New count elements are blank until this fills them.
    this.CheckPeople();
    this.strip.SetArrows();
  }

  CheckPeople(): void {
    for (const [entry, count] of this.counts) {
      const games = entry === multiTile ? multiTableGames : [entry.id[0]];
      // Games with 12 and 30 people and a third absent from dtGame give 42.
      count.textContent = String(games.reduce((sum, gameID) => sum + (gData.dtGame[gameID]?.onlinePeople ?? 0), 0));
    }
  }

  private Tile(entry: GameTabEntry): HTMLElement {
    const [gameID] = entry.id;
    const count = <span id={`player-no-${entry === multiTile ? 'multiple' : gameID}`} />;
    this.counts.set(entry, count);
    const tile = (
      <Choice id={entry.element_id} class="game-tile lit" onClick={() => this.OnChoose(entry)}>
        <GameArt gameID={gameID} />
        <Text id={entry.text} class="game-tile-name" />
        <span class="game-tile-count" hidden={providerTiles.includes(entry)}>
          <Icon name="users" />
          {count}
        </span>
      </Choice>
    );
    tile.style.setProperty('--hue', String(GetGameHue(gameID)));
    return tile;
  }
}
