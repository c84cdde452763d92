/*
 * Declares what is stored of a hero and of all it carries, from single artifacts, items and gems
 * up to HeroCompModelInfo, which maps keys to heroes. Slots nest the thing itself, so bagModels.ts
 * uses the same models for what lies in a bag. Each initial value stands in for a field missing
 * from received JSON and must equal what the constructor of the class sets, which check.test.ts
 * compares.
 */
import { ArtifactParts } from "../artifacts/ArtifactParts.ts";
import { Artifacts } from "../artifacts/Artifacts.ts";
import { HeroArtifacts } from "../artifacts/HeroArtifacts.ts";
import { HeroArtifactsParts } from "../artifacts/HeroArtifactsParts.ts";
import { HeroArtifactsSlot } from "../artifacts/HeroArtifactsSlot.ts";
import { Equip } from "../equip/Equip.ts";
import { Wing } from "../equip/Wing.ts";
import { WingCore } from "../equip/WingCore.ts";
import { WingGem } from "../equip/WingGem.ts";
import { Hero } from "../hero/Hero.ts";
import { HeroComp } from "../hero/HeroComp.ts";
import { HeroEquip } from "../hero/HeroEquip.ts";
import { HeroEquipSlot } from "../hero/HeroEquipSlot.ts";
import { HeroGuildTech } from "../hero/HeroGuildTech.ts";
import { HeroHorseTalent } from "../hero/HeroHorseTalent.ts";
import { HeroSkill } from "../hero/HeroSkill.ts";
import { HeroWingGem } from "../hero/HeroWingGem.ts";
import { HeroWingGemSlot } from "../hero/HeroWingGemSlot.ts";
import { Skill } from "../hero/Skill.ts";
import { Item } from "../item/Item.ts";
import { declare, flag, list, map, nullable, num, record, text } from "./declare.ts";

export const ArtifactsModelInfo = declare(Artifacts, {
  uid: num(),
  cid: num(),
  level: num(1),
  star: num(),
  consume: map(num()),
});

/**
 * An empty slot is null, and a missing field becomes null too. With `record` instead, a missing
 * field would put a new artifact into the slot, and null would be logged as a mismatch.
 */
export const HeroArtifactsSlotModelInfo = declare(HeroArtifactsSlot, {
  artifacts: nullable(ArtifactsModelInfo),
  level: num(),
  exp: num(),
  decratePct: num(),
});

/**
 * `star` starts at 1 here but at 0 for Artifacts.
 */
export const ArtifactPartsModelInfo = declare(ArtifactParts, {
  cid: num(),
  slot: num(),
  level: num(1),
  star: num(1),
});

export const HeroArtifactsPartsModelInfo = declare(HeroArtifactsParts, {
  artifacts: nullable(ArtifactPartsModelInfo),
  activation: flag(),
});

export const HeroArtifactsModelInfo = declare(HeroArtifacts, {
  cid: num(),
  slots: map(record(HeroArtifactsSlotModelInfo)),
  rank: num(1),
  parts: map(record(HeroArtifactsPartsModelInfo)),
  activation: map(flag()),
});

/**
 * One wrong element makes the whole list a mismatch: `baseAtt` of [3, "5"] is logged as `Equip -->
 * baseAtt --> 3,5` and stays as it came.
 */
export const EquipModelInfo = declare(Equip, {
  cid: num(),
  baseAtt: list(num()),
  identify: num(),
  entrys: list(num()),
  entryRatios: list(num()),
  holesCount: num(),
  gemstone: map(num()),
});

export const WingModelInfo = declare(Wing, {
  refineValue: num(),
});

export const WingCoreModelInfo = declare(WingCore, {
  specRandomAtt: list(num()),
});

/**
 * One class serves all kinds of items, so the three details may each be null. `expiredTime` is a
 * plain number and not a moment: setMomentsRight would otherwise pull a later expiry back to the
 * clock. An item that came without `isNew` counts as new.
 */
export const ItemModelInfo = declare(Item, {
  uid: num(),
  cid: num(),
  num: num(),
  expiredTime: num(),
  equip: nullable(EquipModelInfo),
  wing: nullable(WingModelInfo),
  wingcore: nullable(WingCoreModelInfo),
  level: num(),
  star: num(),
  isNew: flag(true),
});

/**
 * The slot holds a whole item, which has an `equip` of its own, so the path to the details runs
 * through `slots.1.equip.equip`.
 */
export const HeroEquipSlotModelInfo = declare(HeroEquipSlot, {
  equip: nullable(ItemModelInfo),
});

export const HeroEquipModelInfo = declare(HeroEquip, {
  slots: map(record(HeroEquipSlotModelInfo)),
});

export const WingGemModelInfo = declare(WingGem, {
  uid: num(),
  cid: num(),
  level: num(1),
});

export const HeroWingGemSlotModelInfo = declare(HeroWingGemSlot, {
  gem: nullable(WingGemModelInfo),
});

export const HeroWingGemModelInfo = declare(HeroWingGem, {
  slots: map(record(HeroWingGemSlotModelInfo)),
});

export const HeroHorseTalentModelInfo = declare(HeroHorseTalent, {
  talentLevel: map(num()),
});

export const HeroGuildTechModelInfo = declare(HeroGuildTech, {
  level: map(num()),
});

export const SkillModelInfo = declare(Skill, {
  cid: num(),
  level: num(),
});

export const HeroSkillModelInfo = declare(HeroSkill, {
  skills: map(record(SkillModelInfo)),
});

/**
 * The nested records can't be null. A hero received as {"uid":1,"level":30} gets a new instance
 * for each of them, and an empty name.
 */
export const HeroModelInfo = declare(Hero, {
  uid: num(),
  cid: num(),
  level: num(1),
  name: text(),
  fight: num(),
  sex: num(),
  artifacts: record(HeroArtifactsModelInfo),
  equip: record(HeroEquipModelInfo),
  wingGem: record(HeroWingGemModelInfo),
  horseTalent: record(HeroHorseTalentModelInfo),
  guildTech: record(HeroGuildTechModelInfo),
  skill: record(HeroSkillModelInfo),
});

/**
 * A mismatch inside a hero is logged by that hero and the loop goes on. A value that is no object
 * at all, such as 5, ends the typing of the map at its key.
 */
export const HeroCompModelInfo = declare(HeroComp, {
  heros: map(record(HeroModelInfo)),
  idNext: num(1),
});
