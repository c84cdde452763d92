/*
 * Shows the beginner tasks beside a panel with the level, progress in four parts and the rewards
 * for finishing them all.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { Icon, Skin } from "../../../theme/parts.tsx";
import { FinishButton, LevelBadges, page, TaskList } from "../../../theme/tasks.tsx";

/**
 * Width of the side panel. The finish button is centred by hand: 376 - 180 - 98 leaves 98 on its
 * left as well.
 */
const SIDE = 376;

/**
 * A gold bar covers a plain one in each of the four places, so hiding img_task1 to img_task4 shows
 * progress. The rewards fill two columns: index 3 lands at x 202, y 362.
 */
export default scene(
  "View",
  page,
  <Skin of="panelDark" var="img_novice" left={0} top={0} bottom={0} width={SIDE}>
    <label look="headingLight" y={24} width={SIDE} align="center" text="历练等级" />
    <LevelBadges x={133} y={64} />
    <label look="smallLight" fontSize={19} x={40} y={206} text="进度" />
    {times(4, (index) => [
      <Skin of="bar" x={92 + index * 62} y={208} width={56} />,
      <Skin of="barGold" var={`img_task${index + 1}`} x={92 + index * 62} y={208} width={56} />,
    ])}
    {times(4, (index) => (
      <Icon var={`icon_reward${index}`} x={78 + (index % 2) * 124} y={250 + Math.floor(index / 2) * 112} />
    ))}
    <label var="lab_tipMsg" look="smallLight" fontSize={19} y={492} width={SIDE} align="center">
      完成所有任务可领取
    </label>
    <FinishButton width={180} right={98} y={530} />
  </Skin>,
  <TaskList cell="ExperiencedNoviceTask_Cell" left={SIDE + 10} />,
);
