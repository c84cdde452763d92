import { scene } from "#scene";
import { full } from "../../theme/arrange.tsx";
import { Cell, Nested } from "../../theme/parts.tsx";

/** The tree is drawn to the left of the picture. All of it has room beside the developers' panel. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <image var="battle" right={250} top={170} />,
  <box right={16} top={170} width={220} height={420} mouseThrough>
    <label bgColor="#727d75" width={220} height={420} alpha={0.9} />
    <label var="lab_btName" fontSize={18} bold color="#03f62a" x={10} y={10} width={120} overflow="shrink">
      大眼怪大眼怪
    </label>
    <button var="btn_BTUI" look="plain" x={136} y={4} width={80} height={40} label="确定" />
    <list var="list_btDatas" x={6} y={50} width={208} height={364} repeatX={1} spaceY={4} scroll="y" selectEnable>
      <Cell>
        <Nested scene="BTLable" in="Interface" />
      </Cell>
    </list>
  </box>,
);
