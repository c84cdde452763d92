/*
 * Lays out the ship's main scene: the bridge in view, the boxes for the energy and kitchen cabins
 * parked far below, and the lift parts that cover the way between them. Two hanging signs lead to
 * those cabins, and a third group of buttons to the dormitory. The cabin, dormitory and world
 * boxes are empty containers. The floor buttons and top bar stay apart from the moving picture, so
 * they can be handled on their own.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { FloorButton, ShipFloor, ShipRoom } from "../../../theme/homeShip.tsx";
import { color } from "../../../theme/looks.ts";
import { Skin, Sound, TopBar } from "../../../theme/parts.tsx";

// On the way to another cabin the ship becomes a lift: walls come in from both sides and a floor from below, the signs go
// up, and a wall 780 high follows the picture that leaves. Code moves all of it.

/** A sign on two chains. Where a cabin is open, its sign leads back to the bridge. */
const Sign = ({ cabin, bridge, title, x }: { cabin: string; bridge: string; title: number; x: number }) => (
  <box var={`box_btn${cabin}`} centerX={x} y={0} width={260} height={232} mouseThrough>
    <image skin="res/carrier/carrier_2.png" x={44} y={70} width={8} height={72} />
    <image skin="res/carrier/carrier_2.png" x={208} y={70} width={8} height={72} />
    <button var={bridge} y={136} width={260} height={88}>
      <Skin of="panelDark" width={260} height={88} />
      <label look="smallLight" y={56} width={260} align="center" text="乘电梯返回" />
      <Sound click="tab2" />
    </button>
    <button var={`btn_${cabin.toLowerCase()}`} y={136} width={260} height={88}>
      <Skin of="panelDark" width={260} height={88} />
      <label look="smallLight" y={56} width={260} align="center" text="乘电梯前往" />
      <Sound click="tab2" />
    </button>
    <image
      var={`img_title${title - 1}`}
      skin={`res/carrier/title_${title}.png`}
      x={65}
      y={152}
      width={130}
      height={35}
      mouseEnabled={false}
    />
  </box>
);

/**
 * The narrow strip stands on the edge that faces the middle of the screen: at 300 - 64 = 236 on
 * the left wall, at 0 on the mirrored one. The mirrored wall begins at 1, past its holder's width
 * of 1 and so just outside the view.
 */
const Wall = ({ mirrored = false }: { mirrored?: boolean }) => (
  <box x={mirrored ? 1 : 0} top={0} bottom={0} width={300}>
    <image skin="res/carrier/carrier_4.png" top={0} bottom={0} width={300} />
    <image skin="res/carrier/carrier_1.png" x={mirrored ? 0 : 236} top={0} bottom={0} width={64} />
  </box>
);

/**
 * The parked boxes follow from each other: the view ends at 720, the wall of 780 fills the space
 * to 1500, and there the cabins begin. Changing one height moves the others. The wall's beams
 * stand 260 apart, a third of its height. In a sign the cabin's button covers the bridge button,
 * so it must be hidden before the way back can be clicked. A sign's title number is one above its
 * var: title 2 shows title_2.png in img_title1. The dormitory box comes last, so its content lies
 * above everything, the top bar included.
 */
export default scene(
  "Scene",
  full,
  <label {...full} bgColor={color.night} mouseEnabled />,
  <box var="box_wall" left={0} right={0} y={720} height={780}>
    <image skin="res/carrier/carrier_4.png" left={0} right={0} height={780} />
    {[0, 260, 520].map((y) => (
      <image skin="res/carrier/carrier_3.png" left={0} right={0} y={y} height={24} />
    ))}
  </box>,
  <box var="box_bridge" {...full}>
    <ShipRoom sky={1} cabin="bridge" var="img_bg" />
  </box>,
  <box var="box_energy" y={1500} width={1440} height={720} mouseThrough />,
  <box var="box_kitchen" y={1500} width={1440} height={720} mouseThrough />,
  <box var="box_elevator" {...full} mouseThrough>
    <image var="img_left" left={-300} top={0} bottom={0} width={300}>
      <Wall />
    </image>
    {/* Nothing wide itself, so that its wall stands outside at 0 and inside at 300. */}
    <image var="img_right" right={0} top={0} bottom={0} width={1}>
      <Wall mirrored />
    </image>
    <image
      var="img_floor"
      skin="res/carrier/D010002.png"
      sizeGrid="0,0,0,0,1"
      left={0}
      right={0}
      bottom={-135}
      height={135}
    />
  </box>,
  <ShipFloor />,
  <box var="box_btns" left={0} right={0} bottom={0} height={100} mouseThrough>
    <FloorButton var="btn_training" centerX={-300}>
      集训
    </FloorButton>
    <FloorButton var="btn_tax" centerX={-100}>
      征税
    </FloorButton>
    <FloorButton var="btn_createBridge" centerX={100}>
      建造
    </FloorButton>
    <FloorButton var="btn_allCollect" look="gold" centerX={300}>
      一键收获
    </FloorButton>
  </box>,
  <sprite var="sp_uiContainer" />,
  <box var="box_screen" left={0} right={0} y={-720} height={720} mouseThrough>
    <Skin of="panelDark" var="img_screen" x={67} width={1306} height={720} />
  </box>,
  <box var="box_bigWorld" {...full} alpha={0} mouseThrough />,
  <Sign cabin="Energy" bridge="btn_bridge1" title={2} x={-300} />,
  <Sign cabin="Kitchen" bridge="btn_bridge2" title={3} x={0} />,
  <box var="box_jumpToBtns" centerX={300} y={0} width={260} height={320} mouseThrough>
    <image var="img_lineDormitory" skin="res/carrier/carrier_2.png" x={126} width={8} height={160} />
    <button var="btn_bridge3" look="teal" y={136} width={260} height={88} visible={false} label="舰桥" />
    <button var="btn_dormitory" y={136} width={260} height={88}>
      <Skin of="panelDark" width={260} height={88} />
      <label look="title" fontSize={26} y={16} width={260} align="center" text="船员舱" />
      <label look="smallLight" y={56} width={260} align="center" text="拉绳进入" />
      <Sound click="tab2" />
    </button>
    <button var="btn_explore" look="teal" y={240} width={260} visible={false} label="秘境探索" />
  </box>,
  <TopBar title="鹦鹉螺号Lv.1" titleVar="btn_title" />,
  <box var="box_dormitory" {...full} mouseThrough />,
);
