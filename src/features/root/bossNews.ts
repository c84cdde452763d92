import { RV } from "../../common/RV.ts";
import { DB } from "../../config/DB.ts";
import { BossType } from "../../model/chapters/bossTypes.ts";
import { BossLevelMgr } from "../../modes/bosses/BossLevelMgr.ts";
import { WorldBossMgr } from "../../modes/bosses/WorldBossMgr.ts";
import { worlds } from "../../world/flow/worlds.ts";
import { showFinds } from "./showFinds.ts";
import { WorldBossTipCtrl } from "./WorldBossTipCtrl.ts";

type Push = { cid: number; type?: BossType; name?: string; win?: boolean };

function bossOf(cid: number) {
  const boss = DB.WorldBossJson.get(cid);
  if (!boss) console.warn(`There is no world boss ${cid}`);
  return boss;
}

/** Asks the server which bosses of the story can be fought. */
export const refreshStoryBosses = () => void BossLevelMgr.ins.getOpenStoryBossLevel().catch(console.error);

/** The line for the ticker, if there is one. */
export function bossBorn({ cid, type }: Push): string | undefined {
  const boss = bossOf(cid);
  const kind = type ?? boss?.type;
  if (!boss) return undefined;
  if (kind === BossType.World) {
    // Whoever is busy with something, or on his way to it, reads it in the ticker.
    const { isInCity, isUnderWay } = worlds.inst ?? {};
    if (isInCity && !isUnderWay && RV.UI.judgeNOOtherFullUI()) RV.UI.open(WorldBossTipCtrl, null, [cid]);
    return `${boss.name}复活`;
  }
  if (kind !== BossType.Story) return undefined;
  refreshStoryBosses();
  return `${boss.name}开启`;
}

export function bossDead({ cid, win }: Push): string | undefined {
  const boss = bossOf(cid);
  if (!boss) return undefined;
  if (boss.type === BossType.World) WorldBossMgr.ins.setWorldBossDead(cid);
  if (boss.type === BossType.Story) BossLevelMgr.ins.setStoryBossDead(cid);
  // Whoever fights him to the end gets his reward there.
  void showFinds();
  return `${boss.name}${win === false ? "逃走了" : "死亡"}`;
}

export function playerJoined({ cid, type, name }: Push): string | undefined {
  if (type !== BossType.World && type !== BossType.Story) return undefined;
  const boss = bossOf(cid);
  return boss && `${name}玩家加入${boss.name}`;
}
