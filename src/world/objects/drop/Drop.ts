import type { Unit } from "../../../battle/unit/Unit.ts";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { SmallMap } from "../../../common/names/SmallMap.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Node } from "../../../engine/Node.ts";
import { tween } from "../../../engine/Tween.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import type { IconEntry } from "../../../ui/icon/Icon.ts";
import type { Actor } from "../../actor/Actor.ts";
import type { Polygon } from "../../collision/Polygon.ts";
import { current } from "../../current.ts";
import { GameTools } from "../../kinematics/GameTools.ts";
import type { DropPoint } from "../../map/records.ts";
import { worldServices } from "../../services.ts";
import type { World } from "../../World.ts";
import { WorldType } from "../../WorldType.ts";
import { DropLook } from "./DropLook.ts";
import type { Launch } from "./launch.ts";
import { between, launchInSecretWorld, launchOf, performanceOf } from "./launch.ts";
import { pickUp, useSkill } from "./pickUp.ts";
import { Toss } from "./Toss.ts";

/** Coins are off after this many landings. */
const LANDINGS = 2;
/** Coins spin so far above the ground. */
const HOVER = 10;
const SCORE_FLIGHT_MS = 400;
/** Pixels from which a hero draws things to him, and the seconds after which they follow. */
const PULL = { reach: 220, after: 1 };

/** Where a drop comes from, if that matters later. */
export interface DropOrigin {
  /** Placed on the map by hand: it lies still, and whoever takes it claims it from the server. */
  readonly point?: DropPoint;
  /** Of a fountain, from 1. */
  readonly wave?: number;
  /** In a secret world the unit of the ship that has made the kill. */
  readonly killer?: Unit;
  /** All that has come together with it. */
  readonly haul?: Drop[];
}

/** What a drop looks like: a skeleton, or the picture of a list entry. */
export interface DropPicture {
  /** Nothing for things that can't lie on the ground. */
  readonly kind?: SpecialGachaType;
  readonly url: string;
  readonly isIcon: boolean;
}

/** One thing on the ground. It flies up, comes to lie or bounces, and goes to the hero. */
export class Drop {
  readonly dropType: SpecialGachaType | -1;
  readonly row?: Row<"lootControl">;
  /** It can be picked up. */
  isCollectable: boolean;
  /** Somebody is picking it up. */
  isInCollision = false;
  destroyed = false;

  private readonly toss: Toss;
  private readonly look: DropLook;
  private readonly launch: Launch;
  private readonly isInSecretWorld = current.type === WorldType.SecretWorld;
  private readonly box?: Polygon;
  private isReady = false;
  private isHeard = false;
  private hasLanded = false;
  private landings = 0;
  private flySpeed: number;
  /** Seconds that it has lain there for the taking. */
  private waited = 0;
  /** Seconds in a secret world before it sets out. */
  private risingTime = GG.Setting.DROP_GOLD_ALIVE_TIME;
  private isFlyingToScore = false;
  /** Seconds until it goes by itself. */
  private lifeTime: number;

  constructor(
    readonly world: World,
    picture: DropPicture,
    readonly startX: number,
    readonly startY: number,
    readonly dropItemData: IconEntry,
    readonly origin: DropOrigin = {},
  ) {
    const { kind, url, isIcon } = picture;
    const { cid } = dropItemData;
    const { wave } = origin;
    this.dropType = kind ?? -1;
    this.row = DB.LootControlJson.get(cid);
    this.isCollectable = this.isFixedDrop || this.isInSecretWorld;
    this.lifeTime = this.row?.lifeTime || Number.POSITIVE_INFINITY;
    this.launch = this.isInSecretWorld ? launchInSecretWorld() : launchOf(performanceOf(kind, cid, wave), kind, wave);
    this.flySpeed = this.launch.fly;
    this.toss = new Toss(world.level, startX, startY, startY, between(this.launch.x));
    this.toss.speedY = -between(this.launch.y);
    const [width, height] = this.row?.size ?? [];
    if (this.isFixedDrop && width) this.box = GameTools.createColliderBox(startX, startY, width, height, 0.5, 1);
    this.look = new DropLook(world, cid, kind, this.row?.scale || 1);
    void this.load(url, isIcon);
    E.eventParam(SmallMap.Evt.CREATE_DROP, this, dropItemData, startX, startY);
  }

  /** It doesn't move before it can be seen. */
  private async load(url: string, isIcon: boolean) {
    await this.look.load(url, isIcon, this.isFixedDrop);
    this.look.update(this.x, this.y, 0);
    this.isReady = true;
  }

  get x(): number {
    return this.toss.x;
  }
  get y(): number {
    return this.toss.y;
  }
  get isFixedDrop(): boolean {
    return this.origin.point !== undefined;
  }
  /** What a hero has to touch, of one that was placed on the map. */
  get collsion(): Polygon | undefined {
    return this.box;
  }

  /** `dt` is in seconds. */
  update(dt: number) {
    if (!this.isReady || this.destroyed || this.world.pause) return;
    if (!this.isFixedDrop) this.move(dt);
    if (!this.isFlyingToScore) this.look.update(this.x, this.y, dt);
    if (!this.isHeard) this.playSound(this.row?.lootSound);
    this.isHeard = true;
    const taker = this.isCollectable && !this.isInCollision && !this.isFlyingToScore ? this.findTaker() : undefined;
    if (taker) void pickUp(this, taker);
    if (!this.destroyed) this.age(dt);
  }

  // ---- movement

  private move(dt: number) {
    if (this.isInSecretWorld) this.moveInSecretWorld(dt);
    else if (this.launch.rebound) this.bounce(this.launch.rebound, dt);
    else {
      if (this.isCollectable) this.waitToFly(dt);
      if (!this.hasLanded) this.fallAndLie(dt);
    }
  }

  private bounce(rebound: readonly number[], dt: number) {
    if (this.isCollectable) return this.flyToHero(dt);
    const { DROP_DIAMOND_G_SPEED1, DROP_DIAMOND_G_SPEED2 } = GG.Setting;
    const { toss } = this;
    const ground = toss.fall(this.landings === 1 ? DROP_DIAMOND_G_SPEED2 : DROP_DIAMOND_G_SPEED1, dt);
    if (ground) {
      toss.y = ground.y - HOVER;
      toss.speedY = -between(rebound);
      this.landings++;
    }
    this.isCollectable = this.landings >= LANDINGS || toss.isLost;
  }

  private fallAndLie(dt: number) {
    const { DROP_OTHER_G_SPEED_UP, DROP_OTHER_G_SPEED_DOWN } = GG.Setting;
    const { toss, look } = this;
    const ground = toss.fall(toss.speedY < 0 ? DROP_OTHER_G_SPEED_UP : DROP_OTHER_G_SPEED_DOWN, dt);
    if (!ground && !toss.isLost) return;
    this.hasLanded = true;
    clock.once(GG.Setting.DROP_MIN_TIME, this, this.ripen);
    if (!ground) return;
    toss.y = ground.y;
    look.land();
    this.playSound(this.row?.groundSound);
  }

  private ripen() {
    this.isCollectable = true;
  }

  /** Nobody has to walk back for what he has left behind. Only bottles and the like stay where they are. */
  private waitToFly(dt: number) {
    if (this.dropType === SpecialGachaType.RecorverItem) return;
    const { DROP_WAIT_TIME } = GG.Setting;
    this.waited += dt;
    if (this.waited < DROP_WAIT_TIME && this.waited > PULL.after && this.isNearHero) this.waited = DROP_WAIT_TIME;
    if (this.waited < DROP_WAIT_TIME) return;
    this.look.removeBgSpine();
    if (this.dropType === SpecialGachaType.ScoreItem) this.flyToScore();
    else this.flyToHero(dt);
  }

  private get isNearHero(): boolean {
    const hero = this.world.getMainHeroActor();
    return !!hero && !hero.dead && Math.hypot(hero.x - this.x, hero.y - this.y) < PULL.reach;
  }

  private flyToHero(dt: number) {
    const hero = worldServices.handCtrl?.handlerActor ?? this.world.getMainHeroActor();
    if (hero) this.flyTo(hero, dt);
  }

  private flyTo({ x, y, width }: { x: number; y: number; width: number }, dt: number) {
    this.flySpeed += this.launch.flyGain;
    this.toss.flyTo(x, y - width / 2, this.flySpeed * dt);
  }

  private moveInSecretWorld(dt: number) {
    this.risingTime -= dt;
    const ship = this.risingTime <= 0 ? this.findShip() : undefined;
    if (ship) this.flyTo(ship, dt);
    else if (this.risingTime > 0) {
      this.toss.speedY += GG.Setting.DROP_GOLD_G_SPEED;
      this.toss.x += this.toss.speedX * dt;
      this.toss.y += this.toss.speedY * dt;
    }
  }

  private findShip(): Actor | undefined {
    const killer = this.origin.killer?.data as Actor | undefined;
    return killer && this.world.actors.find(({ type, pid }) => type === killer.type && pid === killer.pid);
  }

  /** Things that count for the score fly out of the world, to where they are counted. */
  flyToScore() {
    if (this.isFlyingToScore) return;
    this.isFlyingToScore = true;
    const { body } = this.look;
    const [target] = GG.battleDorpFlyAniPos;
    const layer = RV.UI.getMain()?.view?.node<Node>(UI.MainEm.DROP);
    if (!target || !layer) {
      this.remove();
      return;
    }
    const { x, y } = body.toStage(0, 0);
    const from = layer.fromStage(x, y);
    const to = layer.fromStage(target.x, target.y);
    body.scale.set(this.world.camera.scale);
    layer.addChild(body).pos(from.x, from.y);
    tween(body, { x: to.x, y: to.y }, SCORE_FLIGHT_MS);
    clock.once(SCORE_FLIGHT_MS, this, this.arriveAtScore);
  }

  private arriveAtScore() {
    this.tellCollision();
    this.remove();
  }

  // ---- who takes it

  private findTaker(): Actor | undefined {
    if (this.isInSecretWorld) {
      const ship = this.findShip();
      return ship && !ship.dead && this.isOn(ship) ? ship : undefined;
    }
    const hero = this.world.getMainHeroActor();
    if (!hero || hero.dead) return undefined;
    const isTouched = this.isFixedDrop ? this.box?.collides(hero.body) : this.isOn(hero);
    return isTouched ? hero : undefined;
  }

  /** Whether it lies before the actor. */
  isOn({ x, y, width, height }: Actor): boolean {
    return Math.abs(this.x - x) <= width / 2 && this.y - 1 <= y && this.y - 1 >= y - height;
  }

  tellCollision() {
    E.event(Rezirevaro.Evt.DROP_COLLISION_ACOTR, this);
  }

  playSound(id?: number) {
    if (id) E.eventParam(Evt.SOUND_PLAY, this, id);
  }

  // ---- the end

  private age(dt: number) {
    this.lifeTime -= dt;
    if (this.lifeTime > 0) return;
    this.lifeTime = Number.POSITIVE_INFINITY;
    E.eventParam(SmallMap.Evt.REMOVE_DROP, this, this.dropItemData);
    if (this.row?.destroyActive) {
      if (this.dropType === SpecialGachaType.RecorverItem) useSkill(this);
      else this.world.dropMgr.pickUpObjectToUIShow(this);
    }
    this.leave();
  }

  /** Goes for good, or for a while. */
  leave() {
    const { row, look } = this;
    if (!row?.refreshTime) {
      this.remove();
      return;
    }
    this.isCollectable = false;
    look.visible = false;
    clock.once(row.refreshTime, this, this.comeBack);
  }

  private comeBack() {
    this.look.visible = true;
    this.isCollectable = true;
    this.isInCollision = false;
  }

  removeLights() {
    this.look.removeLights();
  }

  private remove() {
    this.world.dropMgr.removeDropArrayByDrop(this);
  }

  destroy() {
    this.destroyed = true;
    clock.clearAll(this);
    this.look.destroy();
  }
}
