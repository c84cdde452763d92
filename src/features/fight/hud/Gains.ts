/*
 * Counts what the team picks up on a map and shows it beside the stage's goals. `begin` empties
 * the tally and chooses which counters the kind of stage needs, `add` books a drop without drawing
 * it, and `show` brings the labels up to date. Opened boxes and score items are not booked here:
 * `show` reads them from the mode and the world services. `change` compares texts, so that
 * repeated calls of `show` set off flashes only where a number has moved.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Timeline } from "../../../engine/scene/Timeline.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import type { InstanceBattleComp } from "../../../modes/chapter/InstanceBattleComp.ts";
import type { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { isInBossWorld } from "../../../world/current.ts";
import { worldServices } from "../../../world/services.ts";
import type { DropEntry } from "./DropNews.ts";

const { BranchLineSubType } = Rezirevaro;

/** Side stages whose time is counted down, since they are about what one gains within it. */
const TIMED = [
  BranchLineSubType.Gold,
  BranchLineSubType.Exp,
  BranchLineSubType.Diamond,
  BranchLineSubType.TimeCount,
  BranchLineSubType.collection,
];
/**
 * The currency that a stage of this kind counts. It serves both as the id of the item row and as
 * the key into `won`.
 */
const SHOWN: Partial<Record<Rezirevaro.BranchLineSubType, CurrencyType>> = {
  [BranchLineSubType.Gold]: CurrencyType.Money,
  [BranchLineSubType.Exp]: CurrencyType.HeroExp,
  [BranchLineSubType.Diamond]: CurrencyType.Diamond,
};

/** Flashes over a counter's picture when it counts. */
const SPARK = `${resPaths.RES_EFFECT_PATH}drop/jinbi1.sk`;

/** Between the picture and the number. */
const BESIDE = 8;

/** What the team has won in this stage, against what the stage asks for. */
export class Gains {
  /**
   * Amounts by currency or item id. Gold items are booked as money, so coins of different worth
   * share one sum.
   */
  private readonly won = new Map<number, number>();

  constructor(
    private readonly view: CombatUI,
    private readonly play: (effect: string, box: Node, x: number, y: number) => void,
  ) {}

  get gold(): number {
    return this.won.get(CurrencyType.Money) ?? 0;
  }

  private change(label: Label, text: string, ...flashes: Timeline[]): boolean {
    // The text on the label is the only memory of the last value. Without this return the flashes
    // would start again at each redraw.
    if (label.text === text) return false;
    label.text = text;
    for (const flash of flashes) flash.play(0, false);
    return true;
  }

  /** Another map. Score items fly to their counter. */
  begin(mode?: InstanceBattleComp) {
    const { view } = this;
    this.won.clear();
    // Worked out anew for each map, in stage coordinates. It is the same point of the score box at
    // which the spark plays.
    GG.battleDorpFlyAniPos = [view.box_score.toStage(30, 20)];
    const kind = this.kindOf(mode);
    const isTimed = TIMED.includes(kind) || isInBossWorld();
    view.img_countDown.visible = isTimed;
    view.lab_instanceCdContainer.visible = !isTimed && !!mode;
    // A stage that merely counts time has a countdown but nothing to gather, so its counter stays
    // away.
    view.img_goldAndExp.visible = TIMED.includes(kind) && kind !== BranchLineSubType.TimeCount;
    view.box_coinItem.visible = !!mode;
    this.show(mode);
  }

  private kindOf(mode?: InstanceBattleComp): Rezirevaro.BranchLineSubType {
    // The kind stands before the colon: "3:50" gives 3. An empty or missing text gives NaN, which
    // becomes 0.
    return Number.parseInt(mode?.chapterCFG.subType ?? "", 10) || 0;
  }

  add({ cid, num }: DropEntry, mode?: InstanceBattleComp) {
    const row = DB.ItemJson.get(cid);
    const isGold = row?.useType === ItemUseType.GoldItem;
    // Two gold items with a `useParam` of 50 add 100 to the money. Anything else is booked under
    // its own id by number.
    const [currency, amount] = isGold ? [CurrencyType.Money, Number(row.useParam) * num] : [cid, num];
    // The purse belongs to the mode and is what `goalText` shows where there is one, so found
    // coins have to go in there as well as into `won`.
    if (isGold && mode?.rules.purse) mode.rules.purse.total += amount;
    this.won.set(currency, (this.won.get(currency) ?? 0) + amount);
  }

  show(mode?: InstanceBattleComp) {
    if (!mode) return;
    const { view } = this;
    const { boxes } = mode.rules.stars.counts;
    const altars = mode.world.records.rewardAltarPoints.length;
    view.box_rewardAltar.visible = altars > 0;
    view.lab_rewardAltarMax.text = `/${altars}`;
    if (this.change(view.lab_rewardAltar, String(boxes.have), view.anim_rewaed, view.anim_rewaedtext)) {
      this.play(SPARK, view.box_rewardAltar, 33, 20);
    }
    const most = mode.chapterCFG.kaiCoinNum;
    view.box_score.visible = most > 0;
    view.lab_starMax.text = `/${most}`;
    // Without the service, or before it can count, the score reads 0.
    const found = String(worldServices.items?.getCurrentRecordNum?.() ?? 0);
    if (this.change(view.lab_star, found, view.anim_star, view.anim_startext)) this.play(SPARK, view.box_score, 30, 20);
    this.showGoal(mode);
  }

  private showGoal(mode: InstanceBattleComp) {
    const { img_icon, lab_diamondNum, lab_goldAndExpNum, goldAndExpNum } = this.view;
    const kind = this.kindOf(mode);
    const row = DB.ItemJson.get(SHOWN[kind] ?? 0);
    const isGathering = kind === BranchLineSubType.collection;
    // Gathering has no currency row and is shown all the same. Other kinds without a row have no
    // goal to show.
    if (!row && !isGathering) return;
    const hasGoal = isGathering || kind === BranchLineSubType.Diamond;
    const label = hasGoal ? lab_diamondNum : lab_goldAndExpNum;
    for (const each of [lab_diamondNum, lab_goldAndExpNum]) each.visible = each === label;
    this.change(label, this.goalText(mode, kind, row), goldAndExpNum);
    img_icon.visible = !!row;
    if (row) img_icon.skin = ResourceMgr.getIconUrl("item", row.icon);
    // Placed last, because the width of the text is known only once the label has its new number.
    // A text 60 wide puts the icon 38 to the left of the label's x.
    img_icon.x = label.x - label.textWidth / 2 - BESIDE;
  }

  private goalText(mode: InstanceBattleComp, kind: Rezirevaro.BranchLineSubType, row?: Row<"item">): string {
    // The goal stands after the colon: "3:50" gives "50". Without a colon it is undefined.
    const [, goal] = mode.chapterCFG.subType.split(":");
    if (!row) return `目标:${goal} 已采集:${mode.world.altarMgr.getOpenAltarBoxNum()}`;
    const won = this.won.get(row.id) ?? 0;
    if (kind === BranchLineSubType.Diamond) return `目标:${goal} 已收集:${won}`;
    // In a hunt for coins the blows pay, up to a limit.
    const { purse } = mode.rules;
    // With 130.7 in the purse and a goal of 100 this shows 100, with a goal of 200 it shows 130. A
    // goal that is missing or 0 sets no limit.
    return `${purse ? Math.min(Math.floor(purse.total), Number(goal) || Number.POSITIVE_INFINITY) : won}${row.name}`;
  }
}
