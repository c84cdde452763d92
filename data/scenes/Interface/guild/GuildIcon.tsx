/*
 * Lays out the guild emblem editor: a preview with its price and confirm button on the left, and
 * three sideways-scrolling pickers on the right. The pickers come from PARTS, and each fills its
 * cells with the same nested GuildIconItem scene, so a change to that item shows in all three.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Diamonds, GuildEmblem, GuildScreen } from "../../../theme/guild.tsx";
import { Cell, Nested, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * An entry without a box gets no price, as the first one does; box and label belong together,
 * since the label name is used only when a box is given.
 */
const PARTS = [
  { list: "list_bg", caption: "背景(免费)" },
  { list: "list_icon", caption: "图形", box: "box_iconSpend", label: "lab_iconSpend" },
  { list: "list_frame", caption: "边框", box: "box_frameSpend", label: "lab_frameSpend" },
];

/**
 * Rows are 186 apart: captions at y 24, 210 and 396, lists at 62, 248 and 434. The last list ends
 * at 544, inside the panel's 590.
 */
export default scene(
  "View",
  full,
  <GuildScreen title="创建公会">
    <Skin of="panelDark" centerX={-400} centerY={36} width={380} height={590}>
      <label look="headingLight" y={30} width={380} align="center" text="修改图标" />
      <GuildEmblem x={90} y={110} size={200} />
      <label look="light" y={330} width={380} align="center" text="预览" />
      <Diamonds name="lab_diamonds" count="100" light var="box_spendDiamond" x={130} y={400} />
      <TextButton var="btn_ok" look="gold" x={90} y={480} width={200} label="修改" />
    </Skin>
    <Skin of="panelDark" centerX={210} centerY={36} width={800} height={590}>
      {PARTS.map(({ list, caption, box, label }, index) => [
        <label look="headingLight" fontSize={22} x={34} y={24 + index * 186} text={caption} />,
        box && <Diamonds name={label} count="50" light var={box} x={630} y={14 + index * 186} />,
        <list
          var={list}
          x={34}
          y={62 + index * 186}
          width={732}
          height={110}
          repeatY={1}
          spaceX={14}
          scroll="x"
          selectEnable
        >
          <Cell>
            <Nested scene="GuildIconItem" in="Interface/guild" />
          </Cell>
        </list>,
      ])}
    </Skin>
  </GuildScreen>,
);
