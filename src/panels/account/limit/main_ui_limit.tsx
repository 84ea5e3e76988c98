/*
 * Fills a panel with two tabs: one lists the odds and bet limits of a game, the other the limit
 * sets from which a member may choose. Open fixes the game, redraws both tabs from gData and then
 * picks the tab; OnLimitsChanged repeats that redraw when the data of the same game changes. A
 * click on an option only marks it in limitID, and the submit button hands the marked set to
 * ChooseLimit. The tab last shown is kept in tagIndex between openings.
 */
import { Icon } from '../../../art/Icon';
import { AbbreviateNumber, format } from '../../../common/format';
import { Fill } from '../../../common/jsx';
import { RefuseGuest } from '../../../common/messages';
import { session } from '../../../common/session';
import { Effect, PlaySound, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { games } from '../../../games/games';
import { OddsOf } from '../../../games/odds';
import { dtGameID } from '../../../protocol/gameID';
import type { GameRecord } from '../../../protocol/records';
import { gData } from '../../../store/gData';
import { WithScrollBar } from '../../../ui/ScrollBar';
import { SetChosen } from '../../../ui/SetChosen';
import { Panel } from '../../Panel';
import { FormOfLayout } from '../forms';
import { IsMember } from '../member';
import { Empty, HeadLine, Line, Tab } from '../parts';
import { ChooseLimit } from './choice';
import { type LimitRow, LimitRows } from './rows';

const INFO = 0;
const SETTING = 1;

/**
 * Gives no line when the game is unknown or has no area of that name. The area's limit code picks
 * the fields of the record: a code of 02 reads minBet02 and maxBet02.
 */
function InfoLine(record: GameRecord, { text, note, area: name, oddsKey, odds }: LimitRow) {
  const area = games.get(record.gameID)?.areas.find((candidate) => candidate.name === name);
  if (!area) return undefined;
  // Printed odds win over those of the server. Otherwise there is a single multiple, for which the
  // row may replace the area's key but not its oddsIndex.
  const multiples = odds ?? [OddsOf(record.dtOdds, oddsKey ?? area.oddsKey, area.oddsIndex)];
  const cells = [
    [<Text id={text} />, note && <Text id={note} class="note" />],
    ...multiples.map((multiple) => multiple !== undefined && <b class="gold">1:{multiple}</b>),
    AbbreviateNumber(record[`minBet${area.limit}`], 2),
    AbbreviateNumber(record[`maxBet${area.limit}`], 2),
  ];
  return <Line cells={cells} />;
}

/**
 * Formats each bound by itself: '100-5000' is cut into 100 and 5000, which are joined again with a
 * spaced hyphen.
 */
const RangeText = (data: string) =>
  data
    .split('-')
    .map((bound) => format(Number(bound), 0))
    .join(' - ');

/** One game's odds and limits, and the member's choice of limit set. */
export class LimitPanel {
  private tagIndex = INFO;
  private gameID = 0;
  /** The marked option, which is not yet the member's choice. */
  private limitID?: number;

  private readonly tabs = [
    <Tab id="infoNavItem" text={13} onClick={() => this.OnTab(INFO)} />,
    <Tab id="settingNavItem" text={138} onClick={() => this.OnTab(SETTING)} />,
  ];
  private readonly info = <div id="limitInfoContent" class="ledger" role="table" />;
  private readonly options = <div id="limitset_list" class="scroll" />;
  private readonly setting = (
    <div id="limitSettingContent">
      <WithScrollBar box={this.options} name="limitset" />
      <button
        type="button"
        id="limitSubmit"
        class="btn go"
        onClick={WithSound(Effect.Confirm, () => this.UpdateLimit())}
      >
        <Text id={781} />
      </button>
    </div>
  );
  private readonly panel = new Panel({
    id: 'limit_box',
    title: 'limit_title',
    class: 'account-panel flush',
    closeID: 'limit_close',
    head: <div class="tabs">{this.tabs}</div>,
    body: [this.info, this.setting],
  });

  Open(tab: number | undefined, gameID: number): void {
    this.gameID = gameID;
    // Needs gameID to be set already, because a call for any other game is ignored.
    this.OnLimitsChanged(gameID);
    // Without a tab from the caller, the one last shown comes back.
    this.NavigateTag(tab ?? this.tagIndex);
    this.panel.Open();
  }

  OnLimitsChanged(gameID: number): void {
    // Nothing is lost by ignoring other games, since Open redraws from gData whenever it switches
    // to one.
    if (gameID !== this.gameID) return;
    this.InfoProducer();
    this.LimitsProducer();
  }

  Close(): void {
    this.panel.Close();
  }

  private OnTab(tab: number): void {
    if (tab === this.tagIndex) return;
    PlaySound(Effect.Button);
    this.NavigateTag(tab);
  }

  private NavigateTag(tab: number): void {
    // A refused guest leaves tagIndex as it was. The lines below still run, so the marked tab and
    // the visible content go on agreeing.
    if (tab === SETTING && !IsMember()) RefuseGuest();
    else this.tagIndex = tab;
    for (const [index, button] of this.tabs.entries()) SetChosen(button, index === this.tagIndex);
    this.info.hidden = this.tagIndex === SETTING;
    this.setting.hidden = this.tagIndex !== SETTING;
  }

  private InfoProducer(): void {
    const record = gData.dtGame[this.gameID];
    // Rows with two odds have five cells (name, win, loss, minimum, maximum) in place of four, so
    // the headings must grow with them.
    const bTwoOdds = this.gameID === dtGameID.niuNiuNet;
    this.info.classList.toggle('niuNiu', bTwoOdds);
    const rows = (
      <div id="roomlimit_content_body" class="scroll" role="rowgroup">
        {record && LimitRows(this.gameID, FormOfLayout(), session.co).map((row) => InfoLine(record, row))}
      </div>
    );
    Fill(
      this.info,
      <HeadLine texts={bTwoOdds ? [139, 143, 144, 141, 142] : [139, 140, 141, 142]} />,
      <WithScrollBar box={rows} name="roomlimit_content_body" />,
    );
  }

  private LimitsProducer(): void {
    const { dtBetLimitInfoList, dtBetLimitSelectID } = gData.myData;
    // Object.values makes a new array, so sorting it leaves the store's own order alone. A game
    // without sets gives an empty list.
    const sets = Object.values(dtBetLimitInfoList[this.gameID] ?? {}).sort((a, b) => a.sort - b.sort);
    const options = sets.map(({ id, data }) => (
      <button
        type="button"
        id={`limitOption_${this.gameID}_${id}`}
        class="btn limitset_item"
        onClick={WithSound(Effect.Button, () => Mark(id))}
      >
        {RangeText(data)}
        <Icon name="check" />
      </button>
    ));
    // Looks the ID up among the sets on offer: a stored choice that is no longer offered leaves
    // limitID undefined, and UpdateLimit then does nothing.
    const Mark = (limitID: number | undefined) => {
      this.limitID = sets.find(({ id }) => id === limitID)?.id;
      for (const [index, option] of options.entries()) SetChosen(option, sets[index]?.id === limitID, 'select');
    };
    // Each redraw goes back to the member's stored choice and drops a mark that was not submitted.
    Mark(dtBetLimitSelectID[this.gameID]);
    Fill(this.options, options.length > 0 ? options : <Empty icon="limit" />);
  }

  private UpdateLimit(): void {
    if (this.limitID === undefined) return;
    this.Close();
    ChooseLimit(this.gameID, this.limitID);
  }
}
