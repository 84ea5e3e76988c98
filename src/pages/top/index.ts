import { Start } from '../../core/start';
import { menuFeature } from '../../panels/menu/menuFeature';
import { sideMenuFeature } from '../../panels/menu/sideMenu';
import { panelsFeature } from '../../panels/Panel';
import { soundFeature } from '../../panels/sound/sound';

// The top window's parts, in the order in which they hear of things.
Start([
  soundFeature,
  panelsFeature,
  sideMenuFeature,
  menuFeature,
  //
]);
