import { keyboard } from "../engine/keyboard.ts";

/** Tells the moment a key goes down or up, if it is ticked once a frame. */
export class PressKey {
  prevDown = false;
  down = false;

  constructor(public keyCode?: number) {}

  /** Samples the given key, or else the key's own. */
  tick(key?: number): this {
    this.prevDown = this.down;
    this.down = keyboard.isDown(key || this.keyCode || 0);
    return this;
  }

  get isPress(): boolean {
    return this.down && !this.prevDown;
  }
  get isRelease(): boolean {
    return this.prevDown && !this.down;
  }
}
