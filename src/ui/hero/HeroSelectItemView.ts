/*
 * Draws one row of a hero list: the chosen row is opaque and marked, the others are dimmed to 0.6.
 */
import { Lang } from "../../config/DB.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { HeroSelectItemUI } from "../resui/Common/hero.ts";
import { uiServices } from "../services.ts";

/** Fills one hero of a list. */
export class HeroSelectItemCtrl {
  hero?: Hero;

  constructor(readonly view: HeroSelectItemUI) {}

  setData(hero: Hero | undefined, index: number, selectIndex?: number) {
    this.hero = hero;
    const { view } = this;
    const chosen = index === selectIndex;
    view.box_selectHero.visible = chosen;
    view.img_add.visible = false;
    view.img_hero.alpha = chosen ? 1 : 0.6;
    // The marks above are set for an empty row too; picture and level need a hero and otherwise
    // keep their last values.
    if (!hero) return;
    view.img_hero.skin = uiServices.hero?.getHeroActorHeadIconUrl(hero.uid) ?? "";
    view.lab_lv.text = hero.level + Lang("level");
  }
}

export class HeroSelectItemView extends HeroSelectItemUI {
  override control = new HeroSelectItemCtrl(this);

  getControl(): HeroSelectItemCtrl {
    return this.control;
  }
}
