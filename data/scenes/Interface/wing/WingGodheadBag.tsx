/*
 * A godhead picker: a scrolling grid of icons, a confirm button and a close button on the corner.
 * Five columns with four gaps of 10 leave 110 for each in 590.
 */
import { scene } from "#scene";
import { Cell, IconBig, IconButton, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 640, height: 600 },
  <Skin of="panelDark" width={640} height={600} mouseEnabled />,
  <list
    var="list_bag"
    x={25}
    y={30}
    width={590}
    height={460}
    repeatX={5}
    spaceX={10}
    spaceY={10}
    scroll="y"
    selectEnable
  >
    <Cell>
      <IconBig />
    </Cell>
  </list>,
  <button var="btn_confirm" look="gold" x={220} y={512} width={200} label="确认选择" />,
  <IconButton var="btn_back" of="close" right={-14} top={-14} />,
);
