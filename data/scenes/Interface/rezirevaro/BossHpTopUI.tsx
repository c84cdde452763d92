/*
 * Draws the large boss health bar, with name, percentage, layer count and a round portrait at its
 * right end.
 */
import { scene } from "#scene";
import { HealthBars } from "../../../theme/battleHud.tsx";
import { digits } from "../../../theme/digits.ts";
import { RoundMask, Skin } from "../../../theme/parts.tsx";

/**
 * Later parts cover earlier ones: backing, then bars, then the percentage, which repeats the bars'
 * x and width to stay centred on them. The round mask must keep the portrait's size of 72. The
 * hidden panel of lower bosses hangs under the strip, starting at its height of 74.
 */
export default scene(
  "Scene",
  { width: 640, height: 104, mouseThrough: true },
  <Skin of="strip" var="bg" x={0} y={0} width={600} height={74} />,
  <image
    var="img_monsterTag"
    skin="dynamic/datas/icon/monstertag/boss_tag_da.png"
    x={14}
    y={-2}
    width={40}
    height={40}
  />,
  <label var="lab_bossname" look="over" fontSize={22} bold x={60} y={4} width={320} text="肥胖的boss" />,
  <image var="HP" skin="res/HPTopBarImage/bossHP_bg.png" x={15} y={36} />,
  <HealthBars folder="dynamic/datas/icon/HPTopBarImage" fill="yellow" x={20} y={40} width={520} height={22} />,
  <label var="lab_hpVal" look="over" x={20} y={38} width={520} align="center" text="98%" />,
  <clip var="clip_layer" {...digits} value="x3" x={440} y={4} width={120} align="right" scaleX={0.8} scaleY={0.8} />,
  <Skin of="disc" x={542} y={0} />,
  <image var="img_bosshead" skin="dynamic/datas/icon/head/boss_crab.png" x={554} y={12} width={72} height={72}>
    <RoundMask size={72} />
  </image>,
  <panel var="panel_bossLowers" x={185} y={74} width={355} height={24} visible={false} />,
);
