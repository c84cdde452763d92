import { scene, timeline } from "#scene";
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
  { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true },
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
