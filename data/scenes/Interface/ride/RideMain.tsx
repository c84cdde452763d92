import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { ScreenHome, SideTabs, Skin } from "../../../theme/parts.tsx";

const TABS = [
  { caption: "坐 骑", red: "byCode" },
  { caption: "升 星" },
  { caption: "精 通" },
  { caption: "皮 肤" },
] as const;

export default scene(
  "View",
  full,
  <Backdrop name="bg" />,
  <box var="box_uiContainer" {...full} mouseThrough />,
  <box var="box_right" right={10} top={96} width={176} height={440} mouseThrough>
    {times(3, (index) => (
      <Skin of="shade" var={`bg_little${index + 1}_`} visible={false} />
    ))}
    <SideTabs width={176} items={TABS}>
      <button name="item4" look="sideTab" y={288} width={176} height={64} visible={false} label="技 能" />
      <button name="item5" look="sideTab" y={288} width={176} height={64} visible={false} label="装备技能" />
      <sprite name="flag" />
      <sprite name="labelFlag" />
    </SideTabs>
  </box>,
  <box var="box_top" left={0} right={0} top={0} height={72} mouseThrough>
    <Skin of="topBar" left={0} right={0} />
    <label look="title" left={40} top={17} text="坐" />
    <box var="img_title1" left={72} top={17} width={60} height={40}>
      <image var="img_funcName" width={40} height={40} visible={false} />
      <label var="lab_funcName" look="title" text="骑" />
    </box>
    {["星", "通", "肤"].map((sign, index) => (
      <box var={`img_title${index + 2}`} left={110} top={17} width={60} height={40} visible={false}>
        <label look="title" text={sign} />
      </box>
    ))}
    <ScreenHome var="btn_home" />
  </box>,
);
