import { E } from "../../common/E.ts";
import { HandCtrlTriggerType, Rezirevaro } from "../../common/names/Rezirevaro.ts";
import type { MapPoint } from "../map/records.ts";
import { MapObject } from "./MapObject.ts";

/** Something that the player uses by the large button. */
export abstract class HandObject<Point extends MapPoint = MapPoint> extends MapObject<Point> {
  protected abstract readonly kind: HandCtrlTriggerType;
  protected abstract readonly signHeight: number;

  override get name(): string {
    return HandCtrlTriggerType[this.kind];
  }

  protected override tellOffer(isOffered: boolean) {
    const { SHOW_HAND_TRIGGER_BTN, CLOSE_HAND_TRIGGER_BTN } = Rezirevaro.Evt;
    if (isOffered) E.eventParam(SHOW_HAND_TRIGGER_BTN, this, this.kind, this, ...this.buttonExtras);
    // Another object may have the button by now, so the event names the one that gives it back.
    else E.eventParam(CLOSE_HAND_TRIGGER_BTN, this, this);
    this.showSign(isOffered, this.signHeight);
  }

  /** What the event tells beyond kind and object. */
  protected get buttonExtras(): readonly unknown[] {
    return [];
  }
}
