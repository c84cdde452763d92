import type { Equip } from "../../src/model/equip/Equip.ts";
import { ItemQuality } from "../../src/model/item/ItemQuality.ts";

/** How likely 0, 1, 2 and 3 holes are. What isn't listed never has any. */
const chances: Partial<Record<ItemQuality, number[]>> = {
  [ItemQuality.Blue]: [70, 30],
  [ItemQuality.Purple]: [40, 50, 10],
  [ItemQuality.Yellow]: [10, 60, 30],
  [ItemQuality.Orange]: [0, 40, 50, 10],
  [ItemQuality.Red]: [0, 10, 50, 40],
  [ItemQuality.Colorful]: [0, 0, 20, 80],
};

/** Gives a new piece of equipment the holes that gems are set into. */
export function makeGemHoles(equip: Equip) {
  const weights = chances[equip.getEquipCfg()!.quality as ItemQuality] ?? [];
  equip.makeHoles([...weights.keys()], weights);
}
