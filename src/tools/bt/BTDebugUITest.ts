/*
 * Lists the behaviour trees in GG.BehaviorTreeDic, and ticks and draws the chosen one in every
 * frame. `choose` sets the tree, `tick` runs it and calls `draw`, and `draw` also handles the
 * clicks that DUI has kept since the last frame. `wake` exists only while a mind is held, so it is
 * both the sign of holding and the way back. A choice must be given up through `letGo`, or the
 * actor would be left without its brain.
 */
import type { RoleBehaviorTreeAIComp } from "../../ai/RoleBehaviorTreeAIComp.ts";
import type { BTNode } from "../../ai/tree/BTNode.ts";
import { BTStatus } from "../../ai/tree/BTStatus.ts";
import { GG } from "../../common/GameGlobal.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { clock } from "../../engine/Clock.ts";
import { Panel } from "../../engine/controls/Panel.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { BTDebugUI01UI, BTLableUI } from "../../ui/resui/Interface.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { BrainSlot } from "../../world/actor/slots.ts";
import { DUI } from "../DUI.ts";

const WIDTH = 300;
const HEIGHT = 500;
const GROUND = "#0d2530d0";
const COLORS = {
  [BTStatus.None]: "#7F7F7F",
  [BTStatus.Success]: "#1FFF00",
  [BTStatus.Failure]: "#FF1F00",
  [BTStatus.Running]: "#FFFFFF",
};
const HOLD = { width: 80, height: 20, color: "#fbf3df", borderColor: "#fbf3df" };

class BTLableView extends BTLableUI {}
export class BTDebugUIView extends BTDebugUI01UI {}

/** Shows what the behaviour tree of an actor decides, node by node, and can hold the mind that it belongs to. */
@BaseUiCtrl.bindView(BTDebugUIView, UI.UICtrlEnum.BTDebugUITest)
export class BTDebugUITest extends BaseUiCtrl<BTDebugUIView> {
  private names: string[] = [];
  private chosen?: RoleBehaviorTreeAIComp = undefined;
  /** Gives the held mind back as it was. */
  private wake?: () => void = undefined;
  /**
   * Scroll position, kept here because DUI forgets it at the end of each scrolled block.
   */
  private offset = 0;
  private canvas?: Panel = undefined;
  private dui!: DUI;

  constructor() {
    super();
    this.uienum = UI.MainEm.UI;
    for (const scene of ["BTDebugUI01", "BTLable"]) this.addUrl(`resui/Interface/${scene}.json`);
  }

  override create() {
    super.create();
    const { list_btDatas: list, lab_btName, btn_BTUI } = this.view!;
    list.itemRender = BTLableView;
    list.renderHandler = ({ lab_bt }: BTLableView, index) => void (lab_bt.text = list.array[index]);
    list.selectHandler = (index) => void (lab_btName.text = this.names[index] ?? "");
    btn_BTUI.on("click", this.choose, this);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // The drawing hangs to the left of its parent, by its own width.
    this.canvas = this.view!.battle.addChild(new Panel()).size(WIDTH, HEIGHT).pos(-WIDTH, 0);
    this.dui = new DUI(this.canvas);
    this.hear(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, this.listTrees);
    clock.everyFrame(this, this.tick);
    this.listTrees();
  }

  /** The chosen name stays chosen, wherever it stands now. */
  private listTrees() {
    const { list_btDatas: list, lab_btName } = this.view!;
    // The index belongs to the old names, so the name is read before they are replaced. If the
    // first of two names goes while the second is selected, the index moves from 1 to 0; a name
    // that is gone gives -1.
    const chosen = this.names[list.selectedIndex];
    this.names = [...GG.BehaviorTreeDic.keys()];
    list.array = this.names;
    list.selectedIndex = this.names.indexOf(chosen);
    if (list.selectedIndex < 0) lab_btName.text = "";
  }

  private choose() {
    // Must come before the new choice, since `wake` belongs to the actor chosen until now.
    this.letGo();
    this.chosen = GG.BehaviorTreeDic.get(this.names[this.view!.list_btDatas.selectedIndex]);
    // `begin` clears the drawing, so no old tree stays visible when nothing is selected.
    if (!this.chosen) this.dui.begin(10, 10, 2);
  }

  // ---- a frame

  private tick() {
    const { bt, actor } = this.chosen ?? {};
    if (!this.chosen) return;
    // Nobody acts any more who has died or whose world is gone.
    if (!bt || (actor as Actor).dead) {
      this.letGo();
      this.chosen = undefined;
      this.dui.begin(10, 10, 2);
      return;
    }
    // A held mind isn't ticked from here either, so the results on display stand still. The clock
    // counts milliseconds, the tree gets seconds.
    if (!this.wake) this.chosen.tick(clock.delta / 1000);
    this.draw(bt);
  }

  private draw(root: BTNode) {
    const { dui } = this;
    dui.begin(10, 10, 2);
    dui.graphics.rect(0, 0, WIDTH, HEIGHT, GROUND);
    // The label is picked before the click takes effect, so the new one appears a frame later.
    if (dui.button(this.wake ? "继续思考" : "停止思考", HOLD)) this.toggleHold();
    dui.newLine();
    // Begun after the button row, so the wheel moves the nodes and leaves the button in place.
    this.offset = dui.beginScroll(this.offset);
    root.visit((node, depth) => {
      const color = COLORS[node.lastResult];
      dui.tab(depth);
      // The box hands back the new state, so a click sets or clears the break point on the node
      // itself.
      node.breakPoint = dui.checker(node.breakPoint, { width: 12, height: 12, color });
      dui.label(node.name, { width: 100, height: 16, color });
      dui.newLine();
      // True lets the walk go on to the remaining nodes.
      return true;
    });
    dui.endScroll();
    dui.end();
  }

  // ---- holding a mind

  private toggleHold() {
    if (this.wake) return this.letGo();
    const actor = this.chosen!.actor as Actor;
    // A brain that was already off must stay off after the release.
    const wasOn = actor.isCompEnable(BrainSlot);
    actor.enableComp(BrainSlot, false);
    this.wake = () => actor.enableComp(BrainSlot, wasOn);
  }

  private letGo() {
    this.wake?.();
    this.wake = undefined;
  }

  override onViewUnDisplay() {
    // Frames stop before the canvas is destroyed, because `tick` draws on it.
    clock.clearAll(this);
    this.letGo();
    this.chosen = undefined;
    this.canvas?.destroy();
    super.onViewUnDisplay();
  }
}
