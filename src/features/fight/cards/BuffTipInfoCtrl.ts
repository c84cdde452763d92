import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { BuffItemUI, BuffUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { legacyIcon } from "./LegacyCtrl.ts";

const MAIN_HERO = 1;
/** Below its description a row has room for a line about the time that is left. */
const TIME_BELOW = 34;
const LINE_BELOW = 18;
const END = 2;

/** A hero with what he holds. */
export interface HeldLegacies {
  uid: number;
  legacyIds: readonly number[];
}

export class BuffTipItemCtrl extends CellCtrl<BuffTipItemView> {
  setData(id: number) {
    const view = this.view!;
    const row = DB.LegacyJson.get(id);
    if (!row) return;
    view.img_icon.skin = legacyIcon(row.icon);
    view.rich_name.innerHTML = row.name;
    view.rich_desc.innerHTML = row.description;
    view.rich_desc.height = Number.NaN;
    view.lab_time.y = view.rich_desc.y + view.rich_desc.height + TIME_BELOW;
    view.img_line.y = view.lab_time.y + LINE_BELOW;
    view.height = view.img_line.y + END;
  }
}

/** A legacy as a row that is as high as its text. */
export class BuffTipItemView extends BuffItemUI {
  override control = new BuffTipItemCtrl(this);
}

export class BuffTipInfoView extends BuffUI {}

/** Lists the legacies that the main hero holds. Opened with all heroes; a press beside the panel closes it. */
@BaseUiCtrl.bindView(BuffTipInfoView, UI.UICtrlEnum.BuffTipInfoCtrl)
export class BuffTipInfoCtrl extends BaseUiCtrl<BuffTipInfoView, "BuffTipInfoCtrl"> {
  constructor() {
    super();
    for (const scene of ["Buff", "BuffItem"]) this.addUrl(`resui/Interface/rezirevaro/${scene}.json`);
  }

  override create() {
    super.create();
    const view = this.view!;
    view.on("click", ({ target }: Touch) => {
      if (!view.box_buff.contains(target)) RV.UI.close(BuffTipInfoCtrl);
    });
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { panel_content: panel, lab_none } = this.view!;
    panel.destroyChildren();
    const heroes = this.params ?? [];
    const held = heroes.findLast(({ uid }) => uid === MAIN_HERO)?.legacyIds ?? [];
    lab_none.visible = held.length === 0;
    let y = 0;
    for (const id of held) {
      const row = panel.addChild(new BuffTipItemView());
      row.control.setData(id);
      row.y = y;
      y += row.height;
    }
  }
}
