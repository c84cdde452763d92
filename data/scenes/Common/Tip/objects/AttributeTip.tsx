import { scene } from "#scene";

export default scene(
  "View",
  { width: 328, height: 120 },
  <label var="lab_title" look="headingLight" fontSize={20} x={4} width={320} text="攻击属性" />,
  <box var="panel_con" x={4} y={32} width={320} height={88} />,
);
