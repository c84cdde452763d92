/*
 * Runs one projectile from launch to removal: it moves a flight, keeps a collision body and a
 * skeleton on it, and reports hits to the skill cast. Each update ages and moves the shot, then
 * looks for contacts, which may change its course, strike, let children fly or finish it. The look
 * loads in the background, so the shot already flies and collides before it can be seen. Finishing
 * runs the closing effects once, while destroying is a separate step that gives back the skeleton,
 * timers and sound.
 */
import type { SkillCast } from "../../battle/skill/SkillCast.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { SoundMgr } from "../../common/SoundMgr.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { clock } from "../../engine/Clock.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import type { Facing } from "../../world/Consts.ts";
import type { Body } from "../../world/collision/Body.ts";
import { CollisionTags } from "../../world/collision/CollisionTags.ts";
import { createColliderBox } from "../../world/collision/createColliderBox.ts";
import { Polygon } from "../../world/collision/Polygon.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import type { World } from "../../world/World.ts";
import { skillEffect } from "../show/skillEffect.ts";
import { Flight } from "./Flight.ts";
import type { ProjectileParams } from "./ProjectileParams.ts";
import type { Projectiles } from "./Projectiles.ts";

const SIZE = 30;
/** Children of children and so on. */
const MOST_GENERATIONS = 4;
/** So far outside the map nobody misses it. */
const OUTSIDE = 2000;
/** Phase bit of skills that answer each hit with a volley. */
const VOLLEY_ON_HIT = 4;

/** What the numbers in `tags` and `destroyTags` look for. */
const TARGET_KINDS: Record<number, number> = {
  1: CollisionTags.OtherCampActor,
  2: CollisionTags.SelfCampActor,
  3: CollisionTags.Platform,
  4: CollisionTags.ProjectileOtherCamp,
  5: CollisionTags.Wall,
};
/**
 * Combines kinds into one mask: 1 and 3 give OtherCampActor | Platform. A kind missing from the
 * table adds nothing.
 */
const flagsOf = (kinds: readonly number[]) => kinds.reduce((flags, kind) => flags | (TARGET_KINDS[kind] ?? 0), 0);

/** When its cast hits. */
enum HitKind {
  Ground = 1,
  Actor = 2,
  End = 3,
}

/**
 * Children are made by spreading their parent's shot, so they share its cast and params, while
 * cfg, place, angle, facing and generation are replaced.
 */
export interface Shot {
  cast: SkillCast;
  cfg: Row<"projectile">;
  params: ProjectileParams;
  x: number;
  y: number;
  /** Degrees. */
  angle: number;
  facing: Facing;
  generation?: number;
}

/** Something that a skill has let fly. It hits through its cast, which chooses the targets and rolls the damage. */
export class Projectile {
  readonly flight: Flight;
  /**
   * Replaced when the skeleton's own shape has loaded, so read it afresh instead of holding on to
   * it.
   */
  body: Body;
  isFinished = false;
  private readonly caster: Actor;
  private readonly tags: number;
  private readonly endTags: number;
  private skeleton?: Skeleton;
  private loopSound?: number;
  /** Seconds in the air. */
  private age = 0;
  private contacts = 0;
  /**
   * The age, in seconds, from which the next strike counts.
   */
  private nextHit = 0;
  /** Who is touched at the moment. */
  private readonly touched = new Set<Body>();
  private hasKnocked = false;
  private isGone = false;

  constructor(
    private readonly world: World,
    private readonly others: Projectiles,
    private readonly shot: Shot,
  ) {
    const { cast, cfg, params, x, y, facing, angle } = shot;
    this.caster = cast.caster.data as Actor;
    this.flight = new Flight(cfg, params, cast.caster, x, y, facing, angle);
    this.tags = flagsOf(cfg.tags);
    this.endTags = flagsOf(cfg.destroyTags);
    // This box serves until a polygon is loaded, and for good if there is no flyVFX or no shape
    // for it.
    this.body = this.dress(createColliderBox(x, y, SIZE, SIZE, 0.5, 0.5));
    if (cfg.flyVFX) void this.load();
  }

  private dress<B extends Body>(body: B): B {
    // Carries the caster's camp bits, so the body can be told apart by side.
    body.tag = CollisionTags.Projectile | (this.caster.body.tag & CollisionTags.CampMask);
    body.data = this.caster;
    return body;
  }

  // ---- its look

  private async load() {
    const { world, shot } = this;
    const { cfg, facing, angle } = shot;
    const pool = world.topSFXSKPool;
    const skeleton = await pool.alloc(skillEffect(cfg.flyVFX));
    if (!skeleton) return;
    // The projectile may have been destroyed, or the world stopped, during the wait. The skeleton
    // then goes straight back to the pool, as destroy had none to free.
    if (this.isGone || !world.running) return pool.free(skeleton);
    this.skeleton = skeleton;
    const scale = cfg.projectileScale || 1;
    skeleton.scale.set(scale);
    skeleton.zIndex = this.zOrder;
    skeleton.play(0, true);
    // The bare file name: "a/b/ball.sk" gives "ball".
    const name = cfg.flyVFX.slice(cfg.flyVFX.lastIndexOf("/") + 1, cfg.flyVFX.lastIndexOf("."));
    const shape = GameTools.getCollider(name, skeleton.template.animations[0].name, scale);
    if (shape) this.body = this.dress(new Polygon(this.flight.x, this.flight.y, shape._init_points));
    this.place(facing * angle * (Math.PI / 180));
    SoundMgr.ins.onPlay(cfg.spawnSFX);
    [this.loopSound] = SoundMgr.ins.onPlay(cfg.loopSFX);
  }

  private get zOrder(): number {
    return GameTools.getActorSFXZOrder(this.caster);
  }

  /** @param direction of its flight in radians; nothing while it stands */
  private place(direction?: number) {
    const { flight, body, skeleton, shot } = this;
    body.x = flight.x;
    body.y = flight.y;
    // Standing still leaves the last rotation alone. The starting box never turns, only a polygon
    // does.
    const isTurned = shot.cfg.canRotate && direction !== undefined;
    if (isTurned && body instanceof Polygon) body.angle = direction;
    if (!skeleton) return;
    skeleton.pos(flight.x, flight.y);
    if (isTurned) skeleton.rotation = direction;
    // Taking the absolute value first keeps repeated calls from flipping it back and forth; a velX
    // of 0 counts as flying right.
    if (shot.cfg.canMirror) skeleton.scaleY = Math.abs(skeleton.scaleY) * (Math.sign(flight.velX) || 1);
  }

  private playOnce(file: string, scale = 1) {
    if (!file) return;
    const { world, flight, caster } = this;
    const at = { x: flight.x, y: flight.y };
    const url = skillEffect(file);
    world.sfxMgr.playOnceSFX(url, at, flight.facing, caster.scale * (scale || 1), this.zOrder);
  }

  // ---- flight

  update(dt: number) {
    if (this.isFinished) return;
    const { flight, shot } = this;
    const { cfg } = shot;
    const { x, y } = flight;
    this.age += dt;
    flight.move(dt);
    const isMoving = flight.x !== x || flight.y !== y;
    this.place(isMoving ? Math.atan2(flight.y - y, flight.x - x) : undefined);
    // The first rock or box in its way takes it as a blow.
    this.hasKnocked ||= this.world.altarMgr.queryAttackCollider(this.caster, this.body);
    // Life is in milliseconds and age in seconds, so 1500 ends the flight at 1.5. A life of 0 sets
    // no limit.
    if ((cfg.life && this.age >= cfg.life / 1000) || this.isOutside) this.isFinished = true;
    else if (cfg.flyCollide) this.testContacts();
    if (this.isFinished) this.end();
  }

  private get isOutside(): boolean {
    const { rect } = this.world.level;
    const { x, y } = this.flight;
    return x < rect.x - OUTSIDE || x > rect.right + OUTSIDE || y < rect.y - OUTSIDE || y > rect.bottom + OUTSIDE;
  }

  private testContacts() {
    const { others, endTags, tags } = this;
    const { camp } = this.shot.cast.caster;
    // Ending contacts come first: such a touch finishes the flight without a strike, even if the
    // same body also matches `tags`.
    if (others.find(this, endTags, camp)) {
      this.isFinished = true;
      return;
    }
    const bodies = others.find(this, tags, camp);
    if (bodies) this.touch(bodies);
    else this.touched.clear();
  }

  /** Who stays in touch is hit again only by projectiles that may. */
  private touch(bodies: readonly Body[]) {
    const { cfg } = this.shot;
    const isNew = bodies.some((body) => !this.touched.has(body));
    if (!isNew) return;
    // With canRehit nobody is remembered, so every update in contact counts as a new one, and
    // castCD and collideNum set the limits.
    if (!cfg.canRehit) for (const body of bodies) this.touched.add(body);
    this.contacts++;
    // The first body decides for the whole group whether this is an actor or ground.
    if (bodies[0].tag & CollisionTags.Actor) this.flight.meetActor(cfg.collideRoleSpeedChange);
    else this.flight.meetGround(cfg.collidePlatformSpeedChange);
    // Counts contacts and not bodies: two enemies touched at once use up one of collideNum. With 0
    // there is no limit.
    if (cfg.collideNum && this.contacts >= cfg.collideNum) this.isFinished = true;
    this.playOnce(cfg.collideVFX, cfg.collideVFXScale);
    if (cfg.collideDelay) clock.once(cfg.collideDelay, this, this.strike, bodies);
    else this.strike(bodies);
  }

  // ---- hits

  private strike(bodies: readonly Body[]) {
    // With a castCD of 500, a strike at age 1.2 blocks others until 1.7. A blocked contact has
    // still been counted and has still changed the flight.
    if (this.isGone || this.age < this.nextHit) return;
    const { cfg } = this.shot;
    const isActor = (bodies[0].tag & CollisionTags.Actor) !== 0;
    if (cfg.castTypes.includes(isActor ? HitKind.Actor : HitKind.Ground)) {
      // Ground hits pass no actors, yet the cast still learns where they happened.
      this.hit(isActor ? bodies.map(({ data }) => data as Actor) : []);
      this.playOnce(cfg.castHitVFX, cfg.castHitVFXScale);
    }
    this.burst();
    this.nextHit = this.age + cfg.castCD / 1000;
  }

  private hit(actors: readonly Actor[]) {
    const { cast } = this.shot;
    const units = actors.flatMap((actor) => (actor.getComp(BattleUnitSlot)?.unit as Unit | undefined) ?? []);
    const phases = DB.SkillClientJson.get(cast.skillID)?.projectilePhase ?? 0;
    cast.onHit(true, units, !(phases & VOLLEY_ON_HIT), this.flight.x, this.flight.y);
  }

  /** Children fly on from here, spread like a fan. */
  private burst() {
    const { shot, flight } = this;
    // Only a list of exactly four numbers lets children fly; the third is not read here.
    const [id, count, , range] = shot.cfg.collideTrigger;
    const cfg = shot.cfg.collideTrigger.length === 4 ? DB.ProjectileJson.get(id) : undefined;
    const generation = (shot.generation ?? 0) + 1;
    // Without this limit, a row that triggers itself could multiply endlessly.
    if (!cfg || generation > MOST_GENERATIONS) return;
    for (let i = 0; i < count; i++) {
      // Three children over a range of 60 get -30, 0 and 30. A single child gets 0, which also
      // avoids dividing by zero.
      const angle = count > 1 ? -range / 2 + (range / (count - 1)) * i : 0;
      this.others.fire({ ...shot, cfg, x: flight.x, y: flight.y, angle, facing: flight.facing, generation });
    }
  }

  private end() {
    const { shot, flight, world, caster } = this;
    const { cfg, cast } = shot;
    if (cfg.castTypes.includes(HitKind.End)) {
      // Takes every actor that overlaps the body at the end, whatever its camp; no filter is
      // applied here.
      this.hit(world.actors.filter((actor) => this.body.collides(actor.body)));
    }
    this.playOnce(cfg.destroyVFX, cfg.destroyVFXScale);
    if (cfg.destroyLoopVFX && cfg.deadTime) {
      const url = skillEffect(cfg.destroyLoopVFX);
      world.sfxMgr.playLoopSFX(
        url,
        cfg.deadTime,
        { x: flight.x, y: flight.y },
        flight.facing,
        caster.scale,
        this.zOrder,
      );
    }
    for (const id of cfg.destoryCastSkillID) {
      cast.caster.castSkill(id, true, false, cast.level, flight.x, flight.y);
    }
  }

  destroy() {
    // Set so that a load still under way, or a late strike, sees that the projectile is gone.
    this.isGone = true;
    // Drops strikes still waiting for their collideDelay.
    clock.clearAll(this);
    if (this.skeleton) this.world.topSFXSKPool.free(this.skeleton);
    this.skeleton = undefined;
    if (this.loopSound !== undefined) E.eventParam(Evt.SOUND_STOP, this, this.shot.cfg.loopSFX, this.loopSound);
  }
}
