/*
 * Draws one row of the recommendation list: a label, an artifact at the right end that starts
 * hidden, and a thin divider.
 */
import { scene } from "#scene";
import { Artifact } from "../../../../theme/artifacts.tsx";
import { Skin } from "../../../../theme/parts.tsx";

export default scene(
  "View",
  { width: 300, height: 60 },
  <label var="label_name" look="light" y={17} width={300} text="等级属性" />,
  <Artifact var="ringItem" x={246} y={3} scale={0.49} visible={false} />,
  <Skin of="divider" y={56} width={300} height={4} alpha={0.4} />,
);
