/*
 * Plays skeletons and changes the pictures in their slots. A template comes from the resource
 * loader or straight from the caller, and both ways lead to show, which builds the skeleton that
 * all other methods work on. The template is kept to check animation names before playing. Slot
 * pictures load on their own, so they can arrive after the skeleton has been replaced or
 * destroyed.
 */
import type { Texture } from "pixi.js";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { loader } from "../../engine/Loader.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import { BaseAnime } from "./BaseAnime.ts";

/** Parts of a body, as slot names contain them. */
const BODY_PARTS = ["datui", "shangbi", "shenti", "tou", "toufa", "wuqi", "xiaobi", "xiaotuii"];
const EMPTY_SLOT = "dynamic/datas/skinPart/emptySlot.png";

/** Plays a skeleton. */
export class SpineAnime extends BaseAnime<Skeleton, SkeletonTemplate> {
  static readonly soltType = BODY_PARTS;
  static readonly emptySlotUrl = EMPTY_SLOT;
  private _temp?: SkeletonTemplate;

  protected loadAnimeRes(url: string): Promise<SkeletonTemplate> {
    return ResourceMgr.loadSpine(url);
  }

  /** Builds the skeleton from a template in hand. */
  loadTemplet(temp?: SkeletonTemplate): boolean {
    // A missing template makes the player not ready again, even if an earlier one had been shown.
    this._ready = !!temp;
    if (temp) this.show(temp);
    else console.warn("SpineAnime loadTemplet error temp invalid");
    return this._ready;
  }

  protected show(temp: SkeletonTemplate) {
    // A second template replaces the first skeleton, so the old one has to go before its reference
    // is overwritten.
    this._ani?.destroy();
    this._temp = temp;
    this._ani = this.view!.addChild(temp.build());
    this._ani.mouseEnabled = false;
    this._ani.on("stopped", this.finish, this);
  }

  protected start(idx: number | string, isLoop: boolean) {
    // An unknown name counts as an animation that has ended at once, so finish still runs. Numbers
    // are passed on unchecked.
    if (typeof idx === "string" && !this._temp!.hasAnimation(idx)) {
      console.warn("SpineAnime play error idx invalid", this._url);
      this.finish();
    } else this._ani!.play(idx, isLoop);
  }

  override stop() {
    this._ani?.stop();
    super.stop();
  }
  override paused() {
    this._ani?.pause();
  }
  override resume() {
    this._ani?.resume();
  }

  // ---- pictures of slots

  setSlotSkin(url: string, slot: string) {
    // Held here because _ani may be another skeleton by the time the picture comes. A late picture
    // goes to the skeleton it was asked for, or nowhere if that is destroyed.
    const skeleton = this._ani;
    loader.load<Texture>(url, (picture) => {
      if (picture && skeleton && !skeleton.destroyed) skeleton.setSlotPicture(slot, picture);
    });
  }

  clearSlotsSkin(slots: readonly string[]) {
    for (const slot of slots) this._ani?.setSlotPicture(slot, null);
  }

  changeOneSlotSkin(slot: string, skin: string, folder: string) {
    if (slot && skin) this.setSlotSkin(`${folder}/${skin}.png`, slot);
  }

  /** Empties every slot of the body parts that `slot` names, but for those to keep. */
  clearSlotSkinBySlot(slot: string, keep: string | readonly string[] = []) {
    const kept = [keep].flat();
    for (const part of BODY_PARTS) {
      if (!slot.includes(part)) continue;
      for (const name of this._ani?.slotNames ?? []) {
        // With the slots wuqi1 and wuqi2 and wuqi1 to keep, just wuqi2 gets the empty picture.
        if (name.includes(part) && !kept.includes(name)) this.setSlotSkin(EMPTY_SLOT, name);
      }
    }
  }

  /** Gives slots new pictures and empties others of the same body parts. */
  changeSlotsSkin(slots: readonly string[], skins: readonly string[], folder: string) {
    if (!Array.isArray(slots) || !Array.isArray(skins)) return;
    // Parts are struck off as they are handled. For wuqi1 and wuqi2 the first empties the part,
    // and the second finds nothing left to do.
    const left = [...BODY_PARTS];
    for (const slot of slots) {
      const at = left.findIndex((part) => slot.includes(part));
      if (at < 0) continue;
      left.splice(at, 1);
      // All the slots are passed as those to keep, so none that is about to get a new picture is
      // emptied.
      this.clearSlotSkinBySlot(slot, slots);
    }
    // Slots and skins belong together by index. A slot whose skin is missing or empty keeps the
    // picture it has.
    slots.forEach((slot, index) => void this.changeOneSlotSkin(slot, skins[index], folder));
  }

  override clean() {
    super.clean();
    this._temp = undefined;
  }
}
