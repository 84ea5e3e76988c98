import { SendToGame } from '../common/frames';
import type { Game } from '../games/types';
import { Protocol } from '../protocol/protocol';
import { gData } from '../store/gData';
import { BetBook } from './BetBook';

interface QuickOptions {
  OnChange(): void;
  /** Numbers the requests, for the screens that do. */
  NextSerial?(): number;
  /** False leaves `commission` out of the request. */
  bCommission?: boolean;
}

/** The book of a table that the player has not joined: its bets name the table, and no round. */
export function QuickBook(game: Game, groupID: number, { OnChange, NextSerial, bCommission = true }: QuickOptions) {
  return new BetBook({
    game,
    Group: () => gData.GetGroup(game.id, groupID),
    OnChange,
    bWatchesClock: true,
    Send: (betArr, { commission }) =>
      SendToGame(game.id, Protocol.PlaceBet, {
        ...(NextSerial && { betSerialNumber: NextSerial() }),
        gameID: game.id,
        groupID,
        areaID: -1,
        betArr,
        ...(bCommission && { commission }),
      }),
  });
}
