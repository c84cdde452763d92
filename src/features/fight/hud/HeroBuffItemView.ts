import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Role } from "../../../common/names/Role.ts";
import { DB, Lang } from "../../../config/DB.ts";
import { registerClass } from "../../../engine/ClassRegistry.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Node } from "../../../engine/Node.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { HeroBuffItemUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { getHeroActorHeadIconUrl } from "../../heroes/resourcePaths.ts";
import { HandCtrlMgr } from "../hands/HandCtrlMgr.ts";

const ICONS = "dynamic/datas/icon/buff/";
const RINGS = "res/rezirevaro/combat/hp_";
/** After another hero has taken the place, a tap has to wait so long. */
const SWITCH_MS = 5000;
const VEIL = 0.3;

/** The steered hero's portrait has room for more buffs. */
export enum BuffItemStyle {
  other = 0,
  main = 1,
}

export interface PortrayedHero {
  readonly uid: number;
  readonly curHp: number;
  /** Milliseconds left, in the order in which the buffs came. The portrait counts them down. */
  readonly buffIds: Map<number, number>;
}

function ringOf(share: number): string {
  if (share <= 0) return "";
  const colour = share >= 0.7 ? "green" : share >= 0.3 ? "yellow" : "red";
  return `${RINGS}${colour}.png`;
}

/** Draws a sector that begins at the top and goes round with the clock. */
function drawShare(place: Node, share: number, color = GG.Setting.COLOR_WHITE) {
  const radius = place.width / 2;
  place.draw.clear();
  if (share > 0) place.draw.pie(radius, radius, radius, -90, Math.trunc(share * 360) - 90, color);
}

export class HeroBuffItemCtrl extends CellCtrl<HeroBuffItemView> {
  heroData?: PortrayedHero = undefined;
  private cells: readonly Node[] = [];
  /** Milliseconds until a tap may lead this hero. */
  private switchLeft = 0;

  constructor(view: HeroBuffItemView) {
    super(view);
    view.on("click", this.onHeroClickHandler, this);
    this.hear(Role.Evt.HERO_LEVEL_UP_UPDATE, (_kind, uid) => {
      if (uid === this.heroData?.uid) this.showLevel();
    });
  }

  initUI(style: BuffItemStyle) {
    const { img_mainBuffStyle, img_otherBuffStyle } = this.view!;
    this.cells = (style === BuffItemStyle.main ? img_mainBuffStyle : img_otherBuffStyle).children as Node[];
  }

  setData(hero: PortrayedHero) {
    if (this.heroData && this.heroData.uid !== hero.uid) this.switchLeft = SWITCH_MS;
    this.heroData = hero;
    this.view!.img_icon.skin = getHeroActorHeadIconUrl(hero.uid);
    this.showLevel();
    clock.everyFrame(this, this.update);
  }

  private showLevel() {
    this.view!.lab_level.text = `Lv.${clientPlayer()?.hero.getHero(this.heroData!.uid)?.level ?? 1}`;
  }

  setHeroHpPro(health: number, most: number) {
    const { img_hp, sp_hpMask, box_containter } = this.view!;
    const share = health / (most || 1);
    img_hp.skin = ringOf(share);
    box_containter.gray = share === 0;
    drawShare(sp_hpMask, share);
  }

  private update() {
    this.countBuffs();
    if (this.switchLeft === 0) return;
    this.switchLeft = Math.max(0, this.switchLeft - clock.delta);
    const { sp_cdBg } = this.view!;
    sp_cdBg.visible = this.switchLeft > 0;
    sp_cdBg.alpha = VEIL;
    drawShare(sp_cdBg, this.switchLeft / SWITCH_MS, GG.Setting.COLOR_ENERGY);
  }

  /** The oldest stands last. Whoever finds no place waits, and so does his time. */
  private countBuffs() {
    const { buffIds } = this.heroData!;
    const shown = [...buffIds].slice(0, this.cells.length);
    for (const [i, cell] of this.cells.entries()) cell.visible = i < shown.length;
    for (const [i, [id, time]] of shown.entries()) {
      const left = time - clock.delta;
      const cell = this.cells[shown.length - 1 - i];
      if (left > 0) buffIds.set(id, left);
      else buffIds.delete(id);
      const { buffIcon, buffTime } = DB.BuffJson.get(id)!;
      cell.childByName<Image>("img_buff")!.skin = `${ICONS}${buffIcon}.png`;
      drawShare(cell.childByName("img_duration")!.childByName("sp_mask")!, left / (buffTime || 1));
    }
  }

  private onHeroClickHandler() {
    const { heroData } = this;
    if (!heroData || heroData.curHp <= 0) return;
    if (this.switchLeft > 0) E.eventParam(Evt.TIP_NOTICE, this, Lang("click_frequently"));
    else HandCtrlMgr.inst.setHandlerHeroIndex(heroData.uid);
  }

  override onViewRemove() {
    clock.clearAll(this);
    super.onViewRemove();
  }
}

/** A hero of the fight with his health and his buffs. Its `control` takes a style and then a hero. */
export class HeroBuffItemView extends HeroBuffItemUI {
  override control = new HeroBuffItemCtrl(this);
}

registerClass("game/interface/rezirevaro/view/HeroBuffItemView.ts", HeroBuffItemView);
