/*
 * Stores wing gems by uid. `create` takes the next number, sets the level from the gem's table row
 * and stores through `add`, which asserts that the uid is still free; `del` doesn't give a number
 * back.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import { WingGem } from "./WingGem.ts";

/** The wing gems that no hero wears. */
export class WingGemComp {
  bag: Record<number, WingGem> = {};
  idNext = 1;

  get(uid: number): WingGem | undefined {
    return this.bag[uid];
  }

  add(gem: WingGem) {
    assert(!this.bag[gem.uid], `wing gem ${gem.uid} is in the bag already`);
    this.bag[gem.uid] = gem;
  }

  create(cid: number): WingGem {
    const cfg = DBC.wingGem.need(cid);
    const gem = Object.assign(new WingGem(), { uid: this.idNext, cid, level: cfg.levelInit });
    this.idNext += 1;
    this.add(gem);
    return this.bag[gem.uid];
  }

  del(uid: number) {
    delete this.bag[uid];
  }
}
