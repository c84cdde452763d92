import { Consts } from "../../Consts.ts";
import { GridCollisionType } from "../../level/GridCollisionType.ts";
import type { Ground } from "../../level/Ground.ts";
import type { Platform } from "../../level/Platform.ts";

/** A longer way down in one frame could pass a platform, which is one tile high. */
const LONGEST_FALL = Consts.TileHeight - 1;
/** Left of its speed when it hits a wall. */
const BOUNCE = 0.5;

/** Something small that has been thrown. It stays among the walls of its level and comes down on a platform. */
export class Toss {
  /** Pixels per second, downwards. */
  speedY = 0;
  /** It has left the level, and will never land. */
  isLost = false;

  constructor(
    private readonly level: Ground,
    public x: number,
    public y: number,
    /** Platforms above this line let it through. */
    private readonly landsFrom: number,
    public speedX = 0,
  ) {}

  /** Falls for a frame, which adds `gravity` to its speed. Gives the platform that it has come down on. */
  fall(gravity: number, dt: number): Platform | undefined {
    this.speedY += gravity;
    this.moveAside(this.speedX * dt);
    const way = Math.min(this.speedY * dt, LONGEST_FALL);
    if (way < 0) {
      if (this.enters(this.x, this.y + way)) this.speedY = 0;
      else this.y += way;
      return undefined;
    }
    this.y += way;
    if (this.y > this.level.rect.bottom) this.isLost = true;
    if (this.y < this.landsFrom && !this.isSolid(this.x, this.y - 1)) return undefined;
    return this.level.getEnabledPlatform(this.x, this.y - 1);
  }

  private moveAside(way: number) {
    if (this.enters(this.x + way, this.y)) this.speedX *= -BOUNCE;
    else this.x += way;
  }

  /** Whether a step leads from the air into a wall. What has been dropped inside of one finds its way out. */
  private enters(x: number, y: number): boolean {
    return this.isSolid(x, y - 1) && !this.isSolid(this.x, this.y - 1);
  }

  private isSolid(x: number, y: number): boolean {
    return this.level.getGridCollisionType(x, y) === GridCollisionType.Block;
  }

  /** Moves straight to a point, not beyond it. */
  flyTo(x: number, y: number, way: number) {
    const distance = Math.hypot(x - this.x, y - this.y);
    const share = distance > way ? way / distance : 1;
    this.x += (x - this.x) * share;
    this.y += (y - this.y) * share;
  }
}
