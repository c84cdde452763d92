/*
 * Shows today's activity on a bar with five reward stages, above the list of daily tasks.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { Skin } from "../../../theme/parts.tsx";
import { page, TaskList } from "../../../theme/tasks.tsx";

/** The bar counts in sixths: one for each stage and one to spare. */
const SIXTH = 160;
/**
 * Holds the bar, which runs from 236 to 236 + 960 = 1196.
 */
const WIDTH = 1230;

/**
 * Stage marks are centred on the ends of the sixths: the first at 396 reads 20, the fifth at 1036
 * reads 100. The full bar therefore stands for 120, and the sample of 60 gives 0.5. Icons count
 * from 0 but stage labels from 1.
 */
export default scene(
  "View",
  page,
  <TaskList cell="ExperiencedTaskItem_active" top={156} />,
  <box centerX={0} top={0} width={WIDTH} height={150} mouseThrough>
    <Skin of="panelDark" width={WIDTH} height={150} alpha={0.85} />
    <label look="light" x={24} y={30} width={190} align="center" text="今日活跃度" />
    <label var="lab_activeNum" look="number" fontSize={44} x={24} y={62} width={190} align="center" text="60" />
    <progress var="pregressBar_taskPro" look="gold" value={0.5} x={236} y={96} width={SIXTH * 6} />
    {times(5, (index) => [
      <box
        name={`icon_${index}`}
        var={`icon_${index}`}
        x={236 + SIXTH * (index + 1) - 33}
        y={8}
        width={66}
        height={90}
        mouseThrough
      />,
      <label
        var={`lab_stage${index + 1}`}
        look="over"
        x={236 + SIXTH * (index + 1) - 50}
        y={118}
        width={100}
        align="center"
      >
        {(index + 1) * 20}
      </label>,
    ])}
  </box>,
);
