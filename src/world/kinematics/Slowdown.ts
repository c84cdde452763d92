/*
 * Works out which share of its sideways speed an actor keeps while enemies are in its way. An
 * update sets both directions back to full, then lowers the one in which an overlapping target
 * lies. The result is read by the sign of a velocity and holds until the next update or reset.
 */
import { UnitType } from "../../battle/battleTypes.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { ActorType } from "../actor/ActorType.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import { BattleUnitSlot, NavigationSlot } from "../actor/slots.ts";
import { Consts } from "../Consts.ts";

/** Vocation that shoots. */
const SHOOTER = 2;

/** Slows an actor that walks into an enemy. Monsters go on at full speed. */
export class Slowdown {
  private left = 1;
  private right = 1;

  constructor(private readonly actor: MovingActor) {}

  /** What is left of a speed in its direction. */
  scaleOf(velX: number): number {
    if (velX === 0) return 1;
    return velX > 0 ? this.right : this.left;
  }

  reset() {
    this.left = this.right = 1;
  }

  update() {
    const { actor } = this;
    if (actor.type === ActorType.Monster) return;
    this.reset();
    const unit = actor.getComp(BattleUnitSlot)?.unit;
    if (!unit) return;
    for (const target of unit.bf.getUNneutralTargetUnits(unit.camp)) {
      if (this.isInTheWay(unit, target)) this.slowTowards(target.data!);
      // Both sides share one fixed scale, so later targets could not slow them further.
      if (this.left !== 1 && this.right !== 1) return;
    }
  }

  private slowTowards(target: MovingActor) {
    const { actor } = this;
    const scale = Consts.ActorCollisionVelXScale;
    // At the same x neither direction leads away, so both are slowed, even for a shooter.
    if (actor.x === target.x) this.left = this.right = scale;
    else if (isShooterHero(actor)) actor.getComp(NavigationSlot)?.stop();
    else if (actor.x < target.x) this.right = scale;
    else this.left = scale;
  }

  private isInTheWay(unit: Unit, target: Unit): boolean {
    const other = target.data;
    if (!other || target.type === UnitType.Trap || other.noCollisionSlow || target.isDead()) return false;
    if (!other.isCompEnable(BattleUnitSlot)) return false;
    if (other.useColliderFromSK) return this.actor.body.collides(other.body);
    const { x, y } = this.actor;
    // Doubling the distance saves halving the widths: with 60 and 40, centres 49 apart overlap (98
    // < 100), while 50 apart they only touch.
    return (
      Math.abs(x - target.x) * 2 < unit.width + target.width &&
      y > target.y - target.height &&
      y - unit.height < target.y
    );
  }
}

/** A shooter that the player doesn't lead keeps its distance. */
function isShooterHero(actor: MovingActor): boolean {
  if (actor.type !== ActorType.Hero || actor.world?.getMainHeroActor() === actor) return false;
  return clientPlayer()?.hero.getHero(actor.typeID)?.cid === SHOOTER;
}
