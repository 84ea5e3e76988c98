// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { blackJackRules } from '../../betting/blackJackBets';
import { main } from '../../frame/main';
import { BetKind, blackJack, SeatArea } from '../../games/blackJack';
import { Stage } from '../../protocol/gameID';
import { Protocol } from '../../protocol/protocol';
import type { ServerData } from '../../protocol/serverMessage';
import { BetPanel } from '../../room/bet/BetPanel';
import { Dispatcher } from '../../room/Dispatcher';
import { BuildSlots } from '../../room/slots';
import { gData } from '../../store/gData';
import { SeatPanel } from './SeatPanel';

vi.mock('../../common/frames', async (original) => ({ ...(await original<object>()), PostToTop: () => undefined }));

const ME = 7;
const ids = { gameID: blackJack.id, groupID: 1, areaID: 1001 };

const Receive = (protocol: number, data: ServerData) =>
  gData.SetDataFromServer({ protocol, data: { ...ids, ...data } }, ids.gameID);

test('a phone shows the cards of the seat that is asked, also after a new join', () => {
  vi.useFakeTimers();
  Object.assign(gData, { myGameID: ids.gameID, dtGame: {} });
  gData.myData.memberID = ME;
  main.showNow = true;
  main.tick.StartRun();
  const bet = new BetPanel({ game: blackJack, rules: blackJackRules });
  const panel = new SeatPanel(bet, () => undefined);
  new Dispatcher([bet, panel]).Init();
  BuildSlots();
  for (const module of [bet, panel]) module.Init?.();

  const dtAreaBetMoney = { [SeatArea(3, BetKind.Ante)]: 50, [SeatArea(6, BetKind.Ante)]: 50 };
  function Join(): void {
    Receive(Protocol.JoinTable, { bOk: true, startAreaID: ids.areaID, gameStage: Stage.Dealing });
    for (const seatID of [3, 6]) Receive(Protocol.TakeSeat, { memberID: ME, seatID, dtAreaBetMoney });
    const betTimeContent = { nowSeatID: 6, actionArr: [{ seatID: 6, checkArr: ['Hit', 'Stand'] }] };
    Receive(Protocol.BetCountdown, { betTimeCount: 2, timeMillisecond: 12_000, betTimeContent });
    vi.advanceTimersByTime(50);
  }
  for (let joins = 0; joins < 2; joins++) {
    Join();
    expect(document.querySelector('.chosen')?.id).toBe('seat6');
    expect(document.querySelector('.asking')?.id).toBe('seat6');
  }
});
