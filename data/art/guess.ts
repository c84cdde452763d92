/*
 * Turns a file path into a picture by looking for known words in the file's name. Lines and
 * grounds are settled first by their shape; what is left goes through the word table and becomes
 * an emblem, on a round plate if the name starts with "btn".
 */
import type { EmblemName } from "./emblems/index.ts";
import { icon, like, medallion, strip } from "./make.ts";
import type { Picture } from "./Picture.ts";
import { palette } from "./palette.ts";

const { gold, red, cloud, leaf, violet, lagoon } = palette;

/** What a word in a file's name stands for. The first that fits counts. */
const words: [words: RegExp, emblem: EmblemName, color: string][] = [
  [/shop|mall|buy|market|black/, "cart", red],
  [/boss|monster|seed/, "skull", red],
  [/friend|team|member/, "people", lagoon],
  [/mail|letter/, "letter", red],
  [/online|time|cd|clock/, "hourglass", cloud],
  [/set|forge|synth|compose/, "gear", gold],
  [/sign|daily|day/, "calendar", red],
  [/task|quest|notice|warn/, "quest", gold],
  [/help|desc|question/, "question", cloud],
  [/hero|role|char|player/, "person", lagoon],
  [/skill/, "strike", cloud],
  [/weapon|atk|attack/, "sword", cloud],
  [/equip|armou?r/, "armour", lagoon],
  [/def/, "shield", lagoon],
  [/pet/, "paw", "#f0a35c"],
  [/ride|horse|mount/, "saddle", red],
  [/wing/, "wings", cloud],
  [/gem|mosaic/, "gem", violet],
  [/diamond/, "diamond", "#4a9fd8"],
  [/gold|coin|money/, "coins", gold],
  [/arena|pk|rank|grad/, "podium", red],
  [/guild/, "flag", red],
  [/chat|talk/, "chat", lagoon],
  [/map|world|chapter/, "map", red],
  [/ship|carrier/, "ship", red],
  [/home|room/, "home", red],
  [/exp|lv|level|train/, "book", cloud],
  [/vip|king/, "crown", gold],
  [/gift|reward|award/, "gift", red],
  [/bag|item/, "bag", "#b9743c"],
  [/chest|box/, "chest", "#b06c3c"],
  [/hp|life|heal|love/, "heart", red],
  [/food|cook|eat/, "meat", "#c9702f"],
  [/lamp|light|lantern|artifact/, "lantern", "#ffb347"],
  [/tree|leaf/, "leaf", leaf],
];

/** A picture that nobody has described, from what its name says. Sizes are those that a scene gives it. */
export function guess(path: string, width?: number, height?: number): Picture {
  const name = path.slice(path.lastIndexOf("/") + 1).toLowerCase();
  // The word has to start the name or follow an underscore, so "online" isn't taken for a line and
  // still reaches the hourglass.
  if (/(^|_)line/.test(name)) return strip(width ?? 200, height ?? 4, gold);
  if (/bg|back|frame|holder|panel|plate|mask/.test(name)) return like("card", width ?? 240, height ?? 120);
  // Order decides between several fits: "bag_gold" gives coins, as that row stands above the bag.
  // A name without a known word gets a golden star.
  const [, emblem, color] = words.find(([word]) => word.test(name)) ?? [/./, "star" as const, gold];
  // Emblems are square, so the shorter side counts: 120 by 80 gives 80. A missing side counts as
  // 64.
  const size = Math.min(width ?? 64, height ?? 64);
  return name.startsWith("btn") ? medallion(emblem, color, size) : icon(emblem, color, size);
}
