/*
 * Shows furniture suits for the home ship, with their pieces, the hero they bring and the tasks
 * that belong to them. Picking a suit in the list, or the button for ordinary tasks, leads to
 * show, which stores the suit and redraws the page from the player's data. The buttons for
 * renewing and claiming read that stored suit when tapped, so it must match what is on screen. A
 * timer updates the refresh text every second until the view is removed.
 */
import { GG } from "../../../../common/GameGlobal.ts";
import { Guide } from "../../../../common/names/Guide.ts";
import { UI } from "../../../../common/names/UI.ts";
import { resPaths } from "../../../../common/resPaths.ts";
import { formatMillisecond, numFormat } from "../../../../common/StringUtil.ts";
import { Lang } from "../../../../config/DB.ts";
import { DBC } from "../../../../config/DBC.ts";
import { clock } from "../../../../engine/Clock.ts";
import type { Node } from "../../../../engine/Node.ts";
import { clientPlayer } from "../../../../model/player/rootPlayer.ts";
import { DecorateTaskRefrashType } from "../../../../model/quest/questTypes.ts";
import { now } from "../../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import type { IconView } from "../../../../ui/icon/IconView.ts";
import { oneAtATime } from "../../../../ui/oneAtATime.ts";
import { openScreen } from "../../../../ui/openScreen.ts";
import { ask } from "../../../../ui/refusal.ts";
import { ExperiencedCarrierHomeUI, RewardIconUI } from "../../../../ui/resui/Interface/guide.ts";
import { portraitUrl } from "../../portraits.ts";
import { getSuitTaskList } from "../lists.ts";
import { guide } from "../records.ts";
import type { HomeTask } from "./HomeTaskRow.ts";
import { ExperiencedCarrierHome_CellView } from "./HomeTaskRow.ts";
import { getHomeDecrateSuit, heroOfSuit } from "./homeSuits.ts";

/**
 * Numbers of the icon nodes view_icon0 to view_icon5, and at the same time positions in a suit's
 * list of pieces.
 */
const PIECES = [0, 1, 2, 3, 4, 5];
const MARKET = 1;
const SECOND = 1000;
/** Of the free refreshes: those that any suit may use. */
const SHARED = 0;

/** A suit, by the hero whom it brings. */
export class RewardIconView extends RewardIconUI {
  setData(suit: number) {
    const hero = heroOfSuit(suit);
    if (hero) this.img_icon.skin = `${resPaths.RES_HEAD_PATH}${hero.icon}.png`;
    const [canOpen, code] = clientPlayer()!.home.checkCanOpenSuit(suit);
    // A suit that is already open can't be opened either, so the code tells it apart from a locked
    // one and keeps the lock off it.
    this.img_lockIcon.visible = !canOpen && code !== "already_open";
  }
}

export class ExperiencedCarrierHomeView extends ExperiencedCarrierHomeUI {}

/** Suits of furniture for the home ship: what belongs to them, whom they bring, and what the crew asks for them. */
@BaseUiCtrl.bindView(ExperiencedCarrierHomeView, UI.UICtrlEnum.ExperiencedCarrierHomeCtrl)
export class ExperiencedCarrierHomeCtrl extends BaseUiCtrl<ExperiencedCarrierHomeView> {
  /** 0 while the page lists the tasks that belong to no suit. */
  private suit = 0;

  constructor() {
    super();
    for (const scene of ["ExperiencedCarrierHome", "ExperiencedCarrierHome_Cell", "RewardIcon"])
      this.addUrl(`resui/Interface/guide/${scene}.json`);
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_rewards: suits, list_task: tasks } = view;
    suits.itemRender = RewardIconView;
    suits.renderHandler = (cell: RewardIconView, i) => cell.setData(suits.array[i]);
    // The index is -1 when nothing is selected, and then there is no suit to show.
    suits.selectHandler = (i: number) => i >= 0 && this.show(suits.array[i]);
    tasks.itemRender = ExperiencedCarrierHome_CellView;
    tasks.renderHandler = (row: ExperiencedCarrierHome_CellView, i) => row.control.setData(tasks.array[i]);
    view.btn_task.on("click", () => {
      // Takes the mark off the suit list. The select handler ignores -1, so the ordinary tasks
      // have to be shown by the explicit call that follows.
      suits.selectedIndex = -1;
      this.show(0);
    });
    view.btn_update.on("click", () => this.renew(DecorateTaskRefrashType.Free));
    view.btn_itemUpdate.on("click", () => this.renew(DecorateTaskRefrashType.Diamond));
    view.btn_lock.on("click", () => ask(NetMgr.inst.rpc.collect.recvReward(this.suit)));
    view.btn_buy.on("click", () => openScreen(UI.UICtrlEnum.ShopMainCtrl, [MARKET]));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.hear(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, this.refresh);
    const { list_rewards: suits } = this.view!;
    suits.array = [...getHomeDecrateSuit(clientPlayer()!.home.suitSchedule).keys()];
    suits.selectedIndex = suits.length > 0 ? 0 : -1;
    // With suits present the selection of the first one draws the page; without any, the handler
    // would skip -1 and the page would stay undrawn.
    if (suits.length === 0) this.show(0);
    clock.repeat(SECOND, this, this.showTime);
  }

  private refresh() {
    // The list is rebuilt because the schedule of the suits may have changed, while the page stays
    // at the suit the player is looking at.
    this.view!.list_rewards.array = [...getHomeDecrateSuit(clientPlayer()!.home.suitSchedule).keys()];
    this.show(this.suit);
  }

  private show(suit: number) {
    this.suit = suit;
    const view = this.view!;
    // These parts make sense for a suit alone and are hidden on the page of ordinary tasks, where
    // suit is 0.
    for (const part of [view.box_SuidViews, view.img_hero, view.btn_lock, view.btn_buy, view.img_info]) {
      part.visible = suit > 0;
    }
    // The defaults cover a suit without a row, as well as 0: the list of pieces is then empty and
    // the six icons are hidden.
    const { name = "", decrate = [] } = DBC.homeDecrateSuit.get(suit) ?? {};
    const hero = heroOfSuit(suit);
    view.lab_tip.text = suit ? `集齐“${name}”，邀请${hero?.nickName ?? "伙伴"}登船` : Lang("ordinary_home_task");
    if (hero) view.img_hero.skin = portraitUrl(hero.pic);
    // The bag no longer has what stands in a room.
    const collected = clientPlayer()!.collect.decrate[suit] ?? {};
    for (const i of PIECES) this.showPiece(view.node<IconView>(`view_icon${i}`)!, decrate[i], collected);
    const tasks = suit ? getSuitTaskList(suit) : Object.entries(guide().decrateTask);
    // Object.entries gives its keys as strings and getSuitTaskList may give numbers, so both are
    // brought to numbers for the rows.
    view.list_task.array = tasks.map(([key, record]): HomeTask => ({ key: Number(key), record }));
    this.showTime();
  }

  /**
   * A suit may have fewer than six pieces. With four, places 4 and 5 get undefined and their icons
   * disappear. A piece counts as collected from the first one held, which turns the count from red
   * to green.
   */
  private showPiece(icon: IconView, piece: number | undefined, collected: Record<number, number>) {
    (icon as Node).visible = piece !== undefined;
    if (piece === undefined) return;
    const held = collected[piece] ?? 0;
    icon.control.setData(UI.Icon.Em.Decrate, piece);
    icon.control.setCount(`${numFormat(held)}/1`, held > 0 ? GG.Setting.COLOR_GREEN : GG.Setting.COLOR_RED);
  }

  /** Refreshes that cost nothing, or how long until the next one. */
  private showTime() {
    const { freeSuitTaskTimes, resetTime } = guide();
    // Shared refreshes count on any page, a suit's own ones just on its page. With 1 shared and 2
    // of the suit, the suit shows 3 and the ordinary tasks show 1. At 0 the text becomes the time
    // left until resetTime.
    const free = (freeSuitTaskTimes[SHARED] ?? 0) + (this.suit ? (freeSuitTaskTimes[this.suit] ?? 0) : 0);
    this.view!.lab_time.text = free > 0 ? `${free}次` : formatMillisecond(resetTime - now());
  }

  @oneAtATime
  private async renew(type: DecorateTaskRefrashType) {
    const asked = await ask(NetMgr.inst.rpc.guide.refrashSuitTask(this.suit, type));
    // The page may have been closed while the server answered, so the view is checked first. The
    // suit is read again too, so a player who has moved on sees the suit he is at now.
    if (asked && this.view) this.show(this.suit);
  }

  /**
   * Without this the repeating timer would go on calling showTime, which needs the view.
   */
  override onViewRemove() {
    super.onViewRemove();
    clock.clearAll(this);
  }
}
