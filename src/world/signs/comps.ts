/*
 * Puts four component factories into the shared `comps` table and defines two of the components
 * itself. The table is filled as a side effect of the import, so this module must be loaded before
 * such components are created. Of the two, one asks for an actor's bar on every update, and the
 * other turns his events into expressions.
 */
import { DB } from "../../config/DB.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import { ActorType } from "../actor/ActorType.ts";
import { OtherHeroMgr } from "../actor/OtherHeroMgr.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { comps } from "../registry.ts";
import { ActorChatterComp } from "./ActorChatterComp.ts";
import { FuncSignComp } from "./FuncSignComp.ts";

/** Gives a fighter his bar. */
class ActorTopBarComp extends ActorComp {
  static override readonly type = ActorComps.TopBar;
  declare readonly actor: Actor;

  override update() {
    this.actor.world.actorTopBarMgr.show(this.actor);
  }
}

/** Events that move a hero, by their place in his list of expressions. A later one hides those before. */
const MOVING = [ActorEvents.GetLegacy, ActorEvents.GetTreasure, ActorEvents.BattleWin, ActorEvents.EnterBattle];

/** Shows what a hero feels when something happens to him. */
class ExpressionComp extends ActorComp {
  static override readonly type = ActorComps.Expression;
  declare readonly actor: Actor;

  override update() {
    const { actor } = this;
    const comp = actor.visible ? actor.getComp(BattleUnitSlot) : undefined;
    if (!comp) return;
    const feel = actor.hasEvent(ActorEvents.EnterLevel) ? comp.feel : undefined;
    const at = MOVING.findIndex((event) => actor.hasEvent(event));
    // The row is looked up only when there is something to show. Without one, `feel` stays unseen
    // too.
    const row = feel || at >= 0 ? this.row : undefined;
    if (!row) return;
    if (feel) this.show(feel.expressionID);
    // MOVING runs backwards through the list: GetLegacy, at 0, reads expressions[4], and
    // EnterBattle, at 3, reads expressions[1]. If both happen together, findIndex() stops at
    // GetLegacy.
    if (at >= 0) this.show(row.expressions?.[MOVING.length - at] ?? 0);
  }

  private get row() {
    const { type, typeID } = this.actor;
    // A robot's typeID is the UID he is registered under, so the way to his row leads through his
    // `cid`.
    if (type === ActorType.RobotHero) return DB.RobotJson.get(OtherHeroMgr.inst.getRobotByUID(typeID)?.cid ?? 0);
    return DB.HeroVocationJson.get(this.actor.getComp(BattleUnitSlot)?.unit.vocation ?? 0);
  }

  private show(expressionID: number) {
    const { world, pos, skinCFG, scale } = this.actor;
    // Hands on `pos` itself: the bubble follows that object, and ExpressionMgrComp.end()
    // recognises the entry by it.
    world.expressionMgr.show(expressionID, pos, (skinCFG?.tops ?? 0) * scale);
  }
}

comps[ActorComps.TopBar] = (actor) => new ActorTopBarComp(actor);
comps[ActorComps.Expression] = (actor) => new ExpressionComp(actor);
comps[ActorComps.Chatter] = (actor) => new ActorChatterComp(actor);
comps[ActorComps.FuncSign] = (actor) => new FuncSignComp(actor);
