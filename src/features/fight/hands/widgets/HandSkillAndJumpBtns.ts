/*
 * Wires the action buttons to the controls of the steered actor and keeps their displays current.
 * Presses are mostly passed to `HandCtrlMgr` as if a key had been struck. Cool-downs arrive as
 * events, are handed to the button of that skill and then counted down by `update`, which runs
 * every frame and also redraws the mana sign.
 */
import { PowerType } from "../../../../battle/unit/PowerType.ts";
import type { Unit } from "../../../../battle/unit/Unit.ts";
import { E } from "../../../../common/E.ts";
import { GG } from "../../../../common/GameGlobal.ts";
import { Skill } from "../../../../common/names/Skill.ts";
import { StatType } from "../../../../config/StatType.ts";
import { registerClass } from "../../../../engine/ClassRegistry.ts";
import { clock } from "../../../../engine/Clock.ts";
import { Image } from "../../../../engine/controls/Image.ts";
import { keyboard } from "../../../../engine/keyboard.ts";
import { Node } from "../../../../engine/Node.ts";
import { HandCtrlMgr, KeyBoardEnum } from "../HandCtrlMgr.ts";
import { jump } from "../layouts/jump.ts";
import { HandSkillBtn, SkillBtnStyle } from "./HandSkillBtn.ts";

/** The blow of whoever is steered. */
const BLOW = 1;
/** Half the size of the sign that fills with mana. */
const RADIUS = 51;

/** Jump, dash, blow and a special button that fills with mana. */
export class HandSkillAndJumpBtns extends Image {
  /**
   * Made once with the widget and added to the special button again at each enabling.
   */
  private readonly manaMask = new Node();

  override onEnable() {
    super.onEnable();
    const special = this.child("btn_specialSkill");
    special.visible = false;
    special.childByName("img_hp")!.mask = special.addChild(this.manaMask);
    // The style `NAtk` keeps this button out of `skillButtons`, so `update` counts no cool-down
    // for it.
    this.child<HandSkillBtn>("btn_natk").initSkillIcon(BLOW, SkillBtnStyle.NAtk);
    this.child("btn_jump").on("down", this.onJump, this);
    this.child("btn_dash").on("down", this.onDash, this);
    special.on("click", this.onSpecial, this);
    E.on(Skill.Evt.ON_SKILL_COOLDOWN, this, this.onSkillCoolDown);
    clock.everyFrame(this, this.update);
  }

  private child<T extends Node = Node>(name: string): T {
    return this.childByName<T>(name)!;
  }

  private onJump() {
    // With the fall key held, a press on jump is sent as another fall instead.
    if (keyboard.isDown(KeyBoardEnum.Fall)) HandCtrlMgr.inst.onKeyDown(KeyBoardEnum.Fall);
    else jump();
  }
  private onDash() {
    HandCtrlMgr.inst.onKeyDown(KeyBoardEnum.Dash);
  }
  private onSpecial() {
    HandCtrlMgr.inst.onKeyDown(KeyBoardEnum.Transform);
  }

  /** Its buttons with a skill of their own. */
  private get skillButtons(): HandSkillBtn[] {
    return (this.children as Node[]).flatMap((child) =>
      child instanceof HandSkillBtn && child.btnStyle === SkillBtnStyle.Skill ? child : [],
    );
  }

  private onSkillCoolDown(caster: Unit, skill: number, ms: number) {
    // Other units cast as well; just the cool-downs of the steered actor belong on these buttons.
    if (caster.data !== HandCtrlMgr.inst.handlerActor) return;
    this.skillButtons.find(({ skillId }) => skillId === skill)?.initCD(ms);
  }

  private update() {
    for (const button of this.skillButtons) button.onUpdateSkillCD(clock.delta);
    const unit = HandCtrlMgr.inst.handlerUnit;
    // No unit means an empty sign, and a maximum of 0 is taken as 1 to avoid dividing by zero.
    const share = unit ? unit.power.get(PowerType.MANA) / (unit.stat.get(StatType.MANA_MAX) || 1) : 0;
    // Without this the slices of earlier frames would pile up and the sign could never shrink.
    this.manaMask.draw.clear();
    // The slice starts at -90 degrees and grows with the share: half the mana ends it at 90, full
    // mana at 270, a whole turn. Centre and radius are equal, so the circle touches the top and
    // left edges of the drawing space.
    this.manaMask.draw.pie(RADIUS, RADIUS, RADIUS, -90, 360 * share - 90, GG.Setting.COLOR_WHITE);
  }

  override onDisable() {
    clock.clearAll(this);
    E.off(Skill.Evt.ON_SKILL_COOLDOWN, this, this.onSkillCoolDown);
    this.child("btn_jump").off("down", this.onJump, this);
    this.child("btn_dash").off("down", this.onDash, this);
    this.child("btn_specialSkill").off("click", this.onSpecial, this);
    super.onDisable();
  }
}
registerClass("game/common/prop/HandSkillAndJumpBtns.ts", HandSkillAndJumpBtns);
