/*
 * Fills the ranking page from two requests that run side by side, one for the list and one for the
 * player's own record. Neither waits for the other, and if one fails, the other part still
 * appears. Both check that the view is still there before they draw.
 */
import { UI } from "../../common/names/UI.ts";
import { Lang } from "../../config/DB.ts";
import { playerName } from "../../model/player/playerName.ts";
import type { ArenaRecord } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { Nothing } from "../../ui/Nothing.ts";
import { ask } from "../../ui/refusal.ts";
import { ArenaRankUI } from "../../ui/resui/Interface/arena.ts";
import { ArenaRankItemView } from "./ArenaRankItemView.ts";
import { closeBeside } from "./closeBeside.ts";
import { showFighter } from "./fighters.ts";
import { isListed, showGrade } from "./grade.ts";
import { fetchOwnRecord } from "./ownRecord.ts";

export class ArenaRankView extends ArenaRankUI {}

/** The ranking of the season, with the player's own place on top. */
@BaseUiCtrl.bindView(ArenaRankView, UI.UICtrlEnum.ArenaRankCtrl)
export class ArenaRankCtrl extends BaseUiCtrl<ArenaRankView> {
  private nothing!: Nothing;

  constructor() {
    super();
    // The scene of the list's cells is needed along with that of the page.
    for (const scene of ["ArenaRank", "ArenaRankItem"]) this.addUrl(`resui/Interface/arena/${scene}.json`);
  }

  override create() {
    super.create();
    const { list_rankInfo: list, img_main } = this.view!;
    list.itemRender = ArenaRankItemView;
    // Each cell's control does the drawing; the list only hands it the entry at its index.
    list.renderHandler = ({ control }: ArenaRankItemView, index) => control.setData(list.array[index]);
    this.nothing = new Nothing(img_main, list);
    closeBeside(this);
  }

  override onViewAdd() {
    super.onViewAdd();
    void this.fillOwn();
    void this.fill();
  }

  private async fill() {
    const asked = await ask(NetMgr.inst.rpc.arena.getRanking());
    if (!asked || !this.view) return;
    this.view.list_rankInfo.array = asked.answer;
    // An empty text stands for a list with entries. After a failed request this isn't reached, so
    // the page doesn't claim that the ranking is empty.
    this.nothing.show(asked.answer.length > 0 ? "" : "赛季刚刚开始，第一名的位子还空着。");
  }

  private async fillOwn() {
    const own = await fetchOwnRecord();
    if (own && this.view) this.showOwn(own);
  }

  private showOwn({ ranking, point, attackTeam }: ArenaRecord) {
    const view = this.view!;
    const { level } = NetMgr.inst.player.hero.main;
    // The own place is written as a number or as not listed, even where the list would show a
    // medal.
    view.img_rank.visible = view.view_head.visible = false;
    view.lab_rank.text = isListed(ranking) ? String(ranking) : Lang("not_listed");
    view.lab_rankScore.text = String(point);
    showGrade(point, view.img_rankIcon);
    // The level shown is that of the main hero.
    showFighter(view, { name: playerName(), level, team: attackTeam });
  }
}
