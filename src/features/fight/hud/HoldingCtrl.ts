import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import type { View } from "../../../engine/controls/View.ts";
import { InstanceBattleComp } from "../../../modes/chapter/InstanceBattleComp.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { current } from "../../../world/current.ts";

/** The fight that the screens of a fight are about, if the world has one. */
export function runningFight(): InstanceBattleComp | undefined {
  const mode = current.world?.mode;
  return mode instanceof InstanceBattleComp ? mode : undefined;
}

/** Remembers which stage was fought last. */
export function noteLastStage() {
  const stage = runningFight()?.chapterCFG.id;
  if (stage) LocalStorageMgr.inst.setJSON(LocalStorageKey.LastBattleChapterId, stage);
}

/** A screen that holds the fight behind it for as long as it stands. */
export class HoldingCtrl<V extends View, Id extends string = string> extends BaseUiCtrl<V, Id> {
  private letGo?: () => void = undefined;

  override onViewDisplay() {
    super.onViewDisplay();
    this.letGo ??= current.world?.hold();
  }

  override onViewRemove() {
    this.letGo?.();
    this.letGo = undefined;
    super.onViewRemove();
  }
}
