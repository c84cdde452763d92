/*
 * Asks for a name and a sex, shows the current choice on two buttons, and closes when Naming
 * reports that the server has accepted. Both a new opening and a changed choice go through the
 * same redraw. The chosen sex is only kept here until the player confirms.
 */
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CreateRolesUI } from "../../../ui/resui/Interface/sex.ts";
import { Naming } from "./naming.ts";

const PORTRAIT = { x: 300, y: 1000, scale: 0.55 };

export class RoleRenameView extends CreateRolesUI {}

/** A name and a sex beside one portrait. */
@BaseUiCtrl.bindView(RoleRenameView, UI.UICtrlEnum.RoleRenameCtrl)
export class RoleRenameCtrl extends BaseUiCtrl<RoleRenameView> {
  private _isMale = true;
  private naming?: Naming;

  constructor() {
    super();
    this.addUrl("resui/Interface/sex/CreateRoles.json");
  }

  override onViewAdd() {
    super.onViewAdd();
    // Set directly and then drawn, because choose(true) would see no change and draw nothing.
    this._isMale = true;
    this.view!.img_roleContainer.scale.set(PORTRAIT.scale);
    this.showChoice();
  }

  private showChoice() {
    const { img_roleContainer, btn_male, btn_female } = this.view!;
    btn_male.childByName("chosen")!.visible = this._isMale;
    btn_female.childByName("chosen")!.visible = !this._isMale;
    // Each redraw adds a portrait, so the one before has to go first or they would pile up.
    img_roleContainer.destroyChildren();
    this.playEffect(img_roleContainer, ResourceMgr.RES_NANZHU_LIHUI_URL, PORTRAIT.x, PORTRAIT.y, true, -1);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { btn_male, btn_female, btn_sure } = this.view!;
    this.naming = new Naming(this.view!);
    btn_male.on("click", () => this.choose(true));
    btn_female.on("click", () => this.choose(false));
    btn_sure.on("click", this.onSure, this);
  }

  private choose(isMale: boolean) {
    if (this._isMale === isMale) return;
    this._isMale = isMale;
    this.showChoice();
  }

  /**
   * For a boy undefined is passed, which leaves the hero's sex, look and visibility alone. For a
   * girl the false hides the hero after the change of look. On a refusal the screen stays open for
   * another try.
   */
  private async onSure() {
    // The main hero begins as a boy.
    if (await this.naming!.settle(this._isMale ? undefined : HeroSexEnum.Female, false)) RV.UI.close(RoleRenameCtrl);
  }

  override onViewRemove() {
    this.naming?.end();
    super.onViewRemove();
  }
}
