import type { MovingActor } from "../actor/MovingActor.ts";
import { DynamicPlatformSlot } from "../actor/slots.ts";
import { Consts } from "../Consts.ts";
import { GridCollisionType } from "../level/GridCollisionType.ts";
import type { Ground } from "../level/Ground.ts";
import type { Platform } from "../level/Platform.ts";
import { PlatformType } from "../level/Platform.ts";

/** Looks just above or below a body's feet. */
export const FEET = 0.00001;

/** Whether a body standing at (x, y) on tiles has nothing to stand on. */
export function isOverGap(level: Ground, x: number, y: number): boolean {
  if (y % Consts.TileHeight === 0 && level.getGridCollisionType(x, y) !== GridCollisionType.None) return false;
  if (level.getGridCollisionType(x, y - FEET) === GridCollisionType.JumpThrough) return true;
  return level.getGridCollisionType(x, y + FEET) === GridCollisionType.None;
}

/** Whether an actor standing at (x, y) has nothing under it. */
export function checkFallAtPos({ platform, level }: MovingActor, x: number, y: number): boolean {
  if (!platform) return false;
  if (platform.type === PlatformType.Static) return isOverGap(level, x, y);
  return x < platform.left || x > platform.right || platform.disable_ || y !== platform.y;
}

/** An actor that is itself a solid platform stands on its corners, all others on their middle. */
export const useStrictFallAndLandLogic = (actor: MovingActor) =>
  actor.getComp(DynamicPlatformSlot)?.platform?.type === PlatformType.DynamicBlock;

/** The platform that a body at height `y`, before that at `prevY`, comes to stand on at `prevX`. */
export function checkLand(level: Ground, prevX: number, y: number, prevY: number): Platform | undefined {
  const platform = level.getEnabledPlatform(prevX, y);
  return platform && prevY <= platform.y ? platform : undefined;
}
