import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { clock } from "../../engine/Clock.ts";
import { ease } from "../../engine/ease.ts";
import { host } from "../../engine/Host.ts";
import { Node } from "../../engine/Node.ts";
import { film } from "../../engine/pace.ts";
import { stage } from "../../engine/Stage.ts";
import { stopTweens, tween } from "../../engine/Tween.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorInputType } from "../../world/actor/ActorInput.ts";
import { ActorType, HabitType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot, NavigationSlot } from "../../world/actor/slots.ts";
import { CameraType } from "../../world/CameraType.ts";
import { CameraMgr } from "../../world/camera/CameraMgr.ts";
import { current } from "../../world/current.ts";
import type { XY } from "../../world/level/Ground.ts";
import { FindPlatformDir } from "../../world/level/Ground.ts";
import { makeGlobalID } from "../../world/level/mapObjects.ts";
import type { Platform } from "../../world/level/Platform.ts";
import { worldServices } from "../../world/services.ts";
import { ActorChatterComp } from "../../world/signs/ActorChatterComp.ts";
import { WorldLayerType } from "../../world/WorldType.ts";
import { CurveMove, curvePoints } from "./CurveMove.ts";
import type { StoryCommand, StoryTimeline } from "./commands.ts";
import { isNumber, StoryCMDTypeEnum } from "./commands.ts";
import { StagedActions } from "./StagedActions.ts";
import { pointsOf, StoryCMDEffMoveInfo } from "./StoryCMDEffMoveInfo.ts";

/** A point of a story lies on the ground below it, or so many rows above. */
const ROWS_ABOVE = 3;
/** The hero is seen below the middle by this share of the view. */
const LOOK_ABOVE = 0.2;

/** What isn't named here only keeps the scene going until its frame. */
const handlers: Partial<Record<StoryCMDTypeEnum, Extract<keyof StoryCMDMgr, `exeCMD${string}`>>> = {
  [StoryCMDTypeEnum.TurnAround]: "exeCMDTurnAround",
  [StoryCMDTypeEnum.Action]: "exeCMDAction",
  [StoryCMDTypeEnum.PopoChatter]: "exeCMDPopoChatter",
  [StoryCMDTypeEnum.Move]: "exeCMDMove",
  [StoryCMDTypeEnum.ShowEff]: "exeCMDShowEff",
  [StoryCMDTypeEnum.ShakeScreen]: "exeCMDShakeScreen",
  [StoryCMDTypeEnum.CameraMove]: "exeCMDCameraMove",
  [StoryCMDTypeEnum.ActorGoDie]: "exeCMDActorGoDie",
  [StoryCMDTypeEnum.Visible]: "exeCMDVisible",
  [StoryCMDTypeEnum.FlushScene]: "exeCMDFlushScene",
  [StoryCMDTypeEnum.HpBarNameVis]: "exeCMDHpBarNameVis",
  [StoryCMDTypeEnum.PlaySound]: "exeCMDPlaySound",
};

/** Where a camera that follows nobody was before the story. */
type FreeCamera = Parameters<CameraMgr["setNoFocusData"]>;

/** How the actors look at the end counts even if nobody has seen the way there. */
const LASTING = [StoryCMDTypeEnum.Visible, StoryCMDTypeEnum.HpBarNameVis];

/**
 * Plays staged scenes on the actors of the running world, one at a time. Meanwhile the fight stands still and nobody is
 * steered.
 */
export class StoryCMDMgr {
  protected static _ins?: StoryCMDMgr;
  static get ins(): StoryCMDMgr {
    StoryCMDMgr._ins ??= new StoryCMDMgr();
    return StoryCMDMgr._ins;
  }

  isPlay = false;
  /** Actors walk during a scene, although their world is held. */
  get movesActors(): boolean {
    return this.isPlay;
  }
  /** The camera's present way. */
  _cameraMoveCMD?: StoryCommand = undefined;

  private _storyDatas?: StoryTimeline = undefined;
  /** Seconds. */
  private _curPlayTime = 0;
  private _eachFrameDur = 0;
  private _mapIndex = 0;
  private _isResetFocus = false;
  private _NoneFocusData?: FreeCamera = undefined;
  /** Running effects by file. */
  private readonly _showEffDic = new Map<string, StoryCMDEffMoveInfo>();
  private readonly _bezierActorDataDic = new Map<number, CurveMove>();
  /** They go back to following the player's hero. */
  private readonly _changeFollowActors = new Set<Actor>();
  private readonly _flushSceneMask = new Node();
  /** Flashes cover what lies in here. */
  protected flashLayer: Node = stage;
  private readonly actions = new StagedActions();
  private release?: () => void = undefined;

  constructor() {
    worldServices.story = this;
    host.publish("storyCMD", this);
    clock.everyFrame(this, this.tick);
  }

  /** Asks anew each time, since the story editor puts its own step in place. */
  private tick() {
    this.showStoryPlot();
  }

  // ---- from beginning to end

  /** A scene has just been given and not yet begun to move. */
  get isStartPlay(): boolean {
    return !!this._storyDatas && this._curPlayTime === 0;
  }

  setStoryDataByStr(text: string, mapIndex: number) {
    if (text) this.setStoryData(JSON.parse(text), mapIndex);
  }

  /** Plays a copy of the scene, in place of the one before. */
  setStoryData(timeline: StoryTimeline, mapIndex: number) {
    this._storyDatas = structuredClone(timeline);
    this.fetchEffects();
    this._curPlayTime = 0;
    this._eachFrameDur = 1 / (timeline.FrameRate || 24);
    this._mapIndex = mapIndex;
    this.isPlay = film.isRunning = true;
    this.release ??= current.world?.hold();
    if (worldServices.handCtrl) worldServices.handCtrl.isCanHandler = false;
    this._cameraMoveCMD = undefined;
    this._isResetFocus = false;
    const { camera, targetX, targetY, specialFollowSpeed, specialScale } = CameraMgr.inst;
    if (camera.cameraType === CameraType.NoFocus) {
      this._NoneFocusData = [targetX, targetY, specialFollowSpeed, specialScale];
    }
  }

  private get commands(): StoryCommand[] {
    return Object.values(this._storyDatas?.Datas ?? {}).flatMap((list) => list?.filter((each) => each !== null) ?? []);
  }

  /** So that they are there when their time comes. */
  private fetchEffects() {
    for (const { CMDType, EffectUrl } of this.commands) {
      if (CMDType === StoryCMDTypeEnum.ShowEff && EffectUrl) void current.world?.templetCache.load(EffectUrl);
    }
  }

  /** The frame that the scene has come to. */
  get curFrame(): number {
    return Math.floor(this._curPlayTime / this._eachFrameDur);
  }

  /** Each frame. What has been set in motion goes on after its scene. */
  showStoryPlot() {
    this.updataEvent();
    const { _storyDatas } = this;
    if (!_storyDatas) return;
    this._curPlayTime += clock.delta / 1000;
    const frame = this.curFrame;
    let isOver = true;
    // Whole numbers as keys come in their order.
    for (const commands of Object.values(_storyDatas.Datas)) {
      if (!commands?.length) continue;
      isOver = false;
      for (let i = commands.length - 1; i >= 0; i--) {
        const command = commands[i];
        if (command && command.FrameIndex > frame) continue;
        commands.splice(i, 1);
        if (command) this.run(command);
        // A command may have ended the scene or begun another.
        if (this._storyDatas !== _storyDatas) return;
      }
    }
    if (isOver) this.end();
  }

  /** One failing command must not hold up the others, and with them the game. */
  private run(command: StoryCommand) {
    try {
      const handler = handlers[command.CMDType];
      if (handler) this[handler](command);
    } catch (error) {
      console.error(`A story can't do ${StoryCMDTypeEnum[command.CMDType]}:`, error);
    }
  }

  private end() {
    const { camera } = CameraMgr.inst;
    const isTale = current.request?.levelDirector?.chapterCFG?.isTale;
    if (this._isResetFocus && !isTale && camera.cameraType !== CameraType.FixedFocus) {
      if (this._NoneFocusData) CameraMgr.inst.setNoFocusData(...this._NoneFocusData);
      else camera.cameraType = CameraType.HeroFocus;
    }
    current.world?.resetScale();
    this.letGo();
    this.revertActorFollowState();
    this.actions.release(false);
  }

  /** Stops everything at once. Also to be called when nothing plays: whoever waits for a scene is set free. */
  destroy() {
    const { commands, _storyDatas } = this;
    if (!_storyDatas && current.world) current.world.pause = false;
    for (const effect of this._showEffDic.values()) effect.destroy();
    this._showEffDic.clear();
    this.letGo();
    stopTweens(this._flushSceneMask);
    this._flushSceneMask.removeFromParent();
    this.revertActorFollowState();
    this._changeFollowActors.clear();
    this.actions.release(true);
    for (const curve of this._bezierActorDataDic.values()) curve.end();
    this._bezierActorDataDic.clear();
    for (const command of commands) {
      if (LASTING.includes(command.CMDType)) this.run({ ...command, Duration: 0 });
    }
    E.event(UI.Evt.MAIN_UI_SET_VISIBLE, this, [true]);
  }

  /** Gives back fight and hands. */
  private letGo() {
    this._storyDatas = undefined;
    this._cameraMoveCMD = undefined;
    this._NoneFocusData = undefined;
    this._isResetFocus = false;
    this.isPlay = film.isRunning = false;
    this.release?.();
    this.release = undefined;
    if (worldServices.handCtrl) worldServices.handCtrl.isCanHandler = true;
  }

  private revertActorFollowState() {
    for (const actor of this._changeFollowActors) if (actor.alive) actor.isFollowLead = true;
  }

  // ---- who and where

  /** Whom a command is about: the player's hero, one of those from a certain point, or else somebody by his ids. */
  getHandlerActor({ ActorType: type, ActorId, Tid, SpawnerId, SpawnerIndex }: StoryCommand): Actor | undefined {
    const { world } = current;
    if (type === ActorType.Hero) {
      return (worldServices.handCtrl?.handlerActor ?? world?.mode?.battleShared?.bf.getMainUnit()?.data) as
        | Actor
        | undefined;
    }
    const actors = world?.actors ?? [];
    if (isNumber(SpawnerId)) {
      const spawner = makeGlobalID(this._mapIndex, SpawnerId);
      return actors.filter((actor) => actor?.spawnerId === spawner)[SpawnerIndex ?? 0];
    }
    return actors.find((actor) => {
      const unit = actor?.getComp(BattleUnitSlot)?.unit;
      return unit?.tid === Tid || (actor?.typeID === ActorId && actor.type === type);
    });
  }

  checkAllActorAlive(): boolean {
    return !!this._storyDatas && this.commands.every((command) => this.getHandlerActor(command));
  }

  /** From the map to the world, in place. */
  getTargetPos<T extends XY>(point: T): T {
    const map = current.world?.level.mapOfIndex(this._mapIndex);
    point.x += map?.x ?? 0;
    point.y += map?.y ?? 0;
    return point;
  }

  getPlatformByPos({ x, y }: XY): Platform | undefined {
    const level = current.world?.level;
    return level?.getLandPlatform(x, y) ?? level?.findPlatformVertical(x, y, FindPlatformDir.Up, ROWS_ABOVE);
  }

  // ---- what they do

  exeCMDTurnAround(command: StoryCommand) {
    if (command.Facing) this.getHandlerActor(command)?.setFacing(command.Facing);
  }

  exeCMDAction(command: StoryCommand) {
    const actor = this.getHandlerActor(command);
    if (actor && command.Action) void this.actions.play(actor, command.Action, !!command.BoolParam);
  }

  exeCMDPopoChatter(command: StoryCommand) {
    const chatter = this.getHandlerActor(command)?.getComp(ActorChatterComp);
    if (!chatter) return;
    chatter.duraTime = command.ChatDuraTime ?? ActorChatterComp.defaultTime;
    chatter.showChatterByPlot({
      content: command.ChatContent,
      contentBg: command.ChatContentBg,
      expEffUrl: command.EffectUrl,
      offsetX: command.CommonOffX ?? 0,
      offsetY: command.CommonOffY ?? 0,
    });
  }

  exeCMDMove(command: StoryCommand) {
    const actor = this.getHandlerActor(command);
    if (!actor) return;
    if (actor.isFollowLead) this._changeFollowActors.add(actor);
    actor.isFollowLead = false;
    const { TargetX: x, TargetY: y } = command;
    if (!isNumber(x) || !isNumber(y)) return;
    const target = this.getTargetPos({ x, y });
    if (command.BoolParam2) this.moveAlongCurve(actor, command, target);
    else this.moveTo(actor, target, !!command.BoolParam);
  }

  private moveTo(actor: Actor, target: XY, isAtOnce: boolean) {
    actor.enableComp(NavigationSlot, true);
    const { inputs } = actor;
    if (isAtOnce) actor.setPositionForce(target.x, target.y);
    else if (actor.habit === HabitType.Flying) {
      inputs.getInput(ActorInputType.FlyNavigation).FlyNavigation(target.x, target.y);
    } else inputs.getInput(ActorInputType.Navigation).Navigation(this.getPlatformByPos(target), target.x);
  }

  private moveAlongCurve(actor: Actor, command: StoryCommand, end: XY) {
    const { StartX, StartY, NumParam, NumParam2, Duration, Tid } = command;
    if (!isNumber(NumParam) || !isNumber(NumParam2) || !isNumber(Duration)) return;
    const hasStart = isNumber(StartX) && isNumber(StartY);
    const start = hasStart ? this.getTargetPos({ x: StartX, y: StartY }) : { x: actor.x, y: actor.y };
    const control = this.getTargetPos({ x: NumParam, y: NumParam2 });
    this._bezierActorDataDic.get(Tid)?.end();
    const points = curvePoints(start, control, end, Duration);
    this._bezierActorDataDic.set(Tid, new CurveMove(actor, points, Duration, !!command.BoolParam3));
  }

  exeCMDShowEff(command: StoryCommand) {
    const { EffectUrl: url } = command;
    const points = pointsOf(command).map((point) => this.getTargetPos(point));
    if (!url || points.length === 0) return;
    let effect = this._showEffDic.get(url);
    if (!effect) {
      effect = new StoryCMDEffMoveInfo();
      this._showEffDic.set(url, effect);
      void this.loadEffect(url, effect);
    }
    effect.begin(command, points);
  }

  private async loadEffect(url: string, effect: StoryCMDEffMoveInfo) {
    const { world } = current;
    const template = await world?.templetCache.load(url);
    if (!world?.running || this._showEffDic.get(url) !== effect) return;
    if (!template) {
      this._showEffDic.delete(url);
      return;
    }
    // Whoever speaks is read over it.
    const words = world.root.getChildIndex(world.getRoot(WorldLayerType.Expression));
    effect.show(world.root.addChildAt(template.build(), words), () => this.removeOneEff(url));
  }

  exeCMDShakeScreen(command: StoryCommand) {
    if (!this.getHandlerActor(command)) return;
    const { ShakeOffX, ShakeOffY, ShakeShaky, ShakeFadeSpeed, ShakeFrequency } = command;
    const offsets = [ShakeOffX ?? 0, ShakeOffY ?? 0] as const;
    // One that doesn't fade would never end.
    const fadeSpeed = ShakeFadeSpeed || 1;
    current.world?.camera.addShakyCamera(...offsets, ShakeShaky ?? 0, fadeSpeed, ShakeFrequency ?? 0);
  }

  exeCMDCameraMove(command: StoryCommand) {
    this._cameraMoveCMD = command;
    this._isResetFocus = true;
  }

  exeCMDActorGoDie(command: StoryCommand) {
    const actor = this.getHandlerActor(command);
    if (!actor) return;
    actor.isShowDieEff = !!command.AutoDestroy;
    this.fade([actor.skeletonBody], 0, command.Duration, () => this.kill(actor));
  }

  protected kill(actor: Actor) {
    const unit = actor.getComp(BattleUnitSlot)?.unit;
    // His own animation tells when his body may go.
    this.actions.free(actor);
    if (unit) unit.onDead(unit);
    else actor.world.destroyActor(actor);
  }

  exeCMDVisible(command: StoryCommand) {
    const actor = this.getHandlerActor(command);
    if (!actor) return;
    const bar = actor.world.actorTopBarMgr.isExistenceEntries(actor);
    this.fade(bar ? [actor.skeletonBody, bar] : [actor.skeletonBody], command.Alpha ?? 1, command.Duration);
  }

  /** Takes the place of any fade before, and of the death at its end. */
  private fade(nodes: readonly Node[], alpha: number, ms?: number | null, done?: () => void) {
    for (const node of nodes) {
      stopTweens(node);
      if (ms && ms > 0) tween(node, { alpha }, ms, { ease: ease.circIn, done });
      else {
        node.alpha = alpha;
        done?.();
      }
    }
  }

  exeCMDFlushScene(command: StoryCommand) {
    const { world } = current;
    if (!world || !this.getHandlerActor(command)) return;
    const { _flushSceneMask: mask } = this;
    const { Color = "#000000", Alpha, Alpha2, Duration, Duration2 } = command;
    const { root } = world;
    const toLayer = ({ x, y }: XY) => this.flashLayer.fromStage(x, y);
    const from = toLayer(root.toStage(0, 0));
    const to = toLayer(root.toStage(root.width, root.height));
    stopTweens(mask);
    mask.draw.clear().rect(from.x, from.y, to.x - from.x, to.y - from.y, Color);
    mask.alpha = Alpha ?? 1;
    this.flashLayer.addChild(mask);
    const last = { alpha: Alpha2 ?? 0 };
    const stay = () => tween(mask, last, Duration2 ?? 0, { done: () => mask.removeFromParent() });
    tween(mask, last, Duration ?? 0, { ease: ease.circIn, done: stay });
  }

  exeCMDHpBarNameVis(command: StoryCommand) {
    const actor = this.getHandlerActor(command);
    if (!actor) return;
    const [health, name, hair] = [!command.BoolParam, !command.BoolParam2, !command.BoolParam3];
    const bar = actor.world.actorTopBarMgr.isExistenceEntries(actor);
    if (actor.type === ActorType.NPC) actor.look.namesVisible = name;
    else if (bar) {
      bar.setNameAndHpParam(health, name);
      if (actor.look.hairParticle) actor.look.hairParticle.visible = hair;
    } else actor.isNameHpVis = [name, health];
  }

  exeCMDPlaySound(command: StoryCommand) {
    if (this.getHandlerActor(command)) E.eventParam(Evt.SOUND_PLAY, this, command.NumParam ?? 0);
  }

  // ---- what goes on for a while

  private updataEvent() {
    this.updateEffMove(clock.delta);
    this.updateCameraMove();
    this.updateMoveBezier(clock.delta);
  }

  private updateEffMove(ms: number) {
    for (const [url, effect] of this._showEffDic) if (effect.update(ms)) this.removeOneEff(url);
  }

  private removeOneEff(url: string) {
    this._showEffDic.get(url)?.destroy();
    this._showEffDic.delete(url);
  }

  /** Aims the camera anew until it is there. */
  private updateCameraMove() {
    const { _cameraMoveCMD: command } = this;
    if (!command) return;
    const { camera } = CameraMgr.inst;
    const at = this.getCameraTarget(command);
    if (!at || (Math.ceil(camera.x) === at.x && Math.ceil(camera.y) === at.y)) {
      this._cameraMoveCMD = undefined;
      return;
    }
    // A view without a size would show nothing until the next world.
    CameraMgr.inst.setNoFocusData(at.x, at.y, command.CameraSpeed ?? 1, command.CameraScale || 1);
    camera.cameraType = CameraType.NoFocus;
  }

  /** Without a point of its own it is the hero, who is seen below the middle. */
  private getCameraTarget({ TargetX: x, TargetY: y }: StoryCommand): XY | undefined {
    if (isNumber(x) && isNumber(y)) return this.getTargetPos({ x, y });
    const hero = current.world?.getMainHeroActor();
    return hero && { x: hero.x, y: hero.y - LOOK_ABOVE * CameraMgr.inst.camera.stageWorldHeight };
  }

  private updateMoveBezier(ms: number) {
    for (const [id, curve] of this._bezierActorDataDic) if (!curve.update(ms)) this._bezierActorDataDic.delete(id);
  }
}
