import type { ItemSpec } from "../../config/schema.ts";

/** What a drop or a draw gave. */
export class ClassGachaResult {
  items: ItemSpec[];
  /** Things that last for one run of an instance. */
  itemsTemp: ItemSpec[];

  constructor(items: ItemSpec[] = [], itemsTemp: ItemSpec[] = []) {
    this.items = items;
    this.itemsTemp = itemsTemp;
  }
}
