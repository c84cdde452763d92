/*
 * Shows the verdict of a lost battle inside the shared Verdict frame: a grey sword pops in at 4
 * and the caption at 8. Both names are repeated in the popIn calls, so they have to be changed
 * together.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { popIn } from "../../../theme/motions.ts";
import { Sound } from "../../../theme/parts.tsx";
import { Verdict, verdictTimelines } from "../../../theme/verdict.tsx";

export default scene(
  "View",
  { ...full, mouseThrough: true },
  <Verdict>
    <image
      name="Trophy"
      skin="dynamic/datas/icon/item/sword_white.png"
      x={380}
      y={76}
      width={130}
      height={130}
      {...middle}
      gray
    />
    <label
      name="victory"
      look="title"
      fontSize={84}
      color={color.mist}
      x={380}
      y={196}
      width={420}
      height={110}
      {...middle}
      align="center"
    >
      挑战失败
    </label>
    <Sound open="Sound4" />
  </Verdict>,
  verdictTimelines(popIn("Trophy", 4), popIn("victory", 8)),
);
