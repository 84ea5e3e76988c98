import { CanLeave } from '../../common/leaving';
import { type LayoutID, Ui } from '../../protocol/layouts';
import type { TextID } from '../../texts/texts';
import type { EntryName } from './entries';
import { IsInRoom } from './place';

/** A place for an entry: the element's id, and what sets this place apart from the entry's others. */
export interface Slot {
  name: EntryName;
  id: string;
  text?: TextID;
  IsShown?: () => boolean;
  /** In a bar, the words stand in place of the icon. */
  bWords?: boolean;
}

export interface MenuLayout {
  boxID: 'menu_box' | 'menu_box_ver2';
  /** The entries of the menu box, of the bar around the menu button, and under the side menu's categories. */
  box: Slot[];
  bar?: Slot[];
  side?: Slot[];
  /** The ids of the user bar's portrait, name and balance, where the frames do not show these themselves. */
  user?: readonly [portrait: string, name: string, balance: string];
  /** What a press opens: on the user bar's portrait, and on the portrait in the menu box. */
  userOpens?: EntryName;
  portraitOpens?: EntryName;
  /** The box stands beside the side menu with the player's figures in it, and only its close mark closes it. */
  bDocked?: boolean;
  bViewSwitch?: boolean;
  /** The side menu has the sort switches; elsewhere the lobby draws its own. */
  bSortBar?: boolean;
}

const At = (name: EntryName, id: string, more?: Partial<Slot>): Slot => ({ name, id, ...more });
const Without = (slots: Slot[], ...names: EntryName[]) => slots.filter(({ name }) => !names.includes(name));

const deposit = At('deposit', 'deposit_item');
const rakeback = At('rakeback', 'rakeback_item');
const service = At('service', 'service_item');
const personalinfo = At('personalinfo', 'btn-personalinfo');
const follow = At('follow', 'btn-follow');
const signal = At('signal', 'signal_btn', { IsShown: IsInRoom });

const classic = [
  personalinfo,
  At('report', 'report_item'),
  At('rank', 'btn-ranking'),
  follow,
  deposit,
  rakeback,
  At('rule', 'rule_item'),
  At('chips', 'setChips_item'),
  At('sound', 'music_item'),
  At('language', 'lang_item'),
  At('videoLine', 'signal_item', { text: 130 }),
  signal,
  At('security', 'security_item'),
  service,
  At('changeUi', 'btn-changeUi'),
];

const report = At('report', 'menu_ver2_report');
const account = [report, At('rank', 'menu_ver2_rank'), At('follow', 'menu_ver2_follow'), deposit, rakeback];
const settings = [
  At('rule', 'menu_ver2_rule'),
  At('chips', 'menu_ver2_chipsSetting'),
  At('goodroad', 'menu_ver2_goodroadSetting'),
  At('autobet', 'menu_ver2_autobet'),
  At('sound', 'menu_ver2_music'),
  At('language', 'menu_ver2_language'),
  signal,
  At('security', 'menu_ver2_security'),
  At('app', 'menu_ver2_app'),
  At('changeUi', 'menu_ver2_changeUi', { text: 6517 }),
];
const quality = At('videoQuality', 'menu_ver2_videoQuality', { IsShown: IsInRoom });
const cardService = At('service', 'menu_ver2_service');

const video = [
  At('videoLine', 'ui_6_btn_signal', { IsShown: IsInRoom }),
  At('videoQuality', 'ui_6_btn_video', { IsShown: IsInRoom }),
];
const casino = At('casino', 'ui_6_btn_casino');
const music = At('sound', 'ui_3_music_btn');
const fullscreen = At('fullscreen', 'ui_3_bigwindows_btn');
const desktopReport = At('report', 'ui_3_report_btn', { bWords: true });
const desktopService = At('service', 'ui_3_service_btn');
const logout = At('logout', 'ui_3_outgame_btn');

const user = ['userPicture', 'userName', 'userBalance'] as const;
const classicPhone: MenuLayout = { boxID: 'menu_box', box: classic };
const linesInRoomsOnly: MenuLayout = {
  boxID: 'menu_box',
  box: classic.map((slot) => (slot.name === 'videoLine' ? { ...slot, IsShown: IsInRoom } : slot)),
  user,
};
const fullVideoPhone: MenuLayout = {
  boxID: 'menu_box_ver2',
  box: [...account, ...settings, cardService],
  portraitOpens: 'personalinfo',
};
const embedded: MenuLayout = {
  boxID: 'menu_box_ver2',
  box: [
    personalinfo,
    report,
    At('rank', 'ui_6_btn_ranking', { text: 206 }),
    follow,
    deposit,
    rakeback,
    ...settings,
    service,
  ],
};

export const menuLayouts: Record<LayoutID, MenuLayout> = {
  [Ui.ClassicPhone]: classicPhone,
  [Ui.CompactAbove]: linesInRoomsOnly,
  [Ui.CompactBehind]: linesInRoomsOnly,
  [Ui.ClassicDesktop]: {
    boxID: 'menu_box',
    box: Without(classic, 'report', 'deposit', 'rakeback', 'rule', 'sound', 'service'),
    bar: [desktopReport, At('rule', 'ui_3_rule_btn', { bWords: true }), ...video, music, fullscreen],
    side: [At('deposit', 'ui_3_deposit_btn'), At('rakeback', 'ui_3_rakeback_btn'), casino, desktopService, logout],
    user,
    bSortBar: true,
  },
  [Ui.CardsPhone]: { ...fullVideoPhone, box: [...account, quality, ...settings, cardService] },
  [Ui.Square]: { ...classicPhone, user, bViewSwitch: true },
  [Ui.CardsDesktop]: {
    boxID: 'menu_box_ver2',
    box: Without([...account, quality, ...settings], 'report', 'autobet', 'app'),
    bar: [At('autobet', 'ui_6_autobet', { bWords: true }), desktopReport, ...video, fullscreen],
    side: [casino, At('app', 'ui_6_downloadapp_btn'), desktopService, logout],
    user: ['ui_6_user_picture', 'ui_6_user_name', 'ui_6_user_balance'],
    userOpens: 'personalinfo',
  },
  [Ui.FullVideoPhone]: fullVideoPhone,
  [Ui.FullVideoDesktop]: {
    boxID: 'menu_box_ver2',
    box: [At('personalinfo', 'menu_information'), ...account, ...settings, service],
    bar: [At('report', 'reportRecordBtn', { IsShown: CanLeave }), casino, ...video, music, fullscreen],
    user,
    portraitOpens: 'portrait',
    bDocked: true,
  },
  [Ui.BaccaratSwitcher]: embedded,
  [Ui.BaccaratNickname]: { ...embedded, box: Without(embedded.box, 'signal'), bar: [signal] },
};
