/*
 * Draws one task entry: a round head in a ring, the task's name and state beside it, and a reward
 * icon at the right. The three state boxes lie on the same spot and get their name line from
 * `State`. Only `box_conduct` starts visible, so a change of state has to hide one box and show
 * another.
 */
import type { Child } from "#scene";
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Icon, RoundMask, Skin } from "../../../theme/parts.tsx";

/** What the task wants, in one of its three states; code finds the texts by name within the shown box. */
const State = ({ id, children }: { id: string; children: Child }) => (
  <box var={id} x={78} y={8} width={166} height={56} visible={id === "box_conduct"} mouseThrough>
    <text name="text_name" look="over" fontSize={17} width={220} overflow="hidden" text="[主线]任务一二三" />
    {children}
  </box>
);

/**
 * Later children cover earlier ones: the ring follows the head to frame the edge of its round
 * mask, and the state mark follows the ring because it overlaps it. The head of 56 sits 6 inside
 * the ring of 68, which keeps both on one centre.
 */
export default scene(
  "View",
  { width: 306, height: 72 },
  <Skin of="strip" var="img_cellBg" x={30} y={2} width={276} height={68} mouseEnabled />,
  <panel var="panel_taskTip" width={306} height={72} />,
  <Skin of="disc" x={4} y={2} width={68} height={68} />,
  <image var="img_head" x={10} y={8} width={56} height={56}>
    <image var="img_icon" width={56} height={56} />
    <RoundMask size={56} />
  </image>,
  <Skin of="ring" var="img_cellBox" x={4} y={2} width={68} height={68} />,
  <image var="img_state" skin="dynamic/datas/icon/task/tanhao_zhuxian.png" x={46} y={-2} width={30} height={34} />,
  <State id="box_conduct">
    <html
      name="text_task"
      fontSize={14}
      color="#fbcd7e"
      y={30}
      width={176}
      height={20}
      wordWrap={false}
      overflow="hidden"
      innerHTML="去风车塔找守灯人"
    />
    <text name="text_progress" look="over" fontSize={14} color="#fbcd7e" x={124} y={30} height={20} text="(3/5)" />
  </State>,
  <State id="box_complete">
    <text name="text_state" look="over" fontSize={16} color={color.green} y={28} text="(已完成)" />
  </State>,
  <State id="box_receive">
    <text name="text_state" look="over" fontSize={16} color="#ff7e7e" y={28} text="(未接取)" />
  </State>,
  <Icon var="view_RewardIcon" scale={0.56} x={246} y={9} />,
);
