import { assert } from "../../common/assert.ts";
import type { Point } from "../../common/MathUtil.ts";
import { DB } from "../../config/DB.ts";
import type { Actor } from "../actor/Actor.ts";
import type { Part } from "../Mode.ts";
import type { World } from "../World.ts";
import { WorldLayerType } from "../WorldType.ts";
import { ExpressionEntry } from "./ExpressionEntry.ts";

/** The feelings that are shown in a world. */
export class ExpressionMgrComp implements Part {
  readonly entries: ExpressionEntry[] = [];

  constructor(private readonly world: World) {}

  /** @param pos goes on moving; the bubble floats `offsetY` above it */
  show(expressionID: number, pos: Readonly<Point>, offsetY: number) {
    if (!expressionID) return;
    const row = assert(DB.ExpressionJson.get(expressionID), `no expression ${expressionID}`);
    const root = this.world.getRoot(WorldLayerType.Expression);
    this.entries.push(new ExpressionEntry(this.world.templetCache, root, row, pos, offsetY));
  }

  /** Somebody has been struck or has fallen, and shows no mood any more. */
  end(actor: Actor) {
    for (const entry of this.entries) {
      if (entry.followed === actor || entry.followed === actor.pos) entry.end();
    }
  }

  update(dt: number) {
    const { entries } = this;
    for (let i = 0; i < entries.length; ) {
      entries[i].tick(dt);
      if (!entries[i].finished) {
        i++;
        continue;
      }
      entries[i].destroy();
      const last = entries.pop()!;
      if (i < entries.length) entries[i] = last;
    }
  }

  destroy() {
    for (const entry of this.entries) entry.destroy();
  }
}
