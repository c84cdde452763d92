/*
 * Provides the functions with which scene sources are written, and the step that turns such a
 * source into scene file data. Authors address nodes by name, while the file addresses them by
 * number; toSceneFile therefore numbers the whole tree first and resolves timeline targets
 * afterwards. On the same walk it gathers the resources and nested scenes to load.
 */
import type { EaseName } from "../../src/engine/ease.ts";
import type { KeyFrame, Place, SceneFile, SceneNode, TimelineData } from "../../src/engine/scene/SceneFile.ts";
import type { Draft } from "./jsx-runtime.ts";
import { drafts } from "./jsx-runtime.ts";
import type { SceneIndex } from "./SceneIndex.ts";

export type { Child, Draft } from "./jsx-runtime.ts";

/** `[frame, value]`, with the curve towards the next key ("step" holds the value) and a label. */
export type Key = [frame: number, value: unknown, ease?: EaseName | "step", label?: string];

/** What moves, by `var`, `name` or `id`, and how. A list of names moves them all alike. */
export interface Motion {
  target: string;
  props: Record<string, Key[]>;
}

export interface Timeline {
  name: string;
  /** Starts by itself and goes on for ever. */
  loop?: boolean;
  frameRate?: number;
  motions: Motion[];
}

export interface SceneSource {
  type: "View" | "Scene" | "Dialog";
  root: Draft;
  timelines: Timeline[];
  /** Built as a file, but without a view class. */
  noview?: boolean;
}

type RootProps = Omit<Place, "var"> & { noview?: boolean; [prop: string]: unknown };

/**
 * One screen, popup or cell.
 *
 *     export default scene("View", { width: 200, height: 80 }, <label var="lab_name" />, timeline("ani1", ...))
 */
export function scene(type: SceneSource["type"], props: RootProps, ...content: unknown[]): SceneSource {
  const { noview, ...own } = props;
  const parts = content.flat(Number.POSITIVE_INFINITY);
  // Nodes and timelines may be mixed freely in the content; a timeline is recognised by its
  // `motions`.
  const timelines = parts.filter(isTimeline);
  // Stray text between the nodes throws here, while empty children such as null are dropped.
  const child = drafts(parts.filter((part) => !isTimeline(part)));
  return { type, noview, root: { type, props: own, child }, timelines };
}

const isTimeline = (part: unknown): part is Timeline => typeof part === "object" && part !== null && "motions" in part;

export function timeline(
  name: string,
  ...parts: (Motion | Motion[] | { loop?: boolean; frameRate?: number })[]
): Timeline {
  const flat = parts.flat();
  const motions = flat.filter((part): part is Motion => "target" in part);
  // Whatever has no target is taken for options. Where several set the same option, the last one
  // wins.
  const options = flat.filter((part) => !("target" in part));
  return Object.assign({ name, motions }, ...options);
}

/** `move("img_glow", { alpha: [[0, 0], [12, 1]] })` */
export const move = (target: string, props: Record<string, Key[]>): Motion => ({ target, props });

/** The scene in the form that the game loads. */
export function toSceneFile(source: SceneSource, scenes: SceneIndex): SceneFile {
  // The first node to use a name keeps it. Ids, names and vars share this one map, so a timeline
  // can't tell them apart.
  const ids = new Map<string, number>();
  const loads = new Set<string>();
  let next = 2;

  const number = ({ type, props, child, id }: Draft): SceneNode => {
    // The number is taken before the children are walked: the root is 2, its first child 3, that
    // child's own child 4, and the next sibling 5.
    const compId = next++;
    for (const key of [id, props.name, props.var]) if (typeof key === "string" && !ids.has(key)) ids.set(key, compId);
    for (const key of ["skin", "texture"]) if (typeof props[key] === "string") loads.add(props[key] as string);
    // The nested scene's file has to be loaded too, so its path joins the skins and textures; the
    // set keeps each path once.
    const nested = scenes.shownBy({ type, props });
    if (nested) loads.add(`resui/${nested.path}.scene`);
    const node: SceneNode = { type, props, compId };
    if (child.length > 0) node.child = child.map(number);
    return node;
  };

  // This must run before the timelines are converted, because it fills the map of names they look
  // up.
  const root = number(source.root);
  const animations = source.timelines.map(
    (each, index): TimelineData => ({
      name: each.name,
      id: index + 1,
      frameRate: each.frameRate ?? 24,
      action: each.loop ? 2 : 0,
      nodes: each.motions.map(({ target, props }) => {
        const compId = ids.get(target);
        // A misspelt target stops the build instead of leaving a timeline that moves nothing.
        if (compId === undefined) throw new Error(`timeline "${each.name}" moves "${target}", which the scene lacks`);
        return { target: compId, keyframes: mapValues(props, keyFrames) };
      }),
    }),
  );
  return { ...root, ...(animations.length > 0 && { animations }), loadList: [...loads] };
}

/**
 * `[12, 1]` becomes index 12, value 1, tween true and tweenMethod "linearNone". With "step" tween
 * is false and the method is left out; values that aren't numbers, such as a skin, are never
 * tweened either.
 */
const keyFrames = (keys: Key[]): KeyFrame[] =>
  keys.map(([index, value, curve = "linearNone", label]) => ({
    index,
    value,
    tween: curve !== "step" && typeof value === "number",
    ...(curve !== "step" && { tweenMethod: curve }),
    ...(label && { label }),
  }));

const mapValues = <T, R>(record: Record<string, T>, map: (value: T) => R): Record<string, R> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, map(value)]));
