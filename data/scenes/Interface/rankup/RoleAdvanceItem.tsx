/*
 * A card for one advancement: its heading, marks for its state at the top right, and three task
 * rows below. The lock and the ring nearly share one place and both start hidden.
 */
import { scene } from "#scene";
import { skin } from "../../../theme/kit.ts";
import { Skin, Tick } from "../../../theme/parts.tsx";

/**
 * Rows step by 52 and are 48 high, so the last ends at 152 within the box of 156. The first row's
 * labels alone get a var, since spreading false adds nothing; the other rows are reached through
 * img_guide2 and img_guide3.
 */
const TASKS = [
  ["任务1", "（已完成）", "任务名称：XXXXXXXXX"],
  ["任务2", "（已完成）", "任务名称:111XXXXX123123XXXX12312312312"],
  ["任务3", "（未开启）", "任务名称：XXXXXXXXX"],
];

export default scene(
  "View",
  { width: 860, height: 230 },
  <image var="img_item" {...skin("card")} width={860} height={230} />,
  <Skin of="heading" var="img_title" x={20} y={16} width={240}>
    <label var="lab_advName" look="headingLight" fontSize={20} x={38} y={4} text="新 兵" />
  </Skin>,
  <Skin of="disc" var="img_statePoint" x={790} y={14} width={44} height={44} />,
  <Tick var="img_rightState" x={794} y={18} />,
  <Skin of="lock" var="img_lock" x={740} y={14} visible={false} />,
  <Skin of="ring" var="img_unlock" x={738} y={14} width={44} height={44} visible={false} />,
  <Skin of="arrow" var="img_arrow" x={410} y={14} />,
  <box name="box_task" x={20} y={62} width={820} height={156}>
    {TASKS.map(([title, state, text], index) => (
      <image name={`img_guide${index + 1}`} {...skin("insetDark")} y={index * 52} width={820} height={48}>
        <label {...(index === 0 && { var: "lab_title" })} look="light" x={18} y={12} text={title} />
        <label {...(index === 0 && { var: "lab_guideState" })} look="gain" x={80} y={12} text={state} />
        <label {...(index === 0 && { var: "lab_guideDesc" })} look="smallLight" x={220} y={14} text={text} />
      </image>
    ))}
  </box>,
);
