import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { isNum } from "../../common/StringUtil.ts";
import type { Node } from "../../engine/Node.ts";
import type { BaseUiCtrl } from "../BaseUiCtrl.ts";
import { MainEffect } from "./MainEffect.ts";

/** Hands out effects for screens and takes them back, one by one or with their screen. */
export class UIEffectMgr {
  private static _ins?: UIEffectMgr;

  static get ins(): UIEffectMgr {
    return (UIEffectMgr._ins ??= new UIEffectMgr());
  }

  /** Effects by the id of the view that they play in. */
  private readonly _uiEffEctDic = new Map<number, MainEffect[]>();

  private constructor() {
    E.on(UI.Evt.GET_UI_EFFECT_UNIT, this, () => MainEffect.createAni());
    E.on(Evt.MAIN_ADD_POPUI_EFFECT, this, this.onAddUIEff);
    E.on(Evt.MAIN_REMOVE_POPUI_EFFECT, this, this.onRemoveUIEff);
  }

  onAddUIEff(screen: number, parent: Node, units: MainEffect | MainEffect[], x: number, y: number) {
    const effects = this._uiEffEctDic.get(screen) ?? [];
    this._uiEffEctDic.set(screen, effects);
    for (const effect of [units].flat()) {
      effects.push(effect);
      effect.place(x, y);
      effect.open(parent);
    }
  }

  /** Without an id, all effects of the screen. */
  onRemoveUIEff(ctrl: BaseUiCtrl, uid?: number) {
    const screen = ctrl.view?.uid;
    const effects = screen === undefined ? undefined : this._uiEffEctDic.get(screen);
    if (!effects) return;
    if (!isNum(uid)) {
      this._uiEffEctDic.delete(screen!);
      for (const effect of effects) release(effect);
      return;
    }
    const at = effects.findIndex((effect) => effect.uid === uid);
    if (at >= 0) release(effects.splice(at, 1)[0]);
  }
}

function release(effect: MainEffect) {
  if (effect.view?.parent) effect.recover();
}
