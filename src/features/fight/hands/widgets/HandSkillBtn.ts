/*
 * Runs one action button in one of two ways, set by `initSkillIcon`: repeated blows while held, or
 * a single cast on lifting. The button has no clock for its cool-down; `initCD` sets the time and
 * whoever owns the button must call `onUpdateSkillCD` regularly to count it down. The remaining
 * time decides whether a lift casts and whether the button brightens again.
 */
import { E } from "../../../../common/E.ts";
import { Rezirevaro } from "../../../../common/names/Rezirevaro.ts";
import { ResourceMgr } from "../../../../common/ResourceMgr.ts";
import { DB } from "../../../../config/DB.ts";
import { registerClass } from "../../../../engine/ClassRegistry.ts";
import { clock } from "../../../../engine/Clock.ts";
import { Button } from "../../../../engine/controls/Button.ts";
import type { Image } from "../../../../engine/controls/Image.ts";
import type { Label } from "../../../../engine/controls/Label.ts";
import type { Touch } from "../../../../engine/Touch.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";
import { drawVeil } from "../layouts/SkillButtons.ts";

const { OPEN_LEGACY_CHOOSE_VIEW, UPDATE_LEGACY_USE } = Rezirevaro.Evt;

export enum SkillBtnStyle {
  None = 0,
  /** Strikes as long as it is held. */
  NAtk = 1,
  /** Casts when the finger lifts. */
  Skill = 2,
}

/** Frames between the blows of a held button. */
const BLOW_FRAMES = 13;
const PRESSED = 0.6;

/**
 * Whole seconds are rounded down, and below one second a decimal appears: 2500 gives "2s", 800
 * gives "0.8s".
 */
const secondsText = (ms: number) => `${ms >= 1000 ? Math.floor(ms / 1000) : (ms / 1000).toFixed(1)}s`;

/** A button for blows or for one skill, which tells the seconds until that is ready. */
export class HandSkillBtn extends Button {
  skillId = 0;
  btnStyle = SkillBtnStyle.None;
  /** Milliseconds of the running cool-down, and how many of them are left. */
  private total = 0;
  private wait = 0;

  initSkillIcon(skillId: number, btnStyle: SkillBtnStyle) {
    // With no skill the button keeps whatever it had before, listeners included.
    if (!skillId) return;
    Object.assign(this, { skillId, btnStyle });
    const icon = this.childByName<Image>("img_skillIcon");
    const row = DB.SkillClientJson.get(skillId);
    if (icon && row) icon.skin = row.icon === "0" ? "" : ResourceMgr.getIconUrl("skill", row.icon);
    const veil = this.childByName("sp_skillMask");
    if (veil) veil.size(this.width, this.height).alpha = 0.8;
    // A button may be set up again for another skill; without this its handlers would be added
    // twice.
    this.unlisten();
    this.on("down", this.onPressed, this);
    this.on("up", this.onLifted, this);
    this.on("out", this.onLeft, this);
    E.on(OPEN_LEGACY_CHOOSE_VIEW, this, this.onChoiceOpened);
    E.on(UPDATE_LEGACY_USE, this, this.onChoiceMade);
  }

  initCD(ms: number) {
    this.total = this.wait = ms;
    if (ms <= 0 && this.btnStyle === SkillBtnStyle.Skill) this.alpha = 1;
  }

  /** `dt` is in milliseconds. */
  onUpdateSkillCD(dt: number) {
    const text = this.childByName<Label>("lab_cd");
    // Taken before the subtraction, so the call that reaches 0 still shows "0.0s" and the next one
    // clears the text.
    const isCooling = this.wait > 0;
    if (isCooling) {
      this.wait = Math.max(0, this.wait - dt);
      if (this.wait > 0) this.alpha = PRESSED;
    }
    // With 2500 of 3000 ms left the veil gets about 0.83. The check also avoids dividing by a
    // total of 0.
    drawVeil(this, isCooling ? this.wait / this.total : 0);
    if (text) text.text = isCooling ? secondsText(this.wait) : "";
  }

  // ---- the finger

  private onPressed() {
    if (this.btnStyle === SkillBtnStyle.None) return;
    this.alpha = PRESSED;
    if (this.btnStyle !== SkillBtnStyle.NAtk) return;
    // The repeat comes only after 13 frames, so the first blow is struck by hand.
    this.strike();
    clock.repeatFrames(BLOW_FRAMES, this, this.strike);
  }

  private strike() {
    HandCtrlMgr.inst.playNormalAttack();
  }

  private onLifted({ isLost }: Touch) {
    // A touch that was lost is no wish to cast, and neither is a lift during the cool-down.
    if (this.btnStyle === SkillBtnStyle.Skill && this.wait <= 0 && !isLost) HandCtrlMgr.inst.onPlaySkill(this.skillId);
    // Comes after the cast: if that has already started a cool-down, the button stays dim.
    this.onLeft();
  }

  /**
   * Ends the blows, but leaves a cooling button dim.
   */
  private onLeft() {
    clock.clear(this, this.strike);
    if (this.wait <= 0) this.alpha = 1;
  }

  // ---- a gift is chosen

  private onChoiceOpened() {
    this.disabled = true;
    // A button held at this moment would otherwise go on striking behind the choice.
    this.onLeft();
  }
  private onChoiceMade() {
    this.disabled = false;
  }

  // ---- its end

  /** Forgets the cool-down and hears nothing more. */
  clearData() {
    // The skill and the style stay; `initSkillIcon` makes the button listen again.
    this.total = this.wait = 0;
    this.unlisten();
  }

  private unlisten() {
    clock.clear(this, this.strike);
    this.off("down", this.onPressed, this);
    this.off("up", this.onLifted, this);
    this.off("out", this.onLeft, this);
    E.off(OPEN_LEGACY_CHOOSE_VIEW, this, this.onChoiceOpened);
    E.off(UPDATE_LEGACY_USE, this, this.onChoiceMade);
  }

  /**
   * The cool-down values outlast this, but the handlers do not come back with the next enabling.
   */
  override onDisable() {
    this.unlisten();
    super.onDisable();
  }
}
registerClass("game/common/prop/HandSkillBtn.ts", HandSkillBtn);
