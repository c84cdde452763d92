import { distanceSQ } from "../../../common/MathUtil.ts";
import { BranchLineSubType, ChapterType } from "../../../common/names/Rezirevaro.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { MovingActor } from "../../actor/MovingActor.ts";
import type { Body } from "../../collision/Body.ts";
import { RelicAltarPoint } from "../../map/records.ts";
import type { Altars } from "../../offers.ts";
import type { World } from "../../World.ts";
import { MapObjects } from "../MapObjects.ts";
import { stageOf } from "../stage.ts";
import { Altar } from "./Altar.ts";

/** Counts for stages that ask for things to be gathered. */
const COLLECT = 1;

/** The altars of a world. The nearest one has the button. */
export class AltarMgr extends MapObjects<Altar> implements Altars {
  private triggerAltar?: Altar = undefined;
  private nextProductId = -1;
  private collected = 0;

  constructor(private readonly world: World) {
    super(() => world.records.altarPoints.map((point, i) => new Altar(world, this, point, i)));
    world.sfxMgr.blowListeners.add((outline, caster) => this.queryAttackCollider(caster, outline));
  }

  get altarAltars(): readonly Altar[] {
    return this.all;
  }

  override update(dt: number) {
    this.ensure();
    if (!this.world.pause) this.tick(dt);
  }

  private find(id: number): Altar | undefined {
    return this.all.find(({ point }) => point.id === id);
  }

  // ---- the button

  /** Gives an altar the button if no other one is nearer or at work. */
  takesButton(altar: Altar): boolean {
    const { triggerAltar: holder, world } = this;
    const hero = world.getMainHeroActor()!;
    const distance = ({ x, y }: Altar) => distanceSQ(hero.x, hero.y, x, y);
    if (holder && (holder.isBusy || distance(altar) >= distance(holder))) return false;
    holder?.closeHandTriggerBtn();
    this.triggerAltar = altar;
    return true;
  }

  leaveButton(altar: Altar) {
    if (this.triggerAltar === altar) this.triggerAltar = undefined;
  }

  // ---- asked by triggers and the rules of who is there, with the global ids of points

  changeAltarVisible(id: number, visible: boolean) {
    this.find(id)?.setAltarVisHandle(visible);
  }
  changeAltarInteractor(id: number, usable: boolean) {
    void this.find(id)?.setCollider(usable);
  }
  changeAltarCollsion(id: number, isBlocking: boolean) {
    this.find(id)?.setPlatform(isBlocking);
  }
  finishAltarTrigger(id: number) {
    void this.find(id)?.triggerAllAni();
  }

  /** Only the hero in the player's hand strikes things open. Answers whether he strikes any. */
  queryAttackCollider(caster: MovingActor | undefined, outline: Body): boolean {
    if (!caster || caster !== this.world.getMainHeroActor()) return false;
    let isStruck = false;
    for (const altar of this.all) isStruck = altar.queryAttackCollider(outline) || isStruck;
    return isStruck;
  }

  // ---- what altars bring

  async drawReward({ cfg, x, y }: Altar) {
    if (!cfg?.lootId) return;
    const [dx = 0, dy = 0] = cfg.posOffset;
    const reward = await NetMgr.inst.rpc.storyInstance.loot(cfg.lootId).catch(() => null);
    this.world.dropMgr.dropReward(reward, x + dx, y + dy);
  }

  createOneProduceAltar(altarId: number, x: number, y: number, mapIndex: number): Altar {
    const point = new RelicAltarPoint(this.nextProductId--, altarId, x, y, mapIndex, false);
    const altar = new Altar(this.world, this, point, this.all.length);
    this.all.push(altar);
    return altar;
  }

  setTempNum(type: number) {
    if (type === COLLECT) this.collected++;
  }
  clearTemp() {
    this.collected = 0;
  }

  /** How many are used up: in this world for daily stages and where things are gathered, else in the whole run. */
  getOpenAltarBoxNum(): number {
    const stage = stageOf(this.world);
    const { type, subType = "" } = stage?.levelDirector.chapterCFG ?? {};
    const isGathering = Number.parseInt(subType, 10) === BranchLineSubType.collection;
    if (isGathering || type === ChapterType.DailyAction) return this.collected;
    const opened = clientPlayer()?.storyInstance.instanceAltar ?? {};
    const maps = this.world.level.mapInstances.map(({ instanceCFG }) => instanceCFG?.id ?? stage?.instanceCFG.id ?? 0);
    return [...new Set(maps)].reduce((sum, id) => sum + Object.keys(opened[id] ?? {}).length, 0);
  }
}
