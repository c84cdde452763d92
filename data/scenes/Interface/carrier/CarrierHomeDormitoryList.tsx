/*
 * Lays out the dormitory overview: nine room boxes on a three by three plane, with fixed controls
 * around it. The boxes are empty and wait for their rooms. On the left a list picks a room; on the
 * right stand the resident's line, a hidden menu, the direction pad and the zoom-style plus and
 * minus buttons. Along the bottom are the build, harvest and dress buttons and a loading strip,
 * and a task dialog with three answers lies hidden on top.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Cell, IconButton, Skin, Sound, TextButton, TopBar } from "../../../theme/parts.tsx";

/** From one room to the next. A room is 1680 wide, and 120 of it stand left of its place. */
const PITCH = { x: 1700, y: 760 };

/** Room 1 stands in the middle, the others around it, clockwise from the top. */
const PLACES = [
  [1, 1],
  [1, 0],
  [2, 0],
  [2, 1],
  [2, 2],
  [1, 2],
  [0, 2],
  [0, 1],
  [0, 0],
];

/**
 * The buttons stand 70 from the centre of the pad at 110, 110. They are anchored in their middle,
 * so the rotation turns them in place. One arrow picture serves all four: it points right at 0.
 */
const DIRECTIONS = [
  { name: "btn_up", x: 110, y: 40, rotation: -90 },
  { name: "btn_left", x: 40, y: 110, rotation: 180 },
  { name: "btn_right", x: 180, y: 110, rotation: 0 },
  { name: "btn_down", x: 110, y: 180, rotation: 90 },
];

/**
 * The const assertion keeps each look as its literal value rather than a plain string, so
 * TextButton can check it. The answers stand at 128, 204 and 280 in the dialog.
 */
const ANSWERS = [
  { name: "btn_sure", caption: "我现在就去", look: "gold" },
  { name: "btn_wait", caption: "等会再说吧", look: "teal" },
  { name: "btn_cancel", caption: "这种小事不要找我了", look: "teal" },
] as const;

/**
 * The plane is shifted back by one pitch, so box1 at column 1, row 1 lands on the widget's origin:
 * 1700 - 1700 = 0 and 760 - 760 = 0. Box3, at column 2, row 0, lies at 1700, -760. The build and
 * dress buttons share one place at the lower right; only the dress button starts visible, so
 * showing one means hiding the other.
 */
export default scene(
  "View",
  full,
  <label {...full} bgColor={color.night} mouseEnabled />,
  <box var="box_roomsWidget" centerX={0} centerY={0} width={1440} height={720} mouseThrough>
    <box var="box_rooms" x={-PITCH.x} y={-PITCH.y} width={3 * PITCH.x} height={3 * PITCH.y} mouseThrough>
      {PLACES.map(([column, row], index) => (
        <box var={`box${index + 1}`} x={column * PITCH.x} y={row * PITCH.y} width={1440} height={720} mouseThrough />
      ))}
    </box>
  </box>,
  <list var="list_dormitory" left={24} top={92} width={104} height={560} repeatX={1} spaceY={10} selectEnable>
    <Cell>
      <box width={104} height={104}>
        <Skin of="slot" name="heroBg" x={4} y={4} />
        <image name="img_hero" skin="dynamic/datas/icon/head/hero_1.png" x={12} y={12} width={80} height={80} />
        <Skin of="plus" name="img_add" x={30} y={30} visible={false} />
        <Skin of="lock" name="img_lock" x={32} y={30} visible={false} />
        <Skin of="cardOn" name="img_selectIcon" width={104} height={104} visible={false} />
      </box>
    </Cell>
  </list>,
  <Skin of="teal" var="img_liveInfo" right={24} top={92} width={260} height={60}>
    <label var="lab_liveInfo" look="light" y={17} width={260} align="center" text="入住：小红帽" />
  </Skin>,
  <image var="img_btnContainer" right={24} top={170} width={200} height={220} visible={false}>
    {[
      ["btn_wear", "装扮模式"],
      ["btn_gard", "管家培养"],
      ["btn_liveInfo", "入住信息"],
    ].map(([name, caption], index) => (
      <button var={name} look="teal" y={index * 74} width={200} label={caption} />
    ))}
  </image>,
  <box var="box_direction" right={30} bottom={110} width={220} height={220} mouseThrough>
    <box var="box_arrows" width={220} height={220} mouseThrough>
      <Skin of="disc" x={30} y={30} width={160} height={160} alpha={0.7} />
      {DIRECTIONS.map(({ name, x, y, rotation }) => (
        <button var={name} x={x} y={y} width={72} height={72} {...middle} rotation={rotation}>
          <Skin of="round" x={4} y={4} />
          <Skin of="arrow" x={16} y={16} />
          <Sound click="click" />
        </button>
      ))}
    </box>
    <IconButton var="btn_add" of="plus" x={-70} y={70} width={64} height={64} />
    <IconButton var="btn_sub" of="minus" x={-70} y={150} width={64} height={64} />
  </box>,
  <TextButton
    var="btn_lvUp"
    look="gold"
    right={50}
    bottom={24}
    width={180}
    visible={false}
    click="tab2"
    label="建造"
  />,
  <TextButton
    var="btn_harvest"
    look="teal"
    right={250}
    bottom={24}
    width={180}
    visible={false}
    click="tab2"
    label="一键收获"
  />,
  <TextButton var="btn_dress" look="gold" right={50} bottom={24} width={180} click="tab2" label="装扮" />,
  <Skin of="strip" var="img_load" centerX={0} bottom={24} width={360} height={48} visible={false}>
    <label var="lab_load" look="light" y={12} width={360} align="center" text="加载中..." />
  </Skin>,
  <TopBar title="成员舱" titleVar="btn_title" />,
  <box var="box_taskConfirm" {...full} visible={false} mouseThrough>
    <Skin of="panel" centerX={0} centerY={20} width={520} height={380} mouseEnabled>
      <label look="story" var="lab_task" x={50} y={40} width={420} align="center" text="给窗边的花浇水" />
      {ANSWERS.map(({ name, caption, look }, index) => (
        <TextButton var={name} look={look} labelSize={22} x={110} y={128 + index * 76} width={300} label={caption} />
      ))}
    </Skin>
  </box>,
);
