import { GG } from "../../../../common/GameGlobal.ts";
import { Artifact } from "../../../../common/names/Artifact.ts";
import type { StatSpec } from "../../../../config/schema.ts";
import { AttributeMgr } from "../../../../ui/AttributeMgr.ts";
import { AttributeTipUI } from "../../../../ui/resui/Common/Tip/objects.ts";
import { bob, line, picture, rich } from "./lines.ts";

const { TipCompare } = Artifact;

const SPACE = 8;
const ARROW = 20;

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

  /** Lines with markup of their own. */
  showHTML(title: string, lines: readonly string[]) {
    if (!title && lines.length === 0) return;
    this.lab_title.text = title;
    const box = this.panel_con;
    let y = 0;
    for (const markup of lines) {
      const text = box.addChild(rich(markup));
      text.y = y;
      y += text.contentHeight + SPACE;
    }
    box.height = y;
    this.height = box.y + y;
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
