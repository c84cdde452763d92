/*
 * Declares a control layout steered by a trackpad, with its instructions written on screen. The
 * left side holds the trackpad and its indicator, the right side a wide action area with the move
 * buttons above it, and the middle a row of discs for choosing a vocation. The rule lines and the
 * discs are generated from the two constants below.
 */
import { scene } from "#scene";
import { Column, full } from "../../../theme/arrange.tsx";
import { MoveButton, ThumbCorner } from "../../../theme/handControls.tsx";
import { skin, skinPath } from "../../../theme/kit.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Each entry becomes one text in the column, in this order, and long entries are not set to wrap.
 * Counting 18 for each of the eleven lines and 6 for each gap, the column needs 258 and ends near
 * 318 in a panel 424 high, which leaves room for a few more.
 */
const RULES = [
  "使用左侧触控板控制指针，指引角色前进。",
  "角色会自动进行简单操作，如一段跳。",
  "如果角色不动",
  "，说明角色认为遇到了复杂操作。",
  "这时需要玩家手动进行跳跃等操作。",
  "角色在跳跃时会向其前方的指针最后位置跳跃。",
  "将指针在敌人身上划动即可对敌人进行攻击。",
  "将指针靠近传送门或NPC即可进入或对话。",
  "点击屏幕右侧区域可以进行跳跃。",
  "左右划动对应左右冲刺，下划对应下跳。",
  "长按右屏并向对应方向划动可以切换角色。（需要已有多角色）",
];
/**
 * Keys become the var names of the discs and values their captions. Key order sets the place: CK1
 * at x 0, CC at 80, CK2 at 160 and ZZ at 240, where a disc 72 wide ends at 312 inside the box of
 * 320.
 */
const VOCATIONS = { CK1: "剑", CC: "锤", CK2: "弓", ZZ: "杖" };

/**
 * The action area comes first so that everything after it lies on top; moved further down, it
 * would cover the thumb buttons and take their touches.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <image var="img_actionArea" left={720} right={0} top={90} bottom={0} mouseEnabled />,
  <image {...skin("panelDark")} centerX={0} top={20} width={620} height={424} alpha={0.85}>
    <text look="headingLight" x={24} y={18} text="操作说明" />
    <Column align="left" x={24} y={60} gap={6}>
      {RULES.map((rule) => (
        <text look="light" fontSize={18} text={rule} />
      ))}
    </Column>
  </image>,
  <image var="img_trackpad" {...skin("insetDark")} left={24} bottom={24} width={420} height={260} mouseEnabled>
    <sprite var="indicator" texture={skinPath("disc")} x={180} y={100} width={60} height={60} />
  </image>,
  <box var="AA" left={460} bottom={24} width={200} height={64} mouseThrough>
    {["img_leftA", "img_downA", "img_rightA", "img_leftBright"].map((name, index) => (
      <Skin of="arrow" var={name} x={index * 48} y={12} />
    ))}
  </box>,
  <box var="HeroSelect" centerX={0} bottom={110} width={320} height={80} mouseThrough>
    {Object.entries(VOCATIONS).map(([name, vocation], index) => (
      <Skin of="disc" var={name} x={index * 80} width={72} height={72}>
        <label look="over" fontSize={26} width={72} y={20} align="center" text={vocation} />
      </Skin>
    ))}
  </box>,
  <ThumbCorner>
    <MoveButton id="btn_jumpDownClick" icon="jump" to={[94, 94]} />
    <MoveButton id="btn_dashLeftClick" icon="dash" to={[240, 84]} />
    <MoveButton id="btn_dashRightClick" icon="dash" to={[84, 240]} />
    <MoveButton id="btn_leftJump" icon="jump" to={[206, 206]} />
    <MoveButton id="btn_jumpDown" icon="jump" to={[334, 194]} />
    <MoveButton id="btn_dashLeft" icon="dash" to={[206, 342]} />
    <MoveButton id="btn_dashRight" icon="dash" to={[84, 372]} />
    <MoveButton id="btn_gate" icon="attack" to={[336, 316]} />
    <MoveButton id="btn_chat" icon="attack" to={[392, 74]} />
  </ThumbCorner>,
);
