import type { Changes, Clip, Figure, Spring } from "../../../data/skeletons/Figure.ts";
import type { AnimationData, BoneData, BoneValue, Key } from "../../../src/engine/skeleton/SkeletonFile.ts";

const FRAME_MS = 1000 / 30;
const STEPS_PER_FRAME = 4;
const DEGREES = 180 / Math.PI;
const GRAVITY = 900;

/** Largest difference that nobody sees. */
const TOLERANCE: Record<BoneValue, number> = { x: 0.2, y: 0.2, rotation: 0.5, scaleX: 0.004, scaleY: 0.004 };
const REST: Record<BoneValue, number> = { x: 0, y: 0, rotation: 0, scaleX: 1, scaleY: 1 };

interface Joint {
  x: number;
  y: number;
  /** Degrees. */
  angle: number;
}

/** Where the joints are, leaving scales aside. */
function joints(bones: BoneData[], changes: Changes): Map<string, Joint> {
  const placed = new Map<string, Joint>();
  for (const { name, parent, x = 0, y = 0, rotation = 0 } of bones) {
    const up = parent === undefined ? { x: 0, y: 0, angle: 0 } : placed.get(parent)!;
    const change = changes[name] ?? {};
    const cos = Math.cos(up.angle / DEGREES);
    const sin = Math.sin(up.angle / DEGREES);
    const dx = x + (change.x ?? 0);
    const dy = y + (change.y ?? 0);
    placed.set(name, {
      x: up.x + cos * dx - sin * dy,
      y: up.y + sin * dx + cos * dy,
      angle: up.angle + rotation + (change.rotation ?? 0),
    });
  }
  return placed;
}

/** Swings the spring bones through the frames of a clip and writes their angles into them. */
function swing({ bones, springs = [] }: Figure, clip: Clip, frames: Changes[]) {
  if (springs.length === 0) return;
  const state = new Map(springs.map(({ bone }) => [bone, { offset: 0, speed: 0, x: 0, y: 0, vx: 0, vy: 0 }]));
  const seconds = FRAME_MS / 1000 / STEPS_PER_FRAME;
  const step = (changes: Changes, first: boolean) => {
    for (const spring of springs)
      changes[spring.bone] = { ...changes[spring.bone], rotation: state.get(spring.bone)!.offset };
    const placed = joints(bones, changes);
    for (const spring of springs) {
      const now = placed.get(spring.bone)!;
      const own = state.get(spring.bone)!;
      const vx = first ? 0 : (now.x - own.x) / seconds;
      const vy = first ? 0 : (now.y - own.y) / seconds;
      const force = swingForce(spring, now.angle, vx, vy, clip);
      own.speed += (force - spring.stiffness * own.offset - spring.damping * own.speed) * seconds;
      own.offset = Math.max(-75, Math.min(75, own.offset + own.speed * seconds));
      Object.assign(own, { x: now.x, y: now.y, vx, vy });
    }
  };
  // Before the clip begins the bones have come to rest, or into the rhythm of the loop.
  const rounds = clip.loop ? Math.ceil(2500 / clip.duration) : 0;
  for (let i = 0; i < 60 * STEPS_PER_FRAME; i++) step(between(clip, 0), i === 0);
  for (let round = 0; round <= rounds; round++) {
    frames.forEach((frame, i) => {
      for (const { bone } of springs) frame[bone] = { ...frame[bone], rotation: state.get(bone)!.offset };
      for (let part = 1; part <= STEPS_PER_FRAME; part++) {
        step(between(clip, Math.min(clip.duration, (i + part / STEPS_PER_FRAME) * FRAME_MS)), false);
      }
    });
  }
}

const between = (clip: Clip, time: number): Changes => ({ ...clip.pose(clip.loop ? time % clip.duration : time) });

/** A bone points along its own y axis. Weight pulls it down, the air pushes it against the way it moves. */
function swingForce(
  { weight, drag }: Spring,
  angle: number,
  vx: number,
  vy: number,
  { wind = 0, gravity = 1 }: Clip,
): number {
  const sin = Math.sin(angle / DEGREES);
  const cos = Math.cos(angle / DEGREES);
  const pushX = -(vx + wind) * drag;
  const pushY = GRAVITY * weight * gravity - vy * drag;
  return -(pushX * cos + pushY * sin) * 1.6;
}

/** Leaves out keys that a straight line between others replaces. */
function simplify(keys: [number, number][], tolerance: number): [number, number][] {
  if (keys.length < 3) return keys;
  const [first, last] = [keys[0], keys[keys.length - 1]];
  let worst = 0;
  let at = 0;
  for (let i = 1; i < keys.length - 1; i++) {
    const share = (keys[i][0] - first[0]) / (last[0] - first[0]);
    const off = Math.abs(keys[i][1] - (first[1] + (last[1] - first[1]) * share));
    if (off > worst) [worst, at] = [off, i];
  }
  if (worst <= tolerance) return [first, last];
  return [...simplify(keys.slice(0, at + 1), tolerance).slice(0, -1), ...simplify(keys.slice(at), tolerance)];
}

const rounded = (value: number, digits: number) => Number(value.toFixed(digits));

/** Turns a clip into keys. */
export function bake(figure: Figure, clip: Clip): AnimationData {
  const count = Math.max(1, Math.round(clip.duration / FRAME_MS));
  const times = Array.from({ length: count + 1 }, (_, i) => (i * clip.duration) / count);
  const frames = times.map((time) => between(clip, time));
  swing(figure, clip, frames);
  if (clip.loop) frames[count] = frames[0];

  const bones: NonNullable<AnimationData["bones"]> = {};
  for (const { name } of figure.bones) {
    for (const value of Object.keys(REST) as BoneValue[]) {
      const all = frames.map((frame, i): [number, number] => [times[i], frame[name]?.[value] ?? REST[value]]);
      const keys = simplify(all, TOLERANCE[value]);
      if (keys.every(([, number]) => Math.abs(number - REST[value]) < TOLERANCE[value] / 2)) continue;
      const digits = value.startsWith("scale") ? 3 : 1;
      const same = keys.every(([, number]) => Math.abs(number - keys[0][1]) < TOLERANCE[value] / 2);
      bones[name] ??= {};
      bones[name][value] = (same ? keys.slice(0, 1) : keys).map(
        ([time, number]): Key => [Math.round(time), rounded(number, digits)],
      );
    }
  }

  const slots: NonNullable<AnimationData["slots"]> = {};
  for (const [slot, picture] of Object.entries(clip.pictures ?? {})) {
    slots[slot] = { picture: picture.map(([time, name]) => [time, name && `${slot}/${name}`]) };
  }
  for (const [slot, alpha] of Object.entries(clip.alphas ?? {})) slots[slot] = { ...slots[slot], alpha };
  return {
    name: clip.name,
    duration: clip.duration,
    bones,
    ...(Object.keys(slots).length > 0 && { slots }),
    ...(clip.labels && { labels: clip.labels.toSorted((a, b) => a.time - b.time) }),
  };
}
