/*
 * Runs the main page of the arena around one record of the player, which fetch keeps in info and
 * from which the standing and the teams are drawn. The page stays invisible until the first record
 * is there. It fetches again when a team is chosen, when the ranking or the fight records are
 * opened, and when the home city has loaded. A fight passes the checks in hindrance, then the
 * match request, and leads on to the battle screen. Code elsewhere can ask for the record and the
 * team on show through events that are answered here.
 */
import { E } from "../../common/E.ts";
import { EventHandler } from "../../common/EventHandler.ts";
import { Evt } from "../../common/Evt.ts";
import { Arena } from "../../common/names/Arena.ts";
import { FunJump } from "../../common/names/FunJump.ts";
import { UI } from "../../common/names/UI.ts";
import { Lang } from "../../config/DB.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import { InstanceType } from "../../model/chapters/instanceTypes.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { playerName } from "../../model/player/playerName.ts";
import { isManned } from "../../model/social/ArenaComp.ts";
import { sumOf } from "../../model/util/Util.ts";
import type { ArenaRecord } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../ui/oneAtATime.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { ask, tellRefusal } from "../../ui/refusal.ts";
import { ArenaMainUI } from "../../ui/resui/Interface/arena.ts";
import type { Params } from "../../ui/ScreenParams.ts";
import { current } from "../../world/current.ts";
import { WorldType } from "../../world/WorldType.ts";
import { heroOf } from "../heroes/heroes.ts";
import { winRate } from "../people/standing.ts";
import { countDown, isListed, showGrade } from "./grade.ts";
import { TeamPlaceStand } from "./TeamPlaceStand.ts";

const { ArenaMainCtrl: ID, ArenaSelectHeroCtrl, ArenaRewardCtrl, ArenaRankCtrl, ArenaRecordCtrl } = UI.UICtrlEnum;
const RULES = 1;
const SHOP = 49;
/**
 * Whatever other index is selected counts as the defending team.
 */
const ATTACK_TAB = 0;

const isHome = () => current.type === WorldType.RezirevaroMainCity;

export class ArenaMainView extends ArenaMainUI {}

/** The player's standing in the arena, his two teams, and the way into a fight. */
@BaseUiCtrl.bindView(ArenaMainView, ID)
export class ArenaMainCtrl extends BaseUiCtrl<ArenaMainView> {
  /**
   * Unset until the first answer; showTeam and fight do nothing without it.
   */
  private info?: ArenaRecord;
  /** Of the team on show, in its places. */
  private uids: number[] = [];
  private stands: TeamPlaceStand[] = [];
  /**
   * Set once the stands of a team have finished showing, and reset only in onViewAdd. Until then a
   * press on the fight button has no effect.
   */
  private hasSeenTeam = false;

  constructor() {
    super();
    this.addUrl("resui/Interface/arena/ArenaMain.json");
  }

  private get player() {
    return NetMgr.inst.player;
  }

  override create() {
    super.create();
    const view = this.view!;
    this.stands = [1, 2, 3].map((place) => new TeamPlaceStand(view, place));
    // Changing the tab draws from the record at hand, without a request.
    view.tab.selectHandler = () => this.showTeam();
    // The parameters come as a function because they are worked out at the click. The team screen
    // thus learns which tab is selected then, not which one was when the page was created.
    const opens =
      <Id extends string>(id: Id, params?: () => Params<Id>) =>
      () =>
        openScreen(id, params?.(), null, view.box_uiContainer);
    const chooseTeam = opens(ArenaSelectHeroCtrl, () => [view.tab.selectedIndex === ATTACK_TAB]);
    for (const part of [view.box1, view.box2, view.box3, view.btn_setTeam]) part.on("click", chooseTeam);
    view.btn_reward.on("click", opens(ArenaRewardCtrl));
    view.btn_rank.on("click", opens(ArenaRankCtrl));
    view.btn_record.on("click", opens(ArenaRecordCtrl));
    // Others may have fought him since the page was opened.
    for (const button of [view.btn_rank, view.btn_record]) button.on("click", () => void this.fetch());
    for (const button of [view.btn_rule, view.btn_addHonor]) {
      button.on("click", () => E.event(Evt.UI_DESCRIPTION, this, [RULES]));
    }
    view.btn_shop.on("click", () => E.event(FunJump.Evt.FUNCTION_JUMP, this, [[SHOP]]));
    view.btn_add.on("click", this.offerFight, this);
    view.btn_beginFight.on("click", () => void this.fight());
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
  }

  override onViewAdd() {
    super.onViewAdd();
    // Nothing from an earlier showing may count: fight has to wait for a new record and a team
    // that has been drawn.
    this.info = undefined;
    this.uids = [];
    this.hasSeenTeam = false;
    // The fields are read at the time of asking. That matters because showTeam and fetch put new
    // objects into them.
    this.hear(Arena.Evt.GET_SET_TEAM_HERO_UIDS, () => this.uids);
    this.hear(Arena.Evt.GET_SELF_ARENA_INFO, () => this.info);
    this.hear(Arena.Evt.SET_TEAM_CHOOSE_HERO, () => void this.fetch());
    // After a fight the harbour has yet to be built.
    this.hear(Evt.UI_WORLD_LOADED, () => isHome() && void this.fetch());
    this.view!.visible = false;
    this.view!.lab_playerName.text = playerName();
    // Away from home the fetch is left to the event above.
    if (isHome()) void this.fetch();
  }

  /**
   * If a later fetch fails, the page keeps the record it has. If the first one fails, the page
   * closes, since it would otherwise stay open and invisible.
   */
  private async fetch() {
    const asked = await ask(NetMgr.inst.rpc.arena.getInfo());
    if (!this.view) return;
    if (asked) {
      // Has to be set before showTeam, which reads it from the field.
      this.info = asked.answer;
      this.view.visible = true;
      this.showStanding(asked.answer);
      this.showTeam();
    } else if (!this.info) this.destroy();
  }

  // ---- how he stands

  private showStanding(info: ArenaRecord) {
    const view = this.view!;
    const { winTimes, fightTimes, ranking, point, endTime } = info;
    view.lab_winCount.text = String(winTimes);
    view.lab_loseCount.text = String(fightTimes - winTimes);
    view.lab_winRate.text = winRate(info);
    view.lab_rank.text = isListed(ranking) ? String(ranking) : Lang("not_listed");
    view.lab_honor.text = String(this.player.item.getCurrency(CurrencyType.Arena));
    // This runs after every successful fetch, so the former countdown is cleared before a new one
    // starts.
    clock.clearAll(this);
    countDown(this, view.lab_time, endTime);
    const { id, name } = showGrade(point, view.img_rank, [view.img_star1, view.img_star2, view.img_star3]);
    view.lab_grading.text = name;
    // Grades follow each other by id. The highest has no next one, and then the bar is full and
    // only the player's own points are shown.
    const next = DBC.arenaGrading.get(id + 1);
    view.lab_totalScore.visible = !!next;
    view.lab_totalScore.text = String(next?.point ?? "");
    view.lab_curScore.text = next ? `/${point}` : String(point);
    // Rounded to hundredths. With 100 points and a next grade at 300, lab_totalScore reads 300,
    // lab_curScore reads /100 and the bar stands at 0.33.
    view.progress.value = next ? Math.round((100 * point) / next.point) / 100 : 1;
    this.showFightsLeft();
  }

  private get fightsLeft(): number {
    return this.player.instance.getFightTimesLeft(InstanceType.Arena);
  }

  /**
   * The count comes from the player's model unless the caller passes one, as fight does while it
   * waits for the server.
   */
  private showFightsLeft(left = this.fightsLeft) {
    const { lab_fightCount: count, lab_totalFightCount: total } = this.view!;
    count.text = String(left);
    total.text = `/${this.player.arena.getCfg()?.freeFightTimes}`;
    // The total follows right behind the count, whose width changes with its digits.
    total.x = count.x + count.width;
  }

  // ---- his teams

  private showTeam() {
    const { info, view } = this;
    if (!info || !view) return;
    const team = view.tab.selectedIndex === ATTACK_TAB ? info.attackTeam : info.defendTeam;
    // Empty places stay in the array, so that index and place agree. They give no hero below, add
    // 0 to the score and leave their stand without one.
    this.uids = team.map(({ uid }) => uid);
    const heroes = this.uids.map((uid) => (uid > 0 ? heroOf(uid) : undefined));
    // Rounded down after adding: 10.6 and 10.6 make 21, where rounding each of them first would
    // make 20.
    view.lab_teamFight.text = String(Math.floor(sumOf(heroes.map((hero) => hero?.getFightScore() ?? 0))));
    void Promise.all(this.stands.map((stand, i) => stand.show(heroes[i]))).then(() => {
      this.hasSeenTeam = true;
    });
  }

  // ---- fights

  private offerFight() {
    const { instance } = this.player;
    // The limit is checked before the price is shown. Nothing is bought until the player confirms.
    if (instance.getBuyFightTimesLeft(InstanceType.Arena) <= 0) return tellRefusal("purchases_reached_limit_totay");
    const price = instance
      .getBuyFightTimesCost(InstanceType.Arena)
      .map(({ cid, count }) => ({ type: UI.Icon.Em.Item, cid, count }));
    const buy = Lang("buy");
    const yes = EventHandler.create(this, () => void this.buyFight(), true);
    E.event(Evt.UI_CONFIRM, this, [Lang("cost_items_buy_once_chance"), yes, buy, buy, undefined, price, true]);
  }

  @oneAtATime
  private async buyFight() {
    // Checked anew, because things may have changed while the confirmation stood open.
    const [isAllowed, reason] = this.player.instance.canBuyFightTimes(InstanceType.Arena);
    if (!isAllowed) return tellRefusal(reason);
    if ((await ask(NetMgr.inst.rpc.instance.buyFightTimes(InstanceType.Arena))) && this.view) this.showFightsLeft();
  }

  /** Why he can't fight now, if he can't. */
  private hindrance({ attackTeam, defendTeam }: ArenaRecord): string {
    // The order decides which reason is told when several apply: the attacking team, the defending
    // team, the fights left, and last what canMatch has to say. A falsy result lets the fight go
    // on.
    if (!isManned(attackTeam)) return "set_atk_team";
    if (!isManned(defendTeam)) return "set_def_team";
    return this.fightsLeft > 0 ? this.player.arena.canMatch()[1] : "not_enough_times";
  }

  @oneAtATime
  private async fight() {
    const { info } = this;
    if (!info || !this.hasSeenTeam) return;
    const reason = this.hindrance(info);
    if (reason) return tellRefusal(reason);
    // The fight is taken off the display before the server answers: 5 left shows as 4. If no match
    // comes about, the call below shows the model's count again.
    this.showFightsLeft(this.fightsLeft - 1);
    const asked = await ask(NetMgr.inst.rpc.arena.match());
    if (!this.view) return;
    // This covers a failed request as well as an answer without an opponent. Only the latter
    // carries a reason to tell here.
    if (!asked?.answer.matchPid) {
      this.showFightsLeft();
      if (asked) tellRefusal(asked.answer.errInfo);
      return;
    }
    const { matchPid, win } = asked.answer;
    // The battle screen unpacks these in the same order. The record is the one held when the
    // button was pressed, even if a fetch has replaced it since.
    openScreen(UI.UICtrlEnum.ArenaBattleCtrl, [info, matchPid, win]);
    this.destroy();
  }

  override onViewRemove() {
    clock.clearAll(this);
    super.onViewRemove();
  }
}
