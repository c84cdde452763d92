import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { stage } from "../../engine/Stage.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { shakeCamera } from "../camera/shakeCamera.ts";
import { current } from "../current.ts";
import type { ShakeLabel } from "./shakeLabels.ts";
import { stampShakes } from "./shakeLabels.ts";

/** Hears the labels of every skeleton on the stage, and makes the sounds and shakes that they stand for. */
export class SpineEventMgr {
  private static instance?: SpineEventMgr;

  static get inst(): SpineEventMgr {
    SpineEventMgr.instance ??= new SpineEventMgr();
    return SpineEventMgr.instance;
  }

  private constructor() {
    stage.on("label", this.onSpineEventHandler, this);
  }

  /** Has the labels "sing", "launch" and "hit" of a skeleton's file shake the view, by the ids in this order. */
  onSkillPlayShowShock({ template }: Skeleton, shockScreenIds: readonly number[]) {
    stampShakes(template, shockScreenIds);
  }

  onSpineEventHandler(label?: ShakeLabel) {
    if (!label) return;
    const { name, stringValue, shockScreenId } = label;
    if (shockScreenId && current.world) shakeCamera(current.world, shockScreenId);
    if (name.startsWith("sound")) E.eventParam(Evt.SOUND_PLAY, this, Number(stringValue));
  }
}
