import type { SkillCast } from "../../battle/skill/SkillCast.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { GG } from "../../common/GameGlobal.ts";
import { clock } from "../../engine/Clock.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import type { Body } from "../collision/Body.ts";
import type { XY } from "../level/Ground.ts";
import type { Part } from "../Mode.ts";
import type { World } from "../World.ts";
import { AttackSFX } from "./AttackSFX.ts";
import { FollowSFX } from "./FollowSFX.ts";
import { SkeletonAsyncSet } from "./SkeletonAsyncSet.ts";
import { stampShakes } from "./shakeLabels.ts";

const later = (ms: number) => new Promise<void>((resolve) => clock.once(ms, {}, resolve));

/** An effect under a name. A name is used once: after its end it stays taken. */
interface Named<T> {
  /** There once its skeleton has loaded. */
  effect?: T;
  hasEnded: boolean;
}

/** Marks the name as ended, also one that hasn't been used. Gives the effect that it had. */
function endNamed<T>(all: Map<string, Named<T>>, name: string): T | undefined {
  const entry = all.get(name);
  if (!entry) all.set(name, { hasEnded: true });
  else if (!entry.hasEnded) {
    entry.hasEnded = true;
    return entry.effect;
  }
  return undefined;
}

/**
 * The effects of a world. All of them take a while to load; a point is read when its effect begins, and each frame for
 * those that follow.
 *
 * A facing of -1 mirrors, a delay and a life are in milliseconds.
 */
export class SFXMgrComp implements Part {
  readonly attackSFXs: AttackSFX[] = [];
  /** Told of the outline of every blow, where it strikes: for things that can be hit but don't fight. */
  readonly blowListeners = new Set<(outline: Body, caster: MovingActor | undefined) => void>();

  private readonly follows = new Set<FollowSFX>();
  private readonly buffs = new Map<string, Named<FollowSFX>>();
  private readonly loops = new Map<string, Named<AttackSFX>>();
  private readonly alpha = GG.Setting.ALL_SKEFFECT_ALPHA ?? 1;
  private readonly top: SkeletonAsyncSet;
  private readonly amongActors: SkeletonAsyncSet;
  private isPaused = false;

  constructor(private readonly world: World) {
    this.top = new SkeletonAsyncSet(world.topSFXSKPool);
    this.amongActors = new SkeletonAsyncSet(world.actorSFXSKPool);
  }

  /** The pool of effects that lie over everybody. */
  get skPool() {
    return this.top.pool;
  }

  // ---- for a moment

  playOnceSFX(
    url: string,
    point: Readonly<XY>,
    facing: number,
    scale: number,
    zOrder: number,
    delay = 0,
    done?: () => void,
  ) {
    return this.playOnceSFX_rotation(url, point, 0, facing, scale, zOrder, delay, done);
  }

  /** @param isAmongActors it lies in their layer, by its `zOrder` */
  async playOnceSFX_rotation(
    url: string,
    point: Readonly<XY>,
    rotation: number,
    facing: number,
    scale: number,
    zOrder: number,
    delay = 0,
    done?: () => void,
    isAmongActors = false,
  ) {
    const source = isAmongActors ? this.amongActors : this.top;
    const skeleton = await this.show(source, url, point, facing, scale, zOrder, delay);
    if (!skeleton) return;
    skeleton.angle = rotation;
    skeleton.on("stopped", () => {
      source.pool.free(skeleton);
      done?.();
    });
    skeleton.play(0);
  }

  async playLoopSFX(
    url: string,
    life: number,
    point: Readonly<XY>,
    facing: number,
    scale: number,
    zOrder: number,
    delay = 0,
  ) {
    const skeleton = await this.show(this.top, url, point, facing, scale, zOrder, delay);
    if (!skeleton) return;
    skeleton.play(0, true);
    await later(life);
    if (this.world.running) this.top.pool.free(skeleton);
  }

  /** Nothing if the file can't be had, or if the world has gone by then. */
  private async show(
    source: SkeletonAsyncSet,
    url: string,
    { x, y }: Readonly<XY>,
    facing: number,
    scale: number,
    zOrder: number,
    delay = 0,
  ): Promise<Skeleton | undefined> {
    if (delay > 0) await later(delay);
    if (!this.world.running) return undefined;
    const skeleton = await source.alloc(url);
    if (!skeleton) return undefined;
    skeleton.pos(x, y);
    skeleton.scale.set(facing * scale, scale);
    skeleton.angle = 0;
    skeleton.playbackRate = 1;
    skeleton.zIndex = zOrder;
    skeleton.alpha = this.alpha;
    return skeleton;
  }

  // ---- of casts

  /**
   * @param loopID the name of an effect that goes on until `endLoopAttackSFX`, or ""
   * @param hitPeriod seconds from hit to hit; with 0 the effect hits by its labels alone
   * @param shockScreenIds shakes of its labels "sing", "launch" and "hit"
   */
  async playAttackSFX(
    url: string,
    point: Readonly<XY>,
    facing: number,
    scale: number,
    zOrder: number,
    isFollowing: boolean,
    cast: SkillCast,
    loopID: string,
    hitPeriod: number,
    isSuck: boolean,
    unit: Unit,
    isLaunch: boolean,
    offsetX = 0,
    offsetY = 0,
    shockScreenIds: readonly number[] = [],
  ) {
    const isLoop = loopID !== "";
    if (isLoop && this.loops.has(loopID)) return;
    const entry: Named<AttackSFX> = { hasEnded: false };
    if (isLoop) this.loops.set(loopID, entry);
    const place = { x: point.x + offsetX, y: point.y + offsetY };
    const sk = await this.show(this.top, url, place, facing, scale, zOrder);
    if (!sk) return;
    if (entry.hasEnded) {
      this.skPool.free(sk);
      return;
    }
    stampShakes(sk.template, shockScreenIds);
    const { world, blowListeners } = this;
    const onBlow = (outline: Body, caster?: MovingActor) => {
      for (const listen of blowListeners) listen(outline, caster);
    };
    const effect = new AttackSFX(world, sk, { cast, isLoop, isLaunch, hitPeriod, isSuck, onBlow });
    entry.effect = effect;
    this.attackSFXs.push(effect);
    if (isFollowing) effect.follow = this.follow(sk, point, unit.data, offsetX, offsetY);
    unit.attackSFX = sk;
    sk.playbackRate = unit.data?.skeleton?.playbackRate ?? 1;
    if (this.isPaused) sk.pause();
  }

  endLoopAttackSFX(loopID: string) {
    const ended = endNamed(this.loops, loopID);
    if (ended) this.endAttacks((effect) => effect === ended);
  }

  /** Ends what an interrupted cast has begun. */
  removeAttackSFXByCastID(castID: number) {
    this.endAttacks(({ cast }) => cast.castID === castID);
  }

  private endAttacks(isOver: (effect: AttackSFX) => boolean) {
    const { attackSFXs } = this;
    let kept = 0;
    for (const effect of attackSFXs) {
      if (isOver(effect)) this.endAttack(effect);
      else attackSFXs[kept++] = effect;
    }
    attackSFXs.length = kept;
  }

  private endAttack(effect: AttackSFX) {
    effect.clear();
    if (effect.follow) this.follows.delete(effect.follow);
    this.skPool.free(effect.sk);
  }

  // ---- of buffs

  /** Stays with the unit until `endBuffSFX`. It is never mirrored. */
  async beginBuffSFX(
    id: string,
    url: string,
    point: Readonly<XY>,
    offsetY: number,
    scale: number,
    zOrder: number,
    unit: Unit,
  ) {
    if (this.buffs.has(id)) return;
    const entry: Named<FollowSFX> = { hasEnded: false };
    this.buffs.set(id, entry);
    const skeleton = await this.show(this.top, url, point, 1, scale, zOrder);
    if (!skeleton) return;
    if (entry.hasEnded) {
      this.skPool.free(skeleton);
      return;
    }
    skeleton.play(0, true);
    entry.effect = this.follow(skeleton, point, unit.data, 0, offsetY);
  }

  endBuffSFX(id: string) {
    const follow = endNamed(this.buffs, id);
    if (follow && this.follows.delete(follow)) this.skPool.free(follow.skeleton);
  }

  private follow(sk: Skeleton, point: Readonly<XY>, actor: MovingActor | undefined, x: number, y: number): FollowSFX {
    const follow = new FollowSFX(sk, point, actor, x, y);
    this.follows.add(follow);
    return follow;
  }

  // ---- a frame

  /** `dt` is in seconds. */
  update(dt: number) {
    if (this.isPaused) return;
    for (const follow of this.follows) follow.tick();
    this.endAttacks((effect) => effect.isOver);
    for (const effect of [...this.attackSFXs]) effect.tick(dt);
  }

  /** Holds the effects of casts, and all that follow somebody. */
  pauseSFX() {
    this.isPaused = true;
    for (const { sk } of this.attackSFXs) sk.pause();
  }

  resumeSFX() {
    this.isPaused = false;
    for (const { sk } of this.attackSFXs) sk.resume();
  }

  destroy() {
    this.top.clear();
    this.amongActors.clear();
    for (const effect of this.attackSFXs) effect.clear();
    this.attackSFXs.length = 0;
    this.follows.clear();
    this.buffs.clear();
    this.loops.clear();
    this.blowListeners.clear();
  }
}
