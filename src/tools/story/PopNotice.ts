/*
 * Puts a label on the stage and leaves the rest to a tween.
 */
import { Label } from "../../engine/controls/Label.ts";
import { ease } from "../../engine/ease.ts";
import { stage } from "../../engine/Stage.ts";
import { tween } from "../../engine/Tween.ts";

const NOTICE_MS = 2000;
const ABOVE_ALL = 1e12;

/** A text that rises from the middle of the screen and fades. */
export function PopNotice(text: string) {
  const label = new Label(text);
  Object.assign(label, { fontSize: 30, color: "#57ff21", bgColor: "#000000", zIndex: ABOVE_ALL, mouseEnabled: false });
  label.pos((stage.width - label.width) / 2, stage.height / 2);
  stage.addChild(label);
  // On a stage 1000 high it goes from 500 to 300; destroying it at the end keeps spent labels from
  // piling up.
  tween(label, { y: 0.3 * stage.height, alpha: 0 }, NOTICE_MS, { ease: ease.quadIn, done: () => label.destroy() });
}
