import { registerClass } from "../../../engine/ClassRegistry.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { ArtifactsInsteadbagItemUI } from "../../../ui/resui/Interface/artifacts.ts";

/** An artifact of the bag beside the one that it could take the place of. */
export class ArtifactsInsteadBagItem extends ArtifactsInsteadbagItemUI {
  setData(artifact: Artifacts) {
    this.ringItem.setData(artifact);
    this.img_up.visible = this.img_down.visible = false;
  }

  showArrow(isUp: boolean) {
    this.img_up.visible = isUp;
    this.img_down.visible = !isUp;
  }

  showSelect(shown: boolean) {
    this.img_select.visible = shown;
  }
}

registerClass("game/interface/artifacts/view/ArtifactsInsteadBagItem.ts", ArtifactsInsteadBagItem);
