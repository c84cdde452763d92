/*
 * Lets the player look through the vocations and create a hero of the chosen one. onViewReady
 * sorts the ids into offered and announced and picks the first tab; from then on choose stores the
 * new index and plays the out animation, whose end calls show to fill in the next vocation. The
 * button sends createHero for the same index, and the screen closes when the hero is granted.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { VocationNewUI } from "../../../ui/resui/Interface/vocation.ts";
import { getHeroSkinSpineUrlBySkinId } from "../../../world/look/skinUrls.ts";
import { playToEnd } from "../../../world/objects/playToEnd.ts";
import { checkExperPointCanDraw, finishExperiencedPoint, getCurExperPointLv } from "../../quests/log/track.ts";
import { Figure } from "../Figure.ts";
import { getHeros } from "../heroes.ts";

/** Behind the plain blows. */
const FIRST_SKILL = 1;

/**
 * A vocation is taken as soon as one of the player's heroes has it as his cid.
 */
const isAboard = (vocation: number) => getHeros().some(({ cid }) => cid === vocation);

export class VocationSelectView extends VocationNewUI {}

/** Lets the player choose who joins his heroes. */
@BaseUiCtrl.bindView(VocationSelectView, UI.UICtrlEnum.VocationSelectCtrl)
export class VocationSelectCtrl extends BaseUiCtrl<VocationSelectView> {
  /** Those who may come, and those of whom one only hears. */
  private offered: number[] = [];
  /**
   * These follow the offered ones in the tabs, so an index of offered.length or more belongs to
   * them.
   */
  private announced: number[] = [];
  /**
   * An index into `offered` and the tabs, not a vocation's id.
   */
  private chosen = 0;
  private figure!: Figure;

  constructor() {
    super();
    this.addUrl("resui/Interface/vocation/VocationNew.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    this.figure = new Figure(view.img_container);
    view.list_bg.blendMode = "add";
    view.btn_back.on("click", () => RV.UI.close(VocationSelectCtrl));
    view.btn_selectVocation.on("click", () => void this.createHero());
    // The new vocation is filled in only after the old one has played its way out.
    view.out.on("complete", this.show, this);
  }

  override onViewReady() {
    super.onViewReady();
    const ids = GG.Setting.HeroVocationJsonId;
    this.offered = ids.filter((id) => DBC.heroVocation.get(id)?.canCreate);
    this.announced = ids.filter((id) => !this.offered.includes(id));
    const { tab_vocation: tab } = this.view!;
    // The tabs follow this joined order: with 1 and 2 offered and 3 announced, the third tab gets
    // the icon of vocation 3. An id without a tab is passed over.
    for (const [i, vocation] of [...this.offered, ...this.announced].entries()) {
      const icon = tab.items[i]?.childByName<Image>("img_icon");
      if (icon) icon.skin = `${ResourceMgr.RES_ICON_PATH}vocation/${DBC.heroAdvance.need(1).icon[vocation - 1]}.png`;
    }
    // Whoever can still come is looked at first
    this.chosen = Math.max(
      0,
      this.offered.findIndex((vocation) => !isAboard(vocation)),
    );
    // Taken off while the index is set from code, so that choose hears only what comes afterwards.
    // When everyone offered is aboard, findIndex gives -1 and the maximum makes it the first tab.
    tab.selectHandler = undefined;
    tab.selectedIndex = this.chosen;
    tab.selectHandler = (index) => this.choose(index);
    this.show();
  }

  private choose(index: number) {
    // Also stops the call that setting the tab back, a few lines below, may bring about.
    if (index === this.chosen) return;
    if (index >= this.offered.length) {
      this.view!.tab_vocation.selectedIndex = this.chosen;
      return tellRefusal("vocation_not_develop");
    }
    this.chosen = index;
    this.view!.out.play();
  }

  private show() {
    const view = this.view!;
    for (const [i, tab] of view.tab_vocation.items.entries()) {
      tab.alpha = i === this.chosen ? 1 : 0.6;
      // The length is checked first, so isAboard isn't asked about an index outside the offered
      // ones.
      tab.gray = i >= this.offered.length || isAboard(this.offered[i]);
    }
    const vocation = this.offered[this.chosen] ?? 0;
    view.btn_selectVocation.disabled = isAboard(vocation);
    view.btn_selectVocation.label = isAboard(vocation) ? "已经在船上" : "选择职业";
    const row = DBC.heroVocation.get(vocation);
    // With nothing offered, or an id without a row, the pictures and the text stay as they were.
    if (!row) return;
    view.In.play();
    view.img_lihui.skin = `${ResourceMgr.RES_HERO_PIC_PATH}${row.pic}.png`;
    view.img_vocation.skin = `res/character/new/${row.namePic}.png`;
    view.lab_desc.text = row.description;
    void this.showSkill(row.skin, row.skills[FIRST_SKILL]);
  }

  /** He shows what he can do, and then waits. */
  private async showSkill(skin: number, skill: number) {
    // The figure starts idle, and only then is the skill's first action looked up. Without a
    // figure or an action nothing more is played.
    const figure = await this.figure.show(getHeroSkinSpineUrlBySkinId(skin, HeroSexEnum.None), { animation: "idle" });
    const [blow] = DB.SkillClientJson.get(skill)?.action ?? [];
    // The idle loop resumes only when playToEnd reports success.
    if (figure && blow && (await playToEnd(figure, blow))) figure.play("idle", true);
  }

  @oneAtATime
  private async createHero() {
    const vocation = this.offered[this.chosen];
    if (vocation === undefined) return;
    // Checked here as well as on the button, since the heroes may have changed after show last set
    // it.
    if (isAboard(vocation)) return tellRefusal("no_choose_same_vocation");
    // Where the vocation's row has a sex, the hero is created male; otherwise he gets None.
    const sex = DBC.heroVocation.need(vocation).sex ? HeroSexEnum.Male : HeroSexEnum.None;
    const asked = await ask(NetMgr.inst.rpc.hero.createHero(vocation, sex));
    if (!asked) return;
    RedRefreshMgr.inst.init();
    RV.UI.close(VocationSelectCtrl);
    // The screen is already closed by now, so a slow answer to this second request doesn't hold it
    // open.
    if (checkExperPointCanDraw()) await finishExperiencedPoint(getCurExperPointLv());
  }
}
