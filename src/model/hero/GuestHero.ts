import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import type { StatSpec } from "../../config/schema.ts";
import { Equip } from "../equip/Equip.ts";
import { Item } from "../item/Item.ts";
import type { SavedStats } from "../stat/StatHost.ts";
import { Hero } from "./Hero.ts";
import { HeroEquipSlot } from "./HeroEquipSlot.ts";
import { Skill } from "./Skill.ts";

/** What every guest has of this stat. The player's own heroes have more. */
const blockDamageResist: StatSpec = { type: StatType.BLOCK_DAMAGE_RESIST_PCT, mod: StatModType.BaseValue, value: 1000 };

export interface GuestSpec {
  uid: number;
  /** The vocation whose set-up he begins with. */
  vocation: number;
  level: number;
  sex: number;
  name: string;
  /** Base stats, in place of the vocation's. */
  att: readonly StatSpec[];
  /** Gear by `EquipPos`. */
  equip: Readonly<Record<number, Item>>;
  /** In place of the vocation's. */
  skills?: readonly { cid: number; level: number }[];
  /** The weapon that his artifacts belong to, in place of the vocation's. */
  weapon?: number;
}

/** A hero who isn't the player's: a robot, a rival, an ally. Nothing that the player owns adds to his stats. */
export class GuestHero extends Hero {
  private baseAtts: readonly StatSpec[] = [];

  static make({ uid, vocation, level, sex, name, att, equip, skills, weapon }: GuestSpec): GuestHero {
    const hero = new GuestHero();
    hero.init(uid, vocation, level, sex);
    hero.name = name;
    hero.baseAtts = att;
    for (const [position, item] of Object.entries(equip)) {
      hero.equip.slots[Number(position)] = Object.assign(new HeroEquipSlot(), { equip: item });
    }
    if (skills) hero.skill.skills = { ...skills.map((skill) => Object.assign(new Skill(), skill)) };
    if (weapon !== undefined) hero.artifacts.init(weapon);
    return hero;
  }

  override getInitBaseAtts(): StatSpec[] {
    return [...this.baseAtts, blockDamageResist];
  }

  protected override getSharedStats(): SavedStats {
    return {};
  }
}

/** A piece of equipment that lies in nobody's bag, with its values rolled. */
export function makeGuestEquip(cid: number): Item {
  const equip = Object.assign(new Equip(), { cid });
  equip.create();
  return Object.assign(new Item(), { uid: 1, cid, level: 1, num: 1, equip });
}
