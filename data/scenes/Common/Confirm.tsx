import { scene } from "#scene";
import { Cell, Dim, IconBig, Popup } from "../../theme/parts.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <Dim />,
  <Popup dark size={[560, 340]} title="提示" titleVar="label_title">
    <image var="desc_layout" x={50} y={64} width={460} height={120}>
      <html var="rich_desc" look="text" width={460} align="center" />
    </image>
    <list var="list_item" centerX={0} y={140} width={460} height={110} repeatY={1} spaceX={12}>
      <Cell>
        <IconBig />
      </Cell>
    </list>
    <button var="btn_close" look="teal" x={70} y={256} width={180} height={64}>
      取 消
    </button>
    <button var="btn_ok" look="gold" x={310} y={256} width={180} height={64}>
      <label var="label_ok" fontSize={26} bold color="#5a3413" width={180} y={14} align="center">
        确 认
      </label>
    </button>
  </Popup>,
);
