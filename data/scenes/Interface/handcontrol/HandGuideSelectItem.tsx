/*
 * Declares a single card for one way of control, with a picture, title, description and selection
 * frame, each under its own var so that code can fill it.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The inset is 6 larger than the picture on each side and acts as its border. The selection frame
 * covers the whole card and comes last, so it draws over the content.
 */
export default scene(
  "View",
  { width: 380, height: 440 },
  <Skin of="panelDark" var="black_bg" width={380} height={440} />,
  <Skin of="inset" var="bg_white" x={24} y={24} width={332} height={242} />,
  <image var="img_operate" skin="res/setting/img_operate1.png" x={30} y={30} width={320} height={230} />,
  <label var="lab_title" look="headingLight" fontSize={30} x={20} y={284} width={340} align="center" text="划动操作" />,
  <Skin of="divider" var="point" x={90} y={330} />,
  <label var="lab_desc" look="light" fontSize={19} wordWrap leading={6} x={25} y={350} width={330} align="center">
    划动来进行跳跃、冲刺、下跳等操作
  </label>,
  <Skin of="cardOn" var="img_select" width={380} height={440} />,
);
