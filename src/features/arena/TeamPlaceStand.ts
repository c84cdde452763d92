/*
 * Shows one numbered place of the team in the arena's main view. The labels are filled at once,
 * while the hero's figure is loaded and gets his weapon afterwards. Each call of show starts by
 * clearing the figure, so the same stand serves for another hero or for none.
 */
import type { FontClip } from "../../engine/controls/FontClip.ts";
import type { Image } from "../../engine/controls/Image.ts";
import type { Label } from "../../engine/controls/Label.ts";
import type { Node } from "../../engine/Node.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import type { ArenaMainUI } from "../../ui/resui/Interface/arena.ts";
import { getHeroSkinSpineUrlByCid } from "../../world/look/skinUrls.ts";
import { holdWeapon, weaponOf } from "../../world/look/weapon.ts";
import { Figure } from "../heroes/Figure.ts";
import { levelText } from "./grade.ts";

/** Of how tall heroes are in the world. */
const SCALE = 2;

/** A place in the team, and the hero who stands there. */
export class TeamPlaceStand {
  private readonly figure: Figure;

  constructor(
    private readonly view: ArenaMainUI,
    private readonly place: number,
  ) {
    // Parameter properties are set before the constructor's body runs, so part() can already use
    // view and place. For place 2 this is "img_spContainer2".
    this.figure = new Figure(this.part("img_spContainer"));
  }

  private part<T extends Node>(name: string): T {
    return this.view.node<T>(name + this.place)!;
  }

  async show(hero?: Hero) {
    const plus = this.part<Image>("img_add");
    this.figure.clear();
    // The plus stays until a figure has come, also for a hero whose figure is still loading. An
    // empty place keeps it.
    plus.visible = true;
    for (const name of ["img_nameContainer", "img_fight", "fontClip_fight"]) this.part(name).visible = !!hero;
    this.part<Label>("lab_lv").text = hero ? levelText(hero.level) : "";
    if (!hero) return;
    this.part<Label>("lab_name").text = hero.name;
    this.part<FontClip>("fontClip_fight").value = Math.floor(hero.getFightScore());
    const url = getHeroSkinSpineUrlByCid(hero.cid, hero.sex);
    const figure = await this.figure.show(url, { animation: "idle", scale: SCALE });
    // Without a figure there is nothing to hold the weapon, and the plus remains as the picture of
    // the place.
    if (!figure) return;
    holdWeapon(figure, weaponOf(hero));
    plus.visible = false;
  }
}
