/*
 * Keeps the ruins of one secret world in step with the server, marks them on the map and sends
 * monsters to the one where the player stays. Server events change the shared `info`, from which
 * the list and the markers are brought up to date. Choosing a ruin directs the ship there and lets
 * `update` bring up monsters at intervals; choosing none stops that and kills those that came.
 * Monsters are counted for the ruin chosen at their creation, so the order in which the choice and
 * the guards change matters.
 */
import { Listening } from "../../../common/Listening.ts";
import { clamp } from "../../../common/MathUtil.ts";
import { BigWorld } from "../../../common/names/BigWorld.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { random } from "../../../common/random.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { BattleSharedComp } from "../../../modes/link/BattleSharedComp.ts";
import type { HistoricalRemainsInfo, SecretWorldInfo, SecretWorldPlayer } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BattleUnitSlot, BrainSlot } from "../../../world/actor/slots.ts";
import type { MapPoint } from "../../../world/map/records.ts";
import type { World } from "../../../world/World.ts";
import { WorldLayerType } from "../../../world/WorldType.ts";
import { MineItemView } from "./MineItemView.ts";

const { MonsterType, AIString } = BigWorld;

/** Monsters come up within this share of the way that a ship roams. */
const NEAR = 1 / 5;

/** A ruin and where it stands. */
export interface RemainsData {
  readonly groupId: number;
  /**
   * Replaced when news comes, while the object around it stays, because markers, windows and the
   * current choice hold on to it.
   */
  remainsInfo: HistoricalRemainsInfo;
  readonly remainsPoint: MapPoint;
}

/** The world that the ruins stand in. */
export interface RuinSea {
  readonly world: World;
  readonly battleShared: Pick<BattleSharedComp, "spawnSecretMonster">;
  /** Another player's ship. */
  getActorByPid(pid: number): Actor | undefined;
}

/**
 * Without a ship, or one without a brain, the order is silently dropped.
 */
const order = (ship: Actor | undefined, key: string, value: unknown) =>
  ship?.getComp(BrainSlot)?.ai?.setBlackboardValue(key, value);

/** A monster that belongs to a ruin, not to the waters between them. */
const isGuard = ({ type, monsterType }: Actor) =>
  type === ActorType.Monster && monsterType !== MonsterType.SecretMonster;

/** The ruins of a secret world: which of them the player has chosen, and the monsters that come there. */
export class RemainsMgr {
  remainsDatas: RemainsData[] = [];
  selectRemains?: RemainsData = undefined;
  /** By the ruin's uid. */
  readonly markers = new Map<number, MineItemView>();
  /**
   * By the ruin's uid, like the markers.
   */
  private readonly guards = new Map<number, Actor[]>();
  /** Seconds since the last monster. */
  private time = 0;
  private isSpawning = false;
  private isAsking = false;
  /**
   * The ruin and stop of the last request. Kept after success so that the same request isn't
   * repeated, and dropped after a failure so that it can be.
   */
  private lastAsked?: readonly [RemainsData, number] = undefined;
  private readonly listening = new Listening<RemainsMgr>(this)
    .on(BigWorld.Evt.SELECT_REMAINS, this.onSelectRemains)
    .on(BigWorld.Evt.REMAINS_OVER, this.onRemainsOver)
    .on(BigWorld.Evt.REFRESH_REMAINS, this.onRefresh)
    .on(BigWorld.Evt.PLAYER_INTO_WORLD, this.onPlayerInto)
    .on(BigWorld.Evt.OCCUPY_REMAINS, this.onOccupied)
    .on(BigWorld.Evt.LEAVE_REMAINS, this.onLeft)
    .on(Rezirevaro.Evt.ACTOR_CREATED, this.onActorCreate)
    .on(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, this.onActorDead);

  constructor(
    private readonly sea: RuinSea,
    /** The secret world. */
    private readonly cid: number,
    private readonly info: SecretWorldInfo,
  ) {
    // Has to come first, since the player's stop is looked up in the list that it fills.
    this.createView();
    // Whoever comes back to his stop is at home there at once.
    const held = info.playersInfo[clientPlayer()?.pid ?? 0]?.playerStopInfo.historicalRemainsId;
    const stop = this.remainsDatas.find(({ remainsInfo }) => remainsInfo.uid === held);
    if (stop) this.onSelectRemains(stop);
  }

  get remainsId(): number | undefined {
    return this.selectRemains?.remainsInfo.uid;
  }
  private get row(): Row<"historicalRemains"> | undefined {
    return DB.HistoricalRemainsJson.get(this.selectRemains?.remainsInfo.cid ?? 0);
  }

  /** Lists the ruins and marks those that have no marker yet. */
  private createView() {
    const { remainsPoints } = this.sea.world.records;
    this.remainsDatas = Object.entries(this.info.historicalRemainsInfos).flatMap(([group, ruins]) =>
      Object.values(ruins).flatMap((remainsInfo) => {
        // A ruin already listed keeps its object and gets the new info. One whose position has no
        // point on this map is left out through the empty array.
        const known = this.remainsDatas.find((each) => each.remainsInfo.uid === remainsInfo.uid);
        if (known) known.remainsInfo = remainsInfo;
        const remainsPoint = remainsPoints.find(({ id }) => id === remainsInfo.pos);
        return known ?? (remainsPoint ? { groupId: Number(group), remainsInfo, remainsPoint } : []);
      }),
    );
    for (const data of this.remainsDatas) {
      const { uid } = data.remainsInfo;
      // A marker already there is kept: it holds the same ruin object and so needs no second
      // filling.
      if (this.markers.has(uid)) continue;
      const marker = this.sea.world.getRoot(WorldLayerType.SceneUI).addChild(new MineItemView());
      marker.pos(data.remainsPoint.x, data.remainsPoint.y);
      marker.control.setData(data, this.cid, this.info);
      this.markers.set(uid, marker);
    }
  }

  // ---- the chosen one

  private onSelectRemains(data?: RemainsData) {
    // Comes before the early return, so choosing the same ruin again can resume the spawning
    // without killing its guards or resetting the timer.
    this.isSpawning = !!data;
    if (data && data.remainsInfo.uid === this.remainsId) return;
    // Must run before `selectRemains` changes, because it finds the guards through the ruin that
    // is still chosen.
    this.clearMonster();
    this.selectRemains = data;
    if (!data) return;
    const { x, y } = data.remainsPoint;
    const ship = this.sea.world.getActorToType(ActorType.Ship);
    // `row` already belongs to the new ruin here.
    order(ship, AIString.ShipActorAI, [x, y, this.row?.wanderRadius]);
  }

  /** `dt` is in seconds. */
  update(dt: number) {
    const { row } = this;
    if (!this.isSpawning || !row) return;
    // The call that brings a monster doesn't add its own time. With an interval of 2 and steps of
    // 1, three calls raise the time to 3, and the fourth spawns and starts again from 0.
    if (this.time <= row.interval) {
      this.time += dt;
      return;
    }
    this.time = 0;
    this.spawnMonster(row);
  }

  private spawnMonster({ groupId, wanderRadius }: Row<"historicalRemains">) {
    const { world, battleShared } = this.sea;
    if (!DB.SeedGroupJson.get(groupId)) return;
    const { id, x, y } = this.selectRemains!.remainsPoint;
    // Scatters around the ruin and stays within the level. With the middle at 1000, a radius of
    // 500 and a random number of 0.75, the offset is 0.5 * 500 / 5 = 50, which gives 1050.
    const near = (middle: number, size: number) => clamp(middle + (2 * random() - 1) * wanderRadius * NEAR, 0, size);
    const point = { id, x: near(x, world.level.width), y: near(y, world.level.height) };
    battleShared.spawnSecretMonster(point, groupId, MonsterType.RemainsMonster);
  }

  private clearMonster() {
    this.time = 0;
    const id = this.remainsId;
    const guards = (id !== undefined && this.guards.get(id)) || [];
    // Taken out before the killing. The handler for dead actors removes them from the listed
    // array, and doing so to the array walked below would skip every other guard.
    this.guards.delete(id!);
    for (const guard of guards) {
      const unit = guard.getComp(BattleUnitSlot)?.unit;
      // Each guard is its own killer.
      unit?.kill(unit);
    }
  }

  private onActorCreate(actor: Actor) {
    const id = this.remainsId;
    // What is created while no ruin is chosen, and monsters of the open waters, belong to no ruin.
    if (id !== undefined && isGuard(actor)) this.guards.set(id, [...(this.guards.get(id) ?? []), actor]);
  }
  private onActorDead(actor: Actor) {
    const guards = this.guards.get(this.remainsId ?? 0);
    if (guards?.includes(actor)) guards.splice(guards.indexOf(actor), 1);
  }

  // ---- what the server tells

  private onRemainsOver({ historicalRemainsId: uid, worldId }: { historicalRemainsId: number; worldId: number }) {
    this.markers.get(uid)?.destroy();
    this.markers.delete(uid);
    // Also removed from the shared info, or the next `createView` would list and mark the ruin
    // again.
    for (const ruins of Object.values(this.info.historicalRemainsInfos)) delete ruins[uid];
    this.clearMonster();
    // Once no more than `refreshNum` markers are left, the list is built anew. Without a row the
    // limit is -1, which no count reaches.
    const least = DB.SecretWorldJson.get(worldId)?.refreshNum ?? -1;
    if (this.markers.size <= least) this.createView();
  }

  private onRefresh({ historicalRemainsInfos }: Pick<SecretWorldInfo, "historicalRemainsInfos">) {
    // Replaces the record in the shared object, so that the windows opened from markers see it
    // too.
    this.info.historicalRemainsInfos = historicalRemainsInfos;
    this.createView();
  }

  private onPlayerInto(sailor: SecretWorldPlayer) {
    // A player already known keeps his entry, with the stop noted in it.
    this.info.playersInfo[sailor.pid] ??= sailor;
  }

  private onOccupied({ occupyPid, group, historicalRemainsId }: Record<string, number>) {
    this.tellShip(occupyPid, [group, historicalRemainsId]);
  }
  private onLeft({ occupyPid }: Record<string, number>) {
    this.tellShip(occupyPid);
  }
  private tellShip(pid: number, ruin?: number[]) {
    // The player's own ship is left out, as it gets its orders through `onSelectRemains`. Without
    // a ruin the order means leaving.
    if (pid !== clientPlayer()?.pid) order(this.sea.getActorByPid(pid), AIString.ShipOccupyOrLeave, ruin);
  }

  // ---- stops

  /** Whether all stops are taken, else the first free one. */
  remainsIsFull(data?: RemainsData): [full: boolean, free?: number] {
    if (!data) return [true];
    const { cid, stopInfo } = data.remainsInfo;
    const stops = DB.HistoricalRemainsJson.get(cid)?.stopNum ?? 0;
    // Entries beyond the table's number of stops don't count. With 3 stops, holders 7, 0, 9 give
    // [false, 1], while 7, 8, 9, 0 give [true]. An unknown ruin has no stops and so counts as
    // full.
    const free = stopInfo.slice(0, stops).findIndex(({ pid }) => !pid);
    return free < 0 ? [true] : [false, free];
  }

  /** The ship has found a free stop. One request at a time, and none twice. */
  async occupyRemains(data: RemainsData, slot: number) {
    const [ruin, place] = this.lastAsked ?? [];
    if (this.isAsking || (ruin === data && place === slot)) return;
    // Both are set before the first wait, so that further calls during the request are turned away
    // above.
    this.lastAsked = [data, slot];
    this.isAsking = true;
    const { secretWorld } = NetMgr.inst.rpc;
    const where = [this.cid, data.groupId, data.remainsInfo.uid] as const;
    try {
      if (await secretWorld.occupy(...where, slot)) {
        // The fresh info goes into the shared ruin before it is chosen, so it shows the stop as
        // taken.
        data.remainsInfo = await secretWorld.getHistoricalRemainsInfo(...where);
      }
      // The world may have ended while the server answered, and its ship must not get orders then.
      if (this.sea.world.running) this.onSelectRemains(data);
    } catch (reason) {
      this.lastAsked = undefined;
      tellRefusal(reason);
    } finally {
      this.isAsking = false;
    }
  }

  destroy() {
    // Ended first, so that no event refills what is emptied below. Without a choice, a late
    // `update` does nothing.
    this.listening.end();
    this.remainsDatas = [];
    this.selectRemains = undefined;
    this.markers.clear();
    this.guards.clear();
    this.isSpawning = false;
  }
}
