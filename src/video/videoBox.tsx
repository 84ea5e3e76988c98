/*
 * Shows the dialog for choosing the video's quality and line, and colours each line by how its
 * test went. Opening the box or choosing a quality runs Refresh, which rebuilds the rows and
 * starts their tests unless the lines are hidden; ShowTest fills in the results later. A quality
 * is stored as soon as it is clicked, while a clicked line is only marked until the choice is
 * submitted. The state in use lives in main_ui_video, and the box keeps just its rows and the
 * marked line.
 */
import { Icon } from '../art/Icon';
import { Fill } from '../common/jsx';
import { session } from '../common/session';
import { Effect, PlaySound, WithSound } from '../common/sounds';
import { Text } from '../common/Text';
import { extendContainer } from '../core/containers';
import { frames } from '../core/frames';
import { main } from '../core/main';
import type { PlayerReports } from '../protocol/frameMessages';
import { baccaratLayouts, type LayoutID, modernLayouts, Ui } from '../protocol/layouts';
import { Dialog, SetOpen } from '../ui/Dialog';
import { main_ui_video, Quality } from './main_ui_video';

const qualityTexts = [
  ['hd', 6402],
  ['sd', 6403],
  ['ld', 6404],
  ['off', 6409],
] as const;
const colourTexts = { green: 6405, yellow: 6406, red: 6407 } as const;

/** These layouts tell a quick line from a slow one; the others only whether it answers. */
const layoutsWithGrades: LayoutID[] = [...modernLayouts, ...baccaratLayouts];

/**
 * A failed test comes as -1 and is red in every layout. A delay of 400 ms is yellow in a layout
 * with grades and green in the others; 1000 ms is red only with grades.
 */
function GetColour(delayTime: number): keyof typeof colourTexts {
  if (delayTime < 0) return 'red';
  if (delayTime < 100 || !layoutsWithGrades.includes(session.ui)) return 'green';
  return delayTime < 1000 ? 'yellow' : 'red';
}

/**
 * An index that fits no button, such as the -1 of a failed search, switches them all off.
 */
function MarkOne(buttons: HTMLElement[], chosen: number): void {
  for (const [index, button] of buttons.entries()) {
    button.classList.toggle('on', index === chosen);
    button.ariaPressed = String(index === chosen);
  }
}

/** Where the player picks the video's quality and line, while every line is tested. */
class VideoBox {
  private rows: HTMLElement[] = [];
  /**
   * The line picked in the box, which may differ from the one in use until it is submitted.
   */
  private markedLine = 0;
  private readonly lineList = <div class="line_list" />;
  private readonly qualityItems = qualityTexts.map(([name, text]) => (
    <button
      type="button"
      id={`video_item_${name}`}
      class="btn video_item"
      onClick={WithSound(Effect.Button, () => this.ChooseQuality(Quality[name]))}
    >
      <Text id={text} />
    </button>
  ));
  private readonly dialog = (
    <Dialog
      id="video_set_box"
      title={6372}
      size="small"
      closeID="video_set_close"
      onClose={() => this.OnClose()}
      foot={
        <button
          type="button"
          id="video_set_submit"
          class="btn go"
          onClick={WithSound(Effect.Confirm, () => this.OnSubmit())}
        >
          <Text id={3} />
        </button>
      }
    >
      <div id="video_quality_list">{this.qualityItems}</div>
      {this.lineList}
    </Dialog>
  );

  Init(): void {
    extendContainer.append(this.dialog);
  }

  /** Opens the box for its lines, which then show even while the video is off. */
  OpenChangeVideoBox(): void {
    this.Refresh(true);
    SetOpen(this.dialog, true);
  }

  /** True closes the box, false opens it. */
  DisplayVidoeWindow(bClose: boolean): void {
    if (!bClose) this.Refresh();
    SetOpen(this.dialog, !bClose);
  }

  /** Colours the rows of the line that a test went to. */
  ShowTest({ message, delayTime }: PlayerReports['CheckConnectionStatusDone']): void {
    // Results are matched by address, not by row, so lines that share a base are coloured
    // together.
    const colour = GetColour(delayTime);
    for (const [index, { base }] of main_ui_video.lines.entries()) {
      const row = this.rows[index];
      // The slash keeps a base ending in "line1" from matching an address under "line10". A line
      // without a row yet is skipped.
      if (!row || !message.startsWith(`${base}/`)) continue;
      // A repeated test must not leave its old colour beside the new one.
      row.classList.remove(...Object.keys(colourTexts));
      row.classList.add(colour);
      row.querySelector('.statusTxt')?.replaceChildren(<Text id={colourTexts[colour]} />);
    }
  }

  private Refresh(bShowLines = main_ui_video.videoQuality !== Quality.off): void {
    MarkOne(
      this.qualityItems,
      qualityTexts.findIndex(([name]) => Quality[name] === main_ui_video.videoQuality),
    );
    // This class also tells ChangeVideoBoxSubmit whether a line could be chosen at all.
    this.dialog.classList.toggle('hideSignal', !bShowLines);
    if (bShowLines) this.SetConnectionList();
  }

  private SetConnectionList(): void {
    this.rows = main_ui_video.lines.map((_, index) => {
      // The test is not awaited, so the row appears without a colour and gets one when ShowTest is
      // called with its result.
      void main_ui_video.TestLine({ index });
      return (
        <button
          type="button"
          id={`line_${index}`}
          class="btn line"
          onClick={WithSound(Effect.Button, () => this.OnLine(index))}
        >
          <span>
            <Text id={6609} /> {index + 1}
          </span>
          <span class="statusTxt" />
          <Icon name="signal" />
        </button>
      );
    });
    Fill(this.lineList, this.rows);
    // New rows start unmarked. This also drops a line that was clicked but not submitted, for
    // example when another quality is chosen afterwards.
    this.MarkLine(main_ui_video.lineIndex);
  }

  private MarkLine(line: number): void {
    this.markedLine = line;
    MarkOne(this.rows, line);
  }

  private ChooseQuality(quality: number): void {
    // Has to be set before Refresh, which reads it to mark the button and to decide whether the
    // lines show.
    main_ui_video.videoQuality = quality;
    this.Refresh();
  }

  private OnLine(index: number): void {
    this.MarkLine(index);
    // This layout has no button to submit the choice.
    if (session.ui === Ui.BaccaratNickname) this.ChangeVideoBoxSubmit();
  }

  private ChangeVideoBoxSubmit(): void {
    // With the lines hidden, markedLine may be left from an earlier opening, so it is not applied.
    if (!this.dialog.classList.contains('hideSignal')) main_ui_video.ChooseLine(this.markedLine);
    SetOpen(this.dialog, false);
  }

  private OnSubmit(): void {
    // Without a loaded game frame neither the video state is sent nor the line changed; the box
    // just closes.
    if (frames.IsLoaded(main.nowGameID)) {
      main_ui_video.SendVideoState(main.nowGameID);
      this.ChangeVideoBoxSubmit();
    }
    SetOpen(this.dialog, false);
  }

  private OnClose(): void {
    PlaySound(Effect.Close);
    SetOpen(this.dialog, false);
  }
}

/**
 * The one shared box; Init has to be called to put its dialog on the page.
 */
export const videoBox = new VideoBox();
