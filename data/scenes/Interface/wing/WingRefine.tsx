/*
 * Arranges the page for refining a wing. On the left stand the wing picture, its name and refine
 * state, and links to ways of getting one; the sheet on the right holds four attribute rows, the
 * material cost and the refine button. An introduction text for the case without a wing waits
 * hidden in the same sheet.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { SheetHeading } from "../../../theme/heroPages.tsx";
import { Icon, IconButton, RedDot, Skin, TextButton } from "../../../theme/parts.tsx";
import { enter, WingSheet, wingPage } from "../../../theme/wings.tsx";

/**
 * img_wingShade and img_wing use the same picture on the same rectangle, the grey half-transparent
 * one underneath, so it shows through only while img_wing is hidden or faded. box_noWear reaches
 * from y 20 to 110 and would run into box_baseProp and the first attribute row, so they should not
 * show together. The rows repeat at steps of 74, the last from 222 to 288 within 300, and repeat
 * their label names too: reach them through box1 to box4. The red dot is a child of btn_refine and
 * moves with it.
 */
export default scene(
  "View",
  wingPage,
  <box name="zuo" left={130} centerY={36} width={620} height={610} mouseThrough>
    <Skin of="glow" name="wingSkin" x={60} y={20} width={500} height={440} blendMode="add" alpha={0.25} />
    <image var="img_wingShade" skin="res/wing/wing.png" x={160} y={90} width={300} height={300} gray alpha={0.5} />
    <image var="img_wing" skin="res/wing/wing.png" x={160} y={90} width={300} height={300} />
    <Skin of="plus" var="img_add" x={288} y={218} visible={false} />
    <Skin of="strip" var="img_wearBg" x={85} y={430} width={450} height={52} />
    <Skin of="divider" var="img_wearLine" x={110} y={484} width={400} />
    <label var="lab_wear" look="title" fontSize={22} x={100} y={441} width={300} text="尚未佩戴坠天使之翼" />
    <label var="lab_refine" look="light" x={420} y={444} text="(未精炼)" />
    <box var="box_getWay" x={85} y={500} width={450} height={60} mouseThrough>
      <label var="lab_getWay" look="light" x={20} y={18} text="神翼获得方式" />
      <label var="lab_buy" look="link" x={180} y={18} mouseEnabled text="前往商城购买" />
      <label var="lab_compose" look="link" x={330} y={18} mouseEnabled text="翅膀合成" />
    </box>
  </box>,
  <WingSheet>
    <box var="box_noWear" x={30} y={20} width={400} height={90} visible={false}>
      <label look="smallLight" width={400} wordWrap>
        一种可以持续进化的神圣羽翼，大幅度提高佩戴者对敌人造成的伤害，但
      </label>
      <label look="smallLight" y={46} width={400} wordWrap>
        可以保护佩戴者以减少敌人对其的伤害，是战斗中最为使用的翅膀
      </label>
    </box>
    <box var="box_baseProp" name="you1" x={20} y={24} width={420} height={36}>
      <SheetHeading>基础属性</SheetHeading>
    </box>
    <box var="box_attr" x={30} y={80} width={400} height={300} mouseThrough>
      {times(4, (index) => (
        <box name={`box${index + 1}`} y={index * 74} width={400} height={66}>
          <Skin of="insetDark" width={400} height={66} />
          <label name="attrName" look="light" x={16} y={8} text="生命五个字：" />
          <label name="attrValue" look="gain" x={180} y={8} text="+123456" />
          <label name="refineName" look="smallLight" x={16} y={38} text="随机：" />
          <label name="refineValue" look="smallLight" x={180} y={38} text="+100086~388888" />
        </box>
      ))}
    </box>
    <box var="box_bottom" name="you2" y={390} width={460} height={210} mouseThrough>
      <box var="box_cost" x={20} width={420} height={130} mouseThrough>
        <SheetHeading>消耗材料</SheetHeading>
        <Icon var="iconCost" x={162} y={38} />
      </box>
      <TextButton var="btn_refine" look="gold" x={130} y={140} width={200} click="equip" label="精 炼">
        <RedDot name="sp_redPoint" />
      </TextButton>
    </box>
    <IconButton var="btn_rule" of="help" x={420} y={42} />
  </WingSheet>,
  enter(),
);
