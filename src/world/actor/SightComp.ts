import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { GG } from "../../common/GameGlobal.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import type { Area } from "../map/records.ts";
import { Rect } from "../Rect.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorType } from "./ActorType.ts";
import { BattleUnitSlot } from "./slots.ts";

/** Filled anew by each look. */
const sight = new Rect(0, 0, 0, 0);

const contains = ({ left, right, top, bottom }: Area, x: number, y: number) =>
  x >= left && x < right && y >= top && y < bottom;

/** Looks for enemies a few times a second. What a hero sees, all on his side know of. */
export class SightComp extends ActorComp {
  static override readonly type = ActorComps.Sight;
  declare readonly actor: Actor;

  /** The area of the map that a monster doesn't look out of. */
  private area?: Area = undefined;
  // Each has a period of its own, so that not all look in the same frame.
  private readonly clock = new PeriodTrigger(0.1 + 0.01 * (this.actor.world.actors.length % 10));

  constructor(
    actor: Actor,
    /** Pixels to the front, to the back, up and down. */
    private readonly sightArea: readonly number[],
  ) {
    super(actor);
  }

  override update(dt: number) {
    if (this.actor.dead || !this.clock.tick(dt).isTriggered) return;
    const unit = this.actor.getComp(BattleUnitSlot)?.unit;
    if (!unit?.isOpenCollide) return;
    const { sightRect } = this;
    if (sightRect.width === 0 || sightRect.height === 0) return;
    for (const other of unit.bf.getUNneutralTargetUnits(unit.camp)) {
      if (sightRect.contain(other.x, other.y) && this.isNews(unit, other)) this.notice(unit, other);
    }
  }

  private isNews(unit: Unit, other: Unit): boolean {
    const { data } = other;
    if (!data || data.dead || data.type === ActorType.Trap || !data.isCompEnable(BattleUnitSlot)) return false;
    return !other.state.get(StateType.CANT_BE_TARGET) && !unit.hatred.isHate(other);
  }

  private notice(unit: Unit, enemy: Unit) {
    unit.hatred.add(enemy);
    if (this.actor.type !== ActorType.Hero) return;
    for (const friend of unit.bf.getUNneutralCampUnits(unit.camp)) friend.hatred.add(enemy);
  }

  /** Valid until somebody else looks. */
  get sightRect(): Rect {
    const { actor } = this;
    const isLeader = actor.type === ActorType.Hero && actor.typeID === actor.world.getMainHeroActor()?.typeID;
    const [front = 0, back = 0, up = 0, down = 0] = isLeader ? GG.Setting.OPERATE_MAIN_HERO_SIGHT : this.sightArea;
    const { x, y } = actor.getComp(BattleUnitSlot)!.unit;
    const [left, right] = actor.facing > 0 ? [back, front] : [front, back];
    sight.set(x - left, y - up, x + right, y + down);
    const area = this.getFixRect();
    if (area) {
      sight.set(
        Math.max(sight.minX, area.left),
        Math.max(sight.minY, area.top),
        Math.min(sight.maxX, area.right),
        Math.min(sight.maxY, area.bottom),
      );
    }
    return sight;
  }

  /** A monster keeps to the area in which it was first seen. */
  getFixRect(): Area | undefined {
    const { type, x, y, world } = this.actor;
    if (this.area || type !== ActorType.Monster) return this.area;
    for (const area of world.records.areas.values()) {
      if (contains(area, x, y) && !(this.area && this.area.id < area.id)) this.area = area;
    }
    return this.area;
  }
}
