/*
 * Adds a button to `slots.moreTools` whose tap plays a sound and posts `OpenChangeVideoBox` to the
 * top window. It keeps no state and listens for no answer.
 */
import { PostToTop } from '../../common/frames';
import { Effect, WithSound } from '../../common/sounds';
import { IconButton } from '../../ui/IconButton';
import type { RoomModule } from '../RoomModule';
import { slots } from '../slots';

/** The button of the top window's video line chooser. */
export const ui_signal: RoomModule = {
  Init() {
    const Open = WithSound(Effect.Open, () => PostToTop('OpenChangeVideoBox'));
    slots.moreTools.append(
      <IconButton id="signal_icon" class="glass" icon="signal" name="room_video_line" onClick={Open} />,
    );
  },
};
