/*
 * Lays out a dormitory room and the tools for decorating it. The room is stacked from wall, ground
 * and ceiling, each with a background, a hidden edit grid and an empty box for decorations,
 * followed by boxes for items and heroes and a lock cover. Around it lies the hidden picker: a
 * list along the bottom and a column of buttons on the right. A small tool menu for a single piece
 * floats on top and also starts hidden.
 */
import { scene } from "#scene";
import { middle } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Cell, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * Wider than the view of 1440: the room starts at -120 and ends at 1560, so it overhangs by 120 on
 * both sides.
 */
const WIDTH = 1680;
const HEIGHT = 720;
/**
 * Where the wall ends. The lower wall strip covers 568 to 590, and the box for wall decorations
 * stops at the same height.
 */
const FLOOR = 590;
/** Rooms that aren't built are only seen from afar, at this scale. Their letters are painted for it. */
const AFAR = 0.18;

/**
 * The three grids overlap: the top one covers 0 to 160, the wall 80 to 560 and the ground 480 to
 * 720.
 */
const EditGrid = ({ name, y, height }: { name: string; y: number; height: number }) => (
  <image
    var={name}
    skin="res/carrier/grid.png"
    sizeGrid="0,0,0,0,1"
    y={y}
    width={WIDTH}
    height={height}
    visible={false}
  />
);

/**
 * Each key gives two buttons on the same spot, such as btn_groundD in teal and btn_groundL in
 * gold. The gold one comes later and covers the teal one when visible. At the start only the
 * ground shows its gold button, which marks it as the chosen area.
 */
const AREAS = [
  ["ground", "地"],
  ["wall", "墙"],
  ["top", "顶"],
];

/**
 * These start at 244 with a step of 70, below the area buttons, which end at 204. The last ends at
 * 510, within the side panel's end at 544.
 */
const EDITS = [
  ["btn_clear", "清空"],
  ["btn_reset", "还原"],
  ["btn_quit", "退出"],
  ["btn_save", "保存"],
];

/**
 * Four buttons at a step of 61 end at 14 + 3 * 61 + 56 = 253, which leaves 15 of the menu's 268.
 * Another entry needs a higher menu.
 */
const TOOLS = [
  ["btn_discharge", "卸下"],
  ["btn_up", "后层"],
  ["btn_down", "前层"],
  ["btn_overturn", "翻转"],
];

/**
 * The unlock label is set at 96 * 0.18 = 17.28 and scaled up by 1 / 0.18, so it measures 96 in the
 * room and 17.28 again when the room is shown at 0.18. Its width of 302.4 grows back to 1680 the
 * same way, which keeps it centred.
 */
export default scene(
  "View",
  { width: 1440, height: HEIGHT },
  // While the room is decorated, code shrinks it to the left and shows the picker around it.
  <box var="box_room" x={-120} width={WIDTH} height={HEIGHT} mouseEnabled>
    <box var="box_wall" width={WIDTH} height={HEIGHT}>
      <image var="img_wallBg" skin="res/carrier/D100002.png" sizeGrid="0,0,0,0,1" width={WIDTH} />
      <image skin="res/carrier/carrier_3.png" width={WIDTH} height={22} />
      <image skin="res/carrier/carrier_3.png" y={FLOOR - 22} width={WIDTH} height={22} />
      <EditGrid name="img_gridWall" y={80} height={480} />
      <box var="box_wallDecoration" width={WIDTH} height={FLOOR} />
    </box>
    <box var="box_ground" width={WIDTH} height={HEIGHT}>
      <image var="img_groundBg" skin="res/carrier/D010002.png" sizeGrid="0,0,0,0,1" bottom={0} width={WIDTH} />
      <EditGrid name="img_gridGround" y={480} height={240} />
      <box var="box_groundDecoration" width={WIDTH} height={HEIGHT - 20} />
    </box>
    <box var="box_up" width={WIDTH} height={160}>
      <image var="img_upBg" sizeGrid="0,0,0,0,1" width={WIDTH} />
      <EditGrid name="img_gridTop" y={0} height={160} />
      <box var="box_topDecoration" width={WIDTH} height={160} />
    </box>
    <box var="box_item" x={400} y={HEIGHT - 50} width={900} height={0} mouseThrough />
    <box var="box_land" x={120} y={HEIGHT - 50} width={1440} height={0} mouseThrough />
    <box var="box_hero" x={330} y={HEIGHT - 60} width={0} height={0} />
    <Skin of="cardOn" var="img_light" width={WIDTH} height={HEIGHT} mouseEnabled={false} visible={false} />
    <box var="box_unLock" width={WIDTH} height={HEIGHT} visible={false}>
      <label bgColor={color.night} width={WIDTH} height={HEIGHT} alpha={0.7} />
      <image var="img_mask" {...skin("shade")} width={WIDTH} height={HEIGHT} />
      <Skin of="lock" var="img_lock" x={740} y={170} width={200} height={220} />
      <label
        var="lab_unlock"
        look="title"
        fontSize={96 * AFAR}
        scaleX={1 / AFAR}
        scaleY={1 / AFAR}
        y={440}
        width={WIDTH * AFAR}
        align="center"
        text="舰桥Lv.2解锁"
      />
    </box>
  </box>,
  <box var="box_decoration" width={1440} height={HEIGHT} mouseThrough visible={false}>
    <Skin of="panelDark" x={-8} y={536} width={1456} height={192} mouseEnabled />
    <Skin of="panelDark" x={1282} y={-8} width={166} height={552} mouseEnabled />
    <button var="btn_parentDirectory" x={14} y={548} width={72} height={164}>
      <Skin of="plain" width={72} height={164} />
      <label look="text" bold x={24} y={28} width={24} wordWrap text="返回分类" />
      <Sound click="page" />
    </button>
    <list var="list_decoration" left={35} right={24} y={544} height={176} repeatY={1} spaceX={10} scroll="x">
      <Cell>
        <box width={136} height={176}>
          <image name="img_bg" skin="res/carrier/decoration0_0.png" width={136} height={176} />
          <image name="img_icon" skin="dynamic/datas/carrierRoom/2010001_small.png" x={68} y={88} {...middle} />
          <label name="lab_name" look="over" fontSize={17} y={10} width={136} align="center" text="椅子" />
          <label name="lab_num" look="over" fontSize={16} y={146} width={136} align="center" text="数量:999" />
        </box>
      </Cell>
    </list>
    {AREAS.map(([area, caption], index) =>
      ["D", "L"].map((state) => (
        <button
          var={`btn_${area}${state}`}
          {...skin(state === "D" ? "teal" : "gold")}
          label={caption}
          labelSize={26}
          labelBold
          labelColors={state === "D" ? color.ivory : color.umber}
          x={1296}
          y={14 + index * 66}
          width={134}
          height={58}
          visible={state === "D" || index === 0}
        >
          <Sound click="tab2" />
        </button>
      )),
    )}
    <button var="btn_sort" visible={false} />
    {EDITS.map(([name, caption], index) => (
      <TextButton
        var={name}
        look={name === "btn_save" ? "gold" : "plain"}
        labelSize={20}
        x={1296}
        y={244 + index * 70}
        width={134}
        height={56}
        label={caption}
      />
    ))}
  </box>,
  <image var="img_btnList" {...skin("panelDark")} x={600} y={200} width={132} height={268} visible={false} mouseEnabled>
    {TOOLS.map(([name, caption], index) => (
      <TextButton var={name} look="plain" x={14} y={14 + index * 61} width={104} height={56} label={caption} />
    ))}
  </image>,
);
