import { Matrix, Texture } from "pixi.js";
import type { Animation } from "./Animation.ts";
import { nothing } from "./Animation.ts";
import { Skeleton } from "./Skeleton.ts";
import type { AnimationData, BoneValue, SkeletonFile } from "./SkeletonFile.ts";
import { Track } from "./Track.ts";

/** A bone's numbers lie behind each other in this order. */
export const BONE_VALUES: readonly BoneValue[] = ["x", "y", "rotation", "scaleX", "scaleY"];
const RADIANS = Math.PI / 180;

export interface Slot {
  name: string;
  bone: number;
  /** The picture's middle in the bone. */
  place: Matrix;
  picture?: Texture;
  additive: boolean;
  tint: string;
}

/** One skeleton file, ready to build any number of players from. */
export class SkeletonTemplate {
  readonly width: number;
  readonly height: number;
  /** Milliseconds in which one animation melts into the next. */
  readonly blend: number;
  /** Number of each bone's parent, -1 for none. */
  readonly parents: number[];
  /** The bones at rest. */
  readonly rest: Float64Array;
  readonly slots: Slot[];
  readonly animations: Animation[];
  private readonly byName: Map<string, Animation>;
  private readonly slotNumbers: Map<string, number>;

  constructor(
    readonly path: string,
    file: SkeletonFile,
    private readonly frames: Record<string, Texture> = {},
  ) {
    const bones = new Map(file.bones.map(({ name }, i) => [name, i]));
    const slots = new Map(file.slots.map(({ name }, i) => [name, i]));
    this.slotNumbers = slots;
    const find = (names: Map<string, number>, name: string, kind: string) => {
      const at = names.get(name);
      if (at === undefined) throw new Error(`${path}: no ${kind} "${name}"`);
      return at;
    };

    this.width = file.width;
    this.height = file.height;
    this.blend = file.blend ?? 0;
    this.parents = file.bones.map(({ parent }) => (parent === undefined ? -1 : find(bones, parent, "bone")));
    this.rest = Float64Array.from(
      file.bones.flatMap(({ x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 }) => [
        x,
        y,
        rotation * RADIANS,
        scaleX,
        scaleY,
      ]),
    );
    this.slots = file.slots.map((slot) => ({
      name: slot.name,
      bone: find(bones, slot.bone, "bone"),
      place: new Matrix()
        .scale(slot.scaleX ?? 1, slot.scaleY ?? 1)
        .rotate((slot.rotation ?? 0) * RADIANS)
        .translate(slot.x ?? 0, slot.y ?? 0),
      picture: slot.picture === undefined ? undefined : this.frame(slot.picture),
      additive: slot.blendMode === "add",
      tint: slot.tint ?? "#ffffff",
    }));
    this.animations = file.animations.map((data) => this.compile(data, bones, slots, find));
    this.byName = new Map(this.animations.map((animation) => [animation.name, animation]));
  }

  private frame(name: string): Texture {
    const frame = this.frames[name];
    if (!frame) console.warn(`${this.path}: no picture "${name}"`);
    return frame ?? Texture.EMPTY;
  }

  private compile(
    { name, duration, bones = {}, slots = {}, labels = [] }: AnimationData,
    boneNumbers: Map<string, number>,
    slotNumbers: Map<string, number>,
    find: (names: Map<string, number>, name: string, kind: string) => number,
  ): Animation {
    const animation: Animation = { name, duration, labels: [], bones: [], alphas: [], pictures: [] };
    for (const label of labels) {
      animation.labels.push({ intValue: 0, floatValue: 0, stringValue: "", audioValue: "", ...label });
    }
    for (const [bone, values] of Object.entries(bones)) {
      const first = find(boneNumbers, bone, "bone") * BONE_VALUES.length;
      BONE_VALUES.forEach((value, i) => {
        const keys = values[value];
        if (keys?.length) animation.bones.push(new Track(first + i, keys, value === "rotation" ? RADIANS : 1));
      });
    }
    for (const [slotName, { alpha, picture }] of Object.entries(slots)) {
      const slot = find(slotNumbers, slotName, "slot");
      if (alpha?.length) animation.alphas[slot] = new Track(slot, alpha);
      if (picture?.length) {
        const pictures = picture.map(([, frame]) => (frame ? this.frame(frame) : undefined));
        animation.pictures[slot] = { times: picture.map(([time]) => time), pictures };
      }
    }
    return animation;
  }

  /** By name or number; one without duration if there is none such. */
  animation(which: string | number): Animation {
    return (typeof which === "number" ? this.animations[which] : this.byName.get(which)) ?? nothing;
  }

  hasAnimation(name: string): boolean {
    return this.byName.has(name);
  }

  /** Number of the slot, -1 if there is none such. */
  slotNumber(name: string): number {
    return this.slotNumbers.get(name) ?? -1;
  }

  /** A player of its own, showing the first frame of the first animation. */
  build(): Skeleton {
    return new Skeleton(this);
  }

  /** Frees the pictures. Players that are still shown load them into the graphics memory again. */
  free() {
    for (const frame of Object.values(this.frames)) frame.source.unload();
  }
}
