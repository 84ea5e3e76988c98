// Niu niu, sam gong, pai gow and this bar: three player hands, each against the banker's.

import type { Card } from '../../../art/Card';
import { PaiGowTile, ThisBarTile } from '../../../art/Tiles';
import { session } from '../../../common/session';
import { Text } from '../../../common/Text';
import { type FourHandGame, type FourHandRound, hands, players } from '../../../games/fourHands';
import { HandAt } from '../../../games/hands';
import { niuNiu } from '../../../games/niuNiu';
import { paiGow } from '../../../games/paiGow';
import { DecodeSamGongRound, samGong } from '../../../games/samGong';
import { JudgeThisBar, ThisBarLabel, thisBar } from '../../../games/thisBar';
import { Ui } from '../../../protocol/layouts';
import type { Board, RoundWindow } from '../../../roads/Board';
import { Count } from '../../../roads/Figures';
import { NamedHandRoad, OutcomeRoad } from '../../../roads/fourHandBoards';
import type { Tone } from '../../../roads/marks';
import { AreaLabel } from '../../../ui/AreaLabel';
import type { CellDefinition, RoadView } from '../CellDefinition';
import { CellModule } from '../CellModule';
import { type Hand, Hands } from './Hands';
import { InEveryForm, Offering } from './parts';

/**
 * Columns of the road, one for each round, before a narrow cell halves them.
 */
const roundsShown: Record<RoadView, number> = { phone: 6, plain: 6, list: 10, classic: 5, pick: 3, four: 8, eight: 5 };

interface Options {
  /** The two bets on a player hand, by what their areas' names end in; the upper row first. */
  kinds: Record<string, Tone>;
  /**
   * Draws the hands' pieces. It is passed on to Hands, undefined where a game names none.
   */
  Piece?: typeof Card;
  /** The server's word on the hands, which replaces what their cards say. */
  DecodeResult?(result: number | undefined): FourHandRound | undefined;
  /** The road with the hands' names, unless given. */
  Road?(view: RoadView, shown: RoundWindow): Board | undefined;
}

/**
 * Derives the whole cell from the bet kinds and the game's own tables. Player numbers start at 1,
 * and index 0 of handTexts and handAreas is the banker.
 */
function FourHands(game: FourHandGame, { kinds, Piece, DecodeResult, Road }: Options) {
  // With the kinds double and equal, player 1 gives Player1double and Player1equal. The endings
  // must match the game's area names in upper and lower case too, which is why niu niu's kinds are
  // in small letters and this bar's are not.
  const AreasOf = (player: number) => Object.keys(kinds).map((kind) => `Player${player}${kind}`);
  // One row for each kind, running across the players, so the bets on one player stand in one
  // column.
  const rows = Object.keys(kinds).map((kind) => players.map((player) => `Player${player}${kind}`));
  // The list winCounters has no entry for the banker, hence player - 1, while handTexts is read
  // with the player's number itself.
  const counters = players.map((player) => ({
    name: `Player${player}`,
    label: game.handTexts[player],
    tone: 'blue' as const,
    Value: Count(game.winCounters[player - 1] ?? ''),
    area: `Player${player}`,
    areas: AreasOf(player),
  }));
  const views = hands.map(
    (hand): Hand => ({
      name: hand === 0 ? 'banker' : `player${hand}`,
      text: game.handTexts[hand],
      tone: hand === 0 ? 'red' : 'blue',
      cardAreas: game.handAreas[hand],
      Label({ cards, score }) {
        // The cards decide whether there is a label at all. The server's result may replace its
        // words, but it can't name a hand whose cards give no label yet.
        const label = game.Label(HandAt(cards, game.handAreas[hand]));
        return label && (DecodeResult?.(score?.result)?.labels[hand] ?? label);
      },
    }),
  );
  return {
    ...Offering(game, InEveryForm(...rows)),
    bLevelRows: true,
    tones: Object.fromEntries(
      Object.entries(kinds).flatMap(([kind, tone]) => players.map((player) => [`Player${player}${kind}`, tone])),
    ),
    ZoneLabel(area) {
      // Finds the player by the area's name. An area that belongs to no player gets no label from
      // here.
      const player = players.find((each) => AreasOf(each).includes(area.name));
      return (
        player && (
          <span>
            <Text id={game.handTexts[player]} /> <AreaLabel area={area} />
          </span>
        )
      );
    },
    roads: {
      Board(view, { bNarrow } = {}) {
        // Half the columns, rounded up: classic goes from 5 to 3, and phone from 6 to 3.
        const columns = bNarrow ? Math.ceil(roundsShown[view] / 2) : roundsShown[view];
        const shown = { columns, bNewestFirst: view !== 'classic' };
        // Road may return undefined for some views, and the road with the hands' names is then
        // used.
        return Road?.(view, shown) ?? NamedHandRoad(game, shown);
      },
    },
    counters,
    pickCounters: counters,
    Outcome: Hands(views, { Piece }),
    // The cards that are dealt during betting belong to no hand, and must not open the box.
    Reveal: (cardArea) => (game.handAreas.flat().includes(cardArea) ? [cardArea] : []),
  } satisfies Partial<CellDefinition>;
}

/**
 * Gives the outcome road only in the classic view, and not in the classic desktop layout.
 * Everywhere else it returns undefined, which leaves the choice to the default in Board.
 */
const OutcomesInClassic =
  (game: FourHandGame): Options['Road'] =>
  (view, shown) =>
    view === 'classic' && session.ui !== Ui.ClassicDesktop ? OutcomeRoad(game, shown) : undefined;

/**
 * Maps each area's name to its full text, for the list form.
 */
const FullTexts = ({ areas }: FourHandGame) => Object.fromEntries(areas.map(({ name, fullText }) => [name, fullText]));

export const lobby_ui_group_niuNiu_Multiple = new CellModule({
  ...FourHands(niuNiu, { kinds: { double: 'gold', equal: 'blue' } }),
  gameClass: 'niu',
  bWaitsForCountdown: true,
  listTexts: FullTexts(niuNiu),
});

/**
 * Here the server's result can replace the labels worked out from the cards, through
 * DecodeSamGongRound.
 */
export const lobby_ui_group_samGong_Multiple = new CellModule({
  ...FourHands(samGong, {
    kinds: { win: 'blue', lose: 'red' },
    DecodeResult: DecodeSamGongRound,
    Road: OutcomesInClassic(samGong),
  }),
  gameClass: 'sg',
  classicIn: ['list'],
  listTexts: FullTexts(samGong),
});

/**
 * Kept in a constant because the module below needs its zones again to change one of them.
 */
const paiGowCell = FourHands(paiGow, {
  kinds: { win: 'blue', lose: 'red' },
  Piece: PaiGowTile,
  // Ignores the view and the narrow setting, so the road has 5 columns everywhere.
  Road: () => OutcomeRoad(paiGow, { columns: roundsShown.classic }),
});

/**
 * The other forms keep their zones, and only slots is taken out. This has to follow the spread, or
 * the zones from paiGowCell would win.
 */
export const lobby_ui_group_paiGow_Multiple = new CellModule({
  ...paiGowCell,
  gameClass: 'pg',
  zones: { ...paiGowCell.zones, slots: undefined },
  classicIn: ['phone', 'list'],
  hallPlace: 'paiGowCells',
  bPayout: true,
});

/** For an operator who wants the game "this bar" on the multi-table page; `registry.ts` leaves it out. */
export const lobby_ui_group_thisBar_Multiple = new CellModule({
  ...FourHands(
    { ...thisBar, Label: (hand) => ThisBarLabel(JudgeThisBar(hand), 'road') },
    { kinds: { Win: 'blue', Lose: 'red' }, Piece: ThisBarTile, Road: OutcomesInClassic(thisBar) },
  ),
  gameClass: 'tb',
  classicIn: ['list'],
  listTexts: {
    Player1Win: 6264,
    Player1Lose: 6490,
    Player2Win: 6265,
    Player2Lose: 6491,
    Player3Win: 6266,
    Player3Lose: 6492,
  },
});
