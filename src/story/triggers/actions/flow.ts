/*
 * Steers the stage as a whole: winning it, stopping its time, moving the heroes and leaving for
 * another map. Two actions run on after onHandler has been called: the change of chapter waits for
 * the server, and the move to a save point is split between a loading screen's callback and a
 * timer. Winning and changing chapter both clear isActive in TriggerPlayMgr, so later passes test
 * no conditions.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { keyboard } from "../../../engine/keyboard.ts";
import { stage } from "../../../engine/Stage.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { Facing } from "../../../world/Consts.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { worldServices } from "../../../world/services.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { TriggerEventBase } from "../TriggerEventBase.ts";
import { TriggerPlayMgr } from "../TriggerPlayMgr.ts";
import { TriggerRegisterMgr } from "../TriggerRegisterMgr.ts";

const { regClz } = TriggerRegisterMgr;

const TRY_AGAIN_MS = 1500;
const FIRST_HERO = 1;

/** Ends the stage as won, and goes on with the next one. */
@regClz()
export class TriggerChangeChapter extends TriggerEventBase {
  override async onHandler() {
    const player = TriggerPlayMgr.inst;
    const { levelDirector, rules, chapterCFG } = this.mode;
    // Cleared before the wait below, or other triggers could fire while the server is still
    // answering.
    player.isActive = false;
    worldServices.story?.destroy?.();
    RV.UI.close(UI.UICtrlEnum.NpcChatCtrl);
    const saved = this.mode.save();
    // With no battle heroes set, the next chapter starts with hero 1 alone.
    const heroes = player.battleHeroData.length > 0 ? [...player.battleHeroData] : [FIRST_HERO];
    clock.scale = 1;
    try {
      if (!chapterCFG.isTale) await rules.setBattleRet();
    } catch (reason) {
      tellRefusal(reason);
      // The trigger still counts as fired here, so without this timer the stage would stay
      // inactive and could not be left this way.
      clock.once(TRY_AGAIN_MS, this, this.retry);
      return;
    }
    // He may have gone home meanwhile.
    if (!this.world.running) return;
    const { changeChapter } = this.triggerCfg;
    WorldMgr.inst.switchToRezirevaroChapter(changeChapter, levelDirector.difficulty, true, heroes, saved);
  }

  private retry() {
    const player = TriggerPlayMgr.inst;
    // The stage may have ended or been replaced within the 1500 ms. Going on would activate
    // another stage and arm a trigger of the same id there.
    if (player.insBatComp !== this.mode) return;
    player.isActive = true;
    // This arms the trigger and builds new actions. It doesn't fire at once: its condition has to
    // hold again in a later pass.
    player.retry(this.triggerCfg.id);
  }
}

const FLASH_MS = 150;
/** The camera is there at once. */
const AT_ONCE = 10_000;

/** Takes the heroes to another place behind a black flash. */
@regClz()
export class TriggerSavePoint extends TriggerEventBase {
  override onHandler() {
    const { cameraMgr } = this.world;
    keyboard.enabled = false;
    const arrive = EventHandler.create(this, this.moveToTargetPos, true);
    RV.UI.open(UI.UICtrlEnum.ChangeChapterLoadingCtrl, stage, [arrive, UI.ChapterJumpLoadingEm.FlushBlack, true]);
    cameraMgr.changeFollowSpeedFlag = true;
    cameraMgr.cameraFollowSpeed = AT_ONCE;
    // The timer gives the keyboard back and closes the screen after 150 ms, whether or not the
    // save point was found.
    clock.once(FLASH_MS, this, this.sendPlayOutAni);
  }

  private sendPlayOutAni() {
    keyboard.enabled = true;
    E.event(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, this, [false]);
  }

  private moveToTargetPos() {
    const id = this.globalID(this.triggerCfg.savePoint);
    const point = this.world.records.heroPosSavePoints.find((each) => each.id === id);
    if (!point) return;
    const { battleHeroUids } = this.mode.battleShared;
    for (const actor of this.world.actors) {
      // Dead heroes and those outside the player's battle list stay where they are.
      if (actor.type !== ActorType.Hero || actor.dead || !battleHeroUids.includes(actor.typeID)) continue;
      actor.setFacing(Facing.Right);
      actor.setPositionForce(point.x, point.y);
    }
  }
}

@regClz()
export class TriggerStoryWin extends TriggerEventBase {
  override onHandler() {
    if (current.type !== WorldType.Rezirevaro) return;
    this.mode.rules.isWin = true;
    TriggerPlayMgr.inst.isActive = false;
  }
}

const HELD = 1;
const OVER = 3;

/** Lets the time of the stage stand, go on or end. */
@regClz()
export class TriggerChangeChapterCDState extends TriggerEventBase {
  override onHandler() {
    const { rules } = this.mode;
    const { changeChapterCDState: wanted } = this.triggerCfg;
    // 3 ends the stage, 1 stops its time and any other value, such as 2, lets it run. A cell of 0
    // makes no action at all.
    if (wanted === OVER) rules.gameOver();
    else rules.isPauseTime = wanted === HELD;
  }
}

@regClz()
export class TriggerEnterBigWorld extends TriggerEventBase {
  override onHandler() {
    WorldMgr.inst.switchToLevelMap(this.triggerCfg.enterBigWorld, 0);
  }
}
