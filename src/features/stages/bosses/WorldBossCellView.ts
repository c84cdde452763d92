/*
 * Shows one boss of the list: name, picture, place, remaining life, rewards still to be had and,
 * while he rests, the time until he is back. refreshView takes a row and fills the cell, and a
 * repeating clock calls showRest each second to read that row again. A tap on the button hands the
 * current row to onOpen, which the owner of the list sets.
 */
import { formatMillisecond } from "../../../common/StringUtil.ts";
import { DB } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { BossState } from "../../../model/chapters/bossTypes.ts";
import type { WorldBossRow } from "../../../net/answers.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { IconView } from "../../../ui/icon/IconView.ts";
import { worldBossCellUI } from "../../../ui/resui/Interface/worldBoss.ts";
import type { StageReward } from "../sheet/stageSheet.ts";
import { rewardsOf } from "../sheet/stageSheet.ts";

const PICTURES = "dynamic/datas/monsterPic/";
const SECOND = 1000;

export class WorldBossCellCtrl extends CellCtrl<WorldBossCellView> {
  item?: WorldBossRow = undefined;
  /** The player wants to go to this one. */
  onOpen: (boss: WorldBossRow) => void = () => {};

  constructor(view: WorldBossCellView) {
    super(view);
    view.img_relive.visible = false;
    // The row is read at the tap, so one handler serves whichever boss the cell shows by then.
    view.but_open.on("click", () => this.item && this.onOpen(this.item));
    view.list_reward.itemRender = IconView;
    view.list_reward.renderHandler = ({ control }: IconView, i) => {
      const { type, cid, num }: StageReward = view.list_reward.array[i];
      control.setData(type, cid, num);
      control.isShowTip = true;
    };
    clock.repeat(SECOND, this, this.showRest);
  }

  refreshView(item: WorldBossRow) {
    // Has to be compared before the new row is stored. The same boss can come again with each
    // answer, and his rewards are then not built anew.
    const isOther = item.cid !== this.item?.cid;
    this.item = item;
    const { lab_name, img_icon, lab_ltip, lab_boss, lab_hp, bar_hp, list_reward } = this.view!;
    const boss = DB.WorldBossJson.get(item.cid)!;
    const monster = DB.MonsterJson.get(boss.monsterId)!;
    lab_name.text = monster.name;
    img_icon.skin = `${PICTURES}${monster.bossIcon}.png`;
    lab_ltip.text = `等级：${DBC.boss.get(item.cid)?.heroLevel ?? 1}`;
    const stage = DBC.storyInstanceEasyChapter.need(boss.mapId);
    lab_boss.text = `位置：${stage.name}`;
    bar_hp.value = item.hp / boss.monsterHp;
    // Rounded up, so a boss with 1 of 1000 life left still shows 1% and not 0%.
    lab_hp.text = `剩余生命 ${Math.ceil(bar_hp.value * 100)}%`;
    if (isOther) list_reward.array = rewardsOf(stage).filter(({ isReceived }) => !isReceived);
    this.showRest();
  }

  /** While he rests, how long it takes. A new list brings new times. */
  private showRest() {
    const { img_relive, lab_time, but_open } = this.view!;
    img_relive.visible = but_open.disabled = this.item?.state === BossState.relive;
    // Nothing is counted here: the time moves only because someone lowers it in the row itself, so
    // the cell has to keep that very object.
    if (img_relive.visible) lab_time.text = formatMillisecond(this.item!.reliveTime);
  }

  override onViewRemove() {
    // Stops the repeat from the constructor first; showRest needs the view.
    clock.clearAll(this);
    super.onViewRemove();
  }
}

/** A boss of the world, with what is to be known before the hunt. */
export class WorldBossCellView extends worldBossCellUI {
  override control = new WorldBossCellCtrl(this);
}
