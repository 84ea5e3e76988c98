import { betDesk } from '../betting/betDesk';
import { chipRules } from '../betting/selectedChip';
import { bMobile } from '../common/device';
import { PostToTop } from '../common/frames';
import { session } from '../common/session';
import { CancelDelayedDisplays } from '../frame/delays';
import { main } from '../frame/main';
import type { Handlers, ToFrame } from '../protocol/frameMessages';
import { Protocol } from '../protocol/protocol';
import { gData } from '../store/gData';
import { Dispatcher } from './Dispatcher';
import { IsSideDocked } from './layouts';
import type { RoomDefinition } from './RoomDefinition';
import type { RoomModule } from './RoomModule';
import { sidePanels } from './sidePanels';
import { sideTools } from './sideTools/modules';
import { ArrangeSlots, BuildSlots } from './slots';
import { statusBar } from './statusBar';
import { thisRoom } from './thisRoom';

const showTypes = ['video_box', 'bet_box', 'cardroad_box'];

const shellMessages: Handlers<ToFrame> = {
  // What was due while the page slept would all show at once, long after the video showed it.
  WindowResume: CancelDelayedDisplays,
  SetShowType({ type }) {
    for (const name of showTypes) main.container.classList.toggle(name, name === type);
  },
};

/** Heard last: until then the modules know the table, and can draw what the player leaves there. */
const leaveMessages: Handlers<ToFrame> = {
  HideNow() {
    main.SendToServer(Protocol.LeaveTable);
    gData.LeaveTable(gData.myGameID);
    CancelDelayedDisplays();
  },
};

function Rejoin(): void {
  const { myGameID } = gData;
  const groupID = betDesk.Destination(myGameID) ?? gData.dtGame[myGameID]?.groupID ?? -1;
  const { dtBetLimitSelectID } = gData.myData;
  if (groupID > 0) main.SendToServer(Protocol.JoinTable, { dtBetLimitSelectID, groupID });
}

/** Runs a game's room in this frame. */
export function StartRoom({ Modules, ...options }: RoomDefinition): void {
  const { name, family = name, layouts, welcome, bHalfChip = false } = options;
  Object.assign(thisRoom, options);
  // The rails' chips are chosen in betting/, which knows no room.
  chipRules.bHalfChip = bHalfChip;
  const modules: RoomModule[] = [statusBar, ...Modules(), ...sideTools];
  const dispatcher = new Dispatcher(modules, welcome);
  let bWasDocked = false;

  main.container.classList.add('room', name, family);
  main.tick.idleFunArr.push((now) => {
    for (const module of modules) module.TimerFunc?.(now);
  });
  main.Start({
    layouts,
    Init() {
      dispatcher.Init();
      sidePanels.Clear();
      BuildSlots();
      for (const module of modules) module.Init?.();
    },
    ResponsiveView() {
      ArrangeSlots();
      // A column that has turned into a drawer would cover the board; a drawer that has become a column must not be bare.
      const bDocked = IsSideDocked();
      if (bDocked && !sidePanels.sideOpen) sidePanels.Reopen();
      if (!bDocked && bWasDocked) sidePanels.Close();
      bWasDocked = bDocked;
      for (const module of modules) module.ResponsiveView?.();
    },
    LayoutChanged: Rejoin,
    frameMessages: [shellMessages, ...modules.flatMap((module) => module.frameMessages ?? []), leaveMessages],
  });

  // Alone on a phone, the room gets the first touch, and only a touch may start the sound.
  if (bMobile && session.mode?.startsWith('only')) {
    addEventListener('click', () => PostToTop('SoundLoad'), { once: true, capture: true });
  }
}
