/*
 * Shows a hero's detailed attributes in a panel over a dimmed screen, as a scrolling column of
 * titled sections between a name line and a hint at the bottom. The section boxes hold just their
 * headings here.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Dim, IconButton, Skin } from "../../../theme/parts.tsx";

/**
 * Order sets both the var name and the place: the first entry is box_1 at y 0, the last box_11 at
 * y 450. Inserting a section in the middle renumbers all that follow, so code that uses these
 * names has to change too.
 */
const SECTIONS = [
  "基础属性",
  "特殊属性",
  "技能效果",
  "致命效果",
  "幸运效果",
  "暴击效果",
  "格挡效果",
  "忽视防御",
  "神圣一击",
  "无视一击",
  "连击效果",
];

/**
 * Eleven sections of 45 make 495, slightly more than the 480 of the panel, so it already scrolls.
 * A heading takes 29 of each 45; a section that grows taller needs the later ones moved down,
 * since each y is fixed. The panel image takes the mouse so that touches on it do not reach the
 * dimming layer behind.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <box var="box_main" centerX={200} centerY={0} width={480} height={660}>
    <image {...skin("panelDark")} width={480} height={660} mouseEnabled />
    <Skin of="ribbon" x={90} y={-10}>
      <label var="label_title" look="title" width={300} y={11} align="center" text="详细属性" />
    </Skin>
    <label var="label_name" look="headingLight" y={62} width={480} align="center" text="逐风剑士156级" />
    <panel var="panel_content" x={30} y={104} width={420} height={480} scroll="y">
      {SECTIONS.map((title, index) => (
        <box var={`box_${index + 1}`} y={index * 45} width={420} height={45}>
          <Skin of="heading" width={420} height={29}>
            <label fontSize={18} bold color={color.gold} x={38} y={3} text={title} />
          </Skin>
        </box>
      ))}
    </panel>
    <box var="box_bottom" y={594} width={480} height={50}>
      <Skin of="divider" x={30} width={420} />
      <label var="label_tip" look="smallLight" y={16} width={480} align="center">
        按住各属性，可以查看具体属性说明
      </label>
    </box>
    <IconButton var="btn_close" of="close" x={468} y={16} click="page" />
  </box>,
);
