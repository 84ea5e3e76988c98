import { PingHttp, PostRequest } from '../../common/http';
import { session } from '../../common/session';
import type { Feature } from '../../core/features';
import { timings } from '../../core/timings';
import { urlController } from '../../core/urlController';
import { dtGameID } from '../../protocol/gameID';
import { gData } from '../../store/gData';
import { main_ui_video } from '../../video/main_ui_video';

/** How long the measurements get before they are reported. */
const REPORT_MS = 30_000;
/** The table whose stream stands for the video line. */
const testTable = { gameID: dtGameID.bacNet, groupID: 6 };

const delays = { website: -1, api: -1, video: -1 };
let gameLogCheck = false;

/** Measures the way to each kind of server and, once per page, reports it to the gateway. */
function SetGameLog(): void {
  if (gameLogCheck) return;
  gameLogCheck = true;
  const start = Date.now();
  const webAddress = location.href.replace(/[?#].*/, '');
  void PingHttp(webAddress).then((bReachable) => {
    if (bReachable) delays.website = Date.now() - start;
  });
  PostRequest(urlController.apiUrl, undefined, () => {
    delays.api = Date.now() - start;
  });
  main_ui_video.player?.CheckConnectionStatus(main_ui_video.GetVideoUrlContent(testTable));

  const Report = () => ({
    cmd: 'SetGameLog',
    mid: gData.myData.memberID,
    user_agent: navigator.userAgent,
    web_address: webAddress,
    website_delay_time: delays.website,
    url_index: session.urlindex,
    api_delay_time: delays.api,
    load_html_id: timings.serverDelayTimeID,
    load_html_time: timings.loadHtmlTime,
    server_id: timings.serverDelayTimeID,
    server_delay_time: timings.serverDelayTime,
    video_type: ['flv', 'hls', 'ws'][main_ui_video.videoType] ?? 0,
    video_delay_time: delays.video,
  });
  setTimeout(() => PostRequest(urlController.apiUrl, Report(), undefined, undefined, Infinity), REPORT_MS);
}

export const gameLogFeature: Feature = {
  // Not sooner: the test stream would take the line from the lobby, and be timed against it.
  Uncovered: SetGameLog,
  frameMessages: {
    CheckConnectionStatusDone({ name, delayTime }) {
      if (name === 'main' && delays.video === -1) delays.video = delayTime;
    },
  },
};
