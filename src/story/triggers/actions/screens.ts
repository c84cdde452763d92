/*
 * Carries out what a trigger row asks of the screens: talks, film bars, a hidden main UI, touch
 * controls, jumps, guides, quests and story data. The decorator registers each class when the
 * module loads, and an onHandler reads its column of triggerCfg and passes the value on by an
 * event, a world service or ChatterMgr. The film bars are kept in TriggerPlayMgr.inst, not in the
 * action, so a later trigger can close them and a talk can open inside them.
 */
import { E } from "../../../common/E.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import { stage } from "../../../engine/Stage.ts";
import type { FilmBars } from "../../../world/offers.ts";
import { worldServices } from "../../../world/services.ts";
import { ChatterMgr } from "../../../world/signs/ChatterMgr.ts";
import { showHands } from "../showHands.ts";
import { TriggerEventBase } from "../TriggerEventBase.ts";
import { TriggerPlayMgr } from "../TriggerPlayMgr.ts";
import { TriggerRegisterMgr } from "../TriggerRegisterMgr.ts";

const { regClz } = TriggerRegisterMgr;
const { FullUI, PopBubble, PopBubbleNoPause } = UI.ChatUIPopTypeEm;

/** Columns with a choice of two have 1 for one of them, and any other number for the other. */
const ON = 1;
const OPENED_BY_TRIGGER = 1;

/** Somebody talks, and the fight waits for it unless the talk says otherwise. */
@regClz()
export class TriggerNpcChat extends TriggerEventBase {
  /**
   * A getter, so that TriggerNpcTask can supply another column and inherit the rest.
   */
  protected get chat(): number {
    return this.triggerCfg.npcChat;
  }

  override onHandler() {
    const { chat } = this;
    // An id without a row gives no kind, and then nobody talks.
    const kind = DB.NpcChatJson.get(chat)?.type;
    if (kind === FullUI) this.openTalk(chat);
    if (kind === PopBubble || kind === PopBubbleNoPause) ChatterMgr.inst.startChatting(chat, kind === PopBubble);
  }

  /** Within the film, if there is one. The screen lets the world go on when it closes. */
  private openTalk(chat: number) {
    const { world } = this;
    const parent = TriggerPlayMgr.inst.movieModeUI?.view?.node("sp_container");
    // The pause comes before the opening and is taken back if no screen opens, since nothing would
    // close later to let the world go on.
    world.pause = true;
    if (!worldServices.npcChat?.openNPCChatView(undefined, chat, parent ?? stage, false)) world.pause = false;
  }
}

@regClz()
export class TriggerMovieMode extends TriggerEventBase {
  override onHandler() {
    const player = TriggerPlayMgr.inst;
    // Without a main view the bars are neither opened nor closed.
    if (!RV.UI.getMain()?.view) return;
    if (this.triggerCfg.movieMode !== ON) {
      player.movieModeUI?.onClose();
      player.movieModeUI = undefined;
    } else {
      // Bars that are already there are kept, so a second trigger with movieMode 1 opens nothing.
      player.movieModeUI ??= RV.UI.open(UI.UICtrlEnum.StoryMovieViewCtrl, stage, [
        OPENED_BY_TRIGGER,
        true,
      ]) as unknown as FilmBars;
    }
  }
}

@regClz()
export class TriggerHideAllUI extends TriggerEventBase {
  override onHandler() {
    // The event carries visibility, the reverse of the column: hideAllUI 1 sends false, 0 sends
    // true.
    if (RV.UI.getMain()?.view) E.event(UI.Evt.MAIN_UI_SET_VISIBLE, this, [this.triggerCfg.hideAllUI !== ON]);
  }
}

@regClz()
export class TriggerHandCtrlUI extends TriggerEventBase {
  override onHandler() {
    showHands(this.triggerCfg.handCtrlUI !== ON);
  }
}

@regClz()
export class TriggerHandCtrlBtn extends TriggerEventBase {
  override onHandler() {
    E.eventParam(Rezirevaro.Evt.SHOW_CTRL_BTN, this, this.triggerCfg.handCtrlBtn);
  }
}

@regClz()
export class TriggerInterfaceEject extends TriggerEventBase {
  override onHandler() {
    // The outer list holds the arguments of the event; the inner one is its single argument.
    E.event(FunJump.Evt.FUNCTION_JUMP, this, [[this.triggerCfg.interfaceEject]]);
  }
}

@regClz()
export class TriggerNoviceId extends TriggerEventBase {
  override onHandler() {
    E.eventParam(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, this, this.triggerCfg.noviceId);
  }
}

@regClz()
export class TriggerGuideIds extends TriggerEventBase {
  override onHandler() {
    // Quests are accepted in the order of the column.
    for (const id of this.triggerCfg.guideIds) worldServices.quests?.acceptTask?.(id);
  }
}

@regClz()
export class TriggerAnimation extends TriggerEventBase {
  override onHandler() {
    worldServices.story?.setStoryDataByStr?.(this.triggerCfg.animation, this.initData.mapIndex);
  }
}

/** Lets a trigger fire without doing anything. */
@regClz()
export class TriggerEmptyTrigger extends TriggerEventBase {}

/** Somebody talks about a task, after what the other column lets him say. */
@regClz()
export class TriggerNpcTask extends TriggerNpcChat {
  protected override get chat(): number {
    return this.triggerCfg.npcTask;
  }
}
