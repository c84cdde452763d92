/*
 * Presents one proposal and carries it out when its background is pressed. `onViewReady` takes the
 * proposal and the host from the params, and `act` then wears the piece or uses the item. A use
 * may first need a second window, whose answer comes back as an event and ends in `use`. While a
 * call runs, `isBusy` blocks further presses, and after it both `use` and `wear` check that their
 * offer is still the one on show before they close anything.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import type { Item } from "../../../model/item/Item.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { QuickUsePopUI } from "../../../ui/resui/Interface/quickuse.ts";
import { current } from "../../../world/current.ts";
import { holdForGuide } from "../../../world/effects/holdForGuide.ts";
import { worldServices } from "../../../world/services.ts";
import { EquipMgr } from "../equip/EquipMgr.ts";
import { BagMgr } from "./BagMgr.ts";
import type { Proposal } from "./QuickUseMgr.ts";
import { QuickUseMgr } from "./QuickUseMgr.ts";
import { useItems } from "./useItems.ts";

const { Em } = UI.Icon;
const { QUICK_USE } = QuickUse.UseType;

const BOXES: number[] = [ItemUseType.BoxSelectOne, ItemUseType.BoxRandomOne];
/** What a tap uses. Hero levels are given on the hero's own page. */
const USABLE: number[] = [
  ...BOXES,
  ItemUseType.Exp,
  ItemUseType.VIPExp,
  ItemUseType.GoldItem,
  ItemUseType.PhysicalStrength,
];

const LONG_NAME = 6;
/** The guide's word about gear that can be put on at once. */
const LESSON = 22601;

export class QuickUsePopView extends QuickUsePopUI {}

/** Offers one thing to use or to wear, with a single press. Opened with a proposal and who hosts it. */
@BaseUiCtrl.bindView(QuickUsePopView, UI.UICtrlEnum.QuickUsePopCtrl)
export class QuickUsePopCtrl extends BaseUiCtrl<QuickUsePopView, "QuickUsePopCtrl"> {
  private proposal?: Proposal;
  private host = QuickUse.Type.MainCity;
  private stacks: Item[] = [];
  /** A call is on its way. */
  private isBusy = false;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/quickuse/QuickUsePop.json");
  }

  override create() {
    super.create();
    const { btn_close, img_bg } = this.view!;
    btn_close.on("click", this.onClickClose, this);
    // The buttons lie on it.
    img_bg.on("click", this.act, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    const { Evt } = QuickUse;
    // `UseItemPopUpCtrl` answers with a number alone, and the item's own `useParam` then applies.
    // A chosen box entry also brings its index, which takes the place of that parameter.
    this.hear(Evt.GET_CHOOSE_ITEM_NUM, (_item, num) => this.use(num));
    this.hear(Evt.GET_BOX_SELECT_ITEM_INDEX, (_item, num, index) => this.use(num, index));
    this.hear(Evt.UPDATE_QUICKUSE_VIEW, this.close);
  }

  override onViewReady() {
    super.onViewReady();
    [this.proposal, this.host] = this.params!;
    const { item, putOnHeroUid, replaceHeroUid } = this.proposal;
    const { btn_puton, btn_replace, btn_use, iconView, lab_itemName } = this.view!;
    const { name, type } = item.getCfg()!;
    const isEquip = type === ItemType.Equip;
    // A piece of gear is worn by itself. Of other things all usable stacks of the kind are
    // gathered, so that one use can spread over several.
    this.stacks = isEquip ? [item] : QuickUseMgr.ins.getSameCidItems(item);
    // `QuickUseMgr` fills in one hero at most: the one with a free slot or the one with the weaker
    // piece.
    btn_puton.visible = putOnHeroUid !== undefined;
    btn_replace.visible = replaceHeroUid !== undefined;
    btn_use.visible = !isEquip;
    const count = this.stacks.reduce((sum, { num }) => sum + num, 0);
    // Stacks of 999 and 3 show 1002, while a single unit is passed as 0.
    iconView.control.setData(isEquip ? Em.Equip : Em.Item, item.cid, count > 1 ? count : 0, { item, cid: item.cid });
    iconView.control.setName("");
    lab_itemName.text = name;
    // A name of six characters still gets the large font, one of seven the small.
    lab_itemName.fontSize = name.length > LONG_NAME ? 14 : 20;
    if (btn_puton.visible) this.teach();
  }

  /** Once for each player who fights by hand: everything stands still until he wears what he has found. */
  private teach() {
    const { world } = current;
    const isNew = this.host === QuickUse.Type.Battle && !clientPlayer()!.guide.isGuideCompleted(LESSON);
    if (isNew && world && worldServices.handCtrl?.isCanHandler) holdForGuide(world, LESSON);
  }

  private act() {
    if (!this.proposal || this.isBusy) return;
    // A proposal without a hero is something to use, not to wear.
    const heroUid = this.proposal.putOnHeroUid ?? this.proposal.replaceHeroUid;
    if (heroUid === undefined) this.onClickUse();
    else void this.wear(heroUid);
  }

  private onClickUse() {
    const { item } = this.proposal!;
    const { useType, useParam } = item.getCfg()!;
    if (!USABLE.includes(useType)) return;
    const total = this.stacks.reduce((sum, { num }) => sum + num, 0);
    if (useType === ItemUseType.BoxSelectOne) {
      // A box of this kind needs a choice first, so nothing is used until the index comes back.
      const entries = BagMgr.ins.getBoxShowSpecs(useParam);
      RV.UI.open(UI.UICtrlEnum.BoxSelectItemCtrl, null, [entries, item, 1, QUICK_USE]);
    } else if (item.canUseBatch() && total > 1) {
      // The stacks go along so that the player can choose up to their sum. `QUICK_USE` makes the
      // window answer with the event that this one hears, not with the bag's.
      RV.UI.open(UI.UICtrlEnum.UseItemPopUpCtrl, null, [item, QUICK_USE, this.stacks]);
    } else void this.use(1);
  }

  private async use(count: number, param?: number) {
    const { item } = this.proposal!;
    const { useType, useParam } = item.getCfg()!;
    this.isBusy = true;
    // `??` matters here: the first entry of a box has index 0, which `||` would replace with
    // `useParam`.
    const isUsed = await useItems(this.stacks, count, param ?? useParam);
    this.isBusy = false;
    // The window may have been closed or given another offer during the wait, and then it must
    // stay as it is.
    if (!isUsed || this.proposal?.item !== item) return;
    // After a box the reward panel brings the next offer.
    if (BOXES.includes(useType)) return RV.UI.close(QuickUsePopCtrl);
    E.event(QuickUse.Evt.CLOSE_QUICKUSE, this, [item.cid]);
    this.close();
  }

  private async wear(heroUid: number) {
    // Taken before the wait, because `onViewRemove` clears the proposal. The notice still appears
    // if the window has gone by then; only the closing is left out.
    const { item, replaceHeroUid } = this.proposal!;
    this.isBusy = true;
    const isWorn = await EquipMgr.ins.onPutOnEquip(heroUid, item.uid);
    this.isBusy = false;
    if (!isWorn) return;
    E.event(Evt.TIP_NOTICE, this, [Lang(replaceHeroUid === undefined ? "puton_success" : "replace_success")]);
    if (this.proposal?.item === item) this.close();
  }

  private close() {
    const { host } = this;
    RV.UI.close(QuickUsePopCtrl);
    // The main city gets an event of its own, other hosts the one that the close button sends too,
    // but without a `cid`, so nothing counts as declined.
    E.event(host === QuickUse.Type.MainCity ? QuickUse.Evt.MAINCITY_OPEN_QUICKUSE : QuickUse.Evt.CLOSE_QUICKUSE, this);
  }

  /** What was declined in the city isn't offered again. */
  private onClickClose(touch: { stop(): void }) {
    // The button lies on `img_bg`, and without this the tap could go on to `act` and take the
    // offer that is being declined.
    touch.stop();
    const declined = this.host === QuickUse.Type.MainCity ? this.proposal?.item.cid : undefined;
    RV.UI.close(QuickUsePopCtrl);
    E.event(QuickUse.Evt.CLOSE_QUICKUSE, this, [declined]);
  }

  override onViewRemove() {
    super.onViewRemove();
    // Tells a call that is still running that its offer is gone.
    this.proposal = undefined;
    this.stacks = [];
  }
}
