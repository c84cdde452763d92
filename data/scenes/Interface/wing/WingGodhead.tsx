/*
 * Arranges the wing page for godheads: eight sockets around a pair of wings on the left, and a
 * sheet with the score, an empty box for godhead details and buttons for totals and overview. The
 * timeline "ani2" makes both wings blink.
 */
import { scene, timeline } from "#scene";
import { blink } from "../../../theme/motions.ts";
import { IconButton, Skin } from "../../../theme/parts.tsx";
import { enter, Sockets, WingSheet, wingPage } from "../../../theme/wings.tsx";

/**
 * The right wing is the left picture mirrored by scaleX -1, so it extends leftwards from x 470 to
 * 300, where the left one ends; both meet in the middle of the 600 wide box. The blink finds the
 * wings by name.
 */
export default scene(
  "View",
  wingPage,
  <box name="zuo" left={140} centerY={36} width={600} height={600} mouseThrough>
    <image name="wing_left" skin="res/wing/wing.png" x={130} y={180} width={170} height={240} alpha={0.7} />
    <image
      name="wing_right"
      skin="res/wing/wing.png"
      x={470}
      y={180}
      width={170}
      height={240}
      scaleX={-1}
      alpha={0.7}
    />
    <image name="spineContaniner" x={200} y={150} width={200} height={300} />
    <Sockets count={8} />
  </box>,
  <WingSheet>
    <box name="you1" x={20} y={30} width={420} height={60}>
      <label look="headingLight" x={20} y={14} text="神格评分" />
      <label var="lab_score" look="number" x={220} y={16} width={180} align="right" text="12350" />
    </box>
    <Skin of="insetDark" x={24} y={110} width={412} height={380} />
    <box var="box_godheadInfo" x={40} y={126} width={380} height={350} />
    <button var="btn_totalAttr" look="teal" x={30} y={510} width={190} label="累计属性" />
    <button var="btn_overAll" look="teal" x={240} y={510} width={190} label="神格总览" />
    <IconButton var="btn_rule" of="help" x={420} y={36} />
  </WingSheet>,
  enter(),
  timeline("ani2", blink(["wing_left", "wing_right"], 0.4, 48, 0, 0.9)),
);
