import { scene, timeline } from "#scene";
import {
  Heroes,
  Joystick,
  lowHealth,
  MapButtons,
  SkillButton,
  SwipeArea,
  skillGlows,
  skillTurns,
  ThumbCorner,
  TriggerButton,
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
    <SkillButton slot={0} to={[94, 94]} size={136} />
    <SkillButton slot={1} to={[240, 84]} />
    <SkillButton slot={2} to={[84, 240]} />
    <TriggerButton slot={1} to={[206, 206]} size={120} />
    <TriggerButton slot={2} to={[334, 186]} />
    <TriggerButton slot={3} to={[186, 334]} />
    <MapButtons to={[212, 212]} />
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
