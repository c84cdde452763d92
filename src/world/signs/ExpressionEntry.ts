/*
 * Shows a face in a bubble for the time its row gives, over a point that moves. The countdown
 * starts in the constructor while the templates load in the background, so slow loading shortens
 * the time on screen, and `node` is undefined until then. The owner calls tick(), looks at
 * `finished` and then calls destroy().
 */
import { assert } from "../../common/assert.ts";
import type { Point } from "../../common/MathUtil.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { clock } from "../../engine/Clock.ts";
import { Image } from "../../engine/controls/Image.ts";
import { Node } from "../../engine/Node.ts";
import type { TempletCache } from "../effects/TempletCache.ts";

const EXPRESSIONS = "dynamic/datas/effect/expression/";
const BUBBLES = "dynamic/datas/effect/bubble/";
/** A moving bubble stands still once it has unfolded. */
const UNFOLD_MS = 400;

/** A feeling in a bubble, over whom it belongs to. */
export class ExpressionEntry {
  node?: Node;
  private left: number;
  /**
   * Tells a build that is still loading that its entry was destroyed, or it would add a node that
   * nobody removes.
   */
  private isGone = false;

  constructor(
    private readonly templets: TempletCache,
    root: Node,
    row: Row<"expression">,
    /** Goes on moving. */
    readonly followed: Readonly<Point>,
    private readonly offsetY: number,
  ) {
    this.left = row.time;
    void this.build(root, row);
  }

  get finished(): boolean {
    return this.left <= 0;
  }

  private async build(root: Node, { icon, bubbleID, scale, alpha }: Row<"expression">) {
    const bubble = assert(DB.BubbleJson.get(bubbleID), `no bubble ${bubbleID}`);
    // Loaded together, so that face and bubble appear at once. Without `switch` the bubble is a
    // still image and needs no template.
    const [face, frame] = await Promise.all([
      this.templets.load(EXPRESSIONS + icon),
      bubble.switch ? this.templets.load(BUBBLES + bubble.file) : undefined,
    ]);
    if (this.isGone || !face) return;
    const node = new Node();
    // If a moving bubble has no template, neither branch runs and the face appears alone.
    if (frame) {
      const skeleton = node.addChild(frame.build());
      skeleton.play(0);
      clock.once(UNFOLD_MS, skeleton, skeleton.pause);
    } else if (!bubble.switch) {
      node.addChild(Object.assign(new Image(), { skin: BUBBLES + bubble.file }));
      node.pivot.set(bubble.anchorX, bubble.anchorY);
    }
    const feeling = node.addChild(face.build());
    feeling.pos(bubble.slotX, bubble.slotY);
    feeling.play(0, true);
    node.scale.set(scale[0], scale[1]);
    node.alpha = alpha;
    this.node = root.addChild(node);
    // Without this the node would stay at the layer's origin until the next tick.
    this.place();
  }

  private place() {
    this.node?.pos(this.followed.x, this.followed.y - this.offsetY);
  }

  end() {
    // Only runs the time out. The node stays until the owner sees `finished` and destroys the
    // entry.
    this.left = 0;
  }

  tick(dt: number) {
    this.place();
    this.left -= dt;
  }

  destroy() {
    this.isGone = true;
    this.node?.destroy();
  }
}
