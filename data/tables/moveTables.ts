import { AuraType } from "../../src/battle/buff/AuraType.ts";
import { SkillEffectTarget } from "../../src/battle/skill/SkillEffectTarget.ts";
import { SkillTypeEm } from "../../src/battle/skill/SkillTypeEm.ts";
import type { BuffEffectType } from "../../src/config/BuffEffectType.ts";
import { SkillEffectType } from "../../src/config/SkillEffectType.ts";
import type { Source, SourceRow } from "./source.ts";

export const TOP_SKILL_LEVEL = 15;

interface Effect extends Partial<SourceRow<"skilleffect">> {
  type: SkillEffectType;
  /** At level 1, and how much each further level adds. */
  base?: number;
  growth?: number;
}

/** A skill with all that the tables spread over rows of their own. */
export interface Move {
  id: number;
  name: string;
  icon?: string;
  desc?: string;
  /** What the screens show of a skill that isn't learned yet. */
  short?: string;
  /** Animations of the caster, one drawn for each cast. */
  action?: string[];
  skill?: Omit<SourceRow<"skill">, "id">;
  looks?: Omit<SourceRow<"skillClient">, "id">;
  effects: Effect[];
  /** Rows of levels, for skills that heroes learn. */
  levels?: SourceRow<"skillLevel">[];
}

const byLevel = ({ base = 0, growth = 0 }: Effect) =>
  Array.from({ length: TOP_SKILL_LEVEL + 1 }, (_, level) => base + growth * Math.max(0, level - 1));

/** Hits all enemies in reach with a share of the attack, on a base of 10000. */
export const strike = (base: number, growth = 300): Effect => ({
  type: SkillEffectType.DAMAGE_ATTACK_PCT,
  target: SkillEffectTarget.ENEMY_ALL,
  base,
  growth,
});

/** Puts a buff on the targets with a chance on a base of 10000. */
export const putBuff = (buff: number, target: SkillEffectTarget, base = 10000): Effect => ({
  type: SkillEffectType.APPLY_AURA,
  param1: buff,
  target,
  base,
});

/** Whose skill it is, by the first digit or two of its number: the monsters' begin with 5, the pets' with 61. */
const Host = { Hero: 1, Monster: 2, Pet: 3 };
const hostOf = (id: number) =>
  id >= 5000 && id < 6000 ? Host.Monster : id >= 6100 && id < 6200 ? Host.Pet : Host.Hero;

/** How much more each blow makes a foe hate whoever deals it. */
const HATRED = 10;
const isAttack = ({ effects }: Move) => effects.some(({ target }) => target === SkillEffectTarget.ENEMY_ALL);

export function skillTables(
  moves: Move[],
): Required<Pick<Source, "skill" | "skillClient" | "skilleffect" | "skillLevel">> {
  return {
    skill: moves.map(({ skill, ...move }) => ({
      id: move.id,
      skillType: SkillTypeEm.NormalSkill,
      skillHostType: hostOf(move.id),
      hatredModValue: isAttack(move) ? HATRED : 0,
      ...skill,
    })),
    skillClient: moves.map(({ id, name, icon, desc, short, action, looks }) => ({
      id,
      name,
      icon,
      desc,
      descShort: short ?? desc?.replace(/[，。].*/s, "。"),
      action,
      ...looks,
    })),
    skilleffect: moves.flatMap(({ id, effects }) =>
      effects.map((effect, index) => {
        const { base, growth, ...row } = effect;
        return { id: id * 10000 + index, skillID: id, index, basePoint: byLevel(effect), ...row };
      }),
    ),
    skillLevel: moves.flatMap(({ levels = [] }) => levels),
  };
}

export interface Boon extends Omit<SourceRow<"buff">, "id"> {
  id: number;
  effects: (Partial<SourceRow<"buffEffect">> & { buffType: BuffEffectType })[];
}

export const buffTables = (boons: Boon[]): Required<Pick<Source, "buff" | "buffEffect">> => ({
  buff: boons.map(({ effects: _, ...row }) => ({ inBattleIcon: row.buffIcon, ...row })),
  buffEffect: boons.flatMap(({ id, effects }) =>
    effects.map((effect, index) => ({ id: id * 10000 + index, buffID: id, index, auraType: AuraType.None, ...effect })),
  ),
});
