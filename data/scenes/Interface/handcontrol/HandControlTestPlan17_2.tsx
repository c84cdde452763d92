import { scene } from "#scene";
import { full, times } from "../../../theme/arrange.tsx";
import {
  ButtonSkills,
  DashButton,
  Heroes,
  Joystick,
  lowHealth,
  MapButtons,
  MoveButton,
  SwipeArea,
  skillGlows,
  skillTurns,
  ThumbCorner,
  TriggerButton,
} from "../../../theme/handControls.tsx";

/** Artifacts in place of skills, and three dashes in a row. */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <SwipeArea />,
  <Joystick />,
  <Heroes />,
  <ThumbCorner>
    <MoveButton id="btn_attack" icon="attack" to={[94, 94]} size={150} />
    <MoveButton id="btn_jump" icon="jump" to={[206, 206]} />
    <DashButton to={[334, 194]}>
      {times(3, (index) => (
        <image
          var={`s${index + 1}`}
          skin="res/artifacts/artifacts_choose.png"
          x={18 + index * 27}
          y={100}
          width={22}
          height={22}
        />
      ))}
    </DashButton>
    <ButtonSkills drawn={100} />
    <TriggerButton slot={1} to={[214, 344]} size={134} drawn={134} />
    <TriggerButton slot={2} to={[360, 328]} size={134} drawn={134} />
    <TriggerButton slot={3} to={[76, 390]} size={134} drawn={134} />
    <MapButtons to={[206, 342]} />
  </ThumbCorner>,
  ...skillGlows(),
  ...skillTurns(),
  lowHealth(),
);
