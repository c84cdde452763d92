import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Dim, Popup, Skin, TextButton } from "../../../theme/parts.tsx";

/** Shows a picture of what comes next, with one or two places pointed out. */
export default scene(
  "View",
  full,
  <Dim />,
  <Popup var="img_bg" size={[960, 600]} title="新手引导">
    <Skin of="inset" x={40} y={52} width={880} height={440} />
    <sprite var="sp_bg" texture="res/guide/open/bag.png" x={335} y={190} width={290} height={290} />
    <Skin of="arrowDown" var="img_big" x={300} y={200} width={42} height={60}>
      <label var="lab_big" look="over" fontSize={22} x={-130} y={-34} width={300} align="center" text="这里是背包" />
    </Skin>
    <Skin of="arrowDown" var="img_small" x={620} y={260} width={42} height={32}>
      <label var="lab_small" look="over" fontSize={22} x={-130} y={-34} width={300} align="center">
        点它穿上装备
      </label>
    </Skin>
    <TextButton var="btn_sure" look="gold" centerX={0} bottom={24} width={220} label="我知道了" />
  </Popup>,
);
