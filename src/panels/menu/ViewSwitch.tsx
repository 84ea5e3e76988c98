import { Text } from '../../common/Text';
import { frames } from '../../core/frames';
import { main } from '../../core/main';

const views = [
  ['video_box', 6289],
  ['bet_box', 6290],
  ['cardroad_box', 6291],
] as const;

/** The square layout shows one part of a room at a time. */
export function ViewSwitch() {
  const buttons: HTMLElement[] = views.map(([type, text]) => (
    <button
      type="button"
      id={`${type}_btn`}
      class={type === 'video_box' && 'on'}
      onClick={({ currentTarget }) => {
        for (const button of buttons) button.classList.toggle('on', button === currentTarget);
        frames.Post(main.nowGameID, 'SetShowType', { type });
      }}
    >
      <Text id={text} />
    </button>
  ));
  return (
    <div id="ui5_btn_list" class="tabs">
      {buttons}
    </div>
  );
}
