/*
 * Keeps the place of an item in a rectangle and lets a skeleton follow it. The rectangle exists
 * from construction on, while the skeleton arrives when its file has loaded, so an item can be
 * moved, selected or destroyed before there is anything to see. createView() then catches up with
 * what has happened meanwhile.
 */
import { resPaths } from "../../common/resPaths.ts";
import type { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { TempletCache } from "../../world/effects/TempletCache.ts";
import { Rect } from "../../world/Rect.ts";
import { modelOf } from "./placing.ts";

/** By their ids. */
const kinds = [
  { name: "1/dz_yezijing1", width: 60, height: 120, obstacle: false },
  { name: "1/dz_hansaierxiaodi", width: 60, height: 120, obstacle: false },
  { name: "3001/zhuankuai", width: 120, height: 120, obstacle: true },
];

const kNormalZOrder = 0;
const kSelectionZOrder = 1;

/** Something that is carried along and stands on floors. */
export class EditableItem {
  readonly obstacle: boolean;
  readonly viewRect: Rect;
  private skeleton?: Skeleton = undefined;
  private isDestroyed = false;
  private isSelected = false;

  constructor(readonly id: number) {
    // The id is an index into the list above, and one outside 0 to 2 throws here.
    const { width, height, obstacle } = kinds[id];
    this.obstacle = obstacle;
    // The origin is the middle of the lower edge: kind 0 reaches from -30 to 30 across and from
    // -120 up to 0.
    this.viewRect = new Rect(-width / 2, -height, width / 2, 0);
  }

  get rc(): Rect {
    return modelOf(this.viewRect);
  }

  async createView(cache: TempletCache, layer: Node) {
    const template = await cache.load(`${resPaths.RES_SKIN_PATH}${kinds[this.id].name}.sk`);
    // destroyView() may have run during the loading, and a skeleton added now would be left on the
    // layer with nobody to remove it.
    if (!template || this.isDestroyed) return;
    this.skeleton = layer.addChild(template.build());
    this.skeleton.play(template.hasAnimation("idle") ? "idle" : 0, true);
    this.place();
    this.select(this.isSelected);
  }
  destroyView() {
    this.isDestroyed = true;
    this.skeleton?.destroy();
  }

  /** Its feet stand in the middle of its lower edge. */
  private place() {
    this.skeleton?.pos(this.viewRect.centerX, this.viewRect.maxY);
  }
  moveViewTo(x: number, y: number) {
    this.viewRect.moveTo(x, y);
    this.place();
  }

  select(on: boolean) {
    // Remembered even without a skeleton, so that createView() can apply it later.
    this.isSelected = on;
    if (this.skeleton) this.skeleton.zIndex = on ? kSelectionZOrder : kNormalZOrder;
  }
}
