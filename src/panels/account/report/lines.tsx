/*
 * Builds the table lines of the bet and trade reports from rows that are already parsed. Figures
 * pass through Amount, which brings them to two decimals, and through Signed when they need a
 * colour. The cells are matched to headings by position alone, so their number and order must
 * follow the headings given where the tables are made.
 */
import { FormatFloat, format } from '../../../common/format';
import { Text } from '../../../common/Text';
import { providerGameIDs } from '../../../protocol/gameID';
import type { TextID } from '../../../texts/texts';
import { IconButton } from '../../../ui/IconButton';
import { Line, Money } from '../parts';
import type { BetEntry, BetRow, Sums, TradeRow } from './rows';

const Amount = (value: number, colour?: string) => <Money figure={format(FormatFloat(value, 2))} class={colour} />;
const Signed = (value: number, bGreen: boolean) => Amount(value, bGreen ? 'green' : 'red');
/**
 * A zero result is red here, as it is not above zero; TradeLine treats zero the other way.
 */
const SumCells = ({ bet, validbet, winLoss }: Sums) => [Amount(bet), Amount(validbet), Signed(winLoss, winLoss > 0)];

/** The date and the time wrap as wholes. */
const Moment = (time: string) => (
  <time>
    {time
      .split(' ')
      .slice(0, 2)
      .map((piece) => [<span>{piece}</span>, ' '])}
  </time>
);

/**
 * The empty cells stand for time, round and detail, so that the three sums fall under the same
 * headings as in a round's line.
 */
export const SumLine = (text: TextID, sums: Sums, kind: 'subtotal' | 'total') => (
  <Line class={['sum', kind]} cells={['', '', <Text id={text} />, ...SumCells(sums), '']} />
);

export function RoundLine({ sums, bets }: BetEntry, OpenDetail: (bets: NonNullable<BetEntry['bets']>) => void) {
  // An entry without bets is the page's subtotal.
  if (!bets) return SumLine(6456, sums, 'subtotal');
  // The bets of an entry share their round, so the first one supplies its time, number and table.
  const [{ settime, event, eventChild, gname }] = bets;
  const detail = <IconButton icon="forward" name={6379} onClick={() => OpenDetail(bets)} />;
  // A name that wraps keeps the table's number beside its last word.
  const table = gname.replace(/ (?=\d+$)/, '\u00a0');
  return <Line cells={[Moment(settime), `${event}-${eventChild}`, table, ...SumCells(sums), detail]} />;
}

export function BetLine(bet: BetRow, Replay: () => void) {
  // For a provider's game this is false, which leaves the cell without a button while keeping its
  // column.
  const replay = !providerGameIDs.includes(bet.gid) && <IconButton icon="play" name={199} onClick={Replay} />;
  return <Line cells={[Moment(bet.betTime), bet.betResult, ...SumCells(bet), replay]} />;
}

export function TradeLine({ time, opCode, beforeMoney, afterMoney, money }: TradeRow) {
  // The sign is taken at two decimals, as the figure is shown, and the negated test makes zero
  // green.
  const change = Signed(money, !(FormatFloat(money, 2) < 0));
  return <Line cells={[Moment(time), opCode, Amount(beforeMoney), Amount(afterMoney), change]} />;
}
