/*
 * Redraws a picture of the world's inner state on the debug layer each frame while it is switched
 * on. The world calls update after the actors have moved, and the key is sampled there. Two flags
 * choose what is drawn from the level, the actors, the things and the records. Blows come in
 * between through a listener and wait in a list until their time is up.
 */
import type { Drawing } from "../engine/draw/Drawing.ts";
import { NavigationSlot } from "./actor/slots.ts";
import { Consts } from "./Consts.ts";
import type { Body } from "./collision/Body.ts";
import { Polygon } from "./collision/Polygon.ts";
import type { XY } from "./level/Ground.ts";
import type { Part } from "./Mode.ts";
import { GridTypes } from "./map/GridTypes.ts";
import { PressKey } from "./PressKey.ts";
import { EdgeType } from "./path/Graph.ts";
import type { World } from "./World.ts";
import { WorldLayerType } from "./WorldType.ts";

const Key0 = 48;
/** Seconds that a blow stays in view. */
const STAY = 1;

const { TileWidth, TileHeight } = Consts;

/** Corners x, y, x, y, ... */
function outlineOf(body: Body): number[] {
  // A polygon draws itself into this list instead of onto a pen. Other bodies leave it empty, and
  // drawOutline then skips them, since a line needs two points, so four numbers.
  const corners: number[] = [];
  const add = (x: number, y: number) => void corners.push(x, y);
  if (body instanceof Polygon) body.draw({ moveTo: add, lineTo: add, arc() {} });
  return corners;
}

const drawOutline = (pen: Drawing, corners: number[], color: string) =>
  corners.length > 2 && pen.lines(0, 0, corners, color, 2);

/** Draws ground, bodies, blows and ways over the world, once the key 0 has switched it on. */
export class DebugView implements Part {
  private readonly key = new PressKey(Key0);
  /** Ground, bodies, blows and the areas of triggers. */
  bodies = false;
  /** Jumps that the map allows, and where everybody is going. */
  ways = false;
  /**
   * Lets update run once more after switching off, to clear the last picture; later frames return
   * early.
   */
  private isDrawn = false;
  private blows: { corners: number[]; end: number }[] = [];

  constructor(private readonly world: World) {
    world.sfxMgr.blowListeners.add((outline) => this.keep(outline));
  }

  /** A blow is over within a frame. */
  private keep(body: Body) {
    // Corners are taken at once, and nothing is stored while bodies are off, as only drawBodies
    // empties the list. A blow at time 12.5 shows until 13.5.
    if (this.bodies) this.blows.push({ corners: outlineOf(body), end: this.world.time + STAY });
  }

  update() {
    // If either flag is on, a press turns both off.
    if (this.key.tick().isPress) this.bodies = this.ways = !(this.bodies || this.ways);
    const isOn = this.bodies || this.ways;
    if (!isOn && !this.isDrawn) return;
    this.isDrawn = isOn;
    const pen = this.world.getRoot(WorldLayerType.Debug).draw.clear();
    if (this.bodies) {
      this.drawGround(pen);
      this.drawBodies(pen);
    }
    if (this.ways) this.drawWays(pen);
  }

  private drawBodies(pen: Drawing) {
    for (const { rect } of this.world.level.dynamicPlatforms) {
      pen.rect(rect.x, rect.y, rect.width, rect.height, "#00ff007f");
    }
    for (const { body, data: trap } of this.world.actors) {
      for (const each of [body, trap?.body, trap?.triggerBody]) {
        if (each) drawOutline(pen, outlineOf(each), each === body ? "#00ff00" : "#ff00ff");
      }
    }
    for (const { collision } of this.world.things) if (collision) drawOutline(pen, outlineOf(collision), "#00ff00");
    for (const { left, top, right, bottom } of this.world.records.triggerEventAreas.values()) {
      drawOutline(pen, [left, top, right, top, right, bottom, left, bottom, left, top], "#2d94f3");
    }
    this.blows = this.blows.filter(({ end }) => end > this.world.time);
    for (const { corners } of this.blows) drawOutline(pen, corners, "#00ffff");
  }

  private drawGround(pen: Drawing) {
    for (const map of this.world.level.mapInstances) {
      for (const { rect, y, disable_ } of map.platforms_) {
        if (!disable_) pen.rect(rect.x, y, rect.width, TileHeight, "#00ff007f");
      }
      // Platforms above are drawn even for a map that isn't visible; tiles are not.
      if (!map.isVisible) continue;
      const { types_, tileNumX } = map.res;
      // Tiles are stored row by row: with 20 to a row, index 45 is column 5, row 2.
      types_.forEach((type, i) => {
        if (type === GridTypes.None) return;
        const x = (map.tx + (i % tileNumX)) * TileWidth;
        const y = (map.ty + Math.floor(i / tileNumX)) * TileHeight;
        pen.rect(x, y, TileWidth, TileHeight, type === GridTypes.Block ? "#ff000040" : "#0000ff40");
      });
    }
  }

  /** Jumps up and down between the same tiles lie side by side. */
  private drawWays(pen: Drawing) {
    for (const { edges } of this.world.level.graph.nodes) {
      for (const { type, start, end } of edges) {
        if (type !== EdgeType.Jump) continue;
        // Rows count downwards, so a level jump counts as up. An upward jump from tile (3, 5)
        // starts at x 3 * 60 + 24 = 204, y 5.5 * 60 = 330.
        const isUp = start.y >= end.y;
        const shift = TileWidth * (isUp ? 0.4 : 0.6);
        const [from, to] = [start, end].map(({ x, y }) => [x * TileWidth + shift, (y + 0.5) * TileHeight]);
        pen.line(from[0], from[1], to[0], to[1], isUp ? "#00ff00" : "#0000ff");
      }
    }
    for (const actor of this.world.actors) {
      const { curDestination, finalDestination } = actor.getComp(NavigationSlot) ?? {};
      // The line runs from the actor over its current destination to the final one; a missing step
      // is left out.
      let from: XY = actor;
      for (const step of [curDestination, finalDestination]) {
        if (!step) continue;
        const to = { x: step.x, y: step.platform?.y ?? step.y };
        pen.line(from.x, from.y, to.x, to.y, "#ffd24a", 3);
        from = to;
      }
    }
  }
}
