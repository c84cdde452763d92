/*
 * Moves wing gems between the player's own store, player.wingGem, and the slots of heroes, and
 * breaks or levels them. Putting on and breaking start from a uid in the store, taking off and
 * levelling from a hero and a place. A gem is cloned on each move between the two.
 */
import type { WingGem } from "../../src/model/equip/WingGem.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { checkRoom, gain } from "../rules/gain.ts";
import { pay } from "../rules/pay.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import { heroOf } from "./heroes.ts";
import type { Service } from "./method.ts";
import { ids, int, method, unwritten } from "./method.ts";

/**
 * Looks only in the store, so a gem that a hero wears is refused and cannot be decomposed.
 */
const ownGem = ({ wingGem }: Player, uid: number): WingGem => find(wingGem.get(uid), "no_exist_gem");

export const wingGem: Service<"wingGem"> = {
  puton: method([int, int, int], ({ player }, heroUid, place, uid) => {
    const hero = heroOf(player, heroUid);
    const gem = ownGem(player, uid);
    ensure(gem.canEquipOnHeroSlot(hero, place));
    const slot = hero.wingGem.getSlot(place, true);
    // Cloned before the slot is overwritten. The old gem returns to the store only after the new
    // one has left it.
    const worn = slot.gem?.clone();
    slot.gem = gem.clone();
    player.wingGem.del(uid);
    if (worn) player.wingGem.add(worn);
  }),
  putoff: method([int, int], ({ player }, heroUid, place) => {
    const slot = heroOf(player, heroUid).wingGem.getSlot(place);
    const worn = find(slot.gem, "slot_not_equip");
    slot.gem = null;
    player.wingGem.add(worn.clone());
  }),
  decompose: method([ids], ({ player }, uids) => {
    const gems = uids.map((uid) => ownGem(player, uid));
    if (!gems.every((gem) => gem.canDecompose())) refuse("no_decompose_gem");
    const returned = gems.flatMap((gem) => gem.getDecomposeReturn());
    // Until every gem and the room have been checked, none is deleted.
    ensure(checkRoom(player, returned));
    for (const uid of uids) player.wingGem.del(uid);
    gain(player, returned);
  }),
  levelup: method([int, int], ({ player }, heroUid, place) => {
    const gem = find(heroOf(player, heroUid).wingGem.getSlot(place).gem, "slot_not_equip");
    ensure(gem.canLevelup());
    pay(player, gem.getLevelupCost());
    gem.level += 1;
  }),
  revert: unwritten,
  compose: unwritten,
};
