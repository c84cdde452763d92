/*
 * Declares a touch layout that carries both a joystick and a sliding left-right pad, with the
 * moves as separate buttons in the thumb corner. Three short timelines, dash, fall and jump, each
 * pop the button of the same move. They find it by its id, so a renamed button needs the same
 * change in its timeline.
 */
import { scene, timeline } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Joystick, LeftRight, MoveButton, SwipeArea, ThumbCorner } from "../../../theme/handControls.tsx";
import { popIn } from "../../../theme/motions.ts";

/**
 * Children are listed from back to front: on the gate button the ring comes first, then the
 * additive glow, then the normal icon. The ring images are named btnBg, btn_Bg and btnBG, which
 * differ in case and underscore, so a lookup by name has to use the exact spelling for that
 * button.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <SwipeArea />,
  <Joystick bar="perfab_rockBar" />,
  <LeftRight id="perfab_SlideHandLeftRightBtn" script="SlideHandLeftRightBtn" slides />,
  <ThumbCorner>
    <MoveButton id="btn_jump" icon="jump" to={[94, 94]} size={150} />
    <MoveButton id="btn_dash" icon="dash" to={[250, 78]}>
      <image name="btnBg" skin="res/kit/ring.png" width={118} height={118} />
    </MoveButton>
    <MoveButton id="btn_fall" icon="jump" to={[78, 250]}>
      <image name="btn_Bg" skin="res/kit/ring.png" width={118} height={118} />
    </MoveButton>
    <MoveButton id="btn_gate" icon="dash" to={[206, 206]}>
      <image name="btnBG" skin="res/kit/ring.png" width={118} height={118} />
      <image name="icon_shiny" skin="res/kit/glow.png" width={118} height={118} blendMode="add" />
      <image name="icon_normal" skin="res/jiaohutishianniu/shouzhanganniu.png" width={118} height={118} />
    </MoveButton>
    <MoveButton id="btn_chat" icon="dash" to={[334, 194]} />
    <MoveButton id="btn_portPoint" icon="dash" to={[206, 342]} />
    <MoveButton id="btn_active" icon="attack" to={[392, 74]} />
  </ThumbCorner>,
  timeline("dash", popIn("btn_dash")),
  timeline("fall", popIn("btn_fall")),
  timeline("jump", popIn("btn_jump")),
);
