/*
 * Works out the length of a story command in frames, from its own fields or from the world as it
 * stands. `getCMDDura` picks the rule by command type, and nearly all rules reckon in milliseconds
 * and pass through `frames`, which rounds up and stops at `ENDLESS`. Walks are the costly case:
 * `moveTime` looks for a remembered time before `getActorMoveTime` searches a path. Remembered
 * times hold for one world only, so `forget` has to be called when the world changes.
 */
import type { StoryCommand } from "../../../story/timeline/commands.ts";
import { isNumber, StoryCMDTypeEnum } from "../../../story/timeline/commands.ts";
import type { StoryCMDMgr } from "../../../story/timeline/StoryCMDMgr.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { HabitType } from "../../../world/actor/ActorType.ts";
import { Consts } from "../../../world/Consts.ts";
import { current } from "../../../world/current.ts";
import type { Edge } from "../../../world/path/Graph.ts";
import { EdgeType } from "../../../world/path/Graph.ts";

const FRAMES_PER_SECOND = 24;
/** What has no end reaches beyond every timeline. */
export const ENDLESS = 9999;

const kind = StoryCMDTypeEnum;

/** Milliseconds as frames. */
const frames = (ms: number) => Math.min(ENDLESS, Math.ceil((ms * FRAMES_PER_SECOND) / 1000));

/** Tells how long commands take, so that the timeline can show it. The player itself never asks. */
export class EditCMDDuraMgr {
  /** Looking for ways takes its time. They stay as they are while the world does. */
  private walks = new WeakMap<StoryCommand, number>();

  constructor(private readonly story: StoryCMDMgr) {}

  /** To be called for each new world. */
  forget() {
    this.walks = new WeakMap();
  }

  /** In frames. Some have none. */
  getCMDDura(command: StoryCommand): number {
    const { Duration, Duration2 } = command;
    switch (command.CMDType) {
      case kind.Action:
        return this.actionLength(command);
      case kind.PopoChatter:
        return frames(command.ChatDuraTime ?? 0);
      case kind.Move:
        return Math.max(1, frames(this.moveTime(command)));
      case kind.ShowEff:
        // No duration, or 0, means that the effect stays, unlike a fade below, where it means 1
        // frame.
        return Duration ? frames(Duration) : ENDLESS;
      case kind.ShakeScreen:
        // A missing or zero fade speed would spoil the division, so it counts as 1 frame. A shake
        // of 2 fading at 2 takes 1000 ms, which is 24 frames.
        return command.ShakeFadeSpeed ? frames((1000 * (command.ShakeShaky ?? 0)) / command.ShakeFadeSpeed) : 1;
      case kind.CameraMove:
        return this.cameraLength(command);
      case kind.ActorGoDie:
      case kind.Visible:
        return Duration ? frames(Duration) : 1;
      case kind.FlushScene:
        return Math.max(1, frames((Duration ?? 0) + (Duration2 ?? 0)));
      default:
        return 1;
    }
  }

  private actionLength(command: StoryCommand): number {
    const { template } = this.story.getHandlerActor(command)?.skeleton ?? {};
    const animation = template?.animations.find(({ name }) => name === command.Action);
    return animation ? frames(animation.duration) : 1;
  }

  private cameraLength({ TargetX, CameraSpeed }: StoryCommand): number {
    const x = current.world?.camera.x || 0;
    // Distance over speed is in milliseconds. Speed 0 gives Infinity, which `frames` cuts to
    // `ENDLESS`; with no distance either it gives NaN, which `|| 1` turns into one frame.
    return Math.max(1, frames(Math.abs((TargetX ?? 0) - x) / (CameraSpeed ?? 1)) || 1);
  }

  private moveTime(command: StoryCommand): number {
    // Tested before `BoolParam`, so a command with both set takes its `Duration`.
    if (command.BoolParam2) return command.Duration ?? 0;
    // One millisecond, not one frame; rounding up makes it a single frame.
    if (command.BoolParam) return 1;
    const known = this.walks.get(command);
    if (known !== undefined) return known;
    const actor = this.story.getHandlerActor(command);
    // Not remembered, so the walk is measured properly once the actor is there.
    if (!actor) return 1;
    const time = this.getActorMoveTime(actor, command);
    // Who flies sets out from wherever he is.
    if (actor.habit === HabitType.Land) this.walks.set(command, time);
    return time;
  }

  /** Milliseconds of a walk or flight. */
  getActorMoveTime(actor: Actor, command: StoryCommand): number {
    const { TargetX, TargetY, NumParam3, NumParam4 } = command;
    if (!isNumber(TargetX) || !isNumber(TargetY)) return 1;
    const target = this.story.getTargetPos({ x: TargetX, y: TargetY });
    // The speed is in pixels a second: at 300, a pixel takes 3.33 ms.
    const perPixel = 1000 / actor.speedAttr;
    // Flyers go straight from where they are now, and need neither a platform nor the start stored
    // in the command.
    if (actor.habit === HabitType.Flying) return Math.hypot(target.x - actor.x, target.y - actor.y) * perPixel;
    const platform = this.story.getPlatformByPos(target);
    if (actor.habit !== HabitType.Land || !platform || !isNumber(NumParam3) || !isNumber(NumParam4)) return 1;
    const start = this.story.getTargetPos({ x: NumParam3, y: NumParam4 });
    const path = actor.level.search([], start, { x: target.x, y: platform.y });
    let way = 0;
    let { x } = start;
    for (const next of wayPoints(path)) {
      // Only the distance across counts, also when the way turns back. From 30 by way of 150 to
      // 330 it is 120 + 180 = 300 pixels, whatever the heights.
      way += Math.abs(next - x);
      x = next;
    }
    // An empty path means that no way was found, not that the walk takes no time.
    return path.length > 0 ? way * perPixel : 1;
  }
}

/** Where a way leaves the ground, comes down and ends. */
function wayPoints(path: readonly Edge[]): number[] {
  // Walks between two jumps need no points of their own, as the landing and the next take-off
  // already bound them. Only a walk at the very end adds its goal.
  const nodes = path.flatMap(({ type, start, end }) => (type === EdgeType.Jump ? [start, end] : []));
  const last = path.at(-1);
  if (last?.type === EdgeType.Walk) nodes.push(last.end);
  // Nodes count in tiles, and half a tile more gives the middle: column 3 lies at 3.5 tile widths.
  return nodes.map(({ x }) => (x + 0.5) * Consts.TileWidth);
}
