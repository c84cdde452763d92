/*
 * Builds up the preset heroes by sending the server commands and then dressing each hero from the
 * bag. Artifacts and equipment have to be granted before they can be worn, so the calls are
 * awaited one by one. Each later step looks at the player's state as the earlier ones left it.
 */
import { E } from "../../common/E.ts";
import { GG } from "../../common/GameGlobal.ts";
import { QuickUse } from "../../common/names/QuickUse.ts";
import { Team } from "../../common/names/Team.ts";
import { getArtifactsBag } from "../../features/gear/artifacts/stock.ts";
import { EquipMgr } from "../../features/gear/equip/EquipMgr.ts";
import { HeroMgr } from "../../features/heroes/HeroMgr.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { refreshRedDots, runGmCmd } from "./commands.ts";

const HEROES = 5;
const SLOTS = 10;

/** Creates the heroes that are still missing from the list of presets, with all that they wear. */
export async function createHeroes() {
  for (let uid = 1; uid <= HEROES; uid++) await createHero(uid);
  refreshRedDots();
}

async function createHero(uid: number) {
  const { player } = NetMgr.inst;
  const preset = GG.AutoAddHeroInfo?.[uid - 1];
  // Presets count from 0 and uids from 1. A hero who exists already is passed over whole, so
  // running this again doesn't touch his gear.
  if (player.hero.getHero(uid) || !preset) return;
  const { vocation, artifacts, equip } = preset;
  // Unlike those whom a player earns, they aren't presented in a chapter of their own.
  await runGmCmd(`hero ${vocation}`);
  // The command names a vocation and no uid, so the new hero is looked up under the uid that was
  // free.
  const hero = player.hero.getHero(uid);
  if (!hero) return;
  E.event(Team.Evt.RELOAD_TEAM, createHeroes, [0]);

  for (const { cid, star, level } of artifacts) await runGmCmd(`artifacts ${cid} ${star} ${level}`);
  // Slot 1 takes the first artifact of the preset. Slots beyond the end of its list ask for no cid
  // and are left alone.
  for (let slot = 1; slot <= SLOTS; slot++) await wearArtifact(hero, slot, artifacts[slot - 1]?.cid);
  for (const cid of equip) await runGmCmd(`item ${cid} 1`);
  await wearBest(hero);
}

async function wearArtifact(hero: Hero, slot: number, cid?: number) {
  const artifact = getArtifactsBag().find((each) => each.cid === cid);
  if (!hero.artifacts.isSlotOpen(slot) || !artifact?.canEquipOnHeroSlot(hero, slot)[0]) return;
  await NetMgr.inst.rpc.artifacts.puton(hero.uid, slot, artifact.uid);
  HeroMgr.refreshBattlePower();
  HeroMgr.ins.updateHeroFightScore();
}

async function wearBest({ uid, equip }: Hero) {
  for (const [i, best] of HeroMgr.getCurrentBestEquipList(uid).entries()) {
    // Places without a best piece, and pieces already worn, need no call. The list counts from 0
    // and the slots from 1.
    if (!best || equip.getSlot(i + 1).equip?.uid === best.uid) continue;
    await EquipMgr.ins.onPutOnEquip(uid, best.uid);
    E.event(QuickUse.Evt.UPDATE_QUICKUSE_VIEW, createHeroes);
  }
}
