/*
 * Draws one hero's row in the shared experience list and raises him while the upgrade button is
 * held. setData stores the hero and picks between a locked row, the upgrade button, the
 * advancement button and the label for the highest level. A press goes through HoldRepeat to
 * heroUpgrade, which awaits levelUpHero and ends the hold as soon as a level isn't gained.
 */
import { E } from "../../../common/E.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { numFormat } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { GuideFinishType } from "../../../model/quest/questTypes.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { HoldRepeat } from "../../../ui/HoldRepeat.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { HeroAddEXPCellUI } from "../../../ui/resui/Interface/exp.ts";
import { levelUpHero } from "../growth.ts";
import { vocationIcon } from "../LevelUpPanel.ts";
import { getHeroActorHeadIconUrl } from "../resourcePaths.ts";

/** Marks an amount that doesn't suffice. */
const LACKING = "#e55491";

/**
 * A rank that doesn't match comes first, as its message takes the place of the cost. Any other
 * refusal than a lack of experience leaves the text empty. With 200 owned and a cost of 500, only
 * the 200 gets the colour.
 */
function costText(hero: Hero): string {
  const [isAllowed, code] = hero.canLevelupFromExp();
  if (code === "rank_not_equal") return Lang(code);
  if (!isAllowed && code !== "exp_not_enough") return "";
  const owned = numFormat(clientPlayer()?.item.getCurrency(CurrencyType.HeroExp) ?? 0);
  const shown = isAllowed ? owned : `<span color='${LACKING}'>${owned}</span>`;
  return `${Lang("cost_exp")}${shown}/${numFormat(hero.getLevelCfg()!.exp)}`;
}

/** A hero among those who may drink from the shared experience. */
export class HeroAddExpCellCtrl extends CellCtrl<HeroAddExpCellView> {
  private hero?: Hero;
  private readonly hold: HoldRepeat;

  constructor(view: HeroAddExpCellView) {
    super(view);
    this.hold = new HoldRepeat(view.btn_upgrade, () => void this.heroUpgrade());
    // The hero is read at the moment of the click, so one listener serves whichever hero the row
    // shows by then.
    view.btn_advanced.on("click", () => openScreen(UI.UICtrlEnum.RankMainCtrl, [this.hero?.uid]));
  }

  /** Without a hero the row tells at how many points of the experience track one joins. */
  setData(hero?: Hero, pointsNeeded?: number) {
    this.hero = hero;
    const view = this.view!;
    view.img_noHeroHead.visible = view.img_lock.visible = view.lab_noHeroTip.visible = !hero;
    view.img_haveHeroHead.visible = view.img_lv.visible = view.lab_roleLv.visible = !!hero;
    view.box_haveHeroInfo.visible = !!hero;
    const next = hero?.getNextLevelCfg();
    // If the next level's row has rank 2 while the hero still has rank 1, he must advance first,
    // and the upgrade button gives way to the other one.
    const isGate = !!next && next.rank !== hero!.getRank();
    view.btn_upgrade.visible = !!next && !isGate;
    view.btn_advanced.visible = isGate;
    view.img_lvUpCost.visible = !!next;
    view.lab_maxLevel.visible = !!hero && !next;
    // Zero points count like none given. The text is written even for a row with a hero, where the
    // label is hidden.
    view.lab_noHeroTip.text = pointsNeeded ? `历练点${pointsNeeded}点解锁` : "敬请期待";
    if (!hero) return;
    view.img_vocation.skin = vocationIcon(hero);
    view.lab_roleLv.text = Lang("seed_lv", hero.level);
    // cid counts from 1 and the names from 0, so cid 2 reads name[1].
    view.lab_characterName.text = hero.getAdvanceCfg()?.name[hero.cid - 1] ?? hero.name;
    view.img_haveHeroHead.skin = getHeroActorHeadIconUrl(hero.uid);
    view.rich_lvUp.innerHTML = costText(hero);
  }

  @oneAtATime
  private async heroUpgrade() {
    if (!this.hero) return;
    const hasRisen = await levelUpHero(this.hero);
    if (!hasRisen) return this.hold.stop();
    E.event(Guide.Evt.GUIDE_COMPLETE_CONDITION, this, [[GuideFinishType.RoleLvUpHand]]);
    // The row may have been taken off while the request ran, and then no effect is started.
    if (this.view?.parent) this.playEffect(this.view.box_upEffContainer, ResourceMgr.RES_UI_ROLE_LVUP_URL);
  }

  /**
   * A button still held when the row goes must not keep on raising the hero.
   */
  override onViewRemove() {
    this.hold.stop();
    super.onViewRemove();
  }
}

export class HeroAddExpCellView extends HeroAddEXPCellUI {
  override control = new HeroAddExpCellCtrl(this);

  getControl(): HeroAddExpCellCtrl {
    return this.control;
  }
}
