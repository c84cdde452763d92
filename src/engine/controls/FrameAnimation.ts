/*
 * Adds up the time that the clock hands to advance and turns each full interval into one step.
 * Going to a frame or setting new frames also stops the play, so play has to be called after them.
 */
import type { Texture } from "pixi.js";
import { Sprite } from "pixi.js";
import { clock } from "../Clock.ts";
import { Node } from "../Node.ts";

/** Shows one picture after another. Tells *complete* at the end of every pass, also of a loop. */
export class FrameAnimation extends Node {
  /** Milliseconds that each picture stands. */
  interval = 50;

  private readonly picture = this.addView(new Sprite());
  private pictures: readonly Texture[] = [];
  private at = 0;
  private passed = 0;
  private loops = false;

  get frames(): readonly Texture[] {
    return this.pictures;
  }
  set frames(frames: readonly Texture[]) {
    this.pictures = frames;
    this.gotoFrame(0);
    this.sizeChanged();
  }

  get frame(): number {
    return this.at;
  }

  play(from = 0, loop = false) {
    this.gotoFrame(from);
    this.passed = 0;
    this.loops = loop;
    // Has to follow gotoFrame, which takes the animation off the clock.
    clock.motions.add(this, this.advance);
  }

  stop() {
    clock.motions.remove(this);
  }

  gotoFrame(frame: number) {
    this.stop();
    this.show(frame);
  }

  private show(frame: number) {
    this.at = frame;
    const picture = this.pictures[frame];
    if (picture) this.picture.texture = picture;
  }

  private advance(delta: number) {
    this.passed += delta;
    // A long delta takes several steps: 120 ms at 50 a picture makes two and keeps 20 for the next
    // call.
    while (this.passed >= this.interval) {
      this.passed -= this.interval;
      if (this.at + 1 < this.pictures.length) this.show(this.at + 1);
      else {
        if (this.loops) this.show(0);
        else this.stop();
        // Told after the stop, so a listener that calls play again is not stopped afterwards.
        this.emit("complete");
        if (!this.loops || this.destroyed) return;
      }
    }
  }

  protected override measureWidth(): number {
    // The first picture sets the size, so it stays put while frames change.
    return this.pictures[0]?.width ?? 0;
  }
  protected override measureHeight(): number {
    return this.pictures[0]?.height ?? 0;
  }
}
