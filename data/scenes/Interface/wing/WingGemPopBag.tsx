/*
 * A relic picker in a panel: the list fills the upper part and one button below confirms the
 * choice.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";
import { RelicList } from "../../../theme/wings.tsx";

export default scene(
  "View",
  { width: 740, height: 600 },
  <box var="box_bag" width={740} height={600}>
    <Skin of="panelDark" width={740} height={600} mouseEnabled />
    <RelicList x={34} y={30} width={672} height={460} />
    <button var="btn_confirm" look="gold" x={270} y={512} width={200} label="确认选择" />
  </box>,
);
