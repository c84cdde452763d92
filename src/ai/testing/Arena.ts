/*
 * Stages small fights in simulated time, between actors who move and units who strike. `make`
 * comes first, since it loads the tables and sets up the state that arenas share. Each frame `run`
 * copies the places of actors to their units, advances the field, shows everybody their foes and
 * then updates the actors. Casts come back through `show`, where timers on the field stand in for
 * an animation.
 */
import "../../engine/headless.ts";
import type { BattleActor } from "../../battle/BattleActor.ts";
import { BattleField } from "../../battle/BattleField.ts";
import { BattleCamp } from "../../battle/battleTypes.ts";
import { initSkillAndBuffConfigs } from "../../battle/rows/initSkillAndBuffConfigs.ts";
import { SkillConfig } from "../../battle/rows/SkillConfig.ts";
import type { SkillCast } from "../../battle/skill/SkillCast.ts";
import { FightLog, stubActor } from "../../battle/testing/FightLog.ts";
import { inertHost } from "../../battle/testing/fight.ts";
import { addFighter } from "../../battle/testing/fighters.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import type { UnitInitData } from "../../battle/unit/UnitInitData.ts";
import { GG } from "../../common/GameGlobal.ts";
import { seededRandom, setRandomSource } from "../../common/random.ts";
import { ConfigJsonCtrl } from "../../config/ConfigJsonCtrl.ts";
import { DB } from "../../config/DB.ts";
import { StatType } from "../../config/StatType.ts";
import { getMonsterSkills } from "../../modes/link/unitSkills.ts";
import { getMonsterPropertiesForBattle } from "../../modes/link/unitStats.ts";
import { ActionType } from "../../world/actor/ActionType.ts";
import { ActorSpawnType } from "../../world/actor/ActorSpawnType.ts";
import { ActorType, HabitType } from "../../world/actor/ActorType.ts";
import { AreaLimitComp } from "../../world/actor/AreaLimitComp.ts";
import { NavigationComp } from "../../world/actor/NavigationComp.ts";
import { AnimationSlot, BattleUnitSlot } from "../../world/actor/slots.ts";
import { current } from "../../world/current.ts";
import { FlyingKinematicComp } from "../../world/kinematics/FlyingKinematicComp.ts";
import { KinematicComp } from "../../world/kinematics/KinematicComp.ts";
import { LandKinematicComp } from "../../world/kinematics/LandKinematicComp.ts";
import type { Ground } from "../../world/level/Ground.ts";
import { SpawnPoint } from "../../world/map/records.ts";
import { Rect } from "../../world/Rect.ts";
import { groundOf } from "../../world/testing/ground.ts";
import { PlainActor } from "../../world/testing/PlainActor.ts";
import { WorldType } from "../../world/WorldType.ts";
import { BrainComp } from "../BrainComp.ts";
import type { MindHost, MindWorld } from "../MindHost.ts";
import { registerAllLeafs } from "../registerAllLeafs.ts";

const DT = 1 / 60;

/** A cast hits and ends so long after it has begun. */
const HIT = 0.25;
const END = 0.5;

/** Somebody who stands in a fight and has what minds ask for. */
export class Fighter extends PlainActor {
  spawnType = ActorSpawnType.Spawned;
  actorStageType = 0;
  isFollowLead = false;
  isWood = false;
  /** How far its blows go. */
  reach = 90;
  override skeleton = { play: () => {} } as never;
  /**
   * The AnimationSlot holds this same object, so the action that a cast writes here is what
   * `actionOf` tells the leaves.
   */
  readonly animation = { action: ActionType.idle, animName: "" };
  readonly limit = this.add(AreaLimitComp, new AreaLimitComp(this));
  readonly navigation = this.add(NavigationComp, new NavigationComp(this));

  constructor(
    readonly world: Arena,
    level: Ground,
    readonly unit: Unit,
    x: number,
    y: number,
  ) {
    super(level, x, y, unit.width, unit.height);
    // The members named here are taken out of the stub, because the assignment below would put
    // them over the place given to `super` and the skeleton set above.
    const { x: _x, y: _y, facing: _facing, visible: _visible, type: _type, typeID: _id, ...body } = stubActor();
    const { faceToPosition: _turn, skeleton: _skeleton, isWood: _wood, ...deeds } = body;
    Object.assign(this, deeds);
    this.add(BattleUnitSlot, { unit: unit as never });
    this.add(AnimationSlot, this.animation);
    unit.setData(this as unknown as BattleActor);
    unit.setPosition(x, y);
  }

  /** Puts it on the ground at or below the point. */
  standAt(x: number, y: number) {
    this.setPosition(x, y);
    this.platform = this.level.getLandPlatform(x, y);
    // `run` places units only at the start of a frame; until then this one would still be asked at
    // its old place.
    this.unit.setPosition(x, y);
  }

  think() {
    this.world.minds.push(this.add(BrainComp, new BrainComp(this)));
  }
}

/** A fight with the sample game's tables, between actors who move and think. */
export class Arena implements MindWorld {
  pause = false;
  readonly field = new BattleField(inertHost);
  readonly actors: MindHost[] = [];
  readonly fighters: Fighter[] = [];
  readonly minds: BrainComp[] = [];
  readonly records = { spawnPoints: [] as SpawnPoint[], trapPoints: [] };
  /**
   * The caller names the leader: adding a hero doesn't, and until then minds find no main hero.
   */
  leader?: Fighter = undefined;
  readonly casts: string[] = [];
  private time = 0;

  constructor(readonly level: Ground) {
    const log = new FightLog(this.field);
    log.onSkillCast = (cast) => this.show(cast);
  }

  /** Needs the built data. */
  static async make(plan: string): Promise<Arena> {
    // The same seed for each arena, so that whatever draws from this source gets the same numbers
    // again.
    setRandomSource(seededRandom(1));
    if (!DB.MonsterJson) await ConfigJsonCtrl.asyncLoadJson();
    SkillConfig.regBuiltinTags();
    initSkillAndBuffConfigs();
    registerAllLeafs();
    GG.BehaviorTreeDic = new Map();
    current.type = WorldType.Rezirevaro;
    return new Arena(groundOf(plan));
  }

  getMainHeroActor(): MindHost | undefined {
    return this.leader as MindHost | undefined;
  }
  /**
   * Of several with one id the latest added counts, even if it is dead.
   */
  getActor(typeID: number): MindHost | undefined {
    return this.actors.findLast((actor) => actor.typeID === typeID);
  }
  getActorToType(type: ActorType): MindHost | undefined {
    return this.actors.find((actor) => actor.type === type && !actor.dead);
  }

  private add(type: ActorType, typeID: number, habit: HabitType, x: number, y: number, data: Partial<UnitInitData>) {
    const fighter = new Fighter(this, this.level, addFighter(this.field, data), x, y);
    Object.assign(fighter, { type, typeID });
    const isFlying = habit === HabitType.Flying;
    fighter.add(KinematicComp, isFlying ? new FlyingKinematicComp(fighter) : new LandKinematicComp(fighter));
    this.actors.push(fighter as unknown as MindHost);
    this.fighters.push(fighter);
    return fighter;
  }

  monster(id: number, x: number, y: number): Fighter {
    const row = DB.MonsterJson.get(id)!;
    const { width, height, habit } = row;
    const propertys = getMonsterPropertiesForBattle(DB.AttributeJson.get(row.attribute)!);
    const fighter = this.add(ActorType.Monster, id, habit, x, y, {
      camp: 666,
      width,
      height,
      propertys,
      skills: getMonsterSkills(row),
    });
    // A monster of scale 1.5 reaches 90 * 1.5 = 135 pixels.
    fighter.reach *= row.scale;
    fighter.speedAttr = DB.AttributeJson.get(row.attribute)!.MOVE_SPEED;
    const { limit } = fighter;
    limit.spawner = new SpawnPoint(1, x, y, this.level.getLandPlatform(x, y), 0, 1, 0);
    // Built around the monster's place: at x 1000, y 300 it goes from 820, 240 to 1180, 360. The
    // pursuit area below has the same numbers wherever the monster stands.
    limit.patrolAreaRect = new Rect(x - 180, y - 60, x + 180, y + 60);
    limit.pursueRect = new Rect(-600, -300, 600, 300);
    fighter.think();
    return fighter;
  }

  /**
   * Unlike a monster, a hero gets no mind here; the caller has to call `think` for that.
   */
  hero(uid: number, cid: number, x: number, y: number): Fighter {
    // Of five skills the first goes to `natkSkillDatas`, the second and third to
    // `normalSkillDatas`, and the rest are left out. A vocation without a row has none.
    const skills = (DB.HeroVocationJson.get(cid)?.skills ?? []).map((id) => ({ id, level: 1, interval: 0 }));
    const fighter = this.add(ActorType.Hero, uid, HabitType.Land, x, y, {
      camp: BattleCamp.Hero,
      vocation: cid,
      width: 56,
      height: 128,
      propertys: { [StatType.HEALTH_MAX]: [9000], [StatType.ATK]: [100], [StatType.HIT_CHANCE]: [1000] },
      skills: { natkSkillDatas: skills.slice(0, 1), normalSkillDatas: skills.slice(1, 3) },
    });
    fighter.limit.pursueRect = new Rect(-800, -400, 800, 400);
    return fighter;
  }

  private show(cast: SkillCast) {
    const caster = cast.caster.data as unknown as Fighter;
    this.casts.push(`${caster.typeID} ${cast.skillID}`);
    caster.animation.action = ActionType.cast;
    const { reach } = caster;
    const { bf, camp } = cast.caster;
    // Targets are sought when the timer fires, from where the caster is by then. With a reach of
    // 90, a target 56 wide is hit at less than 90 + 28 = 118 pixels to the side and less than 90
    // up or down.
    bf.timerDelay(HIT * 1000, () => {
      const near = ({ x, y, width }: Unit) =>
        Math.abs(x - caster.x) < reach + width / 2 && Math.abs(y - caster.y) < reach;
      cast.onHit(true, bf.getUNneutralTargetUnits(camp).filter(near));
    });
    bf.timerDelay(END * 1000, () => {
      cast.finish();
      caster.animation.action = ActionType.idle;
    });
  }

  /** Each frame everybody sees who is within 500 pixels. */
  run(seconds: number, watch?: () => void) {
    // Time goes on from where the last call stopped, so a cast begun in one call can hit in the
    // next.
    for (const end = this.time + seconds; this.time < end; this.time += DT) {
      // Actors may have moved since their units were last placed, and the search for foes below
      // goes by the units.
      for (const { unit, x, y } of this.fighters) unit.setPosition(x, y);
      this.field.update(this.time * 1000);
      for (const fighter of this.fighters) {
        const { unit } = fighter;
        for (const foe of this.field.getUNneutralTargetUnits(unit.camp)) {
          // Only the distance to the side counts, not the height. Nothing here takes a foe off
          // again once it is further away.
          if (Math.abs(foe.x - unit.x) < 500 && !foe.isDead()) unit.hatred.add(foe);
        }
        // Comes after the search, so that a mind knows in the same frame whom it can see.
        fighter.update(DT);
      }
      watch?.();
    }
  }
}
