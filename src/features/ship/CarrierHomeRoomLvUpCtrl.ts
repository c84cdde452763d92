/*
 * Fills the dialog that shows what a cabin's level-up needs and yields, and sends the request when
 * its button is clicked. The renderers are hung on the lists in create; initView later assigns the
 * arrays that those renderers read by index, so a redraw needs only new arrays. The params hold
 * the cabin kind first and, for kinds other than bridge and energy, an object with the cabin
 * second. On a click, levelUp asks the home model, then the server, and after success either
 * closes the dialog or, for a dormitory, fills it again.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Carrier } from "../../common/names/Carrier.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { numFormat } from "../../common/StringUtil.ts";
import { DB, Lang } from "../../config/DB.ts";
import type { HtmlText } from "../../engine/controls/HtmlText.ts";
import type { Image } from "../../engine/controls/Image.ts";
import type { Label } from "../../engine/controls/Label.ts";
import type { Node } from "../../engine/Node.ts";
import type { Touch } from "../../engine/Touch.ts";
import type { HomeCabin } from "../../model/home/HomeCabin.ts";
import { CabinLevelupConditionType, CabinType } from "../../model/home/homeTypes.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { AttributeMgr } from "../../ui/AttributeMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import type { IconEntry } from "../../ui/icon/Icon.ts";
import type { IconView } from "../../ui/icon/IconView.ts";
import { oneAtATime } from "../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../ui/refusal.ts";
import { CarrierHomeRoomLvUpUI } from "../../ui/resui/Interface/carrier.ts";
import { tellLack } from "../gear/strengthen/tellLack.ts";
import { tellStrength } from "../gear/strengthen/tellStrength.ts";
import { CarrierMgr } from "./CarrierMgr.ts";
import { partOf } from "./partOf.ts";

const { CarrierHomeRoomLvUpCtrl: ID } = UI.UICtrlEnum;
const { Bridge, Energy, Kitchen, Dormitory, Banquet } = CabinType;

const ROOM_PICTURES = "dynamic/datas/carrierRoom/";
const HOUR = 3600;
/** Free places, the bridge and the energy cabin. */
const UNLOCKS = [CabinType.Empty, Bridge, Energy];
const ATTRIBUTES = [1, 2, 3] as const;
/** The rule's own text speaks of stars. */
const TEXTS = { level_max: "level_full" };

/** How many cabins of a kind there may be, and their highest level. */
interface Unlock {
  type: CabinType;
  /**
   * Both pairs have the same layout, so showUnlock can compare them by index: 0 for the number, 1
   * for the level.
   */
  now: [num: number, level: number];
  next: [num: number, level: number];
}

/**
 * Sets the markup first and centres afterwards, since the width to centre by is that of the new
 * text. A text 80 wide in a parent 200 wide lands at x = 60. The text must already have a parent.
 */
function write(text: HtmlText, markup: string) {
  text.innerHTML = markup;
  text.x = ((text.parent as Node).width - text.width) / 2;
}

/** Whether a condition of a level row holds, and how it reads. */
function checkEnoughLvUp([kind, a, b, c]: readonly number[]): [isMet: boolean, text: string] {
  // What a, b and c mean depends on the kind. A cabin condition carries the cabin kind, the number
  // and the level in that order, while its text takes the number before the name.
  const { hero, home } = NetMgr.inst.player;
  if (kind === CabinLevelupConditionType.RoleNumLevel)
    return [hero.checkHeroNumLevel(a, b), Lang("carrier_room_lvUp_noticeFormat3", a, b)];
  // An unknown kind counts as unmet and has no text, so it keeps the level-up button gray.
  if (kind !== CabinLevelupConditionType.CabinNumLevel) return [false, ""];
  const name = DB.HomeCabinJson.get(a)?.name ?? "";
  return [home.checkCabinTypeNumLevel(a, b, c), Lang("carrier_room_lvUp_noticeFormat4", b, name, c)];
}

export class CarrierHomeRoomLvUpView extends CarrierHomeRoomLvUpUI {}

/** What the ship's next level asks for, and what it brings to one of its cabins. */
@BaseUiCtrl.bindView(CarrierHomeRoomLvUpView, ID)
export class CarrierHomeRoomLvUpCtrl extends BaseUiCtrl<CarrierHomeRoomLvUpView, "CarrierHomeRoomLvUpCtrl"> {
  constructor() {
    super();
    this.addUrl("resui/Interface/carrier/CarrierHomeRoomLvUp.json");
    this.addUrl("res/atlas/res/carrier.atlas");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.lab_bg.on("click", () => RV.UI.close(ID));
    view.btn_lvUp.on("click", this.levelUp, this);
    const { list_upCondition, list_cost, list_lvUpReward, list_funUnlockInfo } = view;
    // The condition is checked again at each draw, so the mark follows the player's state at that
    // moment, not at the time the array was set.
    list_upCondition.renderHandler = (cell: Node, i) => {
      const [isMet, text] = checkEnoughLvUp(list_upCondition.array[i]);
      partOf<HtmlText>(cell, "htmlDiv_conditionContent").innerHTML = text;
      partOf<Node>(cell, "img_complete").visible = isMet;
    };
    list_cost.renderHandler = (cell: Node, i) => {
      const entry: IconEntry = list_cost.array[i];
      const held = NetMgr.inst.player.item.getItemNum(entry.cid);
      const count = numFormat(held);
      // Only a real shortage turns red: 3 held of 5 needed gives a red 3, while 5 of 5 stays
      // plain.
      const bright = held < entry.num ? `<font color='${GG.Setting.COLOR_RED}'>${count}</font>` : count;
      this.showItem(cell, entry, bright, `/${numFormat(entry.num)}`);
    };
    list_lvUpReward.renderHandler = (cell: Node, i) => {
      // The array pairs a yield with the seconds it takes. This makes it a yield per hour, rounded
      // down: 5 in 600 seconds gives 30, and 1 in 7200 seconds gives 0.
      const [seconds, entry]: [number, IconEntry] = list_lvUpReward.array[i];
      this.showItem(cell, entry, numFormat(Math.floor((entry.num * HOUR) / seconds)), "/h");
    };
    list_funUnlockInfo.renderHandler = (cell: Node, i) => this.showUnlock(cell, list_funUnlockInfo.array[i]);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.initView();
  }

  private get type(): CabinType {
    return this.params![0];
  }
  /**
   * The bridge and the energy cabin are looked up by kind, taking the first on the ship, so one
   * must stand there. For other kinds the caller must pass the cabin inside the second param.
   */
  private get cabin(): HomeCabin {
    const isOnly = this.type === Bridge || this.type === Energy;
    return isOnly ? CarrierMgr.inst.getRoomByType(this.type)[0] : this.params![1]!.cabin;
  }

  /**
   * Reads everything from the cabin afresh, so it can run again on an open dialog, as levelUp does
   * for a dormitory.
   */
  private initView() {
    const view = this.view!;
    const { cabin } = this;
    const { type, level } = cabin;
    const cfg = cabin.getLevelCfg();
    // The bridge's table sets the end for whatever kind of cabin is shown: a level is the highest
    // when no row follows it.
    const isHighest = !DB.HomeBridgeLevelJson.get(level + 1);
    const conditions = cfg?.levelUpCondition ?? [];
    view.lab_roomName.text = DB.HomeCabinJson.get(type)?.name ?? "";
    view.lab_curLv.text = ` Lv.${level}`;
    view.lab_nextLv.text = isHighest ? Lang("max_level") : ` Lv.${level + 1}`;
    view.list_upCondition.array = conditions;
    // An empty condition list passes, so a cabin without conditions is gray only at the highest
    // level. Costs play no part here; levelUp asks the home model before it sends anything.
    view.btn_lvUp.gray = isHighest || !conditions.every((condition) => checkEnoughLvUp(condition)[0]);
    view.list_cost.array = CarrierMgr.inst.getlvUpCostItemsByCabin(cabin);
    view.list_lvUpReward.array = CarrierMgr.inst.getlvUpRewardItemsByCabin(cabin);
    // Walks the enum by number, so the kinds from Bridge to Banquet must stay consecutive and the
    // box names must end in those numbers. Kinds without a box are passed over.
    for (let kind = Bridge; kind <= Banquet; kind++) {
      const box = view.node<Node>(`box_room_container${kind}`);
      if (box) box.visible = kind === type;
    }
    view.lab_unlockTitle.text = type === Dormitory ? "属性提升" : "功能解锁";
    // At the highest level both levels passed are equal, so the comparisons further on find no
    // growth.
    this.showNext(type, level, isHighest ? level : level + 1);
  }

  private showNext(type: CabinType, level: number, next: number) {
    const notice = (name: string, value = 0) =>
      write(this.view!.htmlDiv_funUnlockInfo, Lang("carrier_room_lvUp_noticeFormat1", name, numFormat(value)));
    // Cleared up front because the dormitory branch writes no notice, and a former text would
    // otherwise stay.
    this.view!.htmlDiv_funUnlockInfo.innerHTML = "";
    if (type === Bridge) {
      const now = DB.HomeBridgeLevelJson.get(level);
      const then = DB.HomeBridgeLevelJson.get(next);
      notice("最大船舱数量：", then?.allNum);
      // A kind missing from a row counts as 0, so one that first appears in the next level reads
      // as growth from 0.
      this.view!.list_funUnlockInfo.array = UNLOCKS.map(
        (kind): Unlock => ({
          type: kind,
          now: [now?.num[kind] ?? 0, now?.level[kind] ?? 0],
          next: [then?.num[kind] ?? 0, then?.level[kind] ?? 0],
        }),
      );
    } else if (type === Energy) notice("经验池上限：", DB.HomeEnergyLevelJson.get(next)?.expMax);
    else if (type === Kitchen) notice("料理存量上限：", DB.HomeKitchenLevelJson.get(next)?.warehouseCeiling);
    else if (type === Dormitory) this.showAttributes(level, next);
  }

  /**
   * Compares the two rows by position, so an attribute must keep its place from level to level.
   * With 100 now and 120 next, the value label gets 120 and the added label 20; without a gain the
   * added label is empty and the arrow hidden.
   */
  private showAttributes(level: number, next: number) {
    const attributesOf = (of: number) => AttributeMgr.parseStatSpecs(DB.HomeDormisryLevelJson.get(of), "att");
    const [now, then] = [attributesOf(level), attributesOf(next)];
    for (const n of ATTRIBUTES) {
      // Missing when the next level has fewer attributes than there are labels; the labels of that
      // place then go blank instead of keeping old texts.
      const spec = then[n - 1];
      const text = (value: number) => (spec ? AttributeMgr.getAttrData(spec.type, spec.mod, value) : undefined);
      const gain = spec && spec.value - (now[n - 1]?.value ?? 0);
      const part = (name: string) => this.view!.node<Label>(`${name}${n}`)!;
      part("lab_newAttrName").text = text(0)?.name ?? "";
      part("lab_newAttrValue").text = (spec && text(spec.value)?.value) ?? "";
      part("lab_add").text = (gain && text(gain)?.value) || "";
      part("img_arrow").visible = !!gain;
    }
  }

  private showItem(cell: Node, { type, cid }: IconEntry, bright: string, plain: string) {
    const icon = partOf<IconView>(cell, "item_item");
    icon.control.setData(type, cid);
    icon.control.setName("");
    write(partOf<HtmlText>(cell, "htmlDiv_itemInfo"), Lang("carrier_room_lvUp_noticeFormat2", bright, plain));
  }

  private showUnlock(cell: Node, { type, now, next }: Unlock) {
    const row = DB.HomeCabinJson.get(type);
    // Growth goes through the format, anything else is plain: from 2 to 3 gives a formatted 3,
    // from 3 to 3 gives just the name and 3.
    const line = (i: 0 | 1, name: string) =>
      now[i] < next[i] ? Lang("carrier_room_lvUp_noticeFormat1", name, next[i]) : `${name}${next[i]}`;
    // The free place is the falsy kind and takes a fixed picture instead of a row's icon.
    partOf<Image>(cell, "img_roomIcon").skin = ROOM_PICTURES + (type ? row?.icon : "kongzhicang.png");
    partOf(cell, "label_roomName").text = row?.name ?? "空仓";
    write(partOf<HtmlText>(cell, "htmlDiv_itemInfo1"), line(0, "数量："));
    write(partOf<HtmlText>(cell, "htmlDiv_itemInfo2"), line(1, "等级："));
  }

  /**
   * The kind is read before the first await, so the refresh event reports the cabin the click was
   * meant for, whatever the params hold by then.
   */
  @oneAtATime
  private async levelUp(touch: Touch) {
    const { type } = this;
    const { home } = NetMgr.inst.player;
    const [isAllowed, code] = home.checkCanLevelup();
    if (!isAllowed) return tellLack(touch, code, home.getBridgeLevelCfg()?.cost ?? [], TEXTS);
    // The request names no cabin. A falsy result ends the method here, while an answer that
    // arrives can still refuse and give its reason.
    const levelled = await ask(NetMgr.inst.rpc.home.levelupCabin());
    if (!levelled) return;
    const [hasRisen, reason] = levelled.answer;
    if (!hasRisen) return tellRefusal(reason);
    tellStrength();
    E.event(Carrier.Evt.ROOM_LEVELUP_REFRESH, this, [type]);
    E.event(Evt.TIP_NOTICE, this, [Lang("level_up_success")]);
    // The dialog may have gone while the request ran, so the view is checked before it is filled
    // again.
    if (type !== Dormitory) RV.UI.close(ID);
    else if (this.view) this.initView();
    // The new level may have room for more.
    await CarrierMgr.inst.checkCreateDormitory();
  }
}
