import { scene } from "#scene";
import { HealthBars } from "../../../theme/battleHud.tsx";
import { digits } from "../../../theme/digits.ts";
import { RoundMask, Skin } from "../../../theme/parts.tsx";

// As wide as the large bar, which may stand on the same place.
export default scene(
  "Scene",
  { width: 640, height: 90, mouseThrough: true },
  <Skin of="strip" var="bg" x={130} y={0} width={380} height={66} />,
  <image var="HP" skin="res/HPTopBarImage/bossHP_bg.png" x={176} y={36} width={288} height={24} />,
  <HealthBars folder="dynamic/datas/icon/HPTopBarSamll" fill="yellow" x={180} y={40} width={280} height={16} />,
  <label var="lab_bossname" look="over" x={186} y={7} width={200} text="张三李四王二麻子" />,
  <label var="lab_hpVal" look="over" x={180} y={37} width={280} align="center" text="98%" />,
  <clip var="clip_layer" {...digits} value="x3" x={390} y={9} width={110} align="right" scaleX={0.65} scaleY={0.65} />,
  <Skin of="disc" x={462} y={0} width={72} height={72} />,
  <image var="img_bosshead" skin="dynamic/datas/icon/head/boss_crab.png" x={471} y={9} width={54} height={54}>
    <RoundMask size={54} />
  </image>,
  <panel var="panel_bossLowers" x={107} y={66} width={355} height={24} visible={false} />,
);
