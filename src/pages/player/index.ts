import { WhenBooted } from '../../common/settings';
import { videoKinds } from '../../common/videoInfo';
import { StartPlayerPage } from '../../video/player/playerPage';

// One script serves the pages of all kinds; the page's folder tells which this is.
const kind = videoKinds.find((each) => location.pathname.includes(`/iframe_video${each}/`));
if (kind) WhenBooted(() => StartPlayerPage(kind));
