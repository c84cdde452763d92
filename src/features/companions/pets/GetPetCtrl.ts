/*
 * Shows one pet in a popup: its name, two skill icons and its animated figure. Once the view is
 * ready, the pet is picked from the client player's collection, the texts and icons are filled in,
 * and a routine loads the figure and puts it into its box. A click closes the popup only if
 * wasSeen accepts the moment it was shown. Removing the view also calls checkHaveJumpId on the
 * battle data, if there is any.
 */
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Pet } from "../../../model/companions/Pet.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { Routine } from "../../../ui/Routines.ts";
import { GetPetUI } from "../../../ui/resui/Interface/pet.ts";
import { wasSeen } from "../../../ui/wasSeen.ts";
import { getHeroSkinSpineUrlBySkinId } from "../../../world/look/skinUrls.ts";
import { worldServices } from "../../../world/services.ts";

const { Em } = UI.Icon;

export class GetPetView extends GetPetUI {}

/** Presents a pet that has just come: the newest, or the one whose uid is the first parameter. */
@BaseUiCtrl.bindView(GetPetView, UI.UICtrlEnum.GetPetCtrl)
export class GetPetCtrl extends BaseUiCtrl<GetPetView, "GetPetCtrl"> {
  private shownAt = 0;

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/pet/GetPet.json");
  }

  override create() {
    super.create();
    this.view!.box_close.on("click", () => wasSeen(this.shownAt) && this.playUICloseAni());
  }

  override onViewReady() {
    super.onViewReady();
    this.shownAt = clock.realTime;
    const pets = clientPlayer()?.pet;
    // A missing or zero uid falls back to the one before idNext: with idNext at 8, pet 7 is read.
    // If no pet has that uid, nothing is filled in.
    const pet = pets?.pets[this.params?.[0] || pets.idNext - 1];
    if (pet) this.present(pet);
  }

  private present(pet: Pet) {
    const { lab_name, icon_skill0, icon_skill1, ani1 } = this.view!;
    lab_name.text = DBC.item.get(pet.cid)?.name ?? "";
    const row = pet.getCfg();
    // The name is already set here, so a pet without a row keeps it but gets no skills, animation
    // or figure.
    if (!row) return;
    for (const [icon, skill] of [
      [icon_skill0, row.natkSkillID],
      [icon_skill1, row.skills[0]],
    ] as const) {
      icon.control.setData(Em.Skill, skill, undefined, [false]);
      icon.control.isShowTip = false;
    }
    ani1.play();
    this.co(this.createPetSpine(getHeroSkinSpineUrlBySkinId(row.skin, HeroSexEnum.None)));
  }

  private *createPetSpine(url: string): Routine {
    const template = yield ResourceMgr.loadSpine(url);
    const box = this.view!.img_petSpineContainer;
    // Emptied only after the load, so what the box held stays until the new figure is ready.
    box.destroyChildren();
    const figure = template.build();
    figure.mouseEnabled = false;
    box.addChild(figure).play("idle", true);
  }

  override onViewRemove() {
    super.onViewRemove();
    worldServices.battleData?.checkHaveJumpId();
  }
}
