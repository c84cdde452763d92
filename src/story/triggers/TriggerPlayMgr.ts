import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Guide } from "../../common/names/Guide.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { host } from "../../engine/Host.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { InstanceBattleComp } from "../../modes/chapter/InstanceBattleComp.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { makeGlobalID } from "../../world/level/mapObjects.ts";
import type { FilmBars, Triggers } from "../../world/offers.ts";
import { Rect } from "../../world/Rect.ts";
import { worldServices } from "../../world/services.ts";
import type { World } from "../../world/World.ts";
import { conditions } from "./conditions.ts";
import { DoneTriggers } from "./DoneTriggers.ts";
import { KillCounters } from "./KillCounters.ts";
import * as opening from "./opening.ts";
import type { RecordPointInfo } from "./RecordPoints.ts";
import { initRecordPointArea, isInRecordPointArea } from "./RecordPoints.ts";
import { showHands } from "./showHands.ts";
import { TriggerData } from "./TriggerData.ts";
import type { TriggerEventBase, TriggerInitData } from "./TriggerEventBase.ts";
import { TriggerRegisterMgr } from "./TriggerRegisterMgr.ts";
import { TriggerEventNameEnum, TriggerPlayTypeEnum } from "./triggerTypes.ts";

const { Min, Max, MapCoord, ActorGroupDead, ActorDead, EnterMap, TriggerFinish } = TriggerPlayTypeEnum;

/** Cells that hold an action: a number, a text, a list or an object that isn't empty. */
const isFilled = (value: unknown) =>
  typeof value === "object" && value ? Object.keys(value).length > 0 : typeof value !== "boolean" && !!value;

/** Plays the triggers of a stage: each waits for something to happen, and then does what its row says. */
export class TriggerPlayMgr implements Triggers {
  private static _inst?: TriggerPlayMgr;
  static get inst(): TriggerPlayMgr {
    return (TriggerPlayMgr._inst ??= new TriggerPlayMgr());
  }

  /** By what they wait for, in the order of the stage. */
  readonly triggerDic = new Map<TriggerPlayTypeEnum, TriggerData[]>();
  insBatComp?: InstanceBattleComp = undefined;
  kills?: KillCounters = undefined;
  /** Conditions are tested only while the player sees the stage. */
  isActive = false;
  /** The film that a trigger has begun. */
  movieModeUI?: FilmBars = undefined;
  battleHeroData: readonly number[] = [];
  /** Full screens that were closed since the last pass. */
  closedScreens: string[] = [];
  /** By global id. */
  recordPointAreaInfos = new Map<number, RecordPointInfo>();
  private readonly done = new DoneTriggers();
  private isPassing = false;
  private continuesOpening = false;
  /** What has failed in this stage, so that it is told once. */
  private readonly faults = new Set<string>();

  private constructor() {
    host.publish("triggerMgr", this);
    E.on(Guide.Evt.CLOSE_OTHER_VIEW, this, this.onUICloseHandler);
  }

  get world(): World | undefined {
    return this.insBatComp?.world;
  }
  /** Those that are done in this stage, in their order. */
  get curTriggerList(): readonly number[] {
    return this.done.ids;
  }

  private onUICloseHandler(screen: string) {
    this.closedScreens.push(screen);
  }

  // ---- a stage begins and ends

  regTrigger(mode: InstanceBattleComp) {
    this.endStage();
    const { world, levelDirector } = mode;
    this.insBatComp = mode;
    this.kills = new KillCounters(mode);
    world.part({ destroy: () => this.insBatComp === mode && this.endStage() });
    for (let kind: number = Min; kind < Max; kind++) this.triggerDic.set(kind, []);
    const { forGood } = this.done;
    for (const { index, instanceCFG } of world.level.mapInstances) {
      const { id: mapId, trigger } = instanceCFG ?? mode.instanceCFG;
      for (const id of trigger) {
        if (!forGood.includes(id)) this.register(id, { mapIndex: index, chapterId: levelDirector.chapterID, mapId });
      }
      if (!instanceCFG) break;
    }
    this.continuesOpening = clientPlayer()?.guide.file === opening.NAMED;
    if (this.continuesOpening) this.setFileData_skip_name(opening.BEFORE_NAME.join("|"));
    this.recordPointAreaInfos = initRecordPointArea(mode);
  }

  private endStage() {
    this.isActive = this.isPassing = this.continuesOpening = false;
    this.movieModeUI?.onClose();
    showHands(true);
    this.insBatComp = this.kills = this.movieModeUI = undefined;
    this.triggerDic.clear();
    this.done.ids.length = 0;
    this.closedScreens = [];
    this.recordPointAreaInfos.clear();
    this.faults.clear();
    worldServices.npcChat?.clearChattedIds?.();
  }

  private register(id: number, where: Omit<TriggerInitData, "endTime">) {
    const row = DB.TriggerJson.get(id);
    const triggers = row && this.triggerDic.get(row.type);
    if (!triggers) {
      console.warn(row ? `Trigger ${id} waits for nothing known: ${row.type}` : `undefined trigger id:  ${id}`);
      return;
    }
    const area = row.type === MapCoord ? this.drawTriggerArea(row, where.mapIndex) : undefined;
    // It would never fire, and what it holds back would stay so.
    if (row.type === MapCoord && !area) return;
    const data = { ...where, endTime: row.endTime };
    const trigger = new TriggerData(row, data, area, (done) => this.done.add(done));
    trigger.triggerClzs = this.createTriggerClz(row, data);
    triggers.push(trigger);
  }

  /** Actions in the order of their columns. */
  createTriggerClz(row: Row<"trigger">, data: TriggerInitData): TriggerEventBase[] {
    return Object.entries(row).flatMap(([column, value]) => {
      const Action = isFilled(value) ? TriggerRegisterMgr.ofColumn(column) : undefined;
      if (!Action) return [];
      const action = new Action(row, { ...data }, this.insBatComp!);
      return this.attempt(action, () => action.init()) ? [action] : [];
    });
  }

  /** One action that fails doesn't hold up the others, nor the stage. */
  private attempt(action: TriggerEventBase, run: () => void | Promise<void>): boolean {
    const report = (error: unknown) => {
      const name = `Trigger ${action.triggerCfg.id}: ${action.constructor.name}`;
      if (!this.faults.has(name)) console.error(`${name} has failed:`, error);
      this.faults.add(name);
    };
    try {
      run()?.catch(report);
      return true;
    } catch (error) {
      report(error);
      return false;
    }
  }

  // ---- areas

  /** The area of a trigger in the world. */
  drawTriggerArea({ id, seedType }: Row<"trigger">, mapIndex: number): Rect | undefined {
    const { records, level } = this.world!;
    if (seedType.length > 1) {
      const { x, y } = level.mapOfIndex(mapIndex)!;
      const [x1, y1, x2, y2] = seedType.map(Number);
      return new Rect(x + Math.min(x1, x2), y + Math.min(y1, y2), x + Math.max(x1, x2), y + Math.max(y1, y2));
    }
    const area = records.triggerEventAreas.get(makeGlobalID(mapIndex, Number(seedType[0])));
    if (area) return new Rect(area.left, area.top, area.right, area.bottom);
    console.error(`cant find triggerArea  triggerId:${id}    areaId:${seedType[0]}`);
    return undefined;
  }

  /** Whoever isn't in an area arms those again that may fire more than once. */
  isInTriggerArea({ x, y }: { x: number; y: number }, { area }: TriggerData): boolean {
    if (area!.contain(x, y)) return true;
    for (const trigger of this.triggerDic.get(MapCoord)!) {
      const { isTriggered, triggerCFG, triggerInitData } = trigger;
      if (isTriggered && !triggerCFG.isOnce && triggerInitData.endTime <= 0) trigger.arm();
    }
    return false;
  }

  // ---- each frame

  update() {
    const hero = this.insBatComp?.battleShared.focusHero;
    if (hero) isInRecordPointArea(this.recordPointAreaInfos, hero);
    if (this.isPassing) return;
    if (this.continuesOpening) this.continueOpening();
    else this.checkTrigger();
  }

  private continueOpening() {
    this.continuesOpening = false;
    this.triggerEventFromOutSide(opening.FROM_NAME);
    const { typeID, x, y } = opening.WAITING_ACTOR;
    for (const actor of this.world?.actors ?? []) if (actor.typeID === typeID) actor.setPositionForce(x, y);
  }

  /** Fires those whose condition holds. @param forced these kinds alone, also before the player sees the stage */
  checkTrigger(forced: readonly TriggerPlayTypeEnum[] = []) {
    const hero = this.insBatComp?.battleShared.focusHero;
    if (!hero || (!this.isActive && forced.length === 0)) return;
    this.isPassing = true;
    try {
      for (const [kind, triggers] of this.triggerDic) {
        if (forced.length > 0 && !forced.includes(kind)) continue;
        for (const trigger of triggers.toReversed()) {
          if (conditions[kind]?.(this, trigger, hero)) this.runTriggerHandler(trigger);
          trigger.update();
        }
      }
    } finally {
      this.isPassing = false;
      this.closedScreens = [];
    }
  }

  changeChapterInitEnterMapTrigger() {
    this.checkTrigger([EnterMap]);
  }

  runTriggerHandler(trigger: TriggerData) {
    const { triggerCFG, triggerClzs } = trigger;
    if (trigger.isTriggered) return;
    trigger.isTriggered = !triggerCFG.loopSwitch;
    const step = opening.steps[triggerCFG.id];
    for (const action of triggerClzs) {
      this.attempt(action, () => action.onHandler());
      if (step) this.attempt(action, () => NetMgr.inst.rpc.guide.setFile(step));
    }
  }

  // ---- from outside

  private get all(): TriggerData[] {
    return [...this.triggerDic.values()].flat();
  }

  /** @param triggerInfo an id, or several joined by "|" */
  triggerEventFromOutSide(triggerInfo: number | string) {
    const ids = String(triggerInfo).split("|");
    for (const triggers of [...this.triggerDic.values()]) {
      for (const trigger of triggers.toReversed()) {
        if (ids.includes(String(trigger.triggerCFG.id))) this.runTriggerHandler(trigger);
      }
    }
  }

  /** What a trigger has done in vain it may do again. */
  retry(id: number) {
    for (const trigger of this.all.filter(({ triggerCFG }) => triggerCFG.id === id)) {
      trigger.arm();
      trigger.triggerClzs = this.createTriggerClz(trigger.triggerCFG, trigger.triggerInitData);
    }
  }

  /** The first trigger with this action. */
  getTriggerIdByEvtName(name: TriggerEventNameEnum): number | undefined {
    return this.all.find(({ triggerCFG }) => triggerCFG[name])?.triggerCFG.id;
  }

  /** Takes triggers out of the stage. @param ids joined by "|" */
  setFileData_skip_name(ids: string) {
    const out = ids.split("|");
    for (const [kind, triggers] of this.triggerDic) {
      this.triggerDic.set(
        kind,
        triggers.filter(({ triggerCFG: { id } }) => !out.includes(String(id))),
      );
    }
  }

  skipTale() {
    const { storyWin, changeChapter } = TriggerEventNameEnum;
    const isBeforeName =
      this.triggerDic.get(TriggerFinish)?.some(({ triggerCFG: { id } }) => id === opening.SKIP_MARK) &&
      !this.done.ids.includes(opening.FROM_NAME);
    const next = isBeforeName
      ? opening.SKIP_TO
      : (this.getTriggerIdByEvtName(storyWin) ?? this.getTriggerIdByEvtName(changeChapter));
    if (!next) return;
    worldServices.story?.destroy?.();
    RV.UI.close(UI.UICtrlEnum.NpcChatCtrl);
    if (isBeforeName) this.setFileData_skip_name(opening.SKIPPED);
    this.triggerEventFromOutSide(next);
  }

  // ---- the dead

  setAliveGroupIds() {
    this.kills?.setAliveGroupIds();
  }

  changeAliveGroupIdArr(group: number, mapIndex: number) {
    this.kills?.changeAliveGroupIdArr(group, mapIndex);
  }

  /** Whether the trigger that opens again what this one closes has its dead already. */
  isMonsterDieCountEnoughOrGroupAllDie(row: Row<"trigger">): boolean {
    return !!this.kills?.isMonsterDieCountEnoughOrGroupAllDie(row);
  }

  setActorDieCount(unit: Unit) {
    if ([ActorGroupDead, ActorDead].some((kind) => this.triggerDic.get(kind)?.length))
      this.kills?.setActorDieCount(unit);
  }
}
