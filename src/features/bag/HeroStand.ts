/*
 * Places a hero and the pet in use in one box, each as a figure that loads by itself. show
 * exchanges both and arms the hero once his body is there; arm changes the weapon alone, without
 * loading the body again. The remembered body and weapon tell arm whether there is anything to do.
 */
import { DBC } from "../../config/DBC.ts";
import type { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { getHeroSkinSpineUrlByCid, getHeroSkinSpineUrlBySkinId } from "../../world/look/skinUrls.ts";
import { holdWeapon, weaponOf } from "../../world/look/weapon.ts";
import { Figure } from "../hero/Figure.ts";

const PET_PLACE = [-100, -200];
/** Of how tall it is in the world. */
const PET_SCALE = 1.4;

/** A hero with his weapon in his hand, and the player's fighting pet beside him. */
export class HeroStand {
  private readonly pet: Figure;
  private readonly figure: Figure;
  private body?: Skeleton;
  private weapon = 0;

  constructor(box: Node) {
    this.pet = new Figure(box);
    this.figure = new Figure(box);
  }

  async show(hero: Hero) {
    // While the new body loads, arm finds none and does nothing; show calls it again at the end.
    this.body = undefined;
    const { uiScale, equipSpineOffSet } = DBC.heroVocation.need(hero.cid);
    const pets = clientPlayer()?.pet;
    // Without a player, a pet in use or its row, the skin is undefined and the scale 1. A pet with
    // scale 1.5 ends up at 1.5 * 1.4 = 2.1.
    const { skin, scale = 1 } = pets?.pets[pets.usePet]?.getCfg() ?? {};
    const petUrl = skin ? getHeroSkinSpineUrlBySkinId(skin, HeroSexEnum.None) : "";
    // Not awaited, so the hero doesn't wait for his pet.
    void this.pet.show(petUrl, { animation: "idle", place: PET_PLACE, scale: scale * PET_SCALE });
    const pose = { animation: "safe_idle", scale: uiScale, place: equipSpineOffSet };
    const body = await this.figure.show(getHeroSkinSpineUrlByCid(hero.cid, hero.sex), pose);
    if (!body) return;
    this.body = body;
    // A new body has empty hands. With the old number kept, arm would take the same weapon for
    // already held and skip it.
    this.weapon = 0;
    this.arm(hero);
  }

  /** Gives him what he wears now. */
  arm(hero: Hero) {
    const weapon = weaponOf(hero);
    if (weapon === this.weapon || !this.body || this.body.destroyed) return;
    this.weapon = weapon;
    holdWeapon(this.body, weapon);
  }
}
