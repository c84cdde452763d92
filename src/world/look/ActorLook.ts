import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { random } from "../../common/random.ts";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import { HeroSexEnum } from "../../model/hero/HeroSexEnum.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import { ActorInputType } from "../actor/ActorInput.ts";
import { ActorType } from "../actor/ActorType.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { Facing } from "../Consts.ts";
import { WorldLayerType } from "../WorldType.ts";
import { BodyZOrder } from "./BodyZOrder.ts";
import { HeadLight } from "./HeadLight.ts";
import { HeroOutfit } from "./HeroOutfit.ts";
import { heroBehind } from "./heroBehind.ts";
import { NameLabels } from "./NameLabels.ts";
import { getHeroSkinSpineUrlByCid, getHeroSkinSpineUrlBySkinId, getHeroSkinSpineUrlByUid } from "./skinUrls.ts";
import { dropWeapon, holdWeapon, weaponOf } from "./weapon.ts";

/** These load at once and move wherever they are. All others wait until they come near the view. */
const IMMEDIATE: ReadonlySet<ActorType> = new Set([
  ActorType.Hero,
  ActorType.OtherHero,
  ActorType.RobotHero,
  ActorType.Pet,
]);

/** What is seen of an actor: its skeleton with all that it wears, its name, its size. */
export class ActorLook {
  /** Stands at the actor's feet, mirrored with it. What the actor wears lies in here by `BodyZOrder`. */
  readonly body = new Node();
  /** There once it has loaded. */
  skeleton?: Skeleton = undefined;
  /** The skeleton's file, without folder and ending: the name of its colliders and root motions. */
  basename = "";
  skinCFG?: Row<"skin"> = undefined;
  /** On the screen. The size for collisions is the actor's own matter. */
  scale = 1;
  /** Heroes who show no weapon stand and run at their ease. */
  isShowNoWeaponIdle = false;
  /** For monsters that live below the ground. */
  isUnderGround = false;
  /** For monsters that load at once and move wherever they are. */
  isFreeDom = false;
  /** There is nothing to wait for: the file of the skin can't be had. */
  hasFailed = false;

  private readonly outfit?: HeroOutfit;
  private readonly labels: NameLabels;
  private readonly headLight?: HeadLight;
  /** The skin that is wanted, until its loading begins. */
  private waiting?: { url: string; isTransform: boolean } = undefined;
  /** Number of the latest loading. Earlier ones that are still on their way are dropped. */
  private loads = 0;
  private isAwake = false;
  /** Seconds for which it still trembles. */
  private shakeTime = 0;

  constructor(private readonly actor: Actor) {
    const { type, typeID } = actor;
    this.labels = new NameLabels(actor);
    if (type === ActorType.Hero || type === ActorType.OtherHero) this.outfit = new HeroOutfit(actor);
    if (type === ActorType.Hero && typeID === 1) this.headLight = new HeadLight(actor);
  }

  get hairParticle() {
    return this.headLight?.particles;
  }

  // ---- loading

  /** @param hide leaves the actor out of sight until it is made visible */
  loadSkin(skinID: number, hide = false, isTransform = false) {
    this.skinCFG = DB.SkinJson.get(skinID);
    if (hide === this.actor.visible) this.actor.visible = !hide;
    this.load(this.getSkinUrl(skinID), isTransform);
  }

  /** @param isTransform the actor only changes its look for a time: nobody is told of it as of a new one */
  load(url: string, isTransform = false) {
    if (this.waiting) console.warn("actor load event already fired");
    this.waiting = { url, isTransform };
    if (this.isImmediate) this.start();
  }

  /** He is near the view, but can't be seen yet. */
  get isComing(): boolean {
    const { x, y, world } = this.actor;
    return !this.skeleton && !this.hasFailed && world.preloadRect.contain(x, y);
  }

  private get isImmediate(): boolean {
    return IMMEDIATE.has(this.actor.type) || this.isUnderGround || this.isFreeDom;
  }

  /**
   * Whether the actor may move in this frame. Far from the view it is neither seen nor moved, and its skeleton isn't
   * loaded before it has been near.
   */
  wake(): boolean {
    if (this.isImmediate) return this.isAwake;
    const { x, y, world, visible } = this.actor;
    this.isAwake = world.preloadRect.contain(x, y);
    this.body.visible = this.isAwake && visible;
    if (this.isAwake && this.waiting) this.start();
    return this.isAwake;
  }

  /** Heroes wear hero skins as their own vocation and sex have them. */
  getSkinUrl(skinID: number): string {
    const { type, typeID } = this.actor;
    if (DB.SkinJson.get(skinID)?.isHero) {
      if (type === ActorType.Hero) return getHeroSkinSpineUrlByUid(typeID);
      const guest = type === ActorType.OtherHero && heroBehind(type, typeID);
      if (guest) return getHeroSkinSpineUrlByCid(guest.cid, guest.sex);
    }
    return getHeroSkinSpineUrlBySkinId(skinID, HeroSexEnum.None);
  }

  private async start() {
    const { actor, body } = this;
    const { url, isTransform } = this.waiting!;
    this.waiting = undefined;
    this.isAwake = true;
    this.hasFailed = false;
    const layer = this.isUnderGround ? WorldLayerType.UnderGround : WorldLayerType.Actors;
    actor.world.getRoot(layer).addChild(body);
    this.place();
    const template = await this.fetch(url);
    if (!template) return;
    body.destroyChildren();
    this.wear(template);
    this.skeleton?.play(0, true);
    this.labels.write();
    this.outfit?.putOn();
    if (actor.useColliderFromSK) actor.initBodyFromSkeleton();
    if (actor.type === ActorType.Trap && !DB.TrapJson.get(actor.typeID)?.canBeAttacked) actor.initBody(0, 0);
    this.addBottomEff();
    if (isTransform) return;
    E.eventParam(Rezirevaro.Evt.ACTOR_CREATED, actor, actor);
    if (this.isSummoned) actor.addEvent(ActorEvents.WakeUp);
  }

  /** Somebody has called it into a fight, where it makes an entrance. */
  private get isSummoned(): boolean {
    const { unit } = this.actor.getComp(BattleUnitSlot) ?? {};
    const context = unit && this.actor.world.mode?.battleShared?.getCreateContext(unit.tid);
    return context?.spawner?.showAppearAction ?? false;
  }

  /** Nothing when the actor has gone or wants another skin by then, or when the file can't be had. */
  private async fetch(url: string): Promise<SkeletonTemplate | undefined> {
    const load = ++this.loads;
    const template = url ? await this.actor.world.templetCache.load(url) : undefined;
    if (load !== this.loads || this.actor.isDestroyed) return undefined;
    this.hasFailed = !template;
    return template;
  }

  private wear(template: SkeletonTemplate) {
    const { path } = template;
    this.basename = path.slice(path.lastIndexOf("/") + 1, path.lastIndexOf("."));
    this.skeleton = template.build();
    this.skeleton.zIndex = BodyZOrder.Hero;
    this.body.addChild(this.skeleton);
    this.updateSkeletonWeapon();
  }

  /** Puts another skin on, with everything that the actor wears. */
  async changeSkin(skinID: number) {
    const template = await this.fetch(this.getSkinUrl(skinID));
    if (!template) return;
    this.skeleton?.destroy();
    this.wear(template);
    this.skeleton?.play("idle", true);
  }

  /** Special monsters stand on an effect of their own. */
  private async addBottomEff() {
    const { skinCFG, skeleton, body } = this;
    if (!skinCFG?.apexEffect) return;
    const template = await this.actor.world.templetCache.load(`${resPaths.RES_ACTOR_APEX_EFF}${skinCFG.apexEffect}.sk`);
    if (!template || skeleton !== this.skeleton || body.destroyed) return;
    const effect = body.addChildAt(template.build(), 0);
    // Its size on the screen is the table's, whatever the actor's.
    if (skinCFG.apexEffectScale > 0) effect.scale.set(skinCFG.apexEffectScale / this.scale);
    effect.play(0, true);
  }

  // ---- a frame

  /** Puts everything where the actor is now. */
  place() {
    const { actor, body, scale } = this;
    body.pos(actor.x, actor.y);
    body.scale.set(actor.facing === Facing.Right ? scale : -scale, scale);
    this.labels.place();
    this.headLight?.update();
  }

  /** Shifts the body by a pixel or two, until it is placed again. It has to be asked for after the actor's movement. */
  tremble(dt: number) {
    const { actor, body } = this;
    this.shakeTime = actor.inputs.getTriggedInput(ActorInputType.Shake)?.shakeTime ?? this.shakeTime;
    if (this.shakeTime <= 0) return;
    this.shakeTime -= dt;
    if (this.shakeTime <= 0 || actor.type === ActorType.Trap) return;
    const shift = () => Math.floor(4 * random() - 1.5);
    body.pos(body.x + shift(), body.y + shift());
  }

  /** To be called when the actor's `visible` has changed. */
  showOrHide() {
    const { visible } = this.actor;
    this.body.visible = visible && (this.isAwake || this.isImmediate);
    this.labels.visible = visible;
  }

  /** Shows or hides title and name of somebody who isn't a fighter. */
  set namesVisible(visible: boolean) {
    this.labels.visible = visible;
  }

  // ---- weapon

  /** Shows the weapon that the hero wears. */
  updateSkeletonWeapon() {
    const { type, typeID } = this.actor;
    const hero = this.skeleton && heroBehind(type, typeID);
    if (!hero) return;
    this.hideHeroWeapon();
    this.changeWeaponByWeaponId(weaponOf(hero));
  }

  /** @param isFromOut the hero is at his ease, too */
  hideHeroWeapon(isFromOut = false) {
    if (!this.skeleton) return;
    dropWeapon(this.skeleton);
    this.isShowNoWeaponIdle = isFromOut;
    if (isFromOut) this.skeleton.play("safe_idle", true);
  }

  changeWeaponByWeaponId(weaponId: number) {
    if (this.skeleton) holdWeapon(this.skeleton, weaponId);
  }

  // ---- effects at the actor

  /** Plays an effect once where the actor stands. */
  playActorEffect(url: string) {
    const { world, facing } = this.actor;
    world.sfxMgr.playOnceSFX(url, this.actor, facing, this.scale, 0);
  }

  /** The flash of a hero who jumps from one place to another, turned by `angle` degrees. */
  PlayHeroCellEffects(angle: number) {
    const { x, y, height, world } = this.actor;
    const { res, blinkEffect } = this.skinCFG ?? {};
    const url = blinkEffect ? `${resPaths.RES_SKIN_PATH}${res}/${blinkEffect}` : resPaths.RES_HERO_CELL_URL;
    world.sfxMgr.playOnceSFX_rotation(url, { x, y: y - height / 2 }, angle, Facing.Right, 1, 1);
  }

  destroy() {
    this.loads++;
    this.outfit?.destroy();
    this.headLight?.destroy();
    this.labels.destroy();
    this.skeleton = undefined;
    this.body.destroy();
  }
}
