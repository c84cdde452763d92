/*
 * Lays out a page with a panel of points on top, a scrolling list below it and a column of tabs at
 * the right. `DailyPage` is the frame: it hands `activity` to the panel and puts `children` into
 * the cell of the list. `Chests` and `DailyRow` are bare fragments without a box, so their
 * coordinates count from the node that takes them in. Panel and list share the width 1120 and the
 * shift of -90, and the panel ends at 88 + 150 = 238, just above the list's top of 252, so a
 * change to one needs the other changed too.
 */
import type { Child } from "#scene";
import { full, times } from "./arrange.tsx";
import { Backdrop } from "./heroPages.tsx";
import { Cell, Icon, SideTabs, Skin, TextButton, Tick } from "./parts.tsx";
import { ScreenTop } from "./screenTop.tsx";

/** Points of today, and the chests that they open. */
const Activity = ({ children }: { children?: Child }) => (
  <box var="up" centerX={-90} top={88} width={1120} height={150} mouseThrough>
    <Skin of="panelDark" name="up_tittle" width={1120} height={150} />
    <image name="icon_be active" skin="dynamic/datas/icon/func/flame.png" x={26} y={24} width={64} height={64} />
    <label look="number" fontSize={28} x={98} y={32} text="66" />
    <label look="light" x={98} y={72} text="今　活跃点" />
    <label look="light" x={118} y={72} text="日" />
    {children}
  </box>
);

/**
 * The index sets both place and sample state: chest 0 at x 300 shows the tick, chest 1 at 425 the
 * frame, and chests 2 to 4 the lock. The names inside a chest repeat in all five, so only the
 * parent, `reward1` to `reward5`, tells them apart.
 */
export const Chests = () => (
  <>
    <Skin of="divider" name="bg_left_reward" x={222} y={75} width={110} anchorX={0.5} rotation={90} />
    <Skin of="divider" name="bg_right_reward" x={914} y={75} width={110} anchorX={0.5} rotation={90} />
    <progress look="gold" value={0.2} x={240} y={112} width={640} />
    {times(5, (index) => (
      <box name={`reward${index + 1}`} x={300 + index * 125} y={14} width={90} height={120} mouseThrough>
        <Skin of="disc" name="bg_ellipses1" width={90} height={90} />
        <image name="bg_rewards" skin="dynamic/datas/icon/item/chest_gold.png" x={10} y={8} width={70} height={70} />
        <Skin of="lock" name="rewards_lock" x={25} y={22} visible={index > 1} />
        <Tick name="rewards_have" x={52} y={48} visible={index === 0} />
        <Skin of="cardOn" name="rewards_receive" width={90} height={90} visible={index === 1} />
        <label name="start" look="over" y={74} width={90} align="center" text={`${index + 1}00`} />
      </box>
    ))}
    <label look="light" x={140} y={41} text="/500" />
    <TextButton var="btn_rule" look="plain" x={950} y={44} width={140} height={56} label="规则说明" />
  </>
);

/** One of the three pages of the daily activities: points on top, what can be done below. */
export const DailyPage = ({
  title,
  chosen,
  activity,
  children,
}: {
  /**
   * Shown by `ScreenTop`; the page itself draws no title.
   */
  title: string;
  /**
   * Index of the selected tab, counted from 0 in the order of `items` below: 1 selects 资源找回.
   */
  chosen: number;
  /**
   * Drawn after the panel's own flame and labels, so it lies over them where they overlap. The
   * room is 1120 by 150.
   */
  activity: Child;
  /**
   * Content of the list's one cell, 1120 by 104. It comes before the buttons, which cover x 930 to
   * 1090, so keep it left of 930. `button_goto` and `button_finish` share that place, and the
   * second starts hidden: showing it means hiding the first.
   */
  children: Child;
}) => (
  <>
    <Backdrop var="bg" />
    <image name="dian" skin="res/main/mask.png" {...full} alpha={0.3} />
    <Activity>{activity}</Activity>
    <list centerX={-90} top={252} bottom={20} width={1120} repeatX={1} spaceY={10} scroll="y">
      <Cell>
        <box width={1120} height={104}>
          <Skin of="card" name="bg_black" width={1120} height={104} />
          <Skin of="divider" name="xian" x={120} y={52} width={460} />
          {children}
          <TextButton
            var="button_goto"
            name="button_leavefor"
            look="teal"
            x={930}
            y={20}
            width={160}
            click="Sound2"
            label="前 往"
          />
          <button var="button_finish" look="gold" x={930} y={20} width={160} visible={false} label="完 成" />
        </box>
      </Cell>
    </list>
    <box var="box_right" right={12} top={100} width={180} height={240} mouseThrough>
      {times(3, (index) => (
        <Skin of="shade" name={`bg_little${index + 1}_`} visible={false} />
      ))}
      <SideTabs
        selectedIndex={chosen}
        width={180}
        items={[{ caption: "每日任务", red: "byCode" }, { caption: "资源找回" }, { caption: "限时活动" }]}
      >
        <sprite name="labelFlag" />
        <sprite name="flag" />
      </SideTabs>
    </box>
    <ScreenTop title={title}>
      <image var="img_title" visible={false} />
      <image var="img_funcName" visible={false} />
    </ScreenTop>
  </>
);

/** What a row of the daily tasks and activities says about itself. */
export const DailyRow = ({ value, children }: { value: string; children?: Child }) => (
  <>
    <image skin="dynamic/datas/icon/func/quest.png" x={22} y={14} width={76} height={76} />
    <label name="tittle" var="lab_title" look="headingLight" x={120} y={16} text="黑市" />
    <label look="light" x={120} y={62} text="通关剧情第五章" />
    <progress var="pregressBar_taskPro" look="green" value={1} x={600} y={42} width={180} />
    <label look="over" x={600} y={42} width={180} align="center" text={value} />
    <Icon scale={0.8} x={830} y={14} />
    {children}
  </>
);
