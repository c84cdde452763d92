import { scene } from "#scene";

const star = { skin: "dynamic/datas/icon/item/star_gold.png", y: 2, width: 36, height: 36 } as const;

/** A star of the level, what it asks for and whether that was done. */
export default scene(
  "View",
  { width: 380, height: 40 },
  <image var="img_grayIcon" {...star} gray alpha={0.7} />,
  <image var="img_lightIcon" name="yes" {...star} />,
  <label var="lab_condition" look="gain" x={42} y={7}>
    死亡人数不超3人
  </label>,
  <label var="lab_complete" look="gain" x={290} y={7} width={90} align="right">
    已达成
  </label>,
);
