/*
 * One title row of the timeline: a button to locate, the name, the id and an arrow button.
 */
import { scene } from "#scene";
import { middle } from "../../../theme/arrange.tsx";

/**
 * Name and id shrink to fit their 74 pixels, so long ones don't run into what follows: the name
 * ends at 94 and the id starts at 96, ending at 170.
 */
export default scene(
  "Scene",
  { width: 190, height: 18 },
  <label bgColor="#123e4a" width={190} height={18} />,
  <button var="btn_loc" skin="res/kit/help.png" x={1} y={1} width={16} height={16} />,
  <label var="lab_name" fontSize={12} color="#f3c65f" x={20} y={2} width={74} overflow="shrink" text="萤" />,
  <label var="lab_objUID" fontSize={12} color="#ffffff" x={96} y={2} width={74} overflow="shrink" text="666" />,
  <button var="btn_showAllFrame" skin="res/common2/jiantou.png" x={180} y={9} width={16} height={16} {...middle} />,
);
