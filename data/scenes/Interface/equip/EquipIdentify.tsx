/*
 * Lays out the smith's page for identifying gear, with tabs to switch to gems. The chosen piece
 * and its attributes stand at the left and the gear list at the right. Several nodes share a place
 * and differ in what is visible at the start, so changing the state of the page means showing some
 * and hiding others. The gem side is an empty box of the same size, to be filled by code.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { IconButton, SideTabs, Skin, Sound } from "../../../theme/parts.tsx";
import { GearHead, GearList, Smithy } from "../../../theme/smith.tsx";

/**
 * btn_identify runs from 140 to 340, across both other buttons (50 to 230 and 250 to 430), so it
 * must be hidden before they are shown. Whatever is left after name and caption is spread onto the
 * button, so a new property here reaches it directly. "as const" keeps look as its exact words
 * instead of a plain string.
 */
const ACTIONS = [
  { name: "btn_puton", caption: "前往穿戴", look: "teal", x: 50, width: 180, visible: false },
  { name: "btn_mosaic", caption: "前往镶嵌", look: "gold", x: 250, width: 180, visible: false },
  { name: "btn_identify", caption: "鉴定", look: "gold", x: 140, width: 200 },
] as const;

/**
 * img_noIdentify and img_identify fill the same rectangle, and panel_rich lies 10 pixels inside it
 * to hold the attributes. The two hints in the tip share a place in the same way. The panels are
 * 480 and 490 wide with 10 between them, which adds up to the box's 980. box_success has no size:
 * it marks the middle of the left panel, (240, 300) of 480 by 600, so what is put in it is placed
 * from there.
 */
export default scene(
  "View",
  full,
  <Smithy title="铁匠">
    <Skin of="tip" centerX={-575} bottom={390} width={260} height={120}>
      <label var="lab_identifyDesc" look="light" x={18} y={14} width={224} wordWrap leading={4}>
        鉴定可以发现装备的特殊属性，希望你能用好它
      </label>
      <label var="lab_gemMosaicDesc" look="light" x={18} y={14} width={224} wordWrap leading={4} visible={false}>
        每个空位只能镶嵌一个宝石哦~
      </label>
    </Skin>
    <box var="box_identify" centerX={50} centerY={40} width={980} height={600} mouseThrough>
      <Skin of="panelDark" width={480} height={600} mouseEnabled />
      <GearHead width={480} />
      <label look="headingLight" fontSize={20} x={24} y={160} text="属性" />
      <image var="img_noIdentify" {...skin("insetDark")} x={20} y={190} width={440} height={262}>
        <Skin of="help" x={198} y={80} />
        <label look="smallLight" fontSize={20} y={140} width={440} align="center" text="鉴定属性未知" />
      </image>
      <image var="img_identify" {...skin("insetDark")} x={20} y={190} width={440} height={262} visible={false} />
      <panel var="panel_rich" x={30} y={200} width={420} height={242} scroll="y" />
      <Skin of="strip" var="img_identifyCost" x={60} y={462} width={360} height={44}>
        <label var="lab_costNum" look="light" x={60} y={10} text="鉴定花费：9999万" />
        <image var="img_costIcon" skin="dynamic/datas/icon/item/gold.png" x={236} y={4} width={36} height={36} />
      </Skin>
      {ACTIONS.map(({ name, caption, ...button }) => (
        <button var={name} {...button} y={520}>
          {caption}
          <Sound click="equip" />
        </button>
      ))}
      <Skin of="panelDark" x={490} width={490} height={600} mouseEnabled />
      <label look="smallLight" fontSize={19} x={490} y={24} width={490} align="center">
        提示：请点选需要鉴定的装备
      </label>
      <GearList x={507} y={64} width={456} height={510} spaceX={5} />
      <box var="box_success" x={240} y={300} width={0} height={0} />
    </box>
    <box var="box_gem" centerX={50} centerY={40} width={980} height={600} mouseThrough />
    <image var="img_right" right={8} top={100} width={150} height={160}>
      <SideTabs var="tab_list" width={150} items={[{ caption: "鉴定", red: "byCode" }, { caption: "宝石" }]} />
    </image>
    <IconButton var="btn_rule" of="help" right={84} top={290} />
  </Smithy>,
);
