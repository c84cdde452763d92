import type { ActorComp, CompKind } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";

/** A table with a slot for each kind of component, and what happened to their owner in this frame. */
export abstract class CompHolder {
  private readonly comps: (ActorComp | undefined)[] = new Array(ActorComps.Num).fill(undefined);
  private readonly enabled: boolean[] = new Array(ActorComps.Num).fill(false);
  private events = 0;
  private nextEvents = 0;

  // ---- components

  addComp(slot: ActorComps, comp: ActorComp) {
    this.comps[slot] = comp;
    this.enabled[slot] = true;
  }

  /** Also one that is switched off. */
  getComp<T>(kind: CompKind<T>): T | undefined {
    return this.comps[kind.type] as T | undefined;
  }

  isCompEnable(kind: CompKind<unknown>): boolean {
    return this.enabled[kind.type];
  }

  enableComp(kind: CompKind<unknown>, enable: boolean) {
    const wasEnabled = this.enabled[kind.type];
    this.enabled[kind.type] = enable;
    if (wasEnabled && !enable) this.comps[kind.type]?.release();
  }

  /** Takes it out without ending it. */
  deleteComp(kind: CompKind<unknown>) {
    this.comps[kind.type] = undefined;
    this.enabled[kind.type] = false;
  }

  /** The enabled ones, in the order of their turns. */
  forEachComp(visit: (comp: ActorComp) => void) {
    for (let slot = 0; slot < ActorComps.Num; slot++) {
      const comp = this.comps[slot];
      if (comp && this.enabled[slot]) visit(comp);
    }
  }

  protected updateComps(dt: number) {
    for (let slot = 0; slot < ActorComps.Num; slot++) if (this.enabled[slot]) this.comps[slot]?.update(dt);
  }

  protected destroyComps() {
    for (const comp of this.comps) {
      comp?.release();
      comp?.destroy();
    }
  }

  // ---- events, as bits of `ActorEvents`

  hasEvent(events: number): boolean {
    return (this.events & events) === events;
  }
  addEvent(events: number) {
    this.events |= events;
  }
  addNextFrameEvent(events: number) {
    this.nextEvents |= events;
  }
  protected turnEvents() {
    this.events = this.nextEvents;
    this.nextEvents = 0;
  }
}
