import { Icon } from '../../../art/Icon';
import { MayEnter } from '../../../betting/admission';
import { PostToTop } from '../../../common/frames';
import { Effect, PlaySound, Speech, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { GetMainVideoDelay } from '../../../common/videoInfo';
import { AfterVideoInRound } from '../../../frame/delays';
import { goodRoads } from '../../../games/goodRoads';
import { Stage } from '../../../protocol/gameID';
import { Protocol } from '../../../protocol/protocol';
import type { GroupRecord } from '../../../protocol/records';
import { type ServerMessage, TellsRounds } from '../../../protocol/serverMessage';
import { gData } from '../../../store/gData';
import { Rearrange, SetShown, ShieldTaps } from '../../../ui/tapShield';
import { Layout } from '../../layouts';
import type { RoomModule } from '../../RoomModule';
import { sidePanels } from '../../sidePanels';
import { slots } from '../../slots';
import { BACCARAT, JoinBaccarat, SameTable } from '../otherTables';
import { CoverMenuButton, MarkOpen } from '../toolButtons';
import { GoodRoadCard } from './GoodRoadCard';
import { GoodRoadEntry } from './GoodRoadEntry';
import { chipRail, GoodRoadDrawer, type GoodRoadPanel, GoodRoadSheet } from './GoodRoadPanel';

export const GOOD_ROAD_PANEL = 'goodroad';
const REFRESH_MS = 1000;
/** A table stays listed, with its old road, until its round has been seen out. */
const ROAD_DELAY_MS = 13_000;
/** A third card waits this long after the first four. */
const CARD_SPACING_MS = 500;

interface Listed {
  groupID: number;
  groupType: number;
  card: GoodRoadCard;
  entry?: GoodRoadEntry;
}

/** The other baccarat tables whose road shows a pattern that the player likes. Closed, it only counts them. */
class GoodRoad implements RoomModule {
  private setGoodroadType: readonly number[] = goodRoads.map(({ id }) => id);
  private readonly listed = new Map<number, Listed>();
  /** By table, the round in which the player has bet on it from a card that has gone since. */
  private readonly played = new Map<number, number>();
  private panel?: GoodRoadPanel;
  private pickedGroupID = -1;
  private refreshedAt = 0;
  private protocol24CardArea4Time = -1;

  private readonly count = <span id="goodroad_count" class="tool-badge" />;
  private readonly button = (
    <button
      type="button"
      id="goodroad_btn"
      class="icon-btn glass"
      onClick={WithSound(Effect.Button, () => sidePanels.Toggle(GOOD_ROAD_PANEL))}
    >
      <Icon name="road" />
      <Text id="goodroad_title" class="sr" />
      {this.count}
    </button>
  );

  readonly frameMessages: RoomModule['frameMessages'] = {
    Scaling: () => sidePanels.Close(GOOD_ROAD_PANEL),
    HideNow: () => sidePanels.Close(GOOD_ROAD_PANEL),
    UpdateGoodroadSetting: ({ setGoodroadType }) => {
      this.setGoodroadType = setGoodroadType;
      this.SetGoodRoad();
    },
    UpdateChipsSetting: () => chipRail.SetChipsBox(),
    UpdateOdds: () => this.SetOdds(),
  };

  Init(): void {
    const bSheet = Layout().bGoodRoadSheet;
    const Close = WithSound(Effect.Dismiss, () => sidePanels.Close(GOOD_ROAD_PANEL));
    this.panel = bSheet ? GoodRoadSheet(Close) : GoodRoadDrawer(Close);
    (bSheet ? slots.overlay : slots.side).append(this.panel.element);
    slots.sideTabs.append(this.button);
    sidePanels.Add(GOOD_ROAD_PANEL, (bOpen) => this.SetOpen(bOpen));
    this.SetGoodRoad();
  }

  Reset(): void {
    this.SetGoodRoad();
    this.Connect();
  }

  TimerFunc(now: number): void {
    if (this.listed.size > 0 && now - this.refreshedAt >= REFRESH_MS) this.SetStage();
  }

  SetDataFromServer(message: ServerMessage): void {
    const { protocol, data } = message;
    // Without a lobby the tables come with a list or a login, possibly after the join.
    if (data.gameArr?.some((game) => game.gameID === BACCARAT && TellsRounds(game))) this.CatchUp();
    const group = data.gameID === BACCARAT ? gData.GetGroup(BACCARAT, data.groupID) : undefined;
    if (!group) return;
    if (protocol === Protocol.RoadHistory) setTimeout(() => this.SetGoodRoad(group.groupID), ROAD_DELAY_MS);
    if (protocol === Protocol.TableStage && group.gameStage === Stage.Betting) this.BeginRound(group);
    // The room announces the bets at its own table.
    if (protocol === Protocol.PlaceBet && data.bOk && gData.myGameID !== BACCARAT) PlaySound(Speech.BetAccepted);
    const table = this.listed.get(group.groupID);
    if (table) this.ShowRound(table, group, message);
  }

  /** A list may be the first to tell of a round, and then no news of the stage follows. */
  private CatchUp(): void {
    this.SetGoodRoad();
    for (const { groupID, card, entry } of this.listed.values()) {
      const group = gData.GetGroup(BACCARAT, groupID);
      if (!group) continue;
      if (group.gameStage !== Stage.Betting) entry?.StopRing();
      card.CatchUp(group);
    }
  }

  private ShowRound({ card, entry }: Listed, group: GroupRecord, { protocol, data }: ServerMessage): void {
    switch (protocol) {
      case Protocol.TableStage:
        this.SetStage();
        if (group.gameStage !== Stage.Betting) entry?.StopRing();
        if (group.gameStage !== Stage.Shuffling && group.gameStage !== Stage.Betting) break;
        card.cards.CloseOpenCard();
        card.board.Light([]);
        break;
      case Protocol.PlaceBet:
        if (data.bOk) card.notice.Show(6393);
        break;
      case Protocol.MemberBet:
        if (data.memberID === gData.myData.memberID) card.SetOdds();
        break;
      case Protocol.DealCard:
        AfterVideoInRound(group, () => card.cards.SetShowCard(group, data.cardArea), this.CardSpacing(data.cardArea));
        break;
      case Protocol.RoundScore:
        AfterVideoInRound(group, () => {
          card.cards.SetScore(group);
          card.board.Light(group.winBetAreaArr);
        });
        break;
      case Protocol.BetCountdown:
        entry?.SetTime(group.betMillisecond, group.betTimeMillisecondEnd);
        break;
      case Protocol.SqueezeCard:
        AfterVideoInRound(group, () =>
          entry?.SetTime(group.miCardMillisecond, group.miCardTimeMillisecondEnd + GetMainVideoDelay()),
        );
    }
  }

  private CardSpacing(cardArea = 0): number {
    const now = Date.now();
    if (cardArea > 4) return Math.max(0, CARD_SPACING_MS - (now - this.protocol24CardArea4Time));
    this.protocol24CardArea4Time = now;
    return 0;
  }

  /** Quick bets go out on baccarat's connection, which no other game's room has needed so far. */
  private Connect(): void {
    if (gData.dtGame[BACCARAT]) PostToTop('GameWsObj', undefined, { gameID: BACCARAT });
  }

  private SetOpen(bOpen: boolean): void {
    if (this.panel) SetShown(this.panel.element, bOpen);
    MarkOpen(this.button, bOpen);
    CoverMenuButton(bOpen);
    if (bOpen) {
      this.Connect();
      chipRail.SetChipsBox();
      this.SetGoodRoad();
    } else for (const table of this.listed.values()) this.Remove(table);
  }

  /** Counts the tables, and lists them all or brings the one given up to date. */
  private SetGoodRoad(onlyGroupID?: number): void {
    const { panel } = this;
    if (!panel) return;
    const ownGroupID = gData.dtGame[BACCARAT]?.groupID;
    const groups = gData
      .GetVisibleGroups(BACCARAT)
      .filter(({ groupID }) => gData.myGameID !== BACCARAT || groupID !== ownGroupID)
      .filter((group) => this.IsWanted(group));
    for (const counter of [this.count, panel.count]) counter.textContent = String(groups.length);
    // The sheet says that there are none; the drawer would only close again.
    this.button.toggleAttribute('disabled', Boolean(panel.list) && groups.length === 0);
    if (!sidePanels.IsOpen(GOOD_ROAD_PANEL)) return;

    const IsMeant = ({ groupID }: { groupID: number }) => (onlyGroupID ?? groupID) === groupID;
    this.SetStage(() => {
      for (const table of [...this.listed.values()].filter(IsMeant)) {
        if (!groups.some((group) => group === SameTable(table))) this.Remove(table);
      }
      for (const group of groups.filter(IsMeant)) {
        const { card, entry } = this.listed.get(group.groupID) ?? this.Add(group, panel);
        card.SetRoad(group);
        entry?.SetPattern(group);
      }
    });
  }

  /** A table that the player has bet on from here stays in sight for the round, whatever becomes of its road. */
  private IsWanted({ groupID, roundSerial, historyData }: GroupRecord): boolean {
    const bStaked = this.played.get(groupID) === roundSerial || this.listed.get(groupID)?.card.board.bStaked;
    return bStaked || this.setGoodroadType.includes(historyData.historyStatus ?? 0);
  }

  /** What was staked is settled, so a table whose road has ended can go. */
  private BeginRound(group: GroupRecord): void {
    if (this.IsWanted(group)) return;
    const bPlayed = this.played.delete(group.groupID);
    if (bPlayed || this.listed.has(group.groupID)) this.SetGoodRoad(group.groupID);
  }

  private Add(group: GroupRecord, { list, cardBox }: GoodRoadPanel): Listed {
    const { groupID, groupType } = group;
    const card = new GoodRoadCard(group, list && (() => this.Join(groupID)));
    const entry =
      list &&
      new GoodRoadEntry(
        group,
        WithSound(Effect.Button, () => this.Pick(groupID)),
      );
    cardBox.append(card.element);
    if (entry) list.prepend(entry.element);
    const table = { groupID, groupType, card, entry };
    this.listed.set(groupID, table);
    return table;
  }

  private Remove({ groupID, card, entry }: Listed): void {
    card.board.book.Close();
    const { roundSerial } = gData.GetGroup(BACCARAT, groupID) ?? {};
    if (card.board.bStaked && roundSerial !== undefined) this.played.set(groupID, roundSerial);
    card.element.remove();
    entry?.StopRing();
    entry?.element.remove();
    this.listed.delete(groupID);
  }

  /** Brings the tables on show up to date; `Relist` may change which those are. */
  private SetStage(Relist?: () => void): void {
    const { panel, pickedGroupID } = this;
    if (!panel) return;
    this.refreshedAt = Date.now();
    Rearrange(panel.list ?? panel.cardBox, () => {
      Relist?.();
      for (const table of this.listed.values()) {
        const group = SameTable(table);
        if (group) for (const view of [table.card, table.entry]) view?.SetStage(group);
        else this.Remove(table);
      }
    });
    if (!panel.list) return;
    // The newest entry stands first.
    const groupID = this.listed.has(pickedGroupID) ? pickedGroupID : [...this.listed.keys()].at(-1);
    if (groupID === undefined) sidePanels.Close(GOOD_ROAD_PANEL);
    else this.Pick(groupID);
    // The next tap was aimed at the card that lay there before.
    if (this.pickedGroupID !== pickedGroupID) ShieldTaps(panel.cardBox);
  }

  private Pick(picked: number): void {
    this.pickedGroupID = picked;
    for (const { groupID, card, entry } of this.listed.values()) {
      for (const view of [card, entry]) view?.element.classList.toggle('on', groupID === picked);
    }
  }

  private SetOdds(): void {
    for (const { card } of this.listed.values()) card.SetOdds();
  }

  private Join(groupID: number): void {
    const group = gData.GetGroup(BACCARAT, groupID);
    if (!group || !MayEnter(group)) return;
    sidePanels.Close(GOOD_ROAD_PANEL);
    JoinBaccarat({ dtBetLimitSelectID: gData.myData.dtBetLimitSelectID, groupID });
  }
}

export const ui_goodroad = new GoodRoad();
