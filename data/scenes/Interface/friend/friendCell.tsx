/*
 * Draws one row of the friend lists: head, name, sex, intimacy, state and a button for more.
 */
import { scene } from "#scene";
import { IconBig, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The width of 396 is what the lists leave: a panel of 412 less 8 on both sides. The name shrinks
 * to stay within 150, ending at 254, before the sex icon at 262.
 */
export default scene(
  "View",
  { width: 396, height: 100, runtime: "game/interface/common/item/IconView.ts", mouseEnabled: true },
  <Skin of="card" var="img_bg" width={396} height={100} />,
  <IconBig var="bg_headIcon" x={10} y={9} scale={0.75} />,
  <label var="lab_name" look="light" x={104} y={16} width={150} overflow="shrink" text="玩家名字名字" />,
  <image var="img_sex" skin="dynamic/datas/icon/SexImage/female.png" x={262} y={12} width={32} height={32} />,
  <label look="smallLight" x={104} y={58} text="亲密度:" />,
  <label var="lab_Intimacy" look="number" fontSize={18} x={170} y={57} width={58} text="56" />,
  <label var="lab_state" look="smallLight" x={230} y={58} width={66} align="right" text="离线" />,
  <TextButton var="btn_tis1" look="plain" x={312} y={20} width={70} height={60} label="更多" />,
);
