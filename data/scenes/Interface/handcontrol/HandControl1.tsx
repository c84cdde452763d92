import { scene, timeline } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import {
  ButtonSkills,
  DashButton,
  Heroes,
  Joystick,
  lowHealth,
  MapButtons,
  MoveButton,
  SwipeArea,
  skillTurns,
  ThumbCorner,
  TriggerButton,
} from "../../../theme/handControls.tsx";

/** A button for every move. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <SwipeArea />,
  <Joystick />,
  <Heroes />,
  <ThumbCorner>
    <MoveButton id="btn_attack" icon="attack" iconVar="img_attackIcon" to={[94, 94]} size={150} />
    <MoveButton id="btn_jump" icon="jump" to={[206, 206]} />
    <DashButton to={[334, 194]} />
    <ButtonSkills />
    <TriggerButton slot={1} to={[206, 342]} size={120} />
    <TriggerButton slot={2} to={[336, 316]} />
    <TriggerButton slot={3} to={[78, 388]} />
    <MapButtons to={[206, 342]} />
  </ThumbCorner>,
  timeline("ani1"),
  ...skillTurns(),
  lowHealth(),
);
