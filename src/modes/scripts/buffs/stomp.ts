/*
 * Watches the holder while he falls, casts a skill on the units his body newly touches, and
 * bounces him. Applying the buff starts a timer that looks for contacts, and a set of those
 * already struck keeps one landing from hitting the same unit at check after check. Removing the
 * buff ends the timer.
 */
import { BattleNeutral } from "../../../battle/battleTypes.ts";
import type { BuffEffectHandlerContext } from "../../../battle/buff/BuffEffectHandlerContext.ts";
import { BuffScript } from "../../../battle/buff/BuffScript.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { KinematicSlot } from "../../../world/actor/slots.ts";
import { CollisionTags } from "../../../world/collision/CollisionTags.ts";
import { GameTools } from "../../../world/kinematics/GameTools.ts";
import { actorOf } from "../actorOf.ts";
import { Errand } from "../Errand.ts";

const STOMP = 666667;
const FRAME_MS = 1000 / 60;

/** Whoever the holder falls on is stomped, and throws him up again. */
@BuffScript.reg(1000307)
export class Buff_1000307 extends BuffScript {
  private caster: Unit;
  private watch?: Errand;
  /** Under his feet since he has touched the first of them. */
  private readonly targets = new Set<Unit>();

  /** Between two ticks he may fall past a small monster. */
  override onEffectApply({ app }: BuffEffectHandlerContext) {
    this.caster = app.getTarget();
    this.targets.clear();
    // A second application without a removal would otherwise leave two watches running.
    this.watch?.end();
    this.watch = new Errand(this).every(FRAME_MS, () => {
      if (this.caster.data?.getComp(KinematicSlot)?.falling) this.stampOnTheEnemy();
    });
  }

  override onEffectUnapply() {
    this.watch?.end();
  }

  private stampOnTheEnemy() {
    const { caster, targets } = this;
    const actor = actorOf(caster);
    const tag = caster.neutral === BattleNeutral.Neutral ? CollisionTags.CampMask : CollisionTags.OtherCampActor;
    const below: Unit[] = [];
    GameTools.queryCollideAliveUnits(below, actor.world.actors, actor.body, tag);
    // The holder must not count as ground under himself, or the set below would never be emptied.
    const others = below.filter((unit) => unit !== caster);
    const struck = others.filter((unit) => !targets.has(unit));
    // Checks run only during a fall, so units struck before a bounce become fair game again at the
    // first later check that finds nobody. Sliding from A onto B without a gap strikes B alone.
    if (others.length === 0) targets.clear();
    if (struck.length === 0) return;
    for (const unit of struck) targets.add(unit);
    caster.castSkill(STOMP, true, false);
    const cast = caster.skill.borrowCastObject();
    // The cast is handed its victims directly, so units that are still in the set from an earlier
    // check aren't passed again.
    cast?.onHit(true, struck);
    cast?.finish();
    actor.getComp(KinematicSlot)?.giveJumpBack();
    actor.inputs.getInput(ActorInputType.Jump).Jump();
  }
}
