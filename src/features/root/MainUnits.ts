import type { Node } from "../../engine/Node.ts";
import type { UnitCtrl } from "../../ui/UnitCtrl.ts";

/** A unit that can be used again has its own way to leave. */
type Placed = UnitCtrl & { recycle?(): void };

/** Units that stand at points of the screen, in the layers of the root screen. */
export class MainUnits {
  private readonly units = new Map<number, Placed>();
  /** Those that leave with the map. */
  private readonly ofMap = new Set<number>();

  constructor(private readonly layer: (kind: string) => Node | undefined) {}

  /** Several units stand in a row, `interval` apart. */
  add(kind: string, units: Placed | Placed[], x: number, y: number, isOfMap = false, interval = 0, direction = 1) {
    for (const [i, unit] of [units].flat().entries()) {
      this.units.set(unit.uid, unit);
      if (isOfMap) this.ofMap.add(unit.uid);
      unit.open(this.layer(kind));
      unit.pos(x + interval * i * direction, y);
    }
  }

  remove(uids: number | number[]) {
    for (const uid of [uids].flat()) {
      const unit = this.units.get(uid);
      if (!unit) continue;
      if (unit.recycle) unit.recycle();
      else unit.clear();
      this.units.delete(uid);
      this.ofMap.delete(uid);
    }
  }

  removeAll() {
    this.remove([...this.units.keys()]);
  }

  leaveMap() {
    this.remove([...this.ofMap]);
  }
}
