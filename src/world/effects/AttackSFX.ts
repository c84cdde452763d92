import { UnitType } from "../../battle/battleTypes.ts";
import type { SkillCast } from "../../battle/skill/SkillCast.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { DB } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { Label } from "../../engine/skeleton/SkeletonFile.ts";
import { ActorInputType } from "../actor/ActorInput.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import { BattleUnitSlot, KinematicSlot } from "../actor/slots.ts";
import type { Body } from "../collision/Body.ts";
import { boundsOf } from "../collision/bounds.ts";
import { CollisionTags, kGroupTags } from "../collision/CollisionTags.ts";
import { GameTools } from "../kinematics/GameTools.ts";
import { MoveState } from "../kinematics/states.ts";
import { worldServices } from "../services.ts";
import type { World } from "../World.ts";
import type { FollowSFX } from "./FollowSFX.ts";

/** The player's own blows land a moment after their label, when his hero's figure has followed. */
const OWN_HIT_FRAMES = 2;

const found: MovingActor[] = [];

export interface AttackSpec {
  cast: SkillCast;
  /** Ends by its name only, rather than with its animation. */
  isLoop: boolean;
  /** Shown from the launch of the cast on. It outlasts what ends a cast. */
  isLaunch: boolean;
  /** Seconds from hit to hit, 0 for an effect that hits by its labels alone. */
  hitPeriod: number;
  /** Pulls those whom it touches. */
  isSuck: boolean;
  /** Told of the outline of every blow. */
  onBlow(outline: Body, caster: MovingActor | undefined): void;
}

/** The effect of a cast, which hits those whom it touches. */
export class AttackSFX {
  finished = false;
  follow?: FollowSFX = undefined;
  private readonly trigger?: PeriodTrigger;

  constructor(
    private readonly world: World,
    readonly sk: Skeleton,
    readonly spec: AttackSpec,
  ) {
    if (spec.hitPeriod > 0) {
      this.trigger = new PeriodTrigger(spec.hitPeriod);
      this.onHit();
    }
    sk.on("label", this.onLabel, this);
    sk.on("stopped", this.onStopped, this);
    sk.play(0, spec.isLoop);
  }

  get cast(): SkillCast {
    return this.spec.cast;
  }
  private get caster(): MovingActor | undefined {
    return this.cast.caster.data;
  }

  /** Whether nobody goes on with it: its time is over, its caster gone, or kept from casting. */
  get isOver(): boolean {
    const { sk, cast, spec } = this;
    if (sk.destroyed || (this.finished && !spec.isLoop)) return true;
    if (sk.isPaused && cast.caster.attackSFX !== sk) return true;
    if (!spec.isLaunch && cast.caster.state.checkStateCantCast()) return true;
    return cast.caster.isDestroyed() && cast.caster.type !== UnitType.Trap;
  }

  private onStopped() {
    this.finished = true;
  }

  private onLabel({ name, stringValue }: Label) {
    const row = DB.SkillClientJson.get(this.cast.skillID);
    if (name === "hit") {
      this.onHit(stringValue === "null" ? "" : stringValue);
      for (const sound of row?.hitEventSound ?? []) E.eventParam(Evt.SOUND_PLAY, this, sound);
    } else if (name === "VFXStart") {
      for (const sound of row?.VFXStartSound ?? []) E.eventParam(Evt.SOUND_PLAY, this, sound);
    }
  }

  // ---- whom it touches

  /** The outline of this name, or else that of the animation, where the effect is now. */
  private outline(name = ""): Body | undefined {
    const { path, animations } = this.sk.template;
    const file = path.slice(path.lastIndexOf("/") + 1, path.lastIndexOf("."));
    const outline = GameTools.getCollider(file, name || animations[0]?.name, this.sk.scaleX);
    if (!outline) return undefined;
    outline.x = this.sk.x;
    outline.y = this.sk.y;
    this.spec.onBlow(outline, this.caster);
    return outline;
  }

  onHit(colliderName?: string) {
    const isOwn = this.caster !== undefined && this.caster.typeID === worldServices.handCtrl?.handlerActor?.typeID;
    clock.onceFramesApart(isOwn ? OWN_HIT_FRAMES : 0, this, this.strike, colliderName);
  }

  private strike(colliderName?: string) {
    const outline = this.outline(colliderName);
    const units: Unit[] = [];
    const count = outline ? GameTools.queryCollideActors(found, this.world.actors, outline, CollisionTags.Actor) : 0;
    for (let i = 0; i < count; i++) {
      const unit = found[i].getComp(BattleUnitSlot)?.unit;
      if (unit) units.push(unit);
    }
    this.cast.onHit(true, units);
  }

  private onSuck() {
    const outline = this.outline();
    if (!outline) return;
    const tags = kGroupTags[this.cast.caster.targetCollTag];
    const count = GameTools.queryCollideActors(found, this.world.actors, outline, tags);
    if (count === 0) return;
    const { minX, maxX, minY, maxY } = boundsOf(outline);
    for (let i = 0; i < count; i++) {
      const input = found[i].inputs.getInput(ActorInputType.Suck);
      input.Suck((minX + maxX) / 2, (minY + maxY) / 2, GG.Setting.SUCK_MOVE_SPEED);
    }
  }

  // ---- a frame

  /** `dt` is in seconds. */
  tick(dt: number) {
    if (this.finished) return;
    this.turn();
    if (this.spec.isSuck) this.onSuck();
    if (this.trigger?.tick(dt).isTriggered) this.onHit();
  }

  /** Follows the way of a caster who shoots through the air. */
  private turn() {
    const { sk, caster } = this;
    const kinematic = caster?.getComp(KinematicSlot);
    const isFlying = kinematic?.moveState === MoveState.Dash || kinematic?.moveState === MoveState.ForceMove;
    sk.angle = isFlying ? kinematic.angle : 0;
    if (isFlying && caster) sk.scaleX = Math.abs(sk.scaleX) * caster.facing;
  }

  /** Hits no more, not even what has been on its way. */
  clear() {
    this.finished = true;
    clock.clearAll(this);
    this.sk.off("label", this.onLabel, this);
    this.sk.off("stopped", this.onStopped, this);
  }
}
