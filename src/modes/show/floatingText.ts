import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import type { FontType } from "../../ui/tip/FontType.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { WorldLayerType } from "../../world/WorldType.ts";
import { getActorUnitConfig } from "./unitRows.ts";

/** A word, number or state picture over an actor. It flies away from whoever caused it. */
export function floatText(caster: Actor, target: Actor, font: FontType, text: string, isPositive = true) {
  const { world } = target;
  const offset = getActorUnitConfig(target)?.popInfoPos;
  E.event(Evt.TIP_SHOW_UNIT_ATTR_CHNG, caster, [
    text,
    font,
    world.getRoot(WorldLayerType.Text),
    target.pos,
    -caster.facing,
    offset?.length ? offset : [0, 0],
    target.getComp(BattleUnitSlot)?.unit?.tid ?? 0,
    isPositive,
    1,
  ]);
}
