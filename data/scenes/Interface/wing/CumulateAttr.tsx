/*
 * A 460 by 560 scroll sheet for summed attributes, with a centred score line added.
 */
import { scene } from "#scene";
import { ScrollSheet } from "../../../theme/wings.tsx";

export default scene(
  "View",
  { width: 460, height: 560 },
  <ScrollSheet title="累计属性">
    <label var="lab_score" look="light" y={62} width={460} align="center" text="评分：12350463" />
  </ScrollSheet>,
);
