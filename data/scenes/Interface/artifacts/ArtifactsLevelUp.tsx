/*
 * Fills the shared Strengthen layout with the title, caption and two buttons for strengthening
 * souls.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { RedDot, TextButton } from "../../../theme/parts.tsx";
import { Strengthen } from "../../../theme/strengthen.tsx";

/**
 * The buttons span 24 to 184 and 196 to 356, 12 apart.
 */
export default scene(
  "View",
  full,
  <Strengthen title="器魂强化" caption="器魂等级:">
    <button var="btn_year" look="teal" x={24} y={400} width={160}>
      等级大师
      <RedDot name="sp_redPoint" />
    </button>
    <TextButton var="btn_strenthen" look="gold" x={196} y={400} width={160} click="equip" label="强 化">
      <RedDot name="sp_redPoint" />
    </TextButton>
  </Strengthen>,
);
