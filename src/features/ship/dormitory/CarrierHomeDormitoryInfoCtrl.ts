/*
 * Shows who lives in one dormitory and lets the player move heroes in and out. `initView` draws
 * the lodger with his stats and lists the other heroes, whose cells report a click through an
 * event. Moving in and moving out both run through `move`, which sends the calls, redraws the
 * screen and then runs the opener's callback. The lodger is read from the cabin each time, with -1
 * standing for nobody.
 */
import { Carrier } from "../../../common/names/Carrier.ts";
import { UI } from "../../../common/names/UI.ts";
import { StatType } from "../../../config/StatType.ts";
import type { StatSpec } from "../../../config/schema.ts";
import type { Node } from "../../../engine/Node.ts";
import { sumOf } from "../../../model/util/Util.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconView } from "../../../ui/icon/IconView.ts";
import { Nothing } from "../../../ui/Nothing.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { CarrierHomeDormitoryInfoUI } from "../../../ui/resui/Interface/carrier.ts";
import { tellStrength } from "../../gear/strengthen/tellStrength.ts";
import type { CabinPair } from "../records.ts";
import type { Lodger } from "./CarrierHomeDormitoryInfoItemView.ts";
import { CarrierHomeDormitoryInfoItemView, showHero } from "./CarrierHomeDormitoryInfoItemView.ts";

/**
 * The order matches the three stat labels, which `initView` pairs with these by index.
 */
const SHOWN_STATS = [StatType.ATK, StatType.DEF, StatType.HEALTH_MAX];

/** Everybody but the lodger of this dormitory: first those without a home, then those who would move. */
function listLodgers(homes: Record<number, number>, lodger: number): Lodger[] {
  const others = Object.entries(homes)
    .map(([heroUid, pos]) => ({ heroUid: Number(heroUid), pos }))
    .filter(({ heroUid }) => heroUid !== lodger);
  // Small whole-number keys come out in ascending order, so the homeless are turned round to put
  // the highest uid first. For {3: -1, 5: 2, 7: -1} the list is 7, 3, 5.
  return [...others.filter(({ pos }) => pos === -1).reverse(), ...others.filter(({ pos }) => pos !== -1)];
}

export class CarrierHomeDormitoryInfoView extends CarrierHomeDormitoryInfoUI {}

/** Who lives in a dormitory. It is opened with that and with what is to run after each change. */
@BaseUiCtrl.bindView(CarrierHomeDormitoryInfoView, UI.UICtrlEnum.CarrierHomeDormitoryInfoCtrl)
export class CarrierHomeDormitoryInfoCtrl extends BaseUiCtrl<
  CarrierHomeDormitoryInfoView,
  "CarrierHomeDormitoryInfoCtrl"
> {
  private nothing!: Nothing;
  private vacancy!: Nothing;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/carrier/CarrierHomeDormitoryInfo.json");
    this.addUrl("resui/Interface/carrier/CarrierHomeDormitoryInfoItem.json");
    this.addUrl("res/atlas/res/carrier.atlas");
  }

  /**
   * The first parameter is the dormitory; the second, used in `move`, is the opener's callback and
   * may be left out.
   */
  private get dormitory(): CabinPair {
    return this.params![0];
  }
  private get lodger(): number {
    return this.dormitory.cabin.heroUid;
  }

  override create() {
    super.create();
    const { lab_bg, btn_leave, list_heroList, box_liveHeroInfo } = this.view!;
    lab_bg.on("click", () => this.destroy());
    btn_leave.on("click", this.onLiveOutClick, this);
    list_heroList.itemRender = CarrierHomeDormitoryInfoItemView;
    // Reads the list's array at drawing time, so a cell gets the entry that stands at its index
    // then.
    list_heroList.renderHandler = (cell: CarrierHomeDormitoryInfoItemView, index) =>
      cell.control.setData(list_heroList.array[index]);
    this.nothing = new Nothing(list_heroList.parent as Node, list_heroList);
    this.vacancy = new Nothing(box_liveHeroInfo.parent as Node, box_liveHeroInfo);
  }

  override onViewAdd() {
    super.onViewAdd();
    // The cells also send the hero's present dormitory, but only the uid is used:
    // `onItemLiveInClick` looks the place up itself.
    this.hear(Carrier.Evt.ROOM_LIVE_CLICK, ([heroUid]) => this.onItemLiveInClick(heroUid));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.initView();
  }

  private initView() {
    const view = this.view!;
    const { hero: heroes, home } = NetMgr.inst.player;
    const hero = heroes.getHero(this.lodger);
    view.box_liveHeroInfo.visible = !!hero;
    if (hero) {
      const stats = hero.getPropertys();
      showHero(view.icon_liveInfo as IconView, hero);
      view.lab_liveName.text = hero.name;
      const labels = [view.lab_liveHeroAttr1, view.lab_liveHeroAttr2, view.lab_liveHeroAttr3];
      const gains: StatSpec[] = [];
      // Fills `gains` in place. The list may hold several entries of one type, which are added up
      // per label: 20 and 30 on the same stat show as +50.
      home.npcApplyStat(this.dormitory.cabin, gains);
      for (const [i, label] of labels.entries()) {
        const gain = sumOf(gains.filter(({ type }) => type === SHOWN_STATS[i]).map(({ value }) => value));
        // The bracket with the gain appears only for a sum above zero.
        label.text = `${stats[SHOWN_STATS[i]]}${gain > 0 ? `（入住+${gain}）` : ""}`;
      }
    }
    this.vacancy.show(hero ? "" : "还没有人入住，住进来的伙伴会更强。");
    const lodgers = listLodgers(home.getHeroDormitoryInfo(), this.lodger);
    view.list_heroList.array = lodgers;
    this.nothing.show(lodgers.length > 0 ? "" : "船上没有其他伙伴了。");
  }

  /** Whoever is at home elsewhere swaps with the lodger. */
  private onItemLiveInClick(heroUid: number) {
    // Both are read before any call goes out. The getter would follow the cabin's state, while the
    // last step of a swap still needs the lodger from before.
    const { lodger } = this;
    const { pos } = this.dormitory;
    // That he lives elsewhere is no hindrance: he moves out first.
    const { player, rpc } = NetMgr.inst;
    const [isFree, code] = player.home.checkCanIntoDormitory(heroUid, pos);
    // Any other reason ends the attempt before a call is sent.
    if (!isFree && code !== "this_hero_in_dormitory") return tellRefusal(code);
    const from = player.home.getHeroDormitoryInfo()[heroUid];
    const { home } = rpc;
    // Both leave before either moves in, so each dormitory is vacated before its new lodger comes.
    // If hero 7 from place 12 swaps with lodger 3 in place 10, the calls are: leave 12, leave 10,
    // 7 into 10, 3 into 12. Steps for a side that is -1 drop out. The calls wait for one another,
    // so a rejected one keeps the later ones from being sent.
    void this.move(async () => {
      if (from !== -1) await home.leaveDormitory(from);
      if (lodger !== -1) await home.leaveDormitory(pos);
      await home.intoDormitory(heroUid, pos);
      if (from !== -1 && lodger !== -1) await home.intoDormitory(lodger, from);
    });
  }

  private onLiveOutClick() {
    const { pos } = this.dormitory;
    // An empty dormitory has nobody to send away, so the click does nothing.
    if (this.lodger !== -1) void this.move(() => NetMgr.inst.rpc.home.leaveDormitory(pos));
  }

  /** Shows also how far it came before it was refused. */
  @oneAtATime
  private async move(calls: () => Promise<unknown>) {
    await ask(calls());
    tellStrength();
    // The screen may have been closed while the calls ran. Then there is nothing to redraw, and
    // the opener's callback isn't run either.
    if (!this.view?.parent) return;
    this.initView();
    this.params![1]?.();
  }
}
