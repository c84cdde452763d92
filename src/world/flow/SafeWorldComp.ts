/*
 * Runs a world without fights. It sets the player's main hero at the map's first port, makes him
 * the focus and lifts the cover once he has been created; about a second of updates later the
 * camera takes its final scale. While the world lasts, the hero also serves as the shared hand
 * control if there was none. Loading the module registers this mode for its world types.
 */
import { assert } from "../../common/assert.ts";
import { E } from "../../common/E.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { SmallMap } from "../../common/names/SmallMap.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { DB } from "../../config/DB.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorFactory } from "../actor/ActorFactory.ts";
import { ActorType } from "../actor/ActorType.ts";
import type { Mode } from "../Mode.ts";
import { modes } from "../registry.ts";
import type { Services } from "../services.ts";
import { worldServices } from "../services.ts";
import type { World } from "../World.ts";
import { WorldType } from "../WorldType.ts";
import { liftCover } from "./covers.ts";

/** Seconds until the camera comes nearer. */
const ARRIVAL = 1;

/** A world without fights, where the player's hero walks about and talks. */
export class SafeWorldComp implements Mode {
  /**
   * Set only if this mode provided the control itself, so that destroy() can tell its own from
   * another's.
   */
  private hand?: Services["handCtrl"] = undefined;
  protected readonly listening = new Listening(this);
  private arrival?: PeriodTrigger = new PeriodTrigger(ARRIVAL);

  constructor(protected readonly world: World) {}

  begin() {
    const { world } = this;
    const hero = this.spawnHero();
    world.setFocusActor(hero);
    // Until players can take their heroes in hand, doors and closed areas ask for this one.
    if (!worldServices.handCtrl) worldServices.handCtrl = this.hand = { handlerActor: hero, handCtrlSwitches() {} };
    this.listening.on(Rezirevaro.Evt.ACTOR_CREATED, (actor) => actor === hero && this.appear());
    E.eventParam(SmallMap.Evt.GET_HERO_BORN, this, hero);
  }

  /** The hero can be seen. */
  protected appear() {
    liftCover();
  }

  /** At the first port of the map. */
  private spawnHero(): Actor {
    const { world } = this;
    // A missing hero, vocation or port throws out of begin(), and WorldMgr treats that as a failed
    // switch.
    const { uid, cid } = assert(clientPlayer()?.hero.main, "the player has no hero");
    const { width, height, skin } = assert(DB.HeroVocationJson.get(cid), `no vocation ${cid}`);
    const port = assert(world.records.ports[0], "the map has no port");
    const { actor } = new ActorFactory(world, ActorType.Hero, uid, width, height).playerSafeAreaDefault();
    actor.setPosition(port.x, port.y);
    actor.markLandPlatform();
    actor.init();
    actor.loadSkin(skin);
    return actor;
  }

  update(dt: number) {
    // Once the timer is dropped this returns on every later frame, so the scale is set a single
    // time and later zooms are left alone.
    if (!this.arrival?.tick(dt).isTriggered) return;
    this.arrival = undefined;
    this.world.scale = GG.Setting.CAMERA_MAINCITY_FINAL_SCALE;
  }

  destroy() {
    // A control that has replaced this one in the meantime stays.
    if (worldServices.handCtrl === this.hand) worldServices.handCtrl = undefined;
    this.listening.end();
  }
}

for (const type of [WorldType.MainCity, WorldType.Guild]) {
  // A mode registered earlier for the type is kept.
  modes[type] ??= (world) => new SafeWorldComp(world);
}
