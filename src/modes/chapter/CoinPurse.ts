/*
 * Turns damage dealt to monsters into coins. The monster's seed group names the loot, and the
 * blow's share of full health decides how much of it is earned. The exact sum goes into a running
 * total, while a capped number of single coins drops into the world.
 */
import { PowerType } from "../../battle/unit/PowerType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Gacha } from "../../common/names/Gacha.ts";
import { DB } from "../../config/DB.ts";
import { StatType } from "../../config/StatType.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import type { InstanceBattleComp } from "./InstanceBattleComp.ts";

const MOST_COINS_A_HIT = 20;
const GAINED_PER_COIN = 10;

interface LootEntry {
  cid: number;
  num: number;
}

/** In a coin stage each blow pays: a monster beaten from full health gives its group's coins once. */
export class CoinPurse {
  total = 0;

  constructor(private readonly mode: InstanceBattleComp) {}

  /** The coins of all loot that a group may drop: those of the smallest id. */
  private coinsOf(seedGroupID: number): LootEntry | undefined {
    const entries = (DB.SeedGroupJson.get(seedGroupID)?.dropids ?? []).flatMap(
      (id) => E.get(Gacha.Evt.GACHA_GET_DROPDATA_BY_GACHAID, this, [id]) ?? [],
    );
    // Math.min over no entries would give Infinity as the id, so a group without loot ends here.
    if (entries.length === 0) return undefined;
    const cid = Math.min(...entries.map((entry) => entry.cid));
    // Entries (3, 50), (3, 20) and (7, 1) give id 3 with 70.
    return { cid, num: entries.reduce((sum, entry) => sum + (entry.cid === cid ? entry.num : 0), 0) };
  }

  onDamage(unit: Unit, damage: number) {
    const actor = unit.data;
    const group = this.mode.battleShared.getCreateContext(unit.tid)?.seedGroupID;
    const coins = damage && actor?.type === ActorType.Monster && group ? this.coinsOf(group) : undefined;
    if (!coins || !actor) return;
    // Overkill earns nothing extra: 300 damage on 200 remaining health counts as 200. With 500
    // coins and 1000 full health that earns 100, shown as 10 drops.
    const counted = Math.min(damage, unit.power.get(PowerType.HEALTH));
    const earned = (coins.num / unit.stat.get(StatType.HEALTH_MAX)) * counted;
    this.total += earned;
    const [x = 0, y = 0] = DB.MonsterJson.get(actor.typeID)?.dropOffset ?? [];
    // Rounded up, so a blow worth 3 still drops one coin. One worth 250 stops at 20 drops, though
    // the total gains all 250.
    const shown = Math.min(Math.ceil(earned / GAINED_PER_COIN), MOST_COINS_A_HIT);
    const drops = Array.from({ length: shown }, () => ({ cid: coins.cid, num: 1 }));
    this.mode.world.dropMgr.dropItemsByPos(drops, actor.x - x, actor.y - y, true);
  }
}
