/*
 * Puts up a map's exits, opens them once their condition is met and sends the heroes through. A
 * frame first settles a waiting request to pass, then opens gates, then offers or withdraws the
 * button for the gate where the hero stands. On passing, the heroes' condition is left with the
 * level director, from which the next map restores it.
 */
import { BattleCamp } from "../../battle/battleTypes.ts";
import { E } from "../../common/E.ts";
import { GameGlobal } from "../../common/GameGlobal.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { SmallMap } from "../../common/names/SmallMap.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { DB } from "../../config/DB.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { worldServices } from "../../world/services.ts";
import type { ExitPort } from "../../world/signs/ExitPort.ts";
import type { InstanceBattleComp } from "./InstanceBattleComp.ts";

const { killAllMonster, killMarkMonster } = Rezirevaro.ExitDoorOpenCondition;
const PASSAGE_SECONDS = 0.3;
/** Share of a gate's area that lies above the port. */
const ABOVE = 0.75;

/** The gates from one map of a chapter to the next. */
export class ExitGates {
  private readonly gates: ExitPort[] = [];
  /**
   * Ids are never taken out again, so monsters that arrive later don't shut a gate.
   */
  private readonly open = new Set<number>();
  /** Where the player's hero stands. */
  private atGate?: number;
  private request?: { gateID: number; wait: PeriodTrigger };

  constructor(private readonly mode: InstanceBattleComp) {
    const { world, instanceCFG, chapterCFG } = mode;
    for (const id of instanceCFG.gate) {
      const row = DB.GateJson.get(id);
      // An id without a row gets no port, and isUnlocked relies on that when it reads the row
      // unchecked.
      if (!row || id === chapterCFG.gateId) continue;
      const gate = world.addExitPort(id, row.tiledMapId, row.width, row.height, false);
      this.gates.push(gate);
      E.eventParam(SmallMap.Evt.GET_GATE_POS, this, gate.port.x, gate.port.y);
    }
  }

  /** The player wants to pass. */
  tryEnterTransport(gateID: number) {
    // Asking again replaces the request and starts the wait anew; an id of 0 is ignored.
    if (gateID) this.request = { gateID, wait: new PeriodTrigger(PASSAGE_SECONDS) };
  }

  update(dt: number) {
    if (this.request?.wait.tick(dt).isTriggered) {
      const { gateID } = this.request;
      this.request = undefined;
      // Here atGate is still that of the frame before. A hero who has left the gate during the
      // wait stays on this map, and the request is spent either way.
      if (gateID === this.atGate) this.pass(gateID);
    }
    this.openThose();
    this.offerButton();
  }

  private openThose() {
    for (const gate of this.gates) {
      if (this.open.has(gate.userID) || !(GameGlobal.Setting.OPEN_ALL_GATE || this.isUnlocked(gate.userID))) continue;
      gate.open();
      this.open.add(gate.userID);
    }
  }

  private isUnlocked(gateID: number): boolean {
    const { openDoor, openType } = DB.GateJson.get(gateID)!;
    const { bf, battleShared, rules } = this.mode;
    // Before its first tick the fight doesn't know yet who has come.
    if (bf.curTick === 0) return false;
    if (openDoor === killAllMonster) return rules.isEveryMonsterDead;
    // Under another condition the gate stays shut unless OPEN_ALL_GATE is set.
    if (openDoor !== killMarkMonster) return false;
    const enemies = bf.getUNneutralTargetUnits(BattleCamp.Hero);
    // For this condition openType is a seed group: the gate opens when no living enemy comes from
    // it, even if none was ever spawned.
    return !enemies.some((unit) => !unit.isDead() && battleShared.getCreateContext(unit.tid)?.seedGroupID === openType);
  }

  private offerButton() {
    const hero = worldServices.handCtrl?.handlerActor;
    if (!hero) return;
    const { GATEBTN_TRIGGER_AREA_WIDTH: width, GATEBTN_TRIGGER_AREA_HEIGHT: height } = GameGlobal.Setting;
    const at = this.gates.find(({ userID, port: { x, y } }) => {
      // With a height of 100 and a port at y 500 the area runs from 425 to 525.
      const top = y - ABOVE * height;
      const isNear = Math.abs(hero.x - x) < width / 2 && hero.y > top && hero.y < top + height;
      return isNear && hero.type === ActorType.Hero && this.open.has(userID);
    });
    // Events go out on a change alone. Going straight from one gate to another shows the new
    // button without closing the old one first.
    if (at?.userID === this.atGate) return;
    this.atGate = at?.userID;
    if (at) E.eventParam(Rezirevaro.Evt.SHOW_CTRL_BTN, this, "btn_gate", at.userID, at.port);
    else E.eventParam(Rezirevaro.Evt.CLOSE_CTRL_BTN, this, "btn_gate");
  }

  private pass(gateID: number) {
    const row = DB.GateJson.get(gateID);
    const farSide = DB.GateJson.get(row?.gateId ?? 0);
    // Nothing has been changed up to here, so with a row missing the fight simply goes on.
    if (!row || !farSide || !DB.StoryInstanceJson.get(row.storyInstance)) return;
    const { levelDirector, instanceCFG, battleShared, rules } = this.mode;
    // The heroes go on as they are, whatever still happens here.
    levelDirector.heroInitData = this.mode.save();
    rules.isEnable = false;
    // Not awaited: a failed call is logged, and the heroes move on regardless.
    void NetMgr.inst.rpc.storyInstance.changeInstance(row.storyInstance, instanceCFG.id).catch(console.error);
    const heroes = [...battleShared.battleHeroUids];
    WorldMgr.inst.switchToRezirevaro(levelDirector, row.storyInstance, farSide.tiledMapId, heroes);
  }
}
