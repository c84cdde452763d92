import { clock } from "./Clock.ts";
import { stage } from "./Stage.ts";

export interface KeyNotice {
  code: number;
  repeated: boolean;
  shift: boolean;
  ctrl: boolean;
  alt: boolean;
}

/** The keys that are held, by key code. The stage tells each *keydown* and *keyup*. */
class Keyboard {
  private on = true;
  private readonly held = new Set<number>();
  /** Pressed since the last frame. On slow machines such a key may be up again before anybody looks. */
  private readonly fresh = new Set<number>();

  /** False lets no key through and forgets the held ones. */
  get enabled(): boolean {
    return this.on;
  }
  set enabled(on: boolean) {
    this.on = on;
    if (!on) this.forget();
  }

  isDown(code: number): boolean {
    return this.held.has(code) || this.fresh.has(code);
  }

  /** Lets go of all keys without a notice. */
  forget() {
    this.held.clear();
    this.fresh.clear();
  }

  press(key: KeyNotice) {
    if (!this.on) return;
    this.held.add(key.code);
    if (!key.repeated) this.fresh.add(key.code);
    clock.endOfFrame(this, this.settle);
    stage.emit("keydown", key);
  }

  private settle() {
    this.fresh.clear();
  }

  release(key: KeyNotice) {
    this.held.delete(key.code);
    if (this.on) stage.emit("keyup", key);
  }
}

export const keyboard = new Keyboard();
