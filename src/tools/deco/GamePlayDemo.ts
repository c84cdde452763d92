import { Label } from "../../engine/controls/Label.ts";
import { stage } from "../../engine/Stage.ts";
import { keepKeys } from "../keepKeys.ts";
import type { Architecture } from "./DecoLevel.ts";
import { DecoLevel } from "./DecoLevel.ts";

const CELL = { width: 1200, height: 600 };
const BORDER = 120;
const GAP = 360;

const HELP = "F1–F4 进入房间   Esc 离开   N 添加   1–9 更换   - = 前后   拖动与滚轮移动视野";

/** Two columns of two rooms, one on the other. */
export function makeTestLevelArchitecture(): Architecture {
  const cells = [1, 2, 3, 4].map((id) => ({
    ...{ id, ...CELL },
    x: BORDER + ((id - 1) % 2) * (CELL.width + GAP),
    y: BORDER + Math.floor((id - 1) / 2) * CELL.height,
  }));
  return { width: 2 * (BORDER + CELL.width) + GAP, height: 2 * (BORDER + CELL.height), cells };
}

/** Four rooms to furnish by keys and mouse, without a server and without a save. */
export class GamePlayDemo {
  readonly level = new DecoLevel(makeTestLevelArchitecture());

  constructor() {
    keepKeys("F1", "F2", "F3", "F4");
    stage.addChild(Object.assign(new Label(), { text: HELP, fontSize: 16, color: "#ffe48b" })).pos(16, 12);
  }
}
