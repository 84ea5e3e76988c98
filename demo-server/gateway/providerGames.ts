/*
 * Lists the provider games in the caller's language and turns a chosen game into the address of
 * its placeholder page.
 */
import { providerGames, SPORTS_CODE } from '../providers';
import { Caller, type Commands, ErrorCode, Refusal } from './command';

export const providerListCommands: Commands = {
  GetGameList(call) {
    Caller(call);
    const bChinese = ['cn', 'tw'].includes(call.form.get('lang') ?? '');
    // Both names are taken out of the entry and one goes back as name; the other fields pass
    // through unchanged.
    return providerGames.map(({ en, cn, ...game }) => ({ ...game, name: bChinese ? cn : en }));
  },
};

export const providerActions: Commands = {
  login(call) {
    Caller(call);
    const code = Number(call.form.get('code'));
    // Answered before the lookup, so sports needs no gameId. Other games must match on code and
    // gameId together.
    if (code === SPORTS_CODE) return { url: `${call.base}/placeholder/sports` };
    const game = providerGames.find((entry) => entry.code === code && entry.gameId === call.form.get('gameId'));
    if (!game) throw new Refusal(ErrorCode.NotFound, 'unknown game');
    return { url: `${call.base}/placeholder/${game.gameId}` };
  },
};
