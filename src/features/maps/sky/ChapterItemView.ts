import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { ChapterItemUI } from "../../../ui/resui/Interface/rezirevaro.ts";

const { ChapterType } = Rezirevaro;
const { ChapterInfoCtrl } = UI.UICtrlEnum;

/** Where a marker is pinned to the map, as a share of its height. */
const PIN = 0.45;
const MAIN_SCALE = 0.85;
const BRANCH_SCALE = 0.5;

/** The screen of a stage, as far as markers know it. */
interface StageScreen {
  onShow(stage: number): void;
}

/** Tells of a stage. A screen that is open already only changes its subject. */
export function showStage(stage: number) {
  const screen = RV.UI.get(ChapterInfoCtrl);
  if (screen?.uiReady) (screen as unknown as StageScreen).onShow(stage);
  else if (RV.UI.getClassByName(ChapterInfoCtrl)) RV.UI.open(ChapterInfoCtrl, null, [stage]);
}

export class ChapterItemCtrl extends CellCtrl<ChapterItemView> {
  stage = 0;

  constructor(view: ChapterItemView) {
    super(view);
    view.on("click", () => showStage(this.stage));
  }

  setData(stage: number) {
    const row = DBC.storyInstanceEasyChapter.get(stage);
    if (!row) return;
    this.stage = stage;
    const view = this.view!;
    const { MainLine, BranchLine, Boss } = ChapterType;
    view.box_mainLine.visible = row.type === MainLine;
    view.box_branchLine.visible = row.type === BranchLine;
    view.box_boss.visible = row.type === Boss;
    view.lab_condition.visible = false;
    view.lab_mainLine.text = view.lab_branchLine.text = view.lab_boss.text = row.prefixName;
    view.lab_progress.text = "";
    if (row.type === MainLine) view.scale.set(MAIN_SCALE);
    else if (row.type === BranchLine) view.scale.set(BRANCH_SCALE);
    this.showStars(row.VisibleId || stage);
  }

  private showStars(stage: number) {
    const won = NetMgr.inst.player.storyInstance.starPos[stage] ?? [];
    const { img_lightStar1, img_lightStar2, img_lightStar3, img_darkStar1, img_darkStar2, img_darkStar3 } = this.view!;
    [img_lightStar1, img_lightStar2, img_lightStar3].forEach((star, i) => {
      star.visible = won[i] === true;
    });
    [img_darkStar1, img_darkStar2, img_darkStar3].forEach((star, i) => {
      star.visible = won[i] !== true;
    });
  }

  /** As long as the heroes are too few or too young. */
  showLock() {
    const row = DBC.storyInstanceEasyChapter.get(this.stage);
    if (row) this.view!.img_lock.visible = !NetMgr.inst.player.hero.checkHeroReq(row.heroNum, row.heroLevel);
  }

  /** The ship is on its way here. */
  showTarget() {
    this.view!.img_npc.skin = "dynamic/datas/icon/task/wenhao_hui.png";
    this.view!.img_npc.visible = true;
  }
}

/** A stage on the map. */
export class ChapterItemView extends ChapterItemUI {
  override control = new ChapterItemCtrl(this);

  constructor() {
    super();
    this.pivot.set(this.width / 2, this.height * PIN);
  }
}
