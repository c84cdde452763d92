/*
 * Compares a hero's present rank with the next and leads him through the steps between them.
 * refreshView fetches both rank rows and the quest ids, then fills the attributes, the task rows
 * and the button for the next step; a guide update runs it again for the stored hero. The first
 * quest id has to be complete before the advancement opens, and the others become RankTaskItemView
 * rows. A granted advance opens the success screen and then sends the event that closes the rank
 * screen.
 */
import { E } from "../../../common/E.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ExtRow } from "../../../config/rows.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { RankItemUI } from "../../../ui/resui/Interface/rankup.ts";
import { ExperiencedMgr } from "../../quests/log/ExperiencedMgr.ts";
import { basicAttributes } from "../basicAttributes.ts";
import { tellGrowth } from "../growth.ts";
import { RankTaskItemView } from "./RankTaskItemView.ts";

/**
 * Counted from 1 like the labels in the view, while a rank's att array counts from 0.
 */
const LINES = [1, 2, 3] as const;
const TASK_HEIGHT = 72;
const TASKS = { x: 5, y: 8 };

/** Badge and title of a rank, which each vocation has its own of. */
export const rankLook = (rank: ExtRow<"heroAdvance"> | undefined, { cid }: Hero) => ({
  icon: rank ? `${ResourceMgr.RES_ICON_PATH}vocation/${rank.icon[cid - 1]}.png` : "",
  name: rank?.name[cid - 1] ?? "",
});

/** What a hero's next rank brings, and what it takes to get there. */
export class RankItemCtrl extends CellCtrl<RankItemView> {
  private hero?: Hero;
  /** The first opens the advancement, the others are its tasks. */
  private quests: readonly number[] = [];

  constructor(view: RankItemView) {
    super(view);
    view.btn_accept.on("click", () => ExperiencedMgr.inst.experGotoOrFinish_guide(this.quests[0]));
    view.btn_advance.on("click", () => void this.advance());
    // Finished tasks change both the rows and the buttons. Before the first refreshView there is
    // no hero, and nothing happens.
    this.hear(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, () => this.hero && this.refreshView(this.hero));
  }

  refreshView(hero: Hero) {
    this.hero = hero;
    const rank = hero.getRank();
    const [now, next] = [DBC.heroAdvance.get(rank), DBC.heroAdvance.get(rank + 1)];
    this.showRanks(hero, now, next);
    // At the highest rank there is no next row, so the list is empty, and with it go the tasks and
    // all three step markers.
    this.quests = (next && ExperiencedMgr.inst.onGetRoleAdvanceGuideIdsByIndex(hero.uid).get(rank + 1)) ?? [];
    this.showTasks();
    this.showNextStep(hero, now);
  }

  private showRanks(hero: Hero, now?: ExtRow<"heroAdvance">, next?: ExtRow<"heroAdvance">) {
    const view = this.view!;
    for (const [side, rank] of [
      ["old", now],
      ["new", next],
    ] as const) {
      const { icon, name } = rankLook(rank, hero);
      view[`img_${side}`].skin = icon;
      view[`lab_${side}`].text = name;
      view[`lab_${side}Lv`].text = "";
    }
    const basics = basicAttributes(hero);
    for (const line of LINES) {
      // Without a next rank the present one's attributes fill the left column, and the right one
      // is blanked below.
      const spec = (next ?? now)?.att[line - 1];
      const { type = 0, mod = 0, value = 0 } = spec ?? {};
      // Matched by type and mod, so the two ranks needn't list their attributes in the same order.
      // One that the present rank lacks counts from 0.
      const before = now?.att.find((each) => each.type === type && each.mod === mod)?.value ?? 0;
      const own = basics.find((each) => each.type === type)?.value ?? 0;
      const shown = (amount: number) => AttributeMgr.getAttrData(type, mod, Math.trunc(amount));
      // With 80 at this rank, 120 at the next and 500 of the hero's own, the line reads 500, then
      // 540, with a gain of 40.
      const gain = value - before;
      view[`lab_oldAttrName${line}`].text = view[`lab_newAttrName${line}`].text = shown(0).name;
      view[`lab_oldAttrValue${line}`].text = shown(own).value;
      view[`lab_newAttrValue${line}`].text = next ? shown(own + gain).value : "";
      if (!next) view[`lab_newAttrName${line}`].text = "";
      view[`img_arrow${line}`].visible = !!next && gain > 0;
      view[`lab_add${line}`].text = next && gain > 0 ? shown(gain).value : "";
    }
  }

  private showTasks() {
    const { img_container } = this.view!;
    // refreshView runs many times on the same view, and without this the task rows would pile up.
    img_container.destroyChildren();
    for (const [row, quest] of this.quests.slice(1).entries()) {
      const task = img_container.addChild(new RankTaskItemView());
      // The rows start at y 8 and follow each other at 72, so the second stands at 80 and the
      // third at 152.
      task.pos(TASKS.x, TASKS.y + row * TASK_HEIGHT);
      task.control.setData(quest);
    }
  }

  /** Reach the level, accept, do the tasks, rise: one of these is next. */
  private showNextStep(hero: Hero, now?: ExtRow<"heroAdvance">) {
    const view = this.view!;
    const [lead, ...tasks] = this.quests;
    // Taken off its object and called without it, also by `every` below, so it has to work without
    // a receiver.
    const { onCheckExperComplete } = ExperiencedMgr.inst;
    const isOpen = lead !== undefined && onCheckExperComplete(lead);
    // At a rank that ends with level 10, a hero of level 8 lacks 2 and sees the notice; at level
    // 10 nothing is missing and he may accept.
    const missing = (now?.maxLevel ?? 0) - hero.level;
    const isWaiting = lead !== undefined && !isOpen;
    view.lab_taskTitle.visible = isWaiting;
    if (isWaiting) view.lab_taskTitle.text = DBC.guide.need(lead).desc;
    view.btn_accept.visible = isWaiting && missing <= 0;
    view.img_disable.visible = isWaiting && missing > 0;
    view.lab_disable.text = Lang("role_advance_notice", now?.maxLevel, missing);
    view.btn_advance.visible = isOpen;
    // Without any tasks `every` is true, and the button is enabled as soon as the lead quest is
    // complete.
    view.btn_advance.disabled = !tasks.every(onCheckExperComplete);
  }

  @oneAtATime
  private async advance() {
    // Kept locally, because another hero may be selected while the request runs; the growth and
    // the success screen belong to the one who asked.
    const hero = this.hero!;
    const asked = await ask(NetMgr.inst.rpc.hero.rankup(hero.uid));
    if (!asked) return;
    tellGrowth(Role.LevelUpType.RankUp, hero.uid);
    RV.UI.open(UI.UICtrlEnum.RankSuccessCtrl, null, [hero]);
    E.event(UI.Evt.CLOSE_RANK_UI, this);
  }
}

export class RankItemView extends RankItemUI {
  override control = new RankItemCtrl(this);
}
