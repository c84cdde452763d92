/*
 * Builds a centred column of text lines and gem rows in a panel for one piece of gear. textsOf
 * makes the markup, base stats before entries, and listQualities stacks the results with a running
 * y. It only adds children, so a caller that lists another piece in the same panel has to empty it
 * first. The item must have equip, which is read without a check.
 */
import type { Panel } from "../../../engine/controls/Panel.ts";
import type { Node } from "../../../engine/Node.ts";
import { NoGem } from "../../../model/equip/Equip.ts";
import type { Item } from "../../../model/item/Item.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { GemHolesView } from "../panels/blocks/GemHolesView.ts";
import { entriesOf } from "../panels/blocks/IdentifyInfoView.ts";
import { inColor, rich } from "../panels/blocks/lines.ts";
import { GAIN_COLOR, HIGH_COLOR } from "./smith.ts";

const GAP = 8;
const MARGIN = 20;
const HOLE_SCALE = 0.8;

function textsOf(item: Item): string[] {
  const stats = item.getEquipBaseAtt().map(({ type, mod, value }) => {
    const { name, value: amount } = AttributeMgr.getAttrData(type, mod, value);
    return `${name} ${inColor(GAIN_COLOR, `+${amount}`)}`;
  });
  const entries = entriesOf(item.equip!).map(({ text, isHigh }) => {
    const marker = `<img src="res/common2/identify_${isHigh ? "orange" : "blue"}.png" width="14" height="18"/>`;
    return `${marker} ${inColor(isHigh ? HIGH_COLOR : GAIN_COLOR, text)}`;
  });
  return [...stats, ...entries];
}

/** Lists all that an identified piece has, line by line: stats, entries and gem holes. */
export function listQualities(panel: Panel, item: Item) {
  const { width } = panel;
  let y = 0;
  // Each line swells from its middle.
  const add = (line: Node, height: number) => {
    panel.addChild(line);
    line.anchorX = line.anchorY = 0.5;
    line.pos(width / 2, y + height / 2);
    y += height + GAP;
  };
  for (const text of textsOf(item)) {
    const line = rich(text, { width: width - MARGIN, align: "center", fontSize: 18, leading: 4 });
    line.height = line.contentHeight;
    add(line, line.height);
  }
  const { holesCount, gemstone } = item.equip!;
  // Holes count from 1, so index 0 of gemstone is never read.
  for (let hole = 1; hole <= holesCount; hole++) {
    const row = new GemHolesView();
    row.setData(gemstone[hole] ?? NoGem);
    row.scale.set(HOLE_SCALE);
    add(row, row.height * HOLE_SCALE);
  }
}
