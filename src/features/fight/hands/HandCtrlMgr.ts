import { SkillTypeEm } from "../../../battle/skill/SkillTypeEm.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import type { SkillDataEntry } from "../../../battle/unit/UnitInitData.ts";
import { E } from "../../../common/E.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DB } from "../../../config/DB.ts";
import { StatType } from "../../../config/StatType.ts";
import { clock } from "../../../engine/Clock.ts";
import { host } from "../../../engine/Host.ts";
import { keyboard } from "../../../engine/keyboard.ts";
import type { Node } from "../../../engine/Node.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { InstanceBattleComp } from "../../../modes/chapter/InstanceBattleComp.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorComps } from "../../../world/actor/ActorComps.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { ActorZOrder, allocZOrder } from "../../../world/actor/drawOrder.ts";
import {
  AnimationSlot,
  BattleUnitSlot,
  BrainSlot,
  FollowSlot,
  InteractorSlot,
  KeyboardCtrlSlot,
  KinematicSlot,
  MainHeroSlot,
  NavigationSlot,
  SpecialbehaviorSlot,
} from "../../../world/actor/slots.ts";
import { Consts, Facing } from "../../../world/Consts.ts";
import { current, isForWalks, isInCity } from "../../../world/current.ts";
import { kMaxJumpCount, LandingMode } from "../../../world/kinematics/states.ts";
import type { TeleportAltar } from "../../../world/objects/places/TeleportAltar.ts";
import { comps } from "../../../world/registry.ts";
import { worldServices } from "../../../world/services.ts";
import { WorldType } from "../../../world/WorldType.ts";
import * as aim from "./aim.ts";
import { CloseUp } from "./CloseUp.ts";
import { NextMove } from "./NextMove.ts";
import { TriggerSkills } from "./party/TriggerSkills.ts";
import { HandMapObjTriggerMgr } from "./prompt/HandMapObjTriggerMgr.ts";
import { slash } from "./slash.ts";

const MAIN_HERO = 1;
const DEGREE = 180 / Math.PI;

/** What keys and touch layouts ask of the hero. The numbers are those of the letter keys. */
export enum KeyBoardEnum {
  MoveLeft = 65,
  MoveRight = 68,
  Jump = 75,
  Dash = 76,
  Fall = 83,
  Transform = 84,
}

/** Abilities that the player wins at altars, as the server keeps them. */
export enum HandControlFuncKeyEm {
  HandControlJumpState = "HandControlJumpState",
  HandControlDushState = "HandControlDushState",
}

type Aim = [facing: Facing, x: number, y: number, speed: number];

/** What others ask of the touch layout that is open. */
export interface HandLayout {
  readonly view: Node | null;
  /** A trigger of the map reveals a part of it. */
  showControl(name: string): void;
  getControl(name: string): Node | undefined;
}

/** Which hero the player steers, and what he makes him do. */
export class HandCtrlMgr {
  private static _inst?: HandCtrlMgr;

  static get inst(): HandCtrlMgr {
    HandCtrlMgr._inst ??= new HandCtrlMgr();
    return HandCtrlMgr._inst;
  }

  /** A touch layout holds its "down". The jump key then drops the hero. */
  isPressDouwn = false;
  /** Where the joystick leads him: -1, 1, or 0 for nowhere. */
  stickWay = 0;
  /** False while he is busy at an altar. */
  isEnableMove = true;
  /** Exit gate that he stands at. */
  gateId = 0;
  layout?: HandLayout;
  /** What he can use and whom he can talk to. */
  readonly handMapObjTriggerMgr = new HandMapObjTriggerMgr(this);
  /** What his companions offer. */
  readonly triggerSkills = new TriggerSkills(() => this.actor);
  private readonly closeUp = new CloseUp((skill, caster) => this.onPlaySkill(skill, caster));
  private readonly nextMove = new NextMove();
  private readonly nextJump = new NextMove();
  private wantedUid = 0;
  private isOn = false;
  /** The player leads his hero, even while the keys are held for a moment. */
  private isLeading = false;
  private actor?: Actor;
  /** Of whoever was steered when the world before went. */
  private lastFacing?: Facing;

  private constructor() {
    worldServices.handCtrl = this;
    host.publish("HandCtrlMgr", this);
    E.on(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, this, this.onHeroDead);
    // Whoever may still be revived falls without the other notice.
    E.on(Rezirevaro.Evt.ACTOR_LIVES_DEAD, this, this.onHeroDead);
    // The world before has gone, and the next one has nobody in it yet.
    E.on(Rezirevaro.Evt.SERVER_INFO_CALL_END, this, this.clearHandlerActor);
  }

  // ---- who is steered

  /** Asks for the main hero when nobody is held. */
  get handlerActor(): Actor | undefined {
    if (!this.actor && this.wantedUid !== MAIN_HERO) this.setHandlerHeroIndex(MAIN_HERO);
    return this.actor;
  }
  get handlerUnit(): Unit | undefined {
    return this.handlerActor?.getComp(BattleUnitSlot)?.unit;
  }

  setHandlerHeroIndex(uid: number, isForced = false) {
    if (!isForced && uid === this.wantedUid) return;
    this.wantedUid = uid;
    this.setHandlerHero();
  }
  changeHandleHeroAndReplace(uid: number) {
    this.setHandlerHeroIndex(uid);
  }

  /** Nothing of a world is kept beyond it. */
  clearHandlerActor() {
    this.lastFacing = this.actor?.facing ?? this.lastFacing;
    this.actor = undefined;
    this.gateId = 0;
    this.isPressDouwn = false;
    this.isEnableMove = true;
    this.handMapObjTriggerMgr.clear();
    this.triggerSkills.clear();
    this.closeUp.end();
    this.nextMove.forget();
    this.nextJump.forget();
  }

  get isCanHandler(): boolean {
    return this.isOn;
  }
  /** Puts the hero under the player's hands, or gives him back to his own mind. */
  set isCanHandler(on: boolean) {
    this.isOn = this.isLeading = on;
    if (on) this.setHandlerHero();
    else if (this.actor) setActorCompState(this.actor, false);
  }

  /** Holds the keys for a short while. The hero's mind stays off. */
  handCtrlSwitches(open: boolean) {
    this.isOn = open;
    this.actor?.enableComp(KeyboardCtrlSlot, open);
  }

  /** Gives the hands to the wanted hero, or to the first who lives. */
  setHandlerHero() {
    const { world } = current;
    const heroes = world?.actors.filter((actor) => actor.type === ActorType.Hero && !actor.dead) ?? [];
    const before = this.actor;
    const wanted = heroes.find(({ typeID }) => typeID === this.wantedUid);
    const isHeld = before && !before.dead && !before.isDestroyed;
    const next = wanted ?? (isHeld ? before : heroes.toSorted((a, b) => a.typeID - b.typeID)[0]);
    // In a duel nobody is steered.
    if (!world || !next || current.type === WorldType.PK) return;
    this.wantedUid = next.typeID;

    // All have their components before anybody hears of the change.
    for (const hero of heroes) if (hero !== next) setActorCompState(hero, false);
    before?.getComp(InteractorSlot)?.enable(false);
    if (next !== before) this.swichHandlerActor(next, before);
    next.getComp(NavigationSlot)?.stop();
    next.getComp(SpecialbehaviorSlot)?.handleSpecialbehavior(false);
    setActorCompState(next, true);
    next.getComp(InteractorSlot)?.enable(true);
    world.lightActor = next;
    if (world.mode?.battleShared) world.mode.battleShared.setFocusActor(next);
    else world.setFocusActor(next);
    if (current.type === WorldType.bossLevel)
      for (const slot of [BrainSlot, NavigationSlot]) next.enableComp(slot, true);
    if (next !== before) E.eventParam(Rezirevaro.Evt.CHANGE_HERO, this, next.typeID);
  }

  /** The new hero takes the old one's place, and his enemies with it. */
  private swichHandlerActor(next: Actor, before?: Actor) {
    this.actor = next;
    // Nobody stands between the player and his own hero
    next.zOrder = allocZOrder(ActorZOrder.MainHero);
    next.setFacing(before?.facing ?? this.lastFacing ?? next.facing);
    if (!before || before.isDestroyed || before.world !== next.world) return;
    const [from, to] = [
      { x: next.x, y: next.y },
      { x: before.x, y: before.y },
    ];
    // A step that belongs to a blow would take him back to where it began.
    for (const one of [before, next]) one.getComp(AnimationSlot)?.handEndRootMotion();
    before.setPositionForce(from.x, from.y);
    next.setPositionForce(to.x, to.y);
    const angle = (Math.atan2(to.y - from.y, to.x - from.x) * DEGREE + 540) % 360;
    before.PlayHeroCellEffects(angle);
    next.PlayHeroCellEffects(angle - 180);
    inheritHatred(next, before);
  }

  /** A light on whom the player leads, when they have come home. */
  playChangeHeroEff() {
    const { actor } = this;
    actor?.world.sfxMgr.playOnceSFX(resPaths.RES_CHANGE_HERO, actor, actor.facing, 1, actor.sfxZOrder);
  }

  private onHeroDead(actor: Actor) {
    if (actor !== this.actor || !current.world?.running) return;
    this.setHandlerHero();
    // Whatever the fallen one was busy at has let go of the player.
    this.isEnableMove = true;
    this.isCanHandler = this.isLeading;
  }

  // ---- movement

  get isWorldPause(): boolean {
    return !current.world || current.world.pause || clock.scale === 0 || clock.paused;
  }
  get inBattle(): boolean {
    return !!current.world?.mode?.battleShared;
  }

  /** A key of a touch layout, each frame while it is held. */
  onKeyDown(key: KeyBoardEnum) {
    if (this.isOn && this.actor && !this.isWorldPause) this.setKeyState(key);
  }

  /** A jump or a dash breaks off what he is at. */
  setKeyState(key: KeyBoardEnum, dash?: Aim) {
    const hero = this.handlerActor;
    if (!hero || !this.isEnableMove || this.isWorldPause) return;
    hero.getComp(NavigationSlot)?.stop();
    const input = (type: ActorInputType) => hero.inputs.getInput(type);
    if (key === KeyBoardEnum.MoveLeft) input(ActorInputType.Move).Move(Facing.Left);
    else if (key === KeyBoardEnum.MoveRight) input(ActorInputType.Move).Move(Facing.Right);
    else if (key === KeyBoardEnum.Fall) {
      this.interrupSkill();
      input(ActorInputType.Fall).Fall();
    } else if (key === KeyBoardEnum.Jump) {
      const kinematic = hero.getComp(KinematicSlot);
      const most = this.handlerUnit?.stat.get(StatType.JUMP_COUNT) || kMaxJumpCount;
      const isFree = () =>
        !kinematic || (!kinematic.dashing && !kinematic.dashSlowDowning && kinematic.jumpCount < most);
      this.nextJump.want(isFree, () => {
        this.interrupSkill();
        input(ActorInputType.Jump).Jump();
      });
    } else if (key === KeyBoardEnum.Dash && hero.getComp(KinematicSlot)?.dashing === false && this.dashWait === 0) {
      this.interrupSkill();
      if (!dash) this.faceHeldWay();
      const [facing, x, y, speed] = dash ?? [hero.facing, hero.x + hero.facing, hero.y, this.dashSpeed];
      input(ActorInputType.Dash).Dash(facing, x, y, speed, false, false, true);
    }
  }

  /** Share of the time until he can dash again that is still to go. */
  get dashWait(): number {
    const coolDown = this.handlerUnit?.stat.get(StatType.DASH_CD) ?? 0;
    const passed = now() - (this.actor?.getComp(KinematicSlot)?.lastDashTime ?? 0);
    return passed < coolDown ? 1 - passed / coolDown : 0;
  }

  private get dashSpeed(): number {
    const stat = this.handlerUnit?.stat;
    const seconds = (stat?.get(StatType.DASH_TIME) ?? 0) / 1000;
    return (seconds && stat!.get(StatType.DASH_DISTANCE) / seconds) || Consts.DashSpeed;
  }

  getHandFuncStateByEm(key: HandControlFuncKeyEm): boolean {
    return clientPlayer()?.set.specialData[key] === "1";
  }
  setHandFuncStateByEm(key: HandControlFuncKeyEm): Promise<unknown> {
    return NetMgr.inst.rpc.player.setSpecialData(key, "1");
  }

  // ---- blows and skills

  getNearestEnemyTarget(): Unit | undefined {
    return this.actor && aim.getNearestEnemyTarget(this.actor);
  }
  getPriorityEnemyTarget4AI(): Unit | undefined {
    return this.actor && aim.getPriorityEnemyTarget4AI(this.actor);
  }
  isHeroBetweenMonster(range?: readonly number[]): boolean {
    return !!this.actor && aim.isHeroBetweenMonster(this.actor, range);
  }

  getCurrNAtkSkillID(): number {
    return this.handlerUnit?.getNAtkSkillID() ?? 0;
  }

  playNormalAttack() {
    const id = this.getCurrNAtkSkillID();
    if (id > 0) this.onPlaySkill(id);
  }

  /** A press that comes too early counts as soon as the hero is free. Skills don't wait for the end of a blow. */
  whenFree(act: () => void, isBlow = false) {
    this.nextMove.want(() => {
      const { unit } = this.actor?.getComp(BattleUnitSlot) ?? {};
      const cast = unit?.skill.getCastingSkill();
      const isLanding = this.actor?.getComp(KinematicSlot)?.landingMode === LandingMode.Fast;
      return !isLanding && (!cast || (!isBlow && cast.cfg.skillType === SkillTypeEm.NormalAtk));
    }, act);
  }

  /**
   * A blow turns to the enemy that the player means, unless some stand on both sides.
   *
   * @param reach whoever is further away isn't meant
   */
  faceEnemy(range: readonly number[], reach = Number.POSITIVE_INFINITY) {
    const hero = this.handlerActor;
    if (!hero || aim.isHeroBetweenMonster(hero, range)) return;
    const enemy = aim.getNearestEnemyTarget(hero);
    if (enemy && Math.abs(enemy.x - hero.x) < reach) hero.faceToPosition(enemy.x);
  }

  /** Whoever holds a way means it, also in the frame in which he presses it and in the middle of a combination. */
  faceHeldWay(): boolean {
    const way = keyboard.isDown(KeyBoardEnum.MoveRight)
      ? 1
      : keyboard.isDown(KeyBoardEnum.MoveLeft)
        ? -1
        : this.stickWay;
    if (way !== 0) this.handlerActor?.setFacing(way);
    return way !== 0;
  }

  /** Answers whether the hero dashes to his target. */
  slashToPlayNormalAttack(stopSlashing = false): boolean {
    const hero = this.handlerActor;
    return !!hero && !this.isWorldPause && slash(hero, stopSlashing, () => this.playNormalAttack());
  }

  onPlaySkill(skillID: number, unit = this.handlerUnit): boolean {
    if (!this.isOn || !unit || this.isWorldPause) return false;
    const actor = unit.data as Actor;
    const kinematic = actor.getComp(KinematicSlot);
    if (kinematic?.landingMode === LandingMode.Fast) return false;
    const isOther = DB.SkillJson.get(skillID)?.skillType !== SkillTypeEm.NormalAtk;
    // Another skill doesn't wait for the end of a blow.
    if (isOther && unit.skill.getCastingSkill()?.cfg.skillType === SkillTypeEm.NormalAtk) unit.skill.cancelCast();
    const level = unit.getNoramlSkillDataByCid(skillID)?.level;
    if (!unit.castSkill(skillID, false, kinematic?.jumping ?? false, level)) return false;
    actor.world.skillNoticeMgr.showNormalSkillNotice(actor, skillID);
    return true;
  }

  /** Drops what the hero is casting and what he was to do next. */
  interrupSkill() {
    this.nextMove.forget();
    this.handlerUnit?.skill.cancelCast();
    this.actor?.getComp(AnimationSlot)?.breakCast();
  }

  get tgSkillInfos() {
    return this.triggerSkills.infos;
  }
  /** False while the camera is on its way to somebody who casts a great skill. */
  get canCastTgSkill(): boolean {
    return !this.closeUp.isWaiting;
  }
  /** Somebody casts a great skill, with all eyes on him. Answers whether he can now. */
  onTriggerSkillShow(caster: Unit, skillID: number): boolean {
    return this.closeUp.begin(caster, skillID);
  }

  getNormalSkillCids(): number[] {
    const skills: readonly SkillDataEntry[] = (this.inBattle && this.handlerUnit?.allSkillData.normalSkillDatas) || [];
    return skills.map(({ id }) => id);
  }

  // ---- what he stands at

  get isShowGateBtn(): boolean {
    const mode = current.world?.mode;
    return mode instanceof InstanceBattleComp && !mode.Fighting && this.gateId > 0;
  }
  get isShowAttakBtn(): boolean {
    return this.inBattle && !isInCity();
  }
  get isShowNPCChatBtn(): boolean {
    return !!this.handlerActor?.getComp(MainHeroSlot)?.isCollisionToNPC;
  }
  get isShowUseTrapBtn(): boolean {
    return !!this.handlerActor?.getComp(InteractorSlot)?.interactable;
  }
  get isShowuseBulidingBtn(): boolean {
    return !!this.handlerActor?.getComp(MainHeroSlot)?.isCollisionToBuilding;
  }

  tryEnterTransport() {
    const mode = current.world?.mode;
    if (mode instanceof InstanceBattleComp && this.gateId) mode.tryEnterTransport(this.gateId);
  }
  /** The player picks the other end of the journey on the map. */
  tryTeleport(altar: TeleportAltar) {
    const { BigMapCtrl } = UI.UICtrlEnum;
    const altars = current.world?.teleportAltarMgr;
    altars?.clearRecordPortAltars();
    altars?.setRecordTeleportAltar(altar);
    openScreen(BigMapCtrl);
  }
  triggerNPCChat() {
    this.actor?.getComp(MainHeroSlot)?.triggerNpcChat();
  }
  triggerUseTrap() {
    this.actor?.getComp(InteractorSlot)?.interact();
    if (this.actor) E.eventParam(Rezirevaro.Evt.TRIGGER_USE_TRAP, this, this.actor);
  }
  triggerUseBuilding() {
    const building = this.actor?.getComp(MainHeroSlot)?.getCurrBuilding();
    const jump = building && DB.MonsterJson.get(building.typeID)?.interfaceEject;
    if (jump) E.event(FunJump.Evt.FUNCTION_JUMP, this, [[jump]]);
  }
}

/** A steered hero listens to the player, all others to their own minds. */
function setActorCompState(actor: Actor, isSteered: boolean) {
  const { KeyboardCtrl } = ActorComps;
  const keys = !actor.getComp(KeyboardCtrlSlot) && comps[KeyboardCtrl]?.(actor);
  if (isSteered && keys) actor.addComp(KeyboardCtrl, keys);
  // Whoever is just jumping over a gap thinks again on the other side.
  actor.enableComp(BrainSlot, !isSteered && !actor.getComp(SpecialbehaviorSlot)?.behavioring);
  actor.enableComp(NavigationSlot, !isSteered || isForWalks());
  actor.enableComp(MainHeroSlot, isSteered);
  actor.enableComp(FollowSlot, !isSteered);
  actor.enableComp(KeyboardCtrlSlot, isSteered);
}

function inheritHatred(next: Actor, before: Actor) {
  const [unit, old] = [next, before].map((actor) => actor.getComp(BattleUnitSlot)?.unit);
  if (!unit || !old) return;
  const ids: number[] = [];
  old.hatred.getMostHateTargetIDs(ids);
  const enemies = ids.flatMap((id) => unit.bf.getUnit(id) ?? []);
  if (enemies.length === 0) unit.hatred.clear();
  for (const enemy of enemies) unit.hatred.add(enemy);
  unit.setTarget(old.target);
}
