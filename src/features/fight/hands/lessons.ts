import { SkillTypeEm } from "../../../battle/skill/SkillTypeEm.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BattleUnitSlot, KinematicSlot } from "../../../world/actor/slots.ts";

/** Pixels after which somebody knows how to walk. */
const FIRST_STEPS = 200;
/** So near a skill soon finds somebody. */
const NEAR = 420;

/** What the first fight teaches, one after the other. */
export interface Lesson {
  /** Of its texts: "lesson_walk_keys" for the keyboard, "lesson_walk_touch" for fingers. */
  readonly name: string;
  /** Where a finger goes, by its name in the touch layout. */
  readonly control: string;
  /** The finger moves up there. */
  readonly isSwipe?: boolean;
  /** Id of the trigger that waits for it. */
  readonly trigger?: string;
  /** Whether there is anybody to try it on. */
  isDue?(hero: Actor): boolean;
  /** @param start where the hero stood at first */
  isLearnt(hero: Actor, start: number): boolean;
}

const unitOf = (actor: Actor) => actor.getComp(BattleUnitSlot)?.unit;

const isHurt = (foe: Actor) => {
  const power = unitOf(foe)?.power;
  return !power || power.get(PowerType.HEALTH) < power.max(PowerType.HEALTH);
};

export const lessons: readonly Lesson[] = [
  {
    name: "walk",
    control: "perfab_moveRockBar",
    isLearnt: ({ x }, start) => Math.abs(x - start) > FIRST_STEPS,
  },
  {
    name: "jump",
    control: "img_slideArea",
    isSwipe: true,
    isLearnt: (hero) => !!hero.getComp(KinematicSlot)?.jumping,
  },
  {
    name: "strike",
    control: "img_slideArea",
    isLearnt: ({ world }) => world.actors.some((actor) => actor.type === ActorType.Monster && isHurt(actor)),
  },
  {
    name: "skill",
    control: "btn_skill0",
    trigger: "99912",
    isDue(hero) {
      const foes = hero.world.actors.filter((actor) => actor.type === ActorType.Monster && !unitOf(actor)?.isDead());
      return foes.length === 0 || foes.some(({ x }) => Math.abs(x - hero.x) < NEAR);
    },
    isLearnt(hero) {
      const cast = unitOf(hero)?.skill.getCastingSkill();
      // Others come by themselves when he strikes.
      return cast?.cfg.skillType === SkillTypeEm.NormalSkill;
    },
  },
];
