/*
 * Builds and removes everything seen in one room: wall picture, furniture, coin and resident.
 * `createViews` clears the old views and then adds what the room data calls for, each on its own
 * layer. A press on the wall is sent on as events, and `tick` only drives the coin.
 */
import { E } from "../../../common/E.ts";
import { Carrier } from "../../../common/names/Carrier.ts";
import { SmallMap } from "../../../common/names/SmallMap.ts";
import { DB } from "../../../config/DB.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { CabinType } from "../../../model/home/homeTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorFactory } from "../../../world/actor/ActorFactory.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import type { Rect } from "../../../world/Rect.ts";
import type { World } from "../../../world/World.ts";
import type { CarrierRoomData } from "../records.ts";
import type { Deco } from "./Deco.ts";
import { ResourceCollector } from "./ResourceCollector.ts";
import type { CarrierLayers } from "./shipPlan.ts";
import { CarrierRoomLayer } from "./shipPlan.ts";

const ROOM_PICTURES = "dynamic/datas/carrierRoom/";
const FREE = "room_8";
const CLEARED = "room_7";
/** Where the coin hangs, as a share of the width. */
const COIN = 0.76;

/**
 * A place without a cabin shows the free picture, an empty cabin the cleared one. Other types take
 * their picture from the table and fall back to the free one if it names none.
 */
function pictureOf({ cabins }: CarrierRoomData): string {
  if (!cabins) return FREE;
  return cabins.type === CabinType.Empty ? CLEARED : (DB.HomeCabinJson.get(cabins.type)?.bgName ?? FREE);
}

/** One room of the ship, seen from the side: its wall, who lives there, and what it has brought forth. */
export class CarrierRoom {
  roomData?: CarrierRoomData = undefined;
  decos: Deco[] = [];
  private background?: Image = undefined;
  private collector?: ResourceCollector = undefined;
  private resident?: Actor = undefined;

  constructor(
    /** Its place on the map, from 1. */
    readonly slotID: number,
    readonly rect: Rect,
  ) {}

  createViews(world: World, layers: CarrierLayers, roomData: CarrierRoomData | undefined, decos: readonly Deco[]) {
    // Must come before `decos` is replaced, as it takes down the pictures of the old pieces.
    this.destroyViews();
    this.roomData = roomData;
    if (roomData) this.createBG(layers, roomData);
    this.decos = [...decos];
    for (const deco of decos) deco.createView(layers);
    // Without a cabin there is nothing to harvest and nobody to live here.
    if (!roomData?.cabins) return;
    const { minX, width, centerY } = this.rect;
    // With `minX` 100 and a width of 500 the coin hangs at 100 + 0.76 * 500 = 480, at half the
    // room's height.
    this.collector = new ResourceCollector(layers[CarrierRoomLayer.Ceil], roomData, minX + COIN * width, centerY);
    if (roomData.cabins.type === CabinType.Dormitory) this.createResident(world, roomData.cabins.heroUid);
  }

  private createBG(layers: CarrierLayers, roomData: CarrierRoomData) {
    const { minX, minY, width, height } = this.rect;
    const wall = layers[CarrierRoomLayer.Wall].addChild(new Image());
    wall.skin = `${ROOM_PICTURES}${pictureOf(roomData)}.png`;
    wall.size(width, height).pos(minX, minY);
    wall.on("click", () => {
      // The room's data goes along with both events, so listeners needn't look it up.
      E.event(Carrier.Evt.FOCUS_ROOM, this, [roomData, this.rect]);
      E.event(Carrier.Evt.ROOM_TOUCH_SHOWUI, this, [roomData]);
    });
    this.background = wall;
  }

  private createResident(world: World, heroUid: number) {
    const hero = NetMgr.inst.player.hero.getHero(heroUid);
    const row = hero && DB.HeroVocationJson.get(hero.cid);
    // A dormitory whose `heroUid` matches no hero, or whose hero has no table row, stays without a
    // resident.
    if (!hero || !row) return;
    const { actor } = new ActorFactory(world, ActorType.Hero, hero.uid, row.width, row.height).heroCarrier();
    actor.setPosition(this.rect.centerX, this.rect.bottom);
    actor.markLandPlatform();
    actor.init();
    actor.loadSkin(row.skin);
    this.resident = actor;
    E.eventParam(SmallMap.Evt.GET_HERO_BORN, this, actor);
  }

  tick(dt: number) {
    this.collector?.tick(dt);
  }

  destroyViews() {
    this.background?.destroy();
    // The pieces stay in `decos`; only their pictures go, so they can be shown again or handed to
    // the editor.
    for (const deco of this.decos) deco.destroyView();
    this.collector?.destroy();
    if (this.resident) this.resident.world.destroyActor(this.resident, true);
    // Cleared so that a second call destroys nothing twice and `tick` finds no coin to move.
    this.background = this.collector = this.resident = undefined;
  }
}
