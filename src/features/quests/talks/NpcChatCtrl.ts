/*
 * Runs a talk from its first line to its end. Each line is set up without words by fill, then
 * voiced and typed by speak, and when onTyped has run, a press, a timer or the end of a character
 * card leads to next. When no line follows or the player picks an offer, finish reports the talk,
 * slides the box away, closes the window and only then raises what should come after. While a card
 * is open presses are ignored, and isEnding keeps a talk from finishing twice.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { Npc } from "../../../common/names/Npc.ts";
import { UI } from "../../../common/names/UI.ts";
import { Unit } from "../../../common/names/Unit.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ExtRow } from "../../../config/rows.ts";
import { clock } from "../../../engine/Clock.ts";
import { Button } from "../../../engine/controls/Button.ts";
import { escapeMarkup } from "../../../engine/controls/HtmlText.ts";
import { ease } from "../../../engine/ease.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { stopTweens, tween } from "../../../engine/Tween.ts";
import { GuideFinishType } from "../../../model/quest/questTypes.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { NpcChatUI } from "../../../ui/resui/Interface/npcchat.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { current } from "../../../world/current.ts";
import type { World } from "../../../world/World.ts";
import { judgeTaskCompletionCondition_Npc } from "../log/people.ts";
import { showPortrait, speakerOf } from "../portraits.ts";
import { recordChattedId } from "./chatted.ts";
import { getShowInfoByChatId } from "./NpcChatMgr.ts";
import { Typewriter } from "./Typewriter.ts";

const BARS_MS = 200;
const BOX_MS = 400;
/** From where the box comes, in heights of the screen. */
const BELOW = 1.6;
const LIFT = 130;
const CAMERA_MS = 700;
const BOB_MS = 600;
const BOB = 5;
/** A line that goes on by itself stays as long as somebody needs who reads slowly. */
const READING_MS = 150;
/** The marker stands across from the speaker. */
const MARKER = { left: 83, right: 663 };
/** So does what he can do for the player. */
const OFFERS = { left: -192, right: 796 };
const OTHER_SIDE = 1;

type Line = ExtRow<"npcChat">;

export class NpcChatView extends NpcChatUI {}

/**
 * A talk, line by line. A press shows the whole line, the next one goes on. Talks that a story has begun go on by
 * themselves.
 */
@BaseUiCtrl.bindView(NpcChatView, UI.UICtrlEnum.NpcChatCtrl)
export class NpcChatCtrl extends BaseUiCtrl<NpcChatView, "NpcChatCtrl"> {
  /**
   * Undefined in a talk without an actor, whose lines then go on by timer.
   */
  private npc?: Actor = undefined;
  private first = 0;
  private line?: Line = undefined;
  /**
   * The world in which the talk began. It is kept because current.world may be another one by the
   * time the camera is given back.
   */
  private world?: World = undefined;
  private isFocused = false;
  private isCardOpen = false;
  private isEnding = false;
  private readonly typewriter = new Typewriter(
    (markup) => void (this.view!.text_cont.innerHTML = markup),
    () => this.onTyped(),
  );

  constructor() {
    super();
    this.addUrl("resui/Interface/npcchat/NpcChat.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.btn_skip.visible = false;
    view.on("click", this.onClick, this);
    view.list_func.renderHandler = (cell: Node, i) => {
      const button = cell.childByName<Button>("btn_func")!;
      button.label = view.list_func.array[i].name;
    };
    view.list_func.pointerHandler = ({ type }, i) => type === "click" && this.onFunction(i);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const [npc, first, isFocused] = this.params!;
    // The flags are reset with the parameters, or a second talk in this controller would begin as
    // one that is already ending.
    Object.assign(this, { npc, first, isFocused, isCardOpen: false, isEnding: false, world: current.world });
    this.hear(Npc.Evt.NPC_CONTINUE_CHAT, this.onContinue);
    E.event(UI.Evt.MAIN_UI_SET_VISIBLE, this, [false]);
    this.reportTalk();
    if (isFocused) this.comeNear();
    this.showFunctions();
    this.fill(DBC.npcChat.get(first));
    // The first speaker is already in the box while it rises; his words wait until it has arrived.
    this.slide(true, () => this.speak());
    this.bob(-BOB);
  }

  /** A quest may be about a talk with him, whatever is said. */
  private reportTalk() {
    const quest = this.npc && judgeTaskCompletionCondition_Npc(this.npc.typeID);
    if (quest) this.report(GuideFinishType.NpcTaskChat, quest.guideId);
  }
  private report(kind: GuideFinishType, target: number) {
    // The outer array is the list of arguments, and the pair inside it is a single argument.
    E.event(Guide.Evt.GUIDE_COMPLETE_CONDITION, this, [[kind, target]]);
  }

  // ---- coming and going

  private slide(isIn: boolean, done: () => void) {
    const { img_topBg, img_bottomBg, img_chatContainer } = this.view!;
    const { height } = stage;
    const move = (part: Node, out: number, at: number, ms: number, then?: () => void) => {
      // A talk may end while its box is still coming in. Without this, two tweens would pull at
      // the same y.
      stopTweens(part);
      part.y = isIn ? out : at;
      tween(part, { y: isIn ? at : out }, ms, { ease: ease.circOut, done: then, settles: true });
    };
    move(img_topBg, -img_topBg.height, 0, BARS_MS);
    move(img_bottomBg, height, height - img_bottomBg.height, BARS_MS);
    // On a screen 1000 high the box travels between 1600 and 1000. It takes longer than the bars,
    // so done is tied to it.
    move(img_chatContainer, height * BELOW, height, BOX_MS, done);
  }

  private bob(to: number) {
    const arrow = this.view!.img_continueArrow;
    // Each swing starts the opposite one when it is done, so the arrow keeps moving between -5 and
    // 5.
    tween(arrow, { y: to }, BOB_MS, { ease: ease.sineInOut, done: () => this.bob(-to) });
  }

  // ---- lines

  /** Shows who speaks, without his words. */
  private fill(line?: Line) {
    // Stored even if undefined: with an unknown first id the box still comes in, and speak then
    // finishes the talk.
    this.line = line;
    if (!line) return;
    const view = this.view!;
    const { isPlayer, picDir } = line;
    const { name, pic } = speakerOf(line);
    showPortrait(view, pic, picDir);
    view.box_funcBtnContainer.visible = !isPlayer;
    // The offers stand across from the portrait, and on the left if no portrait is shown at all.
    view.box_funcBtnContainer.x = view.image_l.visible ? OFFERS.right : OFFERS.left;
    // The player's name is escaped so that signs in it appear as text instead of being read as
    // markup. For others the name of the actor goes before the one in the line.
    view.lab_name.innerHTML = isPlayer ? escapeMarkup(name) : (this.npcName ?? name);
    view.btn_continue.x = picDir === OTHER_SIDE ? MARKER.left : MARKER.right;
    // The marker is also a lock: goOn moves to the next line only while it is visible, and letGoOn
    // shows it again after the delay.
    view.btn_continue.visible = false;
    view.text_cont.innerHTML = "";
  }

  private get npcName(): string | undefined {
    return this.npc && DBC.monster.get(this.npc.typeID)?.name;
  }

  private speak() {
    if (!this.line) return this.finish();
    E.event(Evt.SOUND_PLAY, this, [this.line.npcVoice]);
    this.typewriter.start(this.line.desc);
  }

  private onTyped() {
    const line = this.line!;
    const [show, role, cid] = getShowInfoByChatId(line.id);
    // A line with a card after it sets no timers. The talk rests until NPC_CONTINUE_CHAT arrives
    // and onContinue calls next.
    if (show === Npc.ShowType.ChatAfter) {
      this.isCardOpen = true;
      E.event(Npc.Evt.ROLE_APPEAR_SHOW, this, [role, cid]);
      return;
    }
    clock.once(GG.Setting.NPCCHAT_CLICK_DELAY, this, this.letGoOn);
    if (this.npc) return;
    // Tags aren't read and don't count. A line of 40 signs stays 6000 ms, unless NPCCHAT_DELAY is
    // longer.
    const signs = line.desc.replace(/<[^>]*>/g, "").length;
    clock.once(Math.max(GG.Setting.NPCCHAT_DELAY, signs * READING_MS), this, this.next);
  }

  /** Somebody who taps twice still reads the line that he has completed. */
  private letGoOn() {
    this.view!.btn_continue.visible = true;
  }

  private next() {
    // A press may come before the timer. If that timer stayed, it would cut the following line
    // short.
    clock.clear(this, this.next);
    clock.clear(this, this.letGoOn);
    this.isCardOpen = false;
    if (this.isEnding || !this.line) return;
    const next = DBC.npcChat.get(this.line.next);
    if (!next) return this.finish();
    this.fill(next);
    this.speak();
  }

  // ---- the player

  /** The key for talks, or the end of a card. */
  private onContinue() {
    if (this.isCardOpen) this.next();
    else this.goOn();
  }

  private onClick({ target }: Touch) {
    // Presses on buttons reach the view as well, but they have handlers of their own and must not
    // move the talk on.
    if (!(target instanceof Button) && !this.isCardOpen) this.goOn();
  }

  private goOn() {
    if (this.typewriter.isTyping) this.typewriter.finish();
    else if (this.view!.btn_continue.visible) this.next();
  }

  /** What he can do for the player. */
  private showFunctions() {
    const row = this.npc && DBC.monster.get(this.npc.typeID);
    const jumps = row?.type === Unit.MonsterType.NPC ? row.funcJumpIds : [];
    // An id without a row becomes an empty array, which flatMap drops, so an index in the list
    // stands for an existing jump.
    this.view!.list_func.array = jumps.flatMap((id) => DBC.functionJump.get(id) ?? []);
  }

  private onFunction(i: number) {
    const jump = this.view?.list_func.array[i];
    if (jump && !this.isEnding) this.finish(jump.id);
  }

  // ---- the end

  /** @param jumpId where the player has asked to go, in place of where the talk leads */
  private finish(jumpId = this.line?.jumpId) {
    if (this.isEnding) return;
    this.isEnding = true;
    // Lines still due to go on or to show the marker must not do so while the box slides out.
    clock.clearAll(this);
    this.typewriter.stop();
    recordChattedId(this.first);
    this.report(GuideFinishType.Chat, this.first);
    this.giveBackCamera();
    // Copied because onViewRemove clears both fields when the window closes, while the events
    // after it still need them.
    const { npc, line } = this;
    this.slide(false, () => {
      RV.UI.close(NpcChatCtrl);
      if (jumpId) E.event(FunJump.Evt.FUNCTION_JUMP, this, [[jumpId]]);
      if (line?.noviceId) E.event(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, this, [line.noviceId]);
      if (line?.eventType) E.event(Npc.Evt.NPC_CHAT_TRIGGER_EVENT, this, [line.eventType, npc]);
    });
  }

  /** Both stand over the box and not behind it. */
  private comeNear() {
    const { world } = this;
    if (!world) return;
    world.scale = GG.Setting.CAMERA_DIALOG_SCALE_PECT;
    tween(world, { lift: LIFT }, CAMERA_MS, { ease: ease.sineInOut, replace: true });
  }

  private giveBackCamera() {
    const { world } = this;
    // Called by finish and again by onViewRemove. The flag makes the second call do nothing, yet a
    // window removed without finish still gives the camera back. A world that no longer runs is
    // left alone.
    if (this.isFocused && world?.running) {
      world.resetScale();
      tween(world, { lift: 0 }, CAMERA_MS, { ease: ease.sineInOut, replace: true });
    }
    this.isFocused = false;
  }

  override onViewRemove() {
    super.onViewRemove();
    // The window can be removed in the middle of a line, so timers and typing are stopped here as
    // well as in finish.
    clock.clearAll(this);
    this.typewriter.stop();
    this.giveBackCamera();
    // Whoever let a story talk has held the world for it.
    if (this.world?.running) this.world.pause = false;
    this.world = this.npc = this.line = undefined;
    // The counterpart of the event with false in onViewDisplay: the main interface was hidden for
    // the talk.
    E.event(UI.Evt.MAIN_UI_SET_VISIBLE, this, [true]);
  }
}
