/*
 * Turns one bet row into a popup that plays the round's video above a drawing of its result.
 * Opening makes the drawing first; when there is one, it goes into the box, the video gets an
 * address built from the row, and the panel is shown. The elements are built once per instance, so
 * each opening replaces what the previous round left in them.
 */
import { WebAddress } from '../../../common/addresses';
import { EncodeFormData } from '../../../common/http';
import { Fill } from '../../../common/jsx';
import { Text } from '../../../common/Text';
import { urlController } from '../../../core/urlController';
import { Panel } from '../../Panel';
import { DrawResult } from './drawings';
import type { BetRow } from './rows';

function ReplayAddress({ gid, tableId, event, eventChild }: BetRow): string | undefined {
  const query = EncodeFormData({ cmd: 'OpenVideo', gtype: gid, table: tableId, no1: event, no2: eventChild });
  return WebAddress(`${urlController.apiUrl[0]}?${query}`, location.href);
}

/** A round's recorded video, with a drawing of its result. */
export class ReplayBox {
  private readonly video = (<video id="replay_video" controls autoplay playsinline />) as HTMLVideoElement;
  private readonly result = <div id="openResultBox" />;
  private readonly panel = new Panel({
    id: 'replay_box',
    title: 199,
    class: 'account-panel replay',
    bOutlastsCloseUI: true,
    body: (
      <div id="replay_content_box">
        {this.video}
        <section>
          <h3>
            <Text id={197} />
          </h3>
          {this.result}
        </section>
      </div>
    ),
  });

  /** Stays shut for a result that cannot be drawn. */
  Open(round: BetRow): void {
    const drawing = DrawResult(round);
    if (!drawing) return;
    Fill(this.result, drawing);
    // Browsers commonly hold back autoplay with sound. Setting this at each opening also silences
    // a player that was unmuted for the round before.
    this.video.muted = true;
    // Without an address the source becomes empty, so the previous round's video does not stay
    // behind the new drawing.
    this.video.src = ReplayAddress(round) ?? '';
    this.panel.Open();
  }
}
