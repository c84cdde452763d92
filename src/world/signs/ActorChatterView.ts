/*
 * Draws a bubble that holds either words or a looping skeleton. `show` picks one of two frames:
 * words are measured and their frame is fitted at once, while a skeleton is loaded first and may
 * arrive after the bubble has gone. `onDisable` empties the skeleton's holder, which lets a later
 * `show` load another.
 */
import { resPaths } from "../../common/resPaths.ts";
import { ActorChatterViewUI } from "../../ui/resui/Interface/combat.ts";
import type { TempletCache } from "../effects/TempletCache.ts";

/** What is said in a bubble, or shown in place of words. */
export interface PopChatterData {
  content?: string;
  contentBg?: string;
  headIcon?: string;
  /** Name of a skeleton. */
  expEffUrl?: string;
  offsetX?: number;
  offsetY?: number;
}

const EXPRESSIONS = "dynamic/datas/effect/expression/";
const HEADS = "dynamic/datas/icon/head/";
const USUAL = "up_bule";

const TEXT_WIDTH = 180;
/** The tip points at the speaker from the left part of the frame. */
const FRAME = { width: 40, height: 56, leastWidth: 70, leastHeight: 60, foot: 16, tip: 34 };

/** A speech bubble as large as its words. */
export class ActorChatterView extends ActorChatterViewUI {
  constructor(private readonly templets: TempletCache) {
    super();
  }

  show({ content = "", contentBg, headIcon, expEffUrl = "" }: PopChatterData) {
    const { img_labContainer, img_expContainer, img_head, lab_name } = this;
    const expression = expEffUrl.trim();
    img_labContainer.visible = !expression;
    img_expContainer.visible = !!expression;
    img_labContainer.skin = img_expContainer.skin = `${resPaths.RES_DIALOG_PATH}${contentBg || USUAL}.png`;
    img_head.skin = headIcon ? `${HEADS}${headIcon}.png` : "";
    lab_name.text = "";
    if (expression) void this.showExpression(expression);
    else this.write(content);
  }

  private write(text: string) {
    const { img_labContainer: frame, lab_chatter: words } = this;
    // The width has to be set before the content is measured, since it decides where lines break
    // and so how high they stand.
    Object.assign(words, { width: TEXT_WIDTH, innerHTML: text });
    const { contentWidth, contentHeight } = words;
    frame.size(
      Math.max(FRAME.width + contentWidth, FRAME.leastWidth),
      Math.max(FRAME.height + contentHeight, FRAME.leastHeight),
    );
    // Puts the frame's middle so far right that the point 34 from its left edge stays in place at
    // any width. Words of 100 by 20 give a frame of 140 by 76 and a shift of 36.
    frame.centerX = frame.width / 2 - FRAME.tip;
    // The text box stays 180 wide, so in a frame of 140 it starts at -20 to share its middle.
    words.pos((frame.width - TEXT_WIDTH) / 2, (frame.height - FRAME.foot - contentHeight) / 2);
  }

  private async showExpression(name: string) {
    const { sp_expContainer } = this;
    if (sp_expContainer.childCount > 0) return;
    const template = await this.templets.load(EXPRESSIONS + name);
    // The bubble may have been destroyed or taken off the stage during the load, so this is asked
    // only afterwards.
    if (template && !this.destroyed && this.displayed) sp_expContainer.addChild(template.build()).play(0, true);
  }

  protected override onDisable() {
    this.sp_expContainer.destroyChildren();
  }
}
