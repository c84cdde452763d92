/*
 * Declares a touch layout that moves the hero with a left-right pad instead of a joystick, and
 * puts three timed skills and one special skill around a large jump button.
 */
import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import { LeftRight, MoveButton, SwipeArea, ThumbCorner, TimedSkill } from "../../../theme/handControls.tsx";

/**
 * The index counts from 0 and each step moves a skill 86 left and 86 further along the second
 * axis, so btn_skill1 to btn_skill3 sit at [250, 78], [164, 164] and [78, 250], an arc around the
 * jump button.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <SwipeArea />,
  <LeftRight id="perfab_leftRightBtn" script="HandLeftRightBtn" />,
  <ThumbCorner>
    <MoveButton id="btn_jump" icon="jump" to={[94, 94]} size={150} />
    {times(3, (index) => (
      <TimedSkill id={`btn_skill${index + 1}`} to={[250 - index * 86, 78 + index * 86]} />
    ))}
    <MoveButton id="btn_specialSkill" icon="staff" to={[206, 342]}>
      <image var="img_hp" name="img_hp" skin="res/kit/ring.png" width={118} height={118} />
    </MoveButton>
    <MoveButton id="btn_gate" icon="dash" to={[334, 194]} />
    <MoveButton id="btn_chat" icon="dash" to={[392, 74]} />
  </ThumbCorner>,
);
