import { BetBook, type GameRules } from '../../betting/BetBook';
import { type Refusal, TellRefusal } from '../../betting/refusal';
import { SelectedChip } from '../../betting/selectedChip';
import { format } from '../../common/format';
import type { Child, ClassValue } from '../../common/jsx';
import { Exact } from '../../common/money';
import { Effect, PlaySound, Speech } from '../../common/sounds';
import { Text } from '../../common/Text';
import { main } from '../../frame/main';
import { OddsOf } from '../../games/odds';
import type { BetArea, Game } from '../../games/types';
import type { Handlers, ToFrame } from '../../protocol/frameMessages';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { GroupRecord } from '../../protocol/records';
import type { BetSlip } from '../../protocol/requests';
import type { ServerHandlers, ServerMessage } from '../../protocol/serverMessage';
import { gData } from '../../store/gData';
import { AreaLabel } from '../../ui/AreaLabel';
import { IsJoinedTable } from '../Dispatcher';
import { Layout } from '../layouts';
import { SetOn } from '../marks';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';
import { statusBar } from '../statusBar';
import { AreaView } from './AreaView';
import { BetButtons } from './BetButtons';

interface BetOptions {
  game: Game;
  rules?: GameRules;
  /** The `commission` that a bet carries, in the game that has one. */
  Commission?(group: GroupRecord): number;
  /** An area's win multiple, where it is not simply the served one. */
  Odds?(area: BetArea, group: GroupRecord): number | undefined;
  /** The areas to light, where they are not simply those that the server names. */
  Lit?(winBetAreaArr: readonly number[]): readonly number[];
}

interface AreaOptions {
  /** The area's name unless given. */
  id?: string;
  class?: ClassValue;
  /** In place of the area's name. */
  label?: Child;
  /** The odds that the board prints in place of the served ones; false for none. */
  odds?: number | false;
  /** More inside the area, such as the table's totals. */
  extra?: Child;
  /** In place of `BetFunc`, for an area whose tap may mean something else. */
  OnTap?(): void;
}

/**
 * The player's bets in a room: the book, its three buttons, and every place where chips are drawn.
 * List it before the room's board, whose `Init` makes those places with `Area` and `Show`.
 */
export class BetPanel implements RoomModule {
  readonly book: BetBook;
  private views: AreaView[] = [];
  private oddsLabels: { area: BetArea; label: HTMLElement }[] = [];
  private readonly watchers: (() => void)[] = [];
  /** Counts on through rounds and tables. */
  private betSerialNumber = 0;

  private readonly buttons = new BetButtons({
    cancel: () => this.book.SetComfirmChips(),
    repeat: () => this.Tell(this.book.Repeat()),
    submit: () => this.Tell(this.book.Submit()),
  });
  private readonly total = <b id="myTotalBet" />;
  private readonly totalBox = (
    <div id="totl_bet" class="pill">
      <Text id="bet_total" class="dim" />
      {this.total}
    </div>
  );

  readonly tableMessages: ServerHandlers = {
    [Protocol.TableInfo]: () => this.Draw(),
    // Repeat may be waiting for this card.
    [Protocol.DealCard]: () => this.DrawButtons(),
    [Protocol.MemberBet]: ({ memberID }) => {
      // The player's record brings the commission mode that it was booked under, and another's may open an area.
      if (memberID === gData.myData.memberID) this.SetOdds();
      else this.DrawButtons();
    },
    [Protocol.TableStage]: ({ gameStage }) => {
      if (gameStage === Stage.Shuffling || gameStage === Stage.Betting) this.LightAreas();
    },
  };
  readonly delayedMessages: ServerHandlers = {
    [Protocol.RoundScore]: ({ winBetAreaArr = [] }) => this.LightAreas(winBetAreaArr),
  };
  readonly frameMessages: Handlers<ToFrame> = {
    UpdateOdds: () => this.SetOdds(),
    // The other chips stay in sight until the next join redraws them.
    HideNow: () => this.book.SetComfirmChips(),
  };

  constructor(private readonly options: BetOptions) {
    this.book = new BetBook({
      game: options.game,
      Group: () => gData.GetJoinedGroup(),
      NextSerial: () => ++this.betSerialNumber,
      Send: (slip, group) => this.PlaceBet(slip, group),
      OnChange: () => this.Draw(),
      bLaysRest: true,
      ...options.rules,
      // Another layout may have offered areas that this one lacks.
      Repeats: (areaID) =>
        (options.rules?.Repeats?.(areaID) ?? true) && this.views.some(({ areaIDs }) => areaIDs.includes(areaID)),
    });
  }

  Init(): void {
    this.views = [];
    this.oddsLabels = [];
    this.buttons.OfferRepeat(Layout().bRepeat);
    slots.controls.append(this.buttons.element);
    slots.labels.append(this.totalBox);
  }

  Reset(): void {
    const group = gData.GetJoinedGroup();
    this.book.SetComfirmChips();
    this.LightAreas(group?.gameStage === Stage.Result ? group.scoredAreas : undefined);
    this.SetOdds();
  }

  SetDataFromServer({ protocol, data }: ServerMessage): void {
    if (protocol !== Protocol.PlaceBet || !data.bOk || data.gameID !== gData.myGameID) return;
    PlaySound(Speech.BetAccepted);
    if (IsJoinedTable(data)) statusBar.ShowStatusBar(6393);
  }

  /** A button that takes chips for an area, with its name, its odds and its stack. */
  Area(area: BetArea, { id = area.name, class: classes, label, odds, extra, OnTap }: AreaOptions = {}): HTMLElement {
    const oddsLabel = odds !== false && <span class="area-odds">{odds !== undefined && `1:${odds}`}</span>;
    if (oddsLabel && odds === undefined) this.oddsLabels.push({ area, label: oddsLabel });
    return this.Show(
      [area.id],
      <button
        type="button"
        id={id}
        class={['bet-area', classes]}
        data-betid={area.name}
        onClick={OnTap ?? (() => this.BetFunc(area))}
      >
        {label ?? <AreaLabel area={area} />}
        {oddsLabel}
        {extra}
      </button>,
    );
  }

  /** Has the chips and the win light of some areas shown on an element that takes no chips itself. */
  Show(areaIDs: readonly number[], element: HTMLElement): HTMLElement {
    const stackBox = <span class="area-stack" />;
    element.append(stackBox);
    this.views.push(new AreaView(areaIDs, element, stackBox));
    return element;
  }

  /** Runs `Draw` whenever the player's stakes may have changed. */
  Watch(Draw: () => void): void {
    this.watchers.push(Draw);
  }

  /** A tap on an area. */
  BetFunc({ id }: BetArea): void {
    if (!this.IsClosed(id)) this.Move((chip) => this.book.Tap(id, chip));
  }

  /** A tap that lays the selected chip on several areas. Outside the betting time it says why it cannot. */
  Spread(areaIDs: readonly number[], OnLaid?: () => void): void {
    if (this.book.Admit() === 'stage') {
      this.Tell(gData.GetJoinedGroup()?.gameStage === Stage.Shuffling ? 'shuffling' : 'dealing');
      return;
    }
    this.Move((chip) => {
      const refusal = this.book.Spread(areaIDs, chip);
      if (!refusal || refusal === 'maximum') OnLaid?.();
      return refusal;
    });
  }

  SetOdds(): void {
    for (const { area, label } of this.oddsLabels) label.textContent = this.OddsText(area);
  }

  /** Such as "1:8"; empty while the odds are not known. */
  OddsText(area: BetArea): string {
    const group = gData.GetJoinedGroup();
    if (!group) return '';
    const { dtOdds } = gData.dtGame[group.gameID] ?? {};
    const odds = this.options.Odds?.(area, group) ?? OddsOf(dtOdds, area.oddsKey, area.oddsIndex);
    return odds === undefined ? '' : `1:${Exact(odds)}`;
  }

  /** Lights the winners of the score, and no other areas. Until there is one, none. */
  LightAreas(score?: readonly number[]): void {
    slots.board.classList.toggle('scored', score !== undefined);
    const winners = score ?? [];
    const areaIDs = this.options.Lit?.(winners) ?? winners;
    for (const view of this.views) {
      view.element.classList.toggle(
        'opencard',
        view.areaIDs.some((id) => areaIDs.includes(id)),
      );
    }
  }

  /** Says why the book took no bet, in the layout's way. */
  Tell(refusal: Refusal | undefined): void {
    if (refusal === 'balance' && Layout().bQuietBalance) statusBar.ShowStatusBar(6259);
    else TellRefusal(refusal);
  }

  /** The chip is the one chosen at the tap, whatever is chosen before the next frame. */
  private Move(Lay: (chip: number) => Refusal | undefined): void {
    if (this.book.Admit() === 'barred') return;
    PlaySound(Effect.Chip);
    const chip = SelectedChip();
    main.tick.priorityFunArr.push(() => this.Tell(Lay(chip)));
  }

  private PlaceBet({ betSerialNumber, ...slip }: BetSlip, group: GroupRecord): void {
    const { Commission } = this.options;
    main.SendToServer(Protocol.PlaceBet, {
      betSerialNumber,
      gameNo: group.gameNo,
      gameNoRound: group.gameNoRound,
      ...slip,
      ...(Commission && { commission: Commission(group) }),
    });
  }

  private IsClosed(areaID: number): boolean {
    return this.options.game.IsAreaClosed?.(areaID, gData.GetJoinedGroup()?.gameNoRound ?? 0) ?? false;
  }

  private Draw(): void {
    const { book } = this;
    for (const view of this.views) {
      view.Draw(view.areaIDs.map((id) => book.Stake(id)));
      view.element.classList.toggle(
        'overRound',
        view.areaIDs.every((id) => this.IsClosed(id)),
      );
    }
    this.DrawButtons();
    this.total.textContent = format(book.recordedTotal);
    SetOn(this.totalBox, book.recordedTotal > 0);
    for (const Draw of this.watchers) Draw();
  }

  private DrawButtons(): void {
    const { bPending, bRepeatable } = this.book;
    this.buttons.Enable({ cancel: bPending, repeat: bRepeatable, submit: bPending });
  }
}
