import { DBC } from "../../src/config/DBC.ts";
import type { ExtRow } from "../../src/config/rows.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { LevelDifficulty, SpecialGachaType } from "../../src/model/chapters/storyTypes.ts";
import { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { addTo } from "../../src/model/util/addTo.ts";
import type { Tries } from "./desk.ts";
import { changeDesk, deskOf } from "./desk.ts";
import { gain } from "./gain.ts";
import { mostInLoot, rollLoot } from "./loot.ts";
import { isOpeningOver } from "./opening.ts";
import { pay } from "./pay.ts";
import { find, refuse } from "./refusal.ts";
import type { Place } from "./stageMaps.ts";
import { needThing, thingsOfRun } from "./stageMaps.ts";

const isForRun = (cid: number) => DBC.item.need(cid).type === ItemType.Temp;

function mark(taken: Record<number, Record<number, number>>, [map, point]: Place) {
  taken[map] ??= {};
  taken[map][point] = 1;
}

const stageOf = ({ storyInstance }: Player) =>
  `${storyInstance.chapterInfo.difficult}:${storyInstance.chapterInfo.chapterId}`;

const triesOf = (player: Player): Tries => deskOf(player).tries[stageOf(player)] ?? { earlier: {}, now: {} };

const noteTries = (player: Player, tries: Tries) =>
  changeDesk(player, { tries: { ...deskOf(player).tries, [stageOf(player)]: tries } });

/** A stage begins, paid for anew or in a further try of what was paid before. */
export function beginTry(player: Player, isPaid: boolean) {
  const { earlier, now } = triesOf(player);
  const most = { ...earlier };
  for (const [cid, count] of Object.entries(now)) most[+cid] = Math.max(count, most[+cid] ?? 0);
  noteTries(player, { earlier: isPaid ? {} : most, now: {} });
}

/** What of a find goes beyond what earlier tries have brought. Keys and the like were lost with their run. */
function newFinds(player: Player, specs: readonly ItemSpec[]): ItemSpec[] {
  const { earlier, now } = triesOf(player);
  const found = { ...now };
  const news = specs.map(({ cid, count }) => {
    const known = Math.max(found[cid] ?? 0, earlier[cid] ?? 0);
    addTo(found, cid, count);
    return { cid, count: isForRun(cid) ? count : Math.max(0, found[cid] - known) };
  });
  noteTries(player, { earlier, now: found });
  return news.filter(({ count }) => count > 0);
}

/** Gives something that the player is shown once he comes into the harbour. */
export function gainQuietly(player: Player, specs: readonly ItemSpec[]): ClassGachaResult {
  const gained = gain(player, specs);
  player.storyInstance.updateTempGacha(new ClassGachaResult(gained.items));
  return gained;
}

/**
 * Gives what was found in a run at once. What lasts for the run only counts when it is picked up. A lost stage may be tried
 * again for nothing, but then it doesn't bring the same things once more.
 */
export const gather = (player: Player, specs: readonly ItemSpec[]): ClassGachaResult =>
  gainQuietly(player, player.storyInstance.isInChapter() ? newFinds(player, specs) : specs);

/** Keys and the like, which were found in this run, pay for what needs them. False if the player can't pay. */
function payInRun(player: Player, cost: ItemSpec): boolean {
  const { storyInstance, item } = player;
  if (isForRun(cost.cid)) return storyInstance.checkTempGacha(cost) && storyInstance.costTempGacha(cost);
  if (!item.isItemSpecEnough(cost)) return false;
  pay(player, [cost]);
  return true;
}

/** Some altars make others beside them, which have no point on the map. So many are paid for in a run. */
const MOST_MADE = 20;

function needAltar(player: Player, cid: number, [map, point]: Place) {
  const isMade = point < 0 && point >= -MOST_MADE;
  const makes = (maker: number) => DBC.altar.get(maker)?.productId === cid;
  if (isMade && thingsOfRun(player, "Altar").some(({ place, row }) => place[0] === map && makes(row))) return;
  needThing(player, "Altar", [map, point], (row) => row === cid);
}

/** Asked at every press on an altar. One that opens for good is paid for once, and used up when it gives its loot. */
export function openAltar(player: Player, altar: ExtRow<"altar">, place: Place): boolean {
  const { id, interactorItemId, interactorItemNum, once, lootId } = altar;
  needAltar(player, id, place);
  const { instanceAltar } = player.storyInstance;
  if (instanceAltar[place[0]]?.[place[1]]) return true;
  const { paidAltars } = deskOf(player);
  const isPaid = interactorItemId <= 0 || (once && paidAltars.includes(place.join()));
  if (!isPaid && !payInRun(player, { cid: interactorItemId, count: interactorItemNum })) return false;
  changeDesk(player, { altar: { lootId, place, once }, paidAltars: [...paidAltars, place.join()] });
  if (once && lootId <= 0) mark(instanceAltar, place);
  return true;
}

/**
 * An altar gives its loot once in a run. Triggers open altars too, and nobody is told of that before their loot is due: then
 * it is that of any that has given none.
 */
export function lootOfAltar(player: Player, lootId: number): ClassGachaResult {
  const { altar, emptyAltars } = deskOf(player);
  const isFull = (place: Place) => !emptyAltars.includes(place.join());
  const isPressed = altar?.lootId === lootId;
  const opened = isPressed ? altar : altarOpenedByTrigger(player, lootId, isFull);
  if (!isFull(opened.place)) refuse("invalid_cfg");
  changeDesk(player, { altar: undefined, emptyAltars: [...emptyAltars, opened.place.join()] });
  if (opened.once) mark(player.storyInstance.instanceAltar, opened.place);
  return gather(player, rollLoot(lootId));
}

function altarOpenedByTrigger(player: Player, lootId: number, isFull: (place: Place) => boolean) {
  const found = thingsOfRun(player, "Altar").find(
    ({ place, row }) => lootId > 0 && isFull(place) && DBC.altar.get(row)?.lootId === lootId,
  );
  return { place: find(found, "invalid_cfg").place, once: false };
}

/** Whether a reward altar, or the one that takes its place, can bring the box with this group. */
function holdsBox(altar: number, group: number, box: number): boolean {
  const row = DBC.mapItemAltar.get(altar);
  if (!row) return false;
  const isGroupHere = [...row.fristProb, ...row.groupProb].some(([id]) => id === group);
  const { createProb1, createProb2, createProb3, createProb4, createProb5 } = find(
    DBC.mapItemBoxGroup.get(group),
    "invalid_cfg",
  );
  const boxes = [createProb1, createProb2, createProb3, createProb4, createProb5].flat();
  return (
    (isGroupHere && boxes.some(([id]) => id === box)) ||
    (row.replaceAltar > 0 && holdsBox(row.replaceAltar, group, box))
  );
}

export function openRewardBox(
  player: Player,
  group: number,
  box: ExtRow<"mapItemBox">,
  place: Place,
): ClassGachaResult {
  needThing(player, "RewardAltar", place, (altar) => holdsBox(altar, group, box.id));
  const { openedBoxes } = deskOf(player);
  const most = DBC.mapItemBoxGroup.get(group)?.num ?? 1;
  if (openedBoxes.filter((each) => each === place.join()).length >= most) refuse("invalid_cfg");
  changeDesk(player, { openedBoxes: [...openedBoxes, place.join()] });
  const { rewardBoxFirstDrop, instanceTreasure, treasureCount, treasureCountHard, chapterInfo } = player.storyInstance;
  rewardBoxFirstDrop[group] ??= {};
  rewardBoxFirstDrop[group][box.id] = true;
  const [map, point] = place;
  instanceTreasure[map] ??= {};
  addTo(instanceTreasure[map], point);
  addTo(chapterInfo.difficult === LevelDifficulty.Hard ? treasureCountHard : treasureCount, map);
  const found = box.lootId > 0 ? rollLoot(box.lootId) : [];
  // Other tries can't bring the same, unless the box comes with every visit or the opening begins anew.
  const isUnique = instanceTreasure[map][point] <= most && !box.isDirectGiveOut && isOpeningOver(player);
  return isUnique ? gainQuietly(player, found) : gather(player, found);
}

/** A trigger's loot comes once. Its row names it as "point:loot". */
export function lootOfTrigger(player: Player, trigger: ExtRow<"trigger">, point: number): ClassGachaResult | null {
  const { triggerFirstDrop } = player.storyInstance;
  const { id: cid, createLoot } = trigger;
  const entry = createLoot.map((each) => each.split(":").map(Number)).find(([id]) => id === point);
  if (!entry?.[1] || triggerFirstDrop[cid]?.[point]) return null;
  triggerFirstDrop[cid] ??= {};
  triggerFirstDrop[cid][point] = true;
  return gather(player, rollLoot(entry[1]));
}

/** Kinds of drops whose item the player keeps. Others act in the fight. */
const KEPT: number[] = [SpecialGachaType.Item, SpecialGachaType.Equip, SpecialGachaType.Decorate];
/** Coins that lie on maps. They are told with their number when they are picked up. */
const COINS: number[] = [CurrencyType.Honor, CurrencyType.Diamond];

/** Something that lies on the map from the start is taken, once in a run. */
export function takeFixedDrop(player: Player, { id: cid, type }: ExtRow<"lootControl">, scene: number) {
  const { pickSpecialSceneIds } = player.storyInstance;
  if (pickSpecialSceneIds[scene]) return;
  // The upper half of the number says which of the joined maps it is.
  const point = scene & 0xffff;
  const drops = thingsOfRun(player, "Drop").filter(({ place }) => place[1] === point);
  if (!drops.some(({ row }) => mostInLoot(cid, row) > 0)) refuse("invalid_pos");
  pickSpecialSceneIds[scene] = true;
  if (KEPT.includes(type) && !isForRun(cid) && !COINS.includes(cid)) gather(player, [{ cid, count: 1 }]);
}

/** Things for this run, which may be taken anywhere, and coins, which lie at a place and are taken there once. */
export function pickUp(player: Player, found: ItemSpec, place?: Place) {
  const run = player.storyInstance;
  if (isForRun(found.cid)) {
    addTo(run.pickupTemp, found.cid, found.count);
    run.updateTempGacha(new ClassGachaResult([], [found]));
    return;
  }
  if (!place || !COINS.includes(found.cid)) refuse("invalid_item");
  needThing(player, "Drop", place, (loot) => found.count <= mostInLoot(found.cid, loot));
  if (run.instanceCurrency[place[0]]?.[place[1]]) return;
  mark(run.instanceCurrency, place);
  addTo(run.chapterInfo.difficult === LevelDifficulty.Hard ? run.currencyCountHard : run.currencyCount, place[0]);
  gather(player, [found]);
}
