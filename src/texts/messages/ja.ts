import type { MessageTable } from '../texts';
import { en } from './en';

/** All other rows are in English. */
export const ja: MessageTable = {
  ...en,
  19: '{0} ラウンド連続ベットされなかったため、自動的に退出しました。',
  10021: 'このゲームはメンテナンス中です',
  10036: '電話番号の形式が正しくありません',
  10037: '映像の再生にはデータ通信が発生します。再生しますか？',
  10038: '通信が不安定なため、別の回線に自動で切り替えました。',
};
