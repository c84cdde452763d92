import type { Texture } from "pixi.js";
import { ResourceMgr as RES } from "../../common/ResourceMgr.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";

const WEAPON_SLOT = "_wuqi_";

/** The pictures that each skeleton was given last. Those of the weapon before may still be on their way. */
const held = new WeakMap<Skeleton, readonly string[]>();

/**
 * Puts another weapon into a hero's hands: pictures from `folder` into slots of his skeleton, its glow into others.
 * Each picture shows as soon as it is there.
 */
export function changeActorSkSlot(
  skeleton: Skeleton,
  folder: string,
  slots: readonly string[],
  skins: readonly string[],
  lightSlots: readonly string[],
  lightSkins: readonly string[],
) {
  held.set(skeleton, skins);
  for (const slot of skeleton.slotNames) if (slot.includes(WEAPON_SLOT)) skeleton.setSlotPicture(slot, null);
  if (slots.length !== skins.length) return;
  const show = (slot: string | undefined, skin: string | undefined) => {
    if (!slot || !skin) return;
    RES.load(`${folder}${skin}.png`, undefined, (picture?: Texture) => {
      if (picture && !skeleton.destroyed && held.get(skeleton) === skins) skeleton.setSlotPicture(slot, picture);
    });
  };
  for (let i = 0; i < slots.length; i++) {
    show(slots[i], skins[i]);
    show(lightSlots[i], lightSkins[i]);
  }
}
