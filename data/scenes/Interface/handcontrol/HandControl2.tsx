import { scene } from "#scene";
import { Joystick, MoveButton, SwipeArea, ThumbCorner, TimedSkill } from "../../../theme/handControls.tsx";

export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true },
  <SwipeArea />,
  <Joystick />,
  <ThumbCorner>
    <TimedSkill id="btn_skill" to={[94, 94]} />
    <MoveButton id="btn_jump" icon="jump" to={[240, 84]} />
    <MoveButton id="btn_gate" icon="dash" to={[206, 206]} />
    <MoveButton id="btn_chat" icon="dash" to={[334, 194]} />
  </ThumbCorner>,
);
