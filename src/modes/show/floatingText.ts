import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { clock } from "../../engine/Clock.ts";
import type { FontType } from "../../ui/tip/FontType.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { WorldLayerType } from "../../world/WorldType.ts";
import { getActorUnitConfig } from "./unitRows.ts";

/** A moment in which one word over somebody is enough. */
const WORD_MS = 500;
const lastWords = new WeakMap<Actor, number>();

/** What a foe does against each of many blows is said now and then, so that he can be seen behind it. */
export function floatWord(caster: Actor, target: Actor, font: FontType, text: string, isPositive = true) {
  if (clock.time - (lastWords.get(target) ?? Number.NEGATIVE_INFINITY) < WORD_MS) return;
  lastWords.set(target, clock.time);
  floatText(caster, target, font, text, isPositive);
}

/** A word, number or state picture over an actor. It flies away from whoever caused it. */
export function floatText(caster: Actor, target: Actor, font: FontType, text: string, isPositive = true) {
  const { world } = target;
  const [x = 0, y = 0] = getActorUnitConfig(target)?.popInfoPos ?? [];
  E.event(Evt.TIP_SHOW_UNIT_ATTR_CHNG, caster, [
    text,
    font,
    world.getRoot(WorldLayerType.Text),
    target.pos,
    -caster.facing,
    [x, y],
    target.getComp(BattleUnitSlot)?.unit?.tid ?? 0,
    isPositive,
    1,
  ]);
}
