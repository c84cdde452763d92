import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { isNum } from "../../common/StringUtil.ts";
import { registerClass } from "../../engine/ClassRegistry.ts";
import { Sprite } from "../../engine/controls/Sprite.ts";

/** The mark on a button or cell that shows one red dot. */
export class RedHits extends Sprite {
  /** Id of the dot, from the scene or from code. */
  redEnum: number;

  protected override onEnable() {
    this.visible = false;
    E.event(Evt.UI_RED_SET_VIEW, this, [this.redEnum, this, true]);
  }

  protected override onDisable() {
    E.event(Evt.UI_RED_SET_VIEW, this, [this.redEnum, this, false]);
  }

  /** Shows another dot from now on. */
  changeStateByEm(em: number) {
    if (!isNum(em)) return;
    this.onDisable();
    this.redEnum = em;
    this.onEnable();
  }
}

registerClass("game/common/prop/RedHits.ts", RedHits);
