import { ClassPoolCtrl } from "../../common/ClassPoolCtrl.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import type { Pooled } from "../../common/Pool.ts";
import { clock } from "../../engine/Clock.ts";
import type { View } from "../../engine/controls/View.ts";
import { stopTweens } from "../../engine/Tween.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import type { TipPosType } from "./TipPosType.ts";

/** A text, number or badge that appears, moves and goes by itself. Used again and again with its view. */
export abstract class FloatingTipCtrl<V extends View = View> extends BaseUiCtrl<V> implements Pooled {
  InPoolSign = "";
  /** What it shows; its meaning depends on the kind. */
  content = "";
  popType: TipPosType;
  /** Tips of one kind and owner wait for each other. */
  parentOid = "";
  /** What else the kind needs. */
  param?: any[];
  startY = 0;

  constructor(scene: string) {
    super();
    this.uienum = UI.MainEm.NONE;
    this.resGroup = "tips";
    this.addUrl(`resui/Interface/tip/${scene}.json`);
  }

  /** Whoever it was meant for may have gone while it waited. Then it goes as well, or no other would ever come. */
  override onViewReady() {
    super.onViewReady();
    if (this.parent?.destroyed) this.onViewRemove();
  }

  override onViewDisplay() {
    this.tweenEff();
    this.setContent();
  }

  /** Fills the view. */
  protected setContent() {}
  /** Starts the movement. */
  protected abstract tweenEff(): void;

  /** Lets the next tip of the same kind and owner come. To be called once in each showing. */
  protected popNextTip() {
    E.event(Evt.TIP_SHOW_NEXT, this, [this]);
  }

  delayOpen() {
    this.open();
  }

  /** Goes back to its pool. The screens' own steps would take the view apart, which is needed again. */
  override onViewRemove() {
    this.content = "";
    E.event(Evt.TIP_REMOVE_ONE, this, [this]);
    clock.clearAll(this);
    this.parent = null;
    ClassPoolCtrl.ins.recover(this.constructor.name, this);
  }

  onPoolAdd() {
    const { view } = this;
    if (!view) return;
    stopTweens(view);
    view.alpha = 1;
    view.scale.set(1);
  }
  onPoolOut() {}
}
