import { WhenBooted } from '../../common/settings';
import { personalRankFeature } from '../../core/personalRank';
import { redPacketFeature } from '../../core/redPacket';
import { rotateHintFeature } from '../../core/rotateHint';
import { Start } from '../../core/start';
import { accountFeature } from '../../panels/account/accountFeature';
import { loginFeature } from '../../panels/login/main_ui_login';
import { menuFeatures } from '../../panels/menu/features';
import { messageFeature } from '../../panels/message/main_ui_message';
import { newsFeature } from '../../panels/news/main_ui_news';
import { panelsFeature } from '../../panels/Panel';
import { providersFeature } from '../../panels/providers/main_ui_embedGame';
import { slotAdFeature } from '../../panels/providers/slotAd';
import { settingsFeatures } from '../../panels/settings/features';
import { soundFeature } from '../../panels/sound/sound';
import { switcherFeature } from '../../panels/switcher/switcherFeature';
import { videoFeature } from '../../video/videoFeature';
import { gameLogFeature } from './gameLog';

// The top window's parts, in the order in which they hear of things.
WhenBooted(() => Start([
  videoFeature,
  soundFeature,
  messageFeature,
  loginFeature,
  newsFeature,
  providersFeature,
  slotAdFeature,
  redPacketFeature,
  personalRankFeature,
  rotateHintFeature,
  gameLogFeature,
  panelsFeature,
  ...menuFeatures,
  ...settingsFeatures,
  accountFeature,
  switcherFeature,
]));
