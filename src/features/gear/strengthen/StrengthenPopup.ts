import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { Role } from "../../../common/names/Role.ts";
import { Lang } from "../../../config/DB.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import type { Box } from "../../../engine/controls/Box.ts";
import type { Button } from "../../../engine/controls/Button.ts";
import type { CheckBox } from "../../../engine/controls/CheckBox.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { View } from "../../../engine/controls/View.ts";
import type { Check } from "../../../model/util/Check.ts";
import { MAX_TIMES, mostTimes } from "../../../model/util/mostTimes.ts";
import type { IconView } from "../../../ui/icon/IconView.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import type { TipEm } from "../../../ui/tip/TipEm.ts";
import { GrowthPopup } from "./GrowthPopup.ts";
import { celebrate } from "./SuccessCommonEffCtrl.ts";
import { showCost } from "./showCost.ts";
import { tellStrength } from "./tellStrength.ts";

interface StrengthenView extends View {
  box_main: Box;
  lab_strengLv: Label;
  lab_nextStrengLv: Label;
  sView1: IconView;
  sView2: IconView;
  checkbox_ten: CheckBox;
  btn_strenthen: Button;
}

/** Where the cost cells stand, for one and for two kinds of material. */
const PLACES = [[142], [82, 198]];

/** Takes something that a hero wears one level further, or as many as there is material for, ten at most. */
export abstract class StrengthenPopup<V extends StrengthenView, Id extends string> extends GrowthPopup<V, Id> {
  protected abstract get level(): number;
  /** How many levels are left above, as far as one press can reach. */
  protected abstract get levelsLeft(): number;
  protected abstract check(times: number): Check;
  protected abstract costOf(times: number): ItemSpec[];
  /** Kind and arguments of the panel that tells what so many levels bring. */
  protected abstract panelFor(times: number): [kind: TipEm, args: unknown[]];
  protected abstract levelUp(times: number): Promise<unknown>;

  override create() {
    super.create();
    const view = this.view!;
    view.checkbox_ten.on("click", this.refresh, this);
    view.btn_strenthen.on("click", this.strengthen, this);
  }

  /** Begins anew with something else. */
  protected retarget() {
    this.view!.checkbox_ten.selected = false;
    this.refresh();
  }

  /** What one press asks for. Without the means for a single level it still shows the way that lies ahead. */
  private get times(): number {
    if (!this.view!.checkbox_ten.selected) return 1;
    return mostTimes((times) => this.check(times)) || Math.min(MAX_TIMES, this.levelsLeft);
  }

  protected refresh() {
    const view = this.view!;
    const { level, levelsLeft, times } = this;
    const isMax = levelsLeft === 0;
    view.checkbox_ten.label = `强化${mostTimes((each) => this.check(each)) || MAX_TIMES}次`;
    view.btn_strenthen.gray = isMax || !this.check(times)[0];
    view.lab_strengLv.text = level + Lang("level");
    view.lab_nextStrengLv.text = isMax ? Lang("max_level") : level + times + Lang("level");
    const cost = isMax ? [] : this.costOf(times).filter(({ count }) => count > 0);
    for (const [place, cell] of [view.sView1, view.sView2].entries()) {
      cell.visible = place < cost.length;
      if (!cell.visible) continue;
      cell.x = PLACES[Math.min(cost.length, PLACES.length) - 1][place];
      showCost(cell.control, cost[place]);
    }
    this.showPanel(...this.panelFor(isMax ? 0 : times));
  }

  @oneAtATime
  private async strengthen() {
    if (this.levelsLeft === 0) return tellRefusal("strength_levelMax");
    const [isAllowed, code] = this.check(1);
    if (!isAllowed) return tellRefusal(code);
    const hasRisen = await this.levelUp(this.times);
    if (!hasRisen) return;
    tellStrength();
    E.event(Evt.Equip_UPDATE_HEROEQUIP, this);
    // What was offered in the harbour may be the weaker piece now.
    E.event(QuickUse.Evt.UPDATE_QUICKUSE_VIEW, this);
    if (!this.uiReady) return;
    celebrate(Role.SuccessCommonEffType.Strength);
    this.refresh();
  }
}
