import { scene, timeline } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import {
  Heroes,
  Joystick,
  lowHealth,
  SwipeArea,
  SwipeSkills,
  skillGlows,
  skillTurns,
  ThumbCorner,
} from "../../../theme/handControls.tsx";
import { popIn, popOut } from "../../../theme/motions.ts";

/** Swipes and taps for everything but the skills. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <SwipeArea />,
  <Joystick />,
  <Heroes />,
  <ThumbCorner>
    <SwipeSkills />
    <image var="img_slide" skin="res/kit/disc.png" x={430} y={160} width={65} height={65} visible={false}>
      <image skin="res/handCtrl/dash.png" x={10} y={10} width={45} height={45} />
      <sprite name="sp_skillMask" width={65} height={65} alpha={0.55} />
    </image>
  </ThumbCorner>,
  timeline("box_interactiveUI_show", popIn("box_interactiveUI")),
  timeline("box_interactiveUI_hide", popOut("box_interactiveUI")),
  ...skillGlows(),
  ...skillTurns(),
  lowHealth(),
);
