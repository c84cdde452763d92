/*
 * Declares a touch layout with a joystick, a swipe area and a thumb corner that holds one timed
 * skill beside plain buttons for jumping, the gate and chat.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Joystick, MoveButton, SwipeArea, ThumbCorner, TimedSkill } from "../../../theme/handControls.tsx";

/**
 * The gate and chat buttons both draw the dash icon, so on screen their place tells them apart,
 * and in code their ids do.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <SwipeArea />,
  <Joystick />,
  <ThumbCorner>
    <TimedSkill id="btn_skill" to={[94, 94]} />
    <MoveButton id="btn_jump" icon="jump" to={[240, 84]} />
    <MoveButton id="btn_gate" icon="dash" to={[206, 206]} />
    <MoveButton id="btn_chat" icon="dash" to={[334, 194]} />
  </ThumbCorner>,
);
