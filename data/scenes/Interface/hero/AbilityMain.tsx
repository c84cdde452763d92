import { scene } from "#scene";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { HeroStrip, RedDot, Sound, TopBar } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <Sound open="22" />,
  <Backdrop var="bg" />,
  <box var="box_main" left={0} right={0} top={0} bottom={0} mouseThrough>
    <box var="box_uiContainer" left={0} right={0} top={0} bottom={0} mouseThrough />
    <box var="box_left" left={14} centerY={36} width={104} height={560} mouseThrough>
      <HeroStrip />
      <sprite var="sp_redContainer" />
    </box>
    <box var="box_right" right={12} top={104} width={160} height={140}>
      <button var="btn_artifacts" name="btn" look="sideTab" width={160}>
        技能
        <RedDot name="sp_redPoint" />
      </button>
      <button var="btn_equip" look="sideTab" y={72} width={160}>
        天赋
        <RedDot name="sp_redPoint" />
      </button>
    </box>
  </box>,
  <TopBar title="装备" currency="box_currency" />,
  <box var="box_tipContainer" left={0} right={0} top={0} bottom={0} mouseThrough />,
  <box var="box_infosContianer" left={0} right={0} top={0} bottom={0} mouseThrough />,
);
