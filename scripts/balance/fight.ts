import { PowerType } from "../../src/battle/unit/PowerType.ts";
import { LevelDifficulty } from "../../src/model/chapters/storyTypes.ts";
import { clientPlayer } from "../../src/model/player/rootPlayer.ts";
import { InstanceBattleTypeMgr } from "../../src/modes/chapter/InstanceBattleTypeMgr.ts";
import { ActorType } from "../../src/world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../src/world/actor/slots.ts";
import { current } from "../../src/world/current.ts";
import { WorldMgr } from "../../src/world/flow/WorldMgr.ts";
import { worldServices } from "../../src/world/services.ts";
import { WorldType } from "../../src/world/WorldType.ts";
import { hurryUntil, isInWorld, until } from "./openGame.ts";

/** Longer than any stage lasts. */
const LONGEST = 900;

export interface Fight {
  won: boolean;
  seconds: number;
  /** The least share of its health that any hero had, in percent. */
  lowest: number;
}

/** Of whoever is worst off just now. */
function leastHealth(): number {
  const heroes = current.world?.actors.filter(({ type }) => type === ActorType.Hero) ?? [];
  const shares = heroes.flatMap((hero) => {
    const power = hero.getComp(BattleUnitSlot)?.unit?.power;
    return power ? (100 * power.get(PowerType.HEALTH)) / power.max(PowerType.HEALTH) : [];
  });
  return Math.round(Math.min(100, ...shares));
}

/** The heroes fight through a stage by their own minds. */
export async function fight(stage: number, heroes: number[]): Promise<Fight> {
  WorldMgr.inst.switchToRezirevaroChapter(stage, LevelDifficulty.Easy, true, heroes);
  if (!(await until(() => current.type === WorldType.Rezirevaro && isInWorld())))
    throw new Error(`Stage ${stage} has never opened`);
  const begin = Date.now();
  let lowest = 100;
  const rules = () => InstanceBattleTypeMgr.inst;
  await hurryUntil(() => {
    // Gates lead to further maps, each with its own hands on the heroes.
    if (worldServices.handCtrl?.isCanHandler) worldServices.handCtrl.isCanHandler = false;
    lowest = Math.min(lowest, leastHealth());
    return !current.world?.mode || current.type !== WorldType.Rezirevaro || rules()?.isOver;
  }, LONGEST);
  const fight = { won: !!rules()?.isWin, seconds: (Date.now() - begin) / 1000, lowest };
  await until(() => !clientPlayer()!.storyInstance.isInChapter());
  WorldMgr.inst.switchToMainCity();
  await until(() => current.type === WorldType.RezirevaroMainCity && isInWorld());
  return fight;
}
