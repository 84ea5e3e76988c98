/*
 * Holds the tips on offer and works out what a gift costs. Fixed amounts are the same number in
 * every currency, whereas a gift's price is its multiple of a base looked up by currency code.
 */
import type { IconName } from '../../art/Icon';
import { Exact } from '../../common/money';
import type { TextID } from '../../texts/texts';

/** What the layouts offer whose `tips` are "amounts", in any currency. */
export const fixedAmounts = [10, 50, 100];

/** The others' gifts. Each costs `times` the base amount of the player's currency. */
export const gifts: readonly { times: number; text: TextID; icon: IconName }[] = [
  { times: 1, text: 6587, icon: 'smile' },
  { times: 10, text: 6588, icon: 'heart' },
  { times: 50, text: 6589, icon: 'star' },
  { times: 100, text: 6590, icon: 'music' },
  { times: 200, text: 6591, icon: 'dice' },
  { times: 300, text: 6592, icon: 'chip' },
  { times: 400, text: 6593, icon: 'gift' },
  { times: 500, text: 6594, icon: 'coins' },
  { times: 1000, text: 6595, icon: 'trophy' },
  { times: 2000, text: 6596, icon: 'crown' },
];

/**
 * A currency belongs in one row only, as the first row that lists it wins.
 */
const bases: readonly [base: number, currencies: string[]][] = [
  [0.1, ['USD', 'USDT', 'EUR', 'GBP']],
  [0.2, ['SGD', 'BND', 'NZD', 'MMKK', 'AUD']],
  [0.5, ['MYR', 'GEL']],
  [2, ['IDRK', 'LAKK']],
  [2.5, ['ZAR']],
  [5, ['THB', 'VNDK', 'NTD']],
  [10, ['PHP', 'INRDN', 'INR']],
  [20, ['JPY']],
  [100, ['CLP']],
  [200, ['MMK', 'KRW']],
  [2000, ['IDR', 'LAK']],
  [5000, ['VND']],
];

/**
 * Times 50 costs 25 in MYR, whose base is 0.5. An unlisted currency has base 1 and would pay 50.
 */
export const GiftAmount = (times: number, currencyCode: string): number =>
  Exact(times * (bases.find(([, currencies]) => currencies.includes(currencyCode))?.[0] ?? 1));
