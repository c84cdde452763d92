import type { Texture } from "pixi.js";
import { resPaths } from "../../../common/resPaths.ts";
import { loader } from "../../../engine/Loader.ts";
import { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import { tween } from "../../../engine/Tween.ts";
import { makeBackgroundSprite } from "../../level/backdrop.ts";
import type { World } from "../../World.ts";
import { FADE_MS, isColor } from "./values.ts";

/** The picture behind everything, which may change while a map is played. */
export class FarBackground {
  /** What was asked for last, if it was a picture. */
  private name = "";
  private color?: Node = undefined;

  constructor(private readonly world: World) {}

  private get ownName(): string {
    return this.world.level.getFirstMapInstance().mapCFG?.bg ?? "";
  }

  change(value: string) {
    if (value === this.name) return;
    this.color?.destroy();
    this.color = undefined;
    if (value === "clear") {
      if (this.name && this.name !== this.ownName) this.fadeTo(this.ownName);
      this.name = "";
    } else if (isColor(value)) this.fill(value);
    else {
      this.name = value;
      this.fadeTo(value);
    }
  }

  private fill(color: string) {
    const { farBg } = this.world.level;
    const node = this.putBefore(farBg, new Node());
    node.draw.rect(0, 0, stage.width, stage.height, color);
    this.color = node;
  }

  /** The new picture appears before the old one. One that can't be had leaves everything as it is. */
  private fadeTo(name: string) {
    const { level } = this.world;
    loader.load<Texture>(resPaths.RES_MAP_IMAGE_PATH + name, (picture) => {
      if (!picture || !this.world.running) return;
      const before = level.farBg;
      const next = makeBackgroundSprite(name, before?.scaleX ?? 1)!;
      level.farBg = this.putBefore(before, next);
      next.alpha = 0;
      tween(next, { alpha: 1 }, FADE_MS, { done: () => before?.destroy() });
    });
  }

  private putBefore<T extends Node>(before: Node | undefined, node: T): T {
    node.zIndex = before?.zIndex ?? -999;
    return this.world.lightRoot.addChild(node);
  }
}
