import { GG } from "../../common/GameGlobal.ts";
import { Consts } from "../Consts.ts";
import { GridCollisionType } from "../level/GridCollisionType.ts";
import type { Rect } from "../Rect.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorEvents } from "./ActorEvents.ts";
import { ActorInputType } from "./ActorInput.ts";

export enum InteractionType {
  None = 0,
  Push = 1,
  /** From its right side only. */
  PushLeft = 2,
  /** From its left side only. */
  PushRight = 3,
}

/** Looks at the tile just beside a side, just above the floor. */
const BESIDE = 0.001;
const ABOVE = 0.00001;

/** Something that heroes push along the floor. */
export class InteractableComp extends ActorComp {
  static override readonly type = ActorComps.Interactable;
  declare readonly actor: Actor;

  constructor(
    actor: Actor,
    readonly type: InteractionType,
  ) {
    super(actor);
  }

  /** Whether somebody reaches it with `reach`, which stands on the same floor. `expand` makes it so much wider. */
  isInRange(reach: Rect, expand = 0): boolean {
    const { x, y, width, height } = this.actor;
    if (y !== reach.maxY || reach.minY >= y || reach.maxY <= y - height) return false;
    const left = this.type === InteractionType.PushLeft ? x : x - width / 2 - expand;
    const right = this.type === InteractionType.PushRight ? x : x + width / 2 + expand;
    // Whoever has run into it just touches it.
    return reach.minX <= right && reach.maxX >= left;
  }

  interact(by: Actor) {
    if (this.type === InteractionType.None) return;
    by.faceTo(this.actor, true);
    by.carry(this.actor);
    by.addEvent(ActorEvents.Push);
    by.inputs.getInput(ActorInputType.Move).Move(by.facing, GG.Setting.PUSH_SPEED);
  }

  /** Whether it has been pushed up against a wall. */
  get isDone(): boolean {
    const { x, width } = this.actor;
    return this.isWall(x - width / 2, -BESIDE) || this.isWall(x + width / 2, BESIDE);
  }

  private isWall(side: number, step: number): boolean {
    if (side % Consts.TileWidth !== 0) return false;
    const { level, y } = this.actor;
    return level.getGridCollisionType(side + step, y - ABOVE) === GridCollisionType.Block;
  }
}
