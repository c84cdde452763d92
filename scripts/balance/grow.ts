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
export async function identify() {
  if (!clientPlayer()!.functionOpen.isFunctionOpen(IDENTIFY)) return;
  for (const { uid, equip } of bag()) if (equip?.checkCanMakeEntrys()[0]) await rpc().equip.identify(uid);
}
const IDENTIFY = 48;

/** The best of what fits, piece by piece. */
export async function dress(hero: Hero) {
  const { item } = clientPlayer()!;
  for (const piece of bag()) {
    if (piece.getCfg()?.type !== ItemType.Equip || !item.canPutOnEquip(hero.uid, piece.uid)[0]) continue;
    const worn = hero.equip.getSlot(piece.getEquipCfg()!.pos).equip;
    if (!worn || piece.getFightScore() > worn.getFightScore()) await rpc().equip.puton(hero.uid, piece.uid);
  }
}

/** Wings, gems, the souls of old machines, and mounts. */
async function adorn() {
  const { artifacts, horse } = clientPlayer()!;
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
    await whileAllowed(
      () => hero.artifacts.canAdvanceRank()[0],
      () => rpc().artifacts.advanceHeroRank(hero.uid),
    );
    for (let place = 1; place <= 10; place++) {
      if (!hero.artifacts.isSlotOpen(place)) continue;
      const worn = hero.artifacts.getSlot(place).artifacts;
      const soul = [...artifacts.bagDict.values()].find(
        (one) => one.canEquipOnHeroSlot(hero, place)[0] && one.getFightScore() > (worn?.getFightScore() ?? 0),
      );
      if (soul) await rpc().artifacts.puton(hero.uid, place, soul.uid);
      await whileAllowed(
        () => !!hero.artifacts.getSlot(place).artifacts?.canLevelup(1)[0],
        () => rpc().artifacts.levelup(hero.uid, place, 1),
      );
    }
  }
  for (const cid of DBC.horse.keys()) if (horse.canActive(cid)[0]) await rpc().horse.active(cid);
  await whileAllowed(
    () => horse.canLevelup()[0],
    () => rpc().horse.levelup(),
  );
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
export async function advance() {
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

export async function train(hero: Hero) {
  for (const [slot, skill] of Object.entries(hero.skill.skills))
    await whileAllowed(
      () => skill.level > 0 && skill.checkCanLevelup(hero.level)[0],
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
/** Of all but gold he keeps this much. */
const SPARE = 1000;
/** More than this he doesn't spend at once. */
const DEAR = 100_000;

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

/** Spends spare gold in the shop on what helps him in a fight. */
async function buy() {
  const { shop, item } = clientPlayer()!;
  for (const ware of DBC.shopMarket.rows()) {
    const [{ cid, count }] = ware.cost;
    const isSensible = () =>
      item.getItemNum(cid) - count >= (cid === CurrencyType.Money ? savings() : SPARE) &&
      item.getItemNum(ware.deliveryParam) < PLENTY &&
      shop.canBuy(ShopType.Market, ware.id, 1)[0];
    if (count >= DEAR || !isOfUse(ware)) continue;
    await whileAllowed(isSensible, () => rpc().shop.buy(ShopType.Market, ware.id, 1));
  }
  await openBoxes();
}

/** Buys what is dear and lasts as soon as he can, and tells whether something is left to save for. */
export async function saveUp(): Promise<boolean> {
  const { shop } = clientPlayer()!;
  const isWanted = (ware: ExtRow<"shopSpecial">) =>
    ware.deliveryType === ShopDeliveryType.Artifacts && ware.cost[0].count >= WORTH_SAVING && isOfUse(ware);
  for (const { id } of DBC.shopSpecial.rows().filter(isWanted)) {
    const [canBuy, reason] = shop.canBuy(ShopType.Special, id, 1);
    if (canBuy) await rpc().shop.buy(ShopType.Special, id, 1);
    else if (reason === "cost_not_enough") return true;
  }
  return false;
}
const WORTH_SAVING = 500;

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
