import { scene } from "#scene";
import { middle } from "../../../theme/arrange.tsx";

export default scene(
  "Scene",
  { width: 130, height: 30 },
  <label bgColor="#123e4a" width={130} height={28} />,
  <button var="btn_loc" skin="res/kit/help.png" x={2} y={2} width={24} height={24} />,
  <label var="lab_objUID" fontSize={14} color="#ffffff" centerX={0} y={6} text="666" />,
  <button var="btn_showAllFrame" skin="res/common2/jiantou.png" x={116} y={14} width={20} height={20} {...middle} />,
);
