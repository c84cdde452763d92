import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { RedDot } from "./RedDot.ts";
import { RedEm } from "./RedEm.ts";
import { RedRegister } from "./redTree.ts";

/** The tree of red dots. Everybody else speaks to it by events. */
export class RedHitsMgr {
  private static _ins?: RedHitsMgr;

  static get ins(): RedHitsMgr {
    return (RedHitsMgr._ins ??= new RedHitsMgr());
  }

  private readonly root = new RedDot(RedEm.NONE);
  private readonly dots = new Map<number, RedDot>([[RedEm.NONE, this.root]]);

  private constructor() {
    console.log("RedHitsMgr initRedRegister start");
    for (const { parent, sons } of RedRegister) {
      const dot = this.dot(parent) ?? this.add(parent, this.root);
      for (const son of sons) dot.addChild(this.dot(son) ?? this.add(son, dot));
    }
    console.log("RedHitsMgr initRedRegister success");
    E.on(Evt.UI_RED_SET_STATE, this, this.onSetState);
    E.on(Evt.UI_RED_GET_STATE, this, this.onGetState);
    E.on(Evt.UI_RED_SET_VIEW, this, this.onSetView);
  }

  private dot(em: number): RedDot | undefined {
    return this.dots.get(em);
  }

  private add(em: number, parent: RedDot): RedDot {
    const dot = new RedDot(em);
    this.dots.set(em, dot);
    parent.addChild(dot);
    return dot;
  }

  private onSetState(em: number, visible: boolean) {
    const dot = this.dot(em);
    if (!dot) return;
    dot.visible = visible;
    for (let { parent } = dot; parent && parent !== this.root; { parent } = parent) {
      parent.visible = parent.children.some((child) => child.visible);
    }
  }

  private onGetState(em: number): boolean {
    return this.dot(em)?.visible ?? false;
  }

  private onSetView(em: number, view?: { visible: boolean }) {
    const dot = this.dot(em);
    if (dot) dot.view = view;
  }
}
