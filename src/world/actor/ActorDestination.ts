import type { Pooled } from "../../common/Pool.ts";
import type { Platform } from "../level/Platform.ts";

/** Where an actor is going: a place on a platform, or a point in the air. */
export class ActorDestination implements Pooled {
  isValid = false;
  platform?: Platform = undefined;
  x = 0;
  /** Of a destination in the air. Those on land stand at their platform's height. */
  y = 0;

  clear() {
    this.isValid = false;
  }

  onPoolAdd() {
    this.clear();
  }
  onPoolOut() {}

  setLand(platform: Platform | undefined, x: number) {
    this.platform = platform;
    this.x = x;
    this.isValid = platform !== undefined;
  }

  setFly(x: number, y: number) {
    this.x = x;
    this.y = y;
    this.isValid = true;
  }
}
