/*
 * Holds the projectiles in flight, moves them once a frame and answers their questions about what
 * they touch. fire puts a new projectile on the list and hands it this object, so that it can ask
 * through find. find passes this object on to GameTools as the world to search: level, actors and
 * hero come from the real world, the projectiles from the list without whoever asks.
 */
import type { Body } from "../../world/collision/Body.ts";
import type { CollisionWorld } from "../../world/kinematics/GameTools.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import type { Part } from "../../world/Mode.ts";
import type { World } from "../../world/World.ts";
import type { Shot } from "./Projectile.ts";
import { Projectile } from "./Projectile.ts";

/** Everything that flies in a world. */
export class Projectiles implements Part, CollisionWorld {
  private flying: Projectile[] = [];
  /**
   * Set at the start of a search and kept afterwards, so the projectiles getter leaves out whoever
   * asked last.
   */
  private asker?: Projectile = undefined;

  constructor(private readonly world: World) {}

  fire(shot: Shot): Projectile {
    const projectile = new Projectile(this.world, this, shot);
    this.flying.push(projectile);
    return projectile;
  }

  /** What a projectile touches, itself left out. */
  find(asker: Projectile, flags: number, camp: number): Body[] | undefined {
    if (!flags) return undefined;
    // Has to be set before the query, which reads the projectiles getter.
    this.asker = asker;
    return GameTools.queryColliders(this, asker.body, flags, camp);
  }

  get level() {
    return this.world.level;
  }
  get actors() {
    return this.world.actors;
  }
  get projectiles(): readonly Projectile[] {
    return this.flying.filter((each) => each !== this.asker);
  }
  getMainHeroActor() {
    return this.world.getMainHeroActor();
  }

  /** What is fired during a frame moves from the next one on. */
  update(dt: number) {
    // The length is read once, so a shot pushed by one of these updates lies beyond the end.
    for (let i = 0, end = this.flying.length; i < end; i++) this.flying[i].update(dt);
    // Going backwards lets the last entry fill a gap unseen by nobody: it has been looked at
    // already. With b finished, [a, b, c] becomes [a, c]; the order of the list is not kept.
    for (let i = this.flying.length - 1; i >= 0; i--) {
      if (!this.flying[i].isFinished) continue;
      this.flying[i].destroy();
      this.flying[i] = this.flying.at(-1)!;
      this.flying.pop();
    }
  }

  destroy() {
    for (const projectile of this.flying) projectile.destroy();
    this.flying = [];
  }
}
