/*
 * Lays out a small popup describing one resonance skill, from its name and type down to the unlock
 * condition.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Popup, Skin } from "../../../theme/parts.tsx";

/**
 * The description starts at 128 and the condition at 262, so longer texts than 134 would run into
 * it.
 */
export default scene(
  "View",
  full,
  <Popup dark var="box_main" size={[460, 320]}>
    <label var="lab_name" look="headingLight" x={32} y={28} text="技能名称" />
    <label look="smallLight" fontSize={20} x={32} y={72} text="类型：" />
    <label var="lab_type" look="light" x={92} y={72} text="主动技能" />
    <Skin of="divider" x={26} y={108} width={408} />
    <html var="rich_desc" look="storyLight" x={32} y={128} width={396}>
      灯火相连，六盏器魂一同亮起，照得敌人无处可藏，三息之内受到的伤害加重两成。
    </html>
    <label var="lab_unlock" look="warning" x={32} y={262} text="器魂总星级达到100级解锁" />
  </Popup>,
);
