/*
 * Sends a swarm of animated orbs from one point to another and reports each arrival through a
 * callback. After loading the figure, fly fills the shared list and starts the frame loop; advance
 * steers the orbs, removes those that arrived and stops the loop once none are left.
 */
import { clamp, randomBetween } from "../../common/MathUtil.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { clock } from "../../engine/Clock.ts";
import type { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";

const ORB = "dynamic/datas/effect/drop/jingyanqiu.sk";
/**
 * Limits the orbs in flight altogether: with 4 still on their way, another call of fly adds 6.
 */
const ORBS_MAX = 10;
/** Pixels a second, at first and at last. */
const SPEEDS = [1200, 600] as const;
/**
 * Speed lost per second: 900 after 0.1 seconds, and the final 600 from 0.2 seconds on.
 */
const BRAKE = 3000;
/** They find their way within this time, in seconds, and then go straight. */
const CURVE_TIME = 1;
/** Radians a second. */
const TURN = 9;
const REACH = 30;
/**
 * A slow frame of 200 ms counts as 33 ms, so orbs lag instead of leaping.
 */
const LONGEST_STEP = 1 / 30;

interface Orb {
  figure: Skeleton;
  target: { x: number; y: number };
  angle: number;
  age: number;
}

/** Experience on its way from the store to a hero. */
export class ExpOrbs {
  private orbs: Orb[] = [];

  constructor(
    private readonly sky: Node,
    private readonly arrived: (x: number, y: number) => void,
  ) {}

  /** Places count from the upper left corner of the sky. */
  async fly(from: { x: number; y: number }, target: { x: number; y: number }) {
    // If loading fails, no orbs fly and no arrival is reported.
    const template = await ResourceMgr.loadSpine(ORB).catch(() => undefined);
    if (!template || this.sky.destroyed) return;
    const bearing = Math.atan2(target.y - from.y, target.x - from.x);
    while (this.orbs.length < ORBS_MAX) {
      const figure = this.sky.addChild(template.build());
      figure.mouseEnabled = false;
      figure.pos(from.x, from.y);
      figure.play(0, true);
      this.orbs.push({ figure, target, angle: bearing + randomBetween(-Math.PI / 2, Math.PI / 2), age: 0 });
    }
    clock.everyFrame(this, this.advance);
  }

  private advance() {
    const seconds = Math.min(LONGEST_STEP, clock.delta / 1000);
    for (const orb of this.orbs) this.steer(orb, seconds);
    const [home, away] = [this.orbs.filter(hasArrived), this.orbs.filter((orb) => !hasArrived(orb))];
    // Set before the callbacks run, so they find only orbs still flying.
    this.orbs = away;
    for (const { figure, target } of home) {
      figure.destroy();
      this.arrived(target.x, target.y);
    }
    if (away.length === 0) clock.clear(this, this.advance);
  }

  private steer(orb: Orb, seconds: number) {
    const { figure, target } = orb;
    const bearing = Math.atan2(target.y - figure.y, target.x - figure.x);
    // Wraps the difference into half a turn either way: 6 radians becomes about -0.28, the shorter
    // way round.
    const off = Math.atan2(Math.sin(bearing - orb.angle), Math.cos(bearing - orb.angle));
    orb.age += seconds;
    orb.angle += orb.age < CURVE_TIME ? clamp(off, -TURN * seconds, TURN * seconds) : off;
    const way = Math.max(SPEEDS[1], SPEEDS[0] - BRAKE * orb.age) * seconds;
    const left = Math.hypot(target.x - figure.x, target.y - figure.y);
    // Never moves farther than the distance left, so an orb cannot overshoot its target.
    figure.x += Math.cos(orb.angle) * Math.min(way, left);
    figure.y += Math.sin(orb.angle) * Math.min(way, left);
  }

  /**
   * Destroys the orbs without reporting them as arrived.
   */
  clear() {
    clock.clearAll(this);
    for (const { figure } of this.orbs.splice(0)) figure.destroy();
  }
}

const hasArrived = ({ figure, target }: Orb): boolean => Math.hypot(target.x - figure.x, target.y - figure.y) < REACH;
