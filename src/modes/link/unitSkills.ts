/*
 * Collects the skills of a monster, trap, pet, ship or hero into the lists that a battle unit
 * starts with. Config ids become entries of level 1 unless a hero's learnt level is known. Heroes
 * take the longest path: learnt slots, the combo chain behind the normal attack, and passive
 * skills from vocation and equipment.
 */
import type { SkillDataEntry, UnitSkillData } from "../../battle/unit/UnitInitData.ts";
import { DB } from "../../config/DB.ts";
import { DBC } from "../../config/DBC.ts";
import type { Row } from "../../config/rows.ts";
import type { Pet } from "../../model/companions/Pet.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { SkillType } from "../../model/hero/SkillType.ts";
import type { Item } from "../../model/item/Item.ts";

/** A vocation lists the skills of its slots first, then those that just work. */
const SLOT_SKILLS = 5;

const entry = (id: number, level = 1, interval = 0): SkillDataEntry => ({ id, level, interval });
/**
 * An id of 0 stands for no normal attack and gives an empty list.
 */
const normalAttack = (id: number) => (id ? [entry(id, 1, 1)] : []);

export const getMonsterSkills = ({ natkSkillID, skills }: Row<"monster">): UnitSkillData => ({
  natkSkillDatas: normalAttack(natkSkillID),
  normalSkillDatas: skills.map((id) => entry(id)),
});

export const getTrapSkillData = ({ natkSkillID }: Row<"trap">): UnitSkillData => ({
  natkSkillDatas: normalAttack(natkSkillID),
});

export function getPetSkillData({ cid, level }: Pet): UnitSkillData {
  const { natkSkillID, skills, skillOpen } = DBC.pet.need(cid);
  // The pet's skills open together: below skillOpen it has none of them, from that level on it has
  // the whole list.
  return {
    natkSkillDatas: normalAttack(natkSkillID),
    normalSkillDatas: level >= skillOpen ? skills.map((id) => entry(id)) : [],
  };
}

export const getShipSkillData = ({ skillIds }: Row<"ship">): UnitSkillData => ({
  normalSkillDatas: skillIds.map((id) => entry(id)),
});

/** The attacks that follow one another. Those that the hero hasn't learnt yet are left out. */
function comboOf(first: SkillDataEntry): SkillDataEntry[] {
  // At level 3, a chain of 10, then 11 (needs 1), 12 (needs 5) and 13 (needs 2) gives 10, 11, 13:
  // the walk passes through 12 without adding it. The set of seen ids ends a chain that loops
  // back.
  const combo = [first];
  const seen = new Set<number>();
  let id = first.id;
  while (!seen.has(id)) {
    seen.add(id);
    const [next, level] = DB.SkillJson.get(id)?.comboSkill ?? [];
    if (!next) break;
    if (first.level >= level && !seen.has(next)) combo.push(entry(next, first.level));
    id = next;
  }
  return combo;
}

/** Skills of a worn thing. Entries that only change stats are part of the hero's stats already. */
function skillsOfEquip(item: Item): number[] {
  const row = item.getEquipCfg();
  if (!row) return [];
  const ids = [...row.equip_skills];
  if (!item.equip || !DB.EquipEntryCompJson.get(row.entryCompId)) return ids;
  for (const [i, id] of item.equip.entrys.entries()) {
    const skill = DB.EquipEntryJson.get(id)?.skill;
    const atts: never[] = [];
    // Fills `atts` with the stats of this entry; if it stays empty, the entry's skill is more than
    // a stat change and is kept.
    item.equip.getOneEquipEntrysAtt(i, atts, DBC.equipEntryComp.need(row.entryCompId));
    if (skill && atts.length === 0) ids.push(skill);
  }
  return ids;
}

function effectSkills(hero: Hero, isGuest: boolean): SkillDataEntry[] {
  const ofVocation = isGuest ? [] : DBC.heroVocation.need(hero.cid).skills.slice(SLOT_SKILLS);
  const ofEquip = Object.values(hero.equip.slots).flatMap(({ equip }) => (equip ? skillsOfEquip(equip) : []));
  return [...ofVocation, ...ofEquip].map((id) => entry(id));
}

/** @param isGuest a robot's or another player's hero, who has no skills of the vocation */
export function getHeroSkillData(hero: Hero, isGuest = false): UnitSkillData {
  const of = (...slots: SkillType[]) =>
    slots.flatMap((slot) => {
      // An empty slot or a skill at level 0 adds nothing.
      const skill = hero.skill.skills[slot];
      return skill && skill.level > 0 ? [entry(skill.cid, skill.level)] : [];
    });
  return {
    natkSkillDatas: of(SkillType.General).flatMap(comboOf),
    normalSkillDatas: of(SkillType.Active1, SkillType.Active2),
    ultimateSkillDatas: of(SkillType.Ultimate),
    resonanceSkillDatas: of(SkillType.Resonance),
    effSkillDatas: effectSkills(hero, isGuest),
  };
}
