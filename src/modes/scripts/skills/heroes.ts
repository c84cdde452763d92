import type { SkillCastTarget } from "../../../battle/skill/SkillCastTarget.ts";
import { SkillScript } from "../../../battle/skill/SkillScript.ts";
import { StateType } from "../../../battle/unit/StateType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { StatType } from "../../../config/StatType.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { AnimationSlot } from "../../../world/actor/slots.ts";
import { TrapPoint } from "../../../world/map/records.ts";
import { skillEffect } from "../../show/skillEffect.ts";
import { actorOf } from "../actorOf.ts";
import { hurt } from "../amounts.ts";
import { Errand } from "../Errand.ts";
import { fightOf } from "../fightOf.ts";

// What makes the skills of one hero unlike those of the others.

/** A place, and how many milliseconds after the beginning of the cast its caster is there. */
type Stop = [at: number, x: number, y: number];

const FRAME_MS = 1000 / 60;

/** Takes a caster from stop to stop. Foes don't hold him up, walls do. */
function travel(script: SkillScript, stops: readonly Stop[]) {
  const { cast } = script;
  const { caster } = cast;
  const actor = actorOf(caster);
  let time = 0;
  const errand = new Errand(script).everyFrame((ms) => {
    time += ms;
    const stop = stops.find(([at]) => at > time);
    if (!stop || !caster.isAlive || caster.skill.getCastingSkill() !== cast) return errand.end();
    const [at, x, y] = stop;
    // Its own steps would take the figure elsewhere.
    actor.getComp(AnimationSlot)?.handEndRootMotion();
    const seconds = Math.max(at - time, FRAME_MS) / 1000;
    actor.suck(x, y, Math.hypot(x - actor.x, y - actor.y) / seconds, false);
  });
}

/** Lays traps on the ground before the caster, as strong as he is. */
function lay(script: SkillScript, trap: number, distances: readonly number[]): Actor[] {
  const caster = actorOf(script.cast.caster);
  return distances.flatMap((distance) => {
    const x = caster.x + distance * caster.facing;
    const ground = caster.level.getLandPlatform(x, caster.y - 1);
    if (!ground) return [];
    const place = new TrapPoint(trap, x, ground.y);
    return actorOf(fightOf(script)!.spawnTrap(trap, place, caster, [`${StatType.ATK}:10000`]));
  });
}

// ---- the wind-rider

/** Out through the foes and back again, with a blow on either way. */
@SkillScript.reg(8020)
export class Skill_8020 extends SkillScript {
  override onInit() {
    const { x, y, facing } = actorOf(this.cast.caster);
    const far = x + 210 * facing;
    travel(this, [
      [280, x, y],
      [430, far, y],
      [500, far, y],
      [660, x, y],
    ]);
  }
}

const LEAP = 420;

/** Comes down on his target from high above. */
@SkillScript.reg(8030)
export class Skill_8030 extends SkillScript {
  override onInit() {
    const { caster } = this.cast;
    const { x, y, facing } = actorOf(caster);
    const { target } = caster;
    const isNear = target?.isAlive && Math.abs(target.x - x) < LEAP && Math.abs(target.y - y) < LEAP / 2;
    const [toX, toY] = isNear ? [target.x - 40 * facing, target.y] : [x + 150 * facing, y];
    travel(this, [
      [120, x, y],
      [300, (x + toX) / 2, toY - 190],
      [400, toX, toY - 170],
      [470, toX, toY],
    ]);
  }
}

// ---- the shipwright

const STEAM_REACH = 340;
const STEAM_SPEED = 900;

/** The steam draws in everybody around before the first turn, and throws them out at the second. */
@SkillScript.reg(9030)
export class Skill_9030 extends SkillScript {
  private turns = 0;

  override onInit() {
    const { cast, bf } = this;
    const { caster } = cast;
    const errand = new Errand(this).everyFrame(() => {
      if (this.turns > 0 || !caster.isAlive || caster.skill.getCastingSkill() !== cast) return errand.end();
      for (const foe of bf.getUNneutralTargetUnits(caster.camp)) if (foe.isAlive) this.drawIn(foe);
    });
  }

  private drawIn(foe: Unit) {
    const { x, y, width } = this.cast.caster;
    const distance = Math.abs(foe.x - x);
    const isMoved = distance < STEAM_REACH && distance > width && Math.abs(foe.y - y) < STEAM_REACH / 2;
    const actor = actorOf(foe);
    if (isMoved && !foe.state.get(StateType.NO_KNOCK_FLY)) actor.suck(x, foe.y, STEAM_SPEED / actor.mass, false);
  }

  override onCast(): boolean {
    this.turns++;
    return false;
  }

  override onHit(record: SkillCastTarget): boolean {
    if (this.turns > 1 && !record.target.state.get(StateType.NO_KNOCK_FLY)) record.setKnockFly(0, 170, 60, 300);
    return false;
  }
}

const VENT = 902;

/** Where the ground has burst, steam goes on breaking out. */
@SkillScript.reg(9040)
export class Skill_9040 extends SkillScript {
  override onCast(): boolean {
    lay(this, VENT, [-290, -160, 160, 290]);
    return false;
  }
}

// ---- the lamplighter

const BURNING = 1010201;

/** All fires that burn on the struck flare up at once. */
@SkillScript.reg(1040)
export class Skill_1040 extends SkillScript {
  override afterHit({ target }: SkillCastTarget) {
    const { caster, skillID } = this.cast;
    const [fire] = target.buff.getOwnedBuffsWithID(BURNING);
    if (!fire) return;
    fire.remove();
    const { world, x, y, height, facing, scale, topSFXZOrder } = actorOf(target);
    const middle = { x, y: y - height / 2 };
    world.sfxMgr.playOnceSFX(skillEffect("hit/blaze.sk"), middle, facing, scale, topSFXZOrder);
    hurt(caster, target, skillID, caster.stat.get(StatType.ATK) * fire.getStackNum());
  }
}

// ---- the cloud-fisher

/** Whoever is on the hook comes to the caster's feet. Heavy ones don't come all the way. */
@SkillScript.reg(2020)
export class Skill_2020 extends SkillScript {
  override onHit(record: SkillCastTarget): boolean {
    const { caster } = this.cast;
    const { target } = record;
    const way = Math.abs(caster.x - target.x) - (caster.width + target.width) / 2;
    const isHauled = way > 0 && !target.state.get(StateType.NO_KNOCK_FLY);
    if (isHauled) record.setKnockFly(Math.sign(caster.x - target.x), way, 30, 260);
    return false;
  }
}

const NET = 903;
const NET_MS = 5000;

/** The nets stay on the ground for a while, and hold whoever steps into them. */
@SkillScript.reg(2030)
export class Skill_2030 extends SkillScript {
  override onCast(): boolean {
    const nets = lay(this, NET, [140, 270, 400]);
    new Errand(this).after(NET_MS, () => {
      for (const net of nets) net.requestDestroy();
    });
    return false;
  }
}
