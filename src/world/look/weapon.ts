import type { Texture } from "pixi.js";
import { E } from "../../common/E.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { EquipPos } from "../../model/equip/EquipPos.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { changeActorSkSlot } from "./changeActorSkSlot.ts";

/** What a hero holds: his own weapon, or that of his vocation. */
export const weaponOf = (hero: Hero): number =>
  hero.equip.getSlot(EquipPos.Weapon).equip?.cid ?? DB.HeroVocationJson.get(hero.cid)?.weaponIdTest ?? 0;

const folderOf = ({ pos }: Row<"equip">) => `${resPaths.RES_EQUIP_SKIN_PATH}${pos}/`;

export function weaponPictures(weaponId = 0): string[] {
  const row = DB.EquipJson.get(weaponId);
  return row ? row.slotSkin.map((name) => `${folderOf(row)}${name}.png`) : [];
}

/** Puts a weapon into the hands of a skeleton. One without a row changes nothing. */
export function holdWeapon(skeleton: Skeleton, weaponId: number) {
  const row = DB.EquipJson.get(weaponId);
  if (!row) return;
  changeActorSkSlot(skeleton, folderOf(row), row.slot, row.slotSkin, row.lightSlot, row.lightSlotSkin);
  E.event(Rezirevaro.Evt.ARTIFACTS_GET_FINISH, skeleton);
}

const nothing: Texture | null = null;

/** Takes every weapon and its glow out of the hands of a skeleton. */
export function dropWeapon(skeleton: Skeleton) {
  for (const slot of GG.Setting.UNIT_SLOTS) {
    skeleton.setSlotPicture(slot, nothing);
    skeleton.setSlotPicture(`{coloradd}${slot}_g`, nothing);
    skeleton.setSlotPicture(`{coloradd}${slot}_sg`, nothing);
  }
}
