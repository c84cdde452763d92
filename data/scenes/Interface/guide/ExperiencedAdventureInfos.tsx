/*
 * Shows the adventure level in a side panel, with its points, what the next step unlocks and the
 * button for it, beside the list of tasks that earn points. The figures agree with one another in
 * the sample: 120 of 200 points is a bar at 0.6.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Skin, TextButton } from "../../../theme/parts.tsx";
import { LevelBadges, page, TaskList } from "../../../theme/tasks.tsx";

/**
 * Width of the side panel; the task list starts 10 to the right of it. The rings keep their centre
 * at x 188, half of this width: the first is at 98 with width 180, the seventh at 50 with width
 * 276. Only the first starts visible, at alpha 0.4.
 */
const SIDE = 376;
/**
 * Shared by the dark and the gold copy of the name. The dark one is drawn first and lies 1 right
 * and 2 down, which makes a shadow, so both labels need the same text.
 */
const name = { fontSize: 26, bold: true } as const;

/** Points of the adventure raise a level; the level brings a hero, a vocation or a reward. */
export default scene(
  "View",
  page,
  <Skin of="panelDark" name="banner1" left={0} top={0} bottom={0} width={SIDE} alpha={0.85} />,
  <box left={0} top={0} width={SIDE} height={624} mouseThrough>
    {times(7, (index) => (
      <Skin
        of="ring"
        name={`0${index + 1}`}
        x={98 - index * 8}
        y={290 - index * 8}
        width={180 + index * 16}
        height={180 + index * 16}
        alpha={index === 0 ? 0.4 : 0}
      />
    ))}
    <image var="img_hero" skin="dynamic/datas/heroPic/exp_gift.png" x={48} y={232} width={280} height={308} />
    <box var="box_listPointInfo" width={SIDE} height={250} mouseThrough>
      <label look="headingLight" x={24} y={24} text="历练等级" />
      <LevelBadges x={24} y={60} named />
      <label look="light" x={150} y={64} text="历练点:" />
      <label var="lab_curExperiencedValue" look="number" fontSize={28} x={150} y={94} text="120" />
      <label var="lab_totalExperiencedValue" look="light" x={204} y={101} text="/200" />
      <progress var="progressBar_experiencedValue" look="gold" value={0.6} x={150} y={138} width={200} />
      <label var="lab_pointDesc" look="smallLight" fontSize={19} x={24} y={192} text="解锁" />
      <label var="lab_nameBlack" {...name} color={color.night} x={72} y={188} text="第一角色" />
      <label var="lab_nameWhite" {...name} color={color.gold} x={71} y={186} text="第一角色" />
      <label var="lab_desc1" look="light" fontSize={18} x={186} y={193} text="一起战斗！" />
    </box>
    <TextButton var="btn_unlock" name="botton_unlock" look="gold" x={98} y={538} width={180} click="tab" label="解锁" />
  </box>,
  <TaskList cell="ExperiencedTaskItem" left={SIDE + 10} allDone="这里的事都办完了。“角色任务”每天还会带来历练点。" />,
);
