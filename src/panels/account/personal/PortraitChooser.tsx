/*
 * Lets the player pick one of the numbered portraits in a dialog. A click only moves the selection
 * and uncovers the save button; the shared player data changes on saving, after which the game,
 * the menu and the owner's callback are told and the dialog closes. Opening again starts from the
 * stored portrait, so an unsaved pick is dropped.
 */
import { Portrait, portraitCount } from '../../../art/Portrait';
import { SendToGame } from '../../../common/frames';
import { Range } from '../../../common/numbers';
import { Effect, WithSound } from '../../../common/sounds';
import { Text } from '../../../common/Text';
import { frames } from '../../../core/frames';
import { main } from '../../../core/main';
import { LOBBY } from '../../../protocol/gameID';
import { Protocol } from '../../../protocol/protocol';
import { gData } from '../../../store/gData';
import { SetChosen } from '../../../ui/SetChosen';
import { main_ui_menu } from '../../menu/main_ui_menu';
import { Panel } from '../../Panel';

export class PortraitChooser {
  /** Picked, and not yet saved. */
  private headID = 1;
  private readonly portraits = Range(1, portraitCount).map((headID) => (
    <button
      type="button"
      id={`hs${headID}`}
      aria-label={headID}
      onClick={WithSound(Effect.Button, () => this.SetHeadPanel(headID, true))}
    >
      <Portrait headID={headID} />
    </button>
  ));
  private readonly save = (
    <button type="button" id="changeheadshot-save" class="btn go" onClick={WithSound(Effect.Button, () => this.Save())}>
      <Text id={185} />
    </button>
  );
  private readonly panel = new Panel({
    id: 'changeheadshot-dialog',
    title: 184,
    class: 'account-panel',
    body: [<div class="personal-portraits">{this.portraits}</div>, <div class="personal-save">{this.save}</div>],
  });

  constructor(private readonly OnSaved: () => void) {}

  Open(): void {
    const { headID } = gData.myData;
    // Ids count from 1 and the array from 0; an id without a button, such as 0, falls back to
    // portrait 1.
    this.SetHeadPanel(this.portraits[headID - 1] ? headID : 1, false);
    this.panel.Open();
  }

  private SetHeadPanel(headID: number, bPicked: boolean): void {
    this.headID = headID;
    this.save.hidden = !bPicked;
    for (const [index, portrait] of this.portraits.entries()) SetChosen(portrait, index + 1 === headID, 'select');
  }

  /** Takes effect here whatever the server says. */
  private Save(): void {
    const { headID } = this;
    // The store must be written before OnSaved runs, because the personal panel's callback redraws
    // its portrait from gData.
    gData.myData.headID = headID;
    SendToGame(LOBBY, Protocol.SetHeadPortrait, { headID });
    frames.Post(main.nowGameID, 'UpdatePortrait', { headID });
    main_ui_menu.SetPortrait();
    this.OnSaved();
    this.panel.Close();
  }
}
