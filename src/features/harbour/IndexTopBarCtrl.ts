/*
 * Shows the player's name, power, head and currencies, the next function to open and a countdown,
 * and leads to many other screens. create wires the buttons; onViewAdd sets the icons, starts the
 * countdown and ties events to redraws. Narrow events redraw one part and broad ones go through
 * showAll, which onViewDisplay calls too. Nothing shown is kept here: each redraw reads the player
 * anew. The only state of its own is the drawer's position and the countdown.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { FunOpen } from "../../common/names/FunOpen.ts";
import { Guide } from "../../common/names/Guide.ts";
import { Icon } from "../../common/names/Icon.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { Role } from "../../common/names/Role.ts";
import { UI } from "../../common/names/UI.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { resPaths } from "../../common/resPaths.ts";
import { numFormat } from "../../common/StringUtil.ts";
import { DB, Lang } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import type { Node } from "../../engine/Node.ts";
import { tween } from "../../engine/Tween.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { playerName } from "../../model/player/playerName.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { checkFunction, openScreen } from "../../ui/openScreen.ts";
import { TopBarUI } from "../../ui/resui/Interface/index.ts";
import type { Params } from "../../ui/ScreenParams.ts";
import { worldServices } from "../../world/services.ts";
import { getHeadBoxIcon, getPlayerHeadIconUrl } from "../heroes/resourcePaths.ts";
import { OnlineCountdown } from "./OnlineCountdown.ts";

const { UICtrlEnum } = UI;

/**
 * A function's id, asked through checkFunction before the quest screen opens.
 */
const QUESTS = 50;
/**
 * Names the same market in the player's data and in BlackMarketJson.
 */
const BLACK_MARKET = 1;
const FIRST_HERO = 0;
/** Tabs of the screens that open on one. */
const BAG_TAB = 0;
const FUNCTIONS_TAB = 2;
const DRAWER_MS = 300;
const SECOND = 1000;

export class IndexTopBarView extends TopBarUI {}

/** The player, what he owns, and the ways to everything that doesn't belong to a hero. */
@BaseUiCtrl.bindView(IndexTopBarView, UICtrlEnum.IndexTopBarCtrl)
export class IndexTopBarCtrl extends BaseUiCtrl<IndexTopBarView> {
  private isDrawerOpen = true;
  /**
   * Made anew each time the view is added. It owns its timer, so that the timer can be cleared
   * apart from others.
   */
  private online?: OnlineCountdown;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/index/TopBar.json");
    this.addUrl("res/atlas/res/index/topBar.atlas");
  }

  /**
   * Read through NetMgr on each use, so that a replaced player object is never held on to.
   */
  private get player() {
    return NetMgr.inst.player;
  }

  override create() {
    super.create();
    const view = this.view!;
    // Binds a button to a screen and hands the button along to openScreen. The Id type ties the
    // parameters to the screen, so a wrong list for it doesn't compile.
    const opens = <Id extends string>(button: Node, id: Id, params?: Params<Id>) =>
      button.on("click", () => openScreen(id, params, button));
    opens(view.headItem1, UICtrlEnum.RoleMainCtrl, [BAG_TAB, FIRST_HERO]);
    opens(view.btn_mail, UICtrlEnum.EmailCtrl);
    opens(view.btn_sign, UICtrlEnum.SignCtrl);
    opens(view.btn_friend, UICtrlEnum.FriendMainCtrl);
    opens(view.btn_worldBoss, UICtrlEnum.WorldBossChoiceCtrl);
    opens(view.btn_onLine, UICtrlEnum.OnLinesCtrl);
    opens(view.btn_shop, UICtrlEnum.ShopMainCtrl);
    opens(view.btn_setting, UICtrlEnum.SettingMainCtrl, [true]);
    opens(view.btn_equipIdentify, UICtrlEnum.EquipDecomposeCtrl);
    opens(view.btn_equipSmithing, UICtrlEnum.EquipIdentifyCtrl);
    opens(view.box_funcOpen, UICtrlEnum.GuideMainCtrl, [FUNCTIONS_TAB]);
    view.btn_blackShop.on("click", this.openBlackMarket, this);
    view.btn_daily.on("click", () => checkFunction(QUESTS) && openScreen(UICtrlEnum.ExperiencedMainCtrl));
    view.btn_buff.on("click", this.openBuffs, this);
    view.img_activity2.on("click", this.toggleDrawer, this);
    // Wiring below this line exists only with Show_Debug on; whatever all players need must stand
    // above it.
    if (!GG.Setting.Show_Debug) return;
    opens(view.gold, UICtrlEnum.DebugControlCtrl);
    opens(view.diamond, UICtrlEnum.VocationSelectCtrl);
  }

  override onViewAdd() {
    super.onViewAdd();
    const view = this.view!;
    // A currency without a row in ItemJson yields an address without an icon name, rather than an
    // error.
    const icon = (cid: CurrencyType) => ResourceMgr.getIconUrl(Icon.PathEm.Item, DB.ItemJson.get(cid)?.icon ?? "");
    view.img_Strengicon.skin = icon(CurrencyType.physicalStrength);
    view.img_gold.skin = icon(CurrencyType.Money);
    view.img_diamond.skin = icon(CurrencyType.Diamond);
    this.online = new OnlineCountdown(view.img_online_time, view.lab_online_time);
    // The countdown itself is the owner of the repeat, not this screen, and onViewRemove has to
    // clear it under that name.
    clock.repeat(SECOND, this.online, this.online.update);

    this.hear(Role.Evt.HERO_ADD_UPDATE, this.showPlayer);
    this.hear(UI.Evt.CHANGE_IMAGE, this.showPlayer);
    this.hear(Rezirevaro.Evt.SET_PLAYER_NAME, this.showPlayer);
    this.hear(UI.Evt.REFRESH_BATTLEPOWER, this.showPlayer);
    this.hear(Evt.REFRESH_ITEM, this.showCurrencies);
    this.hear(FunOpen.Evt.FUNOPEN_UPDATE_MAIN_SHOW, this.showNextFunction);
    // These four can touch any part of the bar, a market or function that has opened for instance,
    // so everything is drawn again.
    for (const event of [
      Guide.Evt.GUIDE_UPDATE_GUIDE_STATE,
      UI.Evt.EXP_UPDATEEXP,
      UI.Evt.MAIN_PLAYER_INFO_UPDATE,
      FunOpen.Evt.FUNOPEN_CLOSE_VIEW,
    ])
      this.hear(event, this.showAll);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // Each display starts with the drawer open, whatever it was before; 0 ms puts it there without
    // a visible slide.
    this.isDrawerOpen = true;
    this.moveDrawer(0);
    this.showAll();
    // Without this call the time would show a second late, at the first tick.
    this.online!.update();
  }

  private showAll() {
    // Gray is for the eye alone: the button still takes presses, and openBlackMarket then tells
    // the condition.
    this.view!.btn_blackShop.gray = !this.player.blackMarket.isMarketOpen(BLACK_MARKET);
    this.showPlayer();
    this.showCurrencies();
    this.showNextFunction();
  }

  private showPlayer() {
    const view = this.view!;
    // One method serves name, picture, hero and power events, as redrawing all four fields costs
    // little and leaves none behind.
    const { fightScore, head, headBorder } = this.player;
    view.clip_power.value = String(fightScore);
    view.lab_playerName.text = playerName();
    view.img_head.skin = getPlayerHeadIconUrl(head);
    view.img_headBox.skin = getHeadBoxIcon(headBorder);
  }

  private showCurrencies() {
    const view = this.view!;
    // Amounts pass through numFormat, so the labels hold formatted text and can't serve as
    // numbers.
    const amount = (cid: CurrencyType) => numFormat(this.player.item.getCurrency(cid));
    view.lab_strength.text = amount(CurrencyType.physicalStrength);
    view.lab_gold.text = amount(CurrencyType.Money);
    view.lab_diamond.text = amount(CurrencyType.Diamond);
  }

  /** Something to look forward to, or whose reward waits. */
  private showNextFunction() {
    const { box_funcOpen, img_icon, lab_funOpenName, lab_funOpenDesc, lab_openCondition, img_funcReward } = this.view!;
    // No id, or an id without a row, hides the whole box, and the fields keep their old content
    // unseen.
    const id = E.get(FunOpen.Evt.FUNOPEN_GET_NEXT_OPEN_ID, this);
    const row = id ? DB.FunctionOpenJson.get(id) : undefined;
    box_funcOpen.visible = row !== undefined;
    if (!row) return;
    img_icon.skin = `${resPaths.RES_FUNC_PATH}${row.icon}.png`;
    lab_funOpenName.text = row.name;
    lab_funOpenDesc.text = row.description;
    lab_openCondition.text = E.get(FunOpen.Evt.FUNOPEN_GET_OPEN_CONDITION_LABEL, this, [row.id]) ?? "";
    const { COLOR_GREEN, COLOR_RED } = GG.Setting;
    // A function that is open already and still comes up here has its reward waiting. The same
    // flag picks the colour of the condition: green when met, red when not.
    img_funcReward.visible = this.player.functionOpen.isFunctionOpen(row.id);
    lab_openCondition.color = img_funcReward.visible ? COLOR_GREEN : COLOR_RED;
  }

  private openBlackMarket() {
    // Asked again at the press, as the market may have opened since the bar was last drawn.
    if (this.player.blackMarket.isMarketOpen(BLACK_MARKET)) return openScreen(UICtrlEnum.BlackShopCtrl);
    const { heroNum, heroLevel } = DB.BlackMarketJson.get(BLACK_MARKET)!;
    E.event(Evt.TIP_NOTICE, this, [Lang("blackShop_open_condition", heroNum, heroLevel)]);
  }

  private openBuffs() {
    const heroes = Object.values(this.player.hero.heros);
    // Every hero gets an entry, with an empty list if he has no legacies or there is no battle
    // data.
    const legacies = heroes.map(({ uid }) => ({ uid, legacyIds: worldServices.battleData?.getHeroLegacy(uid) ?? [] }));
    openScreen(UICtrlEnum.BuffTipInfoCtrl, legacies);
  }

  private toggleDrawer() {
    this.isDrawerOpen = !this.isDrawerOpen;
    // The flag is turned first, since moveDrawer reads its goal from it.
    this.moveDrawer(DRAWER_MS);
  }

  private moveDrawer(ms: number) {
    const { img_activity2, box_btns } = this.view!;
    // The arrow turns at once while the box slides. For a box 400 wide, right goes to 0 when open
    // and to -400 when shut, which puts it just past the edge.
    img_activity2.angle = this.isDrawerOpen ? 180 : 0;
    tween(box_btns, { right: this.isDrawerOpen ? 0 : -box_btns.width }, ms, { replace: true, settles: true });
  }

  override onViewRemove() {
    // The countdown is missing if the view was never added, and there is no timer to clear then.
    if (this.online) clock.clearAll(this.online);
    super.onViewRemove();
  }
}
