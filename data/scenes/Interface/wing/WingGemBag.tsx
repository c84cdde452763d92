/*
 * Presents the relic bag for decomposing: the list on top, and below it the experience total, the
 * rule on what can be decomposed and the button.
 */
import { scene } from "#scene";
import { Skin, TextButton } from "../../../theme/parts.tsx";
import { RelicList } from "../../../theme/wings.tsx";

/**
 * The list ends at 480 and the footer starts at 490, so a taller list needs a lower footer and a
 * higher panel.
 */
export default scene(
  "View",
  { width: 740, height: 610 },
  <Skin of="panelDark" width={740} height={610} mouseEnabled />,
  <RelicList x={34} y={30} width={672} height={450} />,
  <box name="xia" y={490} width={740} height={110} mouseThrough>
    <image var="img_exp" skin="res/carrier/flask.png" x={34} y={20} width={52} height={52} />
    <label look="light" x={94} y={22} text="圣徽经验：" />
    <label var="lab_expNum" look="number" x={194} y={21} text="99999" />
    <box var="box_rule" name="rule" x={94} y={54} width={400} height={30}>
      <label look="smallLight" text="只有1级的单属性圣骸才能直接分解" />
    </box>
    <TextButton var="btn_decompose" look="gold" x={520} y={20} width={186} click="reward" label="分解" />
  </box>,
);
