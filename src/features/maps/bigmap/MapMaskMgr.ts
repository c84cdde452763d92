import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import type { Point } from "../../../common/MathUtil.ts";
import { SmallMap } from "../../../common/names/SmallMap.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { Node } from "../../../engine/Node.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { current } from "../../../world/current.ts";
import { worldServices } from "../../../world/services.ts";

/** A point covers its surroundings: from here on the hero is somewhere else. */
const BEHIND = 10;
const AHEAD = 9;
const CELL = 20;
/** Cells in a row, more than any map has. */
const CELLS = 65_536;

const HOLE = "res/smallMap/smallMap6.png";
const FOG = "#0b1c27";

const cellOf = (x: number, y: number) => Math.floor(x / CELL) + Math.floor(y / CELL) * CELLS;

/** Remembers where the hero has been since he came into the world. What he hasn't seen lies in fog. */
export class MapMaskMgr {
  private static _inst?: MapMaskMgr;
  static get inst(): MapMaskMgr {
    return (MapMaskMgr._inst ??= new MapMaskMgr());
  }

  /** Side of the square that is seen around a point. */
  readonly movePointRange = 600;
  private readonly points = new Map<number, Point[]>();

  private constructor() {
    E.on(Evt.UI_WORLD_LOADED, this, this.destory);
    E.on(SmallMap.Evt.UPDATE_ACTOR_MOVE, this, this.updateHeroPos);
  }

  updateHeroPos(actor: Actor) {
    if (actor.type !== ActorType.Hero || actor !== worldServices.handCtrl?.handlerActor) return;
    const x = Math.floor(actor.x);
    const y = Math.floor(actor.y);
    if (this.isKnown(x, y)) return;
    const cell = cellOf(x, y);
    const points = this.points.get(cell);
    if (points) points.push({ x, y });
    else this.points.set(cell, [{ x, y }]);
  }

  /** Runs with every step of the hero. The window around him lies in four cells at most. */
  private isKnown(x: number, y: number): boolean {
    const [left, right, top, bottom] = [x - BEHIND, x + AHEAD, y - BEHIND, y + AHEAD];
    const isNear = (point: Point) => point.x >= left && point.x <= right && point.y >= top && point.y <= bottom;
    const hasNear = (cell: number) => this.points.get(cell)?.some(isNear) === true;
    return (
      hasNear(cellOf(left, top)) ||
      hasNear(cellOf(right, top)) ||
      hasNear(cellOf(left, bottom)) ||
      hasNear(cellOf(right, bottom))
    );
  }

  /** The fog over the running level, a `scale`th of its size. */
  createMapMasks(scale: number): Node {
    const fog = new Node();
    const { rect } = current.world!.level;
    const size = this.movePointRange / scale;
    fog.draw.rect(rect.x / scale, rect.y / scale, rect.width / scale, rect.height / scale, FOG);
    for (const { x, y } of [...this.points.values()].flat()) {
      const hole = fog.addChild(new Image()).size(size, size);
      hole.skin = HOLE;
      hole.blendMode = "erase";
      hole.pos(x / scale - size / 2, y / scale - size / 2);
    }
    fog.cacheAs = "bitmap";
    return fog;
  }

  /** Another world is another map. */
  destory() {
    this.points.clear();
  }
}
