/*
 * Pairs the classes of the bags, the horse and the pets with their stored fields, so that
 * checkAndInitModel can turn received JSON into instances and fill in what is missing. Single
 * items, artifacts and wing gems are declared in heroModels.ts, since heroes hold them too. A
 * model is read as soon as another one nests it, so it must stand above its users.
 */
import type { Artifacts } from "../artifacts/Artifacts.ts";
import { ArtifactsComp } from "../artifacts/ArtifactsComp.ts";
import { HorseComp } from "../companions/HorseComp.ts";
import { Pet } from "../companions/Pet.ts";
import { PetComp } from "../companions/PetComp.ts";
import { WingGemComp } from "../equip/WingGemComp.ts";
import { Dict } from "../item/Dict.ts";
import type { Item } from "../item/Item.ts";
import { ItemComp } from "../item/ItemComp.ts";
import { declare, list, map, moment, num, record } from "./declare.ts";
import { ArtifactsModelInfo, ItemModelInfo, WingGemModelInfo } from "./heroModels.ts";

/**
 * `Dict<Item>` and `Dict<Artifacts>` are the same class at run time. Without a name of their own,
 * both models would appear under the class name in the logs.
 */
export const Dict_number_ItemModelInfo = declare(
  Dict<Item>,
  {
    _obj: map(record(ItemModelInfo)),
    _size: num(),
  },
  { name: "Dict_number_Item" },
);

export const ItemCompModelInfo = declare(ItemComp, {
  items: map(num()),
  itemsUse: map(num()),
  bagDict: record(Dict_number_ItemModelInfo),
  warehouseDict: record(Dict_number_ItemModelInfo),
  idNext: num(1),
});

export const Dict_number_ArtifactsModelInfo = declare(
  Dict<Artifacts>,
  {
    _obj: map(record(ArtifactsModelInfo)),
    _size: num(),
  },
  { name: "Dict_number_Artifacts" },
);

export const ArtifactsCompModelInfo = declare(ArtifactsComp, {
  bagDict: record(Dict_number_ArtifactsModelInfo),
  warehouseDict: record(Dict_number_ArtifactsModelInfo),
  idNext: num(1),
});

export const WingGemCompModelInfo = declare(WingGemComp, {
  bag: map(record(WingGemModelInfo)),
  idNext: num(1),
});

/**
 * Each value of `activeTime` is a moment with no allowance: with the clock at 1000,
 * setMomentsRight turns 1200 into 1000 and leaves 900.
 */
export const HorseCompModelInfo = declare(HorseComp, {
  activeTime: map(moment()),
  level: num(1),
  curHorse: num(),
  curSkin: num(),
});

export const PetModelInfo = declare(Pet, {
  cid: num(),
  exp: num(),
  level: num(),
  changeRatios: list(num()),
  levelRatios: list(num()),
});

export const PetCompModelInfo = declare(PetComp, {
  pets: map(record(PetModelInfo)),
  usePet: num(),
  idNext: num(1),
});
