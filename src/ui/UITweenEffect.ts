import { E } from "../common/E.ts";
import { Guide } from "../common/names/Guide.ts";
import { clock } from "../engine/Clock.ts";
import type { Ease } from "../engine/ease.ts";
import { ease } from "../engine/ease.ts";
import type { Node } from "../engine/Node.ts";
import { stage } from "../engine/Stage.ts";
import type { Tween } from "../engine/Tween.ts";
import { tween } from "../engine/Tween.ts";

const GROW_MS = 300;
const SLIDE_MS = 200;
const DROP_MS = 600;

type MaybeNode = Node | null | undefined;

/** Moves a view to its place. */
function go(view: Node, to: Partial<Node>, ms: number, curve: Ease, done?: () => void) {
  tween(view, to, ms, { ease: curve, replace: true, settles: true, done });
}

/** How screens come and go. */
export class UITweenEffect {
  private static _ins?: UITweenEffect;

  static get ins(): UITweenEffect {
    return (UITweenEffect._ins ??= new UITweenEffect());
  }

  /** Grows a view out of its middle. */
  showCenterEffect(view: MaybeNode) {
    if (view) this.playOpenTweenEff(view, view.width / 2, view.height / 2);
  }

  /** Grows a view out of what was clicked. */
  showPivotEffect(view: MaybeNode, clickObject: MaybeNode) {
    if (!view || !clickObject) return;
    const { x, y } = clickObject.toStage(0, 0);
    this.playOpenTweenEff(view, x + clickObject.width / 2, y + clickObject.height / 2);
  }

  playOpenTweenEff(view: Node, x: number, y: number) {
    view.scale.set(0);
    view.pos(x, y);
    view.pivot.set(x, y);
    view.skew.set(0);
    go(view, { scaleX: 1, scaleY: 1 }, GROW_MS, ease.quartInOut, () => this.playOpenTweenEnd(view));
  }

  /** Tells the guide that the view stands, once the frame is done. */
  playOpenTweenEnd(view: Node) {
    if (!E.get(Guide.Evt.GET_GUIDE_STATE, this)) return;
    const { control } = view;
    clock.endOfFrame(view, () => E.event(Guide.Evt.VIEW_LOADED, this, [control]));
  }

  /** Shrinks a view into the point it grew from. Without a view `callBack` never runs. */
  clearPivotEffect(view: MaybeNode, callBack: () => void) {
    if (!view) return;
    go(view, { scaleX: 0, scaleY: 0 }, GROW_MS, ease.quartInOut, () => {
      view.scale.set(1);
      view.pivot.set(0);
      view.skew.set(0);
      callBack();
    });
  }

  clearCenterEffect(view: MaybeNode, callBack: () => void) {
    this.clearPivotEffect(view, callBack);
  }

  openFromLeft(view: MaybeNode) {
    if (!view) return;
    view.x = stage.width;
    go(view, { x: 0 }, SLIDE_MS, ease.quadIn);
  }

  backEffect(view: MaybeNode, callBack: () => void) {
    if (view) go(view, { x: stage.width }, SLIDE_MS, ease.quadIn, callBack);
  }

  closeEffect(view: MaybeNode, callBack: () => void) {
    const box = view?.childByName("box");
    if (box) go(box, { scaleX: 0, scaleY: 0 }, SLIDE_MS, ease.quadIn, callBack);
    else callBack();
  }

  move(
    target: Node,
    props: Record<string, number>,
    ms: number,
    curve: Ease | undefined,
    delay: number,
    replace: boolean,
    done: () => void,
  ): Tween {
    return tween(target as any, props, ms, { ease: curve, delay, replace, done });
  }
}

/** Lets a part fall back into its place from as far below it as the place lies below the top, times `factor`. */
export function dropIn(component: Node, factor: number, [, y]: readonly number[]) {
  component.y = y + component.toStage(0, 0).y * factor;
  go(component, { y }, DROP_MS, ease.elasticOut);
}
