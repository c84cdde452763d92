import { DBC } from "../../src/config/DBC.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { gain } from "../rules/gain.ts";
import { find, refuse } from "../rules/refusal.ts";
import { gainArtifact } from "../rules/shop.ts";
import { int } from "./method.ts";

/** What developers may type: a verb and whole numbers. "item 11 500" gives 500 gold. */
const commands: Record<string, (player: Player, ...numbers: number[]) => unknown> = {
  item(player, cid, count = 1) {
    find(DBC.item.get(cid), "invalid_item");
    return gain(player, [{ cid, count }]);
  },
  artifacts(player, cid, star = 0, level = 1) {
    const { maxStar, maxLevelup } = find(DBC.artifacts.get(cid), "invalid_artifacts");
    if (star > maxStar || level < 1 || level > maxLevelup) refuse("invalid_param");
    if (!player.artifacts.checkBagSpace(1)) refuse("bag_not_enough");
    gainArtifact(player, cid, star, level);
  },
  wingem({ wingGem }, cid, count = 1) {
    find(DBC.wingGem.get(cid), "invalid_item");
    for (let i = 0; i < count; i++) wingGem.create(cid);
  },
  level({ hero }, level) {
    find(DBC.heroLevel.get(level), "invalid_param");
    hero.main.level = level;
  },
  vip: ({ vip }, exp) => vip.addExp(exp),
};

export function runCommand(player: Player, command: string): unknown {
  const [verb, ...words] = command.trim().split(/\s+/);
  const numbers = words.map(Number);
  if (!Object.hasOwn(commands, verb) || !numbers.length || !numbers.every((each) => int(each) && each >= 0)) {
    refuse("invalid_param");
  }
  return commands[verb](player, ...numbers);
}
