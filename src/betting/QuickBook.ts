import { SendToGame } from '../common/frames';
import type { Game } from '../games/types';
import { Protocol } from '../protocol/protocol';
import { gData } from '../store/gData';
import { BetBook, type BetRules } from './BetBook';
import { WhileCounting } from './gates';

interface QuickOptions extends Pick<BetRules, 'RepeatGate' | 'Repeats' | 'OnChange' | 'NextSerial'> {
  /** False leaves `commission` out of the request. */
  bCommission?: boolean;
}

/** The book of a table that the player has not joined: its bets name the table, and no round. */
export function QuickBook(game: Game, groupID: number, options: QuickOptions) {
  const { bCommission = true, ...rules } = options;
  return new BetBook({
    game,
    Group: () => gData.GetGroup(game.id, groupID),
    ...rules,
    bQuick: true,
    TapGate: WhileCounting,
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
