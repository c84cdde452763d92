/*
 * Asks for confirmation before a fight, naming the chapter and the map above a single button.
 */
import { scene } from "#scene";
import { Popup, TextButton } from "../../../theme/parts.tsx";

/**
 * Texts and button share the centre line at 230: 30 + 200 and 140 + 90.
 */
export default scene(
  "Dialog",
  { width: 460, height: 320 },
  <Popup size={[460, 300]}>
    <text var="text_chapter" look="heading" fontSize={28} x={30} y={48} width={400} align="center" text="章节名字" />
    <text var="text_name" look="text" fontSize={22} x={30} y={100} width={400} align="center" text="地图名字" />
    <TextButton var="btn_fight" look="gold" x={140} y={156} width={180} label="战斗" />
    <label look="small" x={30} y={242} width={400} align="center" text="可以点击空白处关闭界面" />
  </Popup>,
);
