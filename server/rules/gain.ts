import { DBC } from "../../src/config/DBC.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { CabinType } from "../../src/model/home/homeTypes.ts";
import { endIdleTime } from "../../src/model/home/kitchen.ts";
import { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { ItemComp } from "../../src/model/item/ItemComp.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import type { Check } from "../../src/model/util/Check.ts";
import { allowed, refused } from "../../src/model/util/Check.ts";
import { deskOf } from "./desk.ts";
import { changeMail, isWaitingForRoom, mailRest, removeMail } from "./mails.ts";
import { makeGemHoles } from "./makeGemHoles.ts";

/** A reward in the form in which calls answer it: what lasts for one run of an instance is listed on its own. */
function rewardPayload(specs: readonly ItemSpec[]): ClassGachaResult {
  const merged = mergeItemSpecs([specs]);
  const isTemp = ({ cid }: ItemSpec) => DBC.item.need(cid).type === ItemType.Temp;
  return new ClassGachaResult(
    merged.filter((spec) => !isTemp(spec)),
    merged.filter(isTemp),
  );
}

/** Whether the bag can take all of it. */
export function checkRoom({ item }: Player, specs: readonly ItemSpec[]): Check {
  const entries = rewardPayload(specs).items.map(({ cid, count }) => {
    const { stack } = DBC.item.need(cid);
    return stack === 0 ? 0 : Math.ceil(Math.max(0, count - freeUnits(item, cid)) / stack);
  });
  const needed = entries.reduce((sum, number) => sum + number, 0);
  return item.checkBagSpace(needed) ? allowed : refused("bag_not_enough");
}

/**
 * Gives the player what he has won and answers what he got. What a full bag doesn't take comes by mail; a full pool of
 * experience takes no more. Things that last for one run are left to the run.
 */
export function gain(player: Player, specs: readonly ItemSpec[]): ClassGachaResult {
  const { items, itemsTemp } = rewardPayload(specs);
  const { taken, rest } = fill(player, items);
  if (rest.length > 0) mailRest(player, rest);
  return new ClassGachaResult(taken, itemsTemp);
}

/** What a full bag didn't take comes into it as soon as there is room. Answers what came. */
export function gainWaiting(player: Player): ItemSpec[] {
  const waiting = deskOf(player).mails.filter(isWaitingForRoom);
  return waiting.flatMap(({ uid, items }) => {
    const { taken, rest } = fill(player, items);
    if (rest.length === 0) removeMail(player, uid);
    else if (taken.length > 0) changeMail(player, uid, { items: rest });
    return taken;
  });
}

const isIngredient = ({ cid }: ItemSpec): boolean =>
  DBC.homeFood.rows().some(({ cost }) => cost.some((spec) => spec.cid === cid));

/** Puts into the bag what it takes. */
function fill(player: Player, specs: readonly ItemSpec[]): { taken: Taken[]; rest: ItemSpec[] } {
  if (specs.some(isIngredient)) player.home.getCabinByType(CabinType.Kitchen).forEach(endIdleTime);
  const taken = specs.map(({ cid, count }) => put(player, cid, count));
  const rest = specs.flatMap(({ cid, count }, i) =>
    cid !== CurrencyType.HeroExp && taken[i].count < count ? { cid, count: count - taken[i].count } : [],
  );
  return { taken: taken.filter(({ count }) => count > 0), rest };
}

/** Stacks of things with a time limit end at different times, so they never grow. */
const growing = (item: ItemComp, cid: number) => (DBC.item.need(cid).timeLimit > 0 ? [] : item.getItemsWithCid(cid));

const freeUnits = (item: ItemComp, cid: number): number =>
  growing(item, cid).reduce((sum, { num }) => sum + DBC.item.need(cid).stack - num, 0);

interface Taken extends ItemSpec {
  /** Of a piece of gear, the last one if there are several: it may be offered for wearing. */
  uid?: number;
}

function put(player: Player, cid: number, count: number): Taken {
  const { item } = player;
  const { stack } = DBC.item.need(cid);
  if (stack === 0) {
    const added = cid === CurrencyType.HeroExp ? Math.min(count, expRoom(player)) : count;
    if (added > 0) item.items[cid] = item.getItemNum(cid) + added;
    return { cid, count: added };
  }
  let left = count;
  let uid: number | undefined;
  for (const entry of growing(item, cid)) {
    const added = Math.min(left, stack - entry.num);
    if (added > 0) entry.num += added;
    left -= added;
  }
  while (left > 0 && item.checkBagSpace(1)) {
    const { equip, num, uid: made } = item.create(cid, Math.min(left, stack));
    if (equip) {
      makeGemHoles(equip);
      uid = made;
    }
    // Worn like a cap it follows its hero; in a fight and at its bowl it is a pet of the player.
    if (DBC.item.need(cid).type === ItemType.Pet) player.pet.addPet(cid);
    left -= num;
  }
  return { cid, count: count - left, ...(uid && { uid }) };
}

/** How much experience the heroes' pool still takes. Until the home ship has an energy cabin nothing limits it. */
export function expRoom(player: Player): number {
  const max = player.getExpMax();
  return max === 0 ? Number.POSITIVE_INFINITY : Math.max(0, max - player.getExp());
}
