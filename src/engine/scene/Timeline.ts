import { EventEmitter } from "pixi.js";
import { clock } from "../Clock.ts";
import { stage } from "../Stage.ts";
import type { TimelineData } from "./SceneFile.ts";
import type { Score } from "./score.ts";
import { scoreOf, valueAt } from "./score.ts";

/**
 * A scene's movement, a member of its view by name.
 *
 * Tells *complete* at the end of a run, and of every round of a loop, on the frame after the last one at the earliest;
 * *label* when it passes one, which the stage hears too, as *globalLabel*.
 */
export class Timeline extends EventEmitter<{ complete: []; label: [label: string] }> {
  readonly name: string;
  private readonly score: Score;
  /** The nodes of the score's tracks. */
  private readonly nodes: (any | undefined)[];
  private at = 0;
  private loops = false;
  /** Nothing has been told since `play`. */
  private begins = false;
  /** Loops from its beginning once `wake` is called. */
  private resting = false;
  /** Counts the calls of `play` and `stop`, so that a listener can end what told it. */
  private run = 0;
  private runs = false;

  constructor(data: TimelineData, nodeById: (id: number) => object | undefined) {
    super();
    this.name = data.name;
    this.score = scoreOf(data);
    this.nodes = this.score.tracks.map(({ target }) => nodeById(target));
  }

  get isPlaying(): boolean {
    return this.runs;
  }
  get isLooping(): boolean {
    return this.runs && this.loops;
  }
  /** Where it stands, in frames. */
  get frame(): number {
    return this.at;
  }
  /** Frames of one run. */
  get length(): number {
    return this.score.length;
  }

  play(from = 0, loop = false) {
    this.stop();
    this.runs = true;
    this.loops = loop;
    this.begins = true;
    this.at = from;
    this.show();
    clock.motions.add(this, this.advance);
  }

  /** Stands where it is. */
  stop() {
    this.run++;
    if (this.runs) clock.motions.remove(this);
    this.runs = false;
    this.resting = false;
  }

  /** Stops until `wake` lets it loop, unless somebody plays, moves or stops it before. */
  rest() {
    this.stop();
    this.resting = true;
  }

  wake() {
    if (this.resting) this.play(0, true);
  }

  /** Shows one frame, without playing on. */
  gotoFrame(frame: number) {
    this.stop();
    this.at = frame;
    this.show();
  }

  /** Forgets all listeners. */
  offAll(): this {
    return this.removeAllListeners();
  }

  private advance(ms: number) {
    const { run, at: from, begins } = this;
    const { length: end, frameMs } = this.score;
    const to = from + ms / frameMs;
    this.begins = false;
    this.at = Math.min(to, end);
    this.show();
    this.tellLabels(from, this.at, begins);
    if (to < end || run !== this.run) return;
    if (this.loops && end > 0) {
      this.at = (to - end) % end;
      this.show();
      this.emit("complete");
      if (run === this.run) this.tellLabels(0, this.at, true);
    } else {
      this.stop();
      this.emit("complete");
    }
  }

  /** Tells the labels after `from` up to `to`, or from it on. */
  private tellLabels(from: number, to: number, withFirst: boolean) {
    const { run } = this;
    for (const { frame, label } of this.score.labels) {
      if (frame > to || run !== this.run) return;
      if (frame < from || (frame === from && !withFirst)) continue;
      this.emit("label", label);
      stage.emit("globalLabel", label);
    }
  }

  private show() {
    const { tracks } = this.score;
    for (let i = 0; i < tracks.length; i++) {
      const node = this.nodes[i];
      if (node && !node.destroyed) node[tracks[i].member] = valueAt(tracks[i].keys, this.at);
    }
  }
}
