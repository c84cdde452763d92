import { scene } from "#scene";
import { Dim, Popup } from "../../../theme/parts.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0 },
  <Dim />,
  <Popup var="desc_layout" size={[560, 340]} title="提示" titleVar="label_title">
    <html var="rich_desc" look="text" x={50} y={66} width={460} leading={8} />
    <button var="btn_ok" look="gold" centerX={0} y={250} width={200}>
      <label var="label_ok" fontSize={26} bold color="#5a3413" width={200} y={14} align="center">
        确 认
      </label>
    </button>
  </Popup>,
);
