import { DBC } from "../../src/config/DBC.ts";
import type { ExtRow } from "../../src/config/rows.ts";
import { isStandOpen, stagesOfStands } from "../../src/features/stages/formation/LineUp.ts";
import { isOfUse } from "../../src/features/trade/shop/isOfUse.ts";
import { AddType } from "../../src/model/equip/AddType.ts";
import { EquipPos } from "../../src/model/equip/EquipPos.ts";
import type { Hero } from "../../src/model/hero/Hero.ts";
import { HeroSexEnum } from "../../src/model/hero/HeroSexEnum.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Item } from "../../src/model/item/Item.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import { ItemUseType } from "../../src/model/item/ItemUseType.ts";
import { clientPlayer } from "../../src/model/player/rootPlayer.ts";
import { ExperienceRewardType, GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { ShopDeliveryType, ShopType } from "../../src/model/shop/shopTypes.ts";
import { NetMgr } from "../../src/net/NetMgr.ts";

const rpc = () => NetMgr.inst.rpc;
export const heroes = (): Hero[] => Object.values(clientPlayer()!.hero.heros);
const bag = (): Item[] => [...clientPlayer()!.item.bagDict.values()];

/** As many as the line-up has room for, the strongest first. */
export const team = () =>
  heroes()
    .sort((a, b) => b.getFightScore() - a.getFightScore())
    .slice(0, 1 + stagesOfStands().filter((_, i) => isStandOpen(i + 1)).length);

/** Does something for as long as it is allowed, and tells how often. */
async function whileAllowed(isAllowed: () => boolean, act: () => Promise<unknown>): Promise<number> {
  let times = 0;
  for (; isAllowed(); times++) await act();
  return times;
}

/** Whom he takes when he may choose: the first who isn't with him yet. */
const choose = () =>
  DBC.heroVocation.rows().find(({ id, canCreate }) => canCreate && !heroes().some((hero) => hero.cid === id))!.id;

/** Hands in whatever is done, and takes what that opens. */
export async function claim() {
  const { guide } = clientPlayer()!;
  // A word with somebody, or a look at a screen, takes no time that counts.
  for (const id of Object.keys(guide.accepted).map(Number))
    for (const kind of [GuideFinishType.Chat, GuideFinishType.NpcTaskChat, GuideFinishType.OpenUI])
      await rpc().guide.updateProgress(id, 1, kind);
  for (const id of Object.keys(guide.accepted).map(Number))
    if (guide.canComplete(id)[0]) await rpc().guide.complete(id);
  for (const id of DBC.task.keys()) if (guide.canCompleteTask(id)[0]) await rpc().guide.completeTask(id);
  for (const stage of DBC.experienceActives.need(1).active.keys())
    if (guide.canGetActivesReward(stage + 1)[0]) await rpc().guide.getActivesReward(stage + 1);
  for (const { id, type } of DBC.experiencePoints.rows()) {
    if (!guide.canGetExperienceReward(id)[0]) continue;
    if (type === ExperienceRewardType.UnlockHeroByUI) await rpc().hero.createHero(choose(), HeroSexEnum.None);
    await rpc().guide.getPointReward(id);
  }
}

/** 0 until something limits it. */
const expMax = () => clientPlayer()!.getExpMax();

export async function openBoxes() {
  const boxes = [ItemUseType.BoxRandomOne, ItemUseType.BoxSelectOne, ItemUseType.Exp, ItemUseType.GoldItem];
  for (const item of bag()) {
    const use = item.getCfg()?.useType ?? 0;
    const isWasted = use === ItemUseType.Exp && expMax() > 0 && clientPlayer()!.isExpFull();
    if (!boxes.includes(use) || isWasted) continue;
    if (clientPlayer()!.item.canUseItem(item.uid, 1, 0)[0]) await rpc().item.useItem(item.uid, 1, 0);
  }
}

/** Looks closely at what he may be able to wear. */
async function identify() {
  if (!clientPlayer()!.functionOpen.isFunctionOpen(IDENTIFY)) return;
  for (const { uid, equip } of bag()) if (equip?.checkCanMakeEntrys()[0]) await rpc().equip.identify(uid);
}
const IDENTIFY = 48;

/** The best of what fits, piece by piece. */
async function dress(hero: Hero) {
  const { item } = clientPlayer()!;
  for (const piece of bag()) {
    if (piece.getCfg()?.type !== ItemType.Equip || !item.canPutOnEquip(hero.uid, piece.uid)[0]) continue;
    const worn = hero.equip.getSlot(piece.getEquipCfg()!.pos).equip;
    if (!worn || piece.getFightScore() > worn.getFightScore()) await rpc().equip.puton(hero.uid, piece.uid);
  }
}

/** Wings, gems, the souls of old machines, and mounts. */
async function adorn() {
  const { horse } = clientPlayer()!;
  await feed();
  for (const hero of team()) {
    const wings = bag().find(
      ({ uid, cid }) => DBC.wing.get(cid) && clientPlayer()!.item.canPutOnEquip(hero.uid, uid)[0],
    );
    if (wings && !hero.equip.getSlot(EquipPos.Wing).equip) await rpc().equip.puton(hero.uid, wings.uid);
    for (const { equip } of Object.values(hero.equip.slots))
      for (const hole of Object.keys(equip?.equip?.gemstone ?? {}).map(Number)) {
        const gem = DBC.gemstone.keys().findLast((cid) => equip!.equip!.checkCanSetGemstone(cid, hole)[0]);
        if (gem && equip!.equip!.gemstone[hole] < 0) await rpc().equip.setGemstone(equip!.uid, gem, hole);
      }
    await wearSouls(hero);
  }
  // Reins are for mounts first, then for what these wear.
  for (const { id, isSkin } of DBC.horse.rows()) {
    const isLeft = DBC.horse.rows().some((each) => !each.isSkin && !horse.isActived(each.id));
    if (horse.canActive(id)[0] && !(isSkin && isLeft)) await rpc().horse.active(id);
  }
  await whileAllowed(
    () => horse.canLevelup()[0],
    () => rpc().horse.levelup(),
  );
}

/** First a place for each soul, then what makes them strong. */
async function wearSouls(hero: Hero) {
  const { uid, artifacts } = hero;
  const { bagDict } = clientPlayer()!.artifacts;
  for (let place = 1; place <= 10; place++) {
    const worn = artifacts.getSlot(place).artifacts?.getFightScore() ?? 0;
    const better = [...bagDict.values()].find(
      (soul) => soul.canEquipOnHeroSlot(hero, place)[0] && soul.getFightScore() > worn,
    );
    if (!better) continue;
    await whileAllowed(
      () => !artifacts.isSlotOpen(place) && artifacts.canAdvanceRank()[0],
      () => rpc().artifacts.advanceHeroRank(uid),
    );
    if (artifacts.isSlotOpen(place)) await rpc().artifacts.puton(uid, place, better.uid);
    else if (artifacts.canAdvanceRank()[1] === "cost_not_enough") return;
  }
  for (const place of Object.keys(artifacts.slots).map(Number)) {
    const soul = artifacts.getSlot(place).artifacts;
    if (!soul) continue;
    await whileAllowed(
      () => soul.canLevelup(1)[0],
      () => rpc().artifacts.levelup(uid, place, 1),
    );
    const twins = [...bagDict.values()].filter(({ cid }) => cid === soul.cid).map((twin) => twin.uid);
    const price = [[], twins.slice(0, 1)].find((uids) => soul.canAddStar(uids)[0]);
    if (price) await rpc().artifacts.addStar(soul.uid, price);
  }
}

/** The pet that he has had the longest comes along, and gets what there is to eat. */
async function feed() {
  const { pet, item } = clientPlayer()!;
  const [uid] = Object.keys(pet.pets).map(Number);
  if (!uid) return;
  if (!pet.usePet) await rpc().pet.setPet(uid);
  for (const food of bag().filter((item) => item.getCfg()?.useType === ItemUseType.PetFood))
    if (item.canUseItem(food.uid, food.num, uid)[0]) await rpc().item.useItem(food.uid, food.num, uid);
}

/** Gives each scroll to whoever has the most to learn from it. */
async function read() {
  for (const { uid, num, cid } of bag().filter((item) => item.getCfg()?.useType === ItemUseType.HeroLevelup))
    for (let i = 0; i < num; i++) {
      const [reader] = team()
        .filter((hero) => hero.canLevelup()[0])
        .sort((a, b) => a.level - b.level);
      if (reader && clientPlayer()!.item.getItemNum(cid)) await rpc().item.useItem(uid, 1, reader.uid);
    }
}

/** Who has done what his advancement asks for goes on from there. */
async function advance() {
  for (const hero of heroes()) {
    const isHeld = Object.keys(clientPlayer()!.guide.accepted).some(
      (id) => DBC.guide.get(Number(id))?.roleAdvance[0] === hero.uid,
    );
    if (hero.canRankup()[0] && !isHeld) await rpc().hero.rankup(hero.uid);
  }
}

/** Whoever lags behind comes first: stages ask for a whole team. */
export async function levelUp(isEnough = () => false) {
  const next = () =>
    heroes()
      .filter((hero) => hero.canLevelupFromExp()[0])
      .sort((a, b) => a.level - b.level)[0];
  await whileAllowed(
    () => !isEnough() && !!next(),
    () => rpc().hero.levelup(next().uid),
  );
}

async function train(hero: Hero) {
  for (const [slot, skill] of Object.entries(hero.skill.skills))
    await whileAllowed(
      () => skill.checkCanLevelup(hero.level)[0],
      () => rpc().skill.levelup(hero.uid, Number(slot)),
    );
  for (const { equip } of Object.values(hero.equip.slots))
    if (equip)
      await whileAllowed(
        () => equip.canLevelup(AddType.equipLevelup, hero.level)[0],
        () => rpc().equip.levelup(equip.uid, 1),
      );
}

/** What a player does first after a fight: takes his rewards. Friends join him by that. */
export async function collect() {
  await claim();
  await openBoxes();
}

/** What he keeps to pay for growing, or for the cheapest step of a skill if that is more. */
const SAVINGS = 100_000;
const savings = () => {
  const skills = heroes().flatMap(({ skill }) => Object.values(skill.skills).filter(({ level }) => level > 0));
  const prices = skills.flatMap((skill) => skill.getLevelupCost().filter(({ cid }) => cid === CurrencyType.Money));
  return Math.max(SAVINGS, Math.min(...prices.map(({ count }) => count)));
};
/** Of what he has so much already he buys no more. */
const PLENTY = 100;
/** Of all but gold and diamonds he keeps this much. */
const SPARE = 1000;

/** Melts what nobody would wear, before the bag is full. */
async function tidy() {
  const spare = bag().filter((item) => item.canSmelt());
  if (spare.length > MOST_SPARE)
    await rpc().equip.decompose(
      0,
      spare.map(({ uid }) => uid),
    );
}
const MOST_SPARE = 20;

/** Spends in the shops what he doesn't need for growing on what helps him there. */
async function buy() {
  const { shop, item } = clientPlayer()!;
  const isSaving = await saveUp();
  const kept = (cid: number) => {
    if (cid === CurrencyType.Money) return savings();
    if (cid === CurrencyType.Diamond) return isSaving ? Infinity : 0;
    return SPARE;
  };
  const wares = [
    ...DBC.shopMarket.rows().map((ware) => ({ type: ShopType.Market, ware })),
    ...DBC.shopSpecial.rows().map((ware) => ({ type: ShopType.Special, ware })),
  ];
  for (const { type, ware } of wares) {
    const { id, cost, deliveryType, deliveryParam } = ware;
    const [{ cid, count }] = cost;
    const isSensible = () =>
      isOfUse(ware) &&
      item.getItemNum(cid) - count >= kept(cid) &&
      item.getItemNum(deliveryParam) < PLENTY &&
      shop.canBuy(type, id, 1)[0];
    if (deliveryType === ShopDeliveryType.Item) await whileAllowed(isSensible, () => rpc().shop.buy(type, id, 1));
  }
  await openBoxes();
}

/** Buys the souls that he doesn't have yet, the cheapest first, and tells whether one is left to save for. */
export async function saveUp(): Promise<boolean> {
  const { shop, artifacts } = clientPlayer()!;
  const worn = heroes().flatMap((hero) => Object.values(hero.artifacts.slots).flatMap((slot) => slot.artifacts ?? []));
  const isNew = (kind: number) => ![...worn, ...artifacts.bagDict.values()].some(({ cid }) => cid === kind);
  const isWanted = (ware: ExtRow<"shopSpecial">) =>
    ware.deliveryType === ShopDeliveryType.Artifacts && isNew(ware.deliveryParam) && isOfUse(ware);
  const wanted = DBC.shopSpecial.rows().filter(isWanted);
  let isLeft = false;
  for (const { id, cost } of wanted.sort((a, b) => a.cost[0].count - b.cost[0].count)) {
    const [canBuy, reason] = shop.canBuy(ShopType.Special, id, 1);
    if (canBuy) await rpc().shop.buy(ShopType.Special, id, 1);
    else if (reason === "cost_not_enough" && cost[0].cid === CurrencyType.Diamond) isLeft = true;
  }
  return isLeft;
}

/** Wears the best, and spends what he has on growing. */
export async function grow() {
  await buy();
  await identify();
  for (const hero of heroes()) await dress(hero);
  await adorn();
  await tidy();
  await read();
  await levelUp();
  await advance();
  for (const hero of heroes()) await train(hero);
}
