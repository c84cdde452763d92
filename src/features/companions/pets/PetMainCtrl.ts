/*
 * Shows the pets the player owns as a sortable list beside a detailed panel for the selected one,
 * and sends the requests that make it fight, rest or eat. The selected uid is the shared state:
 * the figure, stats, skills and requests are all derived from it. Changes of selection or of the
 * food chooser pass through showFood, which stops the feeding and redraws the panel. After a
 * request the red dots are renewed first, and the view is touched only if the screen is still
 * ready.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Equip } from "../../../common/names/Equip.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { StatModType } from "../../../config/StatModType.ts";
import { StatType } from "../../../config/StatType.ts";
import type { HtmlText } from "../../../engine/controls/HtmlText.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { ProgressBar } from "../../../engine/controls/ProgressBar.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Pet } from "../../../model/companions/Pet.ts";
import { EquipPos } from "../../../model/equip/EquipPos.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import type { Item } from "../../../model/item/Item.ts";
import { sortByScore } from "../../../model/util/sortByScore.ts";
import { getPetSkillData } from "../../../modes/link/unitSkills.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { Nothing, wayTo } from "../../../ui/Nothing.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { showDot } from "../../../ui/red/showDot.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { PetMainUI } from "../../../ui/resui/Interface/pet.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../../world/actor/slots.ts";
import { current } from "../../../world/current.ts";
import { getHeroSkinSpineUrlBySkinId } from "../../../world/look/skinUrls.ts";
import { inColor } from "../../gear/panels/blocks/lines.ts";
import { tellStrength } from "../../gear/strengthen/tellStrength.ts";
import { Figure } from "../../heroes/Figure.ts";
import { getHeros } from "../../heroes/heroes.ts";
import { Feeding } from "./Feeding.ts";
import { getPetAttr, getPetBattlePower } from "./petStats.ts";

const { UICtrlEnum } = UI;
const { Em } = UI.Icon;

/** By the entries of the box that sorts. */
const SCORES: ((pet: Pet) => number)[] = [
  ({ cid }) => DBC.item.get(cid)?.quality ?? 0,
  getPetBattlePower,
  ({ level }) => level,
];
/**
 * One line of the stat list each, in this order. A stat the pet doesn't have is shown with 0.
 */
const SHOWN_STATS = [StatType.ATK, StatType.DEF, StatType.HEALTH_MAX];
/** Of how tall a pet is in the world. */
const FIGURE_SCALE = 2.6;
/** Where the first pet comes from. */
const ADVENTURES = 50;

export class PetMainView extends PetMainUI {}

/** The player's pets: who goes along into fights, and who is fed. */
@BaseUiCtrl.bindView(PetMainView, UICtrlEnum.PetMainCtrl)
export class PetMainCtrl extends BaseUiCtrl<PetMainView> {
  /**
   * The uids in the order of the list. Cells and clicks turn their index into a uid through this
   * array, so it must change together with list_bag.array.
   */
  private uids: number[] = [];
  /**
   * The uid of the pet on the panel, or 0 if the player has none.
   */
  private selected = 0;
  private figure!: Figure;
  private feeding!: Feeding;
  private nothing!: Nothing;

  constructor() {
    super();
    this.addUrl("resui/Interface/pet/PetMain.json");
    this.addUrl("resui/Common/CurrencyBar.json");
  }

  private get pets() {
    return NetMgr.inst.player.pet;
  }
  /**
   * Looked up anew at each use, so it follows the selection. It is undefined while there is no pet
   * to select, and callers have to allow for that.
   */
  private get pet(): Pet | undefined {
    return this.pets.pets[this.selected];
  }
  /** The one it strikes with, and the one that it learns. */
  private get skills(): number[] {
    // The order is that of the two skill cells: the click handlers and showSkills both go by
    // position. Without a pet or its row the list is empty.
    const cfg = this.pet?.getCfg();
    return cfg ? [cfg.natkSkillID, cfg.skills[0]] : [];
  }

  override create() {
    super.create();
    const view = this.view!;
    view.box_currency.addChild(new CurrencyBarView());
    this.figure = new Figure(view.img_petSpineContainer);
    this.nothing = new Nothing(view.img_msgBg);
    const place = { list: view.list_foodList, sky: view.box_flyFood, pet: view.img_petSpineContainer };
    // Feeding decides when a food is given and calls back here; eat answers whether it was used
    // and the screen is still there to go on.
    this.feeding = new Feeding(place, (food) => this.eat(food));
    view.list_bag.renderHandler = (cell: Node, index) => this.showCell(cell, this.uids[index]);
    view.list_bag.pointerHandler = (touch, index) => touch.type === "click" && this.select(this.uids[index]);
    view.list_petAttr.renderHandler = (cell: Node, index) => {
      // The entries are finished HTML lines made by showStats, so the cell only has to take them
      // over.
      cell.childByName<HtmlText>("htmlDiv_attr")!.innerHTML = view.list_petAttr.array[index];
    };
    view.com_sort.selectHandler = () => this.showList();
    view.btn_petFightState.on("click", this.callOrRest, this);
    view.btn_petLvUp.on("click", () => this.showFood(true));
    view.btn_closeFoodChooseUI.on("click", () => this.showFood(false));
    for (const button of [view.btn_back, view.btn_home]) button.on("click", this.leave, this);
    // The place is 0 or 1. The skill is read when the icon is clicked, not now, so the tip fits
    // whichever pet is selected by then.
    for (const [place, { icon }] of [view.skillCell_skill0, view.skillCell_skill1].entries()) {
      icon.control.isShowTip = false;
      icon.mouseEnabled = true;
      icon.on("click", () => openScreen(UICtrlEnum.SkillTipCtrl, [icon, this.skills[place], 1]));
    }
  }

  override onViewReady() {
    super.onViewReady();
    const { pets, usePet } = this.pets;
    // The pet that fights comes first, otherwise the first key. Integer keys are listed in
    // ascending order, so with no fighter and the pets 9 and 4, pet 4 is selected.
    this.selected = usePet || Number(Object.keys(pets)[0] ?? 0);
    // This also draws the panel through showPet, so the selection must be set before it.
    this.showFood(false);
    this.showList();
    this.showFigure();
    showDot(this.view!.btn_petLvUp, "main_pets");
  }

  // ---- the list

  private showList() {
    const { list_bag, com_sort } = this.view!;
    const { pets } = this.pets;
    const score = SCORES[com_sort.selectedIndex];
    const uids = Object.keys(pets).map(Number);
    // If the sorting box has no score for its index, the uids keep the ascending order of the
    // keys.
    this.uids = score ? sortByScore(uids, (uid) => score(pets[uid])) : uids;
    list_bag.array = this.uids;
  }

  private showCell(cell: Node, uid: number) {
    const pet = this.pets.pets[uid];
    const { control } = cell.childByName<IconBigView>("icon_itemPet")!;
    control.isShowTip = false;
    control.setData(Em.Item, pet.cid);
    control.setName("");
    control.setSelect(uid === this.selected);
    cell.childByName<Label>("label_petLv")!.text = pet.level + Lang("level");
    cell.childByName("img_fightState")!.visible = uid === this.pets.usePet;
    cell.childByName<Label>("lab_bp")!.text = `${Lang("fight_score")}：${getPetBattlePower(pet)}`;
  }

  private select(uid: number) {
    // The selection stays put while a feeding is busy, since eat sends the selected uid along with
    // the food.
    if (uid === this.selected || this.feeding.isBusy) return;
    this.selected = uid;
    // Stops the feeding, hides the chooser and redraws the panel for the new pet. The list is only
    // refreshed afterwards, as its order doesn't depend on the selection.
    this.showFood(false);
    this.view!.list_bag.refresh();
    this.showFigure();
  }

  // ---- the pet

  private showFigure() {
    const { skin = 0, scale = 1 } = this.pet?.getCfg() ?? {};
    const url = skin ? getHeroSkinSpineUrlBySkinId(skin, HeroSexEnum.None) : "";
    // The factor comes on top of the pet's own scale: 0.5 in its row gives 0.5 × 2.6 = 1.3, and a
    // missing scale counts as 1.
    void this.figure.show(url, { animation: "idle", scale: scale * FIGURE_SCALE });
  }

  private showPet() {
    const view = this.view!;
    const { pet } = this;
    // The message gives way to the food chooser. Its visibility is read here, so showFood has to
    // set it before calling this.
    view.img_msg.visible = !!pet && !view.img_chosFoodContainer.visible;
    view.box_msg.visible = view.box_fightForce.visible = !!pet;
    if (pet) this.nothing.show();
    else this.nothing.show("还没有精灵。多去历练，小灯灵会自己找上门来。", wayTo("前往历练", ADVENTURES));
    // Both sides are 0 if the player has no pet and none fights, so the pet itself is checked
    // first; otherwise the fighting mark would show for nobody.
    const isFighting = !!pet && this.selected === this.pets.usePet;
    view.img_fightState.visible = isFighting;
    if (!pet) return;
    const item = DBC.item.need(pet.cid);
    view.lab_petName.text = item.name;
    view.fontClip_petBp.value = getPetBattlePower(pet);
    view.lab_quality.text = Lang(`quality_${item.quality}`);
    view.img_qualityBg.skin = `res/equip/img_quality${item.quality}.png`;
    view.btn_petFightState.label = Lang(isFighting ? "have_rest" : "go_fight");
    this.showLevel(pet, view.lab_petLv, view.pregressBar_petLv, view.lab_expCur, view.lab_expTotal);
    // Zero needed experience means the last level, by the same test with which eat refuses food.
    view.btn_petLvUp.disabled = pet.levelUpNeedExp() === 0;
    this.showStats(pet);
    this.showSkills(pet);
  }

  private showLevel({ level, exp }: Pet, caption: Label, bar: ProgressBar, now: Label, total: Label) {
    // A level without a row, or whose row asks for no experience, counts as the last: the bar is
    // full, the current value is blank and the total says so. Otherwise 30 of 120 fills the bar to
    // 0.25 and writes 30 and /120. The zero case also avoids a division by 0.
    const needed = DBC.petLevel.get(level)?.exp ?? 0;
    caption.text = level + Lang("level");
    bar.value = needed ? exp / needed : 1;
    now.text = needed ? String(exp) : "";
    total.text = needed ? `/${needed}` : Lang("max_level");
  }

  private showStats(pet: Pet) {
    const { COLOR_GREEN, COLOR_WHITE } = GG.Setting;
    const stats = getPetAttr(pet);
    this.view!.list_petAttr.array = SHOWN_STATS.map((type) => {
      // The stats come from getPetAttr and are already rounded down; AttributeMgr turns them into
      // a name and a value to show.
      const { name, value } = AttributeMgr.getAttrData(type, StatModType.BaseValue, stats[type] ?? 0);
      return `${inColor(COLOR_WHITE, name)}${"&nbsp;".repeat(5)}${inColor(COLOR_GREEN, value)}`;
    });
  }

  private showSkills(pet: Pet) {
    const { skillCell_skill0, skillCell_skill1 } = this.view!;
    const [basic, special] = this.skills;
    // The first skill opens at 0 and so doesn't show the hint. The second shows it below
    // skillOpen: if that is 10, a pet of level 9 has the hint and one of level 10 doesn't.
    for (const [{ icon, lab_state }, skill, opensAt] of [
      [skillCell_skill0, basic, 0],
      [skillCell_skill1, special, pet.getCfg()!.skillOpen],
    ] as const) {
      icon.control.setData(Em.Skill, skill);
      icon.control.setName(DBC.skillClient.get(skill)?.name, GG.Setting.COLOR_GREEN);
      lab_state.text = pet.level < opensAt ? Lang("enough_level_activate", opensAt) : "";
    }
  }

  /**
   * Works as a switch: if the shown pet already fights, 0 is sent and it rests; otherwise its own
   * uid is sent and it goes to fight. A refused request changes nothing here.
   */
  @oneAtATime
  private async callOrRest() {
    const asked = await ask(NetMgr.inst.rpc.pet.setPet(this.selected === this.pets.usePet ? 0 : this.selected));
    if (!asked) return;
    tellStrength();
    RedRefreshMgr.inst.pet();
    // Whoever fights beside the hero or walks with him outside changes, too.
    current.world?.mode?.battleShared?.renewPet();
    // Reported for the pet's place on the first hero of the list, so at least one hero has to
    // exist.
    E.event(Equip.Evt.EQUIP_PUTON_S2C_REQUEST, this, [EquipPos.Pet, getHeros()[0].uid]);
    // The screen may have been closed while the request was under way. What stands above concerns
    // the whole game and happens anyway; what follows needs the view.
    if (!this.uiReady) return;
    this.showPet();
    this.showList();
  }

  // ---- food

  private showFood(shown: boolean) {
    const view = this.view!;
    this.feeding.stop();
    // Must be set before showPet, which reads it to decide whether the message is visible.
    view.img_chosFoodContainer.visible = shown;
    this.showPet();
    if (shown) this.refreshFood();
  }

  private refreshFood() {
    const view = this.view!;
    const { pet } = this;
    if (!pet) return;
    const { lab_chosFoodPetLv, progressBar_chosFoodPetExp, lab_cueExpPre, lab_totalExpPre } = view;
    // The chooser has its own level and experience labels, filled by the same method as those of
    // the panel, so both agree after each meal.
    this.showLevel(pet, lab_chosFoodPetLv, progressBar_chosFoodPetExp, lab_cueExpPre, lab_totalExpPre);
    this.feeding.show();
  }

  /** At its last level the pet isn't hungry. */
  private async eat(food: Item): Promise<boolean> {
    const { pet } = this;
    if (!pet) return false;
    // Checked before the request, so no food is spent on a pet that can't grow.
    if (pet.levelUpNeedExp() === 0) {
      tellRefusal("level_full");
      return false;
    }
    // Kept to notice a rise in level. The comparisons below read the level from the same pet
    // object again, so they rely on the answer having updated that object.
    const { level } = pet;
    if (!(await ask(NetMgr.inst.rpc.item.useItem(food.uid, 1, this.selected)))) return false;
    RedRefreshMgr.inst.pet();
    if (pet.level !== level) {
      // The skills in the fight and the strength message don't depend on this screen, so they come
      // before the check that it is still open.
      this.upPetunitSkillInfos(pet);
      tellStrength();
    }
    // The food has been used, yet the answer is false, as there is no screen left to go on feeding
    // in.
    if (!this.uiReady) return false;
    if (pet.level !== level) {
      const { x, y, parent } = this.view!.img_petSpineContainer;
      // The effect is put beside the figure's container, under the same parent and at the same
      // position, not inside it.
      this.playEffect(parent as Node, ResourceMgr.RES_HERO_LVUP_NEW, x, y);
      // Level and fight score stand in the cells, so they are redrawn. The order stays as it was,
      // since only showList sorts.
      this.view!.list_bag.refresh();
    }
    this.showPet();
    this.refreshFood();
    return true;
  }

  /** Where it fights, it uses what it has learnt. */
  private upPetunitSkillInfos(pet: Pet) {
    // The actor is found by its type and the pet's cid. Without a world, or with the pet not in
    // it, nothing happens.
    const actor = current.world?.actors.find(({ type, typeID }) => type === ActorType.Pet && typeID === pet.cid);
    actor?.getComp(BattleUnitSlot)?.unit?.renewSkills(getPetSkillData(pet));
  }

  private leave() {
    this.playUIBackAni();
    E.event(Evt.UI_TIP_SHOW, this);
    E.event(Evt.UI_NEW_TIP_SHOW, this);
  }

  override onViewRemove() {
    // Feeding works on nodes of this view, so it is stopped before the view is removed.
    this.feeding.stop();
    super.onViewRemove();
  }
}
