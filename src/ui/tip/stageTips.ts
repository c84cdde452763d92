/*
 * Moves notices, gear names and unit numbers across the screen and takes them away at the end. The
 * base class calls tweenEff and then setContent; the middle notice turns this round, because its
 * place depends on the measured text. Notices and gear names run through the three phases of
 * slide, which lets the next tip come after the first phase. The unit number runs tweens of its
 * own and lets the next one come at once.
 */
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { random } from "../../common/random.ts";
import { clock } from "../../engine/Clock.ts";
import type { HtmlText } from "../../engine/controls/HtmlText.ts";
import type { View } from "../../engine/controls/View.ts";
import { ease } from "../../engine/ease.ts";
import { stage } from "../../engine/Stage.ts";
import { tween } from "../../engine/Tween.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import { FightInfoTipUI, TipEquipInfoUI, TipUI } from "../resui/Interface/tip.ts";
import { FloatingTipCtrl } from "./FloatingTipCtrl.ts";

/**
 * Where a phase ends. What is left out stays as the phase before left it.
 */
type Place = { x?: number; y?: number; alpha?: number };

/** Moves a tip through three phases and takes it away. The next one may come after the first. */
function slide(view: View, phases: readonly [place: Place, ms: number][], popNext: () => void) {
  // With three phases, run(0) starts the first, run(1) calls popNext and starts the second, run(2)
  // starts the third and run(3) removes the view. So popNext is called once in a full run.
  const run = (at: number) => {
    if (at === 1) popNext();
    if (at === phases.length) view.removeFromParent();
    else tween(view, phases[at][0], phases[at][1], { done: () => run(at + 1) });
  };
  run(0);
}

/** How far the band behind a notice reaches beyond its text. */
const BAND = { x: 22, y: 1 };

export class TipView extends TipUI {
  setContent(content: string) {
    const { html_rich, img_band } = this;
    html_rich.innerHTML = content;
    // The text must be set before it is measured here. A text of 200 by 30 gets a band of 244 by
    // 32 that begins at (-22, -1).
    img_band.pos(-BAND.x, -BAND.y).size(html_rich.contentWidth + 2 * BAND.x, html_rich.contentHeight + 2 * BAND.y);
  }
}

const TOP = 99999;

/** Pixels that a notice rises in a millisecond. */
const RISE = 0.13;

/** A notice in the middle of the screen. */
@BaseUiCtrl.bindView(TipView, UI.UICtrlEnum.MiddleTipCtrl)
export class MiddleTipCtrl extends FloatingTipCtrl<TipView> {
  constructor() {
    super("Tip");
  }

  /**
   * Style, text, movement, in this order: the style decides how large the text gets, and tweenEff
   * centres the view by that width. In the base order a reused view would be centred by its last
   * text.
   */
  override onViewDisplay() {
    const view = this.view!;
    view.zIndex = TOP;
    const style: Partial<HtmlText["style"]> = {
      color: GG.Setting.COLOR_WHITE,
      fontSize: 28,
      leading: 15,
      width: stage.width,
      stroke: 2,
      strokeColor: "#000000",
      align: "left",
    };
    Object.assign(view.html_rich.style, style);
    this.setContent();
    this.tweenEff();
  }

  protected override setContent() {
    this.view!.setContent(this.content);
  }

  protected tweenEff() {
    const view = this.view!;
    const { height, width } = stage;
    view.pos((width - view.html_rich.contentWidth) / 2, height * 0.5);
    slide(
      view,
      [
        [{ y: height * 0.47 }, 180],
        [{ y: height * 0.32 }, 800],
        [{ y: height * 0.3, alpha: 0 }, 320],
      ],
      () => this.makeRoom(),
    );
  }

  /** The next one comes from below, when this one is out of its way. */
  private makeRoom() {
    // Measures how far the lower edge still reaches below the line where the next notice begins.
    // On a stage 1000 high this one is at 470 by now; a band of 52 leaves 22 pixels, about 169 ms.
    // A low band gives a negative rest and no wait. If the tip is removed sooner, its timer is
    // cleared and TipMgr starts the next one on the removal.
    const { y, img_band } = this.view!;
    const rest = y + img_band.height - stage.height * 0.5;
    clock.once(Math.max(0, rest / RISE), this, this.popNextTip);
  }
}

/** A notice at the lower left. */
@BaseUiCtrl.bindView(TipView, UI.UICtrlEnum.LeftBottomTipCtrl)
export class LeftBottomTipCtrl extends FloatingTipCtrl<TipView> {
  constructor() {
    // The same scene as the middle notice, but a pool of its own, since pools go by class name.
    super("Tip");
  }

  protected override setContent() {
    this.view!.setContent(this.content);
  }

  protected tweenEff() {
    const { height, width } = stage;
    this.view!.pos(width * 0.26, height * 0.8);
    slide(
      this.view!,
      [
        [{ x: width * 0.2, y: height * 0.75 }, 150],
        [{ y: height * 0.57 }, 800],
        [{ y: height * 0.55, alpha: 0 }, 320],
      ],
      () => this.popNextTip(),
    );
  }
}

export class TipEquipInfoView extends TipEquipInfoUI {}

const LEAST_BAND = 520;

/** Names a piece of rare gear that was picked up. */
@BaseUiCtrl.bindView(TipEquipInfoView, UI.UICtrlEnum.TipEquipInfoCtrl)
export class TipEquipInfoCtrl extends FloatingTipCtrl<TipEquipInfoView> {
  constructor() {
    super("TipEquipInfo");
  }

  protected override setContent() {
    const [icon, color] = this.param!;
    const view = this.view!;
    const { img_bg, img_icon, lab_content } = view;
    Object.assign(lab_content, { text: this.content, color });
    img_icon.skin = icon;
    // The icon's distance from the left edge is repeated as the margin on the right. With the icon
    // at 20, the label at 90 and a text of 500 the band is 610 wide; a text of 300 would need 410
    // and gets 520.
    view.width = img_bg.width = Math.max(LEAST_BAND, lab_content.x + lab_content.width + img_icon.x);
  }

  protected tweenEff() {
    const view = this.view!;
    // The width is set only afterwards, in setContent. Anchored at its middle, the tip stays
    // centred whatever width it gets.
    view.anchorX = 0.5;
    view.pos(stage.width * 0.5, 300);
    // The second phase goes to where the first one ended, so it just holds the tip still for a
    // second.
    slide(
      view,
      [
        [{ y: 200 }, 400],
        [{ y: 200 }, 1000],
        [{ y: 100, alpha: 0 }, 300],
      ],
      () => this.popNextTip(),
    );
  }
}

/** How long a number takes to its size before it rises. */
const SETTLE_MS = 200;

export class FightInfoView extends FightInfoTipUI {}

/** A number that bursts out of a unit. */
@BaseUiCtrl.bindView(FightInfoView, UI.UICtrlEnum.UnitTopTipCtrl)
export class UnitTopTipCtrl extends FloatingTipCtrl<FightInfoView> {
  constructor() {
    super("FightInfoTip");
  }

  protected tweenEff() {
    const view = this.view!;
    const rise = GG.Setting.FONTCLIP_DAMAGE__OFFSETY;
    // Chance alone picks the critical look, for about one number in five; nothing in the request
    // decides it.
    const isCritical = random() < 0.2;
    const clip = isCritical ? view.fontClip_crit : view.fontClip_normal;
    // All three are set each time, because a reused view keeps what its last showing left visible.
    for (const each of [view.fontClip_normal, view.fontClip_crit, view.fontClip_heal]) each.visible = each === clip;
    clip.value = this.content;
    const x = -view.width / 2 + random() * 40 - 20;
    view.pos(x, -this.startY);
    this.popNextTip();

    clip.scale.set(isCritical ? 3 : 2.7);
    const size = isCritical ? 1.2 : 1;
    tween(clip, { scaleX: size, scaleY: size }, SETTLE_MS, { ease: ease.quadOut });
    // Between 45 and 90 degrees, so a critical number drifts aside by at most its rise. With a
    // rise of 80 and a draw of 0.5 the angle is 67.5 degrees and the drift about 33, to either
    // side.
    const angle = ((1 + random()) * Math.PI) / 4;
    const aside = isCritical ? (random() < 0.5 ? -1 : 1) * (rise / Math.tan(angle)) : 0;
    const move = isCritical ? ease.cubicOut : ease.quadOut;
    tween(view, { x: x + aside, y: -this.startY - rise }, 1000, { delay: SETTLE_MS, ease: move });
    // The fade ends after 200 + 300 + 500 = 1000 ms, while the movement would last until 1200 ms.
    // The removal comes first, and onPoolAdd stops what is left.
    tween(view, { alpha: 0 }, 500, { delay: SETTLE_MS + 300, ease: ease.quadOut, done: () => view.removeFromParent() });
  }
}
