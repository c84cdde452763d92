import { DBC } from "../../src/config/DBC.ts";
import type { ExtRow } from "../../src/config/rows.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { LevelDifficulty, SpecialGachaType } from "../../src/model/chapters/storyTypes.ts";
import { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { addTo } from "../../src/model/util/addTo.ts";
import { changeDesk, deskOf } from "./desk.ts";
import { gain } from "./gain.ts";
import { mostInLoot, rollLoot } from "./loot.ts";
import { pay } from "./pay.ts";
import { refuse } from "./refusal.ts";

/** A place on a map: the map's row and the number of the point there. */
export type Place = readonly [map: number, point: number];

const isForRun = (cid: number) => DBC.item.need(cid).type === ItemType.Temp;

function mark(taken: Record<number, Record<number, number>>, [map, point]: Place) {
  taken[map] ??= {};
  taken[map][point] = 1;
}

/** Gives what was found in a run at once. What lasts for the run only counts when it is picked up. */
export function gather(player: Player, specs: readonly ItemSpec[]): ClassGachaResult {
  const found = gain(player, specs);
  player.storyInstance.updateTempGacha(new ClassGachaResult(found.items));
  return found;
}

/** Keys and the like, which were found in this run, pay for what needs them. False if the player can't pay. */
function payInRun(player: Player, cost: ItemSpec): boolean {
  const { storyInstance, item } = player;
  if (isForRun(cost.cid)) return storyInstance.checkTempGacha(cost) && storyInstance.costTempGacha(cost);
  if (!item.isItemSpecEnough(cost)) return false;
  pay(player, [cost]);
  return true;
}

/** Asked at every press on an altar. One that opens for good is paid for once, and used up when it gives its loot. */
export function openAltar(player: Player, altar: ExtRow<"altar">, place: Place): boolean {
  const { interactorItemId, interactorItemNum, once, lootId } = altar;
  const { instanceAltar } = player.storyInstance;
  if (instanceAltar[place[0]]?.[place[1]]) return true;
  const { paidAltars } = deskOf(player);
  const isPaid = interactorItemId <= 0 || (once && paidAltars.includes(place.join()));
  if (!isPaid && !payInRun(player, { cid: interactorItemId, count: interactorItemNum })) return false;
  changeDesk(player, { altar: { lootId, place, once }, paidAltars: [...paidAltars, place.join()] });
  if (once && lootId <= 0) mark(instanceAltar, place);
  return true;
}

/** Triggers open altars too, and nobody is told of that before their loot is due. */
export function lootOfAltar(player: Player, lootId: number): ClassGachaResult {
  const { altar } = deskOf(player);
  const isPressed = altar?.lootId === lootId;
  if (!isPressed && !DBC.altar.groupBy("lootId").has(lootId)) refuse("invalid_cfg");
  if (isPressed) changeDesk(player, { altar: undefined });
  if (isPressed && altar.once) mark(player.storyInstance.instanceAltar, altar.place);
  return gather(player, rollLoot(lootId));
}

export function openRewardBox(
  player: Player,
  group: number,
  box: ExtRow<"mapItemBox">,
  place: Place,
): ClassGachaResult {
  const { openedBoxes } = deskOf(player);
  const most = DBC.mapItemBoxGroup.get(group)?.num ?? 1;
  if (openedBoxes.filter((each) => each === place.join()).length >= most) refuse("invalid_cfg");
  changeDesk(player, { openedBoxes: [...openedBoxes, place.join()] });
  const { rewardBoxFirstDrop, instanceTreasure, treasureCount, treasureCountHard, chapterInfo } = player.storyInstance;
  rewardBoxFirstDrop[group] ??= {};
  rewardBoxFirstDrop[group][box.id] = true;
  mark(instanceTreasure, place);
  addTo(chapterInfo.difficult === LevelDifficulty.Hard ? treasureCountHard : treasureCount, place[0]);
  return gather(player, box.lootId > 0 ? rollLoot(box.lootId) : []);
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
  if (!place || !COINS.includes(found.cid) || found.count > mostInLoot(found.cid)) refuse("invalid_item");
  if (run.instanceCurrency[place[0]]?.[place[1]]) return;
  mark(run.instanceCurrency, place);
  addTo(run.chapterInfo.difficult === LevelDifficulty.Hard ? run.currencyCountHard : run.currencyCount, place[0]);
  gather(player, [found]);
}
