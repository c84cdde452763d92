/*
 * Draws one day of the sign-in calendar and signs it on a press. setData keeps the day and picks
 * one of two layouts, for a day that can still come or for a past one, then sets the marks by its
 * state. A press looks up the current state: today is signed straight away, a missed day after a
 * question that names the price. Both ways meet in sign(), which asks the server, updates the red
 * dots, shows the reward and sends the event that makes the calendar redraw.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Icon } from "../../../common/names/Icon.ts";
import { Sign } from "../../../common/names/Sign.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { numFormat } from "../../../common/StringUtil.ts";
import { DB, Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { ask } from "../../../ui/refusal.ts";
import { SignItemUI } from "../../../ui/resui/Interface/sign.ts";
import type { SignDayData } from "./SignMgr.ts";
import { SignMgr } from "./SignMgr.ts";

const { NORMAL, SIGN, REISSUE } = Sign.SignState;

/** The number of a day that can still come is large and stands beside its reward, that of a past one in the corner. */
const COMING = { day: { x: -31, y: 2, scale: 1 }, icon: 35, name: 35 };
const PAST = { day: { x: 10, y: 13, scale: 0.7 }, icon: 7, name: 5 };

const RARE_Y = 101;
const RARE_Y_WITH_VIP = 64;

const NAME_SIZE = 20;
/**
 * Names up to this length keep the full size, and each further sign takes 2 off. Nine signs give
 * 20 - 2 * 3 = 14; from eleven on the size stays at 10.
 */
const FREE_SIGNS = 6;

/** Long names shrink, down to half their size. */
const sizeOf = (name: string) => Math.max(NAME_SIZE / 2, NAME_SIZE - 2 * Math.max(0, [...name].length - FREE_SIGNS));

/** One day of the calendar. A press signs it, today for nothing and a missed day for diamonds. */
export class SignItemCtrl extends CellCtrl<SignItemView> {
  /**
   * Undefined until the first setData, and a press before that does nothing.
   */
  private day?: SignDayData;

  constructor(view: SignItemView) {
    super(view);
    view.on("click", this.choose, this);
  }

  /**
   * Hides the marks that depend on the day. The list calls it before setData when it draws a cell.
   */
  clearView() {
    const { lab_double, img_rareIcon, img_reissue, img_rare, img_mask, img_light } = this.view!;
    for (const mark of [lab_double, img_rareIcon, img_reissue, img_rare, img_mask, img_light]) mark.visible = false;
  }

  setData(day: SignDayData) {
    this.day = day;
    const view = this.view!;
    const row = DBC.signin.get(day.cid);
    // Without a config row nothing more is drawn, and the marks stay hidden as clearView left
    // them.
    if (!row) return;
    const { signState } = day;
    // Signed and missed days both count as past, so today's cell changes its layout as soon as it
    // is signed.
    const isComing = signState === SIGN || signState === NORMAL;
    const { day: place, icon, name } = isComing ? COMING : PAST;

    view.fontClip_day.value = day.cid;
    view.fontClip_day.pos(place.x, place.y);
    view.fontClip_day.scale.set(place.scale);
    view.img_icon.centerX = icon;
    view.lab_iconName.centerX = name;

    const [{ cid, count }] = row.reward;
    const item = DB.ItemJson.get(cid);
    view.lab_num.text = numFormat(count);
    if (item) {
      view.img_icon.skin = ResourceMgr.getIconUrl(Icon.PathEm.Item, item.icon);
      view.lab_iconName.text = item.name;
      // Only days to come shrink long names; past ones have the full size whatever the length.
      view.lab_iconName.fontSize = isComing ? sizeOf(item.name) : NAME_SIZE;
    }

    view.img_bgUp.visible = isComing;
    view.lab_double.text = `VIP${row.vipLevel}`;
    view.lab_double.visible = isComing && row.vipLevel > 0;
    // The mark for rare days has another place when the day also has a VIP level, whose label is
    // shown along with it.
    view.img_rareIcon.y = row.vipLevel > 0 ? RARE_Y_WITH_VIP : RARE_Y;
    view.img_rareIcon.visible = isComing && row.isRare > 0;
    view.img_light.visible = signState === SIGN;
    view.img_mask.visible = !isComing;
    // A missed day has one of two marks: this one if it is ordinary, img_rare if it is rare.
    view.img_reissue.visible = signState === REISSUE && !row.isRare;
    view.img_rare.visible = signState === REISSUE && row.isRare > 0;
  }

  /** It may have become another day since the cell was drawn. */
  private choose() {
    // Days count from 1, so day 8 is at index 7. Days in any state but the two below ignore the
    // press.
    const state = this.day && SignMgr.inst.signData[this.day.cid - 1].signState;
    if (state === SIGN) void this.sign(Sign.Evt.TODAY_SIGNED);
    if (state === REISSUE) this.askForReissue();
  }

  private askForReissue() {
    const [price] = NetMgr.inst.player.signin.getSigninCost(this.day!.cid);
    const currency = price && DB.ItemJson.get(price.cid)?.name;
    // No question without a price, or when the item it is paid with has no name in the config.
    if (!currency) return;
    // The name of the currency is handed on for the notice in case there is too little of it.
    const agree = EventHandler.create(this, () => this.reissue(currency), true);
    const close = EventHandler.create(this, () => RV.UI.close(UI.UICtrlEnum.ConfirmCtrl), true);
    const question = Lang("cost_reissue", price.count, currency);
    E.event(Evt.UI_CONFIRM, this, [question, agree, Lang("reissue"), Lang("sure"), close]);
  }

  private reissue(currency: string) {
    // Looked at only after the player agrees, so the question appears even when he can't pay, and
    // the notice follows his answer.
    const [isAllowed, code] = NetMgr.inst.player.signin.canSignin(this.day!.cid);
    if (isAllowed) void this.sign(Sign.Evt.REISSUE_SIGNED);
    else if (code === "cost_not_enough") E.event(Evt.TIP_NOTICE, this, [Lang("notEnough", currency)]);
  }

  @oneAtATime
  private async sign(event: Sign.Evt) {
    const asked = await ask(NetMgr.inst.rpc.signin.signin(this.day!.cid));
    if (!asked) return;
    // Comes after the server's yes, so that the dots are worked out with this day signed.
    RedRefreshMgr.inst.sign();
    E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [asked.answer]);
    // The calendar redraws on either event, which gives this cell its new state.
    E.event(event, this);
  }
}

export class SignItemView extends SignItemUI {
  override control = new SignItemCtrl(this);
}
