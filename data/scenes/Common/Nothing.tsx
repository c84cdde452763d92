import { scene } from "#scene";
import { TextButton } from "../../theme/parts.tsx";

/** Stands where there is nothing to show yet. */
export default scene(
  "View",
  { width: 380, height: 170, mouseThrough: true },
  <label
    var="lab_text"
    look="light"
    fontSize={20}
    width={380}
    height={90}
    align="center"
    valign="bottom"
    leading={8}
    wordWrap
  >
    这里还什么都没有
  </label>,
  <TextButton var="btn_way" look="gold" x={90} y={108} width={200} label="前往获取" />,
);
