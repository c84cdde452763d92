/*
 * Draws a hero as a stack of figures in one box, with his pet beside him. `show` starts the pet,
 * waits for the body and then calls `arm` for weapon and wings; after a mere change of gear `arm`
 * is enough by itself. The remembered `weapon` and `wings` keep `arm` from handing over again what
 * he already has.
 */
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import { EquipPos } from "../../../model/equip/EquipPos.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { getHeroSkinSpineUrlByCid, getHeroSkinSpineUrlBySkinId } from "../../../world/look/skinUrls.ts";
import { holdWeapon, weaponOf } from "../../../world/look/weapon.ts";
import { Figure } from "../../heroes/Figure.ts";

const PET_PLACE = [-100, -200];
/** Of how tall it is in the world. */
const PET_SCALE = 1.2;

/** A hero with his weapon in his hand and his wings on his back, and the player's fighting pet beside him. */
export class HeroStand {
  // From back to front.
  private readonly pet: Figure;
  private readonly backWing: Figure;
  private readonly figure: Figure;
  private readonly frontWing: Figure;
  private body?: Skeleton;
  /** What he has been given, if anything. */
  private weapon?: number;
  private wings?: number;

  constructor(box: Node) {
    this.pet = new Figure(box);
    this.backWing = new Figure(box);
    this.figure = new Figure(box);
    this.frontWing = new Figure(box);
  }

  async show(hero: Hero) {
    // Cleared before the wait, so that an `arm` in the meantime does nothing instead of dressing
    // the previous body.
    this.body = undefined;
    const pets = clientPlayer()?.pet;
    const { skin, scale = 1 } = pets?.pets[pets.usePet]?.getCfg() ?? {};
    const petUrl = skin ? getHeroSkinSpineUrlBySkinId(skin, HeroSexEnum.None) : "";
    // A pet with a scale of 0.5 stands here at 0.6. Its loading isn't awaited and doesn't hold up
    // the hero.
    void this.pet.show(petUrl, { animation: "idle", place: PET_PLACE, scale: scale * PET_SCALE });
    const body = await this.figure.show(getHeroSkinSpineUrlByCid(hero.cid, hero.sex), poseOf(hero, "safe_idle"));
    if (!body) return;
    this.body = body;
    // A new body holds nothing yet. Without this, a hero with the same weapon as the last one
    // would stay unarmed.
    this.weapon = this.wings = undefined;
    this.arm(hero);
  }

  /** Gives him what he wears now. */
  arm(hero: Hero) {
    if (!this.body || this.body.destroyed) return;
    const weapon = weaponOf(hero);
    if (weapon !== this.weapon) holdWeapon(this.body, weapon);
    this.weapon = weapon;
    // No wings count as 0, which differs from the `undefined` set in `show`, so `spread` still
    // runs and replaces the wings of the previous hero.
    const wings = hero.equip.getSlot(EquipPos.Wing).equip?.cid ?? 0;
    if (wings !== this.wings) this.spread(hero, wings);
    this.wings = wings;
  }

  private spread(hero: Hero, wings: number) {
    const { res, backWingName, frontWingName } = DBC.wing.get(wings) ?? {};
    const urlOf = (half?: string) => (res && half ? `${ResourceMgr.RES_SKIN_PATH}${res}/${half}.sk` : "");
    void this.backWing.show(urlOf(backWingName), poseOf(hero, "idle"));
    void this.frontWing.show(urlOf(frontWingName), poseOf(hero, "idle"));
  }
}

/**
 * Scale and offset come from the hero's own entry for the body and both wings alike, which keeps
 * the three aligned.
 */
function poseOf({ cid }: Hero, animation: string) {
  const { uiScale: scale, equipSpineOffSet: place } = DBC.heroVocation.need(cid);
  return { animation, scale, place };
}
