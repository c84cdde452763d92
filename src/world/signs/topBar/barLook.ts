import { BattleCamp } from "../../../battle/battleTypes.ts";
import type { Unit as BattleUnit } from "../../../battle/unit/Unit.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Unit } from "../../../common/names/Unit.ts";
import { DB } from "../../../config/DB.ts";
import { playerName } from "../../../model/player/playerName.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { Actor } from "../../actor/Actor.ts";
import { ActorType } from "../../actor/ActorType.ts";
import { OtherHeroMgr } from "../../actor/OtherHeroMgr.ts";
import { current, isInCity } from "../../current.ts";

const TAGS = "dynamic/datas/icon/monstertag/";
const PALE = "#dbe9eb";
const RED = "#ff0000";

/** How somebody's bar looks, by who he is. */
export interface BarLook {
  /** On a plate. None without it. */
  name?: string;
  color?: string;
  /** The name is all there is: bosses have bars of their own, friends and whoever is in the city need none. */
  isNameOnly?: boolean;
  tag?: { skin: string; left: number };
  /** Of elites. */
  level?: number;
  hasNumbers?: boolean;
}

function ownName(typeID: number): string {
  // A newly won hero is shown under his own name.
  const isShowcase = current.request?.instanceID === GG.Setting.GET_NEW_HERO_CHAPTER_ID;
  return (isShowcase && clientPlayer()?.hero.getHero(typeID)?.name) || playerName();
}

function monsterLook({ world, typeID }: Actor, unit: BattleUnit): BarLook {
  const row = DB.MonsterJson.get(typeID);
  const name = row?.name;
  if (unit.camp === BattleCamp.Hero) return { name, color: PALE, isNameOnly: true };
  if (row?.bigHP === 1 || row?.bigHP === 3) {
    return { name, color: RED, isNameOnly: true, tag: { skin: `${TAGS}boss_tag_da.png`, left: -40 } };
  }
  if (row?.bigHP === 2) return { isNameOnly: true };
  if (row?.eliteType !== Unit.EliteType.Elite) return { hasNumbers: true };
  const group = world.mode?.battleShared?.getCreateContext(unit.tid)?.seedGroupID ?? 0;
  const level = DB.SeedGroupJson.get(group)?.level;
  return { name, color: RED, hasNumbers: true, level, tag: { skin: `${TAGS}elite_tag_da.png`, left: -24 } };
}

/** The level of a foe warns of him if he is about as strong as the heroes, or stronger. */
export function levelColor({ fight, bf }: BattleUnit): string {
  const heroes = bf.getAllHero();
  const average = heroes.reduce((sum, hero) => sum + hero.fight, 0) / heroes.length;
  const { COLOR_WHITE, COLOR_HP_YELLOW, COLOR_RED } = GG.Setting;
  if (fight > 1.2 * average) return COLOR_RED;
  return fight > 0.8 * average ? COLOR_HP_YELLOW : COLOR_WHITE;
}

/** Parts of a boss. His own bar tells how he is. */
const BOSS_PARTS = [40140, 40141];

export function barLook(actor: Actor, unit: BattleUnit, isMainHero: boolean): BarLook {
  const { type, typeID } = actor;
  if (isMainHero) return { name: ownName(typeID), color: PALE, isNameOnly: isInCity() };
  if (type === ActorType.Monster) {
    const look = monsterLook(actor, unit);
    return BOSS_PARTS.includes(typeID) ? { ...look, isNameOnly: true } : look;
  }
  if (type === ActorType.NPC) return { name: DB.MonsterJson.get(typeID)?.name, color: PALE, hasNumbers: true };
  if (type === ActorType.Ship) return { name: playerName(), color: RED, isNameOnly: true };
  if (type !== ActorType.RobotHero) return { hasNumbers: true };
  const robot = OtherHeroMgr.inst.getRobotByUID(typeID);
  return { name: robot && DB.RobotJson.get(robot.cid)?.name, color: PALE, hasNumbers: true };
}

/** Some show no bar at all: parts of the scenery that can be hit. */
const HIDDEN_MONSTERS = [40058, 40059];

export function hasBar({ type, typeID }: Actor): boolean {
  if (type !== ActorType.Monster && type !== ActorType.NPC) return true;
  if (HIDDEN_MONSTERS.includes(typeID)) return false;
  return DB.MonsterJson.get(typeID)?.subType !== Unit.subType.XiaoXianzhi_Monster;
}
