/*
 * Plays an opening door over a held fight, then runs the handler it was opened with and the
 * trigger for entering the map. It stays until the event for closing the chapter loading arrives.
 * Removing it switches triggers, hand control and keyboard on again.
 */
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { keyboard } from "../../../engine/keyboard.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CutscenesUI } from "../../../ui/resui/Common.ts";
import { playToEnd } from "../../../world/objects/playToEnd.ts";
import { worldServices } from "../../../world/services.ts";
import { BannerCtrl } from "./BannerCtrl.ts";

export class CutscenesView extends CutscenesUI {}

/** A door opens on a new place. Opened with what happens behind it; whoever has built the place closes it. */
@BaseUiCtrl.bindView(CutscenesView, UI.UICtrlEnum.CutscenesCtrl)
export class CutscenesCtrl extends BannerCtrl<CutscenesView, "CutscenesCtrl"> {
  constructor() {
    super("Common/Cutscenes", true);
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, () => RV.UI.close(CutscenesCtrl));
  }

  override onViewReady() {
    super.onViewReady();
    void this.openDoor();
  }

  /** Without its picture it is open at once. */
  private async openDoor() {
    const template = await ResourceMgr.loadSpine(resPaths.RES_OPEN_DOOR_URL).catch(() => undefined);
    // The view may have gone while the picture loaded, in which case nothing more happens.
    const { img_effContainer: place, width, height } = this.view ?? {};
    if (!place) return;
    const door = template && place.addChild(template.build());
    door?.pos(width! / 2, height! / 2);
    // A door that isn't played to its end stops everything after it. If loading failed there is no
    // door, and the handler runs without waiting.
    if (door && !(await playToEnd(door, 0))) return;
    const [opened] = this.params ?? [];
    if (!opened) return;
    opened.run();
    worldServices.triggers?.changeChapterInitEnterMapTrigger?.();
  }

  override onViewRemove() {
    super.onViewRemove();
    // Done on removal and not after the door, so input comes back even if the door was cut short.
    if (worldServices.triggers) worldServices.triggers.isActive = true;
    if (worldServices.handCtrl) worldServices.handCtrl.isCanHandler = true;
    keyboard.enabled = true;
  }
}
