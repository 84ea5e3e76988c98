import { format } from '../../../common/format';
import type { FollowMemberInfo } from '../../../protocol/records';
import type { TextID } from '../../../texts/texts';
import { Decimal, Items, Words } from '../replies';

export interface Ranked extends FollowMemberInfo {
  value: string;
}

export interface BoardDefinition {
  /** Names it to `ChangeContent`. */
  label: string;
  /** What its tab's id is made of, and in the classic form its panel's. */
  stem: string;
  contentID: string;
  cmd: string;
  /** The list's key in the reply. */
  list: string;
  Value(entry: Record<string, unknown>): string;
  tabText: TextID;
  valueText: TextID;
  bValueOnPodium?: boolean;
  /** The reply has a list for each game, and the asking player's own win rates. */
  bPerGame?: boolean;
}

const Amount = (key: string) => (entry: Record<string, unknown>) => format(Decimal(entry[key]) || 0, 2);

export const boards: readonly BoardDefinition[] = [
  {
    label: 'regal',
    stem: 'regal',
    contentID: 'rank_regal_content',
    cmd: 'GetRichKing',
    list: 'richRanking',
    Value: Amount('richTotal'),
    tabText: 212,
    valueText: 213,
  },
  {
    label: 'bigwinner',
    stem: 'todaybigwinner',
    contentID: 'rank_bigWinniner_contnet',
    cmd: 'GetWinnerKing',
    list: 'todayallRanking',
    Value: Amount('HistoryTotal'),
    tabText: 214,
    valueText: 215,
  },
  {
    label: 'bet',
    stem: 'todaybet',
    contentID: 'rank_bet_contnet',
    cmd: 'GetBetKing',
    list: 'todayallRanking',
    Value: Amount('HistoryTotal'),
    tabText: 207,
    valueText: 208,
    bValueOnPodium: true,
  },
  {
    label: 'winning',
    stem: 'todaywinning',
    contentID: 'rank_winning_contnet',
    cmd: 'GetTodayWinrate',
    list: 'TdallRank',
    Value: ({ WinTotal, TotalCount }) => `${Words(WinTotal)}/${Words(TotalCount)}`,
    tabText: 171,
    valueText: 247,
    bPerGame: true,
  },
  {
    label: 'besttip',
    stem: 'besttip',
    contentID: 'rank_bestTip_contnet',
    cmd: 'GetTipKing',
    list: 'todayTipking',
    Value: Amount('HistoryTotal'),
    tabText: 216,
    valueText: 218,
    bValueOnPodium: true,
  },
];

/** A list of the reply, which is in rank order. */
export const ReadRanking = (board: BoardDefinition, list: unknown): Ranked[] =>
  Items(list).map((entry) => ({
    memberID: Decimal(entry.mid),
    headID: Decimal(entry.headid) || 1,
    userName: Words(entry.nickname),
    value: board.Value(entry),
  }));
