import { resPaths } from "../../../common/resPaths.ts";
import type { MapPoint } from "../../map/records.ts";
import type { World } from "../../World.ts";
import { CtrlObject } from "./CtrlObject.ts";

const SIZE = [86, 86];

/** A ring of light to step into. */
export abstract class Portal<Point extends MapPoint = MapPoint> extends CtrlObject<Point> {
  constructor(world: World, point: Point) {
    super(world, point);
    this.box = this.boxOf(SIZE);
    void this.load(`${resPaths.RES_GATE_PATH}chuansongmen.sk`).then((skeleton) =>
      skeleton?.play("chuansongmen_l", true),
    );
  }
}

/** The way home, and in some stages the way to win. */
export class BackMainCity extends Portal {
  protected override readonly button = "btn_backMainCity";
}
