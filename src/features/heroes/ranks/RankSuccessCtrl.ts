/*
 * Dims the screen, plays an effect to its end and then reveals what the new rank has brought.
 * onViewReady hides the panels, fills them while they are hidden and starts the celebrate routine,
 * which shows them once the effect has stopped or couldn't be loaded. isAni is set for that time,
 * and the event for the end of the opening goes out only after it is cleared.
 */
import { E } from "../../../common/E.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import { tween } from "../../../engine/Tween.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { Routine } from "../../../ui/Routines.ts";
import { RankSucceedUI } from "../../../ui/resui/Interface/rankup.ts";
import { getHeroActorHeadIconUrl } from "../resourcePaths.ts";
import { rankLook } from "./RankItemView.ts";

/**
 * The alpha at which the background ends, starting from 0 and taking DIM_MS to get there.
 */
const DIM = 0.7;
const DIM_MS = 200;
const EFFECT_SCALE = 0.75;

export class RankSuccessView extends RankSucceedUI {}

/** Celebrates a hero's new rank. Opened with the hero. */
@BaseUiCtrl.bindView(RankSuccessView, UI.UICtrlEnum.RankSuccessCtrl)
export class RankSuccessCtrl extends BaseUiCtrl<RankSuccessView, "RankSuccessCtrl"> {
  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/rankup/RankSucceed.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.size(stage.width, stage.height);
    view.btn_confirm.on("click", this.confirm, this);
  }

  override onViewReady() {
    super.onViewReady();
    const view = this.view!;
    // Comes before the effect starts, so that the figures don't stand behind it from the
    // beginning.
    this.showPanels(false);
    view.img_bg.alpha = 0;
    tween(view.img_bg, { alpha: DIM }, DIM_MS, { replace: true, settles: true });
    this.fill(this.params![0]);
    this.isAni = true;
    this.co(this.celebrate());
  }

  /** Without the effect the panels come at once. */
  private *celebrate(): Routine {
    // A failed load turns into undefined instead of an error, so the routine goes on and the
    // panels still appear.
    const template = yield ResourceMgr.loadSpine(ResourceMgr.RES_HERO_ADVANCE_SUCCESS_URL).catch(() => undefined);
    if (template) {
      const effect = this.view!.img_effCon.addChild(template.build());
      effect.scale.set(EFFECT_SCALE);
      effect.play(0);
      // Waits for the effect's own end and not for a fixed time, so a longer or shorter effect
      // needs no change here.
      yield new Promise<void>((resolve) => effect.once("stopped", () => resolve()));
      effect.destroy();
    }
    this.showPanels(true);
    // Cleared before the event, so whoever hears it finds the opening finished.
    this.isAni = false;
    E.event(Guide.Evt.OPEN_VIEW_END_TWEEN, this, [this]);
  }

  private showPanels(shown: boolean) {
    const view = this.view!;
    // The last two are looked up by name and may be absent, hence the check before each is
    // switched.
    for (const part of [view.img_attrBg, view.img_successUI, view.childByName("Panel1"), view.childByName("bg_0")])
      if (part) part.visible = shown;
  }

  private fill(hero: Hero) {
    const view = this.view!;
    // The hero has already risen when this runs: at rank 2 the rows of ranks 1 and 2 are compared.
    const [last, now] = [DBC.heroAdvance.get(hero.getRank() - 1), hero.getAdvanceCfg()];
    view.img_roleStyle.skin = getHeroActorHeadIconUrl(hero.uid, true);
    for (const [side, rank] of [
      ["last", last],
      ["cur", now],
    ] as const) {
      const { icon, name } = rankLook(rank, hero);
      view[`img_${side}VocIcon`].skin = icon;
      view[`lab_${side}VocName`].text = name;
      view[`icon_${side}`].control.setData(UI.Icon.Em.Hero, hero.cid, undefined, [hero.sex]);
      view[`icon_${side}`].control.setName("");
    }
    // The scene sets the number of lines: atr_1, atr_2 and so on are filled until a name isn't
    // found. Rows beyond the rank's attributes are hidden, and attributes beyond the rows aren't
    // shown.
    for (let line = 1; ; line++) {
      const row = view.img_successUI.childByName<Node>(`atr_${line}`);
      if (!row) return;
      const spec = now?.att[line - 1];
      row.visible = spec !== undefined;
      if (!spec) continue;
      // An attribute that the last rank didn't have counts from 0, so its whole value shows as
      // gain.
      const before = last?.att.find(({ type, mod }) => type === spec.type && mod === spec.mod)?.value ?? 0;
      const write = (name: string, amount: number) => {
        row.childByName<Label>(name)!.text = AttributeMgr.getAttrData(spec.type, spec.mod, amount).value;
      };
      // The amount doesn't matter here, as only the name is taken from the result.
      row.childByName<Label>("lab_attrName")!.text = AttributeMgr.getAttrData(spec.type, spec.mod, 0).name;
      write("lab_lastValue", before);
      write("lab_curValue", spec.value);
      // With 80 before and 120 now, the three labels get 80, 120 and 40.
      write("lab_upValue", spec.value - before);
    }
  }

  private confirm() {
    E.event(UI.Evt.RANK_SUCCESS, this);
    RV.UI.close(RankSuccessCtrl);
  }

  override onViewRemove() {
    // The view may go before the effect has ended, and then celebrate may not get to clear the
    // flag itself.
    this.isAni = false;
    super.onViewRemove();
  }
}
