import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { HeroStrip, RedDot, Sound, TopBar } from "../../../theme/parts.tsx";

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
  <box var="box_tipContainer" {...full} mouseThrough />,
  <box var="box_infosContianer" {...full} mouseThrough />,
);
