import type { Commands } from './command';
import { leaderboardCommands } from './leaderboards';
import { providerActions, providerListCommands } from './providerGames';
import { rakebackCommands } from './rakeback';
import { redPacketCommands } from './redPacket';
import { registerCommands } from './register';
import { reportCommands } from './reports';
import { startUpCommands } from './startUp';

/** `api/web/Gateway.php`, by the field `cmd`. */
export const webCommands: Commands = {
  // One file a line.
  ...leaderboardCommands,
  ...providerListCommands,
  ...rakebackCommands,
  ...redPacketCommands,
  ...registerCommands,
  ...reportCommands,
  ...startUpCommands,
};

/** `api/Gateway.php`, by the field `action`. */
export const thirdPartyActions: Commands = {
  // One file a line.
  ...providerActions,
};
