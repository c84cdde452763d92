import { GG } from "../../../common/GameGlobal.ts";
import { randomBetween } from "../../../common/MathUtil.ts";
import { DB } from "../../../config/DB.ts";
import type { Actor } from "../../actor/Actor.ts";
import { ActorType } from "../../actor/ActorType.ts";
import type { XY } from "../../level/Ground.ts";

const SLOT_WIDTH = 56;
/** Nearest and farthest a piece lies from the inner edge of its slot. */
const IN_SLOT = [SLOT_WIDTH / 2, SLOT_WIDTH / 2 + 10] as const;

/** Height over the ground from which the loot of somebody falls. */
function heightOf({ type, typeID }: Actor): number {
  const row = type === ActorType.Trap ? DB.TrapJson.get(typeID) : DB.MonsterJson.get(typeID);
  return row?.dropOffset[1] ?? 0;
}

/** Whoever has fallen lets his loot fall to the ground that he stood on. */
const startY = (from: Actor) => (from.platform?.y ?? from.y) - heightOf(from);

/** Equipment lies side by side: piece 1 to the left of the middle, 2 to the right, 3 beyond 1 and so on. */
export function getEquipPos(x: number, y: number, slot: number): XY {
  const pitch = SLOT_WIDTH + GG.Setting.DROP_EQUIP_OFFSETX;
  const distance = (Math.ceil(slot / 2) - 1) * pitch + randomBetween(...IN_SLOT);
  return { x: slot % 2 === 1 ? x - distance : x + distance, y };
}

export const equipPosOf = (from: Actor, slot: number): XY => getEquipPos(from.x, startY(from), slot);

/** All around somebody. */
export function getRandomPosByBoss(from: Actor): XY {
  const reach = from.width / 2 + GG.Setting.DROP_BOSS_OFFSETX;
  return { x: from.x + randomBetween(-reach, reach), y: startY(from) };
}

/** Within `width` pixels, by default those of his body. */
export function getRandomStartPos(from: Actor, width = from.width): XY {
  return { x: from.x + randomBetween(-0.5, 0.5) * width, y: startY(from) };
}
