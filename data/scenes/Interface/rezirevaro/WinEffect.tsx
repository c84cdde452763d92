/*
 * Shows the verdict of a won battle inside the shared Verdict frame: the trophy pops in first,
 * then the ribbon with the result picture, and last the trumpet nodes slide in from both sides.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { popIn, slideIn } from "../../../theme/motions.ts";
import { Skin, Sound } from "../../../theme/parts.tsx";
import { shining, Verdict, verdictTimelines } from "../../../theme/verdict.tsx";

const ITEMS = "dynamic/datas/icon/item";

/**
 * The x values in slideIn repeat the layout: 380 - 330 = 50 and 380 + 330 = 710, so a new offset
 * has to be entered in both places. The right flag is flipped about its left edge, so it covers
 * 588 to 698 and mirrors the left one at 62 to 172.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <Verdict>
    {["L", "R"].map((side, index) => {
      // Picks the side of the middle line at x 380, and flips the trumpet picture through scaleX:
      // the poles land at 112 and 648.
      const mirror = index === 0 ? 1 : -1;
      return [
        <label name={`flagpole_${side}`} x={380 - mirror * 268} y={84} width={6} height={150} bgColor="#d9a836" />,
        <image
          name={`trumpet_${side}`}
          skin={`${ITEMS}/feather_wind.png`}
          x={380 - mirror * 330}
          y={170}
          width={84}
          height={84}
          {...middle}
          scaleX={mirror}
        />,
      ];
    })}
    <image name="flag" skin={`${ITEMS}/flag_red.png`} x={62} y={66} width={110} height={110} />
    <image skin={`${ITEMS}/flag_red.png`} x={698} y={66} width={110} height={110} scaleX={-1} />
    <image name="Trophy" skin={`${ITEMS}/trophy_gold.png`} x={380} y={62} width={150} height={150} {...middle} />
    <Skin of="ribbon" name="victory" x={380} y={204} width={560} height={104} {...middle} />
    <image var="img_result" skin="res/bag/win.png" x={380} y={194} width={560} height={170} {...middle} />
    <image var="img_skContianer" x={380} y={190} width={0} height={0} />
    <Sound open="Sound3" />
  </Verdict>,
  verdictTimelines(popIn("Trophy", 4), popIn(["victory", "img_result"], 8), [
    slideIn("trumpet_L", "x", 50, -200, 12),
    slideIn("trumpet_R", "x", 710, 200, 12),
  ]),
  shining("Victorycycle"),
);
