import type { Platform } from "./level/Platform.ts";

export enum ClickEventType {
  None = 0,
  Map = 1,
  Actor = 2,
  Port = 3,
}

/** What was clicked in the world since its last update. One record, filled between two updates and read by the next. */
export class WorldClickEvent<Actor = any, ExitPort = any> {
  type = ClickEventType.None;
  /** The ground under the click. */
  platform?: Platform = undefined;
  x = 0;
  y = 0;
  actor?: Actor = undefined;
  exitPort?: ExitPort = undefined;

  clear() {
    this.type = ClickEventType.None;
    this.actor = undefined;
    this.platform = undefined;
  }

  MapClick(platform: Platform | undefined, x: number, y: number) {
    this.type = ClickEventType.Map;
    this.platform = platform;
    this.x = x;
    this.y = y;
  }

  ActorClick(platform: Platform | undefined, x: number, actor: Actor) {
    this.type = ClickEventType.Actor;
    this.platform = platform;
    this.x = x;
    this.actor = actor;
  }

  ExitPortClick(platform: Platform | undefined, x: number, exitPort: ExitPort) {
    this.type = ClickEventType.Port;
    this.platform = platform;
    this.x = x;
    this.exitPort = exitPort;
  }
}
