import { Start } from '../../core/start';
import { soundFeature } from '../../panels/sound/sound';

// The top window's parts, in the order in which they hear of things.
Start([
  soundFeature,
  //
]);
