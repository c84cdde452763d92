import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { SavedStats } from "../stat/StatHost.ts";
import { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs, getFightScoreByPropertys } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";
import type { Artifacts } from "./Artifacts.ts";
import { ArtifactsPartsSlot, ArtifactsSlot } from "./ArtifactsSlot.ts";
import { HeroArtifactsParts } from "./HeroArtifactsParts.ts";
import { HeroArtifactsSlot } from "./HeroArtifactsSlot.ts";

export const RankMax = 15;

const EmptySlot: HeroArtifactsSlot = Object.freeze(new HeroArtifactsSlot());

/** What a hero wears around the weapon of its vocation: ten artifacts, and three parts of the weapon itself. */
export class HeroArtifacts {
  /** The vocation's row in the weapon table. */
  cid = 0;
  slots: Record<number, HeroArtifactsSlot> = {};
  /** Opens the slots one by one. `getRank` is something else. */
  rank = 1;
  parts: Record<number, HeroArtifactsParts> = {};
  /** By the place, from 1, of the upgrade in the weapon's `SkillUpgrade`. */
  activation: Record<number, boolean> = {};

  init(weaponCid: number) {
    this.cid = weaponCid;
    const { ArtifactParts } = DBC.weapon.need(this.cid);
    for (let position = ArtifactsPartsSlot.Parts_1; position <= ArtifactsPartsSlot.Parts_3; position++) {
      this.parts[position] = new HeroArtifactsParts(position, ArtifactParts[position - 1]);
    }
  }

  getCfg() {
    return DBC.weapon.get(this.cid);
  }

  /** Without `ensure` a slot that was never used gives a shared empty one, which nobody may write to. */
  getSlot(slot: ArtifactsSlot, ensure = false): HeroArtifactsSlot {
    if (ensure) this.slots[slot] ??= new HeroArtifactsSlot();
    return this.slots[slot] ?? EmptySlot;
  }

  isSlotOpen(slot: ArtifactsSlot): boolean {
    return slot >= ArtifactsSlot.Slot_1 && slot <= ArtifactsSlot.Slot_10 && this.rank >= slot - 1;
  }

  getParts(position: ArtifactsPartsSlot): HeroArtifactsParts | undefined {
    return this.parts[position];
  }

  isActivation(index: number): boolean {
    return this.activation[index] ?? false;
  }

  /** How many worn artifacts have a star. */
  getStarTotal(): number {
    return this.worn().filter(({ star }) => star > 0).length;
  }

  getArtifactsAllStar(): number {
    return this.worn().reduce((sum, { star }) => sum + Math.max(0, star), 0);
  }

  getLevelTotal(): number {
    return this.worn().reduce((sum, { level }) => sum + level, 0);
  }

  getStarMasterLevel(): number {
    const total = this.getStarTotal();
    return highest(DBC.heroArtifactsStarBonus.rows().filter(({ star }) => star <= total));
  }

  getLevelMasterLevel(): number {
    const total = this.getLevelTotal();
    return highest(DBC.heroArtifactsLevelBonus.rows().filter(({ level }) => level <= total));
  }

  /** The weapon's rank: the highest one for which enough worn artifacts have its level. */
  getRank(): number {
    const { rankNeedLevel, rankNeedNumber } = DBC.weapon.need(this.cid);
    // An artifact counts for the highest rank whose level it has, and for all ranks below.
    const reached = this.worn().map(({ level }) => rankNeedLevel.findLastIndex((needed) => level >= needed));
    return (
      1 +
      rankNeedNumber.findLastIndex(
        (needed, rank) => rank < rankNeedLevel.length && reached.filter((most) => most >= rank).length >= needed,
      )
    );
  }

  getAdvanceRankCfg() {
    return DBC.heroArtifactsRank.get(this.rank);
  }

  getAdvanceRankCost(): ItemSpec[] {
    return DBC.heroArtifactsRank.need(this.rank).cost;
  }

  canAdvanceRank(): Check {
    if (this.rank >= RankMax) return refused("rank_already_max");
    const cfg = this.getAdvanceRankCfg();
    if (!cfg) return refused("invalid_cfg");
    return getRootPlayer(this).item.checkCost(cfg.cost);
  }

  /** Whether enough artifacts are worn and one of them is the asked kind (0 for any) with at least this star and level. */
  isPutOn(cid: number, star: number, level: number, onBodyNum = 0): boolean {
    const worn = this.worn();
    return (
      worn.length >= onBodyNum &&
      worn.some((one) => (cid === 0 || one.cid === cid) && one.star >= star && one.level >= level)
    );
  }

  applyStat(stat: StatHost) {
    const { rankAtt1, rankAtt2, rankAtt3, rankAtt4, rankAtt5, rankAtt6 } = DBC.weapon.need(this.cid);
    const rankAtts = [rankAtt1, rankAtt2, rankAtt3, rankAtt4, rankAtt5, rankAtt6];
    const rank = this.getRank();
    if (rank <= rankAtts.length) for (let i = rank; i > 0; i--) applyStatSpecs(stat, rankAtts[i - 1]);
    for (const slot of this.openSlots()) slot.applyStat(stat);
    for (const parts of Object.values(this.parts)) if (parts.isActivation()) parts.applyStat(stat);
    applyStatSpecs(stat, DBC.heroArtifactsLevelBonus.get(this.getLevelMasterLevel())?.att ?? []);
    applyStatSpecs(stat, DBC.heroArtifactsStarBonus.get(this.getStarMasterLevel())?.att ?? []);
  }

  getFightScore(): number {
    return Math.floor(getFightScoreByPropertys(this.stats().getAll()));
  }

  getPropertys(): SavedStats {
    return this.stats().save();
  }

  private stats(): StatHost {
    const stat = new StatHost();
    this.applyStat(stat);
    return stat;
  }

  private openSlots(): HeroArtifactsSlot[] {
    const open: HeroArtifactsSlot[] = [];
    for (let slot = ArtifactsSlot.Slot_1; slot <= ArtifactsSlot.Slot_10; slot++) {
      if (this.slots[slot] && this.isSlotOpen(slot)) open.push(this.slots[slot]);
    }
    return open;
  }

  private worn(): Artifacts[] {
    return this.openSlots().flatMap(({ artifacts }) => artifacts ?? []);
  }
}

const highest = (rows: readonly { id: number }[]): number => Math.max(0, ...rows.map(({ id }) => id));
