/*
 * Turns a gateway reply into the elements of a leaderboard. CardView, PodiumView and GamesView
 * each take a board definition and return a View, to be called with every new reply; ReadRanking
 * extracts the players, and Ranking lays them out as a numbered table in the order given. Only
 * GamesView carries state from one reply to the next: the last known rates and lists, and the
 * chosen game.
 */
import { Icon } from '../../../art/Icon';
import { Portrait } from '../../../art/Portrait';
import { type Child, Fill } from '../../../common/jsx';
import { games } from '../../../games/games';
import { dtGameID } from '../../../protocol/gameID';
import type { TextID } from '../../../texts/texts';
import { SetChosen } from '../../../ui/SetChosen';
import { HideName } from '../hideName';
import { Empty, HeadLine, Line, Rate } from '../parts';
import { Fields, WinRate } from '../replies';
import { type BoardDefinition, type Ranked, ReadRanking } from './boards';

/** Draws a board's `result`, which is missing when the gateway refused. Giving nothing keeps the last drawing. */
export type View = (result: Record<string, unknown> | undefined) => HTMLElement | undefined;

const medals = ['first', 'second', 'third'];
const gamesWithWinRate = [101, 102, 103, 104, 105, 106, 107, 108, 110, 111, 112, 113, 117, 121, 122, 127];

const Nobody = () => <Empty icon="trophy" />;

/**
 * Last adds a closing cell to each row, so heads must hold one text more when it is given. From
 * the fourth place on, medals[index] is undefined and the place gets no medal class.
 */
function Ranking(heads: TextID[], players: Ranked[], Last?: (player: Ranked) => Child) {
  const lines = players.map((player, index) => {
    const place = <b class={['rank-place', medals[index]]}>{index + 1}</b>;
    const name = [<Portrait headID={player.headID} />, <span class="ellipsis">{HideName(player.userName)}</span>];
    return <Line cells={[place, name, player.value, ...(Last ? [Last(player)] : [])]} />;
  });
  return (
    <div class="ledger" role="table">
      <HeadLine texts={heads} />
      <div class="scroll" role="rowgroup">
        {lines.length > 0 ? lines : <Nobody />}
      </div>
    </div>
  );
}

/** A plain list with follow marks. Of the win rates it shows baccarat's. */
export const CardView =
  (board: BoardDefinition, Mark: (player: Ranked) => Child): View =>
  (result) => {
    // A refusal keeps the old drawing on the per-game board; the other boards read the missing
    // list as empty and show the trophy note.
    if (!result && board.bPerGame) return undefined;
    const list = result?.[board.list];
    const players = ReadRanking(board, board.bPerGame ? Fields(list)[dtGameID.bacNet] : list);
    return Ranking([209, 167, board.valueText, 219], players, Mark);
  };

/** The first three on a podium, then the whole list. */
export const PodiumView =
  (board: BoardDefinition): View =>
  (result) => {
    const players = ReadRanking(board, result?.[board.list]);
    // A refusal and an empty list both end here, as ReadRanking gives an empty array for a missing
    // list.
    if (players.length === 0) return <Nobody />;
    return (
      <div class="rank-split">
        <ol class="rank-podium">
          {players.slice(0, medals.length).map(({ headID, userName, value }, index) => (
            <li class={medals[index]}>
              {index === 0 && <Icon name="crown" />}
              <Portrait headID={headID} />
              <b class="ellipsis">{HideName(userName)}</b>
              {board.bValueOnPodium && <small>{value}</small>}
              <span class="step">{index + 1}</span>
            </li>
          ))}
        </ol>
        {Ranking([209, 167, board.valueText], players)}
      </div>
    );
  };

/** The player's own win rate in every game, and the list of the game that is chosen. */
export function GamesView(board: BoardDefinition): View {
  // Lives as long as the view, so a game left out of a later reply keeps its former rate and list.
  const known = new Map<number, { percent: number; players: Ranked[] }>();
  let chosenID: number = dtGameID.bacNet;

  return (result) => {
    if (!result) return <Nobody />;
    const [rates, lists] = [Fields(result.TodayWirate), Fields(result[board.list])];
    // A game is taken up only if the reply has its rate; a list without one is passed over.
    for (const gameID of gamesWithWinRate.filter((id) => id in rates)) {
      // Blackjack is not ranked.
      const players = gameID === dtGameID.blackJack2Net ? [] : ReadRanking(board, lists[gameID]);
      known.set(gameID, { percent: WinRate(rates[gameID]), players });
    }
    if (![...known.values()].some(({ players }) => players.length > 0)) return <Nobody />;

    const list = <div class="ledger" />;
    const boxes = gamesWithWinRate
      .flatMap((gameID) => games.get(gameID) ?? [])
      .map(({ id, text }) => (
        <button type="button" class="btn" data-game={id} onClick={() => Choose(id)}>
          <Rate text={text} percent={known.get(id)?.percent ?? 0} />
        </button>
      ));
    // Refills only the list and leaves the boxes in place. Remembering the id makes the next
    // drawing open on the same game.
    const Choose = (gameID: number) => {
      chosenID = gameID;
      for (const box of boxes) SetChosen(box, box.dataset.game === String(gameID));
      Fill(list, Ranking([209, 244, 247], known.get(gameID)?.players ?? []));
    };
    // Has to run after the boxes exist: it marks the chosen one and fills the list, which is still
    // empty.
    Choose(chosenID);
    return (
      <div class="rank-split">
        <div class="rank-games scroll">{boxes}</div>
        {list}
      </div>
    );
  };
}
