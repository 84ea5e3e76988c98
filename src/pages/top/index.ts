import { Start } from '../../core/start';

// The top window's parts, in the order in which they hear of things.
Start([
  //
]);
