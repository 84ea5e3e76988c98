import { layoutIDs } from '../../protocol/layouts';
import type { RoomDefinition } from '../../room/RoomDefinition';

export const baccaratRoom: RoomDefinition = {
  name: 'bac',
  layouts: layoutIDs,
  welcome: 's_speech_bac0028',
  modules: [],
};
