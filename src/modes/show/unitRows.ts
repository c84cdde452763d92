import type { Point } from "../../common/MathUtil.ts";
import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";

type UnitRow = Row<"monster"> | Row<"heroVocation"> | Row<"trap"> | Row<"robot">;

/** The row behind an actor that fights. Pets and ships have none that others ask for. */
export function getActorUnitConfig(actor: Actor): UnitRow | undefined {
  // Heroes and robots enter the fight with the id of their row.
  const vocation = actor.getComp(BattleUnitSlot)?.unit?.vocation ?? 0;
  switch (actor.type) {
    case ActorType.Monster:
    case ActorType.NPC:
      return DB.MonsterJson.get(actor.typeID);
    case ActorType.Trap:
      return DB.TrapJson.get(actor.typeID);
    case ActorType.Hero:
    case ActorType.OtherHero:
      return DB.HeroVocationJson.get(vocation);
    case ActorType.RobotHero:
      return DB.RobotJson.get(vocation);
  }
  return undefined;
}

/** Where a blow from `from` meets the victim, seen from its feet: the nearest of the points that its skin names. */
export function getActorHitPoint(victim: Actor, from: Point): Point {
  const points = DB.SkinJson.get(getActorUnitConfig(victim)?.skin ?? 0)?.beHitEffPoints ?? [];
  let nearest = { x: 0, y: 0 };
  let least = Number.POSITIVE_INFINITY;
  for (let i = 0; i + 1 < points.length; i += 2) {
    const at = { x: points[i] * victim.facing, y: points[i + 1] };
    const distance = (victim.x + at.x - from.x) ** 2 + (victim.y + at.y - from.y) ** 2;
    if (distance >= least) continue;
    least = distance;
    nearest = at;
  }
  return nearest;
}
