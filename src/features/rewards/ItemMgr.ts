/*
 * Links the gacha events with the functions that turn payloads and table rows into icon entries,
 * and passes those on to the reward panel or to short notices. The first read of `ins` creates the
 * instance, which puts itself into `worldServices` and registers the handlers; until then they
 * don't listen. Server results go through `getRewardByGachaResult`, which also announces the gain.
 * The methods at the end read from the client's player and have a fallback for when there is none.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Gacha } from "../../common/names/Gacha.ts";
import { UI } from "../../common/names/UI.ts";
import { numFormat } from "../../common/StringUtil.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import type { CurrencyType } from "../../model/item/CurrencyType.ts";
import type { Item } from "../../model/item/Item.ts";
import type { ItemUseType } from "../../model/item/ItemUseType.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { IconEntry, RewardPayload } from "../../ui/icon/Icon.ts";
import { RedRefreshMgr } from "../../ui/red/RedRefreshMgr.ts";
import { current } from "../../world/current.ts";
import { worldServices } from "../../world/services.ts";
import { GainRewardCtrl } from "./GainRewardCtrl.ts";
import { getRewardByGachaResult, getRewardDataByConfig, getRewardDataByGacha } from "./gains.ts";
import { coinsAsGold, sortForPanel } from "./panelOrder.ts";

const { Em } = UI.Icon;

type Row = Readonly<Record<string, any>>;

/** Turns what the player gains into what he sees: panels, notices and entries of lists. */
export class ItemMgr {
  private static _ins?: ItemMgr;

  static get ins(): ItemMgr {
    return (ItemMgr._ins ??= new ItemMgr());
  }

  private constructor() {
    worldServices.items = this;
    const { Evt } = Gacha;
    E.on(Evt.GACHA_POP_REWARD_PANEL, this, this.popGainRewardPanelByResult);
    E.on(Evt.GACHA_POP_REWARD_TEXT, this, this.popGainRewardTextByResult);
    // These functions are registered directly, so a sender can also fill their optional second
    // parameter, such as `merge` or `prefix`. The arrow functions below pass on the first argument
    // alone.
    E.on(Evt.GACHA_GET_DROPDATA_BY_GACHARESULT, this, getRewardByGachaResult);
    E.on(Evt.GACHA_GET_DROPDATA_BY_GACHAID, this, getRewardDataByGacha);
    E.on(Evt.GACHA_GET_DROPDATA_BY_OTHER_CONFIG, this, getRewardDataByConfig);
    E.on(Evt.GACHA_POP_REWARDUI_BY_REWARD_DROP, this, (row: Row) =>
      this.popGainRewardPanel(getRewardDataByConfig(row)),
    );
    E.on(Evt.GACHA_POP_REWARDUI_BY_GACHAJSON_DROP, this, (id: number) =>
      this.popGainRewardPanel(getRewardDataByGacha(id)),
    );
    E.on(Evt.GACHA_POP_NOTICETIP_BY_REWARD_DROP, this, (row: Row) => this.popNoticeTip(getRewardDataByConfig(row)));
    E.on(Evt.GACHA_POP_NOTICETIP_BY_GACHAJSON_DROP, this, (id: number) => this.popNoticeTip(getRewardDataByGacha(id)));
  }

  /** To be called with what a remote call has given, unless it is shown in the panel. */
  newItemHandler(result?: RewardPayload | null) {
    // Kills come in swarms, and the dots take their time.
    clock.endOfFrame(this, this.refreshRedDots);
    // Called for the announcement it makes; the entries it returns aren't needed here. An empty
    // result announces nothing, though the red dots are refreshed all the same.
    getRewardByGachaResult(result);
  }

  /**
   * A method of its own, so that repeated requests hand the clock the same owner and the same
   * function.
   */
  private refreshRedDots() {
    RedRefreshMgr.inst.init();
  }

  // ---- panels and notices

  private popGainRewardPanelByResult(result?: RewardPayload | null, followUp?: string, argument?: unknown) {
    // Coins are exchanged before the sorting, so that the gold they become gets its proper place.
    // Callers that go straight to `popGainRewardPanel` keep their coins as they are.
    this.popGainRewardPanel(coinsAsGold(getRewardByGachaResult(result)), followUp, argument);
  }

  /** Nothing opens for nothing, and then nothing follows. */
  popGainRewardPanel(entries: readonly IconEntry[] = [], followUp?: string, argument?: unknown) {
    // A loot id without certain drops gives undefined, which the default turns into an empty list.
    if (entries.length > 0) GainRewardCtrl.show({ entries: sortForPanel(entries), followUp, argument });
  }

  private popGainRewardTextByResult(result?: RewardPayload | null) {
    for (const { type, cid, num } of getRewardByGachaResult(result)) {
      // The name comes from the item table, so entries of other types are passed over.
      if (type === Em.Item) this.notice(DBC.item.need(cid).name, `+${numFormat(num)}`);
    }
  }

  private popNoticeTip(entries: readonly IconEntry[] = []) {
    // Three pieces of an item named Ore read "Ore x3".
    for (const { cid, num } of entries) this.notice(DBC.item.need(cid).name, `x${num}`);
  }

  private notice(name: string, amount: string) {
    E.event(Evt.TIP_NOTICE, this, [`${name} ${amount}`]);
  }

  // ---- what the player has

  getCurrency(type: CurrencyType): number {
    return clientPlayer()?.item.getCurrency(type) ?? 0;
  }

  getItemNum(cid: number): number {
    return clientPlayer()?.item.getItemNum(cid) ?? 0;
  }

  getItemsByItemUseType(useType: ItemUseType): Item[] {
    return (
      clientPlayer()
        ?.item.bagDict.values()
        .filter((item) => item.getCfg()?.useType === useType) ?? []
    );
  }

  checkBagMax(): boolean {
    // Compared with false on purpose: without a player the call gives undefined, and the bag then
    // doesn't count as full. A plain negation would say that it is.
    return clientPlayer()?.item.checkBagSpace(1) === false;
  }

  /** How many coins of its own the running level has given so far. */
  getCurrentRecordNum(): number {
    const story = clientPlayer()?.storyInstance;
    const difficulty = current.request?.levelDirector?.difficulty;
    if (!story || !current.world) return 0;
    const counts = { [LevelDifficulty.Easy]: story.currencyCount, [LevelDifficulty.Hard]: story.currencyCountHard };
    // The cast matters to the type checker alone. Hard finds its own table at run time, and a
    // missing or different difficulty finds none, so that the sum stays 0.
    const found = counts[difficulty as LevelDifficulty.Easy];
    // Adds up the maps of the level: with 3 coins recorded for one map, 4 for another and nothing
    // for a third, the result is 7.
    return current.world.level.mapInstances.reduce(
      (sum, { instanceCFG }) => sum + (found?.[instanceCFG?.id ?? 0] ?? 0),
      0,
    );
  }
}
