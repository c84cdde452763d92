/*
 * Shows a boss of the world in a list, with his level, place and rest, and passes on the wish to
 * go to him. refreshView stores the row and fills the cell from the config tables. A timer calls
 * showRest every second, which reads the stored row, until the cell is removed.
 */
import { formatMillisecond } from "../../common/StringUtil.ts";
import { DB } from "../../config/DB.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import { BossState } from "../../model/chapters/bossTypes.ts";
import type { WorldBossRow } from "../../net/answers.ts";
import { CellCtrl } from "../../ui/CellCtrl.ts";
import { tellRefusal } from "../../ui/refusal.ts";
import { worldBossCellUI } from "../../ui/resui/Interface/worldBoss.ts";

const PICTURES = "dynamic/datas/monsterPic/";
const SECOND = 1000;

export class WorldBossCellCtrl extends CellCtrl<WorldBossCellView> {
  /**
   * Undefined until the first refreshView, though the timer and the button exist from the start.
   * Both therefore check it.
   */
  item?: WorldBossRow = undefined;
  /** The player wants to go to this one. */
  onOpen: (boss: WorldBossRow) => void = () => {};

  constructor(view: WorldBossCellView) {
    super(view);
    view.img_relive.visible = false;
    // onOpen is looked up at the press, so the owner can set it after the cell has been made.
    view.but_open.on("click", () => this.item && this.onOpen(this.item));
    for (const button of [view.but_record, view.but_reward]) {
      button.on("click", () => tellRefusal("function_not_open"));
    }
    clock.repeat(SECOND, this, this.showRest);
  }

  refreshView(item: WorldBossRow) {
    this.item = item;
    const { lab_name, img_icon, lab_ltip, lab_boss } = this.view!;
    // The row leads to the boss by cid, and the boss to his monster. Both entries must exist, or
    // this throws; a missing level falls back to 1 and a missing place to an empty name.
    const boss = DB.WorldBossJson.get(item.cid)!;
    const monster = DB.MonsterJson.get(boss.monsterId)!;
    lab_name.text = monster.name;
    img_icon.skin = `${PICTURES}${monster.bossIcon}.png`;
    lab_ltip.text = `等级：${DBC.boss.get(item.cid)?.heroLevel ?? 1}`;
    lab_boss.text = `位置：${DB.StoryInstanceEasyChapterJson.get(boss.mapId)?.name ?? ""}`;
    this.showRest();
  }

  /** While he rests, how long it takes. A new list brings new times. */
  private showRest() {
    const { img_relive, lab_time } = this.view!;
    img_relive.visible = this.item?.state === BossState.relive;
    if (img_relive.visible) lab_time.text = formatMillisecond(this.item!.reliveTime);
  }

  override onViewRemove() {
    // The timer belongs to this object and would otherwise go on calling showRest for a cell that
    // has been removed.
    clock.clearAll(this);
    super.onViewRemove();
  }
}

/** A boss of the world, with what is to be known before the hunt. */
export class WorldBossCellView extends worldBossCellUI {
  override control = new WorldBossCellCtrl(this);
}
