/*
 * Adds a button to the room's extra tools that flips the 'newstyle' class on the main container.
 * That class alone holds the current style: the button's classes, its pressed mark and the message
 * to the top frame all take their value from the one toggle.
 */
import { PostToTop } from '../../common/frames';
import { main } from '../../frame/main';
import { SetPressed } from '../../room/marks';
import type { RoomModule } from '../../room/RoomModule';
import { slots } from '../../room/slots';
import { gData } from '../../store/gData';
import { IconButton } from '../../ui/IconButton';

/** Between the classic board, printed on felt, and the new one of coloured tiles. */
export class StyleSwitch implements RoomModule {
  private readonly button = (
    <IconButton class="glass switchvideo jingdian" icon="layout" name="poker_style" onClick={() => this.Switch()} />
  );

  Init(): void {
    slots.moreTools.append(this.button);
  }

  private Switch(): void {
    const bNew = main.container.classList.toggle('newstyle');
    this.button.classList.toggle('jingdian', !bNew);
    this.button.classList.toggle('yule', bNew);
    SetPressed(this.button, bNew);
    PostToTop('ChangeUI', { gameID: gData.myGameID, ui: bNew ? 1 : 0 });
  }
}
