/*
 * Leads a player through a list of lessons during a chapter fight, with one text at a time and,
 * for fingers, a hand over the control that is meant. Every frame the open lessons are checked
 * against the hero and the place where he began; those he has done go into the learnt set, and the
 * text begins anew when the current lesson or its waiting changes. The current lesson is never
 * stored, but derived from that set. The view closes itself as soon as no chapter fight is on.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { Lang } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { host } from "../../../engine/Host.ts";
import { stage } from "../../../engine/Stage.ts";
import { InstanceBattleComp } from "../../../modes/chapter/InstanceBattleComp.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { LessonUI } from "../../../ui/resui/Interface/novice.ts";
import { current, isInCity } from "../../../world/current.ts";
import { worldServices } from "../../../world/services.ts";
import { HandCtrlMgr } from "./HandCtrlMgr.ts";
import type { Lesson } from "./lessons.ts";
import { lessons } from "./lessons.ts";

const HAND = `${resPaths.RES_UI_PATH}yindao_dianji.sk`;
const LEARNT = 105;
/** A swipe goes so far up, again and again. */
const SWIPE = { way: 150, ms: 900 };

export class LessonView extends LessonUI {}

/** Teaches the first steps in the first fight. Nobody is taught what he has done already. */
@BaseUiCtrl.bindView(LessonView, UI.UICtrlEnum.LessonCtrl)
export class LessonCtrl extends BaseUiCtrl<LessonView> {
  private readonly learnt = new Set<Lesson>();
  /** Where the hero stood at first. */
  private start?: number = undefined;
  /** The lesson waits for a foe. */
  private isEarly = false;
  /** Whoever uses the keyboard reads of keys. */
  private isByKeys = host.device === "desktop";

  constructor() {
    super();
    this.uienum = UI.MainEm.BATTLE;
    this.addUrl("resui/Interface/novice/Lesson.json");
    this.addUrl(HAND);
  }

  override create() {
    super.create();
    this.view!.btn_skip.on("click", () => worldServices.triggers?.skipTale?.());
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.playEffect(this.view!.sp_hand, HAND, 0, 0, true);
    stage.on("keydown", this.useKeys, this);
    stage.on("down", this.useFingers, this);
    clock.everyFrame(this, this.update);
    // What an earlier showing left has to go before begin, which writes its text from the learnt
    // set and from isEarly.
    this.learnt.clear();
    this.start = undefined;
    this.isEarly = false;
    this.begin();
  }

  override onViewRemove() {
    stage.off("keydown", this.useKeys, this);
    stage.off("down", this.useFingers, this);
    clock.clearAll(this);
    super.onViewRemove();
  }

  private useKeys() {
    this.isByKeys = true;
    this.write();
  }
  private useFingers() {
    this.isByKeys = false;
    this.write();
  }

  /** Nothing once all is learnt. */
  private get lesson(): Lesson | undefined {
    // The order of the list decides. If the first and third of four are learnt, the second is
    // current, and after it the fourth.
    return lessons.find((each) => !this.learnt.has(each));
  }

  private begin() {
    this.write();
    this.view!.show.play(0, false);
  }

  private write() {
    const { lesson, isByKeys, view } = this;
    // This is the place in the list, not the number of lessons learnt: with only the third of four
    // learnt it still reads 1/4.
    view!.lab_step.text = `${lesson ? lessons.indexOf(lesson) + 1 : lessons.length}/${lessons.length}`;
    const words = lesson ? `lesson_${lesson.name}_${isByKeys ? "keys" : "touch"}` : "lesson_end";
    view!.html_lesson.innerHTML = Lang(this.isEarly ? "lesson_ahead" : words);
  }

  private update() {
    const { mode } = current.world ?? {};
    if (isInCity() || !(mode instanceof InstanceBattleComp) || !mode.Fighting) {
      RV.UI.close(LessonCtrl);
      return;
    }
    const hero = HandCtrlMgr.inst.handlerActor;
    // Kept from before the loop, since the getter may answer with another lesson once something
    // has been learnt.
    const { lesson } = this;
    // Comes before the check for a pause, so the hand is placed in a paused world too.
    this.pointAt(this.isEarly ? undefined : lesson);
    if (!hero || !lesson || HandCtrlMgr.inst.isWorldPause) return;
    this.start ??= hero.x;
    // A later lesson done ahead of its turn is ticked off here without a sound, because the
    // current one stays the same.
    for (const each of lessons) if (!this.learnt.has(each) && each.isLearnt(hero, this.start)) this.learn(each);
    // Only a plain false means waiting. A lesson without isDue, or none left, gives undefined and
    // so doesn't wait.
    const isEarly = this.lesson?.isDue?.(hero) === false;
    const isOther = isEarly !== this.isEarly;
    this.isEarly = isEarly;
    if (this.lesson === lesson) return isOther ? this.begin() : undefined;
    E.eventParam(Evt.SOUND_PLAY, this, LEARNT);
    this.begin();
  }

  private learn(lesson: Lesson) {
    this.learnt.add(lesson);
    if (lesson.trigger) worldServices.triggers?.triggerEventFromOutSide?.(lesson.trigger);
  }

  /** Shows fingers where to go. */
  private pointAt(lesson?: Lesson) {
    const { sp_hand } = this.view!;
    const control = lesson && !this.isByKeys ? HandCtrlMgr.inst.layout?.getControl(lesson.control) : undefined;
    sp_hand.visible = !!control?.displayed;
    if (!control) return;
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    // Stage y grows downwards, so the hand starts 75 below the middle of the control, passes it
    // after 450 ms, nears 75 above it at 900 ms and then starts again from below.
    const lift = lesson!.isSwipe ? (0.5 - (clock.time % SWIPE.ms) / SWIPE.ms) * SWIPE.way : 0;
    sp_hand.pos(x, y + lift);
  }
}
