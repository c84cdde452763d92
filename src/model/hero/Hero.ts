/*
 * Holds a hero's state and turns it into stats and a fight score. `init` fills in what the
 * vocation gives; after that the parts under `artifacts`, `equip`, `skill` and the others keep
 * their own state. Every stat query builds a new `StatHost`, lets `applyStat` add base values and
 * parts, and loads the player's shared stats last. Experience and shared stats come through
 * `getRootPlayer`, so those paths need a hero who belongs to a player. The `can…` methods only
 * check; they change no level.
 */
import { DBC } from "../../config/DBC.ts";
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import type { StatSpec } from "../../config/schema.ts";
import { HeroArtifacts } from "../artifacts/HeroArtifacts.ts";
import { EquipPos } from "../equip/EquipPos.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { PropertyMap, SavedStats } from "../stat/StatHost.ts";
import { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs, getFightScoreByPropertys } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { HeroEquip } from "./HeroEquip.ts";
import { HeroGuildTech } from "./HeroGuildTech.ts";
import { HeroHorseTalent } from "./HeroHorseTalent.ts";
import { HeroSkill } from "./HeroSkill.ts";
import { HeroWingGem } from "./HeroWingGem.ts";

/**
 * Compared with the number that the next hero would get, so removed heroes count too.
 */
export const HeroNumMax = 5;
export const MainHeroManVocation = 8;
export const MainHeroWoManVocation = 9;

/** What every hero has of this stat, whatever the vocation. */
const blockDamageResist: StatSpec = { type: StatType.BLOCK_DAMAGE_RESIST_PCT, mod: StatModType.BaseValue, value: 9000 };

export class Hero {
  uid = 0;
  /** The vocation. */
  cid = 0;
  level = 1;
  name = "";
  /** The fight score when it was last computed. */
  fight = 0;
  sex = 0;
  artifacts = new HeroArtifacts();
  equip = new HeroEquip();
  wingGem = new HeroWingGem();
  horseTalent = new HeroHorseTalent();
  guildTech = new HeroGuildTech();
  skill = new HeroSkill();

  /** As the vocation has it, but for the weapon: that is a thing with an owner. */
  init(uid: number, cid: number, level: number, sex: number) {
    // Checked before the first assignment, so a wrong sex leaves the hero as he was.
    if (![0, 1, 2].includes(sex)) throw new Error("invalid_sex");
    this.uid = uid;
    this.cid = cid;
    this.level = level;
    this.sex = sex;
    const { weaponId, nickName } = DBC.heroVocation.need(this.cid);
    this.name = nickName;
    // `weaponId` sets up the artifacts. The weapon that he wears comes from another column and is
    // put on by `HeroComp`.
    this.artifacts.init(weaponId);
    this.skill.init(cid);
    this.equip.init();
  }

  getLevelCfg() {
    return DBC.heroLevel.get(this.level);
  }

  getNextLevelCfg() {
    return DBC.heroLevel.get(this.level + 1);
  }

  getRank(): number {
    // A level without a row gives rank 0 here, whereas `applyBaseStat` insists on the row.
    return this.getLevelCfg()?.rank ?? 0;
  }

  getAdvanceCfg() {
    return DBC.heroAdvance.get(this.getRank());
  }

  /** Within a rank heroes rise by experience; its last level takes an advancement to leave. */
  canLevelup(): Check {
    const [cfg, next] = [this.getLevelCfg(), this.getNextLevelCfg()];
    if (!cfg || !next) return refused("invalid_cfg");
    return cfg.rank === next.rank ? allowed : refused("rank_not_equal");
  }

  canLevelupFromExp(): Check {
    const levelup = this.canLevelup();
    if (!levelup[0]) return levelup;
    const exp = getRootPlayer(this).item.getCurrency(CurrencyType.HeroExp);
    // The row exists, since `canLevelup` has just refused a level without one. The price is that
    // of the current level, not of the next.
    return exp >= this.getLevelCfg()!.exp ? allowed : refused("exp_not_enough");
  }

  canRankup(): Check {
    const [cfg, next] = [this.getLevelCfg(), this.getNextLevelCfg()];
    if (!cfg || !next) return refused("invalid_cfg");
    return cfg.rank !== next.rank ? allowed : refused("rank_equal");
  }

  getInitBaseAtts(): StatSpec[] {
    return [...DBC.heroVocation.need(this.cid).att, blockDamageResist];
  }

  applyBaseStat(stat: StatHost) {
    applyStatSpecs(stat, this.getInitBaseAtts());
    // Only the current level's row is added, not those below it, so each row has to hold the full
    // values for its level. The same goes for the rank.
    applyStatSpecs(stat, DBC.heroLevel.need(this.level).att);
    applyStatSpecs(stat, DBC.heroAdvance.need(this.getRank()).att);
  }

  /** The hero's own stats, and those that his player shares with him. */
  applyStat(stat: StatHost, shared: SavedStats = {}) {
    this.applyBaseStat(stat);
    this.artifacts.applyStat(stat);
    this.equip.applyStat(stat);
    this.skill.applyStat(stat);
    // Gems stay in their slots when the wing comes off, but add nothing until one is worn again.
    if (this.equip.getSlot(EquipPos.Wing).equip) this.wingGem.applyStat(stat);
    this.horseTalent.applyStat(stat);
    this.guildTech.applyStat(stat);
    stat.load(shared);
  }

  getPropertys(): PropertyMap {
    return this.stats().getAll();
  }

  /**
   * The same sums as `getPropertys`, in the form that `applyStat` can load again.
   */
  getPropertysForBattle(): SavedStats {
    return this.stats().save();
  }

  /** What the skills add to the fight score, `mod` levels further on. */
  addScore(mod: number): number {
    return this.skill.addScore(mod);
  }

  getFightScore(): number {
    // Also stores the result. `HeroComp` reads `fight` for its maximum and its info without
    // computing it, so those show the score of the last call.
    this.fight = Math.floor(getFightScoreByPropertys(this.getPropertys()) + this.addScore(0));
    return this.fight;
  }

  /**
   * A subclass whose heroes have no player must override this, as `GuestHero` does.
   */
  protected getSharedStats(): SavedStats {
    return getRootPlayer(this).hero.getSharedStats(this.uid);
  }

  private stats(): StatHost {
    const stat = new StatHost();
    this.applyStat(stat, this.getSharedStats());
    return stat;
  }
}
