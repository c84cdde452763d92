/*
 * Lets a player wear, improve, take apart and store artifacts, and improve the parts in a hero's
 * places. Most calls go one way: look the object up or refuse, let the model judge the step
 * through `ensure`, pay, then change the state. An artifact sits in the bag, in the warehouse or
 * in a hero's slot, and moving it means writing a clone in one place and clearing the other.
 * Taking artifacts apart is shared: `decompose`, `addStar` and `addOrder` all go through
 * `breakUp`.
 */
import type { ItemSpec } from "../../src/config/schema.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { checkRoom, gain } from "../rules/gain.ts";
import { pay } from "../rules/pay.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import { heroOf } from "./heroes.ts";
import type { Service } from "./method.ts";
import { amount, flag, ids, int, method, unwritten } from "./method.ts";

/**
 * For calls that need an artifact which isn't worn. `anyArtifact` starts with the same lookup and
 * then goes on to the slots of all heroes.
 */
const ownArtifact = ({ artifacts }: Player, uid: number) => find(artifacts.get(uid), "invalid_artifacts");

/** Artifacts grow worn or not. */
const anyArtifact = (player: Player, uid: number) =>
  player.artifacts.get(uid) ??
  find(
    Object.values(player.hero.heros)
      .flatMap(({ artifacts }) => Object.values(artifacts.slots))
      .find(({ artifacts }) => artifacts?.uid === uid)?.artifacts,
    "invalid_artifacts",
  );

/** Of a hero's weapon. */
const partOf = (player: Player, heroUid: number, place: number) =>
  find(heroOf(player, heroUid).artifacts.getParts(place)?.artifacts, "invalid_slot");

/** Takes artifacts from the bag apart. What was spent on them comes back. */
function breakUp(player: Player, uids: readonly number[]): ItemSpec[] {
  // All uids are looked up before the first one is deleted, so an unknown uid refuses with the bag
  // still whole.
  const returned = mergeItemSpecs(uids.map((uid) => ownArtifact(player, uid).returnConsume()));
  for (const uid of uids) player.artifacts.bagDict.delete(uid);
  // By now the artifacts are out of the bag, so `checkRoom` judges the bag as it is without them.
  ensure(checkRoom(player, returned));
  gain(player, returned);
  return returned;
}

export const artifacts: Service<"artifacts"> = {
  puton: method([int, int, int], ({ player }, heroUid, place, uid) => {
    const hero = heroOf(player, heroUid);
    if (!hero.artifacts.isSlotOpen(place)) refuse("slot_not_open");
    const chosen = ownArtifact(player, uid);
    // The model's check needs both the hero and the place, as an artifact may suit one slot and
    // not another.
    ensure(chosen.canEquipOnHeroSlot(hero, place));
    const slot = hero.artifacts.getSlot(place, true);
    const worn = slot.artifacts;
    const copy = chosen.clone();
    player.artifacts.bagDict.delete(uid);
    // A swap needs no check for space, unlike `putoff`: one artifact has just left the bag and at
    // most one comes back.
    if (worn) player.artifacts.bagDict.set(worn.uid, worn.clone());
    slot.artifacts = copy;
  }),
  putoff: method([int, int], ({ player }, heroUid, place) => {
    const slot = heroOf(player, heroUid).artifacts.getSlot(place);
    const worn = find(slot.artifacts, "slot_not_equip");
    // Space is checked before the slot is emptied, so with a full bag the artifact stays on the
    // hero.
    if (!player.artifacts.checkBagSpace(1)) refuse("bag_not_enough");
    slot.artifacts = null;
    player.artifacts.bagDict.set(worn.uid, worn.clone());
  }),
  advanceHeroRank: method([int], ({ player }, heroUid) => {
    const { artifacts } = heroOf(player, heroUid);
    ensure(artifacts.canAdvanceRank());
    pay(player, artifacts.getAdvanceRankCost());
    artifacts.rank += 1;
  }),
  levelup: method([int, int, amount], ({ player }, heroUid, place, times) => {
    const worn = find(heroOf(player, heroUid).artifacts.getSlot(place).artifacts, "slot_not_equip");
    ensure(worn.canLevelup(times));
    // The cost is fetched once, before the level changes, and goes to both `pay` and `levelup`:
    // the artifact is told just what was paid.
    const cost = worn.getLevelupCost(times);
    pay(player, cost);
    worn.levelup(times, cost);
    const { recordLvUpArtifacts: highest } = player.guide;
    // The record is kept by cid, not by uid, and never falls. With 5 on record, a second artifact
    // of that cid reaching 3 leaves it at 5; without a record, 3 is written.
    highest[worn.cid] = Math.max(highest[worn.cid] ?? 0, worn.level);
  }),
  addStar: method([int, ids], ({ player }, uid, uids) => {
    const raised = anyArtifact(player, uid);
    // The uids are judged while their artifacts still exist, so this has to come before `breakUp`.
    ensure(raised.canAddStar(uids));
    const cost = raised.getAddStarCost();
    pay(player, cost);
    const returned = breakUp(player, uids);
    raised.addStar(cost);
    const { recordStarUpArtifacts: highest } = player.guide;
    highest[raised.cid] = Math.max(highest[raised.cid] ?? 0, raised.star);
    // The client learns here what came back from the artifacts used up. `addOrder` uses them up in
    // the same way but answers nothing.
    return returned;
  }),
  decompose: method([ids], ({ player }, uids) => void breakUp(player, uids)),
  warehouse: method([ids, flag], ({ player: { artifacts } }, uids, intoWarehouse) => {
    const { bagDict, warehouseDict } = artifacts;
    const [from, to] = intoWarehouse ? [bagDict, warehouseDict] : [warehouseDict, bagDict];
    // The whole batch is looked up before anything moves, so one unknown uid leaves both sides as
    // they were.
    const moved = uids.map((uid) => find(from.get(uid), "invalid_artifacts"));
    // Room is asked for the batch as a whole: three uids need three places on the receiving side.
    // Either side being full gives the same refusal.
    const hasRoom = intoWarehouse ? artifacts.checkWarehouseSpace(uids.length) : artifacts.checkBagSpace(uids.length);
    if (!hasRoom) refuse("bag_not_enough");
    for (const one of moved) {
      to.set(one.uid, one.clone());
      from.delete(one.uid);
    }
  }),
  addOrder: method([int, ids], ({ player }, uid, uids) => {
    const raised = anyArtifact(player, uid);
    ensure(raised.canAddOrder(uids));
    const cost = raised.getAddOrderCost();
    pay(player, cost);
    breakUp(player, uids);
    raised.addOrder(cost);
  }),
  partsLevelup: method([int, int, amount], ({ player }, heroUid, place, times) => {
    const part = partOf(player, heroUid, place);
    // The level of the hero goes into the check, so what a part may reach can depend on who
    // carries it.
    ensure(part.canLevelup(times, heroOf(player, heroUid).level));
    pay(player, part.getLevelupCost(times));
    part.level += times;
  }),
  partsAddStar: method([int, int], ({ player }, heroUid, place) => {
    const part = partOf(player, heroUid, place);
    ensure(part.canAddStar());
    pay(player, part.getAddStarCost());
    part.star += 1;
  }),
  partsActivation: method([int, int], ({ player }, heroUid, place) => {
    // `partOf` would hand back the part inside the position. Here the position itself is needed,
    // since it carries the `activation` flag.
    const position = find(heroOf(player, heroUid).artifacts.getParts(place), "invalid_slot");
    ensure(position.canActivation());
    pay(player, position.getAdvanceRankCost());
    position.activation = true;
  }),
  slotInject: unwritten,
  activation: unwritten,
};
