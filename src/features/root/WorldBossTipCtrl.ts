import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { RV } from "../../common/RV.ts";
import { DB } from "../../config/DB.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { worldBosstipUI } from "../../ui/resui/Interface/worldBoss.ts";
import { worlds } from "../../world/flow/worlds.ts";

export class WorldBossTipView extends worldBosstipUI {}

/** Tells that the world boss of the id in `params` is back, and leads to him. Any press closes it. */
@BaseUiCtrl.bindView(WorldBossTipView, UI.UICtrlEnum.WorldBossTipCtrl)
export class WorldBossTipCtrl extends BaseUiCtrl<WorldBossTipView, "WorldBossTipCtrl"> {
  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.LEFT;
    this.addUrl("resui/Interface/worldBoss/worldBosstip.json");
    this.addUrl("res/atlas/res/worldBoss.atlas");
  }

  override onViewAdd() {
    super.onViewAdd();
    const { view_UI, but_openUI, img_icon, lab_text02 } = this.view!;
    but_openUI.on("click", () => RV.UI.open(UI.UICtrlEnum.WorldBossChoiceCtrl));
    view_UI.on("click", () => this.playUIBackAni());
    // The news may come while the player is on his way out of the city.
    this.hear(Evt.UI_WORLD_LOADED, () => void (worlds.inst?.isInCity || RV.UI.close(WorldBossTipCtrl)));
    const boss = this.params && DB.WorldBossJson.get(this.params[0]);
    if (!boss) return;
    lab_text02.text = boss.name;
    const icon = DB.MonsterJson.get(boss.monsterId)?.bossIcon;
    if (icon) img_icon.skin = `${ResourceMgr.RES_HEAD_PATH}${icon}.png`;
  }
}
