/*
 * Lays out the choice between two characters, each on its own half of the screen, with heading and
 * name input over both. Half draws one side from its Side values, and the two sides meet at the
 * middle line. HALF and STAND keep them symmetrical.
 */
import { scene } from "#scene";
import { full, Row } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { color } from "../../../theme/looks.ts";
import { Skin, TextButton } from "../../../theme/parts.tsx";
import { Pedestal } from "../../../theme/pedestal.tsx";

/** Wide enough for one half of any screen. */
const HALF = 860;
/** From the middle of the screen to where a figure stands. */
const STAND = 330;

/**
 * What differs between the two halves.
 */
interface Side {
  who: "male" | "female";
  name: string;
  caption: string;
  sky: string;
  /**
   * Counted from the left edge of the half, not of the screen: 860 - 330 = 530 for the male and
   * 330 for the female, so both stand 330 from the middle.
   */
  x: number;
  /** Negative looks left. */
  scale: number;
}

/**
 * The sky is 1440 wide in a half of 860. The male one starts at -580 and the female one at 0, so
 * the surplus lies on the outer side. Math.abs on scaleY keeps a mirrored figure upright.
 */
const Half = ({ who, name, caption, sky, x, scale }: Side) => (
  <image
    var={`img_${who}`}
    centerX={who === "male" ? -HALF / 2 : HALF / 2}
    top={0}
    bottom={0}
    width={HALF}
    mouseEnabled
  >
    <panel {...full} mouseEnabled={false}>
      <image skin={sky} x={who === "male" ? HALF - 1440 : 0} top={0} bottom={0} width={1440} covers />
    </panel>
    <box name={name} x={x} bottom={0} width={0} height={0}>
      <Skin of="glow" x={-260} y={-640} width={520} height={520} blendMode="add" alpha={0.5} />
      <Pedestal x={0} y={-191} radius={166} />
      <box y={-196} scaleX={scale} scaleY={Math.abs(scale)}>
        <image var={`img_${who}SpineContainer`} />
      </box>
      <Skin of="ribbon" x={-110} y={-186} width={220} height={56}>
        <label look="title" fontSize={26} width={220} y={9} align="center" text={caption} />
      </Skin>
    </box>
  </image>
);

/**
 * The keys become label names, and their order here is the order of the signs on screen.
 */
const HEADING = { qing: "请", xuan: "选", ze: "择", ni: "你", de: "的", ren: "人", wu: "物" };

/**
 * At the female's 0.8 the scale of 1.15 comes to 0.92, the same as the male's. The halves come
 * first, so the middle line, heading and input lie above them.
 */
export default scene(
  "View",
  full,
  <label name="bg" {...full} bgColor={color.night} />,
  <Half who="male" name="boy" caption="男生" sky="res/login/loginBg/login_bg3.jpg" x={HALF - STAND} scale={0.92} />,
  // The controller shrinks the female figure to 0.8, so she needs more.
  <Half who="female" name="girl" caption="女生" sky="res/login/loading.jpg" x={STAND} scale={-1.15} />,
  <Skin of="glow" name="light" centerX={0} top={0} bottom={0} width={110} blendMode="add" alpha={0.5} />,
  <label centerX={0} top={0} bottom={0} width={4} bgColor={color.gold} />,
  <Skin of="strip" name="title" centerX={0} top={12} width={720} height={100}>
    <Row centerX={0} y={4} gap={14}>
      {Object.entries(HEADING).map(([name, sign]) => (
        <label name={name} look="title" fontSize={40} width={44} height={54} text={sign} />
      ))}
    </Row>
    <label look="over" color={color.gold} centerX={0} y={64} width={400} align="center" text="Choose your character" />
  </Skin>,
  <image {...skin("strip")} centerX={0} bottom={18} width={1100} height={100} />,
  <label
    var="lab_sameName"
    look="warning"
    stroke={3}
    strokeColor={color.night}
    bold
    centerX={-136}
    bottom={98}
    visible={false}
  >
    此名字已被使用
  </label>,
  <input
    var="textInput_name"
    look="field"
    prompt="请输入昵称"
    maxChars={12}
    fontSize={26}
    align="center"
    centerX={-136}
    bottom={36}
    width={380}
    height={64}
  />,
  <TextButton var="btn_random" look="teal" centerX={130} bottom={36} width={130} label="随机" />,
  <TextButton var="btn_sure" look="gold" centerX={292} bottom={36} width={170} click="confirm" label="确认" />,
);
