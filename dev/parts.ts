import { skin } from "../data/theme/kit.ts";
import { looks } from "../data/theme/looks.ts";
import { Box } from "../src/engine/controls/Box.ts";
import { Image } from "../src/engine/controls/Image.ts";
import { Label } from "../src/engine/controls/Label.ts";
import type { Node } from "../src/engine/Node.ts";
import { stage } from "../src/engine/Stage.ts";

/** Adds a new control with the given props. */
export function put<T extends Node>(parent: Node, kind: new () => T, props: object): T {
  return parent.addChild(Object.assign(new kind(), props));
}

/** A panel with a heading, for things of one kind. */
export function card(title: string, x: number, y: number, width: number, height: number): Box {
  const box = put(stage, Box, { x, y, width, height });
  put(box, Image, { ...skin("panelDark"), width, height });
  put(box, Label, { ...looks.label.headingLight, text: title, x: 20, y: 12 });
  return box;
}
