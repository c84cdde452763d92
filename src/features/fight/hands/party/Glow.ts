import { resPaths } from "../../../../common/resPaths.ts";
import { loader } from "../../../../engine/Loader.ts";
import type { Node } from "../../../../engine/Node.ts";
import type { Skeleton } from "../../../../engine/skeleton/Skeleton.ts";
import type { SkeletonTemplate } from "../../../../engine/skeleton/SkeletonTemplate.ts";

/** Of the screen that glows. */
export const GLOW_FILE = resPaths.RES_COMMON_DAZHAO_LIHUI_6;

/** Tells that a great skill is ready: a flash, then a ring of light for as long as it lasts. */
export class Glow {
  private readonly light?: Skeleton;

  constructor(box: Node) {
    const light = loader.get<SkeletonTemplate>(GLOW_FILE)?.build();
    if (!light) return;
    this.light = box.addChild(light).pos(box.width / 2, box.height / 2) as Skeleton;
    light.visible = false;
    light.on("stopped", () => light.visible && light.play("b", true));
  }

  show(isOn: boolean) {
    const { light } = this;
    if (!light || light.visible === isOn) return;
    light.visible = isOn;
    if (isOn) light.play("a");
    else light.stop();
  }
}
