import type { HomeCabin } from "../../model/home/HomeCabin.ts";
import type { cookFood } from "../../model/home/kitchenRecords.ts";

/** A cabin with its key in `home.cabins`. */
export interface CabinPair {
  cabin: HomeCabin;
  pos: number;
}

/** One room of the ship, built or free. */
export interface CarrierRoomData {
  /** Its place in the ship's map. */
  mapPos: number;
  /** Its key in `home.cabins`. */
  dataIndex: number;
  cabins?: HomeCabin;
}

/** An order that a kitchen already has. */
export interface OrderFood {
  food: cookFood;
  /** Its place in the kitchen's queue. */
  listPos: number;
}
