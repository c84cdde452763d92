import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import type { DotView } from "./RedDot.ts";
import { RedDot } from "./RedDot.ts";
import type { RedName } from "./RedEm.ts";
import { RedEm, redDots } from "./RedEm.ts";

/** The tree of red dots. Everybody else speaks to it by events. */
export class RedHitsMgr {
  private static _ins?: RedHitsMgr;

  static get ins(): RedHitsMgr {
    return (RedHitsMgr._ins ??= new RedHitsMgr());
  }

  private readonly dots = new Map<number, RedDot>();

  private constructor() {
    for (const name of Object.keys(redDots)) this.add(name as RedName);
    E.on(Evt.UI_RED_SET_STATE, this, this.onSetState);
    E.on(Evt.UI_RED_GET_STATE, this, this.onGetState);
    E.on(Evt.UI_RED_SET_VIEW, this, this.onSetView);
  }

  /** With all that hang above it. */
  private add(name: RedName): RedDot {
    if (!(name in redDots)) throw new Error(`No red dot is called "${name}"`);
    const [id, above, cells = 1] = redDots[name];
    const parent = above === undefined ? undefined : this.add(above as RedName);
    for (let i = 0; i < cells; i++) if (!this.dots.has(id + i)) this.dots.set(id + i, new RedDot(parent));
    return this.dots.get(id)!;
  }

  /** None for marks that no dot lights (-1), for composed names that there aren't, and for the end of a long list. */
  private dot(em: number | undefined): RedDot | undefined {
    if (em === undefined || em <= RedEm.NONE) return undefined;
    const dot = this.dots.get(em);
    if (!dot) console.warn(`No red dot has the id ${em}`);
    return dot;
  }

  private onSetState(em: number | undefined, visible: boolean) {
    const dot = this.dot(em);
    if (dot) dot.visible = visible;
  }

  private onGetState(em?: number): boolean {
    return this.dot(em)?.visible ?? false;
  }

  /** Several marks may show one dot. */
  private onSetView(em: number | undefined, view: DotView, isShown: boolean) {
    const dot = this.dot(em);
    if (isShown) dot?.show(view);
    else dot?.forget(view);
  }
}
