import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { stopTweens } from "../../engine/Tween.ts";
import type { XY } from "../../world/level/Ground.ts";
import type { StoryCommand } from "./commands.ts";
import { isNumber } from "./commands.ts";

/** A straight piece of an effect's way. Its times are milliseconds from the beginning. */
interface StoryCMDEffMoveEachLineInfo {
  start: XY;
  end: XY;
  startTime: number;
  endTime: number;
}

/** The points that a command names, in map pixels. */
export function pointsOf({ StartX, StartY, TargetX, TargetY, StrParam }: StoryCommand): XY[] {
  const points: XY[] = [];
  if (isNumber(StartX)) points.push({ x: StartX, y: StartY ?? 0 });
  if (isNumber(TargetX)) points.push({ x: TargetX, y: TargetY ?? 0 });
  for (const point of StrParam?.split(":") ?? []) {
    const [x, y] = point.split(",").map(Number.parseFloat);
    if (!isNumber(x)) break;
    points.push({ x, y });
  }
  return points;
}

/** An effect on its way through a story. */
export class StoryCMDEffMoveInfo {
  /** There once it has loaded. */
  sk?: Skeleton = undefined;
  private cmd: StoryCommand;
  private lines: StoryCMDEffMoveEachLineInfo[] = [];
  private curTime = 0;
  private isComplete = false;
  private plays = 1;

  /** Begins a way, given in world pixels. An effect that is already there goes on playing. */
  begin(cmd: StoryCommand, way: readonly XY[]) {
    // It may stand at one place.
    const points = way.length > 1 ? way : [...way, ...way];
    this.cmd = cmd;
    this.curTime = 0;
    this.isComplete = false;
    const lengths = points.slice(1).map(({ x, y }, i) => Math.hypot(x - points[i].x, y - points[i].y));
    const whole = lengths.reduce((sum, length) => sum + length, 0);
    let passed = 0;
    const timeNow = () => ((cmd.Duration ?? 0) * passed) / (whole || 1);
    this.lines = lengths.map((length, i) => {
      const startTime = timeNow();
      passed += length;
      return { start: points[i], end: { ...points[i + 1] }, startTime, endTime: timeNow() };
    });
    this.place(points[0]);
  }

  /** @param onEnd it has been played as often as it should be */
  show(skeleton: Skeleton, onEnd: () => void) {
    this.sk = skeleton;
    skeleton.on("stopped", () => {
      if (this.plays++ >= (this.cmd.Count ?? 0)) onEnd();
      else skeleton.play(0);
    });
    skeleton.play(0, !this.cmd.Count);
    this.place(this.lines[0]?.start);
  }

  private place(at?: XY) {
    const { sk } = this;
    if (!sk || !at) return;
    const { Scale, Facing = 1, Alpha } = this.cmd;
    const scale = Scale ?? 1;
    sk.scale.set(scale * Facing, scale);
    sk.alpha = Alpha ?? 1;
    sk.pos(at.x, at.y);
  }

  /** Answers whether it has come to its end and goes. */
  update(ms: number): boolean {
    const { sk, lines, curTime, cmd } = this;
    const last = lines.at(-1);
    if (!sk || !last || this.isComplete) return false;
    let line = lines.find(({ startTime, endTime }) => startTime <= curTime && curTime < endTime);
    if (!line) {
      // It rests where the last piece of its way began.
      line = Object.assign(last, { startTime: 0, endTime: cmd.Duration ?? 0, end: last.start });
    }
    const { start, end, startTime, endTime } = line;
    if (curTime >= (cmd.Duration ?? 0)) {
      sk.pos(last.end.x, last.end.y);
      this.isComplete = true;
      return !!cmd.AutoDestroy;
    }
    this.pulse();
    const share = (curTime - startTime) / (endTime - startTime);
    sk.pos(start.x + (end.x - start.x) * share, start.y + (end.y - start.y) * share);
    this.curTime += ms;
    return false;
  }

  /** Shrinks to its natural size and grows again. */
  private pulse() {
    const { NumParam: period, NumParam2: pulses, Scale } = this.cmd;
    if (!isNumber(period) || !isNumber(pulses)) return;
    const isPulsing = period > 0 && this.curTime < period * pulses;
    const phase = isPulsing ? (this.curTime % period) / period : 0;
    this.sk!.scale.set(1 + ((Scale ?? 1) - 1) * Math.abs(1 - 2 * phase));
  }

  destroy() {
    if (!this.sk) return;
    stopTweens(this.sk);
    this.sk.destroy();
  }
}
