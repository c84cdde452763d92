import { GG } from "../../../../common/GameGlobal.ts";
import { Artifact } from "../../../../common/names/Artifact.ts";
import { Lang } from "../../../../config/DB.ts";
import type { StatSpec } from "../../../../config/schema.ts";
import type { HtmlText } from "../../../../engine/controls/HtmlText.ts";
import { AttributeMgr } from "../../../../ui/AttributeMgr.ts";
import { AttributeTipUI } from "../../../../ui/resui/Common/Tip/objects.ts";
import { bob, line, picture, rich } from "./lines.ts";

const { TipCompare } = Artifact;

const SPACE = 8;
const ARROW = 20;
const DASH = 90;

/** Attributes, one to a line. */
export class AttributeTip extends AttributeTipUI {
  /**
   * `next` is what the values would become; a value that it lacks has no preview. `marks` tell better from worse, by
   * position.
   */
  showLabel(title: string, specs: readonly StatSpec[], next?: readonly StatSpec[], marks?: readonly number[]) {
    if (!title && specs.length === 0) return;
    this.lab_title.text = title;
    const box = this.panel_con;
    const green = { color: GG.Setting.COLOR_GREEN };
    const text = ({ type, mod, value }: StatSpec) => AttributeMgr.getAttrData(type, mod, value);
    let y = 0;
    for (const [i, spec] of specs.entries()) {
      const { name, value } = text(spec);
      const label = box.addChild(line(name));
      label.y = y;
      const amount = box.addChild(line(`+${value}`, green));
      const preview = next?.[i] && box.addChild(line(`+${text(next[i]).value}`, green));
      let right = box.width;
      const mark = marks?.[i] ? box.addChild(arrowFor(marks[i])) : undefined;
      if (mark) {
        mark.pos(right - ARROW, y);
        if (marks![i] === TipCompare.UP) bob(mark);
        right -= ARROW + SPACE;
      }
      if (preview) {
        preview.pos(right - preview.width, y);
        amount.color = label.color;
        amount.pos(box.width / 2 - amount.width, y);
        box
          .addChild(picture("res/common/arrow_green.png", ARROW, ARROW))
          .pos((amount.x + amount.width + preview.x - ARROW) / 2, y);
      } else amount.pos(right - amount.width, y);
      y += label.height + SPACE;
    }
    box.height = y;
    this.height = box.y + y + 2;
  }

  /**
   * Lines with markup of their own, and what they would become. `isSplit` puts what follows a plus to the right edge.
   * Below the word for the next stage the last line tells what it asks for.
   */
  showHTML(
    title: string,
    lines: readonly string[],
    next: readonly string[] = [],
    marks?: readonly number[],
    isSplit = false,
  ) {
    if (!title && lines.length === 0) return;
    this.lab_title.text = title;
    const { COLOR_GREEN, COLOR_RED } = GG.Setting;
    const box = this.panel_con;
    const stage = lines.indexOf(Lang("nextAddachAttr"));
    const last = stage < 0 ? undefined : lines.length - 1;
    let y = 0;
    let widest = 0;
    for (const [i, markup] of lines.entries()) {
      const [words, amount] = isSplit && i !== stage ? markup.split("+") : [markup];
      const text = box.addChild(rich(words, i === last && i !== stage ? { color: COLOR_RED } : {}));
      text.y = y;
      if (i === stage) drawBeside(text);
      if (amount) {
        const label = box.addChild(line(`+${amount}`, { color: COLOR_GREEN }));
        label.pos(box.width - label.width, y);
      }
      if (marks?.[i]) box.addChild(arrowFor(marks[i])).pos(text.x + text.contentWidth, y);
      widest = Math.max(widest, text.x + text.contentWidth);
      y += text.contentHeight + SPACE;
    }
    for (const [i, markup] of next.entries()) {
      const text = box.addChild(rich(markup));
      text.pos(widest + ARROW, i * (text.contentHeight + SPACE));
      box.addChild(picture("res/common/arrow_green.png", ARROW, ARROW)).pos(widest, text.y);
    }
    box.height = y;
    this.height = box.y + y;
  }
}

/** A dash on either side sets a word apart from the lines around it. */
function drawBeside(word: HtmlText) {
  const { contentWidth: width, contentHeight: height } = word;
  word.x = DASH + SPACE;
  for (const x of [-DASH - SPACE, width + SPACE]) {
    word.addChild(picture("res/tips/t.png", DASH, 2)).pos(x, height / 2);
  }
}

const arrowFor = (mark: number) =>
  picture(mark === TipCompare.UP ? "res/common2/upArrow.png" : "res/common/downArrow.png", ARROW, ARROW);

/** How each value compares to the worn one of its kind. */
export const compareSpecs = (specs: readonly StatSpec[], worn: readonly StatSpec[] = []): number[] =>
  specs.map(({ type, mod, value }) => {
    const gain = value - (worn.find((other) => other.type === type && other.mod === mod)?.value ?? 0);
    if (gain === 0) return TipCompare.NONE;
    return gain > 0 ? TipCompare.UP : TipCompare.DOWN;
  });
