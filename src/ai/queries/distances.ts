import type { Unit } from "../../battle/unit/Unit.ts";
import { DB } from "../../config/DB.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import type { MovingActor } from "../../world/actor/MovingActor.ts";
import { Facing } from "../../world/Consts.ts";
import { GridCollisionType } from "../../world/level/GridCollisionType.ts";
import type { Ground } from "../../world/level/Ground.ts";
import type { Level } from "../../world/level/Level.ts";
import type { Platform } from "../../world/level/Platform.ts";
import { unitOf } from "./who.ts";

/** How far something reaches: to the left, to the right, up and down. */
export type Range = readonly [left: number, right: number, top: number, bottom: number];

interface XY {
  readonly x: number;
  readonly y: number;
}

/** Pixels by which a point lies above the feet, to be in the tile where the body is. */
const JUST_ABOVE = 0.0001;

const flipped: [number, number, number, number] = [0, 0, 0, 0];

/** The range as somebody with this facing has it. The answer for the left side holds until the next call. */
export function getRangeFlip(facing: number, range: Range | undefined): Range | undefined {
  if (!range || facing !== Facing.Left) return range;
  [flipped[1], flipped[0], flipped[2], flipped[3]] = range;
  return flipped;
}

/** Whether the target's point lies in the range around the centre. */
export function getRange(center: XY, target: XY, range: Range | undefined): boolean {
  if (!range) return false;
  const [dx, dy] = [target.x - center.x, target.y - center.y];
  return dx >= -range[0] && dx <= range[1] && dy >= -range[2] && dy <= range[3];
}

export const judgeTwoPosDistance = (x1: number, y1: number, x2: number, y2: number, limit: number): boolean =>
  Math.hypot(x2 - x1, y2 - y1) <= limit;

/** Whether there is more room ahead on the platform. */
export const jumpPlatformDistance = (facing: number, x: number, { left, right }: Platform, value: number): boolean =>
  (facing === Facing.Left ? x - left : right - x) > value;

/** Full width by the tables; 0 for pets, ships and all others without one. */
export function getActorBodywidth(actor: MovingActor): number {
  switch (actor.type) {
    case ActorType.NPC:
    case ActorType.Monster:
      return DB.MonsterJson.get(actor.typeID)?.width ?? 0;
    case ActorType.Hero:
    case ActorType.OtherHero:
      return DB.HeroVocationJson.get(unitOf(actor)?.vocation ?? 0)?.width ?? 0;
    default:
      return 0;
  }
}

const bodyX = ({ data, x }: Unit): number => data?.body.x || (data?.x ?? x);

/** Horizontal gap between the unit's middle and the target's side. */
export function getTotargetDistance(unit: Unit, target: Unit): number {
  const dx = Math.abs(bodyX(unit) - bodyX(target));
  return Math.max(0, dx - (target.data ? getActorBodywidth(target.data) / 2 : 0));
}

// ---- walls and the area of a running fight, of which the sides alone count

export const isBlock = (level: Ground, x: number, y: number): boolean =>
  level.getGridCollisionType(x, y - JUST_ABOVE) === GridCollisionType.Block;

export const fixLeft = (level: Ground): number => (level as Level).fixRect?.x ?? Number.NEGATIVE_INFINITY;
export const fixRight = (level: Ground): number => (level as Level).fixRect?.right ?? Number.POSITIVE_INFINITY;
export const isOutsideFixArea = (level: Ground, x: number): boolean => x < fixLeft(level) || x > fixRight(level);
