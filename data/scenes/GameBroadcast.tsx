/*
 * Shows one line of text centred on a strip; the panel's margins of 40 leave it 680 of the 760
 * width.
 */
import { scene } from "#scene";
import { full } from "../theme/arrange.tsx";
import { skin } from "../theme/kit.ts";

export default scene(
  "Scene",
  { noview: true, width: 760, height: 40 },
  <image {...skin("strip")} {...full}>
    <panel var="panel" left={40} right={40} top={0} bottom={0}>
      <label var="lab_broadcast" fontSize={22} color="#efe6e6" centerX={0} centerY={0} />
    </panel>
  </image>,
);
