/*
 * Shows a full-screen choice between three ways of controlling the game, one tall button for each.
 * The buttons are built from the table below, and the top bar with its title and home button is
 * declared last so that it lies above the rest.
 */
import { scene } from "#scene";
import { full, middle, Row } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { ScreenHome, Skin, Sound } from "../../../theme/parts.tsx";

/**
 * Position in this list decides the var name, btn_hand_1 to btn_hand_3, so reordering entries
 * changes which way a button stands for. The moves are file names under res/handCtrl. The last two
 * ways share a picture and are told apart by their icons and text.
 */
const WAYS = [
  { title: "划动操作", desc: "划动来进行跳跃、冲刺、下跳等操作", picture: "img_operate1", moves: ["dash", "jump"] },
  { title: "传统操作", desc: "使用按键的操作方式", picture: "img_operate3", moves: ["attack", "jump"] },
  { title: "按键操作", desc: "攻击、跳跃、冲刺各有按键", picture: "img_operate3", moves: ["attack", "jump", "dash"] },
];

/**
 * The icon row is centred by hand: 190 is half the button width, and each disc takes 100, made of
 * a 64 icon with 16 on both sides and a gap of 4. Two moves therefore start at x 90 and three at x
 * 40. A change to the gap or icon size needs a new value in place of 50.
 */
export default scene(
  "View",
  full,
  <image skin="res/index/map_bg.jpg" {...full} covers mouseEnabled />,
  <image var="dian" skin="res/kit/vignette.png" {...full} />,
  <Row centerX={0} centerY={30} gap={36}>
    {WAYS.map(({ title, desc, picture, moves }, index) => (
      <button var={`btn_hand_${index + 1}`} {...skin("panelDark")} width={380} height={440} {...middle}>
        <image skin={`res/setting/${picture}.png`} x={30} y={30} width={320} height={230} />
        <Row x={190 - moves.length * 50} y={97} gap={4}>
          {moves.map((move) => (
            <Skin of="disc">
              <image skin={`res/handCtrl/${move}.png`} x={16} y={16} width={64} height={64} />
            </Skin>
          ))}
        </Row>
        <label name="lab_title" look="headingLight" fontSize={30} x={20} y={284} width={340} align="center">
          {title}
        </label>
        <Skin of="divider" x={90} y={330} />
        <label
          name="lab_desc"
          look="light"
          fontSize={19}
          wordWrap
          leading={6}
          x={25}
          y={350}
          width={330}
          align="center"
        >
          {desc}
        </label>
        <Sound click="tab2" />
      </button>
    ))}
  </Row>,
  <box var="box_top" left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" var="img_funcName" left={0} right={0} top={0} />
    <label var="lab_funcName" look="title" left={40} top={16} text="测试" />
    <ScreenHome var="btn_home" click="close" />
  </box>,
);
