/*
 * Sets up the lobby's lists, one GameList for each game or pair of games, and exports them in one
 * array. The entries are data alone: GameList, TableCard, CardFace and CardLayoutOf read them and
 * hold the behaviour. Making a list starts no timer and adds no card; that waits for ShowPage. The
 * prefix begins the ids of a list's cards, so no two lists may share one.
 */
import { andarBahar } from '../../games/andarBahar';
import { baccarat, baccaratPhone } from '../../games/baccarat';
import { blackJack } from '../../games/blackJack';
import { caribbeanPoker } from '../../games/caribbeanPoker';
import { dragonTiger, dragonTiger2 } from '../../games/dragonTiger';
import { fanTan } from '../../games/fanTan';
import { fishShrimpCrab } from '../../games/fishShrimpCrab';
import { goldenFlower } from '../../games/goldenFlower';
import { niuNiu } from '../../games/niuNiu';
import { paiGow } from '../../games/paiGow';
import { redBlack } from '../../games/redBlack';
import { roulette } from '../../games/roulette';
import { rouletteReverseScoring } from '../../games/rouletteReverseScoring';
import { samGong } from '../../games/samGong';
import { seDie } from '../../games/seDie';
import { sicBo } from '../../games/sicBo';
import { sicBoReverseScoring } from '../../games/sicBoReverseScoring';
import { kindBadges, kindNames, type Studio, TableTypeOf } from '../../games/tableTypes';
import { thisBar } from '../../games/thisBar';
import { tripleEdgePoker } from '../../games/tripleEdgePoker';
import { Ui } from '../../protocol/layouts';
import { GameList } from './GameList';

/**
 * Named for the lists that set `markedStudios` themselves: baccarat adds two to it, and blackjack
 * takes it as it is.
 */
const commonStudios: readonly Studio[] = ['zq', 'qe', 'pf', 'tc', 'ek'];

/**
 * CardFace compares this prefix to find the table that goes by its number alone, so the two have
 * to change together. In `kindNames` the later `classic` wins over the spread one, so a section
 * card names that kind with the badge's text.
 */
const lobby_ui_groupBac = new GameList({
  games: [baccarat],
  prefix: 'groupBac',
  gameClass: 'bac',
  tableClass: 'baccarat_table',
  hallPlace: 'mainLists',
  markedStudios: [...commonStudios, 'hq', 'oz'],
  kindNames: { ...kindNames, classic: kindBadges.classic },
  kindBadges,
  bGoodRoads: true,
  bPreload: true,
});

/**
 * With "everyLayout" these stay link cards even in the compact layouts, where "sectionLayouts"
 * would leave them compact.
 */
const lobby_ui_groupBacPhone = new GameList({
  games: [baccaratPhone],
  prefix: 'groupBacPhone',
  linkCardIn: 'everyLayout',
  hallPlace: 'buttons',
  bRoundNumber: true,
  bNumberedByID: true,
  bSilent: true,
});

/**
 * The order of the games counts: the first is the one that compact layouts list, and elsewhere the
 * second's cards follow it.
 */
const lobby_ui_groupDgTg = new GameList({
  games: [dragonTiger, dragonTiger2],
  prefix: 'groupDgTg',
  gameClass: 'dgtg',
  tableClass: 'dt_table',
  hallPlace: 'mainLists',
  kindBadges: { robot: kindBadges.robot },
  // Gives the class to a table that is both of the second game and of this studio; otherwise it is
  // false. It runs once per card, which is enough because a table that changes its type gets a new
  // card.
  OwnClass: ({ gameID, groupType }) => gameID === dragonTiger2.id && TableTypeOf(groupType).studio === 'ek' && 'dgtg2',
});

const lobby_ui_groupAndarBahar = new GameList({
  games: [andarBahar],
  prefix: 'groupAndarBahar',
  gameClass: 'ab',
  tableClass: 'andarbahar_table',
});

const lobby_ui_groupRou = new GameList({
  games: [roulette, rouletteReverseScoring],
  prefix: 'groupRou',
  gameClass: 'rou',
  tableClass: 'roulette_table',
});

const lobby_ui_groupSicBo = new GameList({
  games: [sicBo, sicBoReverseScoring],
  prefix: 'groupSicBo',
  gameClass: 'sicbo',
  tableClass: 'sibao_table',
});

const lobby_ui_groupFishShrimpCrab = new GameList({
  games: [fishShrimpCrab],
  prefix: 'groupFishShrimpCrab',
  gameClass: 'fpc',
  tableClass: 'fsc_table',
});

const lobby_ui_groupFanTan = new GameList({
  games: [fanTan],
  prefix: 'groupFanTan',
  gameClass: 'ft',
  tableClass: 'ft_table',
});

const lobby_ui_groupSeDie = new GameList({
  games: [seDie],
  prefix: 'groupSeDie',
  gameClass: 'sedie',
  tableClass: 'dish_table',
});

/**
 * ClassicDesktop has link cards too, but is not named here, so the private badge is missing there.
 * Without this field it would show in all three link layouts.
 */
const lobby_ui_groupNiuNiu = new GameList({
  games: [niuNiu],
  prefix: 'groupNiu',
  gameClass: 'niu',
  tableClass: 'cow_table',
  privateBadgeIn: [Ui.ClassicPhone, Ui.Square],
});

const lobby_ui_groupSamGong = new GameList({
  games: [samGong],
  prefix: 'groupSamGong',
  gameClass: 'sg',
  tableClass: 'samgong_table',
});

const lobby_ui_groupThisBar = new GameList({
  games: [thisBar],
  prefix: 'groupThisBar',
  gameClass: 'tb',
  tableClass: 'majhongroom_table',
});

/**
 * In a section layout these cards take the ClassicDesktop layout, while compact layouts keep their
 * own. The empty `privateBadgeIn` is not the same as none: it turns the badge off, where leaving
 * it out would show it on link cards.
 */
const lobby_ui_groupPaiGow = new GameList({
  games: [paiGow],
  prefix: 'groupPaiGow',
  tableClass: 'wenzhoupaigow_table',
  linkCardIn: 'sectionLayouts',
  privateBadgeIn: [],
});

/**
 * The card shows the group's `gameNoRound` as its round, so it does not fall back on the length of
 * the road.
 */
const lobby_ui_groupGoldenFlower = new GameList({
  games: [goldenFlower],
  prefix: 'groupGolden',
  gameClass: 'gf',
  tableClass: 'golden_table',
  bRoundNumber: true,
});

const lobby_ui_groupRedBlack = new GameList({
  games: [redBlack],
  prefix: 'groupRedBlack',
  tableClass: 'redblack_table',
  linkCardIn: 'sectionLayouts',
  privateBadgeIn: [],
});

const lobby_ui_groupCaribbeanPoker = new GameList({
  games: [caribbeanPoker],
  prefix: 'groupCaribbeanPoker',
  tableClass: 'caribbeanpokerroom_table',
  linkCardIn: 'sectionLayouts',
  privateBadgeIn: [],
});

const lobby_ui_groupTripleEdgePoker = new GameList({
  games: [tripleEdgePoker],
  prefix: 'groupTripleEdgePoker',
  tableClass: 'tripleedgepokerroom_table',
  linkCardIn: 'sectionLayouts',
  privateBadgeIn: [],
});

/**
 * With `bSeats` the card's box holds a seat list, and a click sends the picked seat along with the
 * request to join.
 */
const lobby_ui_groupBlackJack2 = new GameList({
  games: [blackJack],
  prefix: 'groupBlackJack2',
  gameClass: 'blackJack2',
  tableClass: 'blackJack2_table',
  markedStudios: commonStudios,
  bSeats: true,
});

/**
 * The tests count eighteen entries here and find a list by a game id, so a new list changes that
 * count, and a game should stand in one list only.
 */
export const lists = [
  lobby_ui_groupBac,
  lobby_ui_groupSeDie,
  lobby_ui_groupDgTg,
  lobby_ui_groupRou,
  lobby_ui_groupSicBo,
  lobby_ui_groupNiuNiu,
  lobby_ui_groupSamGong,
  lobby_ui_groupFanTan,
  lobby_ui_groupGoldenFlower,
  lobby_ui_groupPaiGow,
  lobby_ui_groupFishShrimpCrab,
  lobby_ui_groupThisBar,
  lobby_ui_groupCaribbeanPoker,
  lobby_ui_groupTripleEdgePoker,
  lobby_ui_groupRedBlack,
  lobby_ui_groupAndarBahar,
  lobby_ui_groupBacPhone,
  lobby_ui_groupBlackJack2,
];
