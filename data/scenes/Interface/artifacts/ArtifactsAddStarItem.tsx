/*
 * Lays out a cell for an artifact soul: quality ground, icon, stars, a count against the count
 * needed, a vocation badge, the name and a red dot. Later children are drawn over earlier ones, so
 * the dark strip stays readable beneath the numbers.
 */
import { scene } from "#scene";
import { StarTriple } from "../../../theme/artifacts.tsx";
import { color } from "../../../theme/looks.ts";
import { RedDot, Skin } from "../../../theme/parts.tsx";

/**
 * Side of the square slot; the remaining 56 of the height hold the name. The name label is 168
 * wide and starts at -8, so it reaches 8 beyond the slot on both sides.
 */
const SIZE = 152;

/** The star-up popup shows this cell at half its size. */
export default scene(
  "View",
  { width: SIZE, height: 208 },
  <Skin of="slot" var="img_bg" width={SIZE} height={SIZE} />,
  <image skin="dynamic/datas/icon/bg/artifacts_quality1.png" width={SIZE} height={SIZE} mouseEnabled={false} />,
  <image skin="res/artifacts/addStar_icon.png" x={40} y={8} width={72} height={72} mouseEnabled={false} />,
  <box var="box_star" x={25} y={76} width={102} height={32} mouseThrough>
    <StarTriple name="img_star" skin="res/artifacts/artifact_star2.png" size={32} />
  </box>,
  <Skin of="strip" x={4} y={106} width={SIZE - 8} height={44} />,
  <label var="lab_count" look="over" fontSize={34} color={color.green} y={106} width={66} align="right" text="3" />,
  <label var="lab_needCount" look="over" fontSize={34} x={67} y={106} width={85} text="/10" />,
  <Skin of="disc" var="img_vocationBg" x={108} y={-8} width={52} height={52}>
    <image var="img_vocation" skin="dynamic/datas/icon/vocation/vocation_1_1.png" x={6} y={6} width={40} height={40} />
  </Skin>,
  <label var="lab_name" look="over" fontSize={33} x={-8} y={160} width={SIZE + 16} align="center" text="四星器魂" />,
  <RedDot name="sp_redPoint" width={44} height={44} left={-10} />,
);
