/*
 * Fills the victory screen once, when it is displayed, and leads to the main city on exit. Money
 * and experience come out of wonSpoils as sums with labels of their own, the other things as cells
 * of the list. showStage then arranges the rest by the kind of stage: stars, goals and chapter
 * number belong to the main line, other stages get a plain victory label. The stage comes from the
 * running fight, time and stars from InstanceBattleDataMgr.
 */
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { formatMillisecond, numFormat } from "../../../common/StringUtil.ts";
import { DBC } from "../../../config/DBC.ts";
import { StageType } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { InstanceBattleDataMgr } from "../../../modes/chapter/InstanceBattleDataMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { BattleWinItemView } from "../../../ui/goals/BattleWinItemView.ts";
import { goalText } from "../../../ui/goals/goalText.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { BattleWinUI } from "../../../ui/resui/Interface/settlement.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { HoldingCtrl, noteLastStage, runningFight } from "../hud/HoldingCtrl.ts";
import { wonSpoils } from "./spoils.ts";
import { showSpoils } from "./spoilsList.ts";

const { UICtrlEnum } = UI;
/** The stage's name and the stars come first. */
const SPOILS_AFTER_MS = 300;
const NUMERALS = "一二三四五六七八九十";

export class BattleWinView extends BattleWinUI {}

/** The boss is beaten: what he leaves, and the way home. Opened with the server's rewards and what was picked up. */
@BaseUiCtrl.bindView(BattleWinView, UICtrlEnum.BattleWinCtrl)
export class BattleWinCtrl extends HoldingCtrl<BattleWinView, "BattleWinCtrl"> {
  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    for (const scene of ["BattleWin", "BattleWinItem"]) this.addUrl(`resui/Interface/settlement/${scene}.json`);
    this.addUrl("res/atlas/res/settlement.atlas");
  }

  override create() {
    super.create();
    this.view!.btn_exit.on("click", this.onClickExit, this);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const view = this.view!;
    for (const bar of [UICtrlEnum.BossHpTopUICtrl, UICtrlEnum.BossHpTopSmallUICtrl]) RV.UI.close(bar);
    noteLastStage();
    const [given, finds] = this.params ?? [];
    // Missing and empty parameters are treated alike: zero money, zero experience and no cells.
    const { cells, gold, exp } = this.params?.length ? wonSpoils(given, finds) : { cells: [], gold: 0, exp: 0 };
    view.lab_expNum.text = numFormat(exp);
    view.lab_moneyNum.text = numFormat(gold);
    for (const [image, cid] of [
      [view.img_exp, CurrencyType.HeroExp],
      [view.img_money, CurrencyType.Money],
    ] as const) {
      image.skin = ResourceMgr.getIconUrl("item", DBC.item.get(cid)?.icon ?? "");
    }
    this.showStage();
    view.ani2.play(0, true);
    view.ani3.play();
    showSpoils(view.list_reward, cells, SPOILS_AFTER_MS);
  }

  private showStage() {
    const view = this.view!;
    const row = runningFight()?.chapterCFG;
    const { chapterUseTime, completeStarData: won } = InstanceBattleDataMgr;
    const isMainLine = row?.type === StageType.trunk;
    view.lab_name.text = row?.name ?? "";
    // The time is kept in seconds and formatted from milliseconds: 61.5 becomes 61500. A negative
    // time is shown as zero.
    view.lab_time.text = formatMillisecond(Math.max(0, Math.ceil(chapterUseTime * 1000)));
    view.box_left.visible = row?.type !== StageType.BOSS;
    view.img_separate.visible = view.box_left.visible;
    // Star data may be missing even on the main line. Then this box stays hidden and no goals are
    // built, but the grey stars are still shown.
    view.box_right.visible = isMainLine && !!won;
    view.box_chapterNum.visible = isMainLine;
    view.lab_victory.visible = !isMainLine;
    // The chapter number is one ahead of the index: 1 gives 一 and 10 gives 十. Chapter 11, or no
    // chapter at all, falls outside the string and leaves the number empty.
    view.fontClip_chapterNum.value = NUMERALS[(row?.chapterId ?? 0) - 1] ?? "";
    const stars = [view.img_starLight1, view.img_starLight2, view.img_starLight3];
    const places = [view.img_starGray1, view.img_starGray2, view.img_starGray3];
    const hosts = [view.box_1, view.box_2, view.box_3];
    for (const [i, star] of stars.entries()) {
      const kind = row?.storyStar[i] ?? 0;
      // A star lights up by its goal, not by how many were won: if just the second goal is met,
      // the second star shines and the first stays grey.
      const isWon = !!won?.completeStar.includes(kind);
      places[i].visible = isMainLine;
      star.visible = isMainLine && isWon;
      // From here on the row is known to exist, since isMainLine was derived from its type.
      if (!isMainLine || !won) continue;
      const cell = hosts[i].addChild(new BattleWinItemView());
      cell.control.refresh(false, goalText(kind, row.starParams[i]), isWon);
    }
  }

  onClickExit() {
    // A second click after the screen has closed must not switch the world again.
    if (!this.view?.displayed) return;
    RV.UI.close(BattleWinCtrl);
    WorldMgr.inst.switchToMainCity();
  }

  override onViewRemove() {
    // Tied to the removal and not to the exit button, so it also happens when something else
    // closes the screen.
    RedRefreshMgr.inst.dailyMap();
    super.onViewRemove();
  }
}
