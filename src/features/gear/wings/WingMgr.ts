/*
 * Answers questions about wing gems and cores from the tables and the player's bag, and carries
 * out taking off, replacing and decomposing a gem. The static lookups need no instance, but the
 * buttons work by events whose listeners are registered when `ins` is first read. Each action
 * sends its request and goes on only if that succeeds; then `done` renews the hero's strength and
 * the open panel.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Wing } from "../../../common/names/Wing.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { StatSpec } from "../../../config/schema.ts";
import type { WingGem } from "../../../model/equip/WingGem.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { WingGemSlot } from "../../../model/hero/WingGemSlot.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { sortByScore } from "../../../model/util/sortByScore.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { getHeros } from "../../heroes/heroes.ts";
import { tellStrength } from "../strengthen/tellStrength.ts";

/** What so many cores of one quality bring together. */
interface CoreSuit {
  /**
   * How many cores are needed for the effect.
   */
  num: number;
  attrs: readonly StatSpec[];
  skillId: number;
}

/**
 * Ids of the rows without the id 0, so ids 0, 5 and 7 give [5, 7]. A missing group gives an empty
 * list.
 */
const idsOf = (rows: readonly { id: number }[] = []) => rows.flatMap(({ id }) => id || []);

/** Knows the gems and cores of wings, and does what the buttons beside a gem promise. */
export class WingMgr {
  private static _ins?: WingMgr;

  static readonly gemTypeMin = 1;
  static readonly gemTypeMax = 17;
  static readonly godheadQualityMin = 5;
  static readonly godheadQualityMax = 7;

  /**
   * Created once, at the first reading; later readings don't register the listeners again.
   */
  static get ins(): WingMgr {
    return (WingMgr._ins ??= new WingMgr());
  }

  private constructor() {
    E.on(Wing.Evt.DECOMPOSE_GEM, this, this.askToDecompose);
    E.on(Wing.Evt.PUT_OFF_GEM, this, this.takeOff);
    E.on(Wing.Evt.REPLACE_GEM, this, this.replace);
  }

  // ---- the tables

  static getGemIdsByType(type: number): number[] | undefined {
    // Both ends belong to the range. Outside it the answer is undefined, while a type within it
    // that has no rows gives an empty list.
    if (type < WingMgr.gemTypeMin || type > WingMgr.gemTypeMax) return undefined;
    return idsOf(DBC.wingGem.groupGet("type", type));
  }

  /** Cores, which are worn beside the wings. */
  static getGodheadByQuality(quality: number): number[] | undefined {
    if (quality < WingMgr.godheadQualityMin || quality > WingMgr.godheadQualityMax) return undefined;
    // Quality stands in the item table under the same id; a core without an item there is left
    // out.
    return idsOf(DBC.wingCore.rows().filter(({ id }) => DBC.item.get(id)?.quality === quality));
  }

  static getGodheadSuitAttrByQuality(quality: number): CoreSuit[] | undefined {
    const rows = DBC.wingCoordinator.groupGet("QualityLimit", quality)?.filter(({ id }) => id !== 0);
    return rows?.map(({ specAttNumLimit, att, skill }) => ({ num: specAttNumLimit, attrs: att, skillId: skill }));
  }

  /** Gems that are made of others. */
  static getGemFuseIdsByQuality(quality: number): number[] {
    return idsOf(DBC.wingGemCompose.groupGet("quality", quality));
  }

  // ---- the bag

  static getGemBagDatas(): WingGem[] | undefined {
    const bag = clientPlayer()?.wingGem.bag;
    return bag && Object.values(bag);
  }

  static gemIsExistBagByCid(cid: number): [true, WingGem] | [false] {
    const gem = WingMgr.getGemBagDatas()?.find((each) => each.cid === cid);
    return gem ? [true, gem] : [false];
  }

  /** What the gem's levels have cost. */
  static getRevertItemByGem({ cid, level }: WingGem): [cid: number, count: number] | undefined {
    const rows = DBC.wingGemLevelupCost.groupGet("gemid", cid);
    const first = rows?.[0].cost[0];
    if (!rows || !first) return undefined;
    // A row holds the price for leaving its level, so a gem of level 3 counts the rows below 3.
    // The item is taken from the first row and only the first cost of each row is summed, which
    // relies on all levels being paid in the same item. Without any paid row the count is 0.
    const paid = rows.filter((row) => row.level < level);
    return [first.cid, paid.reduce((sum, { cost }) => sum + (cost[0]?.count ?? 0), 0)];
  }

  static getCanDecomposeGemUidDICT(): Map<number, WingGem> {
    const gems = (WingMgr.getGemBagDatas() ?? []).filter((gem) => gem.canDecompose());
    return new Map(gems.map((gem) => [gem.uid, gem]));
  }

  static getCanDecomposeGemUid(): number[] {
    return [...WingMgr.getCanDecomposeGemUidDICT().keys()];
  }

  // ---- the buttons

  private askToDecompose(gem: WingGem) {
    if (!gem.canDecompose()) return tellRefusal("no_decompose_gem");
    const yes = EventHandler.create(this, () => void this.decompose(gem), true);
    E.event(Evt.UI_CONFIRM, this, [Lang("confirm_decompose1"), yes, Lang("prompt"), Lang("sure")]);
  }

  private async decompose(gem: WingGem) {
    // Worked out before the request, while the gem is still there to be asked.
    const items = gem.getDecomposeReturn();
    if (!(await ask(NetMgr.inst.rpc.wingGem.decompose([gem.uid])))) return;
    this.done();
    E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [{ items }]);
  }

  private async takeOff(gem: WingGem) {
    // Without a wearer nothing is sent.
    const place = placeOf(gem);
    if (place && (await ask(NetMgr.inst.rpc.wingGem.putoff(place.hero.uid, place.slot)))) this.done();
  }

  /** By the best of the bag. */
  private async replace(gem: WingGem) {
    const place = placeOf(gem);
    if (!place) return;
    const { hero, slot } = place;
    // Candidates come from the bag, so gems that other heroes wear are not taken from them.
    const fitting = (WingMgr.getGemBagDatas() ?? []).filter((other) => other.canEquipOnHeroSlot(hero, slot)[0]);
    // Relies on the highest score coming first; with nothing fitting, `best` is undefined and the
    // player is told so.
    const [best] = sortByScore(fitting, (other) => other.getFightScore());
    if (!best) return tellRefusal("背包里没有合适的圣骸");
    if (await ask(NetMgr.inst.rpc.wingGem.puton(hero.uid, slot, best.uid))) this.done();
  }

  /** What the panel told isn't so any more. */
  private done() {
    tellStrength();
    E.event(Evt.UI_TIP_SHOW, this);
  }
}

/** Who wears the gem, and where in his wings. */
function placeOf({ uid }: WingGem): { hero: Hero; slot: WingGemSlot } | undefined {
  // Compares by uid, since gems of one kind share their cid. Empty slots never match.
  for (const hero of getHeros()) {
    for (let slot = WingGemSlot.FIRST; slot <= WingGemSlot.LAST; slot++) {
      if (hero.wingGem.getSlot(slot).gem?.uid === uid) return { hero, slot };
    }
  }
  return undefined;
}
