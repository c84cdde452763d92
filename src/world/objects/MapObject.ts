import { InteractiveTypeEm, playAnimType } from "../../common/names/Rezirevaro.ts";
import { clock } from "../../engine/Clock.ts";
import { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { Interactive_SceneView } from "../actor/Interactive_SceneView.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import type { Polygon } from "../collision/Polygon.ts";
import type { MapPoint } from "../map/records.ts";
import type { World } from "../World.ts";
import { WorldLayerType } from "../WorldType.ts";

type Pair = readonly number[];

/** Something that stands on the map and waits for the hero. It offers him a button while he stands in its box. */
export abstract class MapObject<Point extends MapPoint = MapPoint> {
  /** Stands where the object does. */
  readonly body: Node;
  /** There once it has loaded. */
  skeleton?: Skeleton = undefined;
  destroyed = false;
  protected box?: Polygon = undefined;
  protected isOffered = false;
  private sign?: Interactive_SceneView = undefined;

  constructor(
    readonly world: World,
    readonly point: Point,
  ) {
    this.body = world.getRoot(WorldLayerType.SceneUI).addChild(new Node()).pos(point.x, point.y);
    world.things.add(this);
  }

  /** What it is, for those who look for it. */
  get name(): string {
    return this.constructor.name;
  }

  get readiness(): "offered" | "usable" | "closed" {
    if (this.isOffered) return "offered";
    return this.collision ? "usable" : "closed";
  }

  /** Where the hero has to stand. Nothing when there is nothing to be had. */
  get collision(): Polygon | undefined {
    return this.destroyed ? undefined : this.box;
  }

  /** A box with its feet at the object, moved by an offset. */
  protected boxOf([width, height]: Pair, [x = 0, y = 0]: Pair = []): Polygon {
    return createColliderBox(this.body.x + (x || 0), this.body.y + (y || 0), width, height, 0.5, 1);
  }

  /** Nothing when the file can't be had, or when the object has gone by then. */
  protected async load(url: string, scaleX = 1, scaleY = scaleX): Promise<Skeleton | undefined> {
    const template = await this.world.templetCache.load(url);
    if (!template || this.destroyed) return undefined;
    this.skeleton = this.body.addChildAt(template.build(), 0);
    this.skeleton.scale.set(scaleX, scaleY);
    return this.skeleton;
  }

  /** `dt` is in seconds. */
  abstract update(dt: number): void;

  // ---- the button

  /** Tells the interface that the button comes or goes. */
  protected abstract tellOffer(isOffered: boolean): void;

  protected offer(isOffered: boolean) {
    if (isOffered === this.isOffered) return;
    this.isOffered = isOffered;
    this.tellOffer(isOffered);
  }

  /** Whether the hero in the player's hand stands there. */
  protected get isHeroHere(): boolean {
    const hero = this.world.getMainHeroActor();
    return !!hero && !hero.dead && !!this.collision?.collides(hero.body);
  }

  /** Floats `height` over the object while its button is there. */
  protected showSign(isShown: boolean, height: number) {
    if (!isShown && !this.sign) return;
    this.sign ??= Object.assign(this.body.addChild(new Interactive_SceneView()), { anchorX: 0.5, anchorY: 1 });
    this.sign.pos(0, -height);
    this.sign.setData(InteractiveTypeEm.sigh, isShown ? playAnimType.show : playAnimType.hide);
  }

  destroy() {
    if (this.destroyed) return;
    this.offer(false);
    this.destroyed = true;
    this.world.things.delete(this);
    clock.clearAll(this);
    this.body.destroy();
    this.skeleton = undefined;
  }
}
