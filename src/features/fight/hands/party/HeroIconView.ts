/*
 * Draws one small head: portrait, level, ring, buffs, warning and glow. The owner assigns a hero
 * through `setData` and reports the wait through `curChangeHeroCD`; from then on the controller
 * looks at the unit by itself on a timer. What costs a redraw is remembered and skipped while
 * unchanged. The timer runs from construction until the view is removed.
 */
import { PowerType } from "../../../../battle/unit/PowerType.ts";
import type { Unit } from "../../../../battle/unit/Unit.ts";
import { GG } from "../../../../common/GameGlobal.ts";
import { clock } from "../../../../engine/Clock.ts";
import { clientPlayer } from "../../../../model/player/rootPlayer.ts";
import { CellCtrl } from "../../../../ui/CellCtrl.ts";
import { heroIconUI } from "../../../../ui/resui/Interface/rezirevaro.ts";
import { BuffRow } from "../../../../world/signs/topBar/BuffRow.ts";
import { getHeroActorHeadIconUrl } from "../../../heroes/resourcePaths.ts";
import { Glow } from "./Glow.ts";
import { isGreatSkillReady, shareOf } from "./powers.ts";

const LOOK_MS = 100;
const WARNED_FROM = 0.3;
const VEIL = "#c3b5b5";

/** The ring of a health, each from this share on. */
const healthRings: [share: number, picture: string][] = [
  [0.5, "green"],
  [0.2, "yellow"],
  [Number.MIN_VALUE, "red"],
];

/** The head of a hero who fights beside the steered one. */
export class HeroIconView extends heroIconUI {
  override control = new HeroIconCtrl(this);
}

export class HeroIconCtrl extends CellCtrl<HeroIconView> {
  private uid = 0;
  private unit?: Unit;
  private type = PowerType.HEALTH;
  /**
   * No share is negative, so the first call of `showRing` is sure to draw.
   */
  private ring = -1;
  private _curChangeHeroCD = 0;
  private readonly buffs: BuffRow;
  private readonly glow: Glow;

  constructor(view: HeroIconView) {
    super(view);
    // Its place on the layout takes the finger.
    view.mouseEnabled = false;
    this.buffs = new BuffRow(view.list_buffIcon);
    this.glow = new Glow(view.box_effBox);
    clock.repeat(LOOK_MS, this, this.update);
  }

  /** @param type the power that the ring shows */
  setData(uid: number, unit?: Unit, type = PowerType.HEALTH) {
    if (uid !== this.uid) this.view!.img_icon.skin = getHeroActorHeadIconUrl(uid);
    this.uid = uid;
    this.unit = unit;
    this.type = type;
    this.update();
  }

  private update() {
    const { view, unit } = this;
    if (!view || !unit) return;
    view.lab_level.text = `${clientPlayer()?.hero.getHero(this.uid)?.level ?? 1}级`;
    this.showRing(shareOf(unit, this.type));
    this.buffs.show(unit);
    const health = shareOf(unit, PowerType.HEALTH);
    view.box_containter.gray = health === 0;
    // The fallen get no warning: at 0 the head is grey instead.
    this.warn(health > 0 && health <= WARNED_FROM);
    // A ready skill glows only when the player could switch at once, so the glow waits for the end
    // of the switching wait too.
    this.glow.show(health > 0 && this._curChangeHeroCD === 0 && isGreatSkillReady(unit));
  }

  private showRing(share: number) {
    if (share === this.ring) return;
    this.ring = share;
    const { sp_hpMask: mask, img_hp } = this.view!;
    if (this.type === PowerType.HEALTH) {
      // The first match wins, so the list must run from high to low: 0.5 is green, 0.49 yellow,
      // 0.19 red. A share of 0 is below the smallest positive number and finds no picture.
      const picture = healthRings.find(([from]) => share >= from)?.[1];
      img_hp.skin = picture ? `res/rezirevaro/combat/hp_${picture}.png` : "";
    }
    const radius = mask.width / 2;
    // The slice starts at -90 and grows with the share: 0.25 ends at 0, 0.5 at 90, and a full ring
    // at 270.
    mask.draw.clear().pie(radius, radius, radius, -90, Math.trunc(share * 360) - 90, GG.Setting.COLOR_WHITE);
  }

  private warn(isOn: boolean) {
    const { spr_lowHP_warning, lowHP_warning } = this.view!;
    // Without this check the animation would start again at each look, ten times a second.
    if (isOn === spr_lowHP_warning.visible) return;
    spr_lowHP_warning.visible = isOn;
    if (isOn) lowHP_warning.play(0, true);
    else lowHP_warning.stop();
  }

  /** Milliseconds until the player may lead this hero. */
  set curChangeHeroCD(ms: number) {
    this._curChangeHeroCD = ms;
    const { sp_cdBg, img_clickCD } = this.view!;
    const left = ms / GG.Setting.SWITCH_MAIN_HERO_TIME;
    const radius = img_clickCD.width / 2;
    sp_cdBg.visible = left > 0;
    sp_cdBg.alpha = 0.5;
    // The end stays at 270 and the start moves towards it. A full wait covers -90 to 270, half of
    // it 90 to 270, and at 0 nothing is left and the veil is hidden.
    sp_cdBg.draw.clear().pie(radius, radius, radius, 360 * (1 - left) - 90, 270, VEIL);
  }

  override onViewRemove() {
    // The clock holds on to this controller, and would go on calling `update` after the view is
    // gone.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
