/*
 * Runs the ship's stay in a world shared with other players. On begin it fills the spawn areas
 * with monsters and asks the server to let the ship in; the answer supplies the players' data and
 * the remains manager. Positions are exchanged only once both that answer and the ship exist, and
 * the replies spawn other ships or steer those already there. Deaths shrink the monster set of an
 * area, and the frame step refills it after a pause. Entering, position updates, rewards and
 * sailing check after their waits that the world still runs.
 */
import type { Unit } from "../../../battle/unit/Unit.ts";
import { E } from "../../../common/E.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { clamp } from "../../../common/MathUtil.ts";
import { BigWorld } from "../../../common/names/BigWorld.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { PeriodTrigger } from "../../../common/PeriodTrigger.ts";
import { random } from "../../../common/random.ts";
import { DB } from "../../../config/DB.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { SecretWorldInfo } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask } from "../../../ui/refusal.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BrainSlot } from "../../../world/actor/slots.ts";
import type { SpawnMonsterArea } from "../../../world/map/records.ts";
import type { SwitchWorldEvent } from "../../../world/SwitchWorldEvent.ts";
import type { World } from "../../../world/World.ts";
import { SkyComp } from "../sky/SkyComp.ts";
import { RemainsMgr } from "./RemainsMgr.ts";

const { MonsterType, AIString } = BigWorld;

const POSITION_SECONDS = 5;
/** An area is empty so long before monsters come again. */
const REFILL_SECONDS = 10;
const MONSTERS = 10999;
/** Sizes of other ships, of one as strong as the player's and at most. */
const [SMALLEST, LARGEST] = [0.3, 0.8];

/** A secret world: all players' ships sail there between ruins and monsters. */
export class SecretWorldComp extends SkyComp {
  protected readonly placeKey = "LastSecretWorldPos";
  remainsMgr?: RemainsMgr = undefined;
  private readonly cid: number;
  private info?: SecretWorldInfo = undefined;
  private readonly positionClock = new PeriodTrigger(POSITION_SECONDS);
  /** Living monsters by their areas, and the seconds for which an area has been empty. */
  private readonly monsters = new Map<number, Set<Actor>>();
  /**
   * An area has an entry only from the death of its last monster until it is filled again.
   */
  private readonly empty = new Map<number, number>();

  constructor(world: World, request: SwitchWorldEvent) {
    super(world, request);
    this.cid = request.chapterID;
  }

  /**
   * The listeners go on before the base class begins and before the first fill, so that creations
   * raised during either are heard. A monster missed here would not be in its area's set, and its
   * death would bring no reward.
   */
  override begin() {
    this.listening
      .on(Rezirevaro.Evt.ACTOR_CREATED, (actor) => this.onActorCreate(actor))
      .on(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, (actor, killer) => void this.onDead(actor, killer));
    super.begin();
    for (const area of this.world.records.spawnMonsterAreas) this.fill(area);
    void this.enter();
  }

  /**
   * A refused request leaves info and remainsMgr undefined, and updatePos then returns early. The
   * call at the end covers the case that the ship was ready before the answer came.
   */
  private async enter() {
    const asked = await ask(NetMgr.inst.rpc.secretWorld.intoWorld(this.cid));
    if (!asked || !this.world.running) return;
    this.info = asked.answer;
    this.remainsMgr = new RemainsMgr(this, this.cid, asked.answer);
    void this.updatePos();
  }

  protected get signs() {
    return this.remainsMgr?.markers.values() ?? [];
  }

  /** The server mostly answers before the ship is drawn. */
  protected override onShipReady(actor: Actor) {
    super.onShipReady(actor);
    void this.updatePos();
  }

  // ---- other players

  getActorByPid(pid: number): Actor | undefined {
    return this.world.actors.find((actor) => actor.type === ActorType.OtherShip && actor.pid === pid);
  }

  /** Tells where the ship is, and learns where all others are. */
  private async updatePos() {
    const { ship, info } = this;
    if (!ship || !info) return;
    const { x, y } = ship;
    LocalStorageMgr.inst.setJSON(this.placeKey, { x, y });
    const places = await NetMgr.inst.rpc.secretWorld.position({ x, y, z: 0 }).catch(() => ({}));
    if (!this.world.running) return;
    // The keys of the reply are strings, hence the conversion to a number. A failed request gives
    // an empty object, so nothing moves until the next round. A ship that is already there gets a
    // new goal through its brain instead of being set down at the place; a new one is spawned only
    // for a pid listed in playersInfo, and not for the player himself.
    for (const [id, place] of Object.entries(places)) {
      const pid = Number(id);
      const other = this.getActorByPid(pid);
      const sailor = info.playersInfo[pid];
      if (other) other.getComp(BrainSlot)?.ai?.setBlackboardValue(AIString.OtherShipMove, [place.x, place.y]);
      else if (sailor && pid !== clientPlayer()?.pid) {
        this.battleShared.spawnOtherShip(pid, place, sailor.playerInfo.home.level);
      }
    }
  }

  /**
   * Another ship is sized by its fight score relative to the player's. With scores of 50 against
   * 100 and a table scale of 1 it gets 0.5; an equal score gives 1, which is cut to 0.8, and an
   * unknown player counts as 0 and gets 0.3. An own score of 0 is replaced by 1 to avoid dividing
   * by zero.
   */
  private onActorCreate(actor: Actor) {
    const { type, pid, areaID, monsterType } = actor;
    if (type === ActorType.OtherShip && pid !== undefined) {
      const strength = this.info?.playersInfo[pid]?.playerInfo.fightScore ?? 0;
      const own = clientPlayer()?.fightScore || 1;
      const scale = DB.ShipJson.get(actor.typeID)?.scale ?? 1;
      actor.look.scale = clamp((strength * scale) / own, SMALLEST, LARGEST);
    }
    if (monsterType === MonsterType.SecretMonster && areaID !== undefined) this.monsters.get(areaID)?.add(actor);
  }

  // ---- monsters

  private fill({ id, left, right, top, bottom, monsterNum }: SpawnMonsterArea) {
    // The set must be there before the spawning starts, because onActorCreate adds a monster only
    // to a set that it finds.
    this.monsters.set(id, new Set());
    for (let i = 0; i < monsterNum; i++) {
      // With left 100, right 300 and a random value of 0.25, x becomes 150.
      const point = { id, x: left + random() * (right - left), y: top + random() * (bottom - top) };
      this.battleShared.spawnSecretMonster(point, MONSTERS, MonsterType.SecretMonster, id);
    }
  }

  private async onDead(actor: Actor, killer?: Unit) {
    // The place is read before the wait, so the reward drops where the monster died.
    const { areaID, x, y } = actor;
    const pack = actor.monsterType === MonsterType.SecretMonster ? this.monsters.get(areaID!) : undefined;
    // Deleting doubles as the test for a first death: an actor that isn't in the set, or is
    // reported twice, earns nothing.
    if (!pack?.delete(actor)) return;
    if (pack.size === 0) this.empty.set(areaID!, 0);
    const finds = await NetMgr.inst.rpc.secretWorld.giveLoiteringReward(false).catch(() => null);
    if (this.world.running) this.world.dropMgr.dropReward(finds, x, y, { killer }, false);
  }

  // ---- a frame

  protected pass(dt: number) {
    this.remainsMgr?.update(dt);
    // The loop may change the map as it goes: setting an existing key doesn't bring it round
    // again, and the current entry may be deleted. With frames of 0.5 seconds an area is refilled
    // in the twentieth.
    for (const [id, seconds] of this.empty) {
      this.empty.set(id, seconds + dt);
      if (seconds + dt < REFILL_SECONDS) continue;
      this.empty.delete(id);
      this.fill(this.world.records.spawnMonsterAreas.find((area) => area.id === id)!);
    }
    if (this.positionClock.tick(dt).isTriggered) void this.updatePos();
  }

  /** Whoever sails away from his ruin gives his stop back first. */
  protected override async sailTo(x: number, y: number) {
    await this.leaveRuin(x, y);
    // The ship sails even if the server refused to free the stop.
    if (this.world.running) super.sailTo(x, y);
  }

  private async leaveRuin(x: number, y: number) {
    const ruin = this.remainsMgr?.selectRemains;
    if (!ruin) return;
    const { remainsInfo, remainsPoint, groupId } = ruin;
    const radius = DB.HistoricalRemainsJson.get(remainsInfo.cid)?.wanderRadius ?? 0;
    // What counts is the goal, not where the ship is now. With a radius of 500, a goal 300 across
    // and 400 down from the ruin is still within it, and the stop is kept.
    if (Math.hypot(x - remainsPoint.x, y - remainsPoint.y) <= radius) return;
    // The server knows a stop by its index in stopInfo. Without one of his own the player has
    // nothing to give back.
    const stop = remainsInfo.stopInfo.findIndex(({ pid }) => pid === clientPlayer()?.pid);
    if (stop < 0) return;
    const asked = await ask(NetMgr.inst.rpc.secretWorld.leave(this.cid, groupId, remainsInfo.uid, stop));
    // Sent without a ruin, this event clears the selection.
    if (asked) E.event(BigWorld.Evt.SELECT_REMAINS, this);
  }

  override destroy() {
    super.destroy();
    this.remainsMgr?.destroy();
  }
}
