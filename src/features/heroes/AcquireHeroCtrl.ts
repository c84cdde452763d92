/*
 * Fills a screen with the name, picture, sex and vocation of the newest hero and plays its
 * entrance. Taps are ignored until the animation has completed and LOOK_MS more have passed on the
 * clock; then letGo unlocks closing. The next tap closes the screen and switches to the main city.
 */
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import { tween } from "../../engine/Tween.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { AcquireHeroUI } from "../../ui/resui/Interface/hero.ts";
import { worlds } from "../../world/flow/worlds.ts";
import { MomentCtrl } from "../rewards/MomentCtrl.ts";
import { HeroMgr } from "./HeroMgr.ts";

/** After the entrance nobody taps the hero away before he was seen. */
const LOOK_MS = 1000;
const WORD_MS = 300;

export class AcquireHeroView extends AcquireHeroUI {}

/** Presents the hero who has joined last. From here the way leads to the harbour. */
@BaseUiCtrl.bindView(AcquireHeroView, UI.UICtrlEnum.AcquireHeroCtrl)
export class AcquireHeroCtrl extends MomentCtrl<AcquireHeroView> {
  private canClose = false;

  constructor() {
    super("hero/AcquireHero", true);
  }

  override create() {
    super.create();
    this.view!.on("click", this.closeClick, this);
    this.view!.ani1.on("complete", () => clock.once(LOOK_MS, this, this.letGo));
  }

  override onViewReady() {
    super.onViewReady();
    // Locks the screen again and hides the word, since both may keep their state from an earlier
    // showing.
    this.canClose = false;
    this.view!.img_bottom.alpha = 0;
    const heroes = clientPlayer()?.hero;
    // The last id given out is one below idNext: with idNext at 4, the newest hero has uid 3.
    const hero = heroes?.getHero(heroes.idNext - 1);
    if (hero) this.present(hero);
    this.view!.ani1.play();
  }

  private present({ uid, cid, sex }: Hero) {
    const row = DBC.heroVocation.get(cid);
    // Without a row nothing is filled in, but the entrance still plays and the screen can be
    // closed.
    if (!row) return;
    const view = this.view!;
    view.img_heroName.skin = `res/acquireHero/heroName_${cid}.png`;
    view.lab_heroName.text = row.nickName.slice(1);
    view.img_sex.skin = sex ? `res/acquireHero/sex_${sex}.png` : "";
    view.img_rank.skin = `res/acquireHero/heroVocation_${cid}.png`;
    view.lab_rank.text = row.name;
    view.lab_msg.text = row.appearDesc;
    view.img_hero.skin = HeroMgr.ins.getHeroHalfIconUrl(uid);
  }

  /** From now on a tap counts, and the word below says so. */
  private letGo() {
    this.canClose = true;
    tween(this.view!.img_bottom, { alpha: 1 }, WORD_MS);
  }

  private closeClick() {
    if (!this.canClose) return;
    RV.UI.close(AcquireHeroCtrl);
    worlds.inst?.switchToMainCity();
  }

  override onViewRemove() {
    super.onViewRemove();
    // A wait that is still running must not call letGo once the view has been removed.
    clock.clear(this, this.letGo);
  }
}
