import { Listening } from "../../../common/Listening.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import type { LanternInteractionPoint } from "../../map/records.ts";
import type { World } from "../../World.ts";
import { Portal } from "./Portal.ts";

/** Adds to the time that the heroes' lantern still burns, or takes from it. */
export class LanternInteraction extends Portal<LanternInteractionPoint> {
  protected override readonly button = "btn_lanternInteraction";
  private readonly listening = new Listening<LanternInteraction>(this);

  constructor(world: World, point: LanternInteractionPoint) {
    super(world, point);
    this.listening.on(Rezirevaro.Evt.CLICKED_LANTERN_INTERACTION, this.onUsed);
  }

  /** All of one kind are used up together. */
  private onUsed({ point }: LanternInteraction) {
    if (point.lanternId !== this.point.lanternId) return;
    this.box = undefined;
    this.offer(false);
    this.skeleton?.stop();
    this.body.alpha = 0.4;
  }

  override destroy() {
    this.listening.end();
    super.destroy();
  }
}
