import { now } from "../../src/model/util/TimeUtil.ts";
import { pay } from "../rules/pay.ts";
import { ensure, refuse } from "../rules/refusal.ts";
import type { Service } from "./method.ts";
import { closed, int, method } from "./method.ts";

export const pet: Service<"pet"> = {
  setPet: method([int], ({ player: { pet } }, uid) => {
    if (uid !== 0 && !pet.pets[uid]) refuse("not_have_pet");
    pet.setPet(uid);
  }),
  addRank: closed,
};

export const horse: Service<"horse"> = {
  active: method([int], ({ player }, cid) => {
    ensure(player.horse.canActive(cid));
    pay(player, player.horse.getActiveCost(cid));
    player.horse.activeTime[cid] = now();
  }),
  levelup: ({ player }) => {
    ensure(player.horse.canLevelup());
    pay(player, player.horse.getLevelupCost());
    player.horse.level += 1;
  },
  puton: closed,
  putoff: closed,
  talentLevelup: closed,
};

export const title: Service<"title"> = {
  puton: method([int], ({ player: { title } }, cid) => {
    ensure(title.canPuton(cid));
    title.equiped = [...title.calcEquiped(), cid];
  }),
  putoff: method([int], ({ player: { title } }, cid) => {
    ensure(title.canPutoff(cid));
    title.equiped = title.calcEquiped().filter((worn) => worn !== cid);
  }),
};
