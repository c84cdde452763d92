/*
 * Stacks five recharge pictures, img_recharge1 to img_recharge5, 100 apart in a box of 500, with
 * noview set.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";

export default scene(
  "View",
  { noview: true, width: 100, height: 500 },
  <box var="box_left" width={100} height={500}>
    {times(5, (index) => (
      <image var={`img_recharge${index + 1}`} skin="res/index/recharge.png" y={index * 100} width={90} height={90} />
    ))}
  </box>,
);
