/*
 * Builds the scene that closes a chapter from a title, a time caption and whether it was won.
 * Dimming layers come first, and the box with all texts, reward lists and the button lies on top
 * of them. The `won` flag changes which nodes exist: a loss adds the vignette `bg`, a win adds the
 * line with `lab_lastTimes`, so that label is absent after a loss. The timeline `in` moves `dian`
 * and `box_uiContainer`, so its targets must keep the same names as those nodes.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "./arrange.tsx";
import { fadeIn, popIn } from "./motions.ts";
import { Cell, Dim, IconBig, Skin, Sound, TextButton } from "./parts.tsx";

/**
 * `name` makes the vars, such as `img_money` and `lab_money`, while `icon` picks the picture, here
 * `gold`. The boxes start at 90, 420 and 750; a fourth would start at 1080 and leave the 1100 wide
 * container.
 */
const GAINS = [
  { name: "exp", caption: "经验：", value: "68亿", icon: "exp" },
  { name: "money", caption: "金币：", value: "59866", icon: "gold" },
  { name: "diamond", caption: "钻石：", value: "0", icon: "diamond" },
];

/**
 * Returns bare nodes without a box, so `x` counts from the parent. With 500 of width, the columns
 * at 30 and 570 end at 530 and 1070.
 */
const Rewards = ({ list, title, x }: { list: string; title: string; x: number }) => [
  <label look="headingLight" x={x} y={110} text={title} />,
  <list var={list} x={x} y={150} width={500} height={112} repeatY={1} spaceX={14} scroll="x" elastic>
    <Cell>
      <IconBig>
        <Sound click="tab2" />
      </IconBig>
    </Cell>
  </list>,
];

/** How a chapter ended and what it gave. */
export const chapterResult = ({ title, time, won }: { title: string; time: string; won: boolean }) =>
  scene(
    "View",
    full,
    <Dim alpha={0.75} />,
    !won && <image name="bg" skin="res/kit/vignette.png" {...full} />,
    <image name="dian" skin="res/main/mask.png" {...full} alpha={0.4} />,
    <box var="box_uiContainer" centerX={0} centerY={20} width={1100} height={560} {...middle} mouseThrough>
      <Skin of="strip" x={-170} y={50} width={1440} height={350} />
      <Skin of="ribbon" x={340} y={-20} width={420} height={72}>
        <label look="title" fontSize={34} width={420} y={10} align="center" text={title} />
      </Skin>
      <label look="light" x={380} y={66} width={160} align="right" text={time} />
      <label var="lab_time" look="number" x={546} y={64} text="01:07:00" />
      <Rewards list="list_temp_reward" title="临时奖励" x={30} />
      <Rewards list="list_conclude_reward" title="通关奖励" x={570} />
      {GAINS.map(({ name, caption, value, icon }, index) => (
        <box x={90 + index * 330} y={290} width={300} height={44} mouseThrough>
          <image var={`img_${name}`} skin={`dynamic/datas/icon/item/${icon}.png`} width={44} height={44} />
          <label look="light" x={54} y={9} text={caption} />
          <label var={`lab_${name}`} look="number" x={120} y={8} text={value} />
        </box>
      ))}
      <label name="rule" look="smallLight" y={358} width={1100} align="center" text="超过背包上限的装备会被熔炼" />
      {won && [
        <label look="light" x={420} y={414} width={160} align="right" text="今日剩余次数：" />,
        <label var="lab_lastTimes" look="number" x={586} y={412} text="4" />,
      ]}
      <TextButton var="btn_ok" look="gold" x={450} y={456} width={200} label="退出副本" />
    </box>,
    timeline("in", fadeIn("dian", 0, 8), popIn("box_uiContainer", 2)),
  );
