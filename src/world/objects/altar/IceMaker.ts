/*
 * Lets an altar put further altars into an area beside it, limited by their number and by free
 * room; they join the manager's list like others.
 */
import { Rect } from "../../Rect.ts";
import { playToEnd } from "../playToEnd.ts";
import type { Altar } from "./Altar.ts";

const MOST_PRODUCTS = 3;

/** Makes another altar beside its own at each press, as long as there is room. */
export class IceMaker {
  private readonly products: Altar[] = [];
  isProducing = false;

  constructor(private readonly altar: Altar) {}

  private get produceArea(): Rect {
    const { x, y, cfg, mirror } = this.altar;
    const [width, height] = cfg!.produceAreaSize;
    const [dx = 0, dy = 0] = cfg!.producePosOffset;
    // At x 500 with width 200 and dx 150 the area spans 550 to 750, mirrored 250 to 450.
    const left = x - width / 2 + dx * mirror;
    return new Rect(left, y - height + dy, left + width, y + dy);
  }

  private get isAreaFree(): boolean {
    const { minX, maxX, minY, maxY } = this.produceArea;
    // Strict comparisons: altars that merely touch the edge leave it free.
    return !this.altar.mgr.altarAltars.some(
      (other) =>
        other !== this.altar &&
        !other.destroyed &&
        other.x - other.width / 2 < maxX &&
        other.x + other.width / 2 > minX &&
        other.y - other.height < maxY &&
        other.y > minY,
    );
  }

  async handBtnTrigger() {
    const { altar, products } = this;
    const { skeleton, cfg, mgr, point } = altar;
    const count = products.filter(({ destroyed }) => !destroyed).length;
    if (!skeleton || !altar.collision || this.isProducing || count >= MOST_PRODUCTS || !this.isAreaFree) return;
    // The altar's isBusy is already cleared here, so this flag keeps a second press out.
    this.isProducing = true;
    await playToEnd(skeleton, cfg!.aniInteractor[0]);
    this.isProducing = false;
    if (altar.destroyed) return;
    skeleton.play(cfg!.aniUnactiveIdle, true);
    const { minX, maxX, maxY } = this.produceArea;
    // Its feet stand at the middle of the area's lower edge.
    products.push(mgr.createOneProduceAltar(cfg!.productId, (minX + maxX) / 2, maxY, point.mapIndex));
  }
}
