import { resPaths } from "../../../common/resPaths.ts";
import { loader } from "../../../engine/Loader.ts";
import type { Node } from "../../../engine/Node.ts";
import type { SkeletonTemplate } from "../../../engine/skeleton/SkeletonTemplate.ts";

/** Of the screen that shows it. */
export const TAP_FILE = `${resPaths.RES_UI_PATH}yindao_dianji.sk`;

/** While a hero is carried along a path, taps send him on: a hand shows it, and they are counted. */
export class ForcedWalkHint {
  /** Taps that are still to be used. Nothing while nobody is carried. */
  private taps?: number;

  constructor(private readonly place: Node) {}

  get count(): number {
    return this.taps ?? 0;
  }

  begin(isCarried: boolean) {
    this.taps = isCarried ? 0 : undefined;
  }

  tap(change: 1 | -1) {
    if (this.taps !== undefined) this.taps = Math.max(0, this.taps + change);
  }

  show(isOn: boolean) {
    this.place.destroyChildren();
    const hand = isOn && loader.get<SkeletonTemplate>(TAP_FILE)?.build();
    if (hand) this.place.addChild(hand).play(0, true);
  }
}
