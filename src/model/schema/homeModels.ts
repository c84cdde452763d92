/*
 * Declares what is stored of the home: cabins with their kitchens and dormitory rooms, decorations
 * and the counters of the home itself. The small records nest into HomeCabinModelInfo, which
 * HomeCompModelInfo uses both for `cabinsBag` and for `cabins`. Case matters in the names:
 * `decorate` belongs to a room and is linked to others, while `Decorate` has just an id and a
 * position in the home.
 */
import { CookingComp } from "../home/CookingComp.ts";
import { HomeCabin } from "../home/HomeCabin.ts";
import { HomeComp } from "../home/HomeComp.ts";
import { HomeDecorateComp } from "../home/HomeDecorateComp.ts";
import { autoCookConfig, cookFood } from "../home/kitchenRecords.ts";
import { Decorate, position } from "../home/layoutRecords.ts";
import { decorate, decorateIndex, HomeDormitoryRoom, Room } from "../home/roomRecords.ts";
import { ClassGachaResult } from "../item/ClassGachaResult.ts";
import { declare, flag, list, map, moment, nullable, num, record } from "./declare.ts";
import { ClassGachaResultModelInfo } from "./progressModels.ts";

export const CookingCompModelInfo = declare(CookingComp, {
  usedNum: map(num()),
});

export const positionModelInfo = declare(position, {
  x: num(),
  y: num(),
  z: num(),
});

export const autoCookConfigModelInfo = declare(autoCookConfig, {
  foodLevel: flag(true),
  foodVip: flag(true),
  foodQuality: flag(true),
});

export const cookFoodModelInfo = declare(cookFood, {
  cid: num(),
  num: num(),
  uid: num(),
});

/**
 * Starting at -1 keeps a link that leads nowhere apart from one to index 0.
 */
export const decorateIndexModelInfo = declare(decorateIndex, {
  suitId: num(-1),
  index: num(-1),
});

/**
 * `next` and `previous` hold indexes and not the decorations themselves, so the links form no
 * cycles and fit into JSON.
 */
export const decorateModelInfo = declare(decorate, {
  id: num(),
  x: num(),
  y: num(),
  time: moment(),
  next: record(decorateIndexModelInfo),
  previous: record(decorateIndexModelInfo),
  scaleX: num(1),
});

/**
 * Two keys lead to a decoration: in `room.1.decorate.0.2`, 0 belongs to the outer map and 2 to the
 * inner one.
 */
export const RoomModelInfo = declare(Room, {
  decorate: map(map(record(decorateModelInfo))),
  firstDecorate: record(decorateIndexModelInfo),
  backdropDecorate: map(map(record(decorateModelInfo))),
});

export const HomeDormitoryRoomModelInfo = declare(HomeDormitoryRoom, {
  room: map(record(RoomModelInfo)),
});

/**
 * A missing `gachaResults` becomes an empty result, while a received null stays null.
 */
export const HomeCabinModelInfo = declare(HomeCabin, {
  type: num(),
  position: record(positionModelInfo),
  npcId: num(),
  level: num(),
  time: moment(),
  gachaResults: nullable(ClassGachaResultModelInfo, () => new ClassGachaResult()),
  useTime: num(),
  rewarldTime: map(num()),
  rewarldMoneyTime: num(),
  isAuto: flag(true),
  autoCookConfig: record(autoCookConfigModelInfo),
  cookFoods: list(record(cookFoodModelInfo)),
  alreadyCookNum: num(),
  beginCookTime: moment(),
  foodBag: map(num()),
  foodUid: num(),
  heroUid: num(-1),
  rooms: record(HomeDormitoryRoomModelInfo),
  cumulativeLucky: num(),
  dailyLucky: num(),
});

export const DecorateModelInfo = declare(Decorate, {
  id: num(),
  position: record(positionModelInfo),
});

/**
 * `decorate` may contain null, so an emptied place doesn't shift the others. A received home
 * without `cabins` gets an empty map; the first cabin comes from the constructor, which runs only
 * when the whole home is missing.
 */
export const HomeCompModelInfo = declare(HomeComp, {
  level: num(1),
  uid: num(),
  cabinsBag: map(record(HomeCabinModelInfo)),
  cabins: map(record(HomeCabinModelInfo)),
  decorateBag: map(num()),
  decorate: list(nullable(DecorateModelInfo)),
  vehicles: list(num()),
  currentVehicle: num(),
  allCookNum: num(),
  quickRewardTimes: map(num()),
  resetTime: num(),
  suitState: map(num()),
  suitSchedule: num(),
});

export const HomeDecorateCompModelInfo = declare(HomeDecorateComp, {
  bag: map(num()),
  used: map(num()),
});
