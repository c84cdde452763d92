/*
 * Draws one suggestion with its go button; its size of 372 by 80 is what the list in BattleLose
 * counts on.
 */
import { scene } from "#scene";
import { Skin, TextButton } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 372, height: 80 },
  <box var="box_main" width={372} height={80} mouseEnabled>
    <Skin of="card" width={372} height={80} />
    <label var="lab_name" look="light" x={24} y={26} width={210} text="支线冒险" />
    <TextButton var="btn_go" look="plain" x={256} y={17} width={96} height={46} label="前往" />
  </box>,
);
