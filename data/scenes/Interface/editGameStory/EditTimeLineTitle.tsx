import { scene } from "#scene";
import { middle } from "../../../theme/arrange.tsx";

export default scene(
  "Scene",
  { width: 130, height: 18 },
  <label bgColor="#123e4a" width={130} height={18} />,
  <button var="btn_loc" skin="res/kit/help.png" x={1} y={1} width={16} height={16} />,
  <label var="lab_objUID" fontSize={12} color="#ffffff" centerX={0} y={2} text="666" />,
  <button var="btn_showAllFrame" skin="res/common2/jiantou.png" x={120} y={9} width={16} height={16} {...middle} />,
);
