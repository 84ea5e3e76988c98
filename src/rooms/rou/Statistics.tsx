/*
 * Turns the table's latest results into three views: hot and cold numbers, hit rates of bets and
 * sectors, and the plain list of numbers. Drawing any view takes the results from the store, and
 * SetRecentlyRounds then cuts them to the chosen number of rounds and refills all three at once.
 * The slider calls the same method but keeps the results already taken. The ranking also fills the
 * markers, which exist apart from the views.
 */
import { Icon } from '../../art/Icon';
import { RouletteNumber } from '../../art/Roulette';
import { type Child, Fill } from '../../common/jsx';
import { Range } from '../../common/numbers';
import { Text } from '../../common/Text';
import { IsPocket, type NumberCount, RankNumbers } from '../../games/rouletteWheel';
import { AreasNamed } from '../../games/types';
import { CountedNumber } from '../../roads/spinBoards';
import type { View } from '../../room/roads/TabbedViews';
import { gData } from '../../store/gData';
import type { TextID } from '../../texts/texts';
import { AreaLabel } from '../../ui/AreaLabel';
import { sectors } from './betSets';
import { HitRate, OutsideRate } from './hitRates';
import type { Variant } from './variant';

/** So many numbers count as hot, and as many as cold. */
const RANKED = 6;

/** The outside bets by the ids of their rates, a row of the view each. */
const rateRows: Record<string, string>[] = [
  { column_1: 'Dozen1_12', column_2: 'Dozen13_24', column_3: 'Dozen25_36' },
  { row_1: 'Column1', row_2: 'Column2', row_3: 'Column3' },
  { small: 'Small', even: 'Even', red: 'Red', black: 'Black', odd: 'Odd', big: 'Big' },
];

/**
 * The rate goes out twice, as text and as the --rate property for the style sheet.
 */
function RateCell(id: string, label: Child, rate: number) {
  return (
    <div class={['rate-cell', id]} style={{ '--rate': `${rate}%` }}>
      {label}
      <b id={`rate_box_${id}`}>{rate}%</b>
    </div>
  );
}

function Ranking(id: string, title: TextID, entries: NumberCount[]) {
  return (
    <section>
      <h3>
        <Text id={title} />
      </h3>
      <div id={id}>{entries.map(CountedNumber)}</div>
    </section>
  );
}

/** What the table's latest results add up to, over as many rounds as the player chooses. */
export class Statistics {
  /** By number: its hot or cold mark, for the table to place. */
  readonly markers = Range(0, 36).map(() => <span class="cold_heat_value" />);
  /**
   * Kept in rounds, while the slider counts in tens: its 1 to 50 stand for 10 to 500, and the 200
   * here puts it at 20.
   */
  private totalRounds = 200;
  /** As they stood when the video reached them; the store's may be ahead. */
  private liResult: readonly number[] = [];

  private readonly popularity = <div class="popularity scroll" />;
  private readonly rates = <div class="hit-rates scroll" />;
  private readonly results = <div id="history_box" class="scroll" />;
  private readonly roundsCount = <b id="roundsCount_1" class="gold" />;
  private readonly slider = (
    <label class="rounds-slider">
      <span>
        <Text id="rou_rounds" class="dim" /> {this.roundsCount}
      </span>
      <input
        id="recently_rounds_bar"
        type="range"
        min="1"
        max="50"
        value={this.totalRounds / 10}
        onInput={({ target }) =>
          target instanceof HTMLInputElement && this.SetRecentlyRounds(target.valueAsNumber * 10)
        }
      />
    </label>
  );

  constructor(private readonly variant: Variant) {}

  Views(): View[] {
    // Compares the arrays by identity, so a redraw needs a new array in the store; results pushed
    // onto the old one would go unnoticed. As one call refills all three views, the other views'
    // Draw then finds nothing to do.
    const Draw = () => {
      const { liResult = [] } = gData.GetJoinedGroup() ?? {};
      if (liResult === this.liResult) return;
      this.liResult = liResult;
      this.SetRecentlyRounds(this.totalRounds);
    };
    // All three views get this one element, so the chosen number of rounds carries over from tab
    // to tab.
    const foot = this.slider;
    return [
      { id: 'cardroadtable_list_btn1', title: 6307, board: { element: this.popularity, Draw }, foot },
      { id: 'cardroadtable_list_btn2', title: 6308, board: { element: this.rates, Draw }, foot },
      { id: 'cardroadtable_list_btn3', title: 6309, board: { element: this.results, Draw }, foot },
    ];
  }

  SetRecentlyRounds(totalRounds: number): void {
    this.totalRounds = totalRounds;
    this.roundsCount.textContent = String(totalRounds);
    // The newest results are at the end. The cut comes before the filter, so an entry that is no
    // pocket still uses up a round: 200 rounds with 3 such entries leave 197 numbers. A total of 0
    // would take the whole list, since slice(-0) starts at the beginning; the slider's least is
    // 10.
    const results = this.liResult.slice(-totalRounds).filter(IsPocket);
    this.SetTheBetPopularity(RankNumbers(results));
    this.SetOpenRate(results);
    this.SetOpenSort(results);
  }

  private SetTheBetPopularity(ranked: NumberCount[]): void {
    // RankNumbers puts the most frequent numbers first, so the two ends of its list are the hot
    // and the cold ones, and the slices between them make up the rest.
    const [hot, cold] = [ranked.slice(0, RANKED), ranked.slice(-RANKED)];
    Fill(
      this.popularity,
      Ranking('hot_points', 'numbers_hot', hot),
      Ranking('cold_points', 'numbers_cold', cold),
      Ranking('rest_of_points', 'rou_other_numbers', ranked.slice(RANKED, -RANKED)),
    );
    // While no number has come up, the ranking says nothing, so the markers stay blank although
    // the lists are filled.
    const bAny = ranked.some(({ count }) => count > 0);
    for (const entry of ranked) {
      const marker = this.markers[entry.area];
      const bHot = bAny && hot.includes(entry);
      const bCold = bAny && cold.includes(entry);
      if (!marker) continue;
      marker.classList.toggle('hot', bHot);
      marker.classList.toggle('cold', bCold);
      // A number that is neither hot nor cold passes false in place of content, which clears a
      // mark from an earlier ranking.
      Fill(marker, (bHot || bCold) && [<Icon name={bHot ? 'flame' : 'frost'} />, entry.count]);
    }
  }

  private SetOpenRate(results: number[]): void {
    const { game, bReverse } = this.variant;
    // AreasNamed gives a list, so a name the game has no area for simply adds no cell.
    const Outside = ([id, name]: [string, string]) =>
      AreasNamed(game, [name]).map((area) =>
        RateCell(id, <AreaLabel area={area} />, OutsideRate(results, area, bReverse)),
      );
    // The zero cell counts zeros in both games, since HitRate knows nothing of the reverse rule;
    // the sector cells are left out of the reverse game.
    Fill(
      this.rates,
      rateRows.map((row) => <div>{Object.entries(row).map(Outside)}</div>),
      <div>
        {RateCell('zero', <Text id={119} />, HitRate(results, [0]))}
        {!bReverse &&
          sectors.map(({ name, title, numbers }) => RateCell(name, <Text id={title} />, HitRate(results, numbers)))}
      </div>,
    );
  }

  private SetOpenSort(results: number[]): void {
    // The list reads newest first. The reversal works on the array that map has just made, so
    // results keeps its order.
    Fill(this.results, results.map((number) => <RouletteNumber number={number} class="history_item" />).reverse());
  }
}
