/*
 * Draws a tab for each part of a room; a press marks its tab and posts the chosen type to the
 * current game's frame.
 */
import { Text } from '../../common/Text';
import { frames } from '../../core/frames';
import { main } from '../../core/main';

const views = [
  ['video_box', 6289],
  ['bet_box', 6290],
  ['cardroad_box', 6291],
] as const;

type ShowType = (typeof views)[number][0];

/** The square layout shows one part of a room at a time. */
export class ViewSwitch {
  /**
   * The video tab starts out marked, but no message goes to the frame until a press. Show finds
   * tabs by these ids.
   */
  private readonly buttons = views.map(([type, text]) => (
    <button type="button" id={`${type}_btn`} class={type === 'video_box' && 'on'} onClick={() => this.Show(type)}>
      <Text id={text} />
    </button>
  ));
  readonly element = (
    <div id="ui5_btn_list" class="tabs">
      {this.buttons}
    </div>
  );

  Show(type: ShowType): void {
    for (const button of this.buttons) button.classList.toggle('on', button.id === `${type}_btn`);
    frames.Post(main.nowGameID, 'SetShowType', { type });
  }
}
