/**
 * Skills have the ids below, buffs those from here on, so that one field can name either. A few old buffs have lower
 * ids; what they deal counts as done by the skill of the same id.
 */
export const kSkillIDMax = 1000000;

export const isSkillID = (id: number) => id < kSkillIDMax;
export const isBuffID = (id: number) => id >= kSkillIDMax;

/** Rows of effects are numbered owner x 10000 + n. Such ids don't fit into 32 bits. */
export const ownerOfEffect = (effectID: number) => Math.floor(effectID / 10000);
