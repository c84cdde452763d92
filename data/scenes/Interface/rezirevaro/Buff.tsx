/*
 * Lists the collected relics in a scrolling popup over a dimmed screen.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Dim, Popup, Skin } from "../../../theme/parts.tsx";

/**
 * The hint for an empty list starts visible and lies in the panel's area, so it must be hidden
 * once there are rows.
 */
export default scene(
  "View",
  full,
  <Dim alpha={0.4} />,
  <box var="box_buff" centerX={0} centerY={0} width={440} height={560} mouseEnabled>
    <Popup dark name="bg_white" size={[440, 560]} title="提示" close>
      <Skin of="insetDark" x={22} y={52} width={396} height={484} />
    </Popup>
    <label
      var="lab_none"
      look="light"
      x={60}
      y={250}
      width={320}
      align="center"
      wordWrap
      text="冒险路上得到的遗物会列在这里"
    />
    <panel var="panel_content" x={36} y={64} width={368} height={460} scroll="y" elastic />
  </box>,
);
