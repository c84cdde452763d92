/*
 * Runs one map of a chapter as a fight and joins the parts that share it. Construction picks the
 * rows and builds the shared battle, the legacies and the rules; begin then fills the world with
 * monsters, traps, drops, gates and heroes. After that, frames, deaths and damage are handed on to
 * those parts. Health, mana and legacies of the heroes travel from map to map through the level
 * director.
 */
import type { BattleField } from "../../battle/BattleField.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { assert } from "../../common/assert.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { tellOnce } from "../../common/tellOnce.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import type { HeroInitParams, LevelDirectorComp } from "../../world/LevelDirectorComp.ts";
import type { Mode } from "../../world/Mode.ts";
import type { SwitchWorldEvent } from "../../world/SwitchWorldEvent.ts";
import { worldServices } from "../../world/services.ts";
import type { World } from "../../world/World.ts";
import { BattleSharedComp } from "../link/BattleSharedComp.ts";
import { ExitGates } from "./ExitGates.ts";
import { InstanceBattleDataMgr } from "./InstanceBattleDataMgr.ts";
import { InstanceBattleTypeMgr } from "./InstanceBattleTypeMgr.ts";
import { KillReports } from "./KillReports.ts";
import { Legacies } from "./Legacies.ts";
import { spawnMonster } from "./spawnStage.ts";

const { ChapterPlayType } = Rezirevaro;

/** A world that is fought as a map of a chapter. The harbour is one, too. */
export class InstanceBattleComp implements Mode {
  readonly levelDirector: LevelDirectorComp;
  readonly instanceCFG: Row<"storyInstance">;
  readonly chapterCFG: Row<"storyInstanceEasyChapter">;
  readonly battleShared: BattleSharedComp;
  readonly rules: InstanceBattleTypeMgr;
  readonly legacies: Legacies;
  /** Until the fight is won or lost. */
  Fighting = true;
  readonly bossCid: number;
  readonly heroUids: readonly number[];
  private gates?: ExitGates;
  /**
   * Created before the constructor's body runs, so battleShared, rules and the rows aren't set yet
   * when it is handed this object.
   */
  private readonly reports = new KillReports(this);
  private guards?: readonly number[];

  constructor(
    readonly world: World,
    { levelDirector, instanceID, portIndex, heroUids, bossCid }: SwitchWorldEvent,
  ) {
    this.levelDirector = levelDirector;
    this.heroUids = heroUids;
    this.bossCid = bossCid;
    const ofRoom = world.level.mapInstances[0].instanceCFG;
    // An id without a row falls back to the row of the world's first map.
    this.instanceCFG = assert(DB.StoryInstanceJson.get(instanceID) ?? ofRoom, `no map ${instanceID}`);
    this.chapterCFG = assert(levelDirector.chapterCFG, `no chapter ${levelDirector.chapterID}`);
    // Ids of the map before mean others here.
    InstanceBattleDataMgr.inst.forgetMap();
    this.battleShared = new BattleSharedComp(world, portIndex);
    this.legacies = new Legacies(this);
    // The rules read chapterCFG and battleShared while they are built, so both must be set by now.
    this.rules = new InstanceBattleTypeMgr(this);
  }

  get bf(): BattleField {
    return this.battleShared.bf;
  }

  begin() {
    const { world, instanceCFG } = this;
    worldServices.triggers?.regTrigger(this);
    const isRandom = world.level.isRandomMap;
    for (const { index, instanceCFG: ofRoom } of world.level.mapInstances) {
      const row = ofRoom ?? instanceCFG;
      // In a random world each map instance spawns from its own row where it has one; otherwise
      // the loop ends after index 0.
      if (!isRandom && index > 0) break;
      spawnMonster(this, row, index);
      for (const point of world.records.trapPoints) {
        // A random world may hold the same trap id on several maps, so there the point must also
        // lie on this one.
        if (row.trap.includes(point.id) && (!isRandom || point.mapIndex === index)) {
          if (DB.TrapJson.get(point.id)) this.battleShared.spawnTrap(point.id, point);
          else tellOnce(`trap ${point.id} of stage ${row.id} has no row`);
        }
      }
    }
    this.rules.createGameOverTrigger();
    for (const point of world.records.dropPoints) world.dropMgr.dropItemsByGachaId(point, point.x, point.y);
    worldServices.triggers?.setAliveGroupIds();
    this.gates = new ExitGates(this);
    this.battleShared.spawnPlayerHeros(this.heroUids, this.levelDirector.heroInitData);
    // Looks the heroes up among the world's actors, so it has to follow their spawning.
    this.restoreHeroes();
  }

  /** The heroes go on with what they had left on the map before. */
  private restoreHeroes() {
    for (const [uid, { hp, mp, legacies }] of this.levelDirector.heroInitData) {
      // A saved hero who has no actor here is skipped, and a hero without saved data keeps the
      // values he spawned with.
      const power = this.findHeroBySID(uid)?.getComp(BattleUnitSlot)?.unit?.power;
      power?.set(PowerType.HEALTH, hp);
      power?.set(PowerType.MANA, mp);
      for (const id of legacies) {
        const row = DB.LegacyJson.get(id);
        if (row) this.findHeroBySID(uid)?.getComp(BattleUnitSlot)?.addLegacy(row, true);
      }
    }
  }

  findHeroBySID(uid: number): Actor | undefined {
    // A hero's typeID holds his uid, which is also the key that save uses.
    return this.world.actors.find((actor) => actor.type === ActorType.Hero && actor.typeID === uid);
  }

  /**
   * The battle ticks before the rules, which judge nothing while curTick is 0, and the gates then
   * ask the rules whether the monsters are dead. A pause halts everything except the choice of
   * focus. It is checked once, so when the rules pause the world to offer a revival, the rest of
   * that frame still runs.
   */
  update(dt: number) {
    this.battleShared.focusOnVaildActor();
    if (this.world.pause) return;
    this.battleShared.tickBattle(dt);
    this.rules.checkBattleResult(dt);
    this.gates?.update(dt);
    worldServices.triggers?.update(dt);
    // Cooldowns, the combo and the waking of areas stop once the fight is decided.
    if (this.Fighting) InstanceBattleDataMgr.inst.update(dt);
  }

  processDieEvents() {
    const { dieEvents } = this.battleShared;
    if (dieEvents.length === 0) return;
    // Kills counted here can win the fight at the next check of the rules at the earliest.
    this.rules.countAssigned(dieEvents);
    this.reports.process([...dieEvents]);
    this.battleShared.clearDieEvents();
  }

  onMonster(unit: Unit) {
    this.rules.setMonsterStateOnCreate(unit);
  }

  onActorDead(unit: Unit) {
    worldServices.triggers?.setActorDieCount(unit);
    this.rules.actorDestroy(unit);
  }

  onDamage(unit: Unit, damage: number) {
    this.rules.actorOnDamageHandle(unit, damage);
  }

  tryEnterTransport(gateID: number) {
    // Until begin has run there are no gates, and the wish is dropped.
    this.gates?.tryEnterTransport(gateID);
  }

  /** What the heroes take along, by uid. */
  save(): Map<number, HeroInitParams> {
    const saved = new Map<number, HeroInitParams>();
    for (const actor of this.world.actors) {
      const comp = actor.type === ActorType.Hero ? actor.getComp(BattleUnitSlot) : undefined;
      if (!comp?.unit) continue;
      const { power } = comp.unit;
      // A copy keeps the saved list apart from the one the hero goes on using.
      const legacies = [...comp.legacies];
      saved.set(actor.typeID, { hp: power.get(PowerType.HEALTH), mp: power.get(PowerType.MANA), legacies });
    }
    return saved;
  }

  /** Whether the stage has somebody to protect, and whether this monster is one of them. */
  checkingActorBelongToGuard(monsterID: number): [hasGuards: boolean, isGuard: boolean] {
    const { storyType, storyLoseParam } = this.chapterCFG;
    if (storyType !== ChapterPlayType.Guard) return [false, false];
    // Looked up at the first question and then kept. With typeids 101 and 102, monster 101 gives
    // [true, true] and monster 200 gives [true, false].
    this.guards ??= DB.SeedGroupJson.get(Number(storyLoseParam))?.typeids ?? [];
    return [true, this.guards.includes(monsterID)];
  }

  destroy() {
    this.legacies.destroy();
    // Ends the rules' listeners and switches them off, so a late frame decides nothing.
    this.rules.destroy();
  }
}
