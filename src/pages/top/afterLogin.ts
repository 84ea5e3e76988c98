import { personalRankFeature } from '../../core/personalRank';
import { redPacketFeature } from '../../core/redPacket';
import { accountFeature } from '../../panels/account/accountFeature';
import { rememberedLoginFeature } from '../../panels/login/rememberedLogin';
import { menuFeatures } from '../../panels/menu/features';
import { newsFeature } from '../../panels/news/main_ui_news';
import { providersFeature } from '../../panels/providers/main_ui_embedGame';
import { slotAdFeature } from '../../panels/providers/slotAd';
import { settingsFeatures } from '../../panels/settings/features';
import { soundFeature } from '../../panels/sound/sound';
import { switcherFeature } from '../../panels/switcher/switcherFeature';
import { videoFeature } from '../../video/videoFeature';
import { gameLogFeature } from './gameLog';

/** The parts that the login page does without, in the order in which they hear of things. */
export const afterLogin = [
  videoFeature,
  soundFeature,
  rememberedLoginFeature,
  newsFeature,
  providersFeature,
  slotAdFeature,
  redPacketFeature,
  personalRankFeature,
  gameLogFeature,
  ...menuFeatures,
  ...settingsFeatures,
  accountFeature,
  switcherFeature,
];
