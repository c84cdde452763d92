/*
 * Shows the current hero's rank, level, experience and up to four attributes, and dresses him from
 * the bag at one press. A change of hero runs `refresh`, which also plays `guang` and sends the
 * guide message, while a level-up, an item change or the closing of the rank screen only rewrites
 * the figures through `showHero`. `wearBest` leaves the wearing to `EquipMgr` and announces the
 * result by events instead of redrawing the panel itself.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { numFormat } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import { gearPositions } from "../../../model/equip/EquipPos.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { HeroInfosUI } from "../../../ui/resui/Interface/hero.ts";
import { basicAttributes, rankTitle, readable } from "../../heroes/basicAttributes.ts";
import { getBestEquipByPos } from "../../heroes/equipAdvice.ts";
import { getCurrentHero } from "../../heroes/heroes.ts";
import { EquipMgr } from "../equip/EquipMgr.ts";

const LINES = [1, 2, 3, 4] as const;

export class HeroInfosView extends HeroInfosUI {}

/** Lies over the bag and tells how far the chosen hero has come. */
@BaseUiCtrl.bindView(HeroInfosView, UI.UICtrlEnum.HeroInfosCtrl)
export class HeroInfosCtrl extends BaseUiCtrl<HeroInfosView> {
  constructor() {
    super();
    this.addUrl("resui/Interface/hero/HeroInfos.json");
  }

  override create() {
    super.create();
    const { btn_moreInfo, btn_oneKey, btn_compose } = this.view!;
    btn_moreInfo.on("click", () => RV.UI.open(UI.UICtrlEnum.HeroDetailCtrl));
    btn_oneKey.on("click", this.wearBest, this);
    btn_compose.on("click", () => openScreen(UI.UICtrlEnum.EquipSynthesisCtrl));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Evt.UI_HEROSELECT_INDEX, this.refresh);
    for (const event of [UI.Evt.CLOSE_RANK_UI, Role.Evt.HERO_LEVEL_UP_UPDATE, Evt.REFRESH_ITEM])
      this.hear(event, this.showHero);
  }

  override onViewReady() {
    super.onViewReady();
    this.refresh();
  }

  private refresh() {
    this.view!.guang.play(0, true);
    this.showHero();
    this.sendNoviceGuideMsg();
  }

  private showHero() {
    const hero = getCurrentHero();
    if (!hero) return;
    const view = this.view!;
    view.lab_job.text = rankTitle(hero);
    view.lab_lv2.text = hero.level + Lang("level");
    const owned = NetMgr.inst.player.item.getCurrency(CurrencyType.HeroExp);
    // Without a level entry nothing is needed, which counts as enough: green, and a full bar.
    const needed = hero.getLevelCfg()?.exp ?? 0;
    view.lab_expCur.text = numFormat(owned);
    view.lab_expCur.color = owned >= needed ? GG.Setting.COLOR_GREEN : GG.Setting.COLOR_RED;
    view.lab_expTotal.text = `/${numFormat(needed)}`;
    // 150 owned of 600 fill the bar to 0.25, and 900 of 600 stop at 1. The check for zero avoids a
    // division by it.
    view.bar_exp.value = needed ? Math.min(1, owned / needed) : 1;
    const attributes = basicAttributes(hero);
    for (const line of LINES) {
      const spec = attributes[line - 1];
      const shown = spec && readable(spec);
      view[`img_attr${line}`].visible = !!shown;
      view[`attr${line}`].text = shown ? `${shown.name}: ` : "";
      view[`label_attr${line}`].text = shown?.value ?? "";
    }
  }

  /** Puts on whatever in the bag beats what the hero wears. */
  @oneAtATime
  private async wearBest() {
    // Read once, so that choosing another hero during the calls below doesn't send the remaining
    // pieces to him.
    const hero = getCurrentHero()!;
    let isBetter = false;
    for (const position of gearPositions) {
      const worn = hero.equip.getSlot(position).equip ?? undefined;
      const best = getBestEquipByPos(hero.uid, position, worn);
      if (!best || best === worn || !NetMgr.inst.player.item.canPutOnEquip(hero.uid, best.uid)[0]) continue;
      // Each position waits for the answer to the one before. A refusal ends the run ahead of the
      // notice and the update event.
      if (!(await EquipMgr.ins.onPutOnEquip(hero.uid, best.uid))) return;
      isBetter = true;
    }
    E.event(Evt.TIP_NOTICE, this, [isBetter ? Lang("puton_success") : Lang("equip_noBetterEquip")]);
    E.event(Evt.Equip_UPDATE_HEROEQUIP, this);
  }
}
