import type { Platform } from "../level/Platform.ts";
import type { MonsterGroupPoint } from "../map/MonsterGroupPoint.ts";
import type { SpawnPoint } from "../map/records.ts";
import { Rect } from "../Rect.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorType } from "./ActorType.ts";
import { BattleUnitSlot } from "./slots.ts";

/** They take the area in which they pursue along with them. */
const WANDERERS: ReadonlySet<ActorType> = new Set([ActorType.Hero, ActorType.RobotHero, ActorType.OtherHero]);

/** Where a fighter belongs, and how far it pursues: it forgets whoever leaves that area. */
export class AreaLimitComp extends ActorComp {
  static override readonly type = ActorComps.AreaLimit;

  /** The monster group that counts it. */
  groupPoint?: MonsterGroupPoint = undefined;
  spawner?: SpawnPoint = undefined;
  /** In world pixels. */
  patrolAreaRect?: Rect = undefined;
  /** Around its feet. One without a size doesn't limit it. */
  pursueRect = new Rect(0, 0, 0, 0);

  /** The area placed in the world, while there is anybody to pursue. */
  private readonly area = new Rect(0, 0, 0, 0);
  private isPursuing = false;

  get spawnPlatform(): Platform | undefined {
    return this.spawner?.platform;
  }

  override update() {
    const { actor, area, pursueRect } = this;
    const unit = actor.getComp(BattleUnitSlot)?.unit;
    if (!unit || pursueRect.width <= 0 || pursueRect.height <= 0) return;
    const { hatred, bf } = unit;
    if (hatred.count === 0) {
      this.isPursuing = false;
      return;
    }
    if (!this.isPursuing || WANDERERS.has(actor.type)) {
      area.setByRect(pursueRect);
      area.moveTo(actor.x + pursueRect.minX, actor.y + pursueRect.minY);
      this.isPursuing = true;
    }
    for (const id of hatred.hatredMap.keys()) {
      const target = bf.getUnit(id);
      if (target && (target.data?.dead || !area.contain(target.x, target.y))) hatred.remove(id);
    }
  }
}
