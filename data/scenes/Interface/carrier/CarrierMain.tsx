/*
 * Lays out the ship screen: the ship room behind, a home button and collect and zoom buttons over
 * it, and a 400 by 560 panel on the right for details of one room. The panel stacks nine cabin
 * boxes in the same place, and the room number passed down builds the names by which code can
 * reach them and their parts. Numbers, names and bar widths written here are sample values that
 * hold the layout until real ones are set.
 */
import type { Child } from "#scene";
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { ShipRoom } from "../../../theme/homeShip.tsx";
import { skin } from "../../../theme/kit.ts";
import { IconButton, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * Cabins share one position and size, so two visible at once would draw over each other; whoever
 * shows one must hide the last. Type 1 starts visible, while type 3, for example, becomes
 * container_room3 and starts hidden.
 */
const Cabin = ({ type, children }: { type: number; children?: Child }) => (
  <box var={`container_room${type}`} x={20} y={64} width={360} height={420} visible={type === 1} mouseThrough>
    {children}
  </box>
);

/**
 * The fragment adds two labels straight into the cabin, so y counts from the cabin's top. The
 * value is right-aligned in a box from 190 to 350, which lets longer numbers grow leftwards and
 * keeps 10 free at the cabin's right edge.
 */
const Fact = ({ caption, name, value, y }: { caption: string; name: string; value: string; y: number }) => (
  <>
    <label look="light" x={10} y={y} text={caption} />
    <label var={name} look="gain" x={190} y={y} width={160} align="right" text={value} />
  </>
);

/**
 * Type 3 gives btn_room3_lvUp. At x 90 and width 180 the button is centred in the 360 wide cabin,
 * and y 350 keeps it below the tallest content, the 330 high box of room 3.
 */
const LevelUp = ({ type }: { type: number }) => (
  <button var={`btn_room${type}_lvUp`} look="gold" x={90} y={350} width={180} label="升级设施" />
);

/**
 * Room 3 has two states drawn over the same spot, img_room3_noProducter and
 * img_room3_hasProducter. The second starts hidden, so the two must be switched as a pair. Types 5
 * to 9 get empty boxes, which keeps a container_room name in place for each number from 1 to 9.
 */
export default scene(
  "View",
  full,
  <box var="img_mapInfoContainer" {...full}>
    <ShipRoom sky={1} />
    <sprite var="sp_container" />
  </box>,
  <IconButton var="btn_home" of="home" right={16} top={8} />,
  <button var="btn_collectAll" look="gold" left={40} bottom={24} width={190} label="一键收取" />,
  <IconButton var="btn_roomScaleMin" of="minus" left={260} bottom={34} />,
  <image var="img_uiContainer" {...skin("panelDark")} right={30} centerY={20} width={400} height={560}>
    <label var="lab_roomName" look="headingLight" y={24} width={400} align="center" text="鹦鹉螺号" />
    <Cabin type={1}>
      <Fact caption="金币获取效率" name="lab_room1_goldEarn" value="66" y={30} />
      <Fact caption="经验获取效率" name="lab_room1_expEarn" value="66" y={80} />
      <button var="btn_room1_skin" look="teal" x={90} y={270} width={180} label="皮肤" />
      <LevelUp type={1} />
    </Cabin>
    <Cabin type={2}>
      <image var="img_room2_container" {...skin("bar")} y={60} width={360} height={24}>
        <image var="img_room2_expBar" {...skin("barBlue")} width={200} height={24} />
      </image>
      <label var="lab_room2_expValue" look="light" y={96} width={360} align="center" text="66" />
      <LevelUp type={2} />
    </Cabin>
    <Cabin type={3}>
      <image var="img_room3_container" {...skin("insetDark")} width={360} height={330}>
        <label var="lab_room3_showCookUi" look="link" x={20} y={14} text="▲点击查看详情" />
        <image var="img_room3_noProducter" width={360} height={60}>
          <label look="light" y={60} width={360} align="center" text="等待新的生产订单" />
        </image>
        <image var="img_room3_hasProducter" width={360} height={320} visible={false}>
          <Skin of="bar" x={20} y={60} width={320} height={20} />
          <image var="img_room3_cdBar" {...skin("barGreen")} x={20} y={60} width={180} height={20} />
          <label var="lab_room3_cd" look="over" y={60} width={360} align="center" text="00:00:00" />
          <image var="img_room3_cookFood" {...skin("slot")} x={20} y={100} width={96} height={96}>
            <image
              var="img_room3_foodIcon"
              skin="dynamic/datas/icon/item/meat_gold.png"
              x={8}
              y={8}
              width={80}
              height={80}
            />
          </image>
          <label var="lab_room3_foodName" look="light" x={136} y={110} text="烤风羊" />
          <TextButton var="btn_room3_countSub" look="plain" x={20} y={210} width={56} height={56} label="-" />
          <label var="lab_room3_curCount" look="number" x={80} y={224} width={60} align="center" text="66" />
          <TextButton var="btn_room3_countAdd" look="plain" x={144} y={210} width={56} height={56} label="+" />
          <TextButton var="btn_room3_max" look="plain" x={210} y={210} width={90} height={56} label="最多" />
          <button var="btn_room3_drawFood" look="gold" x={220} y={130} width={120} label="收取" />
        </image>
      </image>
      <LevelUp type={3} />
    </Cabin>
    <Cabin type={4}>
      <image var="img_room4_container" {...skin("insetDark")} width={360} height={230}>
        <label look="headingLight" x={20} y={16} text="宿舍状态" />
      </image>
      <Fact caption="入住成员：" name="lab_room4_memberName" value="小绿帽" y={70} />
      <Fact caption="属性加成：" name="lab_room4_attrAdd" value="+0%" y={120} />
      <label var="lab_room4_changeHero" look="link" x={10} y={170} text="切换入住英雄" />
      <LevelUp type={4} />
    </Cabin>
    {[5, 6, 7, 8, 9].map((type) => (
      <Cabin type={type} />
    ))}
    <button var="btn_back" look="teal" x={30} y={482} width={160} label="返回" />
    <button var="btn_creareEmptyRoom" look="gold" x={210} y={482} width={160} label="整备" />
  </image>,
);
