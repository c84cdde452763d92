import { DBC } from "../../config/DBC.ts";
import type { StatSpec } from "../../config/schema.ts";
import { EquipPos, gearPositions } from "../equip/EquipPos.ts";
import type { Item } from "../item/Item.ts";
import { ItemQuality } from "../item/ItemQuality.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { addTo } from "../util/addTo.ts";
import { HeroEquipSlot } from "./HeroEquipSlot.ts";

const EmptySlot: HeroEquipSlot = Object.freeze(new HeroEquipSlot());

/** What a hero wears, by `EquipPos`. A worn item keeps the uid that it had in the bag. */
export class HeroEquip {
  slots: Record<number, HeroEquipSlot> = {};

  init() {
    for (const position of gearPositions) this.slots[position] = new HeroEquipSlot();
  }

  /** Without `ensure` a position that was never used gives a shared empty slot, which nobody may write to. */
  getSlot(position: EquipPos, ensure = false): HeroEquipSlot {
    if (ensure) this.slots[position] ??= new HeroEquipSlot();
    return this.slots[position] ?? EmptySlot;
  }

  applyStat(stat: StatHost) {
    for (const item of this.worn()) item.applyStat(stat);
  }

  /** How many base values all worn equipment has. */
  getSpecAttNum(): number {
    return this.worn().reduce((sum, { equip }) => sum + (equip?.baseAtt.length ?? 0), 0);
  }

  /** Stats of the suits that the worn wing cores make up, by quality. */
  getWingCoreAtt(): Record<number, StatSpec[]> {
    const counts: Record<number, number> = {};
    for (let position = EquipPos.Bone1; position <= EquipPos.Bone6; position++) {
      const core = this.getSlot(position).equip;
      const quality = core?.wingcore ? core.getCfg()?.quality : undefined;
      if (quality !== undefined) addTo(counts, quality);
    }
    const suits = DBC.wingCoordinator.groupBy("QualityLimit");
    const atts: Record<number, StatSpec[]> = {};
    for (const quality of Object.keys(counts).map(Number)) {
      if (!suits.has(quality)) continue;
      // Colourful cores make the suits of the quality below.
      const rows = suits.get(quality === ItemQuality.Colorful ? ItemQuality.Red : quality);
      const suit = rows?.findLast(({ specAttNumLimit }) => specAttNumLimit <= counts[quality]);
      if (suit) atts[quality] = suit.att;
    }
    return atts;
  }

  /** Whether the position holds such equipment, or with position 0, whether enough positions do. */
  isPutOn(position: EquipPos, onBodyNum: number, quality: ItemQuality): boolean {
    if (position !== EquipPos.None) return this.isPutOnOne(position, quality);
    let count = 0;
    for (let one = EquipPos.First; one <= EquipPos.Last; one++) if (this.isPutOnOne(one, quality)) count++;
    return count >= onBodyNum;
  }

  isPutOnOne(position: EquipPos, quality: ItemQuality): boolean {
    const cfg = this.getSlot(position).equip?.getEquipCfg();
    return cfg !== undefined && cfg.quality >= quality;
  }

  private worn(): Item[] {
    const worn: Item[] = [];
    for (let position = EquipPos.First; position <= EquipPos.Last; position++) {
      const item = this.slots[position]?.equip;
      if (item) worn.push(item);
    }
    return worn;
  }
}
