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
    E.event(Evt.UI_RED_SET_VIEW, this, [this.redEnum, this]);
    this.visible = E.get(Evt.UI_RED_GET_STATE, this, [this.redEnum]) === true;
  }

  protected override onDisable() {
    E.event(Evt.UI_RED_SET_VIEW, this, [this.redEnum, undefined]);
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
