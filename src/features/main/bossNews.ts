import { RV } from "../../common/RV.ts";
import { DB } from "../../config/DB.ts";
import { BossType } from "../../model/chapters/bossTypes.ts";
import { WorldBossTipCtrl } from "./WorldBossTipCtrl.ts";
import { worlds } from "./worlds.ts";

/** The services that know where bosses stand. They put themselves here; until then only the news are told. */
export const bossServices: {
  /** Asks the server which story bosses can be fought. */
  refreshStoryBosses?: () => void;
  worldBossDied?: (cid: number, won: boolean) => void;
  storyBossDied?: (cid: number, won: boolean) => void;
} = {};

type Push = { cid: number; type?: BossType; name?: string; win?: boolean };

function bossOf(cid: number) {
  const boss = DB.WorldBossJson.get(cid);
  if (!boss) console.warn(`There is no world boss ${cid}`);
  return boss;
}

/** The line for the ticker, if there is one. */
export function bossBorn({ cid, type }: Push): string | undefined {
  const boss = bossOf(cid);
  const kind = type ?? boss?.type;
  if (!boss) return undefined;
  if (kind === BossType.World) {
    if (worlds.inst?.isInCity) RV.UI.open(WorldBossTipCtrl, null, [cid]);
    return `${boss.name}复活`;
  }
  if (kind !== BossType.Story) return undefined;
  bossServices.refreshStoryBosses?.();
  return `${boss.name}开启`;
}

export function bossDead({ cid, win = false }: Push): string | undefined {
  const boss = bossOf(cid);
  if (!boss) return undefined;
  if (boss.type === BossType.World) bossServices.worldBossDied?.(cid, win);
  if (boss.type === BossType.Story) bossServices.storyBossDied?.(cid, win);
  return `${boss.name}死亡`;
}

export function playerJoined({ cid, type, name }: Push): string | undefined {
  if (type !== BossType.World && type !== BossType.Story) return undefined;
  const boss = bossOf(cid);
  return boss && `${name}玩家加入${boss.name}`;
}
