/*
 * Draws a window over the dimmed view: a title ribbon that rises above its edge, an icon beside a
 * progress bar, a row of rewards that scrolls sideways, and two buttons placed evenly about the
 * middle.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, Dim, Icon, Ribbon, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The count is made of two labels: `lab_totalCount` stands before the slash, and `lab_count`
 * brings the slash with it. Both have fixed places, so a longer first number needs the second
 * label moved.
 */
export default scene(
  "View",
  full,
  <Dim />,
  <box var="box_main" centerX={0} centerY={0} width={760} height={420} mouseEnabled>
    <image var="img_main" {...skin("panel")} width={760} height={420} />
    <Ribbon titleVar="lab_title" title="聚集点名称" width={360} centerX={0} top={-26} />
    <image var="img_guildIcon" skin="dynamic/datas/icon/func/gem.png" x={40} y={52} width={84} height={84} />
    <progress var="progress" look="green" value={0.5} x={140} y={88} width={420} />
    {/* Code makes the ground as wide as the counts reach. */}
    <box x={576} y={78} width={140} height={40} mouseThrough>
      <Skin of="card" var="img_shadow" width={72} height={40} />
      <label var="lab_totalCount" look="over" x={14} y={8} text="50" />
      <label var="lab_count" look="over" x={35} y={8} text="/50" />
    </box>
    <Skin of="inset" x={40} y={156} width={680} height={140} />
    <list var="list_head" x={60} y={176} width={640} height={110} repeatY={1} spaceX={16} scroll="x">
      <Cell>
        <Icon />
      </Cell>
    </list>
    <TextButton var="btn_exit" look="teal" x={180} y={320} width={180} click="page" label="退 出" />
    <TextButton var="btn_receive" look="gold" x={400} y={320} width={180} click="tab" label="领取奖励" />
  </box>,
);
