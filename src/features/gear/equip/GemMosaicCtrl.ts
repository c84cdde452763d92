/*
 * Shows identified gear with its holes and the gems in the bag, and sets a gem into a hole. `hole`
 * tells two states apart: undefined while the player looks at gear, a number while he chooses a
 * gem for that hole. beginChoice enters the second state and endChoice leaves it; both end in
 * refresh, which reads the gems anew and builds the holes again. inlay sends the gem on trial to
 * the server and goes back to the first state after a yes.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Equip } from "../../../common/names/Equip.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { NoGem } from "../../../model/equip/Equip.ts";
import { EquipIdentify } from "../../../model/equip/EquipIdentify.ts";
import type { Item } from "../../../model/item/Item.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { sortByScore } from "../../../model/util/sortByScore.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { Nothing, wayTo } from "../../../ui/Nothing.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { GemMosaicUI } from "../../../ui/resui/Interface/equip.ts";
import { tellStrength } from "../strengthen/tellStrength.ts";
import { GemMosaicItemView } from "./GemMosaicItemView.ts";
import { allGear, bagItems, showGear, showHead } from "./smith.ts";

const { GemMosaicType } = Equip;

const GAP = 10;
/** Of the smith's screen, which hosts this one. */
const IDENTIFY_PAGE = 1;
/** Stages bring gear and gems. */
const STAGES = 11;

export class GemMosaicView extends GemMosaicUI {}

/** The smith's second page: gems go into the holes of identified gear and out again. Opened with a piece, or none. */
@BaseUiCtrl.bindView(GemMosaicView, UI.UICtrlEnum.GemMosaicCtrl)
export class GemMosaicCtrl extends BaseUiCtrl<GemMosaicView, "GemMosaicCtrl"> {
  private gear: Item[] = [];
  private gems: Item[] = [];
  private item?: Item;
  /** What lies in the waiting hole to be looked at. */
  private gem?: Item;
  /** The hole for which a gem is being chosen. */
  private hole?: number;
  private noHoles!: Nothing;
  private noGems!: Nothing;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/equip/GemMosaic.json");
    this.addUrl("resui/Interface/equip/GemMosaicItem.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.list_equip.renderHandler = (cell: IconBigView, index) => this.showGearCell(cell, this.gear[index]);
    view.list_equip.pointerHandler = (touch, index) => touch.type === "click" && this.selectGear(this.gear[index]);
    view.list_gem.renderHandler = (cell: IconBigView, index) => this.showGemCell(cell, this.gems[index]);
    view.list_gem.pointerHandler = (touch, index) => touch.type === "click" && this.tryGem(this.gems[index]);
    this.noHoles = new Nothing(view, view.panel);
    this.noGems = new Nothing(view.img_gem, view.list_gem);
    view.btn_mosaic.on("click", this.inlay, this);
    view.btn_exitGem.on("click", this.endChoice, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Equip.Evt.SHOW_GEM_BAG, this.beginChoice);
    this.hear(Equip.Evt.UPDATE_GEM_HOLES_INFO, this.endChoice);
  }

  override onViewReady() {
    super.onViewReady();
    const wanted = this.params?.[0];
    this.gear = sortGear(allGear().filter(({ equip }) => equip!.identify === EquipIdentify.Complete));
    // endChoice draws at once, and would draw the piece of the last opening if it were still set.
    this.item = undefined;
    this.endChoice();
    // A wanted piece that isn't in the list, such as one not identified yet, gives way to the
    // first. Without gear this selects nothing.
    this.selectGear(this.gear.find(({ uid }) => uid === wanted?.uid) ?? this.gear[0]);
  }

  private get isChoosing(): boolean {
    return this.hole !== undefined;
  }

  private refresh() {
    const view = this.view!;
    view.img_equip.visible = !this.isChoosing;
    view.img_gem.visible = view.btn_mosaic.visible = view.btn_exitGem.visible = this.isChoosing;
    // Read again at each redraw, because a gem set or taken out changes the bag.
    this.gems = bagItems().filter((item) => item.getCfg()?.type === ItemType.GemStone);
    // Counts gems and not stacks: stacks of 3 and 4 show 7 beside two cells.
    view.lab_gemNum.text = String(this.gems.reduce((sum, { num }) => sum + num, 0));
    view.list_equip.array = this.gear;
    view.list_gem.array = this.gems;
    showHead(view, this.item);
    this.showHoles();
    if (this.gems.length > 0) this.noGems.show();
    else this.noGems.show("背包里没有宝石。\n闯过关卡就可能捡到。", wayTo("前往冒险", STAGES));
  }

  /** Why there is no hole to fill, and what to do about it. */
  private explainEmptiness() {
    const { item, gear, noHoles } = this;
    // One hole is enough to take the message away. The cases below tell no gear at all from a
    // piece without holes.
    if (item && holesOf(item) > 0) return noHoles.show();
    if (gear.length === 0) {
      const go = () => RV.UI.open(UI.UICtrlEnum.EquipIdentifyCtrl, null, [IDENTIFY_PAGE]);
      return noHoles.show("鉴定过的装备才能镶嵌宝石。", { caption: "前往鉴定", go });
    }
    // The first match in the sorted list. It can't be the piece on show, which has no holes at
    // this point.
    const better = gear.find((each) => holesOf(each) > 0);
    if (better) noHoles.show("这件装备没有宝石孔。", { caption: "换一件有孔的", go: () => this.selectGear(better) });
    else noHoles.show("这件装备没有宝石孔。\n品质越高，孔越多。", wayTo("寻找好装备", STAGES));
  }

  // ---- cells

  private showGearCell({ control }: IconBigView, item: Item) {
    showGear(control, item);
    control.setGemHoles(item);
    control.setChoose(item === this.item);
  }

  private showGemCell({ control }: IconBigView, item: Item) {
    const row = DBC.gemstone.get(item.cid);
    control.isShowTip = false;
    // A single gem is handed over as 0 and a stack of 5 as 5, so only stacks pass a real count.
    control.setData(UI.Icon.Em.Gem, row && item.cid, item.num > 1 ? item.num : 0);
    control.setName("");
    control.setArtifactsLv(row?.equipLevel);
    control.setChoose(item === this.gem);
  }

  private showHoles() {
    const { panel } = this.view!;
    panel.destroyChildren();
    // Comes before the early return, so that the message also shows when there is no piece.
    this.explainEmptiness();
    const { equip } = this.item ?? {};
    if (!this.item || !equip) return;
    // Holes count from 1, in `gemstone` as well as for the server. With cells 100 high, they stand
    // at 10, 120 and 230.
    for (let hole = 1, y = GAP; hole <= equip.holesCount; hole++) {
      const cell = panel.addChild(new GemMosaicItemView());
      const isWaiting = hole === this.hole;
      // The waiting hole shows the gem on trial instead of what is set in it, and nothing is sent
      // until inlay.
      const gem = isWaiting ? (this.gem?.cid ?? NoGem) : (equip.gemstone[hole] ?? NoGem);
      cell.control.setData(this.item, gem, isWaiting ? GemMosaicType.Preview : GemMosaicType.PutOn, hole);
      cell.y = y;
      y += cell.height + GAP;
    }
  }

  // ---- choosing

  private async selectGear(item?: Item) {
    this.item = item;
    // Redraws as well, so the piece has to be set before. A choice begun for the last piece
    // doesn't carry over to a hole of this one.
    this.endChoice();
    if (!item?.isNew) return;
    // The callers don't wait for this method, so a failure is caught here; it costs no more than a
    // mark that stays. The gear isn't sorted again, so the piece keeps its place in the list.
    await NetMgr.inst.rpc.item.setNewFalse([item.uid]).catch((reason) => console.warn("A piece stays new:", reason));
  }

  private beginChoice(hole: number) {
    // A choice under way keeps its hole until it is finished or left.
    if (this.isChoosing) return void E.event(Evt.TIP_NOTICE, this, ["请先完成上一个的宝石镶嵌"]);
    this.hole = hole;
    // The first gem goes on trial at once. With none in the bag this is undefined, and inlay
    // answers with a refusal.
    [this.gem] = this.gems;
    this.refresh();
  }

  private tryGem(gem: Item) {
    this.gem = gem;
    this.refresh();
  }

  private endChoice() {
    this.hole = this.gem = undefined;
    this.refresh();
  }

  @oneAtATime
  private async inlay() {
    // Kept in locals, as the choice may change or end while the server answers.
    const { item, gem, hole } = this;
    if (!item || hole === undefined) return;
    if (!gem) return tellRefusal("not_have_stone");
    const [isAllowed, code] = item.equip!.checkCanSetGemstone(gem.cid, hole);
    if (!isAllowed) return tellRefusal(code);
    const asked = await ask(NetMgr.inst.rpc.equip.setGemstone(item.uid, gem.cid, hole));
    if (!asked) return;
    tellStrength();
    E.event(Evt.TIP_NOTICE, this, ["宝石镶嵌成功"]);
    // The gem is set and the strength told even if the page has closed. The redraw and the effect
    // need the view.
    if (!this.uiReady) return;
    this.endChoice();
    this.playEffect(
      this.view!.icon,
      ResourceMgr.RES_EQUIP_UI_PUT_ON,
      this.view!.icon.width / 2,
      this.view!.icon.height / 2,
    );
  }
}

const holesOf = ({ equip }: Item) => equip?.holesCount ?? 0;

/** The newest pieces first, then the best. */
function sortGear(gear: Item[]): Item[] {
  // Level is sorted after quality and so outweighs it; quality decides between pieces of the same
  // level.
  const byQuality = sortByScore(gear, (item) => item.getCfg()?.quality ?? 0);
  const byLevel = sortByScore(byQuality, (item) => item.getEquipCfg()?.heroLevel ?? 0);
  return [...byLevel.filter(({ isNew }) => isNew).reverse(), ...byLevel.filter(({ isNew }) => !isNew)];
}
