import { E } from "../common/E.ts";
import { FunJump } from "../common/names/FunJump.ts";
import type { Node } from "../engine/Node.ts";
import { NothingUI } from "./resui/Common.ts";

interface Way {
  caption: string;
  go: () => void;
}

/** Stands in the middle of a place that has nothing to show, says why, and leads on. */
export class Nothing extends NothingUI {
  private way?: Way;

  /** @param over a child of the parent, in whose middle it stands; else the parent's own */
  constructor(parent: Node, over?: Node) {
    super();
    parent.addChild(this);
    const { x = 0, y = 0, width, height } = over ?? { width: parent.width, height: parent.height };
    this.pos(x + (width - this.width) / 2, y + (height - this.height) / 2);
    this.visible = false;
    this.btn_way.on("click", () => this.way?.go());
  }

  /** Without a text it goes. */
  show(text?: string, way?: Way) {
    this.visible = !!text;
    this.way = way;
    this.lab_text.text = text ?? "";
    this.btn_way.visible = !!way;
    if (way) this.btn_way.label = way.caption;
  }
}

/** The way to a screen, by its number in the table of ways. */
export const wayTo = (caption: string, jump: number): Way => ({
  caption,
  go: () => void E.event(FunJump.Evt.FUNCTION_JUMP, wayTo, [[jump]]),
});
