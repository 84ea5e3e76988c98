/*
 * Describes the niu niu room as a variant of the four-hand room: its bets, speech, roads,
 * settlement odds and layout differences. The shared room calls the functions given here when it
 * needs them. One odds window is made for the whole module, because its buttons and its dialog are
 * asked for separately.
 */
import { session } from '../../common/session';
import { DecodeNiuRound, NIU_NIU, NiuClassOf, NiuOdds, niuNiu } from '../../games/niuNiu';
import { Ui } from '../../protocol/layouts';
import { ShortNiuRoad } from '../../roads/fourHandBoards';
import { LongRoad, Names, Scrolled } from '../fourHands/roads';
import type { FourHandVariant } from '../fourHands/variant';
import { Deposit } from './Deposit';
import { OddsWindow } from './OddsWindow';

const oddsWindow = new OddsWindow();

const Short = (columns: number) => Scrolled(ShortNiuRoad({ columns }), { columns }, 'marks');
/**
 * The classic phone has the short road even where the other layouts list the hands by name.
 */
const Road = (columns: number) =>
  session.ui === Ui.ClassicPhone ? Short(columns) : Names(niuNiu, { columns, bNewestFirst: true });

export const niuNiuVariant: FourHandVariant = {
  prefix: 'niuNiu',
  game: niuNiu,
  titles: [33, 'room_player_1', 'room_player_2', 'room_player_3'],
  main: [
    { name: 'double', tone: 'gold' },
    { name: 'equal', tone: 'blue', outcome: 'win' },
  ],
  bTotals: true,
  hands: {
    leastCards: 2,
    DecodeResult: DecodeNiuRound,
    speech: {
      banker: 13,
      winners: 17,
      Clip(cards) {
        // Clips are numbered one above the hand's class, so class 3 is spoken by clip 4. Cards
        // that have no class yet have no clip either.
        const handClass = NiuClassOf(cards);
        // Five faces have no clip.
        return handClass !== undefined && handClass <= NIU_NIU ? handClass + 1 : undefined;
      },
    },
  },
  roads: {
    Strip: (size) => (size === 'compact' ? Short(6) : Road(size === 'wide' ? 26 : 8)),
    // Only the narrow size has a further view: 14 columns on the full-video phone and 26
    // elsewhere.
    Views: (size) => (size === 'narrow' ? [LongRoad(Road(session.ui === Ui.FullVideoPhone ? 14 : 26))] : []),
  },
  settlement: {
    bNeedsResult: true,
    OddsPlace(areaID, { result }) {
      // Without a place the result is undefined, which leaves the row's odds blank.
      const place = NiuOdds(areaID, result);
      return place && { oddsKey: place.key, oddsIndex: place.index };
    },
  },
  differences: {
    [Ui.ClassicPhone]: { cardsLeaveAfter: 3000 },
    [Ui.CardsPhone]: { joinPanel: 'messenger' },
    [Ui.CardsDesktop]: { joinPanel: 'changeTable' },
    [Ui.FullVideoPhone]: { bChipArc: true, bHoldHidesCards: true },
  },
  bHeedsTipSetting: true,
  bKeepsZoom: true,
  bVerify: true,
  BoardHead: () => oddsWindow.Buttons(),
  // This has to be the same window that `BoardHead` takes its buttons from, or they would open a
  // dialog that was never put on the overlay.
  Modules: (bet) => [oddsWindow, new Deposit(bet)],
};
