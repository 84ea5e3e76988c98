import type { Settings } from './settings';

// Every setting with its default. To set your own, copy settings.example.js to settings.js beside it and edit the copy,
// which no build touches. No rebuild is needed. Everybody can read the file.
export const defaultSettings: Settings = {
  // Development mode: also offers what is closed to players.
  debug: false,

  // How players come in. With neither the login form nor a session id, the page asks them to log in again.
  enableLogin: true,
  bSidLogin: /(^|[?&; ])sid=(?!null|[&;]|$)/.test(`${globalThis.location?.search};${globalThis.document?.cookie}`),
  // "key=value" entries from a host page. They win over cookies and the query string.
  loginparams: [],
  // "1" offers registration and "0" hides it; empty leaves it to the gateway.
  register: '',

  // Brand, language and layout until a parameter or the gateway names others. assignUI keeps the gateway from changing the layout.
  // A brand asks for consent to the terms only if its row in src/common/brands.ts says so.
  co: 'zq',
  lang: 'en',
  ui: 4,
  assignUI: false,

  // Gateway addresses by brand code; "default" serves the brands without a row. A row may have
  //   origins: { '<end of the page origin>': [addresses] }
  //   maker:   [addresses]   for pages on one of makerDomains or on a private network
  //   other:   [addresses]   for every other page
  gateways: {
    default: { other: ['api/web/Gateway.php'] },
  },
  makerDomains: [],
  // Origins, besides its own, to which a test account's login reply may send the page.
  debugOrigins: [],

  // Encrypts the remembered login. 64 characters; choose your own.
  passKey: 'replace-this-demo-pass-phrase-with-64-characters-of-your-own-now',
  // The password that guests log in with.
  guestPassword: '0000',
  // The line-check page that the loading screen links to; empty for none.
  lineCheckUrl: '',
  // The brands that have a folder of page icons in images/vendor_logo_bg/, with the same files as zq's.
  brandsWithIcons: ['zq'],
  // Where each brand's app is installed from, such as { zq: 'https://…' }. A brand without one offers no app.
  appLinks: {},

  // A stream whose first host label contains this is signed by the game server before it plays; empty for none.
  signedHostMarker: '',
  // A brand's extra cameras in the baccarat and dragon tiger rooms, by button: hall_video_btn, shuffle_video_btn and
  // big_video_btn. Put the stream host before each path.
  secondVideoUrl: {
    pmr: { hall_video_btn: { flvUrl: '/pmr1/720p.flv', hlsUrl: '/pmr1/720p.m3u8' } },
    qe: {
      hall_video_btn: { flvUrl: '/qe01/720p.flv', hlsUrl: '/qe01/720p.m3u8' },
      shuffle_video_btn: { flvUrl: '/qe03/720p.flv', hlsUrl: '/qe03/720p.m3u8' },
    },
    oz: {
      hall_video_btn: { flvUrl: '/qe01/720p.flv', hlsUrl: '/qe01/720p.m3u8' },
      shuffle_video_btn: { flvUrl: '/qe03/720p.flv', hlsUrl: '/qe03/720p.m3u8' },
    },
    uo: {
      hall_video_btn: { flvUrl: '/uo01/720p.flv', hlsUrl: '/uo01/720p.m3u8' },
      big_video_btn: { flvUrl: '/uo01/720p.flv' },
    },
  },
  // The servers of the casino-floor previews ("Live view") by brand code, as https addresses or relative to the page. The
  // client adds /view360/stream1 for the first camera and /fullview02/stream1 to /fullview05/stream1 for the others, then
  // .flv or .m3u8. Some brands have paths of their own: FloorPath in src/common/brands.ts.
  previewStreamHosts: {
    default: { flv: 'video/flv/1', hls: 'video/hls/1' },
  },
  // For stream=WF: the streams' key (16 lower-case letters and digits) and what undoes their cipher; none is built in.
  // It gets a stream's bytes piece by piece, in order, with each piece's position, and returns plain FLV.
  wfStreamKey: '',
  wfDecrypt: (bytes, _key, _position) => bytes,
};
