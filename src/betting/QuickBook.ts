import { SendToGame } from '../common/frames';
import type { Game } from '../games/types';
import { Protocol } from '../protocol/protocol';
import { gData } from '../store/gData';
import { BetBook } from './BetBook';
import { WhenLate } from './gates';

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
    NextSerial,
    bQuick: true,
    TapGate: WhenLate('late'),
    RepeatGate: WhenLate('late'),
    Send: ({ betSerialNumber, betArr }, { commission }) =>
      SendToGame(game.id, Protocol.PlaceBet, {
        betSerialNumber,
        gameID: game.id,
        groupID,
        areaID: -1,
        betArr,
        ...(bCommission && { commission }),
      }),
  });
}
