/*
 * Keeps artifacts in a bag and a warehouse, each with its own capacity, and tells whether either
 * has room for more; `get` and the search by `cid` look in the bag alone.
 */
import { assert } from "../../common/assert.ts";
import { Dict } from "../item/Dict.ts";
import type { Artifacts } from "./Artifacts.ts";

export const ArtifactsBagCapacity = 300;
export const ArtifactsWarehouseCapacity = 300;

/** The artifacts that no hero wears. */
export class ArtifactsComp {
  bagDict = new Dict<Artifacts>();
  warehouseDict = new Dict<Artifacts>();
  idNext = 1;

  get(uid: number): Artifacts | undefined {
    return this.bagDict.get(uid);
  }

  getAllWithCIDHasStar(cid: number): Artifacts[] {
    return Object.values(this.bagDict._obj).filter((artifacts) => artifacts.cid === cid && artifacts.star > 0);
  }

  checkBagSpace(num: number): boolean {
    assert(num >= 0, `bag space for ${num} artifacts`);
    // With 298 held, 2 more fit and 3 do not.
    return ArtifactsBagCapacity - this.bagDict.size >= num;
  }

  checkWarehouseSpace(num: number): boolean {
    assert(num >= 0, `warehouse space for ${num} artifacts`);
    return ArtifactsWarehouseCapacity - this.warehouseDict.size >= num;
  }
}
