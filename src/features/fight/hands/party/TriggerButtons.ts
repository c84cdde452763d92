/*
 * Runs the buttons for the steered hero's great skill and for the skills that companions offer.
 * `update` reads the current offers from `HandCtrlMgr` and shows, explains or casts them. The two
 * kinds of press differ: the great skill is tried at once, whereas a press on an offer only sets
 * `isWanted`, and `update` keeps trying until the cast succeeds or the offer is gone. Both end in
 * `cast`, which holds the common conditions.
 */
import { E } from "../../../../common/E.ts";
import { GG } from "../../../../common/GameGlobal.ts";
import { Guide } from "../../../../common/names/Guide.ts";
import { Rezirevaro } from "../../../../common/names/Rezirevaro.ts";
import { ResourceMgr } from "../../../../common/ResourceMgr.ts";
import { resPaths } from "../../../../common/resPaths.ts";
import { DB } from "../../../../config/DB.ts";
import type { Image } from "../../../../engine/controls/Image.ts";
import { loader } from "../../../../engine/Loader.ts";
import type { Node } from "../../../../engine/Node.ts";
import type { SkeletonTemplate } from "../../../../engine/skeleton/SkeletonTemplate.ts";
import { clientPlayer } from "../../../../model/player/rootPlayer.ts";
import { InstanceBattleDataMgr } from "../../../../modes/chapter/InstanceBattleDataMgr.ts";
import type { Actor } from "../../../../world/actor/Actor.ts";
import { holdForGuide } from "../../../../world/effects/holdForGuide.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";
import { drawVeil } from "../layouts/SkillButtons.ts";
import type { SwipePad } from "../layouts/SwipePad.ts";
import { Glow } from "./Glow.ts";
import { greatSkillOf, isRaging } from "./powers.ts";
import type { TriggerSkill } from "./TriggerSkills.ts";

/** The guide's word about the first skill that a companion offers. */
const LESSON = 20901;
export const BEAM_FILE = resPaths.RES_COMMON_DAZHAO_LIHUI_4;
const BEAM_LENGTH = 400;
const DEGREE = 180 / Math.PI;

type Skill = Pick<TriggerSkill, "caster" | "skillID">;

/**
 * Both `show` and `cast` take 0 to mean that the skill is ready.
 */
const waitOf = ({ caster, skillID }: Skill) => InstanceBattleDataMgr.inst.judgeArtifactSkillCDSucc(caster.id, skillID);

/** A button that comes and goes with its skill. */
class MomentButton {
  skill?: Skill;
  private readonly glow: Glow;

  constructor(private readonly button: Node) {
    this.glow = new Glow(button.childByName("btn_effBox")!);
  }

  show(skill?: Skill) {
    const { button } = this;
    button.visible = !!skill;
    // The icon is looked up only when another skill arrives. An empty button forgets its skill, so
    // the same one coming back sets the icon again.
    if (skill && skill.skillID !== this.skill?.skillID) {
      const icon = DB.SkillClientJson.get(skill.skillID)?.icon ?? "";
      button.childByName<Image>("img_default")!.skin = ResourceMgr.getIconUrl("skill", icon);
    }
    this.skill = skill;
    const wait = skill ? waitOf(skill) : 0;
    drawVeil(button, wait);
    this.glow.show(!!skill && wait === 0);
  }
}

/** The great skill of the steered hero, while he rages, and what his companions offer. */
export class TriggerButtons {
  private readonly great: MomentButton;
  private readonly joined: readonly MomentButton[];
  private isExplained = false;

  constructor(
    great: Node,
    private readonly slots: readonly Node[],
    pad: SwipePad,
  ) {
    this.great = new MomentButton(great);
    this.joined = slots.map((slot) => new MomentButton(slot));
    pad.listenButton(great, () => this.onClickBigSkill());
    // The slot number ties the button to the same index in `tgSkillInfos`, so `slots` must keep
    // the order of the offers.
    for (const [slot, node] of slots.entries()) pad.listenButton(node, () => this.onClickTriggerSkill(slot));
  }

  /** Each frame. Where something can be used there is no room for them. */
  update(hasRoom: boolean) {
    const hand = HandCtrlMgr.inst;
    const isShown = hasRoom && hand.isShowAttakBtn;
    this.great.show(isShown ? this.greatSkill : undefined);
    for (const [slot, button] of this.joined.entries()) {
      // While the buttons are hidden the offers count as absent here. Beam, lesson and a pending
      // cast then wait until there is room again.
      const info = isShown ? hand.tgSkillInfos[slot] : undefined;
      button.show(info);
      if (info?.isTgIndicator) this.beamTo(this.slots[slot]);
      // Cleared in the frame that has just sent the beam, or a new beam would start in each frame.
      if (info) info.isTgIndicator = false;
      if (info?.isWanted) this.join(info);
      if (info) this.explain(info);
    }
  }

  /** Once for each player. The offer would be gone before he has read about it, so everything stands still. */
  private explain({ caster }: TriggerSkill) {
    if (this.isExplained || !HandCtrlMgr.inst.isCanHandler) return;
    // Set before the guide is asked, so these buttons check only once, even if the lesson turns
    // out to be done. While the player has no control the question stays open for a later frame.
    this.isExplained = true;
    const { world } = caster.data as Actor;
    if (!clientPlayer()!.guide.isGuideCompleted(LESSON) && !E.get(Guide.Evt.GET_GUIDE_STATE))
      holdForGuide(world, LESSON);
  }

  private get greatSkill(): Skill | undefined {
    const caster = HandCtrlMgr.inst.handlerUnit;
    // Three things must hold together: the hero rages, he has a great skill, and it has cooled
    // down. If one fails there is no button and nothing to cast.
    const skill = caster && isRaging(caster) ? greatSkillOf(caster) : undefined;
    return skill && caster!.skill.isSkillCDReady(skill.id) ? this.same(caster!, skill.id) : undefined;
  }

  /** Frames pass without a new object for the skill that is shown already. */
  private same(caster: Skill["caster"], skillID: number): Skill {
    const { skill } = this.great;
    return skill?.caster === caster && skill.skillID === skillID ? skill : { caster, skillID };
  }

  /** From where the great skills are shown, to the button that answers one. */
  private beamTo(slot: Node) {
    // No beam appears if nobody answers with a point or if the skeleton has not been loaded. The
    // offer itself doesn't depend on it.
    const from = E.get(Rezirevaro.Evt.GET_TRIGGER_SKILL_SPINE_OFF_POINT, this);
    const beam = from && loader.get<SkeletonTemplate>(BEAM_FILE)?.build();
    if (!beam) return;
    const parent = slot.parent as Node;
    // The point comes in stage coordinates, but the button's position counts within its parent.
    // They can be subtracted only after this conversion.
    const start = parent.fromStage(from.x, from.y);
    const [dx, dy] = [start.x - slot.x, start.y - slot.y];
    parent.addChild(beam).pos(slot.x, slot.y);
    // The beam sits on the button and is stretched and turned towards the starting point. An
    // offset of 30 and 40 is 50 long, giving a scale of 0.125 and an angle of about 53 degrees.
    beam.scale.x = Math.hypot(dx, dy) / BEAM_LENGTH;
    beam.angle = Math.atan2(dy, dx) * DEGREE;
    beam.once("stopped", () => beam.destroy());
    beam.play(0);
  }

  // ---- presses. False when there is nothing to cast now.

  onClickBigSkill(): boolean {
    return this.cast(this.greatSkill);
  }

  private onClickTriggerSkill(slot: number): boolean {
    const info = HandCtrlMgr.inst.tgSkillInfos[slot];
    // Nothing is cast yet. The press counts as accepted whenever there is an offer, even if its
    // caster is still busy.
    if (info) info.isWanted = true;
    return info !== undefined;
  }

  private join(info: TriggerSkill) {
    const hand = HandCtrlMgr.inst;
    // A failed cast leaves `isWanted` set, so the next frame tries again. What follows happens
    // only after a success.
    if (!this.cast(info)) return;
    info.isWanted = false;
    hand.faceEnemy(GG.Setting.HANDCTRL_PLAYSKILL_CHANGE_DIR);
    hand.triggerSkills.unmark(info.caster);
  }

  private cast(skill?: Skill): boolean {
    const hand = HandCtrlMgr.inst;
    if (!skill || hand.isWorldPause || !hand.canCastTgSkill) return false;
    // A caster whose state forbids casting, or a skill that is still cooling down, is refused
    // before the hand is asked.
    if (skill.caster.state.checkStateCantCast() || waitOf(skill) > 0) return false;
    return hand.onTriggerSkillShow(skill.caster, skill.skillID);
  }
}
