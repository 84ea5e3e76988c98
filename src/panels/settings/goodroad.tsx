/*
 * Lets the player pick which road patterns count as good roads, with a small drawn sample beside
 * each name. Open copies the confirmed choice into a temporary set, the row buttons and the
 * select-all button change that set, and Confirm turns it into the new choice. The choice is held
 * in memory here and posted to a game's frame on confirming, and again whenever a frame is shown.
 */
import { Icon } from '../../art/Icon';
import { Effect, WithSound } from '../../common/sounds';
import { Text } from '../../common/Text';
import type { Feature } from '../../core/features';
import { frames } from '../../core/frames';
import { main } from '../../core/main';
import { type GoodRoad, goodRoads } from '../../games/goodRoads';
import { baccaratRoads } from '../../roads/families';
import { Mark } from '../../roads/marks';
import { Road } from '../../roads/Road';
import { SetChosen } from '../../ui/SetChosen';
import { ConfirmButton } from '../ConfirmButton';
import { RegisterEntry } from '../menu/entries';
import { Panel } from '../Panel';

const allTypes = goodRoads.map(({ id }) => id);

/**
 * Draws the pattern's sample on a road of its own, 7 columns by 4 rows, with the baccarat big
 * road's marks.
 */
function Sample({ sample }: GoodRoad): HTMLElement {
  const road = new Road({ columns: 7, rows: 4, Render: (cell, code) => Mark(cell, baccaratRoads.BigLook(code)) });
  road.Draw(sample);
  return road.element;
}

/** Chooses the baccarat road patterns that are pointed out as good roads. The choice lasts for the visit. */
class GoodRoadSettings {
  /**
   * The confirmed choice, which starts with every pattern. Confirm replaces the array and does not
   * alter it, since at first it is allTypes itself.
   */
  setGoodroadType = allTypes;

  private tempSelectType = new Set<number>();
  private readonly selectAll = (
    <button
      type="button"
      id="goodroad_set_selectAll"
      class="btn"
      onClick={WithSound(Effect.Button, () => this.ToggleAll())}
    >
      <Icon name="check" class="tick" />
      <Text id={6392} />
    </button>
  );
  private readonly rows = new Map(
    goodRoads.map((road) => [
      road.id,
      <button
        type="button"
        class="content_item choice"
        data-type={road.id}
        onClick={WithSound(Effect.Button, () => this.Toggle(road.id))}
      >
        <Icon name="check" class="tick" />
        <Text id={road.text} class="choice-name" />
        {Sample(road)}
      </button>,
    ]),
  );
  private readonly panel = new Panel({
    id: 'goodroad_set_box',
    title: 6374,
    class: 'settings',
    scrollBar: 'goodroad',
    closeID: 'goodroad_set_close',
    bOutlastsCloseUI: true,
    body: <div id="goodroad_set_content">{[...this.rows.values()]}</div>,
    foot: [this.selectAll, <ConfirmButton id="goodroad_set_submit" text={3} OnConfirm={() => this.Confirm()} />],
  });

  Open(): void {
    // A copy, so that closing the panel without confirming leaves the confirmed choice untouched.
    this.tempSelectType = new Set(this.setGoodroadType);
    this.CheckSelectStatus();
    this.panel.Open();
  }

  Close(): void {
    this.panel.Close();
  }

  SendTo(gameID: number): void {
    frames.Post(gameID, 'UpdateGoodroadSetting', { setGoodroadType: this.setGoodroadType });
  }

  private get bAllChosen(): boolean {
    // Comparing sizes is enough because the set is filled from the ids of goodRoads; it relies on
    // those ids being unique.
    return this.tempSelectType.size === allTypes.length;
  }

  private CheckSelectStatus(): void {
    for (const [type, row] of this.rows) SetChosen(row, this.tempSelectType.has(type));
    SetChosen(this.selectAll, this.bAllChosen);
  }

  private Toggle(type: number): void {
    if (!this.tempSelectType.delete(type)) this.tempSelectType.add(type);
    this.CheckSelectStatus();
  }

  private ToggleAll(): void {
    // Clears the set when it is full and fills it otherwise: with 3 of 8 chosen, the first press
    // chooses 8 and the second none.
    this.tempSelectType = new Set(this.bAllChosen ? [] : allTypes);
    this.CheckSelectStatus();
  }

  private Confirm(): void {
    this.Close();
    // Keeps the order of goodRoads, not that of the presses. Nothing chosen is allowed and gives
    // an empty array.
    this.setGoodroadType = allTypes.filter((type) => this.tempSelectType.has(type));
    // Just the current game hears of it now; another frame gets the choice through FrameShown.
    this.SendTo(main.nowGameID);
  }
}

export const main_ui_setting_goodroad = new GoodRoadSettings();

export const goodroadFeature: Feature = {
  Init: () => RegisterEntry('goodroad', { Open: () => main_ui_setting_goodroad.Open() }),
  FrameShown: (gameID) => main_ui_setting_goodroad.SendTo(gameID),
  frameMessages: {
    SetGoodRoad: ({ action }) =>
      action === 'Show' ? main_ui_setting_goodroad.Open() : main_ui_setting_goodroad.Close(),
  },
};
