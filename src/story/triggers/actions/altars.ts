/*
 * Switches altars and chests when a trigger fires, each class working from its own column of the
 * row. TriggerEnableRewardAltar looks its objects up by their config ids in the reward box
 * manager. The others turn ids local to the map into global ones and leave the change to the altar
 * manager.
 */
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { DB } from "../../../config/DB.ts";
import { TriggerEventBase } from "../TriggerEventBase.ts";
import { TriggerRegisterMgr } from "../TriggerRegisterMgr.ts";

/**
 * The decorator files a class under its own name, and the column name is turned into that name to
 * find it, so a renamed class would leave its column without effect.
 */
const { regClz } = TriggerRegisterMgr;

/** Altars and chests can be opened now, up to the first that isn't there. */
@regClz()
export class TriggerEnableRewardAltar extends TriggerEventBase {
  override onHandler() {
    for (const id of this.triggerCfg.enableRewardAltar) {
      const object = this.find(id);
      if (!object) return;
      void object.setCollision(true);
    }
  }

  /** A chest may stand in for an altar. */
  private find(id: number) {
    const row = DB.MapItemAltarJson.get(id);
    const { rewardAltars, rewardBoxs } = this.world.rewardBoxMgr;
    const boxOf = (cid?: number) => rewardBoxs.find(({ rewardAltarData }) => rewardAltarData.rewardAltarCid === cid);
    if (row?.type === Rezirevaro.MapAltarTypeEm.RewardBoxAltar) return boxOf(id);
    // The altar with this id goes first, then the chest named by replaceAltar. Without a row the
    // result is undefined, which ends the loop in onHandler.
    return row && (rewardAltars.find(({ rewardAltarCFG }) => rewardAltarCFG.id === id) ?? boxOf(row.replaceAltar));
  }
}

@regClz()
export class TriggerAltarVisible extends TriggerEventBase {
  override onHandler() {
    // Only 1 switches on: [4, 1] shows altar 4 of this map, [4, 0] and [4, 2] hide it.
    for (const [id, on] of this.triggerCfg.altarVisible) {
      this.world.altarMgr.changeAltarVisible(this.globalID(id), on === 1);
    }
  }
}

@regClz()
export class TriggerAltarInteractor extends TriggerEventBase {
  override onHandler() {
    for (const [id, on] of this.triggerCfg.altarInteractor) {
      this.world.altarMgr.changeAltarInteractor(this.globalID(id), on === 1);
    }
  }
}

@regClz()
export class TriggerAltarBlock extends TriggerEventBase {
  override onHandler() {
    for (const [id, on] of this.triggerCfg.altarBlock) {
      this.world.altarMgr.changeAltarCollsion(this.globalID(id), on === 1);
    }
  }
}

@regClz()
export class TriggerAltarTrigger extends TriggerEventBase {
  override onHandler() {
    for (const [id] of this.triggerCfg.altarTrigger) this.world.altarMgr.finishAltarTrigger(this.globalID(id));
  }
}
