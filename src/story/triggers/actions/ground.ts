/*
 * Changes the ground under the heroes: passages, battle areas, traps, fall speed and loot. The two
 * closing actions share begin(), which decides whether to close at all and sends NO_MOVE_MENT_TRAP
 * with false. TriggerTriggerID sends the same event with true and opens both kinds. Loot is the
 * one action that asks the server first.
 */
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { KinematicSlot } from "../../../world/actor/slots.ts";
import { TriggerEventBase } from "../TriggerEventBase.ts";
import { TriggerPlayMgr } from "../TriggerPlayMgr.ts";
import { TriggerRegisterMgr } from "../TriggerRegisterMgr.ts";

const { regClz } = TriggerRegisterMgr;
const { NO_MOVE_MENT_TRAP, TRIGGER_TRAP, UPDATE_NEWS_TASK_COUNT } = Rezirevaro.Evt;

/** What closes the ground does nothing if whoever is to be kept in has died already. */
class ClosingEvent extends TriggerEventBase {
  /**
   * The check comes before the event, so a refused closing leaves no trace. Subclasses must stop
   * on false, or they would close ground whose opening trigger may have had its kills already.
   */
  protected begin(): boolean {
    if (TriggerPlayMgr.inst.isMonsterDieCountEnoughOrGroupAllDie(this.triggerCfg)) return false;
    E.eventParam(NO_MOVE_MENT_TRAP, this, false);
    return true;
  }
}

/** Closes passages until another trigger opens them again. */
@regClz()
export class TriggerRegionID extends ClosingEvent {
  override async onHandler() {
    if (this.begin()) await this.world.level.addPassagewayIDs(this.triggerCfg.regionID, true);
  }
}

/** Holds everybody in an area. */
@regClz()
export class TriggerBattleAreaID extends ClosingEvent {
  override onHandler() {
    if (!this.begin()) return;
    // Gathering comes before the area is created, or a companion could be shut out.
    this.gather();
    this.world.level.createBattleArea(this.triggerCfg.battleAreaID);
  }

  /** No companion stays outside. */
  private gather() {
    const { battleHeroUids, focusHero } = this.mode.battleShared;
    // getArea takes the global id, while createBattleArea above gets the id as it stands in the
    // row.
    const area = this.world.getArea(this.globalID(this.triggerCfg.battleAreaID));
    if (!focusHero || !area) return;
    for (const hero of this.world.actors) {
      if (hero.type !== ActorType.Hero || hero.dead || !battleHeroUids.includes(hero.typeID)) continue;
      // Only the sides count. With an area from 100 to 500, a hero at x 80 is moved to the focus
      // hero, and one at 500 stays, whatever his height.
      if (hero.x < area.left || hero.x > area.right) hero.setPositionForce(focusHero.x, focusHero.y);
    }
  }
}

/** Opens what that trigger has closed. */
@regClz()
export class TriggerTriggerID extends TriggerEventBase {
  override onHandler() {
    const { level } = this.world;
    E.eventParam(NO_MOVE_MENT_TRAP, this, true);
    level.removePassagewayID(this.triggerCfg.triggerID);
    level.clearBattleArea();
  }
}

/** Heroes fall no faster than this, in px a second. */
@regClz()
export class TriggerFallG extends TriggerEventBase {
  override onHandler() {
    for (const { data } of this.mode.bf.getAllHero()) {
      // This reaches the heroes present at this moment, and only those whose kinematic component
      // is enabled.
      if (data?.isCompEnable(KinematicSlot)) data.getComp(KinematicSlot)!.velYMax = this.triggerCfg.fallG;
    }
  }
}

@regClz()
export class TriggerTrapOpen extends TriggerEventBase {
  override onHandler() {
    E.event(TRIGGER_TRAP, this, [true, this.triggerCfg.trapOpen]);
  }
}

/** The server grants what falls, one point after the other. */
@regClz()
export class TriggerCreateLoot extends TriggerEventBase {
  override async onHandler() {
    const { dropMgr, records } = this.world;
    for (const entry of this.triggerCfg.createLoot) {
      // parseInt reads the leading digits only, so an entry "12_3" means point 12.
      const id = Number.parseInt(entry, 10);
      // The server gets the local id. A rejected call ends the loop, so later points drop nothing,
      // while an empty reward skips just its own point.
      const reward = await NetMgr.inst.rpc.storyInstance.mapTriggerLoot(this.triggerCfg.id, id);
      const point = records.createLootPoints.find((each) => each.id === this.globalID(id));
      if (!reward || !point) continue;
      dropMgr.dropReward(reward, point.x, point.y);
      E.eventParam(UPDATE_NEWS_TASK_COUNT, this, [reward]);
    }
  }
}
