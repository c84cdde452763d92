/*
 * Popup explaining the special training, with its rules in two columns, the tries left and a
 * button to start.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Dim, Popup, Skin, TextButton } from "../../../theme/parts.tsx";

/** Each rule with the words that stand out in it. */
const RULES = [
  ["1、每日 重置次数", "5点"],
  ["2、5分钟内", "最终伤害+20%"],
  ["3、每天可获得60 分钟的挂机收益", "（+20）"],
  ["4、每使用一次 的收益，最多增加", "永久增加1分钟 300分钟"],
];

/**
 * Rows start at y 60 and step by 46, so the fourth is at 198. A fifth would fall at 244 and run
 * into the divider at 256.
 */
export default scene(
  "View",
  full,
  <Dim name="dian" />,
  <Popup name="img_bg" size={[720, 440]} title="特训">
    {RULES.map(([rule, detail], index) => [
      <label look="text" x={50} y={60 + index * 46} text={rule} />,
      <label look="text" color="#a8702a" x={380} y={60 + index * 46} text={detail} />,
    ])}
    <Skin of="divider" centerX={0} y={256} />
    <label look="text" centerX={0} y={280} text="今日剩余次数：4" />
    <TextButton look="gold" centerX={0} bottom={36} width={200} click="confirm" label="特 训" />
  </Popup>,
);
