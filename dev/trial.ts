import { BuffParam } from "../src/battle/buff/BuffParam.ts";
import { PowerType } from "../src/battle/unit/PowerType.ts";
import type { Unit } from "../src/battle/unit/Unit.ts";
import { E } from "../src/common/E.ts";
import { Rezirevaro } from "../src/common/names/Rezirevaro.ts";
import { Unit as Names } from "../src/common/names/Unit.ts";
import { seededRandom, setRandomSource } from "../src/common/random.ts";
import { DB } from "../src/config/DB.ts";
import { DBC } from "../src/config/DBC.ts";
import type { Row } from "../src/config/rows.ts";
import { StatModType } from "../src/config/StatModType.ts";
import { StatType } from "../src/config/StatType.ts";
import { BattleSharedComp } from "../src/modes/link/BattleSharedComp.ts";
import { readParams } from "../src/modes/projectiles/ProjectileParams.ts";
import { adopt } from "../src/modes/scripts/summons.ts";
import { TrapTriggerMode } from "../src/modes/scripts/traps/Trap.ts";
import type { Actor } from "../src/world/actor/Actor.ts";
import { BattleUnitSlot, BrainSlot } from "../src/world/actor/slots.ts";
import { CameraType } from "../src/world/CameraType.ts";
import { Facing } from "../src/world/Consts.ts";
import { current } from "../src/world/current.ts";
import { createMap } from "../src/world/flow/createMap.ts";
import type { Level } from "../src/world/level/Level.ts";
import { SpawnPoint, TrapPoint } from "../src/world/map/records.ts";
import { worldServices } from "../src/world/services.ts";
import { World } from "../src/world/World.ts";
import { WorldType } from "../src/world/WorldType.ts";
import { steer } from "./hands.ts";

/** Stands there to be struck. */
const DUMMY = 20401;
/** Does whatever nobody in the tables does. */
const STAND_IN = 20202;
const AHEAD = 360;
const IN_REACH = 190;
const HEALTH = 1_000_000;
const TILE = 60;
/** How high over the ground some traps hang, in tiles. */
const TRAP_ROWS: Record<number, number> = { 94: 2, 117: 2, 119: 3, 120: 3, 121: 3, 173: 2 };

/** Markers of walls, and where bosses who climb them find them beside the hero. */
const WALLS = { 40138: -420, 40139: 330 };
const CLIMBS = [186, 196, 197, 199, 200];
/** Who gets a buff that asks for somebody else than the stand-in: it stomps on whom it falls. */
const HOLDERS: Record<number, number> = { 1000307: 20601 };
/** Does something to whoever has called its holder. */
const FOR_SUMMONERS = 1000303;

const unitOf = (actor: Actor): Unit => actor.getComp(BattleUnitSlot)!.unit;

/** Lets any monster be called alone, as a group of its own number, and any robot as that number below zero. */
export function letMonstersComeAlone() {
  const groups = DB.SeedGroupJson;
  const first = DBC.seedGroup.need(DBC.seedGroup.keys()[0]);
  const alone = (who: number, type: Names.Type) => ({ ...first, typeids: [who], type }) as Row<"seedGroup">;
  const get = (id: number) => {
    if (groups.get(id)) return groups.get(id);
    if (DB.MonsterJson.get(id)) return alone(id, Names.Type.MONSTER);
    return DB.RobotJson.get(-id) && alone(-id, Names.Type.RobotHero);
  };
  Object.assign(DB, { SeedGroupJson: Object.assign(Object.create(groups), { get }) });
}

const familyOf = (skill: number) => Math.floor(skill / 1000);
/** Whose skill it is, by its number. Nothing for those of monsters and traps. */
export const vocationOf = (skill: number): number | undefined =>
  DBC.heroVocation
    .keys()
    .find((id) => DBC.heroVocation.need(id).skills.some((own) => familyOf(own) === familyOf(skill)));

/** A fight on level ground in which single things are tried on a hero, or by him. */
export class Trial {
  readonly fight: BattleSharedComp;
  readonly hero: Actor;
  /** The hero fights by himself. */
  hasMind = false;
  private isBegun = false;

  /** @param seed all chance of the fight follows from it */
  static async begin(map: number, seed: number, heroUid: number): Promise<Trial> {
    if (!current.world) letMonstersComeAlone();
    const level = await createMap(map);
    current.world?.destroy();
    setRandomSource(seededRandom(seed));
    return new Trial(level, seed, heroUid);
  }

  private constructor(
    level: Level,
    private readonly seed: number,
    heroUid: number,
  ) {
    const world = new World(level);
    Object.assign(current, { world, type: WorldType.Training });
    world.camera.cameraType = CameraType.HeroFocus;
    this.fight = new BattleSharedComp(world);
    world.mode = {
      battleShared: this.fight,
      update: (dt) => {
        this.fight.focusOnVaildActor();
        if (this.isBegun && !world.pause) this.step(dt);
      },
      processDieEvents: () => this.fight.clearDieEvents(),
    };
    this.fight.spawnPlayerHeros([heroUid]);
    this.hero = this.fight.focusHero!;
    worldServices.handCtrl = { handlerActor: this.hero, handCtrlSwitches() {} };
    this.harden(unitOf(this.hero));
  }

  /** No time passes before all can be seen, or a fight would depend on how soon its pictures come. */
  update(dt: number) {
    const { world } = this.fight;
    if (!this.isBegun && world.actors.every(({ skeleton, look }) => skeleton || look.hasFailed)) {
      this.isBegun = true;
      setRandomSource(seededRandom(this.seed));
    }
    world.update(this.isBegun ? dt : 0);
  }

  private step(dt: number) {
    this.hero.enableComp(BrainSlot, this.hasMind);
    if (!this.hasMind) steer(this.hero);
    this.fight.tickBattle(dt);
  }

  private harden(unit: Unit) {
    unit.stat.mod(StatType.HEALTH_MAX, StatModType.TotalValue, HEALTH);
    unit.updateStats();
    unit.power.set(PowerType.HEALTH, HEALTH);
  }

  // ---- what can be tried

  monster(id: number, hasMind = true): Unit {
    const { hero, fight } = this;
    const x = hero.x + (hasMind ? AHEAD : IN_REACH);
    const platform = hero.level.getLandPlatform(x, hero.y);
    const [unit] = fight.spawnMonsters(new SpawnPoint(0, x, hero.y, platform, 0, Facing.Left, 0), id);
    if (!hasMind) (unit.data as Actor).enableComp(BrainSlot, false);
    return unit;
  }

  /** Cast by whoever knows it: the hero on a dummy, or a monster on the hero. */
  skill(id: number) {
    const hero = unitOf(this.hero);
    const owner = DBC.monster.keys().find((monster) => {
      const { natkSkillID, skills } = DBC.monster.need(monster);
      return natkSkillID === id || skills.includes(id);
    });
    const isOurs = !owner && vocationOf(id) === hero.vocation;
    const monster = this.monster(owner ?? (isOurs ? DUMMY : STAND_IN), false);
    if (CLIMBS.includes(id)) for (const [marker, dx] of Object.entries(WALLS)) this.mark(Number(marker), dx);
    if (isOurs) this.harden(monster);
    const [caster, target] = isOurs ? [hero, monster] : [monster, hero];
    this.soon(() => {
      caster.setTarget(target);
      caster.data!.faceToPosition(target.x);
      caster.castSkill(id, false, false) ?? caster.castSkill(id, true, false);
    });
  }

  private mark(marker: number, dx: number) {
    const { hero, fight } = this;
    const [x, y] = [hero.x + dx, hero.y - 4 * TILE];
    const platform = hero.level.getLandPlatform(x, y);
    fight.spawnMonsters(new SpawnPoint(0, x, y, platform, 0, Facing.Left, 0), marker);
  }

  /** Given to a monster that fights. */
  buff(id: number) {
    const unit = this.monster(HOLDERS[id] ?? STAND_IN);
    if (id === FOR_SUMMONERS) adopt(unit.data as Actor, this.hero);
    this.soon(() =>
      unit.buff.addBuff(Object.assign(BuffParam.create(), { buffID: id, caster: unit, level: 1, cantDispel: true })),
    );
  }

  /** At its height, with a way to go if it moves. */
  trap(id: number) {
    const { collisionWidth, speed, triggerMode } = DBC.trap.need(id);
    const isOdd = Math.round(collisionWidth / TILE) % 2;
    const x = (Math.floor((this.hero.x + AHEAD) / TILE) + isOdd / 2) * TILE;
    const y = this.hero.y - (TRAP_ROWS[id] ?? 0) * TILE;
    const way = speed > 0 ? [0, 6 * TILE].map((dx) => ({ x: x + dx, y })) : [];
    this.fight.spawnTrap(id, new TrapPoint(id, x, y, way));
    if (triggerMode === TrapTriggerMode.Event) this.soon(() => this.setOff(id));
  }

  /** Sets off all traps of an id. */
  setOff(trap: number) {
    E.eventParam(Rezirevaro.Evt.TRIGGER_TRAP, this, true, trap);
  }

  /** As the skill that has it lets it fly, or else straight ahead. */
  projectile(id: number) {
    const skill = DBC.skill.keys().find((each) => DBC.skill.need(each).projectile === id);
    if (skill) return this.skill(skill);
    const monster = this.monster(STAND_IN, false);
    this.soon(() => {
      monster.castSkill(DBC.monster.need(STAND_IN).natkSkillID, true, false);
      const cast = monster.skill.borrowCastObject()!;
      const params = readParams([400, 0, 0, 0, -400, 400, -400, 400]);
      const place = { x: monster.x, y: monster.y - monster.height / 2, angle: 0, facing: Facing.Left };
      this.fight.projectiles.fire({ cast, cfg: DB.ProjectileJson.get(id)!, params, ...place });
    });
  }

  /** When everybody stands on his feet. */
  private soon(act: () => void) {
    this.fight.bf.timerDelay(500, act);
  }
}
