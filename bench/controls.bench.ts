/*
 * Measures building and destroying icon cells, and building and measuring labels, each beside
 * comparable work in plain PixiJS. The description of a cell is made once when the module loads
 * and is shared by all cells, so the timing covers turning it into controls but not writing it.
 * Everything built in a round is destroyed in that round, which keeps the rounds independent.
 */
import "../src/engine/controls/kinds.ts";
import { Container, Sprite, Text, Texture } from "pixi.js";
import { Label } from "../src/engine/controls/Label.ts";
import { View } from "../src/engine/controls/View.ts";
import { stage } from "../src/engine/Stage.ts";
import type { SceneFile, SceneNode } from "../src/engine/scene/SceneFile.ts";
import { medianTime } from "./measure.ts";

const CELLS = 40;
const LABELS = 200;
const ROUNDS = 30;

let id = 0;
/**
 * Each node gets an id of its own from the shared counter. Children are evaluated before the call
 * for their parent, so they have lower ids than it has.
 */
const node = (type: string, props: SceneNode["props"], child?: SceneNode[]): SceneNode => ({
  type,
  props,
  compId: ++id,
  child,
});

/** 35 nodes, about what an icon cell of the bag is made of. */
const cell: SceneFile = node("View", { width: 96, height: 96 }, [
  ...["img_ground", "img_quality", "img_icon"].map((name) =>
    node("Image", { var: name, left: 0, right: 0, top: 0, bottom: 0 }),
  ),
  node("Button", { var: "btn_tap", width: 96, height: 96 }),
  node(
    "Box",
    { var: "box_stars", centerX: 0, bottom: 4, width: 90, height: 16 },
    Array.from({ length: 12 }, (_, i) => node("Image", { name: `star${i}`, x: i * 7, width: 16, height: 16 })),
  ),
  node(
    "Box",
    { var: "box_gems", x: 4, y: 4, visible: false },
    Array.from({ length: 10 }, (_, i) => node("Image", { var: `img_gem${i}`, y: i * 8, width: 8, height: 8 })),
  ),
  ...["9999", "+15", "80级", "云海灯笼", "已装备", "新", "限时"].map((text, i) =>
    node("Label", { var: `lab_${i}`, text, fontSize: 16, color: "#ffffff", stroke: 2, right: 4, bottom: i * 12 }),
  ),
]);

class Cell extends View {
  protected override createChildren() {
    this.createView(cell);
  }
}

/** The same boxes and pictures in plain PixiJS, without names, edges or texts. */
function plainCell(): Container {
  const root = new Container();
  for (let i = 0; i < 34; i++) {
    const sprite = new Sprite(Texture.WHITE);
    sprite.position.set(i, i);
    sprite.setSize(16, 16);
    root.addChild(sprite);
  }
  return root;
}

export default async function controls() {
  const cells = medianTime(ROUNDS, () => {
    // `addChild` returns the child, so `made` holds the cells. All forty exist together before the
    // first is destroyed.
    const made = Array.from({ length: CELLS }, () => stage.addChild(new Cell()));
    for (const each of made) each.destroy();
  });
  const plainCells = medianTime(ROUNDS, () => {
    const made = Array.from({ length: CELLS }, plainCell);
    // PixiJS leaves the children alone unless told otherwise. The shared white texture is kept,
    // because destroying textures isn't asked for.
    for (const each of made) each.destroy({ children: true });
  });
  // Texts that were never measured before, as names and counts are.
  const labels = medianTime(ROUNDS, (round) => {
    for (let i = 0; i < LABELS; i++) {
      // Round and index make every text new: round 3, label 7 gives 云迹第3章之7. The plain texts below
      // use another character in the middle, so they can't profit from a text already measured
      // here.
      const label = new Label(`云迹第${round}章之${i}`);
      label.fontSize = 18;
      // Reading the width makes the label measure its text, which is part of the cost. A width of
      // zero would mean that nothing was measured, so the benchmark stops.
      if (label.width === 0) throw new Error("no font");
      label.destroy();
    }
  });
  const plainTexts = medianTime(ROUNDS, (round) => {
    for (let i = 0; i < LABELS; i++) {
      const text = new Text({ text: `云迹第${round}回之${i}`, style: { fontSize: 18, fontFamily: "Game" } });
      if (text.width === 0) throw new Error("no font");
      text.destroy();
    }
  });
  return [
    { name: `${CELLS} icon cells of 35 nodes, built and destroyed`, value: cells, unit: "ms", baseline: plainCells },
    { name: `${LABELS} labels, built and measured`, value: labels, unit: "ms", baseline: plainTexts },
  ];
}
