/*
 * Brings monsters and traps into the fight and ties them to the caster who called them. Spawning
 * and recognising are separate steps: a script asks the fight for a group or a trap, and picks out
 * its own from the actors that ACTOR_CREATE reports. Listeners are therefore set up before
 * anything is spawned. Brood keeps a list of its newcomers and lets the caster go on when all are
 * gone, greet merely treats each one as it comes, and the boss's entrance follows a single actor
 * from creation to loading.
 */
import { SkillScript } from "../../../battle/skill/SkillScript.ts";
import { StateType } from "../../../battle/unit/StateType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DB } from "../../../config/DB.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorSpawnType } from "../../../world/actor/ActorSpawnType.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BattleUnitSlot, BrainSlot, SummonerSlot } from "../../../world/actor/slots.ts";
import { Facing } from "../../../world/Consts.ts";
import { makeGlobalID } from "../../../world/level/mapObjects.ts";
import { TrapPoint } from "../../../world/map/records.ts";
import { worldServices } from "../../../world/services.ts";
import { actorOf } from "../actorOf.ts";
import { Errand } from "../Errand.ts";
import { fightOf } from "../fightOf.ts";
import { adopt, shareHatred, spawnerOf, spawnPointAt } from "../summons.ts";

const { ACTOR_CREATE, ACTOR_CREATED, ACTOR_NO_LIVE_DEAD, TRIGGER_TRAP, OPEN_CHAPTER_BOSSHPUI } = Rezirevaro.Evt;

const isMonster = ({ type }: Actor) => type === ActorType.Monster;

/** Monsters beside the caster. */
function callGroup(caster: Unit, group: number | undefined, aside = 0) {
  // Without a spawner or a group nothing is called. The shift is along x only, so -20 and 20 put
  // two groups on either side of the caster at the same height.
  const spawner = spawnerOf(caster);
  const { x, y, facing } = actorOf(caster);
  if (spawner && group) fightOf(caster)?.spawnMonsters(spawnPointAt({ x: x + aside, y, facing }, spawner), group);
}

// ---- casters who wait for what they have called

/** Somebody may go without dying. */
const ROLL_CALL_MS = 1000;
/** Whoever was to come has come by then. */
const ARRIVAL_MS = 5000;

/** Takes newcomers as the caster's own. It is over when none of them is left. */
abstract class Brood extends SkillScript {
  private readonly summons: Unit[] = [];
  /**
   * Tells "nobody has come yet" from "nobody is left", as the list is empty in both cases. It
   * turns true with the first newcomer, or after ARRIVAL_MS if none comes.
   */
  private isComplete = false;

  protected abstract isOurs(newcomer: Actor): boolean;
  /** The caster goes on without them. */
  protected onOver() {}

  override onInit() {
    const errand = new Errand(this, () => this.onOver());
    const callRoll = () => {
      // With an empty list this is true before the arrival time is over and false after it. Later
      // newcomers are still taken for as long as the errand runs.
      const isLeft = !this.isComplete || this.summons.some((unit) => unit.isAlive);
      if (!isLeft || !this.cast.caster.isAlive) errand.end();
    };
    errand
      .on(ACTOR_CREATE, (newcomer) => {
        if (this.isOurs(newcomer)) this.take(newcomer);
      })
      .on(ACTOR_NO_LIVE_DEAD, callRoll)
      .everyTicks(ROLL_CALL_MS, callRoll)
      .afterTicks(ARRIVAL_MS, () => {
        this.isComplete = true;
      });
  }

  private take(newcomer: Actor) {
    const { caster } = this.cast;
    // Needs a battle unit on whatever isOurs accepts, since the roll call asks the unit whether it
    // lives.
    const { unit } = newcomer.getComp(BattleUnitSlot)!;
    adopt(newcomer, actorOf(caster));
    if (isMonster(newcomer)) shareHatred(caster, unit);
    this.summons.push(unit);
    this.isComplete = true;
  }
}

/** Passes of a cast that goes on until somebody ends it. */
const ENDLESS = 9999;
/**
 * 64 frames at 60 a second, about 1067 ms.
 */
const RISING_MS = (64 * 1000) / 60;

/** Out of reach for as long as any monster lives that has come since. */
@SkillScript.reg(64)
export class Skill_64 extends Brood {
  override onInit() {
    super.onInit();
    const { caster } = this.cast;
    // Keeps the cast repeating until onOver sets the count to 0.
    actorOf(caster).loopCount = ENDLESS;
    caster.state.set(StateType.CANT_BE_TARGET, true);
    caster.setUnitWidthAndHeight(0, 0);
  }

  protected isOurs(newcomer: Actor) {
    return isMonster(newcomer);
  }

  protected override onOver() {
    const { caster } = this.cast;
    const actor = actorOf(caster);
    actor.loopCount = 0;
    // The size comes back from the figure, which kept its own when the unit's was set to 0. The
    // caster can be aimed at only RISING_MS later. If nobody came, that is about 7.1 seconds after
    // the cast at the latest: a roll call by 6 seconds, then 1067 ms.
    caster.setUnitWidthAndHeight(actor.width, actor.height);
    new Errand(this).after(RISING_MS, () => caster.state.set(StateType.CANT_BE_TARGET, false));
  }
}

/** Two more of the caster's kind, who make no further ones. */
@SkillScript.reg(67)
export class Skill_67 extends Brood {
  override onInit() {
    const { caster } = this.cast;
    // Adopted clones carry this component. They leave before the listeners are set up, which stops
    // the doubling from going on without end.
    if (actorOf(caster).isCompEnable(SummonerSlot)) return;
    super.onInit();
    // The group the caster itself came from. If there is none, callGroup does nothing and the
    // waiting runs out after the arrival time.
    const group = fightOf(caster)?.getCreateContext(caster.tid)?.seedGroupID;
    new Errand(this).after(500, () => {
      for (const aside of [-20, 20]) callGroup(caster, group, aside);
    });
  }

  protected isOurs({ typeID }: Actor) {
    return typeID === actorOf(this.cast.caster).typeID;
  }
}

const EGG = 112;
/** Of the first map. */
const NESTS = [2, 3, 4, 5];

/** Traps on all nests. The caster goes on casting while one is left. */
@SkillScript.reg(85)
export class Skill_85 extends Brood {
  /**
   * Has to come before the traps are laid, or their creation could go unnoticed and the caster
   * would wait for eggs it never counted.
   */
  override onInit() {
    super.onInit();
    actorOf(this.cast.caster).loopCount = ENDLESS;
    const fight = fightOf(this);
    for (const { id, x, y } of fight?.world.records.spawnPoints ?? []) {
      // The trap point takes over the id of the spawn point. Skill 86 reads it back from the egg
      // to find the place where its monsters appear.
      if (NESTS.includes(id)) fight!.spawnTrap(EGG, new TrapPoint(id, x, y));
    }
  }

  protected isOurs({ type, typeID }: Actor) {
    return type === ActorType.Trap && typeID === EGG;
  }

  protected override onOver() {
    actorOf(this.cast.caster).loopCount = 0;
  }
}

// ---- casters who go on at once

/** Does something for each newcomer for as long as the caster lives. */
function greet(script: SkillScript, welcome: (newcomer: Actor, caster: Actor) => void): Errand {
  const caster = actorOf(script.cast.caster);
  const errand = new Errand(script);
  return errand
    .on(ACTOR_CREATE, (newcomer) => welcome(newcomer, caster))
    .on(ACTOR_NO_LIVE_DEAD, (dead) => {
      // Only the caster's own death stops the welcome; the end of the cast is not asked for here.
      if (dead === caster) errand.end();
    });
}

/** What hatches from such a trap. */
const HATCHLINGS = 20010;

@SkillScript.reg(86)
export class Skill_86 extends SkillScript {
  override onInit() {
    const fight = fightOf(this);
    if (!fight) return;
    const contextOf = ({ tid }: Unit) => fight.getCreateContext(tid);
    greet(this, (newcomer, caster) => {
      const unit = newcomer.getComp(BattleUnitSlot)?.unit;
      // Goes by the group a unit was created from, so monsters of the same kind from elsewhere are
      // not adopted.
      if (unit && contextOf(unit)?.seedGroupID === HATCHLINGS) adopt(newcomer, caster);
    });
    const nest = contextOf(this.cast.caster)?.trapPoint?.id;
    // A caster that was not laid as a trap has no nest id, so no point is found and nothing
    // hatches. If points share an id, the last one counts.
    const point = fight.world.records.spawnPoints.findLast(({ id }) => id === nest);
    if (point && NESTS.includes(point.id)) fight.spawnMonsters(point, HATCHLINGS);
  }
}

/** The wolves that answer, and the group that has all kinds of them. */
const PACK = 14060404;
const WOLVES = 102;

@SkillScript.reg(148)
export class Skill_148 extends SkillScript {
  override onInit() {
    const { caster } = this.cast;
    greet(this, (newcomer, leader) => {
      // WOLVES serves only as a list of kinds; the group called after 1160 ms is PACK. Any wolf of
      // these kinds that appears while the leader lives joins him, whoever called it.
      if (!isMonster(newcomer) || !DB.SeedGroupJson.get(WOLVES)?.typeids.includes(newcomer.typeID)) return;
      const { world, pos, facing, scale, sfxZOrder } = newcomer;
      newcomer.spawnType = ActorSpawnType.Spawned;
      adopt(newcomer, leader);
      world.sfxMgr.playOnceSFX(resPaths.RES_DAHUILANG_SUMMONER_EFFECT, pos, facing, scale, sfxZOrder);
    }).afterTicks(1160, () => callGroup(caster, PACK));
  }
}

// ---- the entrance of a boss

const BOSS = 40076;
const BOSS_GROUP = 1010502;
/** Spawn point within its map. */
const BOSS_POINT = 101;
const BOSS_TRAP = 168;

/** The caster makes way for the boss he has been hiding. */
@SkillScript.reg(399000)
export class Skill_399000 extends SkillScript {
  private boss?: Actor;

  override onInit() {
    const { caster } = this.cast;
    const actor = actorOf(caster);
    caster.state.set(StateType.INVINCIBLE, true);
    actor.setFacing(Facing.Left);
    // Two stages: the boss is hidden as soon as it is created, and shown once it has loaded. The
    // field boss links them, so that the loading of other actors is ignored.
    const errand = new Errand(this)
      .on(ACTOR_CREATE, (newcomer) => {
        if (!this.boss && isMonster(newcomer) && newcomer.typeID === BOSS) this.hide(newcomer);
      })
      .on(ACTOR_CREATED, (loaded) => {
        if (loaded !== this.boss) return;
        this.show(loaded);
        errand.end();
      });
    // Called last because the boss may be created during this very call.
    this.callBoss(actor);
  }

  private callBoss({ world, x, y }: Actor) {
    const map = world.level.getMapInstance(x, y);
    const point = map && world.records.spawnPoints.find(({ id }) => id === makeGlobalID(map.index, BOSS_POINT));
    // Without a map or a point no boss comes, the field stays empty, and onCast leaves the caster
    // alive and visible.
    if (!point) return;
    fightOf(this)?.spawnMonsters(point, BOSS_GROUP);
    worldServices.triggers?.changeAliveGroupIdArr?.(BOSS_GROUP, map.index);
  }

  private hide(boss: Actor) {
    this.boss = boss;
    // Hidden, it must not act either; show switches its brain on again.
    boss.enableComp(BrainSlot, false);
    boss.visible = false;
  }

  private show(boss: Actor) {
    boss.visible = true;
    boss.world.camera.addShakyCamera(0, 5, 2, 2, 20);
    boss.enableComp(BrainSlot, true);
    E.eventParam(TRIGGER_TRAP, this, true, BOSS_TRAP);
    E.eventParam(OPEN_CHAPTER_BOSSHPUI, this, boss);
  }

  override onCast(): boolean {
    if (!this.boss) return false;
    const { caster } = this.cast;
    const actor = actorOf(caster);
    actor.visible = false;
    // The caster vanishes at once, but is moved away and killed by its own hand 100 ms later.
    new Errand(this).after(100, () => {
      actor.setPositionForce(0, 0);
      caster.kill(caster);
    });
    return false;
  }
}
