/*
 * Moves one altar frame by frame, either by a push or by a fall. In a push the altar and the hero
 * advance by the same distance, as far as the ray gets. Once the altar has left its platform
 * entirely, it is set beside the end and sinks to the next one, even if the pushing stops.
 */
import type { Actor } from "../../actor/Actor.ts";
import { ActorEvents } from "../../actor/ActorEvents.ts";
import type { Platform } from "../../level/Platform.ts";
import type { Altar } from "./Altar.ts";

/** Pixels per second. */
const PUSH_SPEED = 200;
const FALL_SPEED = 400;

/** Moves an altar that a hero pushes along its platform, and lets it fall off the ends. */
export class PushedBox {
  isPushed = false;
  private ground?: Platform = undefined;
  /**
   * Keeps a fall going: an altar set beside the end still touches it by the inclusive test in
   * `update`, which alone would push it again.
   */
  private isFalling = false;

  constructor(private readonly altar: Altar) {}

  /** `dt` is in seconds. */
  update(dt: number) {
    const { altar, isPushed, isFalling } = this;
    const hero = altar.world.getMainHeroActor();
    if (!altar.platform || !hero || !(isPushed || isFalling)) return;
    const { x, y, width, world } = altar;
    this.ground ??= world.level.getLandPlatform(x, y);
    const { ground } = this;
    if (!ground) return;
    const isCarried = x + width / 2 >= ground.left && x - width / 2 <= ground.right;
    if (isFalling || !isCarried) this.fall(ground, FALL_SPEED * dt);
    else this.push(hero, ground, PUSH_SPEED * dt);
  }

  /** Walls and other boxes stop it. */
  private push(hero: Actor, ground: Platform, way: number) {
    const { altar } = this;
    const { x, y, width, world } = altar;
    const next = world.level.raycastX(x, y - 1, x + way * hero.facing, width / 2, altar.platform);
    if ((next - x) * hero.facing <= 0) return;
    altar.moveTo(next, ground.y);
    hero.setPositionForce(hero.x + next - x, hero.y);
    hero.addEvent(ActorEvents.Push);
  }

  private fall({ left, right }: Platform, way: number) {
    const { altar } = this;
    const { x, y, width, world } = altar;
    // The nearer end, half a width out: with a platform from 0 to 300 and a width of 100, x = 351
    // becomes 350.
    const beside = x < (left + right) / 2 ? left - width / 2 : right + width / 2;
    const below = world.level.getLandPlatform(beside, y);
    this.isFalling = below !== undefined;
    if (!below) return;
    altar.moveTo(beside, Math.min(y + way, below.y));
    this.isFalling = altar.y < below.y;
    if (!this.isFalling) this.ground = below;
  }
}
