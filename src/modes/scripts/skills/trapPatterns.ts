import { SkillScript } from "../../../battle/skill/SkillScript.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { DB } from "../../../config/DB.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { BattleUnitSlot } from "../../../world/actor/slots.ts";
import type { XY } from "../../../world/level/Ground.ts";
import { actorOf } from "../actorOf.ts";
import { Errand } from "../Errand.ts";
import { fightOf } from "../fightOf.ts";
import { adopt, firstHero, placeTrap } from "../summons.ts";

// Skills that lay several traps at once.

/** The traps are on the side that their row names. */
function lay(script: SkillScript, trap: number, points: readonly XY[]): Actor[] {
  const fight = fightOf(script);
  return fight ? points.map(({ x, y }) => actorOf(placeTrap(fight, trap, x, y))) : [];
}

/** These go by themselves after the time that their row names, and some more. */
function layForAWhile(script: SkillScript, trap: number, points: readonly XY[], moreMs = 0): Actor[] {
  const actors = lay(script, trap, points);
  const [seconds = 0] = DB.TrapJson.get(trap)?.interval ?? [];
  new Errand(script).after(seconds * 1000 + moreMs, () => {
    for (const actor of actors) actor.requestDestroy();
  });
  return actors;
}

// ---- under whom they are meant for

const SLOT_WIDTH = 300;
const MOST_SLOTS = 4;

/** The part of an actor's platform that is in view, cut into slots for a trap each. */
function slotsUnder({ platform, world: { camera } }: Actor) {
  if (!platform) return undefined;
  const half = camera.stageWorldWidth / 2;
  const left = Math.max(platform.left, camera.x - half);
  const right = Math.min(platform.right, camera.x + half);
  const count = Math.min(Math.max(Math.trunc((right - left) / SLOT_WIDTH), 1), MOST_SLOTS);
  const slots = Array.from({ length: count }, (_, i) => left + i * SLOT_WIDTH);
  return { slots, right, y: platform.y, goesOnLeft: left === camera.x - half };
}

/** One somewhere in each slot. */
function scattered({ bf: { chance } }: SkillScript, actor: Actor): XY[] {
  const under = slotsUnder(actor);
  if (!under) return [];
  const { slots, right, y } = under;
  return slots.map((left) => ({ x: chance.getRandomInt(left, Math.min(left + SLOT_WIDTH, right)), y }));
}

/** A row that begins at the platform's end, or in the middle of the first slot where the platform goes on. */
function lined(_script: SkillScript, actor: Actor): XY[] {
  const under = slotsUnder(actor);
  if (!under) return [];
  const { slots, y, goesOnLeft } = under;
  return slots.map((left) => ({ x: left + (goesOnLeft ? SLOT_WIDTH / 2 : 0), y }));
}

abstract class UnderTarget extends SkillScript {
  protected abstract readonly trap: number;
  protected abstract readonly pattern: typeof scattered;

  override onInit() {
    const { caster } = this.cast;
    const { target } = caster;
    if (!target?.data) return;
    const traps = lay(this, this.trap, this.pattern(this, actorOf(target)));
    if (traps.length > 0) caster.hatred.add(target);
  }
}

@SkillScript.reg(40)
export class Skill_40 extends UnderTarget {
  protected readonly trap = 36;
  protected readonly pattern = scattered;
}

@SkillScript.reg(193)
export class Skill_193 extends UnderTarget {
  protected readonly trap = 136;
  protected readonly pattern = lined;
}

// ---- against the first of the heroes

/** Traps for a while. The caster is angry with the hero, wherever they lie. */
abstract class AgainstHero extends SkillScript {
  protected abstract readonly trap: number;
  protected readonly moreMs: number = 0;

  protected abstract pointsFor(hero: Actor): readonly XY[];

  override onInit() {
    const fight = fightOf(this);
    const hero = fight && firstHero(fight);
    if (!hero) return;
    const traps = layForAWhile(this, this.trap, this.pointsFor(hero), this.moreMs);
    if (traps.length > 0) this.cast.caster.hatred.add(hero.getComp(BattleUnitSlot)!.unit);
  }
}

@SkillScript.reg(68)
export class Skill_68 extends AgainstHero {
  protected readonly trap = 93;

  protected pointsFor(hero: Actor) {
    return scattered(this, hero);
  }
}

/** On some of the platforms on both sides of the hall. */
@SkillScript.reg(83)
export class Skill_83 extends AgainstHero {
  protected readonly trap = 111;
  protected override readonly moreMs = 1000;

  protected pointsFor() {
    const { LEFT_PLATFORM_POINTS, RIGHT_PLATFORM_POINTS } = GG.Setting;
    return [...this.randomPoints(LEFT_PLATFORM_POINTS), ...this.randomPoints(RIGHT_PLATFORM_POINTS)];
  }

  private randomPoints(points: readonly XY[]): readonly XY[] {
    const { RANDOMNUM } = GG.Setting;
    if (points.length < RANDOMNUM) return points;
    const left = [...points];
    return Array.from({ length: RANDOMNUM }, () => {
      const [point] = left.splice(this.bf.chance.getRandomInt(0, left.length - 1), 1);
      return point;
    });
  }
}

const BESIDE = [0, 80, -80];

/** At his feet and on both sides of him, to stay. */
@SkillScript.reg(82)
export class Skill_82 extends SkillScript {
  override onInit() {
    const fight = fightOf(this);
    const hero = fight && firstHero(fight);
    if (hero)
      lay(
        this,
        113,
        BESIDE.map((x) => ({ x: hero.x + x, y: hero.y })),
      );
  }
}

// ---- before the caster

/** Falls from above after a moment, each trap at its place before the caster's feet. */
abstract class Barrage extends SkillScript {
  protected abstract readonly trap: number;
  protected abstract readonly delayMs: number;
  protected abstract readonly places: readonly [ahead: number, above: number][];

  override onInit() {
    new Errand(this).after(this.delayMs, () => {
      const caster = actorOf(this.cast.caster);
      const { x, y, facing } = caster;
      const points = this.places.map(([ahead, above]) => ({ x: x + ahead * facing, y: y - above }));
      for (const actor of layForAWhile(this, this.trap, points, 1000)) adopt(actor, caster);
    });
  }
}

@SkillScript.reg(226)
export class Skill_226 extends Barrage {
  protected readonly trap = 158;
  protected readonly delayMs = 1700;
  protected readonly places: [number, number][] = [
    [300, 300],
    [700, 300],
    [1100, 300],
  ];
}

@SkillScript.reg(227)
export class Skill_227 extends Barrage {
  protected readonly trap = 159;
  protected readonly delayMs = 1200;
  protected readonly places: [number, number][] = [
    [250, 500],
    [250, 800],
    [250, 1000],
  ];
}
