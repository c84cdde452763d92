/*
 * Handles a player's pet, mount and titles, and the riding talents of his heroes. Steps that cost
 * something follow one order: the model's check, the payment, then the change. What is worn is
 * kept in plain fields, which the puton and putoff calls overwrite.
 */
import { MainHeroManVocation, MainHeroWoManVocation } from "../../src/model/hero/Hero.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import { pay } from "../rules/pay.ts";
import { ensure, find, refuse } from "../rules/refusal.ts";
import { heroOf } from "./heroes.ts";
import type { Service } from "./method.ts";
import { int, method, unwritten } from "./method.ts";

export const pet: Service<"pet"> = {
  setPet: method([int], ({ player: { pet } }, uid) => {
    // A uid of 0 skips the ownership check and goes straight to `setPet`; other uids must be among
    // the player's pets.
    if (uid !== 0 && !pet.pets[uid]) refuse("not_have_pet");
    pet.setPet(uid);
  }),
  addRank: unwritten,
};

export const horse: Service<"horse"> = {
  active: method([int], ({ player }, cid) => {
    ensure(player.horse.canActive(cid));
    pay(player, player.horse.getActiveCost(cid));
    // The time of activation is stored under the cid.
    player.horse.activeTime[cid] = now();
  }),
  levelup: ({ player }) => {
    ensure(player.horse.canLevelup());
    pay(player, player.horse.getLevelupCost());
    player.horse.level += 1;
  },
  /** A skin takes the place of the mount, and the other way round. */
  puton: method([int], ({ player: { horse } }, cid) => {
    const cfg = find(horse.getCfg(cid), "invalid_cfg");
    if (!horse.isActived(cid)) refuse("not_actived");
    // One of the two fields is always 0 after this. Putting on skin 7 gives `curHorse` 0 and
    // `curSkin` 7; putting on mount 7 gives the reverse.
    horse.curHorse = cfg.isSkin ? 0 : cid;
    horse.curSkin = cfg.isSkin ? cid : 0;
  }),
  putoff: method([int], ({ player: { horse } }) => {
    horse.curHorse = 0;
    horse.curSkin = 0;
  }),
  talentLevelup: method([int, int], ({ player }, heroUid, cid) => {
    const { horseTalent, cid: vocation } = heroOf(player, heroUid);
    // Both main heroes ride alike.
    ensure(horseTalent.canLevelup(cid, vocation === MainHeroWoManVocation ? MainHeroManVocation : vocation));
    pay(player, horseTalent.getLevelupCost(cid));
    // `getLevel` supplies the level to count from, so the entry in `talentLevel` needn't exist
    // beforehand.
    horseTalent.talentLevel[cid] = horseTalent.getLevel(cid) + 1;
  }),
};

export const title: Service<"title"> = {
  puton: method([int], ({ player: { title } }, cid) => {
    ensure(title.canPuton(cid));
    // The new list starts from `calcEquiped()`, not from the stored field, so whatever that leaves
    // out is dropped from `equiped` here. `putoff` does likewise.
    title.equiped = [...title.calcEquiped(), cid];
  }),
  putoff: method([int], ({ player: { title } }, cid) => {
    ensure(title.canPutoff(cid));
    title.equiped = title.calcEquiped().filter((worn) => worn !== cid);
  }),
};
