/*
 * Lays out the popup for upgrading a cabin. On the left stand the conditions, with current and
 * next level, and the costs; on the right what the upgrade unlocks and the rewards. The unlock
 * section holds three alternative contents in one place, of which the list of rooms starts
 * visible. The upgrade button lies below all four sections.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Amounts, CabinPopup, Section } from "../../../theme/homeShip.tsx";
import { Cell, CloseSign, Icon, Skin, TextButton, Tick } from "../../../theme/parts.tsx";

/**
 * Sample rows of name, present value and gain for the attribute content of the unlock section. The
 * row's position gives the number in its var names.
 */
const ATTRIBUTES = [
  ["攻击", "1111", "245"],
  ["防御", "24534", "245"],
  ["生命", "2097245", "24534"],
];

/**
 * Used for both costs and rewards. Its parts carry a name and no var, because the cell is
 * repeated.
 */
const ItemCell = () => (
  <box width={110} height={130}>
    <Icon name="item_item" x={7} />
    <html name="htmlDiv_itemInfo" fontSize={16} color="#c4c4c4" y={102} innerHTML="9/4" />
  </box>
);

/**
 * The sections form two columns, 28 to 568 and 584 to 1152, with 16 between them and 28 left at
 * the right edge. The rows keep the same gap of 16: 304 to 320. Widening one section means moving
 * its neighbour. box_room_container1, 2 and 4 overlap, so show just one of them.
 */
export default scene(
  "View",
  full,
  <label var="lab_bg" {...full} bgColor="#000000" alpha={0.8} mouseEnabled />,
  <CabinPopup title="船舱升级" width={1180} height={640}>
    <Section title="升级条件：" x={28} y={48} width={540} height={256}>
      <Skin of="disc" var="yuanxingbeijing" x={282} y={36} width={84} height={84} alpha={0.5} />
      <label var="lab_roomName" look="title" fontSize={24} x={30} y={62} width={190} text="鹦鹉螺号" />
      <label var="lab_curLv" look="light" fontSize={22} x={220} y={64} text="Lv.1" />
      <Skin of="arrow" x={304} y={58} />
      <label var="lab_nextLv" look="gain" fontSize={22} x={360} y={64} text="Lv.2" />
      <list var="list_upCondition" x={30} y={110} width={480} height={130} repeatX={1} spaceY={6} scroll="y">
        <Cell>
          <box width={480} height={38}>
            <Skin of="ring" x={2} y={4} width={30} height={30} />
            <Tick name="img_complete" x={0} y={1} />
            <html name="htmlDiv_conditionContent" fontSize={16} color="#c4c4c4" x={48} y={9}>
              拥有3个77级伙伴
            </html>
          </box>
        </Cell>
      </list>
    </Section>
    <Section title="升级消耗" x={28} y={320} width={540} height={212}>
      <Amounts name="list_cost" centerX={0} y={62}>
        <Cell>
          <ItemCell />
        </Cell>
      </Amounts>
    </Section>
    <Section title="功能解锁" titleVar="lab_unlockTitle" x={584} y={48} width={568} height={256}>
      <html var="htmlDiv_funUnlockInfo" fontSize={20} color="#ffffff" x={200} y={56} innerHTML="最大船舱数量：20" />
      <box var="box_room_container1" y={88} width={568} height={160} mouseThrough>
        <list var="list_funUnlockInfo" centerX={0} height={160} repeatY={1} spaceX={12}>
          <Cell>
            <box width={166} height={160}>
              <image name="img_roomIcon" skin="dynamic/datas/carrierRoom/energy.png" x={8} width={150} height={100} />
              <Skin of="strip" name="img_nameCon" y={66} width={166} height={32}>
                <label name="label_roomName" look="over" y={5} width={166} align="center" text="能量舱" />
              </Skin>
              <html name="htmlDiv_itemInfo1" fontSize={16} color="#c4c4c4" x={48} y={108} innerHTML="数量：1" />
              <html name="htmlDiv_itemInfo2" fontSize={16} color="#c4c4c4" x={48} y={134} innerHTML="等级：10" />
            </box>
          </Cell>
        </list>
      </box>
      <box var="box_room_container2" y={88} width={568} height={160} visible={false} mouseThrough>
        <Skin of="glow" x={209} y={4} width={150} height={150} blendMode="add" alpha={0.4} />
        <image skin="res/carrier/flask.png" x={234} y={28} width={100} height={100} />
      </box>
      <box var="box_room_container4" y={78} width={568} height={170} visible={false} mouseThrough>
        {ATTRIBUTES.map(([name, value, gain], index) => {
          // The rows stand at 10, 62 and 114, which keeps the third inside the box's height of
          // 170.
          const y = 10 + index * 52;
          // A plain array puts the four parts straight into the box, without a wrapper per row, so
          // each part adds the row's y itself. The vars count from 1: index 0 gives
          // lab_newAttrName1, lab_newAttrValue1, img_arrow1 and lab_add1. To hide a row, code has
          // to hide all four.
          return [
            <label var={`lab_newAttrName${index + 1}`} look="light" x={70} y={y} text={name} />,
            <label var={`lab_newAttrValue${index + 1}`} look="light" x={170} y={y} width={150} align="right">
              {value}
            </label>,
            <Skin of="arrowUp" var={`img_arrow${index + 1}`} x={350} y={y + 4} />,
            <label var={`lab_add${index + 1}`} look="gain" x={390} y={y} text={gain} />,
          ];
        })}
      </box>
    </Section>
    <Section title="升级奖励" x={584} y={320} width={568} height={212}>
      <Amounts name="list_lvUpReward" centerX={0} y={62}>
        <Cell>
          <ItemCell />
        </Cell>
      </Amounts>
    </Section>
    <TextButton var="btn_lvUp" look="gold" x={490} y={550} width={200} click="equip" label="升级" />
    <CloseSign />
  </CabinPopup>,
);
