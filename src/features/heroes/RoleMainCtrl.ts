import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Role } from "../../common/names/Role.ts";
import { UI } from "../../common/names/UI.ts";
import { Wing } from "../../common/names/Wing.ts";
import { RV } from "../../common/RV.ts";
import { isNum } from "../../common/StringUtil.ts";
import { fillStage } from "../../engine/Stage.ts";
import type { Item } from "../../model/item/Item.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../ui/CurrencyBarView.ts";
import { showDot } from "../../ui/red/showDot.ts";
import { RoleMainUI } from "../../ui/resui/Interface/hero.ts";
import { getCurrentHero, getHeros } from "./heroes.ts";

const { UICtrlEnum } = UI;

/** A page of the role screen. It fills itself anew whenever its tab is chosen. */
export interface RolePage extends BaseUiCtrl {
  onShow(): void;
}

/** By tab: the page's screen, its title, and what the currency bar shows meanwhile. */
const PAGES = [
  { id: UICtrlEnum.BagCtrl, title: "背包", currencies: [29, 18, 11, 28], dot: "hero_bag" },
  { id: UICtrlEnum.SkillMainCtrl, title: "技能", currencies: [29, 27, 11, 28], dot: "hero_skill" },
] as const;

/** What pages and panels may have opened over the screen. */
const POPUPS = [
  UICtrlEnum.HeroDetailCtrl,
  UICtrlEnum.HeroInfosCtrl,
  UICtrlEnum.ArtifactsLevelUpCtrl,
  UICtrlEnum.ArtifactsStarUpCtrl,
  UICtrlEnum.EquipStrengthenLevelUpCtrl,
  UICtrlEnum.EquipBagCtrl,
];

export class RoleMainView extends RoleMainUI {}

/**
 * Where the player grows his heroes: one is chosen, and pages show what he has and can do.
 *
 * Opened with the tab, the place of the hero in the strip, and a piece of equipment to wear, each of which may be missing.
 */
@BaseUiCtrl.bindView(RoleMainView, UICtrlEnum.RoleMainCtrl)
export class RoleMainCtrl extends BaseUiCtrl<RoleMainView, "RoleMainCtrl"> {
  private currencies?: CurrencyBarView;

  constructor() {
    super();
    this.addUrl("resui/Interface/hero/RoleMain.json");
    this.addUrl("resui/Common/CurrencyBar.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    fillStage(view.box_main);
    view.btn_back.on("click", this.goHome, this);
    view.btn_home.on("click", this.goHome, this);
    this.currencies = view.box_currency.addChild(new CurrencyBarView());
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Evt.UI_HEROSELECT_INDEX, this.onRefreshRedPoint);
    this.hear(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, () => this.view!.box_infosContianer);
    this.hear(Role.Evt.CLOSE_ROLE_MAIN, this.goHome);
    this.hear(Wing.Evt.JUMP_WING_GEM_VIEW, () => E.event(Evt.UI_TIP_SHOW, this));
  }

  override onViewReady() {
    super.onViewReady();
    const [tab, slot, equipment] = this.params ?? [];
    const wearer = equipment && slotOfWearer(equipment);
    const wanted = wearer ?? slot;
    // The strip follows.
    if (isNum(wanted)) E.event(Evt.UI_HEROSELECT_INDEX, this, [wanted]);
    const { tab_list } = this.view!;
    const index = isNum(tab) ? tab : 0;
    tab_list.selectHandler = undefined;
    tab_list.selectedIndex = index;
    tab_list.selectHandler = (chosen) => this.onChooseBtn(chosen);
    this.onChooseBtn(index, equipment);
    this.onRefreshRedPoint();
  }

  private onChooseBtn(index: number, equipment?: Item) {
    const page = PAGES[index];
    if (!page) return;
    const { btn_funcName, box_uiContainer } = this.view!;
    btn_funcName.label = page.title;
    this.currencies!.control.onChangeBar(page.currencies);
    E.event(Evt.UI_NEW_TIP_SHOW, this);
    for (const id of POPUPS) RV.UI.close(id);
    for (const { id } of PAGES) if (id !== page.id) RV.UI.get(id)?.setVisible(false);
    const known = RV.UI.get<RolePage>(page.id);
    known?.setVisible(true);
    if (!known?.isOpen || equipment) RV.UI.open(page.id, box_uiContainer, [equipment]);
    else if (known.uiReady) known.onShow();
  }

  private onRefreshRedPoint() {
    const uid = getCurrentHero()?.uid;
    for (const [index, { dot }] of PAGES.entries()) showDot(this.view!.tab_list.items[index], `${dot}${uid}`);
  }

  private goHome() {
    this.playUIBackAni();
    E.event(Evt.UI_TIP_SHOW, this);
    E.event(Evt.UI_NEW_TIP_SHOW, this);
    for (const id of POPUPS) RV.UI.close(id);
  }

  override onViewRemove() {
    for (const id of [...POPUPS, ...PAGES.map((page) => page.id)]) RV.UI.close(id);
    super.onViewRemove();
  }
}

/** Place of the hero whose vocation the piece is made for. */
function slotOfWearer(equipment: Item): number | undefined {
  const vocation = equipment.getEquipCfg()?.vocation;
  const wearer = vocation ? getHeros().findLast(({ cid }) => cid === vocation) : undefined;
  return wearer && wearer.uid - 1;
}
