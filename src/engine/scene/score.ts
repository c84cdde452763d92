import type { Ease } from "../ease.ts";
import { easeNamed } from "../ease.ts";
import { engineName } from "./props.ts";
import type { KeyFrame, TimelineData } from "./SceneFile.ts";

interface Key {
  frame: number;
  value: unknown;
  /** Curve towards the next key; none holds the value until then. */
  curve?: Ease;
}

/** One member of one node, with its keys in order. */
export interface Track {
  /** The node's `compId`. */
  target: number;
  member: string;
  keys: Key[];
}

/** A timeline as it is played, the same for all views of a scene. */
export interface Score {
  /** Frames of one run. */
  length: number;
  frameMs: number;
  tracks: Track[];
  labels: { frame: number; label: string }[];
}

const scores = new WeakMap<TimelineData, Score>();

export function scoreOf(data: TimelineData): Score {
  let score = scores.get(data);
  if (!score) scores.set(data, (score = readScore(data)));
  return score;
}

function readScore({ frameRate, nodes = [] }: TimelineData): Score {
  const score: Score = { length: 0, frameMs: 1000 / (frameRate || 24), tracks: [], labels: [] };
  for (const { target, keyframes = {} } of nodes) {
    for (const [prop, frames] of Object.entries(keyframes)) {
      const sorted = frames.toSorted((a, b) => a.index - b.index);
      if (sorted.length === 0) continue;
      score.length = Math.max(score.length, sorted.at(-1)!.index);
      score.tracks.push({ target, member: engineName(prop), keys: sorted.map(readKey) });
      for (const { index, label } of sorted) if (label) score.labels.push({ frame: index, label });
    }
  }
  score.labels.sort((a, b) => a.frame - b.frame);
  return score;
}

const readKey = ({ index, value, tween = true, tweenMethod }: KeyFrame): Key => ({
  frame: index,
  value,
  curve: tween && typeof value === "number" ? easeNamed(tweenMethod) : undefined,
});

/** The value that a track has at a frame, which may lie between two. */
export function valueAt(keys: readonly Key[], frame: number): unknown {
  let next = 0;
  while (next < keys.length && keys[next].frame <= frame) next++;
  if (next === 0) return keys[0].value;
  const { frame: from, value, curve } = keys[next - 1];
  const following = keys[next];
  if (!curve || typeof following?.value !== "number") return value;
  const share = curve((frame - from) / (following.frame - from));
  return (value as number) + (following.value - (value as number)) * share;
}
