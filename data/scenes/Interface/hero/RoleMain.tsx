import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { HeroStrip, SideTabs, Sound, TopBar } from "../../../theme/parts.tsx";

export default scene(
  "View",
  full,
  <Sound open="22" />,
  <Backdrop var="bg" />,
  <box var="box_main" {...full} mouseThrough>
    <box var="box_uiContainer" {...full} mouseThrough />
    <box var="box_left" left={14} centerY={36} width={104} height={560} mouseThrough>
      <HeroStrip />
      <sprite var="sp_redContainer" />
    </box>
    <image var="img_right" right={12} top={104} width={160} height={300}>
      <SideTabs
        var="tab_list"
        items={[
          { caption: "背包", red: -1 },
          { caption: "技能", red: -1 },
        ]}
      />
    </image>
  </box>,
  <TopBar title="装备" currency="box_currency" />,
  <box var="box_tipContainer" {...full} mouseThrough />,
  <box var="box_infosContianer" {...full} mouseThrough />,
);
