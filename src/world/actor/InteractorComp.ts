import { E } from "../../common/E.ts";
import { InteractiveTypeEm, playAnimType, Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { Rect } from "../Rect.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { InteractableComp } from "./InteractableComp.ts";
import { Interactive_SceneView } from "./Interactive_SceneView.ts";

const BUTTON = "btn_use";
/** What was pushed in the last frame is still reached from so far away. */
const HOLD = 20;

const reach = new Rect(0, 0, 0, 0);

/** Lets a hero use what stands before him: over it hangs a sign, and the player gets a button. */
export class InteractorComp extends ActorComp {
  static override readonly type = ActorComps.Interactor;
  declare readonly actor: Actor;

  private isOn = false;
  private reached?: Actor = undefined;
  /** Used since the last frame. */
  private used?: Actor = undefined;
  private isOffered = false;

  /** What is within reach. */
  get interactable(): Actor | undefined {
    return this.reached;
  }

  /** For the hero in the player's hand. */
  enable(on: boolean) {
    this.isOn = on;
    if (!on) this.reach(undefined);
  }

  override update() {
    if (!this.isOn) return;
    this.reach(this.findInteractable(this.used));
    this.used = undefined;
    const isUseful = this.reached !== undefined && !this.reached.getComp(InteractableComp)!.isDone;
    if (isUseful) E.eventParam(Rezirevaro.Evt.SHOW_CTRL_BTN, this, BUTTON, undefined, this.reached);
    else if (this.isOffered) E.eventParam(Rezirevaro.Evt.CLOSE_CTRL_BTN, this, BUTTON);
    if (isUseful !== this.isOffered) this.showSign(this.reached, isUseful);
    this.isOffered = isUseful;
  }

  private reach(next?: Actor) {
    if (next === this.reached) return;
    if (this.isOffered) {
      this.showSign(this.reached, false);
      E.eventParam(Rezirevaro.Evt.CLOSE_CTRL_BTN, this, BUTTON);
    }
    this.isOffered = false;
    this.reached = next;
  }

  /** The nearest before him; `previous` as long as he can hold it. */
  private findInteractable(previous?: Actor): Actor | undefined {
    const { actor } = this;
    const { x, y, width, height, facing } = actor;
    const front = x + (width / 2) * facing;
    reach.set(Math.min(x, front), y - height, Math.max(x, front), y);
    if (previous && !previous.isDestroyed && previous.getComp(InteractableComp)?.isInRange(reach, HOLD))
      return previous;
    let nearest: Actor | undefined;
    for (const other of actor.world.actors) {
      if (other === actor || !other.getComp(InteractableComp)?.isInRange(reach)) continue;
      if (!nearest || Math.abs(other.x - x) < Math.abs(nearest.x - x)) nearest = other;
    }
    return nearest;
  }

  /** To be called each frame while the player holds the button. */
  interact() {
    const { reached, actor } = this;
    if (!this.isOn || !reached || reached.isDestroyed) return;
    reached.getComp(InteractableComp)?.interact(actor);
    this.used = reached;
  }

  private showSign(over: Actor | undefined, on: boolean) {
    if (!over || over.isDestroyed) return;
    const { skeletonBody, scale, skinCFG } = over;
    let sign = skeletonBody.children.find((child) => child instanceof Interactive_SceneView);
    if (!sign) {
      if (!on) return;
      sign = skeletonBody.addChild(new Interactive_SceneView());
      // It keeps its own size, whatever the thing's.
      sign.anchorX = 0.5;
      sign.anchorY = 1;
      sign.scale.set(1 / scale);
      sign.pos(0, -(skinCFG?.height ?? over.height) / scale);
    }
    sign.setData(InteractiveTypeEm.interactive, on ? playAnimType.show : playAnimType.hide);
  }

  override release() {
    this.reach(undefined);
  }
}
