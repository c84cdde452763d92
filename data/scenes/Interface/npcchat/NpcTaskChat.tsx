/*
 * Lays out a task talk with three faces that overlap in `layout`: `box_taskConfirm` with three
 * tasks to pick from, `img_chat` with the talk, and `img_TaskInfo` with the task's text, rewards
 * and the button to go on. Only `img_TaskInfo` starts visible, so each step has to hide one face
 * and show the next. The portraits and the name ribbon belong to none of them and stay throughout.
 * Task rows repeat every 88, so the third ends at 2 * 88 + 76 = 252, the full height of its box.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Icon, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * Height of both bars, which are tied to the edges by `top` and `bottom` and so stay there at
 * other view heights.
 */
const BAR = 76;
/**
 * Shared by `layout` and both panels, since one panel takes the other's place. What lies inside is
 * placed by fixed numbers and doesn't follow: the ribbon, 260 wide at x 250, is centred only while
 * this is 760.
 */
const WIDTH = 760;
/**
 * Makes the task's text and the talk wrap alike. From x 121 a line ends at 639, which leaves 121
 * on the right as well and stops just short of `lab_speed` at 640.
 */
const story = { fontSize: 27, color: color.ink, leading: 6, wordWrap: true, width: 518 } as const;

/** An NPC hands out tasks: first which one, then the talk, then what it asks and gives. */
export default scene(
  "View",
  full,
  <image var="img_bg" skin="res/kit/vignette.png" {...full} mouseEnabled>
    <image var="img_topBg" skin="res/main/mask.png" left={0} right={0} top={0} height={BAR} />
    <image var="img_bottomBg" skin="res/main/mask.png" left={0} right={0} bottom={0} height={BAR} />
    <button var="btn_back" look="teal" left={20} top={8} width={270} height={60} labelSize={22}>
      这种小事不要找我了
    </button>
    <button var="btn_update" look="plain" right={20} top={12} visible={false} />
  </image>,
  <image var="img_chatContainer" centerX={0} bottom={0} width={1240} height={470} mouseThrough>
    <image var="image_l" skin="dynamic/datas/heroPic/half_hero_girl.png" x={-100} y={30} width={400} height={440} />
    <image var="image_r" skin="dynamic/datas/heroPic/half_hero_boy.png" x={940} y={30} width={400} height={440} />
    <box var="layout" x={240} width={WIDTH} height={450} mouseThrough>
      <image var="img_TaskInfo" {...skin("panel")} y={120} width={WIDTH} height={320} mouseEnabled>
        <Skin of="heading" var="img_name" x={121} y={48} width={518} height={40}>
          <label var="lab_taskName" look="heading" y={5} width={518} align="center" text="浮岛上的旧灯" />
        </Skin>
        <label var="lab_speed" look="text" x={640} y={54} text="(0/0)" />
        <html var="text_cont" {...story} x={121} y={98}>
          灯塔第三层的齿轮被云蟹偷走了，替我取回三枚，夜航的船才看得见岸。
        </html>
        <label var="lab_rew" look="small" fontSize={18} x={60} y={250} text="奖励预览：" />
        <box var="box_icon" x={152} y={222} width={264} height={76} mouseThrough>
          {times(3, (index) => (
            <Icon name={`icon_reward${index + 1}`} x={index * 88} scale={0.79} />
          ))}
        </box>
        <TextButton var="btn_next" look="gold" x={540} y={230} width={180} label="前往" />
      </image>
      <image var="img_chat" {...skin("panel")} y={120} width={WIDTH} height={320} visible={false} mouseEnabled>
        <html var="text_chat" {...story} x={121} y={60} innerHTML="你来得正好，坐下听我说。" />
        <button var="btn_chatNext" look="gold" x={540} y={230} width={180} label="下一步" />
      </image>
      <box var="box_taskConfirm" x={140} y={170} width={480} height={252} visible={false} mouseThrough>
        {times(3, (index) => (
          <button var={`btn_taskItem${index}`} {...skin("card")} y={index * 88} width={480} height={76}>
            <image name="img_state" x={18} y={14} width={48} height={48} />
            <label name="lab_taskName" look="light" fontSize={24} x={84} y={22} width={380} text="浮岛上的旧灯" />
            <Sound click="click" />
          </button>
        ))}
      </box>
      <Skin of="ribbon" var="img_npcName" x={250} y={96} width={260} height={56}>
        <label var="lab_NPCName" look="title" fontSize={22} y={12} width={260} align="center" text="张三李四" />
      </Skin>
    </box>
    <box var="box_funcBtnContainer" x={1010} y={40} width={110} height={48} mouseThrough />
  </image>,
);
