import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Cell, IconBig, Nested, Popup, Skin } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <label var="bg" left={0} right={0} top={0} bottom={0} bgColor="#06141a" alpha={0.65} mouseEnabled />,
  <Popup size={[760, 400]} title="获取途径">
    <box var="box_item" x={36} y={64} width={260} height={44}>
      <Skin of="heading" width={260} height={44} />
      <label var="lab_title" look="headingLight" width={260} y={7} align="center">
        道具名
      </label>
    </box>
    <IconBig var="icon_item" x={111} y={124} />
    <label var="lab_havetNum" fontSize={22} bold color={color.red} x={126} y={244}>
      0
    </label>
    <label var="lab_needNum" fontSize={22} bold color={color.ink} x={150} y={244}>
      /10
    </label>
    <html var="html_msg" look="text" fontSize={18} x={36} y={284} width={260} align="center" />
    <Skin of="inset" x={320} y={60} width={404} height={304} />
    <list var="list_acquireWay" x={336} y={76} width={372} height={272} repeatX={1} spaceY={10} scroll="y" selectEnable>
      <Cell>
        <Nested scene="BattleLoseItem" in="Interface/settlement" />
      </Cell>
    </list>
  </Popup>,
);
