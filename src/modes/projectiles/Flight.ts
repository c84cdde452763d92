import { SkillTarget } from "../../battle/skill/SkillTarget.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { Skill } from "../../common/names/Skill.ts";
import type { Row } from "../../config/rows.ts";
import { Facing } from "../../world/Consts.ts";
import type { ProjectileParams } from "./ProjectileParams.ts";

const DEGREE = Math.PI / 180;
const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/** Where a projectile is and where it goes: freely by its parameters, or towards a target. */
export class Flight {
  velX: number;
  velY: number;
  /** Radians of the aim it keeps, if its row lets it aim only once. */
  fixRad?: number;
  private target?: Unit;
  private isTracking = false;

  constructor(
    private readonly cfg: Row<"projectile">,
    readonly params: ProjectileParams,
    private readonly caster: Unit,
    public x: number,
    public y: number,
    public facing: Facing,
    /** Degrees. A positive angle turns the shot downwards, whichever way it faces. */
    angle: number,
  ) {
    const turn = facing * angle * DEGREE;
    const velX = params.velX * facing;
    this.velX = velX * Math.cos(turn) - params.velY * Math.sin(turn);
    this.velY = velX * Math.sin(turn) + params.velY * Math.cos(turn);
  }

  move(dt: number) {
    if (this.cfg.trackRadius && !this.hasTarget) this.searchTarget();
    if (this.isTracking) this.aim();
    else this.accelerate(dt);
    this.x += this.velX * dt;
    this.y += this.velY * dt;
  }

  private accelerate(dt: number) {
    const { params, facing, cfg } = this;
    const [min, max] = facing === Facing.Right ? [params.velXMin, params.velXMax] : [-params.velXMax, -params.velXMin];
    this.velX = clamp(this.velX + params.accelX * facing * dt, min, max);
    this.velY = clamp(this.velY + (cfg.g + params.accelY) * dt, params.velYMin, params.velYMax);
  }

  private get hasTarget(): boolean {
    return !!this.target && !this.target.isDead() && !this.target.isDestroyed();
  }

  /** The caster's own target at any distance, else the nearest enemy within reach. */
  searchTarget() {
    const { target } = this.caster;
    this.target = target && !target.isDead() ? target : this.nearestEnemy();
    if (this.target) this.isTracking = true;
  }

  private nearestEnemy(): Unit | undefined {
    let nearest: Unit | undefined;
    let least = this.cfg.trackRadius ** 2;
    for (const unit of this.caster.bf.getUNneutralTargetUnits(this.caster.camp)) {
      if (!SkillTarget.isTargetValid(unit) || !unit.data?.visible || unit.data.isWood) continue;
      const distance = (unit.x - this.x) ** 2 + (unit.y - this.y) ** 2;
      if (distance < least) [nearest, least] = [unit, distance];
    }
    return nearest;
  }

  /** Flies at the middle of the target's body. Without a target it goes on as it was. */
  aim() {
    const { target, cfg } = this;
    if (!target || !this.hasTarget) return;
    let rad = this.fixRad ?? Math.atan2(target.y - (target.data?.height ?? 0) / 2 - this.y, target.x - this.x);
    if (cfg.specialTrackType !== Skill.ProjectileTrackEm.None) this.fixRad = rad;
    rad = this.fixRad ?? rad;
    this.velX = cfg.trackSpeed * Math.cos(rad);
    this.velY = cfg.trackSpeed * Math.sin(rad);
  }

  /** On the ground or a wall: 1 bounces, 2 goes on level. */
  meetGround(change: number) {
    if (change === 1) this.velY = -this.velY;
    else if (change === 2) this.velY = 0;
  }

  /** On somebody: 1 flies back, 2 stops. */
  meetActor(change: number) {
    if (change === 1) {
      this.velX = -this.velX;
      this.facing = -this.facing as Facing;
    } else if (change === 2) this.velX = this.velY = 0;
  }
}
