import { clock } from "../Clock.ts";
import type { Ease } from "../ease.ts";
import { easeNamed } from "../ease.ts";
import { stage } from "../Stage.ts";
import { setProp } from "./props.ts";
import type { KeyFrame, TimelineData } from "./SceneFile.ts";

interface Key {
  frame: number;
  value: unknown;
  /** Curve towards the next key; none holds the value until then. */
  curve?: Ease;
}

interface Track {
  node: object;
  prop: string;
  keys: Key[];
}

type Heard = (argument?: any) => void;

const readKey = ({ index, value, tween = true, tweenMethod }: KeyFrame): Key => ({
  frame: index,
  value,
  curve: tween && typeof value === "number" ? easeNamed(tweenMethod) : undefined,
});

/**
 * A scene's movement, a member of its view by name.
 *
 * *complete* comes at the end of a single run and of every round of a loop; *label* when the run passes one, and on the
 * stage as "globalLabel".
 */
export class Timeline {
  readonly name: string;
  /** Frames of one run. */
  readonly length: number;
  private readonly frameMs: number;
  private readonly tracks: Track[] = [];
  private readonly labels: { frame: number; label: string }[] = [];
  private readonly listeners: { event: string; heard: Heard; context: unknown; once: boolean }[] = [];
  private at = 0;
  private loops = false;
  private runs = false;

  constructor(data: TimelineData, nodeById: (id: number) => object | undefined) {
    this.name = data.name;
    this.frameMs = 1000 / (data.frameRate || 24);
    let length = 0;
    for (const { target, keyframes } of data.nodes) {
      const node = nodeById(target);
      for (const [prop, frames] of Object.entries(keyframes)) {
        const sorted = frames.toSorted((a, b) => a.index - b.index);
        length = Math.max(length, sorted.at(-1)?.index ?? 0);
        for (const { index, label } of sorted) if (label) this.labels.push({ frame: index, label });
        if (node && sorted.length > 0) this.tracks.push({ node, prop, keys: sorted.map(readKey) });
      }
    }
    this.labels.sort((a, b) => a.frame - b.frame);
    this.length = length;
  }

  get isPlaying(): boolean {
    return this.runs;
  }

  get frame(): number {
    return this.at;
  }

  play(from = 0, loop = false) {
    this.at = from;
    this.loops = loop;
    this.runs = true;
    this.show(from);
    clock.motions.add(this, this.advance);
  }

  /** Stands where it is. */
  stop() {
    this.runs = false;
    clock.motions.remove(this);
  }

  /** Shows one frame, without playing on. */
  gotoFrame(frame: number) {
    this.stop();
    this.at = frame;
    this.show(frame);
  }

  on(event: "complete" | "label", heard: Heard, context?: unknown): this {
    this.listeners.push({ event, heard, context, once: false });
    return this;
  }
  once(event: "complete" | "label", heard: Heard, context?: unknown): this {
    this.listeners.push({ event, heard, context, once: true });
    return this;
  }
  off(event: string, heard: Heard, context?: unknown): this {
    const at = this.listeners.findIndex(
      (each) => each.event === event && each.heard === heard && each.context === context,
    );
    if (at >= 0) this.listeners.splice(at, 1);
    return this;
  }
  offAll(): this {
    this.listeners.length = 0;
    return this;
  }

  private tell(event: string, argument?: unknown) {
    for (const each of this.listeners.filter((listener) => listener.event === event)) {
      if (each.once) this.listeners.splice(this.listeners.indexOf(each), 1);
      each.heard.call(each.context, argument);
    }
  }

  private advance(delta: number) {
    const before = this.at;
    const after = before + delta / this.frameMs;
    const end = this.length;
    this.at = Math.min(after, end);
    this.show(this.at);
    this.tellLabels(before, this.at);
    if (after < end || !this.runs) return;
    if (this.loops && end > 0) {
      this.at = (after - end) % end;
      this.show(this.at);
    } else this.stop();
    this.tell("complete");
  }

  private tellLabels(from: number, to: number) {
    for (const { frame, label } of this.labels) {
      if (frame < from || (frame === from && from > 0) || frame > to) continue;
      this.tell("label", label);
      stage.emit("globalLabel" as never, label as never);
    }
  }

  private show(at: number) {
    for (const { node, prop, keys } of this.tracks) {
      if ((node as { destroyed?: boolean }).destroyed) continue;
      let next = 0;
      while (next < keys.length && keys[next].frame <= at) next++;
      const key = keys[Math.max(0, next - 1)];
      const following = keys[next];
      let value = key.value;
      if (key.curve && following && next > 0 && typeof following.value === "number") {
        const share = key.curve((at - key.frame) / (following.frame - key.frame));
        value = (key.value as number) + (following.value - (key.value as number)) * share;
      }
      setProp(node, prop, value);
    }
  }
}
