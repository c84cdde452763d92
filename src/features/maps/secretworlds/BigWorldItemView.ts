/*
 * Decides from the table and the player's heroes whether a secret world is open, and draws a slot
 * of the wheel to match. The same test serves the wheel's screen when it picks or refuses a world,
 * so slot and click agree. A world without a table row counts as closed.
 */
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { BigWorldItemUI } from "../../../ui/resui/Interface/world.ts";

/** Whether the player's heroes are enough of them, and old enough, for a secret world. */
export function canEnter(world: number): boolean {
  const row = DBC.secretWorld.get(world);
  return !!row && NetMgr.inst.player.hero.checkHeroNumLevel(row.heroNum, row.heroLevel);
}

/** What it takes, in words. */
export function conditionOf(world: number): string {
  const { heroNum, heroLevel } = DBC.secretWorld.need(world);
  return Lang("blackShop_open_condition", heroNum, heroLevel);
}

export class BigWorldItemCtrl extends CellCtrl<BigWorldItemView> {
  setData(world: number) {
    const row = DBC.secretWorld.get(world);
    // An unknown world leaves the cell as it was, and `conditionOf` below can count on the row.
    if (!row) return;
    const { lab_name, img_light, img_dark, img_lock, lab_condition } = this.view!;
    const isOpen = canEnter(world);
    lab_name.text = row.name;
    // Both discs get the picture, as just their visibility tells an open world from a closed one.
    for (const disc of [img_light, img_dark])
      disc.childByName<Image>("place")!.skin = `res/EnterMap/world_${world}.png`;
    img_light.visible = isOpen;
    img_dark.visible = img_lock.visible = lab_condition.visible = !isOpen;
    lab_condition.text = conditionOf(world);
  }
}

/** A secret world on the wheel. */
export class BigWorldItemView extends BigWorldItemUI {
  override control = new BigWorldItemCtrl(this);
}
