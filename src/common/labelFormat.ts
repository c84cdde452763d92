import { Label } from "../engine/controls/Label.ts";
import { Sprite } from "../engine/controls/Sprite.ts";
import { stage } from "../engine/Stage.ts";

/** Widest picture, in points of the screen, that every device draws. */
const WIDEST = 2048;
const PART_WIDTH = 2000;

const isSplitBetween = (text: string, end: number) => /[\ud800-\udbff]/.test(text[end - 1] ?? "");

/** Puts a label into a box. One too long for a single picture is left out, and parts of it stand there side by side. */
export function labelFormat(label: Label): Sprite {
  const box = new Sprite();
  const { text, font, fontSize, bold, color, alpha } = label;
  const boldWidth = fontSize <= 26 ? 0.5 : 1;
  const charWidth = (fontSize + (bold ? boldWidth : 0)) * (stage.parent?.scale.x ?? 1);
  if (text.length * charWidth < WIDEST) {
    label.x = label.y = 0;
    box.addChild(label);
    return box;
  }
  const partLength = Math.max(1, Math.floor(PART_WIDTH / charWidth));
  for (let start = 0, x = 0; start < text.length; ) {
    const end = start + partLength + (isSplitBetween(text, start + partLength) ? 1 : 0);
    const part = Object.assign(new Label(text.slice(start, end)), { font, fontSize, bold, color, alpha, x });
    box.addChild(part);
    x += part.width;
    start = end;
  }
  return box;
}
