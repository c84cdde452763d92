import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";

interface Pose {
  animation: string;
  scale?: number;
  /** An empty list is the middle of the box. */
  place?: readonly number[];
}

/** A figure that stands in a box of a screen and can be exchanged. Of several on their way only the last one enters. */
export class Figure {
  private readonly holder = new Node();
  private request = 0;

  constructor(box: Node) {
    this.holder.mouseEnabled = false;
    box.addChild(this.holder);
  }

  async show(url: string, { animation, scale = 1, place: [x = 0, y = 0] = [] }: Pose): Promise<Skeleton | undefined> {
    const request = ++this.request;
    // The loader reports what it can't load.
    const template = url ? await ResourceMgr.loadSpine(url).catch(() => undefined) : undefined;
    if (request !== this.request || this.holder.destroyed) return undefined;
    this.holder.destroyChildren();
    if (!template) return undefined;
    const figure = this.holder.addChild(template.build());
    figure.pos(x, y);
    figure.scale.set(scale);
    figure.play(animation, true);
    return figure;
  }

  clear() {
    this.request++;
    this.holder.destroyChildren();
  }
}
