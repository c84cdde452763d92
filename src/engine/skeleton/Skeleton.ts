import type { Matrix, Texture } from "pixi.js";
import { Container } from "pixi.js";
import { clock } from "../Clock.ts";
import { shine } from "../draw/shine.ts";
import { Node } from "../Node.ts";
import { stage } from "../Stage.ts";
import type { Animation } from "./Animation.ts";
import { nothing } from "./Animation.ts";
import { Pose } from "./Pose.ts";
import type { Label } from "./SkeletonFile.ts";
import type { SkeletonTemplate } from "./SkeletonTemplate.ts";
import { SlotSprite } from "./SlotSprite.ts";

/**
 * Plays the animations of one skeleton file, standing with its feet on its own zero point.
 *
 * Notices: *played* inside the call that starts an animation; *label* with its record for every mark that is passed,
 * told on the stage too; *stopped* when an animation has run to its end, or when `stop` ends a looping one. Being
 * replaced by another animation is no stop.
 */
export class Skeleton extends Node {
  playbackRate = 1;
  /** No frame moves it further than this, in ms. */
  longestStep = Number.POSITIVE_INFINITY;

  private readonly pose: Pose;
  private readonly figure = new Container();
  private readonly sprites: (SlotSprite | undefined)[] = [];
  /** Pictures that code has put into slots; null shows nothing. */
  private readonly swapped: (Texture | null | undefined)[] = [];

  private current: Animation;
  private time = 0;
  private end = 0;
  private nextLabel = 0;
  private looping = false;
  private running = false;
  private held = false;
  private startFrame = -1;
  /** Counts the plays, so that a listener who starts another one is noticed. */
  private plays = 0;
  /** Time since the animation began to melt into view. */
  private blended = Number.POSITIVE_INFINITY;
  private stale = true;

  constructor(readonly template: SkeletonTemplate) {
    super();
    this.pose = new Pose(template);
    this.current = template.animation(0);
    this.addView(this.figure);
  }

  /** Name of the present animation. */
  get animation(): string {
    return this.current.name;
  }

  /** Milliseconds that the present animation takes at normal speed. */
  get duration(): number {
    return this.current.duration;
  }

  get isPlaying(): boolean {
    return this.running && !this.held;
  }

  get isPaused(): boolean {
    return this.held;
  }

  /**
   * Plays an animation by name or number. Without `force` one that is already playing goes on. A range, in ms of the
   * animation, is played once.
   */
  play(which: string | number, loop = false, force = true, start = 0, end = 0) {
    const next = this.template.animation(which);
    this.held = false;
    if (!force && this.running && next === this.current) {
      this.looping = loop;
      return;
    }
    this.pose.keep();
    this.blended = this.plays === 0 ? Number.POSITIVE_INFINITY : 0;
    this.plays++;
    this.current = next;
    this.time = start;
    this.end = end > 0 ? Math.min(end, next.duration) : next.duration;
    this.nextLabel = next.labels.findIndex(({ time }) => time >= start);
    this.looping = loop && end <= 0;
    this.running = true;
    this.startFrame = clock.frame;
    this.stale = true;
    this.emit("played");
  }

  /** Stands still where it is. */
  stop() {
    if (!this.running) return;
    this.running = false;
    if (this.looping) this.emit("stopped");
  }

  /** Stands still until `resume`, or until something else is played. */
  pause() {
    this.held = true;
  }

  resume() {
    this.held = false;
  }

  get slotNames(): string[] {
    return this.template.slots.map(({ name }) => name);
  }

  /** Where a slot is now, in the skeleton's coordinates. The matrix goes on changing with the pose. */
  slotMatrix(name: string): Matrix | undefined {
    this.refresh();
    return this.pose.matrices[this.template.slotNumber(name)];
  }

  /** Shows a picture in a slot of this player alone: null for none, undefined for the skeleton's own again. */
  setSlotPicture(name: string, picture: Texture | null | undefined) {
    const slot = this.template.slotNumber(name);
    if (slot < 0 || this.destroyed) return;
    this.swapped[slot] = picture;
    this.stale = true;
  }

  override isHit(x: number, y: number): boolean {
    return super.isHit(x + this.width / 2, y + this.height);
  }

  protected override measureWidth() {
    return this.template.width;
  }
  protected override measureHeight() {
    return this.template.height;
  }

  protected override onEnable() {
    clock.poses.add(this, this.advance);
    this.refresh();
  }

  protected override onDisable() {
    clock.poses.remove(this);
  }

  private advance(delta: number) {
    // What starts in this frame is seen from its first moment.
    if (this.isPlaying && this.startFrame !== clock.frame) {
      this.run(Math.min(delta, this.longestStep) * this.playbackRate);
    }
    if (this.stale && this.isSeen) this.refresh();
  }

  private run(step: number) {
    const { end } = this;
    this.blended += step;
    this.time += step;
    this.stale = true;
    while (this.looping && end > 0 && this.time >= end) {
      if (!this.tellLabels(end)) return;
      this.time -= end;
      this.nextLabel = 0;
    }
    if (!this.looping) this.time = Math.min(this.time, end);
    if (!this.tellLabels(this.time) || this.looping || this.time < end) return;
    this.running = false;
    this.emit("stopped");
  }

  /** Tells the labels up to a time. False if a listener has stopped, replaced or destroyed what was playing. */
  private tellLabels(until: number): boolean {
    const { plays } = this;
    const { labels } = this.current;
    while (this.nextLabel >= 0 && this.nextLabel < labels.length && labels[this.nextLabel].time <= until) {
      const label: Label = labels[this.nextLabel++];
      this.emit("label", label);
      stage.emit("label", label, this);
      if (this.plays !== plays || !this.running || this.destroyed) return false;
    }
    return true;
  }

  private refresh() {
    if (!this.stale || this.destroyed) return;
    this.stale = false;
    // What isn't known leaves the figure as it stands.
    if (this.current !== nothing) {
      const { blend } = this.template;
      this.pose.apply(this.current, this.time, this.blended < blend ? this.blended / blend : 1);
    }
    this.dress();
  }

  private dress() {
    const { length } = this.template.slots;
    const { alphas } = this.current;
    for (let slot = 0; slot < length; slot++) {
      const picture = this.pictureIn(slot);
      const sprite = this.sprites[slot] ?? (picture && this.addSprite(slot));
      if (!sprite) continue;
      if (picture) sprite.texture = picture;
      // Changing the alpha, unlike hiding, leaves the built frame as it is.
      sprite.alpha = picture ? (alphas[slot]?.valueAt(this.time) ?? 1) : 0;
      sprite.moved();
    }
  }

  /** What code has put into a slot, or else what the animation shows there, or the skeleton itself. */
  private pictureIn(slot: number): Texture | null | undefined {
    const swapped = this.swapped[slot];
    if (swapped !== undefined) return swapped;
    const changes = this.current.pictures[slot];
    return changes ? changes.pictures[keyBefore(changes.times, this.time)] : this.template.slots[slot].picture;
  }

  private addSprite(slot: number): SlotSprite {
    const { additive, tint } = this.template.slots[slot];
    const sprite = new SlotSprite(this.pose.matrices[slot]);
    if (additive) shine(sprite);
    sprite.tint = tint;
    let below = 0;
    for (let i = 0; i < slot; i++) if (this.sprites[i]) below++;
    this.sprites[slot] = sprite;
    return this.figure.addChildAt(sprite, below);
  }
}

/** The last of the rising `times` that has come, or the first. */
function keyBefore(times: readonly number[], now: number): number {
  let at = times.length - 1;
  while (at > 0 && times[at] > now) at--;
  return at;
}
