import { Node } from "../engine/Node.ts";
import { fillStage } from "../engine/Stage.ts";
import type { Touch } from "../engine/Touch.ts";
import type { Actor } from "./actor/Actor.ts";
import { ActorType } from "./actor/ActorType.ts";
import { Consts } from "./Consts.ts";
import { FindPlatformDir } from "./level/Ground.ts";
import type { World } from "./World.ts";

/** Rows above a press in which ground is looked for. */
const REACH = 3;

const at = { x: 0, y: 0 };

const isOver = (actor: Actor, x: number, y: number) =>
  Math.abs(x - actor.x) <= actor.fixWidth / 2 && y <= actor.y && y >= actor.y - actor.fixHeight;

/** Takes the presses that no screen wants, and tells the world where they meant. */
export class ClickLayer extends Node {
  constructor(private readonly world: World) {
    super();
    this.zIndex = Consts.MapClickLayerZ;
    fillStage(this);
    this.on("click", ({ stageX, stageY }: Touch) => this.onClickHandler(stageX, stageY));
  }

  onClickHandler(stageX: number, stageY: number) {
    const { world } = this;
    const { level, clickEvent, actors, exitPorts, camera } = world;
    const { x, y } = camera.getWorldPos(at, stageX, stageY);
    // A press into the ground means its surface.
    const platform = level.getLandPlatform(x, y) ?? level.findPlatformVertical(x, y, FindPlatformDir.Up, REACH);
    if (!platform) return;
    for (const gate of exitPorts) if (gate.rect.contain(x, y)) world.mode?.tryEnterTransport?.(gate.userID);
    const actor = actors.find((each) => each.type === ActorType.NPC && each.visible && isOver(each, x, y));
    if (actor) clickEvent.ActorClick(platform, x, actor);
    else clickEvent.MapClick(platform, x, y);
  }
}
