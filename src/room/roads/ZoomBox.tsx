import { Fill } from '../../common/jsx';
import { Text } from '../../common/Text';
import type { HistoryData } from '../../protocol/serverMessage';
import type { Board } from '../../roads/Board';
import type { TextID } from '../../texts/texts';
import { SetShown } from '../../ui/tapShield';

/** A button that lies over a road. The roads themselves are the buttons, as a phone has no room for others. */
export function RoadSpot(id: string, name: TextID, OnClick: (button: HTMLElement) => void): HTMLElement {
  const button: HTMLElement = (
    <button type="button" id={id} class="road-spot" onClick={() => OnClick(button)}>
      <Text id={name} class="sr" />
    </button>
  );
  return button;
}

/** One road across the whole strip, as it stood when it was opened. A tap closes it. */
export class ZoomBox {
  readonly element: HTMLElement = <button type="button" id="cardroad_box_zoom_box" onClick={() => this.Close()} />;

  constructor(private readonly History: () => HistoryData | undefined) {}

  Spot(id: string, Enlarged: () => Board): HTMLElement {
    return RoadSpot(id, 'room_zoom_road', () => {
      const board = Enlarged();
      board.Draw(this.History());
      Fill(this.element, board.element, <Text id="close" class="sr" />);
      SetShown(this.element, true);
    });
  }

  Close(): void {
    SetShown(this.element, false);
    this.element.replaceChildren();
  }
}
