import { session } from '../../common/session';
import { Effect, PlaySound, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import { PatternPad } from '../../core/login/PatternPad';
import { remembered } from '../../core/login/remembered';
import { SetChosen } from '../../ui/SetChosen';
import { layoutsWithPattern } from '../login/rememberedLogin';
import { Panel } from '../Panel';

/** Sets or removes the pattern that logs in on this device. */
class PatternLock {
  /** The switch, which the password panel shows. */
  readonly row = (
    <button type="button" id="setPatternLockBtn" onClick={WithSound(Effect.Open, () => this.Switch())}>
      <Text id={6396} />
      <Text id={6397} class="dim" />
      <i class="switch" />
    </button>
  );
  /** The last drawing that was long enough; empty when there is none. */
  private setPassword = '';
  private readonly pad = new PatternPad((pattern) => {
    this.SetDrawn(pattern);
    return true;
  });
  private readonly confirm = (
    <button type="button" id="setPatternBox_confirm" class="btn go" onClick={() => this.Confirm()}>
      <Text id={3} />
    </button>
  );
  private readonly panel = new Panel({
    id: 'setPatternBox',
    title: 6398,
    size: 'small',
    class: 'settings',
    closeID: 'setPatternBox_close',
    body: [<Text id="pattern_hint" class="instruction" />, <div id="setPatternArea">{this.pad.element}</div>],
    foot: [
      <button type="button" id="setPatternBox_reset" class="btn" onClick={WithSound(Effect.Button, () => this.Reset())}>
        <Text id={6399} />
      </button>,
      this.confirm,
    ],
    OnClosed: () => this.CheckPatternBtnStatus(),
  });

  CheckPatternBtnStatus(): void {
    const bSet = remembered.HasPattern();
    SetChosen(this.row, bSet);
    // A pattern stands for an account and a password, which a visit by session id does not know. In a layout that never
    // asks for one it can only be removed.
    this.row.hidden = session.bSidLogin || !(bSet || layoutsWithPattern.includes(session.ui));
  }

  Reset(): void {
    this.pad.Reset();
    this.SetDrawn('');
  }

  private SetDrawn(pattern: string): void {
    this.setPassword = pattern;
    this.confirm.toggleAttribute('disabled', pattern === '');
  }

  private Switch(): void {
    if (remembered.HasPattern()) {
      remembered.ClearPattern();
      this.CheckPatternBtnStatus();
      return;
    }
    this.Reset();
    this.panel.Open();
  }

  private Confirm(): void {
    PlaySound(Effect.Confirm);
    remembered.SetPattern(this.setPassword);
    this.panel.Close();
  }
}

export const main_ui_setting_patternLock = new PatternLock();
