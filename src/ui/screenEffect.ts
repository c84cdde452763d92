import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { UI } from "../common/names/UI.ts";
import type { Node } from "../engine/Node.ts";
import type { BaseUiCtrl } from "./BaseUiCtrl.ts";
import type { Routine } from "./Routines.ts";

/** What an effect must be able to do; the interface-effect service hands them out. */
export interface EffectUnit {
  unitId: number;
  setAnchor(x: number, y: number): void;
  setDir(dir: number): void;
  setScale(x: number, y: number): void;
  loadRes(url: string): PromiseLike<boolean>;
  playAni(animation: number | string, loop: boolean): PromiseLike<unknown>;
}

interface Look {
  animation: number | string;
  x: number;
  y: number;
  loop: boolean;
  /** -1 mirrors it. */
  dir: number;
  scale: number;
}

/**
 * Plays an effect over a part of a screen. One that doesn't loop goes at its end. `done` runs before that, and at once
 * if there is nothing to play.
 */
export function* screenEffect(ctrl: BaseUiCtrl, container: Node, url: string, look: Look, done: () => void): Routine {
  const unit = E.get(UI.Evt.GET_UI_EFFECT_UNIT, ctrl);
  if (!unit || !ctrl.view) return;
  E.event(Evt.MAIN_ADD_POPUI_EFFECT, ctrl, [ctrl.view.uid, container, unit, look.x, look.y, look.loop]);
  unit.setAnchor(0.5, 0.5);
  unit.setDir(look.dir);
  const isLoaded = yield unit.loadRes(url);
  if (isLoaded) {
    unit.setScale(look.scale, look.scale);
    yield unit.playAni(look.animation, look.loop);
  }
  done();
  if (isLoaded && look.loop) return;
  E.event(Evt.MAIN_REMOVE_POPUI_EFFECT, ctrl, [ctrl, unit.unitId]);
}
