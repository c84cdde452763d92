import type { Unit } from "../../../../battle/unit/Unit.ts";
import { E } from "../../../../common/E.ts";
import { Evt } from "../../../../common/Evt.ts";
import { LocalStorageMgr } from "../../../../common/LocalStorageMgr.ts";
import { Guide } from "../../../../common/names/Guide.ts";
import { Rezirevaro } from "../../../../common/names/Rezirevaro.ts";
import { Role } from "../../../../common/names/Role.ts";
import { Skill, SkillShowType } from "../../../../common/names/Skill.ts";
import { UI } from "../../../../common/names/UI.ts";
import { Lang } from "../../../../config/DB.ts";
import { clock } from "../../../../engine/Clock.ts";
import type { View } from "../../../../engine/controls/View.ts";
import { host } from "../../../../engine/Host.ts";
import type { Node } from "../../../../engine/Node.ts";
import { fillStage, stage } from "../../../../engine/Stage.ts";
import type { Touch } from "../../../../engine/Touch.ts";
import { tween } from "../../../../engine/Tween.ts";
import { InstanceBattleDataMgr } from "../../../../modes/chapter/InstanceBattleDataMgr.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { IconBigView } from "../../../../ui/icon/IconBigView.ts";
import type { HandRockBar } from "../../../../ui/prop/HandRockBar.ts";
import type { HandControl85UI } from "../../../../ui/resui/Interface/handcontrol.ts";
import type { Actor } from "../../../../world/actor/Actor.ts";
import { ActorType } from "../../../../world/actor/ActorType.ts";
import { isForWalks, isInCity } from "../../../../world/current.ts";
import { PressKey } from "../../../../world/PressKey.ts";
import type { HandLayout } from "../HandCtrlMgr.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";
import { GLOW_FILE } from "../party/Glow.ts";
import type { HeadsView } from "../party/HandControlUIMgr.ts";
import { HandControlUIMgr } from "../party/HandControlUIMgr.ts";
import { isGreatSkillReady } from "../party/powers.ts";
import { BEAM_FILE, TriggerButtons } from "../party/TriggerButtons.ts";
import { LanternButtons } from "../prompt/LanternButtons.ts";
import { PromptBox } from "../prompt/PromptBox.ts";
import { SkillButtons } from "./SkillButtons.ts";
import type { PadPlayer } from "./SwipePad.ts";
import { SwipePad } from "./SwipePad.ts";
import { Walk } from "./Walk.ts";

type LayoutView = View &
  HeadsView &
  Pick<
    HandControl85UI,
    | "handBox"
    | "perfab_moveRockBar"
    | "img_rockBarArea"
    | "btn_skill0"
    | "btn_skill1"
    | "btn_skill2"
    | "btn_triggerSkill1"
    | "btn_triggerSkill2"
    | "btn_triggerSkill3"
    | "box_interactiveUI"
    | "btn_addKeroseneTime"
    | "btn_delKeroseneTime"
    | "btn_skill0_show"
    | "btn_skill0_hide"
    | "btn_skill1_show"
    | "btn_skill1_hide"
  >;

/** After a dash nobody steers for so long. */
const LOCK_MS = 500;
const WIDE = 2;
/** Of a new skill to its button, and how large it arrives. */
const FLIGHT_MS = 500;
const LANDED = 0.7;
/** The first that a hero may learn, and the step of the guide that shows him what it is for. */
const FIRST_SKILL = 308011;
const LESSON = 20501;
/** U, I and P cast the skills, O the great one, and the digits lead another hero. */
const SKILL_KEYS = [85, 73, 80];
const GREAT_KEY = 79;
const HERO_KEYS = [49, 50];

const keysOf = (codes: readonly number[]) => codes.map((code) => new PressKey(code));

/** What all touch layouts share: the left thumb walks, the right one acts, and in the corner stands the party. */
export abstract class TouchLayout<V extends LayoutView> extends BaseUiCtrl<V> implements PadPlayer, HandLayout {
  protected pad: SwipePad;
  private walk: Walk;
  private skills: SkillButtons;
  private heads: HandControlUIMgr;
  private moments: TriggerButtons;
  private prompt: PromptBox;
  private lantern: LanternButtons;
  /** A lesson about jumping: until the layout closes the hero neither dashes nor drops. */
  protected isJumpOnly = false;
  /** So far the buttons keep away from the round corner of wide screens. */
  protected readonly edge: number = 50;
  /** Something next to the hero has the room of the skills. */
  private isCovered = false;
  private readonly skillKeys = keysOf(SKILL_KEYS);
  private readonly heroKeys = keysOf(HERO_KEYS);
  private readonly greatKey = new PressKey(GREAT_KEY);

  constructor(scene: string) {
    super();
    this.uienum = UI.MainEm.Index;
    for (const file of [`handcontrol/${scene}`, "Interactive_UI", "rezirevaro/heroIcon", "rezirevaro/buffUIIcon"]) {
      this.addUrl(`resui/Interface/${file}.json`);
    }
    for (const atlas of ["jiaohutishianniu", "handCtrl"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
    for (const effect of [GLOW_FILE, BEAM_FILE]) this.addUrl(effect);
  }

  /** One for each skill that the hero may bring. */
  protected abstract get skillButtons(): readonly Node[];
  /** A skill can be cast again. */
  protected onSkillReady(_slot: number) {}
  /** A skill was pressed that still cools down. Answers whether that is all there is to do. */
  protected onSkillEarly(): boolean {
    E.eventParam(Evt.TIP_NOTICE, this, Lang("skill_cooldown"));
    return true;
  }
  /** Each frame while time passes in the world. */
  protected updateMoves() {}

  abstract swipe(dx: number, dy: number): void;
  abstract tap(): void;

  override create() {
    super.create();
    const view = this.view!;
    fillStage(view);
    if (view.width / view.height > WIDE) view.handBox.right = this.edge;
    const bar = view.perfab_moveRockBar as HandRockBar;
    this.walk = new Walk(bar);
    view.img_rockBarArea.on("down", (touch: Touch) => bar.beginAt(touch));
    view.img_rockBarArea.on("move", (touch: Touch) => bar.resume(touch));
    this.pad = new SwipePad(this);
    const { skillButtons } = this;
    this.skills = new SkillButtons(
      skillButtons,
      (slot) => this.onSkillReady(slot),
      () => this.onSkillEarly(),
    );
    for (const [slot, button] of skillButtons.entries()) this.pad.listenButton(button, () => this.skills.press(slot));
    this.heads = new HandControlUIMgr(view);
    this.moments = new TriggerButtons(
      view.btn_triggerSkill1,
      [view.btn_triggerSkill2, view.btn_triggerSkill3],
      this.pad,
    );
    this.prompt = new PromptBox(view.box_interactiveUI, this.pad);
    this.lantern = new LanternButtons([view.btn_addKeroseneTime, view.btn_delKeroseneTime]);
    if (host.device === "desktop") this.showKeys();
    view.once("destroyed", () => {
      this.pad.destroy();
      this.prompt.destroy();
    });
  }

  /** Whoever has a keyboard sees which key does the same as a button. */
  private showKeys() {
    const { handBox, box_hero_1, box_hero_2 } = this.view!;
    for (const button of [...(handBox.children as Node[]), box_hero_1, box_hero_2]) {
      const key = button.childByName("lab_key");
      if (key) key.visible = true;
    }
  }

  override onViewAdd() {
    super.onViewAdd();
    this.isCovered = this.isJumpOnly = false;
    this.hear(Evt.UI_WORLD_LOADED, this.refresh);
    this.hear(Rezirevaro.Evt.CHANGE_HERO, this.onChangeHero);
    this.hear(Rezirevaro.Evt.UPDATE_HANDCONTROL_SKILL_BTNS_SHOW, this.refresh);
    this.hear(Role.Evt.HERO_LEVEL_UP_UPDATE, this.refresh);
    this.hear(Rezirevaro.Evt.SKILL_ICON_FLY_TO_TARGET_POINT, this.onLearnt);
    for (const event of [Rezirevaro.Evt.ACTOR_LIVES_DEAD, Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD]) {
      this.hear(event, (actor: Actor) => {
        if (actor.type === ActorType.Hero) this.heads.refresh();
      });
    }
    this.hear(Skill.Evt.ON_SKILL_COOLDOWN, ({ id }: Unit, skill: number, ms: number) => {
      InstanceBattleDataMgr.inst.addArtifactSkillCD(id, skill, ms);
      if (ms > 0) HandCtrlMgr.inst.triggerSkills.onCast(skill);
    });
  }

  override onViewDisplay() {
    super.onViewDisplay();
    HandCtrlMgr.inst.layout = this;
    this.refresh();
    clock.everyFrame(this, this.update);
  }

  override onViewRemove() {
    clock.clearAll(this);
    if (HandCtrlMgr.inst.layout === this) HandCtrlMgr.inst.layout = undefined;
    (this.view?.perfab_moveRockBar as HandRockBar | undefined)?.handOver();
    this.walk.stop();
    super.onViewRemove();
  }

  protected refresh() {
    // Where nobody fights taps belong to the ground and its people, and a mouse needs no joystick.
    const { img_rockBarArea, img_slideArea } = this.view! as LayoutView & { img_slideArea?: Node };
    img_rockBarArea.visible = !isForWalks() || host.device !== "desktop";
    if (img_slideArea) img_slideArea.mouseEnabled = !isForWalks();
    this.skills.refresh();
    this.heads.refresh();
  }

  /** The picture of a new skill flies to its button. */
  private onLearnt(kind: SkillShowType, skill: number, { x, y }: { x: number; y: number }) {
    const slot = kind === SkillShowType.SKill ? HandCtrlMgr.inst.getNormalSkillCids().indexOf(skill) : -1;
    const button = this.skillButtons[slot];
    if (!button) return this.refresh();
    const icon = stage.addChild(new IconBigView());
    icon.control.setData(UI.Icon.Em.Skill, skill, undefined, [true]);
    icon.pos(x, y);
    const to = button.toStage((button.width - icon.width * LANDED) / 2, (button.height - icon.height * LANDED) / 2);
    const done = () => {
      icon.destroy();
      if (this.view) this.refresh();
      if (skill === FIRST_SKILL) E.eventParam(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, this, LESSON);
    };
    tween(icon, { x: to.x, y: to.y, scaleX: LANDED, scaleY: LANDED }, FLIGHT_MS, { done });
  }

  /** The new hero leaves what he was about to do, and uses his rage if there is somebody to feel it. */
  private onChangeHero() {
    this.refresh();
    const hand = HandCtrlMgr.inst;
    hand.interrupSkill();
    if (hand.handlerUnit && isGreatSkillReady(hand.handlerUnit)) this.moments.onClickBigSkill();
  }

  private update() {
    const hand = HandCtrlMgr.inst;
    const isRunning = !hand.isWorldPause;
    this.heads.update(isRunning);
    this.makeRoom(this.prompt.update());
    this.lantern.update();
    if (!isRunning) return;
    hand.triggerSkills.update(clock.delta / 1000);
    this.moments.update(!this.isCovered);
    this.skills.update();
    this.updateMoves();
    for (const [slot, key] of this.skillKeys.entries()) if (key.tick().isPress) this.skills.press(slot);
    for (const [i, key] of this.heroKeys.entries()) if (key.tick().isPress) this.heads.onListSelect(i + 1);
    if (this.greatKey.tick().isPress) this.moments.onClickBigSkill();
  }

  /** What stands next to the hero comes before his skills. */
  private makeRoom(isCovered: boolean) {
    if (isCovered === this.isCovered) return;
    this.isCovered = isCovered;
    const { btn_skill0, btn_skill1, btn_skill0_hide, btn_skill0_show, btn_skill1_hide, btn_skill1_show } = this.view!;
    for (const button of [btn_skill0, btn_skill1]) button.mouseEnabled = !isCovered;
    for (const timeline of isCovered ? [btn_skill0_show, btn_skill1_show] : [btn_skill0_hide, btn_skill1_hide]) {
      timeline.stop();
    }
    for (const timeline of isCovered ? [btn_skill0_hide, btn_skill1_hide] : [btn_skill0_show, btn_skill1_show]) {
      timeline.play();
    }
  }

  getControl(name: string): Node | undefined {
    return this.view?.node<Node>(name);
  }

  /** A skill button plays its entrance once for a player. */
  showControl(name: string) {
    if (name === "jump") {
      this.isJumpOnly = true;
      return;
    }
    this.refresh();
    const control = this.getControl(name);
    if (control) control.visible = true;
    const slot = Number(/^btn_skill(\d)$/.exec(name)?.[1] ?? Number.NaN);
    const key = `HandControlPlaySkillBtnAni_${slot + 1}`;
    if (Number.isNaN(slot) || LocalStorageMgr.inst.getItem(key)) return;
    LocalStorageMgr.inst.setItem(key, "true");
    this.onSkillReady(slot);
  }

  /**
   * A blow, after a dash to whom the player means.
   *
   * @param range without enemies on both sides in it the hero turns to one of them, who stands within reach
   */
  protected strike(range?: readonly number[], reach?: number) {
    const hand = HandCtrlMgr.inst;
    if (isInCity() || !hand.isCanHandler || !hand.handlerUnit) return;
    hand.whenFree(() => {
      hand.faceHeldWay();
      if (range) hand.faceEnemy(range, reach);
      if (!hand.slashToPlayNormalAttack()) return;
      this.walk.isHeld = true;
      clock.once(LOCK_MS, this, this.unlock);
    }, true);
  }

  private unlock() {
    this.walk.isHeld = false;
  }
}
