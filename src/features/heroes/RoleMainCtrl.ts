import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Role } from "../../common/names/Role.ts";
import { UI } from "../../common/names/UI.ts";
import { Wing } from "../../common/names/Wing.ts";
import { RV } from "../../common/RV.ts";
import { isNum } from "../../common/StringUtil.ts";
import { fillStage } from "../../engine/Stage.ts";
import type { Hero } from "../../model/hero/Hero.ts";
import type { Item } from "../../model/item/Item.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../ui/CurrencyBarView.ts";
import { redNamed } from "../../ui/red/RedEm.ts";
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
 * Opened with the tab, the place of the hero in the strip, and something in the bag to point at, by itself or by its
 * kind. Each may be missing.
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
    const isBack = !!this.view?.displayed;
    super.onViewReady();
    const [tab, slot, thing] = this.params ?? [];
    const item = isNum(thing) ? clientPlayer()!.item.getItemsWithCid(thing)[0] : thing;
    const { tab_list } = this.view!;
    const index = isNum(tab) ? tab : 0;
    // Whoever comes back, as from the smith, goes on with the hero whom he has chosen.
    const usual = isBack ? undefined : slotWithDot(PAGES[index]?.dot);
    const wanted = (item && slotOfWearer(item)) ?? (isNum(slot) ? slot : usual);
    // The strip follows.
    if (wanted !== undefined) E.event(Evt.UI_HEROSELECT_INDEX, this, [wanted]);
    tab_list.selectHandler = undefined;
    tab_list.selectedIndex = index;
    tab_list.selectHandler = (chosen) => this.onChooseBtn(chosen);
    this.onChooseBtn(index, item);
    this.onRefreshRedPoint();
  }

  private onChooseBtn(index: number, item?: Item) {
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
    if (!known?.isOpen || item) RV.UI.open(page.id, box_uiContainer, [item]);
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

/** Place of the first hero who has something to do on a page, or else on any. */
function slotWithDot(page: string): number | undefined {
  const hasDot = (dot: string) => (hero: Hero) => E.get(Evt.UI_RED_GET_STATE, hero, [redNamed(dot + hero.uid)]);
  const hero = getHeros().find(hasDot(page)) ?? getHeros().find(hasDot("hero_hero"));
  return hero && hero.uid - 1;
}

/** Place of the hero whose vocation the piece is made for. */
function slotOfWearer(equipment: Item): number | undefined {
  const vocation = equipment.getEquipCfg()?.vocation;
  const wearer = vocation ? getHeros().findLast(({ cid }) => cid === vocation) : undefined;
  return wearer && wearer.uid - 1;
}
