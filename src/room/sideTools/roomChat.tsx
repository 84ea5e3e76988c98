import { ui_messenger } from '../../chat/ui_messenger';
import { GetGeometry } from '../../common/appearance';
import { Effect, PlaySound } from '../../common/sounds';
import { main } from '../../frame/main';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';
import { IsSideDocked, Layout } from '../layouts';
import type { RoomModule } from '../RoomModule';
import { sidePanels } from '../sidePanels';
import { slots } from '../slots';
import { CoverMenuButton, MarkOpen } from './toolButtons';

export const CHAT_PANEL = 'messenger';

const openMessageBtn = <IconButton id="openMessageBtn" class="glass" icon="chat" name={6394} onClick={Toggle} />;

function Toggle(): void {
  if (!gData.GetJoinedGroup()) return;
  // As a side panel it sounds like the others; as a popup it is silent.
  if (GetGeometry() === 'sideways' && Layout().bChatSounds) {
    PlaySound(sidePanels.IsOpen(CHAT_PANEL) ? Effect.Close : Effect.Open);
  }
  sidePanels.Toggle(CHAT_PANEL);
}

function SetOpen(bOpen: boolean): void {
  ui_messenger.SetOpen(bOpen);
  MarkOpen(openMessageBtn, bOpen);
  main.container.classList.toggle('open_messenger', bOpen);
  CoverMenuButton(bOpen);
}

// Where the chat covers the board, a tap on its lines is the quick way back.
ui_messenger.scroller.addEventListener('click', () => IsSideDocked() || sidePanels.Close(CHAT_PANEL));

/** The chat as one of a room's side panels. */
export const roomChat: RoomModule = {
  Init() {
    ui_messenger.Init(Toggle);
    slots.sideTabs.append(openMessageBtn);
    slots.side.append(ui_messenger.messageFrame);
    sidePanels.Add(CHAT_PANEL, SetOpen, { bHome: true });
  },
  Reset: () => ui_messenger.Reset(),
  ResponsiveView: () => CoverMenuButton(sidePanels.IsOpen(CHAT_PANEL)),
  frameMessages: {
    AddMessage: (line) => main.tick.funArr.push(() => ui_messenger.AddMessage(line)),
    HideNow: () => sidePanels.Close(CHAT_PANEL),
  },
};
