/*
 * Lets the player pick a boy or a girl and a name, and closes once the server has taken them.
 * Opening the view starts loading both figures; clicks on the figures and the confirm button are
 * listened to only after both loads have settled. A choice runs through one lock that stays closed
 * while the chosen figure steps forward. The name field is left to Naming, which also sends the
 * result.
 */
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { SexUI } from "../../../ui/resui/Interface/sex.ts";
import { Naming } from "./naming.ts";

const FEMALE_SCALE = 0.8;

export class CreateNewRoleView extends SexUI {}

/** The player chooses who he is: a name, and a boy or a girl, who step forward when chosen. */
@BaseUiCtrl.bindView(CreateNewRoleView, UI.UICtrlEnum.CreateNewRoleCtrl)
export class CreateNewRoleCtrl extends BaseUiCtrl<CreateNewRoleView> {
  private _isMale = false;
  /** False while the two change places. */
  private _isCanClick = true;
  private male?: Skeleton;
  private female?: Skeleton;
  private naming?: Naming;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/sex/Sex.json");
  }

  override onViewAdd() {
    super.onViewAdd();
    const view = this.view!;
    const middle = view.width / 2;
    view.img_male.x = middle - view.img_male.width;
    view.img_female.x = middle;
    view.img_femaleSpineContainer.scale.set(FEMALE_SCALE);
    // Must differ from the first choice: showBoth calls choose(true), which would return at once
    // if this were already true, and nobody would step forward.
    this._isMale = false;
    this._isCanClick = true;
    E.event(Rezirevaro.Evt.SHOW_COMBAT_AND_SMALLMAP, this, [false]);
    void this.showBoth(view);
  }

  /** Nothing can be chosen before both are there. Whoever can't be shown can be chosen all the same. */
  private async showBoth(view: CreateNewRoleView) {
    const { RES_NANZHU_SELECT_SEX_LIHUI_URL: man, RES_NVZHU_SELECT_SEX_LIHUI_URL: woman } = ResourceMgr;
    // A failed load becomes undefined instead of rejecting, so one missing figure doesn't keep the
    // other one or the buttons from working.
    const loads = [man, woman].map((url) => ResourceMgr.loadSpine(url).catch(() => undefined));
    const [male, female] = await Promise.all(loads);
    // The view may have been closed, or opened anew, during the loads; figures must not be added
    // to one that is gone.
    if (view !== this.view || view.destroyed) return;
    this.male = male && view.img_maleSpineContainer.addChild(male.build());
    this.female = female && view.img_femaleSpineContainer.addChild(female.build());
    this.choose(true);
    view.img_male.on("click", () => this.choose(true));
    view.img_female.on("click", () => this.choose(false));
    view.btn_sure.on("click", this.onSure, this);
  }

  private choose(isMale: boolean) {
    if (!this._isCanClick || this._isMale === isMale) return;
    this._isMale = isMale;
    const [chosen, other] = isMale ? [this.male, this.female] : [this.female, this.male];
    other?.play("a1", true);
    // Without a figure no "stopped" would ever come to open the lock, so this returns before
    // closing it. The choice itself is already noted.
    if (!chosen) return;
    this._isCanClick = false;
    chosen.once("stopped", () => {
      chosen.play("idle", true);
      this._isCanClick = true;
    });
    chosen.play("a2");
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.naming = new Naming(this.view!);
  }

  private async onSure() {
    if (await this.naming!.settle(this._isMale ? HeroSexEnum.Male : HeroSexEnum.Female, true))
      RV.UI.close(CreateNewRoleCtrl);
  }

  override onViewRemove() {
    this.naming?.end();
    this.male = this.female = undefined;
    E.event(Rezirevaro.Evt.SHOW_COMBAT_AND_SMALLMAP, this, [true]);
    super.onViewRemove();
  }
}
