/*
 * Decides which buttons an item's panel gets, for a thing in the bag or for one that a hero wears.
 * The result is plain data: a button names the event to send and the item it concerns, and nothing
 * is carried out here. The hero matters in both cases, because what he can wear, and whether it
 * beats his present gear, decides which buttons appear and which is the main one.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Bag } from "../../../common/names/Bag.ts";
import { Equip } from "../../../common/names/Equip.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import type { Item } from "../../../model/item/Item.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { redNamed } from "../../../ui/red/RedEm.ts";
import { compareEquipByHeroData, getEquipBagDatas } from "../../heroes/equipAdvice.ts";
import { slotOf } from "../equip/EquipMgr.ts";
import type { PanelButton } from "../panels/panel.ts";

const { TipBtnEm } = Bag;

function canUse(item: Item, hero: Hero): boolean {
  const { useType, useParam } = item.getCfg()!;
  if (useType === ItemUseType.BoxSelectOne) return true;
  // Hero levels are checked against the hero who would get them, other things against their own
  // parameter.
  const param = useType === ItemUseType.HeroLevelup ? hero.uid : useParam;
  return !!clientPlayer()?.item.canUseItem(item.uid, 1, param)[0];
}

/** What can be done with a thing in the bag. */
export function bagButtons(item: Item, hero: Hero): PanelButton[] {
  const sell = { name: "sell", evt: TipBtnEm.SELL, item };
  // An expired thing gets these two without the checks below.
  if (item.isExpired()) return [{ name: "renew", evt: TipBtnEm.RENEW, item }, sell];
  const buttons: PanelButton[] = item.getCfg()!.sellPrice ? [sell] : [];
  if (canUse(item, hero)) buttons.push({ name: "use", evt: TipBtnEm.USE, item, isMain: true });
  if (clientPlayer()?.item.canPutOnEquip(hero.uid, item.uid)[0]) {
    // Something wearable that has no `equip` data is put forward without a comparison; gear has to
    // win against what is in its slot.
    const isMain = !item.equip || compareEquipByHeroData(hero, slotOf(item), item);
    buttons.push({ name: "wear", evt: TipBtnEm.PUTON, item, isMain });
  }
  return buttons;
}

/** What can be done with a thing that a hero wears. */
export function wornButtons(item: Item, hero: Hero): PanelButton[] {
  const place = slotOf(item);
  const buttons: PanelButton[] = [{ name: "off", evt: Equip.Evt.EQUIP_PUTOFF_REQUEST, item }];
  const canWear = ({ uid }: Item) => clientPlayer()?.item.canPutOnEquip(hero.uid, uid)[0];
  const others = getEquipBagDatas(place, hero.uid).filter(canWear);
  if (others.length > 0) {
    // One better piece among those he can wear is enough for the dot, and it also makes this the
    // main button.
    const isShowRed = others.some((other) => compareEquipByHeroData(hero, place, other));
    buttons.push({ name: "replace", evt: Equip.Evt.EQUIP_EQUIPBAG_VIEW, item, isShowRed, isMain: isShowRed });
  }
  if (item.equip) {
    const dot = redNamed(`hero_equip_pos_${hero.uid}_${place}`);
    // Without an answer to the event there is no dot.
    const isShowRed = E.get(Evt.UI_RED_GET_STATE, wornButtons, [dot]) === true;
    // Strengthening becomes the main button only if replacing isn't, so the two never compete.
    const isMain = !buttons.some((button) => button.isMain);
    buttons.push({ name: "strength", evt: Equip.Evt.EQUIP_STRENGTH_VIEW, item, isShowRed, isMain });
  }
  return buttons;
}
