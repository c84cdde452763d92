/*
 * Changes how the map looks and sounds by passing one cell of the row on, either to the map effect
 * manager or as a global event. Nothing is kept here, and nothing is undone when the trigger ends.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { TriggerEventBase } from "../TriggerEventBase.ts";
import { TriggerRegisterMgr } from "../TriggerRegisterMgr.ts";

const { regClz } = TriggerRegisterMgr;

@regClz()
export class TriggerChangeMapFarBg extends TriggerEventBase {
  override onHandler() {
    this.world.mapEffMgr.changeMapFarBg(this.triggerCfg.changeMapFarBg);
  }
}

@regClz()
export class TriggerChangeMapMiddleBg extends TriggerEventBase {
  override onHandler() {
    this.world.mapEffMgr.changeMiddleBg(this.triggerCfg.changeMapMiddleBg as (string | number)[][]);
  }
}

@regClz()
export class TriggerChangeMapMask extends TriggerEventBase {
  override onHandler() {
    this.world.mapEffMgr.changeMapMask(this.triggerCfg.changeMapMask);
  }
}

@regClz()
export class TriggerShowMapEff extends TriggerEventBase {
  override onHandler() {
    // The map index goes along because the cell is passed on without global ids.
    this.world.mapEffMgr.showMapEffByTrigger(this.triggerCfg.showMapEff, this.initData.mapIndex);
  }
}

@regClz()
export class TriggerChangeBgm extends TriggerEventBase {
  override onHandler() {
    E.eventParam(Evt.SOUND_PLAY, this, this.triggerCfg.changeBgm);
  }
}

@regClz()
export class TriggerChangePhysicalTime extends TriggerEventBase {
  /**
   * A cell of 0 never sends this event, because TriggerPlayMgr makes actions for filled cells
   * only.
   */
  override onHandler() {
    E.eventParam(Evt.SET_CHANGE_PHYSICAL_TIME, this, this.triggerCfg.changePhysicalTime);
  }
}
