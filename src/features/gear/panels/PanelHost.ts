import { E } from "../../../common/E.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Box } from "../../../engine/controls/Box.ts";
import type { View } from "../../../engine/controls/View.ts";
import { ease } from "../../../engine/ease.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { tween } from "../../../engine/Tween.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { TipNodeUI } from "../../../ui/resui/Common/Tip.ts";
import { uiServices } from "../../../ui/services.ts";
import type { TipEm } from "../../../ui/tip/TipEm.ts";
import type { Panel, PanelButton } from "./panel.ts";
import { builders } from "./panel.ts";
import { discard, fillSheet } from "./sheet.ts";
import { TipBtnView } from "./TipBtnCtrl.ts";

const LEFT = 1;
const GROW_MS = 300;
const GROWS_FROM = 0.8;
/** Under the column of buttons. */
const MARGIN_BELOW = 24;
/** In a container panels lie above the popups that share it. */
const ABOVE_POPUPS = 10;

export interface PanelHostView extends View {
  tip0: TipNodeUI;
  tip1: TipNodeUI;
  btns: Box;
}

/**
 * Shows panels as tall sheets at one side of the screen: one or two side by side, and a column of buttons.
 *
 * The first sheet is panel 0, the one beside it panel 1. Each can be replaced by itself.
 */
export abstract class PanelHost<V extends PanelHostView> extends BaseUiCtrl<V> {
  protected panels: [first?: Panel, second?: Panel] = [];
  /** 1 is the left side of the screen. */
  private side = LEFT;
  /** What has to be laid out once the view is there. */
  private readonly changed = new Set<0 | 1>();

  constructor(
    private readonly closeEvent: string,
    scene: string,
  ) {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl(scene);
  }

  /** The panel whose buttons stand in the column. */
  protected abstract get buttonsOf(): 0 | 1 | undefined;

  /** Shows what the kind makes of the arguments, from panel 0 on. Anything that isn't a kind closes the panels. */
  protected show(kind?: unknown, args?: unknown[], side = LEFT, parent?: Node) {
    const build = builders[kind as TipEm];
    if (!build) return this.close();
    const made = build(...(args ?? []));
    if (!Array.isArray(made)) return;
    // What stood beside the old panel doesn't follow it to the other side.
    if (side !== this.side) this.replace(1, undefined);
    this.bring(made, 0, side, parent);
  }

  /** Shows the first thing that the kind makes in panel 1. Anything that isn't a kind takes that panel away. */
  protected showSecond(kind?: unknown, args?: unknown[], side = LEFT, parent?: Node) {
    const build = builders[kind as TipEm];
    if (!build) return this.hideSecond();
    const made = build(...(args ?? []));
    if (Array.isArray(made)) this.bring(made.slice(0, 1), 1, side, parent);
  }

  private bring(made: Panel[], first: 0 | 1, side: number, parent?: Node) {
    if (made.length === 0) return;
    this.side = side;
    for (const [i, panel] of made.entries()) this.replace((first + i) as 0 | 1, panel);
    if (this.isOpen) {
      if (this.uiReady) this.arrange(false);
      return;
    }
    RV.UI.open(this.constructor as new () => this, parent);
  }

  private replace(place: 0 | 1, panel?: Panel) {
    discard(this.panels[place]);
    this.panels[place] = panel;
    if (panel) this.changed.add(place);
    else this.changed.delete(place);
  }

  private hideSecond() {
    if (!this.panels[1]) return;
    this.replace(1, undefined);
    if (!this.view) return;
    this.view.tip1.visible = false;
    this.view.btns.visible = false;
  }

  /** Also tells that the panels are closed when none was open. */
  protected close() {
    if (this.isOpen) RV.UI.close(this.constructor as new () => this);
    this.forget();
    E.event(this.closeEvent, this);
  }

  private forget() {
    this.replace(0, undefined);
    this.replace(1, undefined);
  }

  // ---- the view

  override create() {
    super.create();
    const { tip0, tip1, btns } = this.view!;
    this.view!.size(stage.width, stage.height);
    tip0.visible = tip1.visible = btns.visible = false;
    for (const { btn_close } of [tip0, tip1]) btn_close.on("click", this.close, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    stage.on("click", this.onStageClick, this);
  }

  override onViewReady() {
    super.onViewReady();
    const view = this.view!;
    if (view.parent !== stage) {
      view.zIndex = ABOVE_POPUPS;
      view.position.copyFrom((view.parent as Node).fromStage(0, 0));
    }
    this.arrange(true);
  }

  override onViewRemove() {
    stage.off("click" as string, this.onStageClick, this);
    super.onViewRemove();
    // A container takes its panels along when it goes.
    this.parent = null;
    this.forget();
  }

  private arrange(isNew: boolean) {
    const { tip0, tip1, btns, width, height } = this.view!;
    const sheets = [tip0, tip1] as const;
    for (const place of this.changed) fillSheet(sheets[place], this.panels[place]!, height);
    sheets.forEach((sheet, place) => {
      sheet.visible = !!this.panels[place];
    });
    const owner = this.buttonsOf;
    const buttons = owner === undefined ? undefined : this.panels[owner]?.btns;
    this.fillColumn(buttons);
    btns.visible = !!buttons;
    if (this.side === LEFT) {
      tip0.x = 0;
      tip1.x = tip0.width;
      btns.x = owner === 1 ? tip1.x + tip1.width : tip1.x;
    } else {
      btns.x = width - btns.width;
      tip0.x = btns.x - tip0.width;
      tip1.x = tip0.x - tip1.width;
    }
    this.onArranged();
    const [latest, ...others] = [...this.changed].map((place) => sheets[place]);
    this.changed.clear();
    if (!isNew || !latest) return this.tellGuide();
    for (const part of [btns, ...others]) this.grow(part);
    this.grow(latest, () => this.tellGuide());
  }

  /** Runs when sheets and buttons have their places. */
  protected onArranged() {}

  protected fillColumn(entries: readonly PanelButton[] = []) {
    const { btns } = this.view!;
    btns.destroyChildren();
    btns.height = this.view!.height - MARGIN_BELOW;
    let { height: y } = btns;
    for (const entry of entries) {
      const button = btns.addChild(new TipBtnView());
      button.control.setData(entry);
      y -= button.height;
      button.y = y;
    }
  }

  /** Unfolds from its middle line. */
  private grow(part: Node, done?: () => void) {
    part.scale.y = GROWS_FROM;
    part.y = (part.height * (1 - GROWS_FROM)) / 2;
    const growth = tween(part, { scaleY: 1, y: 0 }, GROW_MS, { ease: ease.backOut, replace: true, done });
    // The game's time may stand still.
    if (!clock.isRunning) growth.finish();
  }

  private tellGuide() {
    E.event(Guide.Evt.NEW_TIP_OPEN_OVER, this);
  }

  // ---- clicks that close the panels

  protected abstract onStageClick(touch: Touch): void;

  protected isOnPanel(touch: Touch): boolean {
    const { tip0, tip1 } = this.view!;
    return isIn(tip0.box_main, touch) || isIn(tip1.box_main, touch);
  }

  protected get isGuided(): boolean {
    return !!E.get(Guide.Evt.GET_GUIDE_STATE, this) && uiServices.guidedScreen?.() === this.ctrlEnum;
  }
}

/** Whether the touch lies within the node's outline. */
export function isIn(node: Node, { stageX, stageY }: Touch): boolean {
  const { x, y } = node.fromStage(stageX, stageY);
  return node.isSeen && x >= 0 && y >= 0 && x < node.width && y < node.height;
}
