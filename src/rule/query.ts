import { IsPlainToken } from '../common/addresses';

export interface RuleQuery {
  co?: string;
  ui: number;
  gameID: number;
  orientation?: 'landscape' | 'portrait';
}

/** Anybody can write the address, so only values of the expected form are taken. */
export function ReadRuleQuery(search: string): RuleQuery {
  const query = new URLSearchParams(search);
  const co = query.get('co') ?? '';
  const Whole = (key: string) => Number.parseInt(query.get(key) ?? '', 10) || 0;
  return {
    co: IsPlainToken(co) ? co : undefined,
    ui: Whole('ui'),
    gameID: Whole('gameid'),
    orientation: (['landscape', 'portrait'] as const).find((each) => each === query.get('orientation')),
  };
}
