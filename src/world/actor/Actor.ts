import type { BattleActor } from "../../battle/BattleActor.ts";
import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { Unit as UnitNames } from "../../common/names/Unit.ts";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { StatType } from "../../config/StatType.ts";
import type { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { Consts, Facing } from "../Consts.ts";
import { StandingActor } from "../kinematics/StandingActor.ts";
import { createColliderFromSK, updateCompositeColliderFromSK } from "../kinematics/skeletonBody.ts";
import { MoveAttrMode } from "../kinematics/states.ts";
import type { Level } from "../level/Level.ts";
import { ActorLook } from "../look/ActorLook.ts";
import { scaleOf } from "../look/scaleOf.ts";
import type { SpawnPoint } from "../map/records.ts";
import type { TrapLogic } from "../offers.ts";
import type { World } from "../World.ts";
import { ActorEvents } from "./ActorEvents.ts";
import { ActorInputType } from "./ActorInput.ts";
import { ActorInputs } from "./ActorInputs.ts";
import { ActorSpawnType } from "./ActorSpawnType.ts";
import { ActorStageType } from "./ActorStageType.ts";
import { ActorType } from "./ActorType.ts";
import { catchUp } from "./catchUp.ts";
import type { ActorZOrder } from "./drawOrder.ts";
import { allocZOrder, zOrderOf } from "./drawOrder.ts";
import { fitBetweenPlatforms } from "./fitBetweenPlatforms.ts";
import { AreaLimitSlot, BattleUnitSlot, BrainSlot, KinematicSlot, SummonerSlot } from "./slots.ts";
import { takeForcedPath } from "./takeForcedPath.ts";

const { subType } = UnitNames;
const FROM_TABLE: ReadonlySet<ActorType> = new Set([ActorType.Monster, ActorType.NPC, ActorType.Building]);

/** Everybody and everything that moves in a world. What it does lies in its components, how it looks in its `look`. */
export class Actor extends StandingActor implements BattleActor {
  /** Size that it was made with, before any scale. */
  readonly fixWidth: number;
  readonly fixHeight: number;
  readonly look: ActorLook;
  readonly inputs = new ActorInputs();

  dead = false;
  spawnType = ActorSpawnType.Spawned;
  /** Lies in wait. */
  isDormancy = false;
  /** Cheers as soon as it stands still. */
  hasWon = false;
  /** Without it the actor goes as soon as it is dead. */
  canPlayDieAnim = true;
  /** It goes with a puff. */
  isShowDieEff = true;
  /** Part of the scenery: never hated, and no buff sticks to it. */
  readonly isWood: boolean = false;
  /** Others may walk through it at full speed. */
  noCollisionSlow = false;
  /** Its body follows its skeleton. */
  useColliderFromSK = false;
  /** Some casts keep the actor from turning towards anybody. */
  actorStageType = ActorStageType.NormalStage;
  /** Follows the hero whom the player leads, and is fetched when it falls behind. */
  isFollowLead = false;

  arriveRadius: number = Consts.ArriveEpsilon;
  /** Divides the way and the time of knocks. */
  mass = 1;
  moveAttrMode = MoveAttrMode.Normal;

  /** Global id of the point where it appeared. */
  spawnerId?: number = undefined;
  /** Rule by which an NPC is there or not. */
  npcVisibleId?: number = undefined;
  /** Whether name and health are to be seen, once there is a bar to show them. */
  isNameHpVis?: [name: boolean, health: boolean] = undefined;
  /** Of the monsters of a secret world. */
  monsterType?: number = undefined;
  areaID?: number = undefined;
  /** Owner of another player's ship. */
  pid?: number = undefined;
  /** What a trap does. */
  data?: TrapLogic = undefined;

  /** Passes that a looping cast is to make. */
  loopCount = 0;
  lastCastID = 0;
  lastCastAnim = "";
  isLastCastNAtk = false;

  /** Way of the last frame. */
  dx = 0;
  dy = 0;

  private _visible = true;
  private ownSpeed: number = Consts.MoveSpeed;
  private _zOrder = 0;
  private specialZOrder?: ActorZOrder = undefined;
  private isFacingLocked = false;
  private isEndRequested = false;
  private isEndConfirmed = false;
  private isGone = false;

  constructor(
    readonly world: World,
    readonly type: ActorType,
    /** Uid of a hero, table id of all others. */
    readonly typeID: number,
    width: number,
    height: number,
  ) {
    super(width, height);
    this.fixWidth = width;
    this.fixHeight = height;
    if (this.row?.subType === subType.FIXED_MONSTER_NO_TARGET) {
      this.isWood = true;
      this.isShowDieEff = false;
    }
    this.look = new ActorLook(this);
    world._addActor(this);
  }

  /** To be called once it has its components and its `spawnerId`, before its skin. */
  init() {
    const { look, row, spawner } = this;
    this.zOrder = allocZOrder(this.specialZOrder ?? zOrderOf(this));
    look.scale = scaleOf(this.type, this.typeID, spawner?.scale);
    look.isUnderGround = row?.subType === subType.UNDERGROUND_MONSTER;
    look.isFreeDom = row?.subType === subType.FREEDOM_MONSTER;
    this.noCollisionSlow = Boolean(row?.noCollisionSlow);
  }

  private get row(): Row<"monster"> | undefined {
    return FROM_TABLE.has(this.type) ? DB.MonsterJson.get(this.typeID) : undefined;
  }
  get level(): Level {
    return this.world.level;
  }
  get spawner(): SpawnPoint | undefined {
    const { spawnerId } = this;
    return spawnerId === undefined ? undefined : this.world.records.spawnPoints.find(({ id }) => id === spawnerId);
  }
  get alive(): boolean {
    return !this.dead;
  }
  /** Pixels per second, as its battle unit has it. */
  get speedAttr(): number {
    const unit = this.type === ActorType.Pet ? undefined : this.getComp(BattleUnitSlot)?.unit;
    return unit ? unit.stat.get(StatType.MOVE_SPEED) : this.ownSpeed;
  }
  set speedAttr(speed: number) {
    this.ownSpeed = speed;
  }

  // ---- look

  get skeleton(): Skeleton | undefined {
    return this.look.skeleton;
  }
  /** Carries the skeleton, its feet at (0, 0). */
  get skeletonBody(): Node {
    return this.look.body;
  }
  get skinCFG(): Row<"skin"> | undefined {
    return this.look.skinCFG;
  }
  get scale(): number {
    return this.look.scale;
  }

  get visible(): boolean {
    return this._visible;
  }
  set visible(visible: boolean) {
    this._visible = visible;
    this.look.showOrHide();
    E.eventParam(Rezirevaro.Evt.ACTOR_VISIBLE, this, this, visible);
  }

  loadSkin(skinID: number, hide = false, isTransform = false) {
    this.look.loadSkin(skinID, hide, isTransform);
  }
  playActorEffect(url: string) {
    this.look.playActorEffect(url);
  }
  PlayHeroCellEffects(angle: number) {
    this.look.PlayHeroCellEffects(angle);
  }
  /** Plays a skill effect once on its body, (x, y) away from its feet. */
  playEffect(name: string, x: number, y: number) {
    const place = { x: this.x + x, y: this.y + y };
    const url = resPaths.RES_SKILL_EFFECT_PATH + name;
    this.world.sfxMgr.playOnceSFX(url, place, this.facing, this.scale, this.sfxZOrder);
  }

  /** Who is drawn later lies in front. There is room for two effects before the next of its kind. */
  get zOrder(): number {
    return this._zOrder;
  }
  set zOrder(zOrder: number) {
    this._zOrder = this.look.body.zIndex = zOrder;
  }
  get sfxZOrder(): number {
    return this._zOrder + 1;
  }
  get topSFXZOrder(): number {
    return this._zOrder + 2;
  }
  /** Before `init` it takes the place of this kind among the others, afterwards one behind all of them. */
  setSpecialZOrder(kind: ActorZOrder) {
    this.specialZOrder = kind;
    this.look.body.zIndex = kind;
  }

  // ---- size and body

  setScale(scale: number) {
    this.look.scale = scale;
    this.width = this.fixWidth * scale;
    this.height = this.fixHeight * scale;
    this.look.place();
  }

  changeBody(scale: number) {
    const { tag } = this.body;
    this.setScale(scale);
    this.initBody(this.width, this.height);
    this.body.tag = tag;
  }

  initBodyFromSkeleton() {
    const { skeleton, look, facing, body } = this;
    if (!skeleton) return;
    const next = createColliderFromSK(skeleton, look.basename, facing, look.scale);
    next.tag = body.tag;
    next.data = this;
    this.body = next;
    this.setPosition(this.x, this.y);
  }

  /** Fills the rectangle that its spawner draws on the map, and stands there for good. */
  setBodyByDefaultRect() {
    const rect = this.getComp(AreaLimitSlot)?.spawner?.defaultBodyRect;
    if (!rect) return;
    this.setBox(rect.width, rect.height, 0, 0);
    this.enableComp(KinematicSlot, false);
  }

  // ---- facing

  setFacing(facing: Facing) {
    if (!this.isFacingLocked) this._facing = facing;
  }

  /** @param lockInFrame nothing else turns it in this frame */
  faceToPosition(x: number, lockInFrame = false) {
    if (this.isFacingLocked || this.actorStageType === ActorStageType.ReleaseSkillNoFace) return;
    if (x !== this.x) this._facing = x > this.x ? Facing.Right : Facing.Left;
    this.isFacingLocked = lockInFrame;
  }

  faceTo(target: { readonly x: number }, lockInFrame = false) {
    this.faceToPosition(target.x, lockInFrame);
  }

  // ---- a frame

  update(dt: number) {
    const { look } = this;
    if (!look.wake()) return;
    this.followCarrier();
    if (this.useColliderFromSK && look.skeleton) {
      updateCompositeColliderFromSK(look.skeleton, look.basename, this.body, this.facing, look.scale);
    }
    this.updateComps(dt);
    if (this.type === ActorType.Hero) takeForcedPath(this);
    this.updateCollisionPass();
    if (this.type === ActorType.Hero) fitBetweenPlatforms(this);
    look.place();
    look.tremble(dt);
    this.dx = this.x - this.prevX!;
    this.dy = this.y - this.prevY!;
    this.rememberPlace();
    this.turnEvents();
    this.isFacingLocked = false;
    if (this.isFollowLead && this.alive) catchUp(this);
  }

  /** Shows the cast from its next turn on. */
  addCastEvent(castID: number, name: string, isNAtk: boolean, loopCount = 0) {
    this.addEvent(ActorEvents.Cast);
    this.lastCastID = castID;
    this.lastCastAnim = name;
    this.isLastCastNAtk = isNAtk;
    this.loopCount ||= loopCount;
  }

  // ---- what its battle unit asks of it

  isBattling(): boolean {
    return this.isCompEnable(BattleUnitSlot);
  }
  toNoneState() {
    this.getComp(KinematicSlot)?.toNoneState();
  }
  suck(x: number, y: number, speed: number, isThrough: boolean) {
    this.inputs.getInput(ActorInputType.Suck).Suck(x, y, speed, isThrough);
  }
  dash(facing: Facing, x: number, y: number, speed: number) {
    this.inputs.getInput(ActorInputType.Dash).Dash(facing, x, y, speed);
  }
  transform(id: number) {
    this.inputs.getInput(ActorInputType.Transform).Transform(id);
  }
  setCanDash(on: boolean) {
    const kinematic = this.getComp(KinematicSlot);
    if (kinematic) kinematic.isCanDash = on;
  }
  setCanJump(on: boolean) {
    const kinematic = this.getComp(KinematicSlot);
    if (kinematic) kinematic.isCanJump = on;
  }
  markExpired() {
    const summoned = this.getComp(SummonerSlot);
    if (summoned) summoned.isMurderSelf = true;
  }

  // ---- life and death

  /** The hero in the player's hand has no mind of his own. */
  setLiveAndBrainState(on: boolean) {
    this.dead = !on;
    const isLed = this.type === ActorType.Hero && this.world.mode?.battleShared?.focusHero === this;
    this.enableComp(BrainSlot, on && !isLed);
    if (this.type === ActorType.Hero) E.eventParam(Rezirevaro.Evt.ACTOR_LIVES_DEAD, this, this);
  }

  resurgence() {
    this.isEndRequested = this.isEndConfirmed = false;
    this.setLiveAndBrainState(true);
    if (!this.world.actors.includes(this)) this.world._addActor(this);
  }

  /** The end is asked for by the fight and confirmed by whoever shows the death. */
  requestDestroy() {
    this.isEndRequested = true;
  }
  comfirmDestroy() {
    this.isEndConfirmed = true;
  }
  get isRequestDestroy(): boolean {
    return this.isEndRequested;
  }
  get canDestroy(): boolean {
    return this.isEndRequested && this.isEndConfirmed;
  }
  get isDestroyed(): boolean {
    return this.isGone;
  }

  destroy() {
    if (this.isGone) return;
    this.isGone = true;
    this.destroyComps();
    this.look.destroy();
  }
}
