/*
 * Runs one usable object of the map, from loading its skeleton to paying out its reward. A row of
 * DB.AltarJson decides its look, its animations and the way it is used. While the hero stands in
 * its box, update() offers the button. A press or a blow goes through press(), which asks the
 * server, to work(), which plays the opening or the next step, until end() finishes the altar.
 * These paths share isBusy, isHeld and the shrinking list of steps, and since they wait in
 * between, the state can change before they go on.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { HandCtrlTriggerType, InteractiveTypeEm } from "../../../common/names/Rezirevaro.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DB, Lang } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import type { Label } from "../../../engine/skeleton/SkeletonFile.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { Body } from "../../collision/Body.ts";
import type { Platform } from "../../level/Platform.ts";
import type { RelicAltarPoint } from "../../map/records.ts";
import { worldServices } from "../../services.ts";
import type { World } from "../../World.ts";
import { HandObject } from "../HandObject.ts";
import { playToEnd } from "../playToEnd.ts";
import { placeOf, stageOf } from "../stage.ts";
import { AltarFuncTypeEm } from "./AltarFuncTypeEm.ts";
import { AltarInteractorEm } from "./AltarInteractorEm.ts";
import type { AltarMgr } from "./AltarMgr.ts";
import { giveGift, hasGift, openFunction } from "./gifts.ts";
import { IceMaker } from "./IceMaker.ts";
import { ProgressBar } from "./ProgressBar.ts";
import { PushedBox } from "./PushedBox.ts";

const { None, EnterArea, PushBtn, PushUpBtn, PushBox } = AltarInteractorEm;

const ICE_MAKER = 1;
/** It can be used again and again. */
const REPEATABLE = -1;
/** A blocking altar is a little narrower than the box in which it is used, so that heroes reach it. */
const BLOCK_WIDTH = 0.96;

/** A tree to fell, ore to mine, a door, a box to push, a machine: whatever its row makes of it. */
export class Altar extends HandObject<RelicAltarPoint> {
  protected override readonly kind = HandCtrlTriggerType.Altar;
  /**
   * Missing when the table has no row for the id. Then no skeleton is loaded and no box is placed,
   * which is why code behind those checks may write cfg!.
   */
  readonly cfg?: Row<"altar">;
  readonly mirror: 1 | -1;
  /** What the hero runs against. */
  platform?: Platform = undefined;
  /** Its steps are played, or the server is asked. */
  isBusy = false;

  private readonly maker?: IceMaker;
  /**
   * Field initializers run right after super(), so cfg and mirror are not set yet when this is
   * made.
   */
  private readonly pushed = new PushedBox(this);
  private bar?: ProgressBar = undefined;
  private opening: string;
  /** Names of the animations that are still to be played. */
  private steps: string[];
  private isSpent = false;
  /** The player holds the button. */
  private isHeld = false;
  private heldMs = 0;
  private stepMs = 0;
  private isStriking = false;
  /**
   * Set only by the altar that stopped the hero, so that no other altar lets him go.
   */
  private holdsHero = false;

  constructor(
    world: World,
    readonly mgr: AltarMgr,
    point: RelicAltarPoint,
    zIndex: number,
  ) {
    super(world, point);
    this.body.zIndex = zIndex;
    this.cfg = DB.AltarJson.get(point.relicAltarId);
    this.mirror = point.isMirror ? -1 : 1;
    this.opening = this.cfg?.aniInteractorPre ?? "";
    // A copy, because steps are shifted off as they are played and the row must keep its full
    // list.
    this.steps = [...(this.cfg?.aniInteractor ?? [])];
    if (this.cfg?.type === ICE_MAKER) this.maker = new IceMaker(this);
    if (this.cfg) void this.init(this.cfg);
  }

  get x(): number {
    return this.body.x;
  }
  get y(): number {
    return this.body.y;
  }
  get width(): number {
    return this.cfg?.triggerAreaSize[0] ?? 0;
  }
  get height(): number {
    return this.cfg?.triggerAreaSize[1] ?? 0;
  }
  protected override get signHeight(): number {
    return this.height;
  }
  private get type(): AltarInteractorEm {
    return this.cfg!.interactorType;
  }
  private get isRepeatable(): boolean {
    return this.cfg!.interactorSubType === REPEATABLE || this.cfg!.funcType === AltarFuncTypeEm.FuncUiJump;
  }

  private async init(cfg: Row<"altar">) {
    this.body.visible = cfg.defaultVisible;
    const { scale = 1 } = cfg;
    const skeleton = await this.load(resPaths.RES_ALTAR_PATH + cfg.skin, scale * this.mirror, scale);
    if (!skeleton) return;
    skeleton.on("label", ({ name }: Label) => name === "open" && void giveGift(this.world, cfg));
    this.setPlatform(cfg.defaultBlock);
    const isOpen = cfg.once ? !this.checkAltarOpened() : this.body.visible && cfg.defaultInteractor;
    // An answer from hasGift, even false, outranks isOpen; only null or undefined leaves the
    // decision to the row and the player's record.
    await this.setCollider(hasGift(cfg) ?? isOpen);
  }

  /** Whether the player has used it up in this run. */
  private checkAltarOpened(): boolean {
    const [map, number] = placeOf(this.world, this.point);
    return Boolean(clientPlayer()?.storyInstance.instanceAltar[map]?.[number]);
  }

  // ---- how it stands there

  setAltarVisHandle(visible: boolean) {
    // Changes the picture alone: box and platform stay as they are.
    this.body.visible = visible;
  }

  /** Whether it can be used. */
  async setCollider(isUsable: boolean) {
    const { cfg, skeleton } = this;
    if (!cfg || !skeleton || this.destroyed) return;
    if (!isUsable) {
      this.closeHandTriggerBtn();
      this.box = undefined;
      this.idle();
      return;
    }
    // Only an altar that shows its inactive idle plays the waking animation. The box is placed
    // before that wait, so the altar can already be used, and when a use cuts the animation short,
    // idle() must not overwrite it.
    const isAsleep = !this.box && skeleton.animation === cfg.aniUnactiveIdle;
    this.placeBox();
    if (isAsleep && cfg.aniActiveStateChangeIdle) {
      if (!(await playToEnd(skeleton, cfg.aniActiveStateChangeIdle))) return;
    }
    this.idle();
  }

  private placeBox() {
    const [dx = 0, dy = 0] = this.cfg!.triggerPosOffset;
    this.box = this.boxOf(this.cfg!.triggerAreaSize, [dx * this.mirror, dy]);
  }

  /** What it shows while nobody is there. */
  private idle() {
    const { aniActiveIdle, aniUnactiveIdle } = this.cfg!;
    // Either idle stands in for the other when the row names just one.
    const [first, second] = this.box ? [aniActiveIdle, aniUnactiveIdle] : [aniUnactiveIdle, aniActiveIdle];
    this.skeleton?.play(first || second, true);
  }

  setPlatform(isBlocking: boolean) {
    const { platform, world } = this;
    if (!isBlocking && platform) {
      world.level.delDynamicPlatform(platform);
      this.platform = undefined;
    } else if (isBlocking && !platform && this.cfg) {
      const { left, top } = this.blockAt;
      this.platform = world.level.addDynamicPlatform(true, left, top, this.width * BLOCK_WIDTH, this.height);
    }
  }

  private get blockAt() {
    const [dx = 0, dy = 0] = this.cfg!.triggerPosOffset;
    // The offset is mirrored, the width is not: with width 100 and dx 10, left is x - 38, or x -
    // 58 when mirrored.
    const left = this.x - (this.width * BLOCK_WIDTH) / 2 + dx * this.mirror;
    return { left, top: this.y - this.height + dy };
  }

  /** For a box that is pushed. */
  moveTo(x: number, y: number) {
    const { body, box, platform } = this;
    // The box moves by the difference to the body's old place, so it goes first; blockAt reads the
    // new place, so the platform goes last.
    if (box) {
      box.x += x - body.x;
      box.y += y - body.y;
    }
    body.pos(x, y);
    const { left, top } = this.blockAt;
    platform?.moveTo(left, top);
  }

  // ---- the hero comes

  update(dt: number) {
    const { box, mgr } = this;
    if (!box || this.destroyed || !stageOf(this.world)?.Fighting || this.type === None) return;
    if (this.isHeld) this.heldMs += dt * 1000;
    const hero = this.world.getMainHeroActor();
    // A box to push also needs the hero at exactly its own y, so touching it from another height
    // gives no button.
    const isReached = this.isHeroHere && (this.type !== PushBox || hero!.y === box.y);
    if (!isReached) this.closeHandTriggerBtn();
    else if (!this.isOffered && mgr.takesButton(this)) {
      this.offer(true);
      const { aniTrigger } = this.cfg!;
      if (aniTrigger && !this.isBusy && this.isUntouched) this.skeleton!.play(aniTrigger, true);
    }
    this.pushed.update(dt);
  }

  protected override get buttonExtras() {
    const isHeld = this.type === PushBtn || this.type === PushUpBtn || this.type === PushBox;
    return [() => this.onTriggerBtnCancel(), isHeld ? InteractiveTypeEm.interactive : InteractiveTypeEm.sigh];
  }

  private get isUntouched(): boolean {
    // The opening does not count: after it the list still has its full length.
    return this.steps.length === this.cfg!.aniInteractor.length && !this.maker?.isProducing;
  }

  /** The hero has left, or another altar is nearer. */
  closeHandTriggerBtn() {
    if (!this.isOffered) return;
    this.offer(false);
    this.mgr.leaveButton(this);
    this.isHeld = this.pushed.isPushed = false;
    this.freeHero();
    if (!this.isBusy && this.isUntouched && !this.isSpent) this.idle();
  }

  /** He stays while he works. */
  private holdHero() {
    this.holdsHero = true;
    // Without a hand control there is nothing to stop, but holdsHero is set all the same.
    if (worldServices.handCtrl) worldServices.handCtrl.isEnableMove = false;
  }
  private freeHero() {
    if (this.holdsHero && worldServices.handCtrl) worldServices.handCtrl.isEnableMove = true;
    this.holdsHero = false;
  }

  // ---- it is used

  /** The player presses the button. */
  handBtnTrigger() {
    // Set before the server is asked, since work() and goOn() look later whether the button is
    // still down.
    this.isHeld = true;
    this.heldMs = 0;
    void this.press(false);
  }

  /** A blow of the hero. Answers whether it strikes. */
  queryAttackCollider(outline: Body): boolean {
    // Answers true for any hit on the box, even if press() then refuses because the altar is busy.
    const isStruck = !!this.cfg?.isCanBeAttack && !!this.collision?.collides(outline);
    if (isStruck) void this.press(true);
    return isStruck;
  }

  private async press(isBlow: boolean) {
    if (this.isSpent || this.isBusy || !this.skeleton) return;
    this.isBusy = true;
    // Asked anew for each step that goes through press(). True lets the work begin, false means
    // the cost can't be paid, and a failed call gives undefined, which ends the press without a
    // notice.
    const isPaid = await NetMgr.inst.rpc.storyInstance
      .openAltar(this.cfg!.id, placeOf(this.world, this.point))
      .catch(() => undefined);
    this.isBusy = false;
    // A trigger may have used up the altar while the answer was on its way.
    if (this.destroyed || this.isSpent) return;
    if (isPaid) await this.work(isBlow);
    else {
      this.freeHero();
      if (isPaid === false) E.event(Evt.TIP_NOTICE, this, [Lang("cost_not_enough")]);
    }
  }

  private async work(isBlow: boolean) {
    if (this.maker) return this.maker.handBtnTrigger();
    if (this.type === PushBox && !isBlow) {
      this.pushed.isPushed = this.isHeld;
      if (this.isHeld) this.holdHero();
      return;
    }
    if (!isBlow) this.holdHero();
    // The opening takes a press of its own and is dropped only when played to its end. With no
    // steps left, a press goes straight to end(), as later presses of a repeatable altar do.
    if (this.opening) {
      const { opening } = this;
      if (await this.play(opening)) this.opening = "";
    } else if (this.steps.length === 0) await this.end();
    else if (await this.playStep()) await this.goOn(isBlow);
  }

  /** False when something else was played meanwhile. */
  private async play(animation: string): Promise<boolean> {
    this.isBusy = true;
    const isDone = await playToEnd(this.skeleton!, animation);
    // When cut short, isBusy is left to whoever cut in, as a newer animation may need it set.
    if (isDone) this.isBusy = false;
    return isDone && !this.destroyed;
  }

  private playStep(): Promise<boolean> {
    const { steps, cfg, skeleton } = this;
    const [step] = steps;
    this.heldMs = 0;
    const done = this.play(step);
    // Read once play() has started the step, but before waiting for it, so that a release during
    // the step can be measured against it.
    this.stepMs = skeleton!.duration;
    if (cfg!.defaultProgressBar) {
      this.bar ??= this.body.addChild(new ProgressBar()).pos(0, -this.height - 20) as ProgressBar;
      const { length } = cfg!.aniInteractor;
      // Of four steps the first fills the bar to 1/4, the last to 4/4.
      this.bar.moveTo((length - steps.length + 1) / length, this.stepMs);
    }
    return done;
  }

  /** A step has been played. */
  private async goOn(isBlow: boolean) {
    const { type, steps } = this;
    if (type === EnterArea) return this.freeHero();
    // The drawn-up step stays first in the list; letting go decides whether it strikes.
    if (type === PushUpBtn && !this.isStriking) {
      // He may have let go before it began.
      if (!this.isHeld) this.rest();
      return;
    }
    this.isStriking = false;
    // Struck, a box with four steps plays the first, has three left and plays the second at once;
    // with two left it waits for the next blow.
    steps.shift();
    if (steps.length === 0) await this.end();
    else if (type === PushUpBtn) this.rest();
    else if (type === PushBtn && this.isHeld) await this.press(false);
    // A blow plays a pair: how it breaks, and how it stands there then.
    else if ((type === PushBox || type === None) && steps.length % 2 === 1) await this.press(isBlow);
  }

  /** Stands at the beginning of its next step. */
  private rest() {
    const { skeleton, steps } = this;
    this.isBusy = false;
    // Replaces the running animation, so its play() answers false and the step is not counted as
    // done.
    skeleton!.play(steps[0]);
    skeleton!.pause();
  }

  /** The player lets go of the button. */
  onTriggerBtnCancel() {
    const { type } = this;
    this.isHeld = false;
    if (type === PushBox) {
      this.pushed.isPushed = false;
      this.freeHero();
    }
    if (this.opening || this.isSpent || this.stepMs === 0 || this.isStriking) return;
    // With a step of 600 ms, letting go after 450 returns to its beginning; after 650 a drawn-up
    // step strikes.
    const isTooShort = this.heldMs < this.stepMs;
    if (type === PushBtn && this.isBusy && this.steps.length > 1 && isTooShort) this.rest();
    if (type !== PushUpBtn) return;
    this.stepMs = 0;
    if (isTooShort) {
      this.rest();
      return;
    }
    this.isStriking = true;
    // Otherwise press() would refuse the strike while the drawing up still counts as running.
    this.isBusy = false;
    this.steps.shift();
    void this.press(false);
  }

  /** A trigger uses it up, without a press. */
  async triggerAllAni() {
    const { cfg, skeleton } = this;
    if (!cfg || !skeleton || this.isSpent) return;
    if (this.maker) return this.maker.handBtnTrigger();
    // Takes the animations from the row, not from what is left of the steps, and asks for no
    // payment.
    for (const animation of [cfg.aniInteractorPre, ...cfg.aniInteractor]) {
      if (animation && !(await this.play(animation))) return;
    }
    await this.end();
  }

  // ---- its end

  private async end() {
    const { cfg, mgr, isRepeatable } = this;
    if (this.isSpent || !cfg) return;
    // Set before the first wait, so that a second call can't pay out again.
    this.isSpent = !isRepeatable;
    if (cfg.aniInteractorLast && !(await this.play(cfg.aniInteractorLast))) return;
    void mgr.drawReward(this);
    this.closeHandTriggerBtn();
    this.freeHero();
    for (const id of cfg.triggerId) worldServices.triggers?.triggerEventFromOutSide?.(String(id));
    this.setPlatform(false);
    this.bar?.destroy();
    this.bar = undefined;
    this.callMonsters(cfg.seedGroupId);
    openFunction(cfg);
    if (cfg.subType1) mgr.setTempNum(cfg.subType1);
    // With an end animation the altar stays as a picture, and without its box neither button nor
    // blow reaches it.
    if (cfg.aniEnd) {
      this.box = undefined;
      this.skeleton?.play(cfg.aniEnd, true);
    } else if (!isRepeatable) this.destroy();
  }

  private callMonsters(seedGroupId: number) {
    // 0 calls nobody, and the sign is dropped: -12 spawns group 12.
    const point = seedGroupId ? worldServices.battleData?.getNewSpawnData(this.world, this, true) : undefined;
    if (point) stageOf(this.world)?.battleShared.spawnMonsters(point, Math.abs(seedGroupId));
  }

  override destroy() {
    if (this.destroyed) return;
    // Must come before super.destroy(), which would withdraw the button but not tell the manager.
    this.closeHandTriggerBtn();
    this.freeHero();
    // The ground of a world that ends is gone by now.
    if (this.world.running) this.setPlatform(false);
    super.destroy();
  }
}
