import { BattleCamp } from "../../../battle/battleTypes.ts";
import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import type { Actor } from "../../actor/Actor.ts";
import { ActorType } from "../../actor/ActorType.ts";
import { BattleUnitSlot } from "../../actor/slots.ts";
import type { MapPoint } from "../../map/records.ts";
import { MapObject } from "../MapObject.ts";

/** In worlds without fights heroes belong to no camp. */
function isHero(actor: Actor): boolean {
  const unit = actor.getComp(BattleUnitSlot)?.unit;
  return unit ? unit.camp === BattleCamp.Hero : actor.type === ActorType.Hero;
}

/** Something with a button of its own on the touch layout. */
export abstract class CtrlObject<Point extends MapPoint = MapPoint> extends MapObject<Point> {
  protected abstract readonly button: string;

  protected override tellOffer(isOffered: boolean) {
    const { SHOW_CTRL_BTN, CLOSE_CTRL_BTN } = Rezirevaro.Evt;
    // Another object may have the button by now, so both events name the object.
    E.eventParam(isOffered ? SHOW_CTRL_BTN : CLOSE_CTRL_BTN, this, this.button, this, this.body);
  }

  /** The first of the player's heroes who stands there. Only the one whom he leads counts. */
  protected get visitor(): Actor | undefined {
    const { collision, world } = this;
    return world.actors.find((actor) => !actor.dead && isHero(actor) && collision?.collides(actor.body) === true);
  }

  override update() {
    const { visitor, world } = this;
    const leader = world.getMainHeroActor();
    if (!visitor) this.offer(false);
    else if (!leader || visitor.typeID === leader.typeID) this.onVisit(visitor);
  }

  protected onVisit(_leader: Actor) {
    this.offer(true);
  }
}
