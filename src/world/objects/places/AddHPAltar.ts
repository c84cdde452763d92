/*
 * Restores health at intervals while the leading hero stands in the altar's box. Each update first
 * counts down and heals, then renews the offer, and tellOffer resets the countdown when the offer
 * changes. So the frame of arrival only starts the offer, and the first heal follows in the next
 * one.
 */
import { PowerType } from "../../../battle/unit/PowerType.ts";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { FontType } from "../../../ui/tip/FontType.ts";
import type { Actor } from "../../actor/Actor.ts";
import { ActorType } from "../../actor/ActorType.ts";
import { BattleUnitSlot } from "../../actor/slots.ts";
import type { AddHPAltarPoint } from "../../map/records.ts";
import type { World } from "../../World.ts";
import { WorldLayerType } from "../../WorldType.ts";
import { MapObject } from "../MapObject.ts";

/** Heals all heroes while the one in the player's hand stands there. */
export class AddHPAltar extends MapObject<AddHPAltarPoint> {
  private readonly row?: Row<"addHPAltar">;
  private untilHeal = 0;

  constructor(world: World, point: AddHPAltarPoint) {
    super(world, point);
    this.row = DB.AddHPAltarJson.get(point.addHPAltarId);
    // Without a row there is neither box nor picture, and update does nothing.
    if (!this.row) return;
    this.box = this.boxOf(this.row.triggerAreaSize, this.row.triggerPosOffset);
    void this.load(`${resPaths.RES_UI_PATH}huixue.sk`).then((skeleton) => skeleton?.play("idle", true));
  }

  protected override tellOffer(isHealing: boolean) {
    // Coming back starts afresh with an immediate heal, whatever was left of the last interval.
    this.untilHeal = 0;
    E.eventParam(Rezirevaro.Evt.UPDATE_HPBAR_UI_SHOW, this, isHealing);
  }

  override update(dt: number) {
    const { row, isOffered } = this;
    if (!row) return;
    if (isOffered) {
      this.untilHeal -= dt;
      if (this.untilHeal <= 0) {
        // Set anew, not added up, so a long frame gives one heal and its surplus time is lost.
        this.untilHeal = row.addHPInterval;
        // Only the leader has to stand here; the other living heroes are healed wherever they are.
        for (const actor of this.world.actors) if (actor.type === ActorType.Hero && !actor.dead) this.heal(actor, row);
      }
    }
    this.offer(this.isHeroHere);
  }

  private heal(hero: Actor, { maxHPPre }: Row<"addHPAltar">) {
    const unit = hero.getComp(BattleUnitSlot)?.unit;
    if (!unit || unit.power.get(PowerType.HEALTH) >= unit.power.max(PowerType.HEALTH)) return;
    // A percentage of the maximum, rounded down: 10 percent of 1055 gives 105, and of 9 gives 0.
    const amount = Math.floor((unit.power.max(PowerType.HEALTH) * maxHPPre) / 100);
    unit.power.mod(PowerType.HEALTH, amount);
    const vocation = DB.HeroVocationJson.get(clientPlayer()?.hero.getHero(hero.typeID)?.cid ?? 0);
    // The health has been added by now. Only the floating number is left out, since its place
    // comes from the vocation's row.
    if (!vocation || amount === 0) return;
    const layer = this.world.getRoot(WorldLayerType.Text);
    const { pos, facing } = hero;
    const place = [pos, facing, vocation.popInfoPos as [number, number]] as const;
    E.event(Evt.TIP_SHOW_UNIT_ATTR_CHNG, this, [`+${amount}`, FontType.Heal, layer, ...place, unit.tid, true, 1]);
  }
}
