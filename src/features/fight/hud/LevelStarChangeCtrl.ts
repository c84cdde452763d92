/*
 * Shows a card for each star just won, with its goal and its reward, and names the goals still
 * missing. The parameters choose the stage's row, the list draws its cells from that row, and then
 * the cells come up one after the other. Either way of closing goes on to the check for the level
 * reward.
 */
import { E } from "../../../common/E.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import { ease } from "../../../engine/ease.ts";
import type { Node } from "../../../engine/Node.ts";
import { tween } from "../../../engine/Tween.ts";
import { InstanceBattleDataMgr, litStars } from "../../../modes/chapter/InstanceBattleDataMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { goalText } from "../../../ui/goals/goalText.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { LevelStarChangeUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { NavigationSlot } from "../../../world/actor/slots.ts";
import { current } from "../../../world/current.ts";

const { ChapterStar } = Rezirevaro;
/** What is to be found is shown. */
const PICTURES: Partial<Record<number, string>> = {
  [ChapterStar.CollectItems]: "res/common2/item_19.png",
  [ChapterStar.OpenRewardBox]: "res/rezirevaro/combat/baoxiang.png",
};
const CELL = 225;
const GAP = 15;
const BETWEEN_STARS_MS = 220;
const STAR_MS = 300;
const SMALL = 0.6;

export class LevelStarChangeView extends LevelStarChangeUI {}

/** The stars that the player has just won, one after the other. `params`: stage, whether it's the easy one, stars. */
@BaseUiCtrl.bindView(LevelStarChangeView, UI.UICtrlEnum.LevelStarChangeCtrl)
export class LevelStarChangeCtrl extends BaseUiCtrl<LevelStarChangeView, "LevelStarChangeCtrl"> {
  constructor() {
    super();
    this.addUrl("resui/Interface/rezirevaro/LevelStarChange.json");
  }

  override create() {
    super.create();
    const { btn_sure, beside } = this.view!;
    for (const way of [btn_sure, beside])
      way.on("click", () => {
        RV.UI.close(LevelStarChangeCtrl);
        InstanceBattleDataMgr.inst.checkShowLevelReward();
      });
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // The hero would otherwise keep walking to his goal behind the screen.
    current.world?.getMainHeroActor()?.getComp(NavigationSlot)?.stop();
    const [id, isEasy, stars] = this.params!;
    const rows = isEasy ? DBC.storyInstanceEasyChapter : DBC.storyInstanceHardChapter;
    const way = rows.need(id);
    // A stage may point to another row by `VisibleId`. Goals, rewards and lit stars then all come
    // from that row; without such a row the stage's own is used.
    const row = (way.VisibleId && rows.get(way.VisibleId)) || way;
    const { storyStar, starParams, starRewards } = row;
    const { list_star: list, lab_missing } = this.view!;
    const lit = litStars(row.id, isEasy);
    // An empty array adds nothing in `flatMap`, so lit stars drop out and only the texts of the
    // unlit ones remain.
    const missing = storyStar.flatMap((goal, i) => (lit[i] ? [] : goalText(goal, starParams[i])));
    lab_missing.text = missing.length > 0 ? `还差：${missing.join("、")}` : "";
    // One gap fewer than there are cards: three stars take 3 * 225 + 2 * 15 = 705 pixels.
    list.width = CELL * stars.length + GAP * (stars.length - 1);
    list.renderHandler = (cell: Node, i) => {
      // The entries of `stars` are indexes into the row's goals, parameters and rewards, not
      // places in the list. With stars [0, 2] the second card shows the third goal.
      const star = stars[i];
      const card = cell.childByName("img_starBg")!;
      card.childByName<Label>("lab_starInfo")!.text = goalText(storyStar[star], starParams[star]);
      card.childByName<Image>("img_starInfo")!.skin = PICTURES[storyStar[star]] ?? "";
      showLoot(cell.childByName<IconBigView>("icon")!, starRewards[star]);
    };
    list.array = stars;
    // The cells are taken after the list has its data. Three cards start after 0, 220 and 440 ms;
    // as each takes 300 ms, neighbours overlap a little.
    for (const [i, cell] of (list.cells as Node[]).entries()) comeUp(cell, i * BETWEEN_STARS_MS);
  }
}

function showLoot(icon: IconBigView, loot: number) {
  // Only the first item of the drop is shown. Without an answer or with an empty one, the icon is
  // hidden.
  const [first] = E.get(Gacha.Evt.GACHA_GET_DROPDATA_BY_GACHAID, showLoot, [loot]) ?? [];
  icon.visible = !!first;
  if (first) icon.control.setData(first.type, first.cid, first.num);
}

function comeUp(cell: Node, delay: number) {
  // Read before the cell is moved, because the tween has to end at these values.
  const { x, y, width, height } = cell;
  cell.alpha = 0;
  cell.scale.set(SMALL);
  // Shifts the shrunk cell by half of what it lost, so that it grows out of its own middle: a
  // width of 225 at scale 0.6 moves it 45 pixels to the right.
  cell.pos(x + (width * (1 - SMALL)) / 2, y + (height * (1 - SMALL)) / 2);
  tween(cell, { alpha: 1, scaleX: 1, scaleY: 1, x, y }, STAR_MS, { delay, ease: ease.backOut });
}
