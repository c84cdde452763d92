/*
 * Hangs one image over an actor and chooses its icon. A quest sign goes before the function icon
 * from the monster table. Position and transparency are set on every update, but the quests are
 * asked only when the trigger fires, and the icon changes only if their answer has.
 */
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import { Image } from "../../engine/controls/Image.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { worldServices } from "../services.ts";
import { WorldLayerType } from "../WorldType.ts";

/** Seconds between two looks at the quests. */
const LOOK_AGAIN = 0.25;
const FUNCTION_SCALE = 0.6;
const TASK_SCALE = 1.2;
const TASK_ABOVE = 30;

/** The sign over an NPC: what he offers, or how the player's quests with him stand. */
export class FuncSignComp extends ActorComp {
  static override readonly type = ActorComps.FuncSign;
  declare readonly actor: Actor;

  private readonly image = new Image();
  private readonly look = new PeriodTrigger(LOOK_AGAIN);
  /**
   * Name of the quest icon on show; while it is undefined, the function icon is used.
   */
  private task?: string = undefined;

  constructor(actor: Actor) {
    super(actor);
    this.image.anchorX = 0.5;
    // With the anchor at the middle of the lower edge, a larger scale lets the sign grow upwards
    // and not into the head below.
    this.image.anchorY = 1;
    actor.world.getRoot(WorldLayerType.Expression).addChild(this.image);
    this.look.clearTime();
    this.show();
  }

  private show() {
    const { image, task } = this;
    const icon = DB.MonsterJson.get(this.actor.typeID)?.funcIcon;
    const ofFunction = icon ? `${resPaths.RES_FUNC_PATH}${icon}.png` : "";
    image.skin = task ? `${resPaths.RES_TASK_PATH}${task}.png` : ofFunction;
    image.scale.set(task ? TASK_SCALE : FUNCTION_SCALE);
  }

  override update(dt: number) {
    const { x, y, height } = this.actor;
    // An actor at y 500 with height 120 has his function icon at 380 and a quest sign at 350.
    this.image.pos(x, y - height - (this.task ? TASK_ABOVE : 0));
    // A story hides the sign by alpha, because `visible` belongs to setIconVis() and has to keep
    // its value.
    this.image.alpha = worldServices.story?.isPlay ? 0 : 1;
    if (!this.look.tick(dt).isTriggered) return;
    const task = worldServices.quests?.getNPCTaskSign?.(this.actor.typeID);
    if (task === this.task) return;
    this.task = task;
    this.show();
  }

  setIconVis(visible: boolean) {
    this.image.visible = visible;
  }

  override destroy() {
    this.image.destroy();
  }
}
