import type { Row } from "../../config/rows.ts";
import { clock } from "../../engine/Clock.ts";
import type { Rect } from "../../world/Rect.ts";
import type { TriggerEventBase, TriggerInitData } from "./TriggerEventBase.ts";

/** A trigger of one map while it is played. */
export class TriggerData {
  /** It has fired and is not armed again. */
  isTriggered = false;
  triggerClzs: TriggerEventBase[] = [];

  /** @param area where a hero fires it, in the world */
  constructor(
    readonly triggerCFG: Row<"trigger">,
    readonly triggerInitData: TriggerInitData,
    readonly area: Rect | undefined,
    private readonly onEnd: (id: number) => void,
  ) {}

  get mapIndex(): number {
    return this.triggerInitData.mapIndex;
  }

  arm() {
    this.isTriggered = false;
    this.triggerInitData.endTime = this.triggerCFG.endTime;
  }

  /** Some time after it has fired it is done, and its actions never run again. */
  update() {
    const { triggerInitData } = this;
    if (!this.isTriggered || triggerInitData.endTime < 0) return;
    triggerInitData.endTime -= clock.delta;
    if (triggerInitData.endTime > 0) return;
    this.isTriggered = false;
    this.triggerClzs = [];
    this.onEnd(this.triggerCFG.id);
  }
}
